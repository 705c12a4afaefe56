/*
 * Shows the shared parcel bag details for the bag in the route's params.
 */
import { ParcelBagDetails } from '@/features/bags/ParcelBagDetails';
import type { ScreenProps } from '@/navigation/params';

export default function PackageDetailsQOX({ route: { params } }: ScreenProps<'PackageDetailsQOX'>) {
  // The key remounts the details for another `Value`, so no state carries over between bags.
  return <ParcelBagDetails key={params.data.Value} brand="QOX" bag={params.data} />;
}
