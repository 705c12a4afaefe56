import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { momentOf } from '@/utils/dateTexts';
import type { OdoSealForm } from './odoSeal';
import { findVehicle, lostSignal, odometer, placeOf, since, startOf, type ReadingQuery } from './position';
import { atStop, checkIn, checkOut } from './steps';

const gaugeOf = ({ vehicle }: TransportTripRecord) => ({
  partner_gps: vehicle?.partner_gps,
  rounding: 'trunc' as const,
});

export const readingAt = (trip: TransportTripRecord, stop: TripStop): ReadingQuery => ({
  ...gaugeOf(trip),
  id: trip.vehicle?.id,
  ...(stop === trip.details?.[0] ? { afterLastTrip: true } : { from: startOf(trip), odo_start: trip.odo_start }),
});

/** Reaching the last stop ends the trip, and records the odometer. */
export async function arrive(trip: TransportTripRecord, stop: TripStop) {
  const isFinal = stop === trip.details?.at(-1);
  const from = since(momentOf(trip.start_at).isAfter(Date.now()) ? undefined : trip.start_at);
  const position = await findVehicle({ id: trip.vehicle?.id, from });
  const reading = (base?: number) => (position ? odometer(gaugeOf(trip), position.odo, base) : 0);

  const readings = isFinal && { odo_number: reading(trip.odo_start), odo_sys_number: reading(trip.odo_sys_start) };
  await checkIn(
    atStop(trip, stop),
    { ...placeOf(position), note: position ? undefined : lostSignal, ...readings },
    isFinal,
  );
}

export async function depart(trip: TransportTripRecord, stop: TripStop, form: OdoSealForm, odo_sys_number?: number) {
  const position = await findVehicle({ id: trip.vehicle?.id, is_get_odo: 1 });
  const { odo_number, seal_number } = form;
  const note = position ? undefined : lostSignal;
  await checkOut(atStop(trip, stop), { ...placeOf(position), odo_number, odo_sys_number, seal_number, note });
}
