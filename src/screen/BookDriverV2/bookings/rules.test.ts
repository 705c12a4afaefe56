/*
 * Checks the rules for bookings as plain functions, without a screen: how lines are merged into a
 * trip, which orders of stops may stand, what each user may do in each status, and what going on
 * with a booking sends. The tables are written in short forms: stops as ids with their loads,
 * orders as marks, and several statuses as one string.
 */
import type { BookingDraft, BookingDraftPlace } from '@/api/transport/bookingDrafts';
import type { TripStop } from '@/api/transport/trips';
import { actionsOf, continuationOf } from './actions';
import { keepsVisitedFirst, mergeIntoTrip } from './merge';

/** Warehouse 1 is behind the vehicle; ahead are 2, a customer's address, 3, and 2 once more. */
const trip = [
  { id: 14, seq_no: 9, warehouse_id: 3 },
  { id: 11, seq_no: 1, warehouse_id: 1, checkin_time: '2026-03-18T01:00:00Z' },
  { id: 12, seq_no: 2, warehouse_id: 2, receive_amt: '100.1', deliver_amt: 5 },
  { id: 13, seq_no: 3, warehouse_id: 0 },
  { id: 15, seq_no: 10, warehouse_id: 2 },
] as TripStop[];

const line = (to_wh_id: BookingDraftPlace['to_wh_id'], weight_pickup: number | string, weight_ship = 0) => ({
  id: 1,
  to_wh_id,
  weight_pickup,
  weight_ship,
});

// In the first row 0.2 joins the 100.1 of stop 12 to make 100.3, and 7 joins its 5 to make 12.
// Stop 15 is at the same warehouse but comes later, so it gets nothing.
test.each([
  ['goes to the next stop at its warehouse alone', [line('2', 0.2, 7)], '11 12:100.3/12 13 14 15'],
  ['is added to another line for that warehouse', [line(3, '1,500'), line(3, 20, 4)], '11 12:100.1/5 13 14:1520/4 15'],
  ['becomes a stop when its warehouse lies behind', [line(1, 40)], '11 new:40/0 12:100.1/5 13 14 15'],
  [
    'with an address never joins another address',
    [line(0, 8), line(undefined, 0, 8)],
    '11 new:8/0 new:0/8 12:100.1/5 13 14 15',
  ],
])('a line of a booking %s', (_, lines, expected) => {
  const stops = mergeIntoTrip(5, trip, lines);
  // A stop is told as its id, or as "new" without one, then received/delivered. Stops of the trip
  // that have no receive_amt stand bare, such as 13.
  const told = stops.map(
    (stop) =>
      ('id' in stop ? stop.id : 'new') +
      (stop.receive_amt === undefined ? '' : `:${stop.receive_amt}/${stop.deliver_amt}`),
  );
  expect(told.join(' ')).toBe(expected);
  expect(stops.map(({ seq_no }) => seq_no)).toEqual(stops.map((_, index) => index + 1));
});

// A v is a visited stop. 'v-v' fails at its last stop, which is visited although the one before it
// is not.
test.each([
  ['vv--', true],
  ['---', true],
  ['-v-', false],
  ['v-v', false],
])('stops in the order %s may be kept: %s', (order, isKept) => {
  expect(keepsVisitedFirst([...order].map((mark) => ({ checkin_time: mark === 'v' ? 'then' : undefined })))).toBe(
    isKept,
  );
});

/**
 * The creator's id is text and the coordinator's a number, yet both have to match the booking's
 * user_id 7.
 */
const users = {
  creator: { user_id: '7', roleCode: 'R005' },
  'coordinator who raised it': { user_id: 7, roleCode: 'R004' },
  coordinator: { user_id: 8, roleCode: 'R004' },
  administrator: { user_id: 9, roleCode: 'A' },
};

test.each([
  ['creator', 'OCN', ['cancel']],
  ['creator', 'W', ['missed', 'pickedUp']],
  ['creator', 'RSDH?', []],
  ['coordinator who raised it', 'OCN', ['cancel']],
  ['coordinator', 'OCN', ['reject', 'continue']],
  ['coordinator', 'WRSD', []],
  ['administrator', 'OCNW', []],
] as const)('the %s is offered in %s: %j', (who, statuses, actions) => {
  // Each letter is a status of its own, so 'OCNW' stands for four checks.
  for (const booking_draft_status of statuses) {
    expect(actionsOf({ id: 1, user_id: 7, booking_draft_status }, users[who])).toEqual(actions);
  }
});

test.each([
  ['O', { id: 5 }, { booking_draft_status: 'C' }],
  ['N', { id: 5 }, { isChangeTrip: true }],
  ['C', null, undefined],
])('going on from %s with the trip %j sends %j', (booking_draft_status, trip, body) => {
  expect(continuationOf({ id: 1, booking_draft_status, trip } as BookingDraft)).toEqual(body);
});
