import { navigate } from '@/navigation/ref';
import { Trips } from './Trips';

/** The trips that run inside one area. Everybody may add one. */
export default function TripInnerList() {
  return <Trips isInner onAdd={() => navigate('AddTripInner')} />;
}
