import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { getLastTrip, type TransportTripRecord } from '@/api/transport/trips';
import { checkOutEUP, type VehicleLocationRecord } from '@/api/transport/vehiclePositions';
import { dayText, momentOf } from '@/utils/dateTexts';
import { inTime } from '@/utils/inTime';
import { askTwice, noneIfRefused, Refusal } from '@/utils/refusal';
import { noPosition } from '../shared/lastPosition';

// Places are never taken from the phone: the vehicle's tracker tells where it is and how far it has come.

const lostSignal = 'Không tìm thấy vị trí xe - Mất định vị';

const format = 'DD/MM/YYYY HH:mm:ss';

/** The start of a window: the time given, or a day ago. */
export const since = (time?: string) => dayText(time, format) || dayjs().subtract(1, 'day').format(format);

/** Since when a trip is on its way. `start_at` is a plan: whoever has set out earlier has done so at the first stop. */
export function startOf({ start_at, details }: TransportTripRecord) {
  const time = momentOf(start_at).isAfter(Date.now()) ? details?.[0]?.checkin_time : start_at;
  return time ? since(time) : undefined;
}

/** The vehicle in a window that ends now. Without a start, that is the last day. */
export type Window = { id?: Id; from?: string; is_get_odo?: 1 };

export async function track({ id, from = since(), is_get_odo }: Window) {
  return id ? (await checkOutEUP({ id, is_get_odo, from, to: dayjs().format(format) })).data : undefined;
}

export type Position = VehicleLocationRecord & { lat: number; lng: number };

/**
 * Where the vehicle is, or nothing when the tracker does not know: the step is then taken without a place, and a trip ends
 * with odometer 0. So the tracker has ten seconds beyond what the driver waits for `meanwhile`. A yes that names nothing
 * at all is thrown, and no step is taken.
 */
export async function findVehicle(window: Window, meanwhile: Promise<unknown>) {
  const asked = askTwice(() => track(window));
  const record = await Promise.race([asked, meanwhile.then(() => inTime(asked, 10_000))]).catch((error) => {
    if (error instanceof Refusal && error.reply.success) throw new Refusal(noPosition, error.reply);
    return undefined;
  });
  return typeof record?.lat === 'number' && typeof record.lng === 'number' ? (record as Position) : undefined;
}

export const placeOf = (position?: Position) => ({ lat: position?.lat ?? 0, lng: position?.lng ?? 0 });
export const notedPlace = (position?: Position) => ({ ...placeOf(position), note: position ? undefined : lostSignal });

/** How a reading comes about. Inner trips round a DSS distance, the others drop its decimals. */
type Gauge = { partner_gps?: string; rounding: 'round' | 'trunc' };

/** DSS tells how far the vehicle has come in the window; the others tell the odometer itself. */
export const odometer = ({ partner_gps, rounding }: Gauge, odo = 0, base?: number | string) =>
  partner_gps === 'DSS' ? Math[rounding](odo) + (Number(base) || 0) : odo;

/**
 * The window of a first stop begins where the vehicle's last trip ended. With DSS its odometer does, too: without an
 * answer there is no reading, since 0 would be a wrong one.
 */
export async function sinceLastTrip({ id, partner_gps }: Window & Partial<Gauge>) {
  const unanswered = partner_gps === 'DSS' ? noneIfRefused : () => undefined;
  const last = id ? (await getLastTrip(id).catch(unanswered))?.data : undefined;
  return { from: since(last?.end_at), odo_start: last?.odo_end ?? 0 };
}

type Reading = { odo_number?: number; odo_sys_number?: number };

export type ReadingQuery = Window &
  Gauge & {
    /** The trip as it was loaded: after each change of it, the odometer is read anew. */
    after?: TransportTripRecord;
    odo_start?: number;
    /** `odo_start` if missing. */
    odo_sys_start?: number | string;
    /** Takes window and start from the vehicle's last trip. */
    afterLastTrip?: boolean;
  };

export const readingOf = (trip: TransportTripRecord, rounding: Gauge['rounding']): ReadingQuery => ({
  id: trip.vehicle?.id,
  partner_gps: trip.vehicle?.partner_gps,
  rounding,
  from: startOf(trip),
  odo_start: trip.odo_start,
});

/** The odometer as the tracker reads it, for `useLoad`. */
export const readOdometer = Object.assign(
  async (asked: ReadingQuery): Promise<Reading> => {
    const query = asked.afterLastTrip ? { ...asked, ...(await sinceLastTrip(asked)) } : asked;
    const odo = (await track(query))?.odo;
    return {
      odo_number: odometer(query, odo, query.odo_start),
      odo_sys_number: odometer(query, odo, query.odo_sys_start ?? query.odo_start),
    };
  },
  { address: 'odometer' },
);
