import type { Rows } from '@/api/transport/lists';
import type { Warehouse } from '@/api/transport/roads';
import { dayText } from '@/utils/dateTexts';
import { numberWithCommasDotTMS, type Amount } from '@/utils/numbers';

/** Kilograms or kilometres: "1.234,5". */
export const amountText = (amount?: Amount | null) => numberWithCommasDotTMS(amount || 0);

/** "KTB - Kho Tân Bình", or nothing for none. */
export const warehouseLabel = (warehouse?: Partial<Warehouse> | null) =>
  [warehouse?.warehouse_code, warehouse?.warehouse_name].filter(Boolean).join(' - ');

export const reportedAt = (time?: string | number) => dayText(time, 'DD/MM/YYYY HH:mm:ss');

export const searchHint = 'Nhập để tìm kiếm';

/** For a list to choose from: it is loaded once, and stays empty without a word when that fails. */
export const asChoices = { silent: true, asksOnReturn: false };

/** The rows that `useLoad` has brought, for a `PickField`. */
export const optionsOf = <Row>(list: { data?: Rows<Row>; isLoading: boolean; retry?: () => void }) => ({
  options: list.data?.data?.data ?? [],
  isLoading: list.isLoading,
  retry: list.retry,
});
