/*
 * Draws one stop of a trip as a card that can be dragged until the vehicle has checked in there. A
 * stop with the isArise key shows two duration pickers, any other its arrival and departure times,
 * and both end with the weight rows. The card keeps no state: a pick goes to the parent through
 * onChange and shows once the parent passes the changed stop back.
 */
import { StyleSheet, View } from 'react-native';

import type { AssignedStop } from '@/api/transport/bookingDrafts';
import { fixed } from '@/components/data/useOptions';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SortHandle } from '@/components/rows/SortableRows';
import { PickField } from '@/components/sheets/PickField';
import { ARRAY_TIME } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { CardHead } from '../shared/CardHead';
import { amountText, searchHint, warehouseLabel } from '../shared/loads';
import { Block, half, Line } from '../shared/Section';

type Row = InfoRow<AssignedStop>;

const at = (time?: string | null) => dayText(time, 'DD/MM/YYYY HH:mm');

/**
 * An actual time and its expected one have opposite conditions, so one of the two shows. A stop
 * with a checkin_time but no checkout_time shows "Giờ đến:" and "Giờ đi (dự kiến)".
 */
const times: Row[] = [
  { label: 'Giờ đến:', value: (stop) => at(stop.checkin_time), when: (stop) => stop.checkin_time },
  { label: 'Giờ đến (dự kiến)', value: (stop) => at(stop.checkin_expected), when: (stop) => !stop.checkin_time },
  { label: 'Giờ đi:', value: (stop) => at(stop.checkout_time), when: (stop) => stop.checkout_time },
  { label: 'Giờ đi (dự kiến)', value: (stop) => at(stop.checkout_expected), when: (stop) => !stop.checkout_time },
];

const incurred = (label: string, field: 'weight_pickup' | 'weight_ship'): Row => ({
  label,
  value: (stop) => amountText(stop[field]),
  // A null amount becomes 0 and a missing one NaN; neither is above 0, so the row keeps its plain
  // style. The styles constant is declared further down, which works because it is read when a row
  // is drawn, not here.
  style: (stop) => Number(stop[field]) > 0 && styles.incurred,
});

const weights: Row[] = [
  { label: 'Lên hàng (Kg):', value: (stop) => amountText(stop.export_total_weight) },
  incurred('Phát sinh lên hàng (Kg):', 'weight_pickup'),
  { label: 'Xuống hàng (Kg):', value: (stop) => amountText(stop.import_total_weight) },
  incurred('Phát sinh xuống hàng (Kg):', 'weight_ship'),
];

/**
 * "as const" keeps the field names as literal types, and Hours is derived from them, so a new
 * entry here widens Hours too.
 */
const durations = [
  { label: 'TG dự kiến đến', field: 'estimate_ready_ship', named: 'estimate_ready_ship_name' },
  { label: 'TG khai thác', field: 'estimate_pickup', named: 'estimate_pickup_name' },
] as const;

type NewStop = Extract<AssignedStop, { isArise: true }>;

/** How long the way to a new stop takes, and the work there. */
export type Hours = { [Field in (typeof durations)[number]['field' | 'named']]?: NewStop[Field] };

/**
 * The hours hold just the pair that was picked, such as estimate_pickup 30 with its name "30
 * phút", so the receiver has to merge them into the stop or the other duration is lost.
 */
type Props = { stop: AssignedStop; onChange: (stop: NewStop, hours: Hours) => void };

/** A stop of the trip. One that the vehicle has reached cannot be lifted. */
export function SlotCard({ stop, onChange }: Props) {
  // This tests for the key and not its value, and it narrows the stop to NewStop for onChange.
  const isNew = 'isArise' in stop;
  // The stop's own warehouse_name comes last and so wins over the one in its warehouses.
  const name = warehouseLabel({ ...stop.warehouses, warehouse_name: stop.warehouse_name });
  // The component type changes when a check-in time arrives, so React mounts the card's contents
  // anew.
  const Grip = stop.checkin_time ? View : SortHandle;

  return (
    <Grip style={styles.place}>
      <Block tint={isNew ? '#E8F7EE' : '#F5F6F8'}>
        <CardHead title={isNew ? `${name} (Phát sinh)` : name}>
          {!stop.checkin_time && <MaterialCommunityIcons name="drag" size={22} color={ColorPalette.secondaryText} />}
        </CardHead>
        {isNew ? (
          <Line>
            {durations.map(({ label, field, named }) => (
              <PickField
                key={field}
                label={label}
                title="Chọn thời gian"
                search={searchHint}
                style={half}
                numberOfLines={2}
                value={stop[named]}
                options={fixed(ARRAY_TIME)}
                textOf={(duration) => duration.name}
                isChosen={({ value }) => value === stop[field]}
                onPick={(duration) => onChange(stop, { [field]: duration.value, [named]: duration.name })}
              />
            ))}
          </Line>
        ) : (
          <InfoRows item={stop} rows={times} />
        )}
        <InfoRows item={stop} rows={weights} />
      </Block>
    </Grip>
  );
}

const styles = StyleSheet.create({ place: { paddingVertical: 5 }, incurred: { color: ColorPalette.badDeep } });
