/*
 * Answers the calls about trips and their problems, and holds the tests on a trip that other
 * modules share. Handlers search the one list in the fleet data and pass each trip through
 * tripRecord, which adds the display names at reply time, so a changed status needs no second
 * update. Where one trip is wanted out of several, the first in the list wins, so the order of
 * that list matters.
 */
import type { Id } from '../../src/api/client/engine';
import type { TripProblemRecord } from '../../src/api/transport/tripProblems';
import {
  getCurrentTripV2,
  getTransportTrips,
  getTransportTripsByID,
  type TransportTripRecord,
  type TripStop,
} from '../../src/api/transport/trips';
import { getTransportTripProblem, updateTransportTripProblem } from '../../src/api/transport/tripProblems';
import { asker, type Answers } from '../frame';
import type { Fleet } from './fleet';
import { tripStatuses } from './masterData';
import { byId, fits, found, isSame, isSet, isWithin, refuse, rowsOf } from './replies';

/** A trip as it is kept. The name and colour of its status are added when it is told of. */
export type Trip = TransportTripRecord & {
  status: string;
  routing_price: number;
  odo_end?: number;
  details: TripStop[];
  problem: TripProblemRecord[];
};

export const isUnderWay = ({ status }: Trip) => status === 'I' || status === 'A';
export const isInner = (trip: Trip) => trip.routing_group?.routing_type === 'ND';
export const isDrivenBy = (trip: Trip, userId: Id) =>
  isSame(trip.main_user_id, userId) || isSame(trip.sub_user_id, userId);

/** What a vehicle is doing: "A" on the road, "C" waiting to start, "D" without a trip. */
export function workOf({ trips }: Fleet, vehicleId: Id) {
  // A vehicle can have several trips under way at once; the first in list order decides.
  const trip = trips.find((one) => isUnderWay(one) && isSame(one.vehicle_id, vehicleId));
  // The 'C' returned here is a vehicle's code. As the status of a trip, 'C' means completed, and
  // such a trip is not under way.
  return !trip ? 'D' : trip.status === 'A' ? 'A' : 'C';
}

/** A trip as the service tells of it, with the flat names that lists show. */
export function tripRecord(trip: Trip) {
  const status = byId(tripStatuses, trip.status);
  // The copy is shallow: `details` and `problem` are still the lists of the stored trip.
  return {
    ...trip,
    status_name: status?.name,
    status_color: status?.color,
    routing_group_type: trip.routing_group?.routing_type,
    routing_road_name: trip.routing_road?.routing_road_name,
    vehicle_number: trip.vehicle?.license_plate_short,
  };
}

export function answerTrips({ answer }: Answers, data: Fleet) {
  answer(getTransportTrips, (query) => {
    const { id, transportRole } = asker();
    // Only role R002 is held to its own trips, and `isAllTrip` lifts even that. A user without a
    // role sees all trips.
    const seesAll = isSet(query.isAllTrip) || transportRole?.code !== 'R002';
    // The date names do not say what they bound: created_from and created_to limit the start of
    // the trip, updated_from and updated_to its end. Without `isInner`, both inner and regular
    // trips pass.
    const rows = data.trips.filter(
      (trip) =>
        (seesAll || isDrivenBy(trip, id)) &&
        (!isSet(query.isInner) || isInner(trip)) &&
        (['status', 'routing_group_id', 'routing_road_id'] as const).every((key) => fits(trip[key], query[key])) &&
        (['vehicle_group_id', 'vehicle_type_id', 'vehicle_id'] as const).every((key) => fits(trip[key], query[key])) &&
        isWithin(trip.start_at, query.created_from, query.created_to) &&
        isWithin(trip.end_at, query.updated_from, query.updated_to),
    );
    return rowsOf(rows.map(tripRecord), query);
  });

  answer(getTransportTripsByID, (_, id) => {
    const trip = byId(data.trips, id);
    return found(trip && tripRecord(trip), 'Không tìm thấy chuyến xe');
  });

  answer(getCurrentTripV2, () => {
    // Having no trip is a normal answer here: success with undefined data, unlike the lookup by
    // id, which passes a message for a missing trip. A trip still waiting to start counts too.
    const trip = data.trips.find((one) => isUnderWay(one) && isDrivenBy(one, asker().id));
    return { success: true, data: trip && tripRecord(trip) };
  });

  answer(getTransportTripProblem, (query: { transport_trip_id?: Id; status?: string }) =>
    rowsOf(
      data.trips
        .filter(({ id }) => fits(id, query.transport_trip_id))
        .flatMap(({ problem }) => problem.filter(({ status }) => fits(status, query.status))),
    ),
  );

  answer(updateTransportTripProblem, (ending, id) => {
    // Only the problem's own id is given, so ids must be unique across all trips. flatMap gathers
    // references, so the assignment below changes the problem inside its trip.
    const problem = byId(
      data.trips.flatMap((trip) => trip.problem),
      id,
    );
    return problem ? { success: true, data: Object.assign(problem, ending) } : refuse('Không tìm thấy sự cố');
  });
}
