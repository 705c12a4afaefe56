/*
 * Ties two bill-delivery routes to their screens and types the params of one.
 */
import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import DetailsBillDelivery from '@/screen/QOV/worklist/DetailsBillDelivery';
import LisBillDelivery from '@/screen/QOV/worklist/LisBillDelivery';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The params may be left out altogether, but once given they need both the list and its title.
     */
    DetailsBillDelivery: { data: DeliveryWorkItem[]; title: string; barcodes?: string } | undefined;
  }
}

export const worklist: Screens = {
  DetailsBillDelivery: () => DetailsBillDelivery,
  LisBillDelivery: () => LisBillDelivery,
};
