/*
 * Registers two routes whose params may both be left out, and merges their types into the shared
 * `RouteParams`.
 */
import type { ExpressDelivery } from '@/api/courier/expressDeliveries';
import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import GH1PIndexQOX from '@/screen/QOX/partialDelivery/GH1PIndexQOX';
import GH1PRequestQOX from '@/screen/QOX/partialDelivery/GH1PRequestQOX';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * Either the params or `tab` itself may be missing, so it is read as `params?.tab` and
     * undefined has to be handled.
     */
    GH1PIndexQOX: { tab?: number } | undefined;
    /** A new request for a bill, or one that was sent. */
    GH1PRequestQOX:
      { databill?: ExpressDelivery; data?: PartialDeliveryRequest; action?: 'show'; type?: string } | undefined;
  }
}

export const partialDelivery: Screens = {
  GH1PIndexQOX: () => GH1PIndexQOX,
  GH1PRequestQOX: () => GH1PRequestQOX,
};
