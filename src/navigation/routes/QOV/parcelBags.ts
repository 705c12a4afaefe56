/*
 * Registers the parcel bag overview and the details of one bag. Only the details declare params,
 * and their pair names the required `data`.
 */
import type { ParcelBagRecord } from '@/api/courier/parcelBags';
import PackageDetails from '@/screen/QOV/parcelBags/PackageDetails';
import PackageQOVIndex from '@/screen/QOV/parcelBags/PackageQOVIndex';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    PackageDetails: { data: ParcelBagRecord };
  }
}

export const parcelBags: Screens = {
  PackageDetails: ['data', () => PackageDetails],
  PackageQOVIndex: () => PackageQOVIndex,
};
