/*
 * Shows the shared parcel bag list under the QOX brand.
 */
import { ParcelBags } from '@/features/bags/ParcelBags';

export default function PackageQOXIndex() {
  return <ParcelBags brand="QOX" />;
}
