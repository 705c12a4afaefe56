/*
 * Registers one route that may open with or without an `ExpressDelivery`, so its screen has to
 * allow for missing params.
 */
import type { ExpressDelivery } from '@/api/courier/expressDeliveries';
import PinkBillQoxIndex from '@/screen/QOX/delivery/PinkBillQoxIndex';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    PinkBillQoxIndex: { databill: ExpressDelivery } | undefined;
  }
}

export const delivery: Screens = {
  PinkBillQoxIndex: () => PinkBillQoxIndex,
};
