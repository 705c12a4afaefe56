/*
 * Shows the sample trips as a vehicle's schedule, with one button in the footer. A press on a card
 * opens TripWithoutVehicle and passes no trip along. ActivityHistory leads here in the same way,
 * so the three screens form a chain in which nothing chosen is handed on.
 */
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Chevron, SampleTrips, ScheduleBadge, TripFacts } from './parts';

export default function VehicleSchedule() {
  return (
    <Screen title="Lịch trình xe" footerBackground={navy} footer={<ActionButton title="Thêm chuyến" icon="plus" />}>
      <SampleTrips>
        {(trip) => (
          <Card onPress={() => navigate('TripWithoutVehicle')}>
            <CardHead title={trip.chuyen}>
              <Chevron />
            </CardHead>
            <ScheduleBadge status={trip.status} />
            <TripFacts trip={trip} />
            <MaterialCommunityIcons
              name="trash-can"
              size={26}
              color={ColorPalette.bad}
              style={{ alignSelf: 'flex-end' }}
            />
          </Card>
        )}
      </SampleTrips>
    </Screen>
  );
}
