/*
 * Registers two delivery routes and declares the params of `PinkBillIndex`, where `Pick` asks for
 * three fields of the work item instead of a whole one.
 */
import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import PinkBillIndex from '@/screen/QOV/delivery/PinkBillIndex';
import TransportMultiBill from '@/screen/QOV/delivery/TransportMultiBill';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** Without a bill, the courier delivers one after another. */
    PinkBillIndex:
      | { databill?: Pick<DeliveryWorkItem, 'docode' | 'sobill' | 'isdeliveryApart'>; params?: { nobill: true } }
      | undefined;
  }
}

export const delivery: Screens = {
  // Opens with or without params, so the entry names no required field.
  PinkBillIndex: () => PinkBillIndex,
  TransportMultiBill: () => TransportMultiBill,
};
