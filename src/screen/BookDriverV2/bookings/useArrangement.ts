import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { AssignedStop, BookingDraftPlace } from '@/api/transport/bookingDrafts';
import type { TransportTripRecord } from '@/api/transport/trips';
import { mergeIntoTrip } from './merge';
import type { Hours } from './SlotCard';

/** What the stops are arranged by. Goods are loaded all the time, and change nothing about it. */
export const routeOf = ({ details = [] }: TransportTripRecord) =>
  details.map((stop) => [stop.id, stop.seq_no, stop.checkin_time ?? '']);

/** The stops of a trip with those of a booking, in the user's order. Another route is arranged anew. */
export function useArrangement(tripId: Id, trip: TransportTripRecord | undefined, lines: BookingDraftPlace[]) {
  const route = JSON.stringify([lines.length, trip && routeOf(trip)]);
  const [arranged, setArranged] = useState<{ order: number[]; of: string }>();
  const [hours, setHours] = useState<Record<Id, Hours>>({}); // by the booking's line: they stay when the trip changes

  /** The stops in the user's order, with the loads that the given trip has. */
  function stopsOf({ details = [] }: TransportTripRecord) {
    const merged = mergeIntoTrip(tripId, details, lines).map((stop) =>
      'isArise' in stop ? { ...stop, ...hours[stop.booking_draft_details_id] } : stop,
    );
    if (arranged?.of !== route) return merged;
    return arranged.order.flatMap((place) => merged.find(({ seq_no }) => seq_no === place) ?? []);
  }

  return {
    stops: trip ? stopsOf(trip) : [],
    stopsOf,
    arrange: (sorted: AssignedStop[]) => setArranged({ order: sorted.map(({ seq_no }) => seq_no), of: route }),
    changeHours: (line: Id, changes: Hours) => setHours({ ...hours, [line]: { ...hours[line], ...changes } }),
  };
}
