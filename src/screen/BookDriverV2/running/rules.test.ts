/*
 * Checks the rules of a trip as plain functions, with no screen opened: which buttons a stop
 * offers, when a trip counts as punctual, how readings, weights and counts are worked out and
 * shown, and where goods may go on to. Regular and inner trips go through the same tables, so that
 * their differences stand next to each other.
 */
import type { TransportTripRecord } from '@/api/transport/trips';
import { weightText } from '../shared/loads';
import { countText, intakeParams, tripFigures } from './figures';
import { odometer } from './position';
import { innerButtons, regularButtons } from './stopButtons';
import { inner, regular } from './tripKinds';

const at = (time: string) => `2026-03-18T${time}:00Z`;

/** "-" not reached, "i" checked in, "o" checked in and out. */
const tripAt = (progress: string, more?: Partial<TransportTripRecord>): TransportTripRecord => ({
  id: 1,
  status: 'A',
  details: [...progress].map((mark, index) => ({
    id: index,
    seq_no: index + 1,
    checkin_time: mark === '-' ? null : at('08:00'),
    checkout_time: mark === 'o' ? at('08:00') : null,
  })),
  ...more,
});

const byBills = { routing_road: { routing_road_code: 'NC-DT' } };

// A row holds the trip, the index of the stop, then the buttons of a regular and of an inner trip.
// `toEqual` overlooks a key that is undefined, but not one that is false.
test.each([
  [tripAt('-'), 0, {}, { end: true }],
  [tripAt('---'), 1, { checkIn: true, leave: false }, { checkIn: true }],
  [tripAt('oi-'), 1, { checkIn: false, leave: true, scan: true }, { leave: true, scan: true }],
  [tripAt('oi-', byBills), 1, { checkIn: false, leave: true }, { leave: true, scan: true }],
  [tripAt('-i-'), 0, { checkIn: false, leave: false }, {}],
  [tripAt('ii-'), 0, { checkIn: false, leave: false, scan: false }, {}],
  [tripAt('ooi'), 2, { end: false }, { end: false }],
  [tripAt('ooo', { status: 'C' }), 2, {}, { finalScan: true }],
  [tripAt('---', { status: 'H' }), 0, {}, {}],
])('the buttons of a stop, case %#', (trip, index, ofRegular, ofInner) => {
  expect(regularButtons(trip, trip.details![index]!)).toEqual(ofRegular);
  expect(innerButtons(trip, trip.details![index]!)).toEqual(ofInner);
});

// The limit of the regular trip is 240 minutes from 08:00 to 12:00, 30 of margin and 10 of the
// problem: 280 passes, 281 does not. The inner one counts from 07:30 to 12:30, hence 340.
test.each([
  [regular, 'F', 280, 30, 1],
  [regular, 'F', 281, 30, 2],
  [regular, 'C', 999, undefined, 1],
  [inner, 'C', 340, 30, 1],
  [inner, 'C', 341, 30, 2],
  [inner, 'F', 341, 30, undefined],
])('punctuality, case %#', (kind, status, total_operation_time, margin_time, punctuality) => {
  const details = [
    { id: 1, seq_no: 1, checkin_expected: at('07:30'), checkout_expected: at('08:00') },
    { id: 2, seq_no: 2, checkin_expected: at('12:00'), checkout_expected: at('12:30') },
  ];
  // The 99 minutes of the open problem must not count, or 281 and 341 would still be punctual.
  const problem = [
    { id: 1, status: 'C', total_time: 10 },
    { id: 2, status: 'O', total_time: 99 },
  ];
  const trip = { id: 1, status, total_operation_time, routing_road: { margin_time }, details, problem };
  expect(tripFigures(trip, kind).times?.punctuality).toBe(punctuality);
});

test.each([
  ['DSS', 'round', 12.5, 1000, 1013],
  ['DSS', 'round', 12.5, '250', 263],
  ['DSS', 'trunc', 12.7, 1000, 1012],
  ['DSS', 'trunc', undefined, undefined, 0],
  ['EUP', 'trunc', 1012.7, 1000, 1012.7],
] as const)('%s, %s: %s over %s reads %s', (partner_gps, rounding, odo, base, reading) =>
  expect(odometer({ partner_gps, rounding }, odo, base)).toBe(reading),
);

test('weights add up without noise, and an odometer shows whole kilometres', () => {
  // The dot groups thousands and the comma marks decimals. 12345.7 loses its fraction; rounded, it
  // would read 12.346.
  expect([weightText(102.9, '200.8'), weightText('900', 300), countText(12_345.7)]).toEqual([
    '303,7',
    '1.200',
    '12.345',
  ]);
});

test('goods go on to later stops at other places', () => {
  const details = ['B', 'A', 'A', undefined, 'C'].map((warehouse_code, id) => ({
    id,
    seq_no: id + 1,
    warehouses: { warehouse_code },
    export_total_weight: '200.1',
  }));
  const params = (toCustomers: boolean) =>
    intakeParams({ id: 1, free_weight: 1200.3, details }, details[1]!, { toCustomers });
  // Seen from stop 1 at A, stop 0 is behind and stop 2 is at the same place. Stop 3 has no
  // warehouse and joins for customers alone. The weight is 1200.3 less 200.1.
  expect(params(false)).toMatchObject({ free_weight: 1000.2, list_to_wh: [{ id: 4 }] });
  expect(params(true).list_to_wh).toMatchObject([{ id: 3 }, { id: 4 }]);
});
