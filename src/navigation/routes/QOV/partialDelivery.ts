import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import GH1PIndex from '@/screen/QOV/partialDelivery/GH1PIndex';
import GH1PRequest from '@/screen/QOV/partialDelivery/GH1PRequest';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** A new request for a bill, or one that was sent. Without either, the courier looks a bill up. */
    GH1PRequest:
      | {
          databill?: Pick<DeliveryWorkItem, 'docode' | 'isdeliveryApart'>;
          data?: PartialDeliveryRequest;
          params?: { nobill: true };
        }
      | undefined;
  }
}

export const partialDelivery: Screens = {
  GH1PIndex: () => GH1PIndex,
  GH1PRequest: () => GH1PRequest,
};
