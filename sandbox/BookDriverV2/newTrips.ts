/*
 * Plans and creates trips from a road, a vehicle and a start time. A request for expected times
 * only calculates the stops and stores nothing, while both create requests go through createTrip,
 * which puts the new trip into the shared fleet data. Lookups that fail yield undefined, which
 * found turns into a refusal.
 */
import {
  createTransportTripByApp,
  createTransportTripInner,
  getTimeExpectedOfPlaces,
  type TripDraft,
  type TripPlace,
} from '../../src/api/transport/newTrips';
import type { TripStop } from '../../src/api/transport/trips';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, found, nextId } from './replies';
import { roads } from './roads';
import { plannedStops, planTrip } from './tripPlan';
import type { Trip } from './trips';

/** Planned times come as milliseconds, and are kept as texts. */
export const withTimeTexts = <Stop extends Partial<TripPlace>>({
  checkin_expected,
  checkout_expected,
  ...stop
}: Stop) => ({
  ...stop,
  ...(!!checkin_expected && { checkin_expected: new Date(checkin_expected).toISOString() }),
  ...(!!checkout_expected && { checkout_expected: new Date(checkout_expected).toISOString() }),
});

/** Makes these the stops of a trip, in this order. One that is new gets an id. */
export function setStops(trip: Trip, stops: Partial<TripStop>[]) {
  // New ids start above both the trip's own hundred and the highest id already given, so none is
  // used twice. Trip 7 with two new stops gets 701 and 702; if one stop already has 703, the next
  // new one gets 704.
  let lastId = Math.max(Number(trip.id) * 100, ...stops.map(({ id }) => Number(id ?? 0)));
  // Numbers and the final mark are set after the spread, so whatever the stops brought along is
  // overruled by their order here.
  trip.details = stops.map((stop, n) => ({
    exports: [],
    ...stop,
    id: stop.id ?? ++lastId,
    seq_no: n + 1,
    final_point: n === stops.length - 1 ? 1 : 0,
  }));
}

/**
 * The id of the place is dropped so that setStops numbers the stop under its trip.
 */
const stopOf = ({ id: _, ...place }: TripPlace) => withTimeTexts(place);

/** A new trip waits to start, and is the first that its drivers see. */
export function createTrip({ trips, vehicles, users }: Fleet, draft: TripDraft) {
  const [road, vehicle] = [byId(roads, draft.routing_road_id), byId(vehicles, draft.vehicle_id)];
  // Nothing has been changed yet at this point, so a refused draft leaves no trace.
  if (!road || !vehicle) return;

  // Drivers are optional: an id that matches nobody leaves both the user and the id undefined
  // instead of refusing the trip.
  const [main_user, sub_user] = [byId(users, draft.main_user_id), byId(users, draft.sub_user_id)];
  const trip: Trip = {
    ...planTrip(nextId(trips), road, vehicle, draft.start_at),
    main_user_id: main_user?.id,
    main_user,
    sub_user_id: sub_user?.id,
    sub_user,
    romooc_id: draft.romooc_id,
    romooc_number: draft.romooc_number ?? undefined,
  };
  setStops(trip, draft.places.map(stopOf));
  trips.unshift(trip);
  return trip;
}

export function answerNewTrips({ answer }: Answers, data: Fleet) {
  answer(getTimeExpectedOfPlaces, ({ routing_road_id, start_at }) => {
    const road = byId(roads, routing_road_id);
    const stops = road && plannedStops(0, road, Number(start_at));
    // From 08:00 to 09:30 gives 90. The first stop has none before it, so its operation_time is 0.
    const minutes = (from?: string, to?: string) => (from && to ? (Date.parse(to) - Date.parse(from)) / 60_000 : 0);
    return found(
      stops?.map((stop, n) => ({
        ...stop,
        handling_time: minutes(stop.checkin_expected, stop.checkout_expected),
        operation_time: minutes(stops[n - 1]?.checkout_expected, stop.checkin_expected),
      })),
      'Không tìm thấy tuyến',
    );
  });

  for (const create of [createTransportTripByApp, createTransportTripInner]) {
    answer(create, (draft) => found(createTrip(data, draft), 'Không tìm thấy tuyến hoặc xe'));
  }
}
