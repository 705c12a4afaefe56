/*
 * Shows the facts of one vehicle in a single section: basics, engine, loads and sizes, with the
 * odometer and the activity switch among them. Each group is a table from label to reader, turned
 * once by `rowsOf` into rows that `InfoRows` later applies to the vehicle. The component only
 * displays: refreshing and switching are passed to the caller, and new values come back through
 * the `vehicle` prop.
 */
import { StyleSheet, View } from 'react-native';

import type { ActiveStatus } from '@/api/transport/drivers';
import type { VehicleRecord } from '@/api/transport/vehicles';
import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { numberWithCommasDot } from '@/utils/numbers';
import { ActiveSwitch } from '../shared/ActiveSwitch';
import { amountText } from '../shared/loads';
import { StatusLine, Subtitle } from '../shared/recordParts';
import { Section } from '../shared/Section';

/**
 * Partial, so that an empty object can stand in while there is no vehicle.
 */
type Vehicle = Partial<VehicleRecord>;

/** A zero says as little as nothing. */
const rowsOf = (values: Record<string, (vehicle: Vehicle) => string | number | undefined>): InfoRow<Vehicle>[] =>
  Object.entries(values).map(([label, value]) => ({ label, value: (vehicle) => value(vehicle) || undefined }));

/**
 * '6x2x3' is split into 6, 2 and 3, each part goes through `numberWithCommasDot`, and they are
 * joined again with ' x '. The default covers undefined but not null.
 */
const sizeText = (size = '') => size.split('x').map(numberWithCommasDot).join(' x ');

/**
 * The rows appear in the order of these keys. Group and type are nested records that may be
 * absent, hence the optional chaining.
 */
const basics = rowsOf({
  'Chi nhánh:': (one) => one.org_name,
  'Biển số xe:': (one) => one.license_plate_short,
  'Dịch vụ:': (one) => one.service_type,
  'Hãng SX:': (one) => one.manufacturer,
  'Nhóm xe:': (one) => one.group?.group_name,
  'Loại xe:': (one) => one.type?.type_name,
  'Xuất xứ:': (one) => one.origin,
  'Năm SX:': (one) => one.make_year,
  'Màu sắc:': (one) => one.color,
  'Đối tác GPS:': (one) => one.partner_gps,
});
const engine = rowsOf({
  'Loại hộp số:': (one) => one.transmission,
  'Loại nhiên liệu:': (one) => one.fuel,
  'Hệ dẫn động:': (one) => one.wheel_drive,
  'HTCCNL:': (one) => one.fuel_provider_sys,
  'Dung tích xi lanh (Cm3)': (one) => one.cylinder_capacity,
});
/**
 * `rowsOf` sees the text made by `amountText`, not the number, so a zero counts as missing here
 * only if its text is empty.
 */
const loads = rowsOf({
  'Khối lượng xe (Kg):': (one) => amountText(one.real_weight),
  'KL chuyên chở (Kg):': (one) => amountText(one.weight),
  'Dung tích bình xăng (Lít):': (one) => amountText(one.fuel_capacity),
});
/**
 * Sizes are stored as one text with an 'x' between the measures, unlike the loads, which are
 * single amounts.
 */
const sizes = rowsOf({
  'KT tổng thể (M):': (one) => sizeText(one.base_size),
  'KT thùng xe (M):': (one) => sizeText(one.body_size),
});

type Props = { vehicle?: Vehicle; onRefresh: () => void; onStatus: (status: ActiveStatus) => void };

/**
 * With the default `{}` the whole section can be drawn before the vehicle is there. The readers
 * then find undefined, and the odometer shows a dash.
 */
export function VehicleFacts({ vehicle = {}, onRefresh, onStatus }: Props) {
  // Spread into each `InfoRows`, so that the groups share one vehicle and one text for missing
  // values.
  const facts = { item: vehicle, missing: localize('chuachapnhat') };
  return (
    <Section title="Thông tin cơ bản">
      <InfoRows {...facts} rows={basics} />
      <Subtitle>Thông số động cơ</Subtitle>
      <View style={styles.odometer}>
        <Text style={styles.label}>Số công tơ mét</Text>
        <View style={styles.live}>
          <View style={styles.dot} />
          <Text style={styles.liveText}>LIVE</Text>
        </View>
        <IconPress label="Tải lại số công tơ mét" style={styles.refresh} onPress={onRefresh}>
          <MaterialCommunityIcons name="refresh" size={22} color={ColorPalette.linkBlue} />
        </IconPress>
        <Text>{vehicle.odo_number || '-'}</Text>
      </View>
      <InfoRows {...facts} rows={engine} />
      <Subtitle>Tải trọng</Subtitle>
      <InfoRows {...facts} rows={loads} />
      <Subtitle>Kích thước xe</Subtitle>
      <InfoRows {...facts} rows={sizes} />
      <StatusLine>
        <ActiveSwitch status={vehicle.status} onChange={onStatus} />
      </StatusLine>
    </Section>
  );
}

/**
 * The negative margin takes back some of the space around the odometer line. `marginLeft: 'auto'`
 * on the refresh button pushes it and the reading after it to the right edge.
 */
const styles = StyleSheet.create({
  odometer: { flexDirection: 'row', alignItems: 'center', gap: 6, marginVertical: -10 },
  label: textStyle(14, 'regular', 400, ColorPalette.Neutral_2_3),
  live: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: '#FB4A59',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: ColorPalette.white },
  liveText: textStyle(11, 'semibold', 700, ColorPalette.white),
  refresh: { marginLeft: 'auto' },
});
