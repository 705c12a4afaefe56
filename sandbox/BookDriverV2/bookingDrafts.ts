/*
 * Seeds and answers booking drafts: lists of places to load or unload, which a coordinator
 * confirms, rejects or puts on a trip. `raise` builds a draft both for the seeded records and for
 * requests that come in, and `record` adds names, colours, totals and the trip when a draft is
 * told. Drafts and trips are shared arrays that the answers change in place. Putting a draft on a
 * running trip writes to both sides: `timed` and `setStops` renew the stops, then `assign` links
 * the draft. `release` takes the load off again and has to run while the link still stands.
 */
import {
  createTransportBookIncurredAPI,
  createTransportTripIncured,
  getTransportBookingsDrafsByID,
  getTransportIncurred,
  updateTransportBookingsDrafsAPI,
  type AssignedStop,
  type BookingDraft,
  type BookingDraftPlace,
  type EnteredPlace,
} from '../../src/api/transport/bookingDrafts';
import { getTransportTripsOver30km, type TripStop } from '../../src/api/transport/trips';
import { STATUS_BOOKING_DRAFT } from '../../src/constants/fleet';
import { people, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import type { Fleet } from './fleet';
import { createTrip, setStops } from './newTrips';
import { byId, fits, found, inHours, isSame, isWithin, nextId, refuse, rowsOf } from './replies';
import { kilometres, warehouses } from './roads';
import { isUnderWay, tripRecord, type Trip } from './trips';

type Draft = BookingDraft & { details: BookingDraftPlace[] };
/**
 * `expected_at` is in milliseconds here; `raise` turns it into ISO text, so a stored draft never
 * holds the number.
 */
type Entered = Partial<EnteredPlace> & { expected_at: number };

/**
 * N and R have no entry, so `record` falls back to its own default colour for them.
 */
const colours: Record<string, string> = { O: '#B45309', C: '#1D63D1', W: '#6D28D9', S: '#15803D', D: '#40505F' };

const reasons: Record<string, string> = {
  R: 'Không còn xe trống trong hôm nay',
  D: 'Khách dời lịch sang tuần sau',
  N: 'Hàng vượt quá tải trọng xe',
};

const coordinatorOf = ({ code, name }: Person) => ({ profile: { user_code: code, full_name: name } });

/**
 * The zeros for `to_wh_id` and `province_id` come before the spread of the place, so they hold
 * only where the place has no such key. The id, the warehouse and the time come after it and win
 * over what was sent. Place ids derive from the draft: the three places of draft 3 are 300, 301
 * and 302, which is how `release` later knows the stops that a draft brought.
 */
const raise = (id: number, by: Person, from_wh_id: unknown, places: Entered[]): Draft => ({
  id,
  booking_draft_code: `BT${260_000 + id}`,
  booking_draft_status: 'O',
  from_wh_id: Number(from_wh_id),
  warehouses: byId(warehouses, from_wh_id),
  createdAt: inHours(0),
  created_by: by.name,
  user_id: by.id,
  user_created: { phone: by.phone },
  details: places.map(({ province_name, district_name, ward_name, ...place }, n) => ({
    sequen_no: n + 1,
    to_wh_id: 0,
    province_id: 0,
    ...place,
    id: id * 100 + n,
    warehouses: byId(warehouses, place.to_wh_id),
    expected_at: new Date(place.expected_at).toISOString(),
    ...(!!place.province_id && { province: { province_name }, district: { district_name }, ward: { ward_name } }),
  })),
});

const customer = {
  address: '25 Xa lộ Hà Nội',
  to_wh_name: '25 Xa lộ Hà Nội, Phường Linh Trung, Thủ Đức, Hồ Chí Minh',
  province_id: 50,
  province_name: 'Hồ Chí Minh',
  district_name: 'Thủ Đức',
  ward_name: 'Phường Linh Trung',
};

/** All are raised by `kho`: 1 is new, 2 confirmed, 3 waits for trip 5, 4 was left behind by trip 13. */
export const createBookingDrafts = () =>
  [...'OCWNOSRDSSRSSS'].map((status, n): Draft => {
    // The start rotates over the first three warehouses and the end over the next two: the first
    // draft goes from index 1 to index 3, the second from 2 to 4.
    const [from, to] = [warehouses[(n + 1) % 3]!, warehouses[3 + (n % 2)]!];
    // What is picked up equals what is delivered. The first draft loads 120 and 80 and unloads
    // 200, so both totals in `record` come to 200.
    const kg = 120 + n * 45;
    // Each draft lies five hours before the previous one, which keeps the list newest first. For
    // the third, `at(1)` is nine hours ago.
    const at = (hours: number) => Date.parse(inHours(hours - n * 5));
    const stop = ({ id, warehouse_name }: typeof from) => ({ to_wh_id: id, to_wh_name: warehouse_name });
    return {
      ...raise(n + 1, people.storekeeper, from.id, [
        { ...stop(from), expected_km: 0, expected_at: at(1), weight_pickup: kg, weight_ship: 0 },
        { ...customer, expected_km: 6, expected_at: at(2), weight_pickup: 80, weight_ship: 0 },
        { ...stop(to), expected_km: 12, expected_at: at(3), weight_pickup: 0, weight_ship: kg + 80 },
      ]),
      booking_draft_status: status,
      createdAt: inHours(-0.5 - n * 5),
      reject_reason: reasons[status],
      user_coordinator: status === 'O' ? undefined : coordinatorOf(people.coordinator),
      transport_trip_id: { W: 5, N: 13, S: 9 }[status],
    };
  });

/** A stop that a booking adds is reached so many minutes after the one before is left. */
function timed(stops: AssignedStop[]) {
  // The clock runs along the stops, so they must be in driving order. If a known stop is left at
  // 10:00 and the added one has 30 and 15 minutes, it is reached at 10:30 and left at 10:45, and a
  // further added stop counts from 10:45.
  let clock = Date.now();
  // Each call moves the clock on, so the arrival has to be worked out before the departure.
  const after = (minutes: number) => new Date((clock += minutes * 60_000)).toISOString();
  return stops.map((stop): Partial<TripStop> => {
    if (!('isArise' in stop)) {
      // A stop without a readable time gives NaN, and the clock then stays where it was.
      clock = Date.parse(stop.checkout_time ?? stop.checkout_expected ?? '') || clock;
      return stop;
    }
    // `isArise` only marks the stop as added by a booking; it is taken out so that the trip does
    // not store it.
    const { isArise: _, ...added } = stop;
    return {
      ...added,
      checkin_expected: after(stop.estimate_ready_ship),
      checkout_expected: after(stop.estimate_pickup),
    };
  });
}

/** Takes a booking's own stops and its kilograms off what lies ahead of a trip. */
function release(trip: Trip, { details }: Draft) {
  const isAdded = (stop: TripStop) =>
    'booking_draft_details_id' in stop && byId(details, stop.booking_draft_details_id);
  // Stops already reached keep their figures, since that load has been handled. For the others the
  // planned weights come off the amounts: 500 to receive with 120 planned leaves 380. Setting the
  // planned weights to zero means that a second release takes nothing more off.
  const unloaded = (stop: TripStop) =>
    stop.checkin_time || !details.some(({ to_wh_id }) => isSame(to_wh_id, stop.warehouse_id))
      ? stop
      : {
          ...stop,
          receive_amt: Number(stop.receive_amt ?? 0) - Number(stop.weight_pickup ?? 0),
          deliver_amt: Number(stop.deliver_amt ?? 0) - Number(stop.weight_ship ?? 0),
          weight_pickup: 0,
          weight_ship: 0,
        };
  setStops(trip, trip.details.filter((stop) => stop.checkin_time || !isAdded(stop)).map(unloaded));
}

export function answerBookingDrafts({ answer }: Answers, data: Fleet & { bookingDrafts: Draft[] }) {
  const { bookingDrafts: drafts, trips } = data;
  const missing = 'Không tìm thấy báo tải';

  // Works on a copy, so names, totals and the trip follow the current state and are not stored in
  // the draft.
  function record(draft: Draft) {
    const status = draft.booking_draft_status!;
    const total = (field: 'weight_pickup' | 'weight_ship') =>
      draft.details.reduce((sum, place) => sum + Number(place[field]), 0);
    return {
      ...draft,
      booking_draft_status_name: STATUS_BOOKING_DRAFT.find(({ value }) => value === status)?.name,
      booking_draft_status_color: colours[status] ?? '#C62828',
      total_weight_pickup: total('weight_pickup'),
      total_weight_ship: total('weight_ship'),
      trip: byId(trips, draft.transport_trip_id),
    };
  }

  const assign = (draft: Draft, trip: Trip) =>
    Object.assign(draft, {
      booking_draft_status: 'W',
      transport_trip_id: trip.id,
      user_coordinator: coordinatorOf(asker()),
    });

  answer(getTransportIncurred, (query) => {
    // Filters the stored drafts before `record` runs, so the query is compared with raw status
    // codes and creation times.
    const rows = drafts.filter(
      (draft) => fits(draft.booking_draft_status, query.status) && isWithin(draft.createdAt, query.startDate),
    );
    return rowsOf(rows.map(record), query);
  });

  answer(getTransportBookingsDrafsByID, (_, id) => {
    const draft = byId(drafts, id);
    return found(draft && record(draft), missing);
  });

  answer(createTransportBookIncurredAPI, ({ from_wh_id, detailData }) => {
    // New drafts go to the front, and whoever asks counts as the one who raised them.
    drafts.unshift(raise(nextId(drafts), asker(), from_wh_id, detailData));
    return { success: true };
  });

  answer(getTransportTripsOver30km, ({ from_wh_id, idTrip }) => {
    const origin = byId(warehouses, from_wh_id);
    const near = trips.flatMap((trip) => {
      // The distance is measured to the first stop that has not been reached, not to where the
      // trip began.
      const next = byId(warehouses, trip.details.find((stop) => !stop.checkin_time)?.warehouse_id);
      // Kilometres become metres, plus a fixed 800. With the limit of 30,000, a trip suits up to
      // 29.2 kilometres. An unknown warehouse on either side gives Infinity, which fails the
      // limit.
      const distance = origin && next ? kilometres(origin, next) * 1000 + 800 : Infinity;
      const suits = isUnderWay(trip) && !isSame(trip.id, idTrip) && distance <= 30_000;
      return suits ? [{ ...tripRecord(trip), distance }] : [];
    });
    // `flatMap` has made a new array, so sorting it in place leaves the order of the trips alone.
    return { success: true, data: near.sort((one, other) => one.distance - other.distance) };
  });

  answer(updateTransportBookingsDrafsAPI, (change, id) => {
    const draft = byId(drafts, id);
    if (!draft) return refuse(missing);

    // The kind of change is told by which key is present, not by its value.
    if ('isChangeTrip' in change) {
      const trip = byId(trips, draft.transport_trip_id);
      if (trip) release(trip, draft);
      draft.transport_trip_id = undefined;
    } else if ('tripDetails' in change) {
      const trip = byId(trips, change.transport_trip_id);
      // Checked before anything is written, so a refusal leaves both the draft and the stops as
      // they were.
      if (!trip || !isUnderWay(trip)) return refuse('Chuyến xe không còn hoạt động');
      setStops(trip, timed(change.tripDetails));
      trip.is_pick_ship = 1;
      assign(draft, trip);
    } else {
      // Here the change itself holds the new fields. Only confirming and rejecting record the
      // asker as the coordinator.
      Object.assign(draft, change);
      if (['C', 'R'].includes(change.booking_draft_status)) draft.user_coordinator = coordinatorOf(asker());
    }
    return { success: true };
  });

  answer(createTransportTripIncured, (body) => {
    const draft = byId(drafts, body.booking_draft_id);
    // Without a draft no trip is created; `assign` returns the draft, which then serves as the
    // found record.
    const trip = draft && createTrip(data, body);
    return found(trip && assign(draft, trip), missing);
  });
}
