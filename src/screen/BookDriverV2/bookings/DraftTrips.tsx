/*
 * Shows a trip in two ways: as the one in charge of a booking, and as a candidate that can be
 * chosen or located. Both are tables of row definitions handed to `InfoRows`, and they share the
 * rows for road, driver and current stop, so a change to one of those shows in both.
 */
import { StyleSheet } from 'react-native';

import type { TransportTripRecord } from '@/api/transport/trips';
import { RadioRow } from '@/components/buttons/RadioRow';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { KEY_ENUM } from '@/constants/fleet';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { ActionButton } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { amountText, warehouseLabel } from '../shared/loads';
import { useEnum } from '../shared/masterData';
import { userText } from '../shared/people';
import { Block, half, Section, Line } from '../shared/Section';
import { TripBadge } from '../shared/TripBadge';
import { Fact } from './PlaceBlock';

type Trip = TransportTripRecord;

/** A row of a phone number alone. Labels tell rows apart, so each takes another number of blanks. */
export const phoneRow = <Item,>(phoneOf: (item: Item) => string | undefined, label = ''): InfoRow<Item> => ({
  label,
  // The dash is set here because the value is an element even when there is no number. An empty
  // string gets it as well.
  value: (item) => <Fact icon="phone" name="Số điện thoại" text={phoneOf(item) || '-'} />,
});

const road: InfoRow<Trip> = { label: 'Tuyến:', value: (trip) => trip.routing_road?.routing_road_name, missing: '-' };
const driver: InfoRow<Trip>[] = [
  { label: 'Tài xế chính:', value: (trip) => userText(trip.main_user) },
  phoneRow((trip) => trip.main_user?.phone),
];
const currentStop: InfoRow<Trip> = {
  label: 'Điểm dừng hiện tại:',
  // The first stop with a check-in and no check-out. If the first stop has both and the second
  // only a check-in, it is the second; between two stops none matches.
  value: ({ details }) => warehouseLabel(details?.find((stop) => stop.checkin_time && !stop.checkout_time)?.warehouses),
};

/**
 * The second driver's phone takes a single blank as its label, because the main driver's phone
 * already has the empty one. It appears only when there is a second driver.
 */
const assignedRows: InfoRow<Trip>[] = [
  road,
  { label: 'Biển số xe:', value: (trip) => trip.vehicle?.vehicle_name },
  ...driver,
  { label: 'Tài xế phụ:', value: (trip) => userText(trip.sub_user), missing: '-' },
  { ...phoneRow((trip: Trip) => trip.sub_user?.phone, ' '), when: (trip) => trip.sub_user },
  currentStop,
];

/**
 * A fixed badge: candidates show it without their own status being read.
 */
const active = { status_name: 'Hoạt động', status_color: ColorPalette.goodDeep };

/**
 * A free weight of 0, or none, gives an empty text instead of a number.
 */
const suitableRows: InfoRow<Trip>[] = [
  { label: 'Trạng thái chuyến:', value: () => <TripBadge trip={active} /> },
  road,
  { label: 'Biển số xe::', value: (trip) => trip.vehicle?.license_plate_short },
  { label: 'Kg còn trống:', value: (trip) => (Number(trip.free_weight) ? amountText(trip.free_weight) : '') },
  ...driver,
  { ...currentStop, missing: '-' },
];

export function AssignedTrip({ trip }: { trip: Trip }) {
  // Until the list holds an entry with the trip's status, the badge gets neither name nor colour.
  const status = useEnum(KEY_ENUM.StatusTrip).items.find(({ id }) => id === trip.status);
  return (
    <Section title="Chuyến xe phụ trách">
      <Block>
        <CardHead title={trip.transport_trip_code}>
          <TripBadge trip={{ status_name: status?.name, status_color: status?.color }} />
        </CardHead>
        <InfoRows item={trip} rows={assignedRows} missing="" />
      </Block>
    </Section>
  );
}

/**
 * `distance` is divided by 1000 and rounded down for the kilometres, so 12900 shows as 12 km. With
 * 0 or none the text is left out.
 */
type Props = { trip: Trip & { distance?: number }; isChosen: boolean; onChoose: () => void; onLocate: () => void };

export const SuitableTrip = ({ trip, isChosen, onChoose, onLocate }: Props) => (
  <Block tint={isChosen ? '#FFFBE0' : undefined}>
    <Line>
      <RadioRow label={trip.transport_trip_code ?? ''} checked={isChosen} style={half} onPress={onChoose} />
      {!!trip.distance && <Text style={styles.distance}>{amountText(Math.floor(trip.distance / 1000))} km</Text>}
    </Line>
    <InfoRows item={trip} rows={suitableRows} missing="" />
    <Line>
      <ActionButton title="Xem vị trí xe" icon="map-marker" tone="quiet" onPress={onLocate} />
    </Line>
  </Block>
);

const styles = StyleSheet.create({ distance: textStyle(14, 'semibold', 600, ColorPalette.fleetBlue) });
