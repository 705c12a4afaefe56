/*
 * Opens the shared parcel bag list for the QOV brand.
 */
import { ParcelBags } from '@/features/bags/ParcelBags';

export default function PackageQOVIndex() {
  return <ParcelBags brand="QOV" />;
}
