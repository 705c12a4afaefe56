/*
 * Decides which label rows a vehicle's card shows, depending on the status it is listed under.
 * Small groups of rows are defined first and then combined per status in one table, which
 * rowsOfStatus reads. The values come from the vehicle itself or from the helpers of vehicleWork,
 * which work out its stops and its load. A value of undefined means there is nothing to tell, and
 * some rows name a text for that case.
 */
import type { VehicleStatusItem } from '@/api/transport/fleetStatus';
import type { InfoRow } from '@/components/rows/InfoRows';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { numberWithCommasDot } from '@/utils/numbers';
import { userText } from '../shared/people';
import { PhoneLink } from '../shared/PhoneLink';
import { VEHICLE_STATUS } from './statuses';
import { carried, currentStop, dwellText, loadBand, nextStop, processingStop } from './vehicleWork';

type Row = InfoRow<VehicleStatusItem>;

const bold = { fontWeight: '700' } as const;
/**
 * Looked up once on import and shared by the rows that show it in place of an absent value.
 */
const notKnown = localize('chuachapnhat');
const timeText = (time?: string | null) => dayText(time, 'DD/MM/YYYY HH:mm:ss');

/**
 * A reading of 0 counts as not known, just like an absent one.
 */
const odometer: Row = { label: 'Số ODO:', value: (one) => one.odo_number || undefined, missing: notKnown };

const common: Row[] = [
  { label: 'Chi nhánh:', value: (one) => one.org_name, missing: notKnown },
  { label: 'Mã chuyến:', value: (one) => one.trips?.[0]?.transport_trip_code },
];

const withoutTrip: Row[] = [
  {
    label: 'Tài xế chính:',
    // The name is checked before userText is called, so a user without one gives the missing text.
    value: ({ users }) => users?.[0]?.profile?.full_name && userText(users[0]),
    missing: notKnown,
  },
  { label: 'SĐT tài xế:', value: ({ users }) => users?.[0]?.phone && <PhoneLink phone={users[0].phone} /> },
];

/**
 * These rows all describe the stop where the vehicle is checked in but not yet out. Each looks it
 * up again, since a row is given only the vehicle.
 */
const atWarehouse: Row[] = [
  {
    label: 'Đang ở kho:',
    value: (one) => joined(currentStop(one)?.warehouses?.warehouse_code, currentStop(one)?.warehouse_name),
  },
  { label: 'Thời gian ở kho:', value: (one) => dwellText(currentStop(one)?.checkin_time) },
  { label: 'Thời gian', value: () => <></>, isParted: true },
  { label: 'Check in (Dự kiến):', value: (one) => timeText(currentStop(one)?.checkin_expected) },
  { label: 'Check in (Thực tế):', value: (one) => timeText(currentStop(one)?.checkin_time) },
  { label: 'Check out (Dự kiến):', value: (one) => timeText(currentStop(one)?.checkout_expected) },
];

const processing: Row[] = [
  { label: 'Kho khai thác:', value: (one) => processingStop(one)?.warehouse_name },
  { label: 'Check in (Thực tế):', value: (one) => timeText(processingStop(one)?.checkin_time) },
  { label: 'TG ở kho:', value: (one) => dwellText(processingStop(one)?.checkin_time) },
  {
    label: 'Tình trạng khai thác',
    // Only an absent percentage is held back, so 0 is shown as 0%. The two totals below treat 0 as
    // nothing to show.
    value: ({ percen }) => (percen?.percentage === undefined ? undefined : `${percen.percentage}%`),
    style: bold,
    isParted: true,
  },
  { label: 'Tổng VĐ chờ nhập:', value: ({ percen }) => percen?.billno || undefined },
  { label: 'Tổng VĐ  đã nhập:', value: ({ percen }) => percen?.billdone || undefined },
];

const onTheRoad: Row[] = [
  { label: 'Tuyến:', value: (one) => one.trips?.[0]?.routing_road?.routing_road_name },
  { label: 'Giờ khởi hành:', value: (one) => timeText(one.trips?.[0]?.start_at) },
  {
    label: 'Tỷ lệ tải:',
    value: (one) => loadBand(one)?.text,
    // Without a band there is no colour, and the entry is undefined, which a style list passes
    // over. The text is then undefined as well.
    style: (one) => [bold, loadBand(one) && { color: loadBand(one)?.color }],
    isParted: true,
  },
  { label: 'TL chuyên chở (Kg):', value: ({ weight }) => (weight ? numberWithCommasDot(weight) : undefined) },
  { label: 'TL đang chở (Kg)', value: (one) => one.trips?.[0] && numberWithCommasDot(Math.round(carried(one))) },
  { label: 'Vị trí hiện tại:', value: (one) => currentStop(one)?.warehouse_name, isParted: true },
  { label: 'Vị trí kế tiếp:', value: (one) => nextStop(one)?.warehouse_name },
];

/**
 * Statuses that are not listed, such as all and inRepair, fall back to the common rows. With a
 * trip, the warehouse rows carry currentStop as their condition, because a vehicle between two
 * warehouses has no stop to describe, and the heading row would otherwise have nothing below it.
 */
const rows: Record<number, Row[]> = {
  [VEHICLE_STATUS.withoutTrip]: [odometer, ...common, ...withoutTrip],
  [VEHICLE_STATUS.withTrip]: [...common, ...atWarehouse.map((row) => ({ ...row, when: currentStop }))],
  [VEHICLE_STATUS.processing]: [odometer, ...common, ...processing],
  [VEHICLE_STATUS.onTheRoad]: [...common, ...onTheRoad],
};

/** What is worth knowing of a vehicle in this status. */
export const rowsOfStatus = (status = VEHICLE_STATUS.all) => rows[status] ?? common;
