/*
 * Draws the fields of a diary entry: one card for the branch, route, vehicle, crew, cost and pay,
 * and one for each end of the drive. Neither component keeps a copy of the form. Values are read
 * from the entry, and every edit goes back through its change function as a set of fields. A pick
 * therefore writes an id together with the record or name shown for it, so the two can't drift
 * apart. When the entry isn't editable, the same fields are drawn with editing switched off.
 */
import { StyleSheet, View } from 'react-native';

import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { SideBySide } from '@/components/rows/SideBySide';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { STATUS_PAYMENT } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { amountField, numberWithCommas, numberWithCommasChange } from '@/utils/numbers';
import { BranchField } from '../shared/BranchField';
import { MomentField } from '../shared/MomentField';
import { PhotoSlot } from '../shared/PhotoSlot';
import { useBranchFleet } from '../shared/useBranchFleet';
import { distanceOf, photoOf, priced, timeOf, type DiaryForm, type End } from './diaryForm';
import type { DiaryEntry } from './useDiaryEntry';

/**
 * Each seat pairs the field that holds the driver's id with the one that holds the name on show.
 * "as const" keeps these names literal, so form[seat.id] and form[seat.text] stay typed.
 */
const seats = [
  { label: 'Tài xế chính', id: 'driver_id', text: 'driverLabel' },
  { label: 'Tài xế phụ', id: 'sub_driver_id', text: 'subDriverLabel' },
] as const;

/** What falls with the branch. */
const noCrew: DiaryForm = {
  vehicle_id: undefined,
  vehicle: undefined,
  driver_id: undefined,
  driverLabel: undefined,
  sub_driver_id: undefined,
  subDriverLabel: undefined,
};

/**
 * Picking a branch clears the vehicle and both drivers in the same change, because their options
 * come from that branch's fleet; the route is kept. Ids are compared as strings, so 7 and '7' are
 * the same choice. The cost is shown rounded, '1200.4' as 1200, and a cost of 0 or one that is no
 * number leaves the field empty.
 */
export function DriveFields({ entry: { form, roads, isPriced, editable, change } }: { entry: DiaryEntry }) {
  // Follows the branch in the form, so both lists change as soon as another one is picked.
  const { vehicles, drivers } = useBranchFleet(form.org_code);
  // The tick is stored as 1 or 0, not as a boolean. It changes the price's background but not the
  // price, which reads '-' until isPriced holds and 0 if the route has none.
  const earnsPay = form.is_routing_road === 1;

  return (
    <Card style={styles.card}>
      <BranchField
        editable={editable}
        search="Tìm kiếm chi nhánh"
        org={form.org_code ? { value: form.org_code, name: form.org_name ?? '' } : undefined}
        onPick={({ value, name }) => change({ org_code: value, org_name: name, ...noCrew })}
      />
      <PickField
        label="Tuyến"
        numberOfLines={2}
        title="Chọn tuyến"
        search="Tìm kiếm tuyến"
        editable={editable}
        value={form.routing_road?.routing_road_name}
        options={roads}
        textOf={(road) => road.routing_road_name}
        isChosen={({ id }) => String(id) === String(form.routing_road_id)}
        onPick={(road) => change({ routing_road_id: road.id, routing_road: priced(road) })}
      />
      <PickField
        label="Xe"
        title="Chọn xe"
        search="Tìm kiếm xe"
        editable={editable}
        value={form.vehicle?.license_plate_short}
        options={vehicles}
        textOf={(vehicle) => vehicle.license_plate_short ?? ''}
        isChosen={({ id }) => String(id) === String(form.vehicle_id)}
        onPick={(vehicle) => change({ vehicle_id: vehicle.id, vehicle })}
      />
      {seats.map((seat) => (
        <PickField
          key={seat.id}
          label={seat.label}
          title="Chọn tài xế"
          search="Tìm kiếm tài xế"
          editable={editable}
          value={form[seat.text]}
          options={drivers}
          textOf={({ profile }) => profile?.full_name ?? ''}
          isChosen={({ id }) => String(id) === String(form[seat.id])}
          onPick={({ id, profile }) => change({ [seat.id]: id, [seat.text]: profile?.full_name })}
        />
      ))}
      <SideBySide>
        <OutlinedTextField
          label="Tổng km đã đi"
          placeholder="Tổng km đã đi"
          editable={false}
          value={numberWithCommas(distanceOf(form) ?? '')}
        />
        <OutlinedTextField
          label="Chi phí (Vnđ)"
          placeholder="Chi phí (Vnđ)"
          editable={editable}
          {...amountField(Math.round(Number(form.cost)) || '', (cost) => change({ cost }))}
        />
      </SideBySide>
      <View style={styles.pay}>
        <LabelledCheckbox
          label="Lương tuyến (Vnđ)"
          labelStyle={styles.label}
          checked={earnsPay}
          onPress={editable ? () => change({ is_routing_road: earnsPay ? 0 : 1 }) : undefined}
        />
        <Text style={[styles.price, earnsPay && styles.earned]}>
          {isPriced ? numberWithCommas(form.routing_road?.price || 0) : '-'}
        </Text>
      </View>
      <OutlinedTextField
        label="Diễn giải"
        placeholder="Diễn giải"
        numberOfLines={4}
        editable={editable}
        value={form.desc ?? ''}
        onChangeText={(desc) => change({ desc })}
      />
      <InfoRows
        item={form.payment_status}
        rows={[
          {
            label: 'Trạng thái thanh toán:',
            // Without a code no badge is made, so an entry with no payment status yet doesn't get
            // one for an unknown code.
            value: (code) => code && <StatusBadge statuses={STATUS_PAYMENT} code={code} />,
          },
        ]}
      />
    </Card>
  );
}

/** The departure or the arrival: when, and what the odometer showed. */
export function EndFields({ entry: { form, editable, change }, end }: { entry: DiaryEntry; end: End }) {
  // The end supplies the names of its time, odometer and photo fields, so this one component
  // serves both ends without mixing their values.
  const time = form[end.time];
  // Shared by the day and the hour field below: both show and replace the same moment, and differ
  // only in label, format and icon.
  const moment = {
    editable,
    minuteStep: 1,
    value: time && timeOf(time),
    // Stored as UTC text, so 07:30 picked at UTC+7 is kept as 00:30Z. toISOString throws on an
    // invalid date, so a pick must bring a real one.
    onPick: (at: Date) => change({ [end.time]: at.toISOString() }),
  };

  // A missing odometer value shows as 0, and a fractional one is rounded for display only: 1234.6
  // reads 1235 while the form keeps 1234.6 until someone types.
  return (
    <Card style={styles.card}>
      <MomentField {...moment} label={end.labels.day} format="DD/MM/YYYY" />
      <MomentField {...moment} label={end.labels.hour} format="HH:mm:ss" iconRight="clock-outline" />

      <SideBySide>
        <OutlinedTextField
          label={end.labels.odo}
          keyboardType="number-pad"
          editable={editable}
          value={String(Math.round(form[end.odo] ?? 0))}
          onChangeText={(text) => change({ [end.odo]: Number(numberWithCommasChange(text)) })}
        />
        <PhotoSlot
          title={end.labels.photo}
          url={photoOf(form, end.photo)}
          onPhoto={editable ? (photo) => change({ [end.photo]: photo }) : undefined}
        />
      </SideBySide>
    </Card>
  );
}

/**
 * "earned" is applied after "price", so its background replaces the grey one when the route counts
 * towards pay.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  pay: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  label: { fontSize: 14 },
  price: {
    minWidth: 110,
    padding: 10,
    borderRadius: 8,
    fontWeight: '600',
    textAlign: 'right',
    backgroundColor: ColorPalette.grayLight,
  },
  earned: { backgroundColor: '#DEFFEA' },
});
