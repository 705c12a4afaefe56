/*
 * Opens the trip editor for an inner trip, mounted anew for each id.
 */
import type { ScreenProps } from '@/navigation/params';
import { TripEditor } from './TripEditor';

export default function AddTripInner({ route: { params } }: ScreenProps<'AddTripInner'>) {
  return <TripEditor key={params?.id} kind="inner" {...params} />;
}
