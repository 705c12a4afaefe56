import type { Dayjs } from 'dayjs';

import type { WarehouseDestination, WarehouseRow } from '@/api/courier/dashboards';

type Bucket = { label: string; span: (now: Dayjs) => [Dayjs, Dayjs] };

/** The service's days begin at 00:01:01. */
const start = (day: Dayjs) => day.startOf('day').minute(1).second(1);
const end = (time: Dayjs, unit: 'day' | 'hour' = 'day') => time.endOf(unit).millisecond(0);

const days = (label: string, first: number, last = first): Bucket => ({
  label,
  span: (now) => [start(now.add(first, 'day')), end(now.add(last, 'day'))],
});
const lastHours = (hours: number): Bucket => ({
  label: `-${hours} giờ`,
  span: (now) => [now.subtract(hours, 'hour'), now],
});
const nextHours = (hours: number): Bucket => ({
  label: `${hours} giờ`,
  span: (now) => [start(now), end(now.add(hours, 'hour'), 'hour')],
});

const past = [days('Tất cả', -30, 0), days('D-3', -3), days('D-2', -2), days('D-1', -1)];

/** `first` is the label of the bucket that a tab opens with; `type` tells by which services its goods are split. */
export const tabs = [
  {
    name: 'Xuất Kho - Kho\nĐã có chuyến',
    typeDb: 'wew_with_trip',
    type: 1,
    first: '24 giờ',
    buckets: [nextHours(6), nextHours(12), nextHours(24), days('D+1', 0, 1), days('D+2', 0, 2), days('D+3', 0, 3)],
  },
  {
    name: 'Xuất Kho - Kho\nChưa có chuyến',
    typeDb: 'wew_no_trip',
    type: 2,
    first: '-24 giờ',
    buckets: [...past, lastHours(24), lastHours(12), lastHours(6)],
  },
  { name: 'Đã nhập kho', typeDb: 'wiw', type: 2, first: 'D', buckets: [...past, days('D', 0)] },
] as const;

export type Tab = (typeof tabs)[number];
export type Layout = Tab['type'];

/** What is asked when a tab, or one of its buckets, is chosen at this time. */
export function questionOf(now: Dayjs, tab: Tab, label: string = tab.first) {
  const bucket = tab.buckets.findIndex((one) => one.label === label);
  const [from, to] = tab.buckets[bucket]!.span(now);
  return { tab, bucket, fromDate: from.valueOf(), toDate: to.valueOf() };
}

const service = <Field extends string>(
  field: Field,
  label: string,
  color: string,
  detailColor: string,
  detailLabel = label,
) => ({
  field,
  label,
  color,
  detail: { label: detailLabel, color: detailColor },
});

const express = service('hoa_toc', 'Hoả tốc', '#E53935', '#A989C5');

/** The services of each layout, as a warehouse's card shows them and as its detail does. */
export const services = {
  1: [
    express,
    service('cpn_ngoai_mien', 'CPN ngoại miền', '#1976D2', '#EE8C8B'),
    service('db_ngoai_mien', 'ĐB ngoại miền', '#7B1FA2', '#69C8C8'),
    service('noi_mien', 'Trả nội miền', '#388E3C', '#4CAF50', 'Nội miền'),
  ],
  2: [
    express,
    service('cpn', 'CPN', '#1976D2', '#EE8C8B'),
    service('tk', 'Tiết kiệm', '#7B1FA2', '#69C8C8'),
    service('mes', 'MES', '#FF6D00', '#FF9800'),
  ],
};

export type WarehouseCardRecord = { warehouseId: string; warehouseName: string; details: WarehouseDestination[] };

export const cardRecordOf = (row: WarehouseRow): WarehouseCardRecord => ({
  warehouseId: row.warehourse_code ?? '',
  warehouseName: row.warehourse_name ?? '',
  details: row.details ?? [],
});
