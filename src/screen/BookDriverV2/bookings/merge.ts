import type { Id } from '@/api/client/engine';
import type { AssignedStop, BookingDraftPlace } from '@/api/transport/bookingDrafts';
import type { TripStop } from '@/api/transport/trips';
import { kilograms } from '../shared/loads';

/**
 * The stops of a trip that takes a booking along: those visited, then new ones, then those ahead. The goods of a line
 * go to the next stop at its warehouse; without one ahead, as for every address, the line is a stop of its own.
 */
export function mergeIntoTrip(tripId: Id, tripStops: TripStop[], lines: BookingDraftPlace[]): AssignedStop[] {
  const sorted = [...tripStops].sort((one, other) => one.seq_no - other.seq_no);
  const ahead = sorted.filter((stop) => !stop.checkin_time);
  const stopFor = ({ to_wh_id }: BookingDraftPlace) =>
    Number(to_wh_id) ? ahead.find(({ warehouse_id }) => Number(warehouse_id) === Number(to_wh_id)) : undefined;
  const linesFor = (stop?: TripStop) => lines.filter((line) => stopFor(line) === stop);

  return [
    ...sorted.filter((stop) => stop.checkin_time),
    ...linesFor(undefined).map((line) => newStop(tripId, line)),
    ...ahead.map((stop) => withGoods(stop, linesFor(stop))),
  ].map((stop, index) => ({ ...stop, seq_no: index + 1 }));
}

function withGoods(stop: TripStop, lines: BookingDraftPlace[]): TripStop {
  if (!lines.length) return stop;
  const weight_pickup = kilograms(...lines.map((line) => line.weight_pickup));
  const weight_ship = kilograms(...lines.map((line) => line.weight_ship));
  return {
    ...stop,
    receive_amt: kilograms(stop.receive_amt, weight_pickup),
    weight_pickup,
    deliver_amt: kilograms(stop.deliver_amt, weight_ship),
    weight_ship,
  };
}

const newStop = (transport_trip_id: Id, line: BookingDraftPlace) => ({
  booking_draft_details_id: line.id,
  transport_trip_id,
  receive_amt: line.weight_pickup || 0,
  weight_pickup: 0,
  deliver_amt: line.weight_ship || 0,
  weight_ship: 0,
  warehouse_name: line.to_wh_name,
  warehouse_id: line.to_wh_id || 0,
  is_incurred: 2,
  warehouses: line.warehouses ?? null,
  isArise: true as const,
  estimate_ready_ship: 0,
  estimate_pickup: 0,
});

/** Nothing can be put before a stop that the vehicle has reached. */
export const keepsVisitedFirst = (stops: Pick<TripStop, 'checkin_time'>[]) =>
  stops.every((stop, index) => index === 0 || !stop.checkin_time || !!stops[index - 1]!.checkin_time);
