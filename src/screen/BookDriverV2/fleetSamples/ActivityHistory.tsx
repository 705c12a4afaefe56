/*
 * Shows the sample trips as cards with title, schedule badge and facts. A press on any card opens
 * VehicleSchedule without parameters, so that screen does not learn which trip was pressed.
 */
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { navigate } from '@/navigation/ref';
import { CardHead } from '../shared/CardHead';
import { SampleTrips, ScheduleBadge, TripFacts } from './parts';

export default function ActivityHistory() {
  return (
    <Screen title="Lịch sử hoạt động">
      <SampleTrips>
        {(trip) => (
          <Card onPress={() => navigate('VehicleSchedule')}>
            <CardHead title={trip.chuyen} />
            <ScheduleBadge status={trip.status} />
            <TripFacts trip={trip} />
          </Card>
        )}
      </SampleTrips>
    </Screen>
  );
}
