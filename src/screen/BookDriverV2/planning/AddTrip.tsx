/*
 * Opens the trip editor for a regular trip, mounted anew per id.
 */
import type { ScreenProps } from '@/navigation/params';
import { TripEditor } from './TripEditor';

export default function AddTrip({ route: { params } }: ScreenProps<'AddTrip'>) {
  return <TripEditor key={params?.id} kind="regular" {...params} />;
}
