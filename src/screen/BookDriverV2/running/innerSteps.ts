import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import type { Routes } from '@/navigation/params';
import { photosOf, type OdoSealForm } from './odoSeal';
import {
  findVehicle,
  lostSignal,
  odometer,
  placeOf,
  since,
  sinceLastTrip,
  startOf,
  type ReadingQuery,
} from './position';
import { atStop, checkIn, checkOut } from './steps';
import { stopsAfter } from './stopButtons';

export const readingOf = (trip: TransportTripRecord): ReadingQuery => ({
  id: trip.vehicle?.id,
  partner_gps: trip.vehicle?.partner_gps,
  rounding: 'round',
  from: startOf(trip),
  odo_start: trip.odo_start,
});

/** The seal of the first stop is that of the trip. */
const sealOf = ({ details }: TransportTripRecord) => Number(details?.[0]?.seal_number) || 0;

export async function arrive(trip: TransportTripRecord, stop: TripStop) {
  const position = await findVehicle({ id: trip.vehicle?.id });
  await checkIn(atStop(trip, stop), { ...placeOf(position), note: position ? undefined : lostSignal, isInner: true });
}

/** Leaves a stop between the first and the last. */
export async function depart(trip: TransportTripRecord, stop: TripStop, form: OdoSealForm) {
  const query = readingOf(trip);
  const position = await findVehicle({ ...query, is_get_odo: 1 });
  const odo_number = form.odo_number || (position && odometer(query, position.odo, trip.odo_start));
  const seal_number = form.seal_number || sealOf(trip);
  await checkOut(
    atStop(trip, stop),
    { ...placeOf(position), odo_number, seal_number, isInner: true },
    { photos: photosOf(form) },
  );
}

/** The first stop and the last are left on a screen of their own. */
export async function checkOutParams(trip: TransportTripRecord, stop: TripStop): Promise<Routes['CheckOutTripInner']> {
  const { details = [], vehicle } = trip;
  const final = details.find(({ final_point }) => final_point === 1)?.seq_no ?? 0;
  const start =
    stop === details[0]
      ? await sinceLastTrip({ ...vehicle }).catch(() => undefined) // that screen asks again
      : { from: startOf(trip) ?? since(), odo_start: trip.odo_start, seal_number: sealOf(trip) };

  return {
    id: stop.id,
    idTrip: trip.id,
    whCode: stop.warehouses?.warehouse_code,
    idVehicle: vehicle?.id,
    listStation: stopsAfter(trip, stop).filter(({ seq_no }) => stop.seq_no >= final || seq_no <= final),
    isFinal: stop === details.at(-1),
    stopCount: details.length,
    odo_sys_start: trip.odo_sys_start ?? 0,
    partner_gps: vehicle?.partner_gps,
    ...start,
  };
}
