/*
 * Builds the two steps of a regular trip: `arrival` for reaching a stop, `departure` for leaving
 * one. The `window` of a step is what the tracker is asked for, and `take` turns the position
 * found into the check-in or check-out to send.
 */
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { momentOf } from '@/utils/dateTexts';
import type { OdoSealForm } from './odoSeal';
import { notedPlace, odometer, readingOf, since, type ReadingQuery } from './position';
import { atStop, checkIn, checkOut } from './steps';
import type { Step } from './useSteps';

/**
 * At the first stop, window and base come from the vehicle's last trip instead of this one.
 */
export const readingAt = (trip: TransportTripRecord, stop: TripStop): ReadingQuery => ({
  ...readingOf(trip, 'trunc'),
  afterLastTrip: stop === trip.details?.[0],
});

/** Reaching the last stop ends the trip, and records the odometer. */
export const arrival = (trip: TransportTripRecord): Step => ({
  window: {
    id: trip.vehicle?.id,
    from: since(momentOf(trip.start_at).isAfter(Date.now()) ? undefined : trip.start_at),
  },
  take(now, stop, position) {
    const isFinal = stop === now.details?.at(-1);
    // 12.7 from DSS over a base of 1000 gives 1012; without a position the reading is 0.
    const reading = (base?: number) => (position ? odometer(readingOf(now, 'trunc'), position.odo, base) : 0);
    const readings = isFinal && { odo_number: reading(now.odo_start), odo_sys_number: reading(now.odo_sys_start) };
    return checkIn(atStop(now, stop), { ...notedPlace(position), ...readings }, isFinal);
  },
});

export const departure = (trip: TransportTripRecord, form: OdoSealForm, odo_sys_number?: number): Step => ({
  window: { id: trip.vehicle?.id, is_get_odo: 1 },
  take: (now, stop, position) => checkOut(atStop(now, stop), { ...notedPlace(position), ...form, odo_sys_number }),
});
