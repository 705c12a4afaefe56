import dayjs, { type Dayjs } from 'dayjs';

import {
  getDetailVehicleRealtimeDSS,
  getDetailVehicleRealtimeDSSHook,
  getDetailVehicleRealtimeEUP,
  getDetailVehicleRealtimeEUPHook,
  getLogVehicleDSS,
  getLogVehicleEUP,
  type DssPosition,
  type VehiclePositionRecord,
} from '@/api/transport/vehiclePositions';
import type { Point } from '@/platform/map/types';
import { dateFormatYMD_hms24h } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';

// The two makers of trackers answer in their own words. From here on everything has those of EUP.

/** A vehicle as its partner knows it. Whatever is not "EUP" is DSS. */
export type Tracker = { partner?: string; vehicleNo: string };

export const carStatus: Record<number, { text: string; colour: string }> = {
  0: { text: 'Xe đang hoạt động', colour: '#92EF00' },
  2: { text: 'Dừng xe', colour: '#BCBEC0' },
  5: { text: 'Mất tín hiệu', colour: '#BE1E2D' },
  10: { text: 'Dừng xe không tắt máy', colour: '#0088EF' },
};

/** The time between the first two "/": "Date(1750000000000+0700)" or ISO. Empty if unreadable, missing if not there. */
export function dssTime(T = '') {
  const piece = T.split('/')[1];
  if (piece === undefined) return undefined;
  const milliseconds = /^Date\((-?\d+)/.exec(piece)?.[1];
  const time = dayjs(milliseconds ? Number(milliseconds) : /^\d{4}-/.test(piece) ? piece : null);
  return time.isValid() ? time.format(dateFormatYMD_hms24h) : '';
}

export function fromDss({ BS, La, Lo, V, R, L, K, T, vehicle, transport }: DssPosition): VehiclePositionRecord {
  const stands = V === 'Dừng' || V === 'Đỗ';
  return {
    VehicleId: BS,
    VehicleNo: BS,
    Latitude: La,
    Longitude: Lo,
    CarStatus: stands ? 2 : 0,
    Direction: R,
    Speed: stands ? 0 : V,
    Address: L,
    TotalMile: K,
    OperateDate: dssTime(T),
    vehicle,
    transport,
  };
}

const relays = {
  session: { eup: getDetailVehicleRealtimeEUP, dss: getDetailVehicleRealtimeDSS },
  hook: { eup: getDetailVehicleRealtimeEUPHook, dss: getDetailVehicleRealtimeDSSHook },
};

export type Relay = keyof typeof relays;

export async function livePosition({ partner, vehicleNo }: Tracker, relay: Relay) {
  if (partner === 'EUP') return (await relays[relay].eup({ vehicleNo })).data[0];
  const position = fromDss((await relays[relay].dss({ trackName: vehicleNo })).data);
  return position.OperateDate === undefined ? undefined : position;
}

/** In the partner's order. An entry whose time cannot be read stays; a log of nothing but those is none. */
export async function journeyOf({ partner, vehicleNo }: Tracker, [from, to]: [Dayjs, Dayjs]) {
  if (partner === 'EUP') {
    const times = { startTime: from.format(dateFormatYMD_hms24h), endTime: to.format(dateFormatYMD_hms24h) };
    return (await getLogVehicleEUP({ vehicleNo, ...times })).data.Details;
  }
  const times = { startDate: from.format('DD/MM/YYYY HH:mm:ss'), endDate: to.format('DD/MM/YYYY HH:mm:ss') };
  const { items } = (await getLogVehicleDSS({ TrackName: vehicleNo, ...times })).data;
  const journey = items.map((item): VehiclePositionRecord => ({ ...fromDss(item), Speed: item.SS }));
  return journey.length && !journey.some(({ OperateDate }) => OperateDate) ? undefined : journey;
}

export const traceOf = (journey: VehiclePositionRecord[]): Point[] =>
  journey.flatMap(({ Latitude: latitude, Longitude: longitude }) =>
    latitude && longitude ? [{ latitude, longitude }] : [],
  );

/** The first stop of the current trip that the vehicle has not reached. */
export function nextWarehouse({ transport }: VehiclePositionRecord) {
  const [next] = (transport?.[0]?.details ?? [])
    .filter(({ checkin_time }) => !checkin_time)
    .sort((one, other) => (one.seq_no ?? 0) - (other.seq_no ?? 0));
  const { warehouse_code, warehouse_name = next?.warehouse_name } = next?.warehouses ?? {};
  return joined(warehouse_code, warehouse_name) || '-';
}
