/*
 * Registers two report routes that can open with a bill, with a `nobill` flag, or with nothing at
 * all.
 */
import type { PickupBookingRecord } from '@/api/courier/bookings';
import type { ExpressDelivery } from '@/api/courier/expressDeliveries';
import ReportBillDeliveryQOX from '@/screen/QOX/problems/ReportBillDeliveryQOX';
import ReportBillQOX from '@/screen/QOX/problems/ReportBillQOX';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The flag lies one level down and is read as `route.params?.params?.nobill`; looking for it
     * beside `databill` finds nothing.
     */
    ReportBillDeliveryQOX: { databill?: ExpressDelivery; params?: { nobill?: boolean } } | undefined;
    /** Without a bill, the courier types its code. */
    ReportBillQOX: { databill?: Pick<PickupBookingRecord, 'do_code'>; params?: { nobill?: boolean } } | undefined;
  }
}

export const problems: Screens = {
  ReportBillDeliveryQOX: () => ReportBillDeliveryQOX,
  ReportBillQOX: () => ReportBillQOX,
};
