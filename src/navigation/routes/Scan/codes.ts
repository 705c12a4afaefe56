/*
 * Registers three warehouse-code routes, one of which cannot open without params.
 */
import CreateCodeWareHouse from '@/screen/Scan/codes/CreateCodeWareHouse';
import ItemCreateCodeWarehouseQOV from '@/screen/Scan/codes/ItemCreateCodeWarehouseQOV';
import ListingCodeWarehouse from '@/screen/Scan/codes/ListingCodeWarehouse';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The type admits 0, so a check for a missing `tab` must not treat 0 as absent.
     */
    ItemCreateCodeWarehouseQOV: { tab: number };
  }
}

export const codes: Screens = {
  CreateCodeWareHouse: () => CreateCodeWareHouse,
  ItemCreateCodeWarehouseQOV: ['tab', () => ItemCreateCodeWarehouseQOV],
  ListingCodeWarehouse: () => ListingCodeWarehouse,
};
