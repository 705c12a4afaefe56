/*
 * Registers the two warehouse dashboard routes and merges the params of the details route into
 * `RouteParams`.
 */
import DsbVanhanh from '@/screen/Dashboard/warehouses/DsbVanhanh';
import DsbVanhanhDetails from '@/screen/Dashboard/warehouses/DsbVanhanhDetails';
import type { Layout, WarehouseCardRecord } from '@/screen/Dashboard/warehouses/tabs';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The params may be absent altogether, but once given they need a `type`; `data` stays
     * optional.
     */
    DsbVanhanhDetails: { type: Layout; data?: WarehouseCardRecord } | undefined;
  }
}

export const warehouses: Screens = {
  DsbVanhanh: () => DsbVanhanh,
  DsbVanhanhDetails: () => DsbVanhanhDetails,
};
