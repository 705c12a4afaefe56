/*
 * Registers four bag routes and types the params of the two that need a record before they can
 * open.
 */
import type { CollectionBagRecord } from '@/api/courier/moneyBags';
import type { ParcelBagRecord } from '@/api/courier/parcelBags';
import DetailsBagQOX from '@/screen/QOX/bags/DetailsBagQOX';
import ListBagsQOX from '@/screen/QOX/bags/ListBagsQOX';
import PackageDetailsQOX from '@/screen/QOX/bags/PackageDetailsQOX';
import PackageQOXIndex from '@/screen/QOX/bags/PackageQOXIndex';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * A collection bag travels as `databill`, a parcel bag as `data`. The keys paired with the
     * screens below have to match these names.
     */
    DetailsBagQOX: { databill: CollectionBagRecord };
    PackageDetailsQOX: { data: ParcelBagRecord };
  }
}

export const bags: Screens = {
  DetailsBagQOX: ['databill', () => DetailsBagQOX],
  ListBagsQOX: () => ListBagsQOX,
  PackageDetailsQOX: ['data', () => PackageDetailsQOX],
  PackageQOXIndex: () => PackageQOXIndex,
};
