/*
 * Carries trips through their stops: entering, leaving and skipping them, adding stops on the way,
 * and reporting problems. The three stop requests share one path, in which step finds the trip and
 * checks that it may go on, the handler stamps the stop, and moveOn brings the trip and vehicle up
 * to date. Other changes go through change, which needs only an existing trip. All of them alter
 * the shared fleet data in place, so an open problem reported here blocks the next step.
 */
import type { Id } from '../../src/api/client/engine';
import { UploadImageBill } from '../../src/api/common/uploads';
import { createTransportTripProblem, getListReason } from '../../src/api/transport/tripProblems';
import { getLastTrip, updateTransportTrip, type TripStop } from '../../src/api/transport/trips';
import {
  CancelStationAPI,
  CheckInTripAPI,
  CheckOutTripAPI,
  createIncurredTripInner,
  createIncurredTripInnerV2,
} from '../../src/api/transport/tripStops';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, found, inHours, isSame, nextId, refuse, rowsOf } from './replies';
import { warehouses } from './roads';
import { isUnderWay, type Trip } from './trips';

const done = { success: true };
const noTrip = 'Không tìm thấy chuyến xe';

const reasons = ['Kẹt xe', 'Hư hỏng xe', 'Nổ lốp', 'Va chạm giao thông', 'Thời tiết xấu', 'Kiểm tra hành chính'].map(
  (reason_name, n) => ({ reason_code: `SC0${n + 1}`, reason_name }),
);

type NewStop = {
  warehouse_id: Id;
  warehouse_name: string;
  customer_address?: string;
  seq_no_after?: Id;
  checkin_expected?: number;
  checkout_expected?: number;
};

/** Puts a stop behind the one that it names, or else before the last. */
export function insertStop(trip: Trip, stop: NewStop, more: Partial<TripStop> = {}) {
  const warehouse = byId(warehouses, stop.warehouse_id);
  // With three stops and no stop named, place is 2: the new one becomes number 3 and the old last
  // one number 4. A trip with a single stop gets it behind that one, because place is at least 1.
  const place = Number(stop.seq_no_after) || Math.max(1, trip.details.length - 1);
  // The id lies above those of the trip's stops and never below the trip's own hundred: trip 6
  // without stops gives 601. The values in more come last and can replace the defaults, such as
  // is_incurred.
  const added: TripStop = {
    id: Math.max(nextId(trip.details), Number(trip.id) * 100 + 1),
    seq_no: place + 1,
    warehouse_id: stop.warehouse_id,
    warehouse_name: stop.warehouse_name,
    warehouses: warehouse,
    address_bill: warehouse?.address ?? stop.customer_address,
    checkin_expected: stop.checkin_expected ? new Date(stop.checkin_expected).toISOString() : undefined,
    checkout_expected: stop.checkout_expected ? new Date(stop.checkout_expected).toISOString() : undefined,
    is_incurred: 1,
    exports: [],
    ...more,
  };
  trip.details.splice(place, 0, added);
  // Everything behind the new stop has moved, so all are numbered again, and the final mark moves
  // too if the stop was put at the end.
  trip.details.forEach((one, n) =>
    Object.assign(one, { seq_no: n + 1, final_point: +(n === trip.details.length - 1) }),
  );
  return added;
}

/** The photos and notices that have followed the steps of trips. */
export const createTripUploads = () => [] as { section: string; id: unknown; object_type?: unknown }[];

export function answerRunning(
  { answer, listen }: Answers,
  data: Fleet & { tripUploads: ReturnType<typeof createTripUploads> },
) {
  /** Takes a step at a stop of a trip that is under way and not held up. A step says why it cannot be taken. */
  function step(stopId: string, take: (stop: TripStop, trip: Trip) => string | undefined) {
    // Only the stop id is sent, so the trip is found through its stops; this relies on stop ids
    // being unique across trips.
    const trip = data.trips.find(({ details }) => byId(details, stopId));
    if (!trip || !isUnderWay(trip)) return refuse('Chuyến xe không còn hoạt động');
    if (trip.problem.some(({ status }) => status === 'O')) return refuse('Chuyến xe đang có sự cố');
    // A handler must return its objection before it changes anything, since nothing is rolled
    // back. Returning nothing counts as success.
    const objection = take(byId(trip.details, stopId)!, trip);
    return objection ? refuse(objection) : done;
  }

  // Must run after the stop has been stamped: at the last stop it looks for the first checkin_time
  // and takes for granted that there is one.
  function moveOn(trip: Trip, stop: TripStop) {
    const vehicle = byId(data.vehicles, trip.vehicle_id);
    // The first step of a waiting trip starts it. The vehicle's reading is copied now, before the
    // end of the trip overwrites it.
    if (trip.status === 'I') {
      Object.assign(trip, { status: 'A', odo_start: vehicle?.odo_number, odo_sys_start: vehicle?.odo_number });
    }
    if (stop !== trip.details.at(-1)) return;
    const startedAt = Date.parse(trip.details.find((one) => one.checkin_time)!.checkin_time!);
    trip.status = 'F';
    trip.end_at = inHours(0);
    trip.odo_end = stop.odo_number;
    // Begun minutes count in full, so 90.2 minutes become 91.
    trip.total_operation_time = Math.ceil((Date.now() - startedAt) / 60_000);
    // Without a reading at the last stop the vehicle keeps its old one.
    if (vehicle && stop.odo_number) vehicle.odo_number = Math.round(stop.odo_number);
  }

  answer(CheckInTripAPI, ({ odo_number }, id) =>
    step(id, (stop, trip) => {
      if (stop.checkin_time) return 'Xe đã vào trạm này';
      // An empty, zero or unreadable odometer value is stored as undefined, not as 0 or NaN.
      Object.assign(stop, { checkin_time: inHours(0), odo_number: Number(odo_number) || undefined });
      moveOn(trip, stop);
    }),
  );

  // An inner trip ends by leaving its last stop, which nobody has entered.
  answer(CheckOutTripAPI, ({ odo_number, seal_number }, id) =>
    step(id, (stop, trip) => {
      if (stop.checkout_time) return 'Xe đã rời trạm này';
      // An entry time that is already there is kept; otherwise the stop counts as entered at the
      // moment of leaving.
      stop.checkin_time ??= inHours(0);
      Object.assign(stop, { checkout_time: inHours(0), odo_number: Number(odo_number) || undefined, seal_number });
      moveOn(trip, stop);
    }),
  );

  answer(CancelStationAPI, (_, id) =>
    step(id, (stop, trip) => {
      if (stop.checkin_time) return 'Xe đã vào trạm này';
      // A skipped stop gets both times, so it can be neither entered nor left afterwards, and
      // skipping the last stop ends the trip.
      Object.assign(stop, { checkin_time: inHours(0), checkout_time: inHours(0) });
      moveOn(trip, stop);
    }),
  );

  answer(getLastTrip, (_, id) => {
    // Takes the first trip in list order that closed with a reading; the reading sent is the
    // vehicle's present one.
    const last = data.trips.find((trip) => trip.odo_end && isSame(trip.vehicle_id, id));
    return found(last && { end_at: last.end_at, odo_end: byId(data.vehicles, id)?.odo_number }, noTrip);
  });

  function change(id: Id, make: (trip: Trip) => unknown) {
    const trip = byId(data.trips, id);
    if (!trip) return refuse(noTrip);
    make(trip);
    return done;
  }

  answer(updateTransportTrip, (changes, id) => change(id, (trip) => Object.assign(trip, changes)));

  answer(createIncurredTripInner, (stop) =>
    change(stop.transport_trip_id, (trip) => insertStop(trip, stop, { is_incurred: 2 })),
  );
  answer(createIncurredTripInnerV2, ({ delivery_type, receive_amt, deliver_amt, ...stop }) =>
    change(stop.transport_trip_id, (trip) => insertStop(trip, stop, { delivery_type, receive_amt, deliver_amt })),
  );

  answer(getListReason, () => rowsOf(reasons));

  answer(createTransportTripProblem, ({ transport_trip_id, start_at, ...report }) => {
    // Counted over the problems of all trips, so the id is unique beyond its own trip.
    const id = nextId(data.trips.flatMap(({ problem }) => problem));
    // Status "O" is what step looks for, so the trip stands still from here on.
    const problem = { ...report, id, status: 'O', start_at: new Date(Number(start_at)).toISOString() };
    return { ...change(transport_trip_id, (trip) => trip.problem.push(problem)), data: problem };
  });

  listen(UploadImageBill, ({ section, data: { id, object_id, object_type } }) => {
    // Uploads of other sections and types are ignored. The id may come under either of two names,
    // and id goes first.
    const isOfTrip =
      section.startsWith('tms_check') || /^(CHECK_OUT|TRANSPORT_TRIP_PROBLEM)_/.test(String(object_type));
    if (isOfTrip) data.tripUploads.push({ section, id: id ?? object_id, object_type });
  });
}
