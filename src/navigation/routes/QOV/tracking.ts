/*
 * Registers two bill tracking routes. `FindBill` may open without a code, so its entry is a plain
 * function and names no required field.
 */
import BillNotReceiver from '@/screen/QOV/tracking/BillNotReceiver';
import FindBill from '@/screen/QOV/tracking/FindBill';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `barcodes` is the code to follow. */
    FindBill: { barcodes?: string; screen?: 'FindBill' } | undefined;
  }
}

export const tracking: Screens = {
  BillNotReceiver: () => BillNotReceiver,
  FindBill: () => FindBill,
};
