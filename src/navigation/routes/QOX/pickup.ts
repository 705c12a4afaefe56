/*
 * Registers two pricing routes. The first opens with or without a booked bill; the second needs a
 * priced booking, and its entry names `billcode`.
 */
import type { PickupBookingRecord } from '@/api/courier/bookings';
import type { PricedBooking } from '@/screen/QOX/pickup/calculation';
import CalculatorIndexQox from '@/screen/QOX/pickup/CalculatorIndexQox';
import DoOnlineBillQOX from '@/screen/QOX/pickup/DoOnlineBillQOX';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** A booked bill to price, or what a menu's tile hands over. */
    CalculatorIndexQox:
      | { screen?: 'BookingBill'; databill?: PickupBookingRecord; params?: { screen?: 'CalculatorIndexQox' } }
      | undefined;
    /**
     * The params are the booking itself, not an object around it, so its fields are read straight
     * from `route.params`.
     */
    DoOnlineBillQOX: PricedBooking;
  }
}

export const pickup: Screens = {
  CalculatorIndexQox: () => CalculatorIndexQox,
  DoOnlineBillQOX: ['billcode', () => DoOnlineBillQOX],
};
