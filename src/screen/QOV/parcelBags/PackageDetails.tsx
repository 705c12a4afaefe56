/*
 * Shows the details of one parcel bag from the route parameters under the QOV brand.
 */
import { ParcelBagDetails } from '@/features/bags/ParcelBagDetails';
import type { ScreenProps } from '@/navigation/params';

export default function PackageDetails({ route: { params } }: ScreenProps<'PackageDetails'>) {
  // Another Value remounts the details, so no state is carried over from the previous bag.
  return <ParcelBagDetails key={params.data.Value} brand="QOV" bag={params.data} />;
}
