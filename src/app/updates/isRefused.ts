import { VERSIONCHECK } from '@/constants/settings';
import { isExempt, type CourierUserRecord } from '@/store/useCourier';

/** Couriers work with the one published version: any other label is refused, be it older or newer. */
export const isRefused = (published: string, courier?: Pick<CourierUserRecord, 'androidKey'>) =>
  !!published && published !== VERSIONCHECK && !!courier && !isExempt(courier.androidKey);
