/*
 * Ties two parcel routes to their screens. Neither gets params here, so nothing is merged into
 * `RouteParams`.
 */
import PackageClassificationQOV from '@/screen/Scan/parcels/PackageClassificationQOV';
import StampPrinting from '@/screen/Scan/parcels/StampPrinting';
import type { Screens } from '../../params';

export const parcels: Screens = {
  PackageClassificationQOV: () => PackageClassificationQOV,
  StampPrinting: () => StampPrinting,
};
