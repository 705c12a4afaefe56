/*
 * Builds the steps by which an inner trip enters and leaves its stops, and the parameters of the
 * separate check-out screen. A step's window says for which vehicle, and from when, a position is
 * wanted; take then turns the current trip, the stop and that position into the request. What the
 * driver typed goes before what is worked out.
 */
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import type { Routes } from '@/navigation/params';
import { photosOf, type OdoSealForm } from './odoSeal';
import { notedPlace, odometer, placeOf, readingOf, since, sinceLastTrip, startOf } from './position';
import { atStop, checkIn, checkOut } from './steps';
import { stopsAfter, undoneBefore } from './stopButtons';
import type { Step } from './useSteps';

/** The seal of the first stop is that of the trip. */
const sealOf = ({ details }: TransportTripRecord) => Number(details?.[0]?.seal_number) || 0;

export const arrival = (trip: TransportTripRecord): Step => ({
  window: { id: trip.vehicle?.id },
  take: (now, stop, position) => checkIn(atStop(now, stop), { ...notedPlace(position), isInner: true }),
});

/** Leaves a stop between the first and the last. */
export const departure = (trip: TransportTripRecord, form: OdoSealForm): Step => ({
  window: { id: trip.vehicle?.id, from: startOf(trip), is_get_odo: 1 },
  // A typed 52000 is sent whatever the position says. A blank odometer is worked out from the
  // position, or stays undefined without one; a blank seal becomes that of the first stop, or 0.
  take(now, stop, position) {
    const odo_number = form.odo_number || (position && odometer(readingOf(now, 'round'), position.odo, now.odo_start));
    const seal_number = form.seal_number || sealOf(now);
    const body = { ...placeOf(position), odo_number, seal_number, isInner: true } as const;
    return checkOut(atStop(now, stop), body, { photos: photosOf(form) });
  },
});

/** The first stop and the last are left on a screen of their own. */
export async function checkOutParams(trip: TransportTripRecord, stop: TripStop): Promise<Routes['CheckOutTripInner']> {
  const { details = [], vehicle } = trip;
  // With the final point at 4, leaving stop 2 lists 3 and 4, while leaving 4 lists whatever
  // follows. Without a final point this is 0, and all later stops are listed.
  const final = details.find(({ final_point }) => final_point === 1)?.seq_no ?? 0;
  const start =
    stop === details[0]
      ? await sinceLastTrip({ ...vehicle }).catch(() => undefined) // that screen asks again
      : { from: startOf(trip) ?? since(), odo_start: trip.odo_start, seal_number: sealOf(trip) };

  return {
    id: stop.id,
    idTrip: trip.id,
    exports: stop.exports,
    whCode: stop.warehouses?.warehouse_code,
    idVehicle: vehicle?.id,
    listStation: stopsAfter(trip, stop).filter(({ seq_no }) => stop.seq_no >= final || seq_no <= final),
    isFinal: stop === details.at(-1),
    agreed: undoneBefore(trip, stop).map(({ id }) => id),
    odo_sys_start: trip.odo_sys_start ?? 0,
    partner_gps: vehicle?.partner_gps,
    ...start,
  };
}
