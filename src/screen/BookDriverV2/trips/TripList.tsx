import { TMS_ROLE_CODES as roles } from '@/constants/fleet';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { Trips } from './Trips';

/** Trips of every kind. The coordinator plans new ones. */
export default function TripList({ route }: ScreenProps<'TripList'>) {
  const isAllTrip = route.params?.isAllTrip;
  const plans = useUser('Driver')?.roleCode === roles.coordinator;

  return <Trips isAllTrip={isAllTrip} onAdd={plans ? () => navigate('AddTrip', { isAll: !!isAllTrip }) : undefined} />;
}

/** As a tab it is opened without parameters: the role says whose trips it shows. */
export function TripListTab() {
  const role = useUser('Driver')?.roleCode;
  const seesAll = role === roles.coordinator || role === roles.admin;
  return <TripList route={{ params: seesAll ? { isAllTrip: true } : undefined }} />;
}
