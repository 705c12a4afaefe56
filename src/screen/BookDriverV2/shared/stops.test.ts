/*
 * Checks the state of each stop on a trip, the colour of a time against its plan, and the text of
 * a duration.
 */
import { durationText, stationState, timeColour } from './stops';

const at = '2026-03-18T02:00:00Z';
/** "-" not reached, "i" checked in, "o" checked in and out. */
const stopsOf = (progress: string) =>
  [...progress].map((mark, index) => ({
    seq_no: index + 1,
    checkin_time: mark === '-' ? null : at,
    checkout_time: mark === 'o' ? at : null,
  }));

test.each([
  ['---', true, [0, 0, 0]],
  ['o--', true, [3, 1, 0]],
  ['oi-', true, [3, 2, 0]],
  ['i-i', true, [3, 3, 2]],
  ['i-i', false, [2, 0, 2]],
])('the stops %s, passing counted: %s', (progress, countsPassing, states) => {
  // In 'i-i' the third check-in makes the first two stops passed; with passing off, the first is
  // merely reached.
  const stops = stopsOf(progress);
  expect(stops.map((_, index) => stationState(stops, index, { countsPassing }))).toEqual(states);
});

// Equal times count as in time; one second more is late.
test.each([
  [Date.parse(at), at, '#38C173'],
  [Date.parse(at) + 1000, at, '#DC3030'],
  [at, undefined, 'black'],
  [null, at, 'black'],
])('the time %s against %s is %s', (actual, planned, colour) => expect(timeColour(actual, planned)).toBe(colour));

test('durations are given in minutes', () => {
  // 1500 minutes are 25 hours.
  expect([1500, 75, 0].map(durationText)).toEqual(['1 ngày 01:00:00', '01:15:00', '-']);
});
