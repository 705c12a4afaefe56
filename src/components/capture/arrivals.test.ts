/*
 * Steps a fake clock from read to read and checks which reads of a code count as an arrival, on
 * both sides of the 1500 ms limit.
 */
import { arrivals } from './arrivals';

/** Each read: milliseconds since the last one, the code, and whether it counts. */
test.each<[string, [number, string, boolean][]]>([
  ['a code that stays counts once', [[0, 'A', true], [600, 'A', false], [1400, 'A', false], [1500, 'A', false]]], // prettier-ignore
  [
    'a code that comes back counts again',
    [
      [0, 'A', true],
      [1600, 'A', true],
    ],
  ],
  ['two codes side by side count once each', [[0, 'A', true], [300, 'B', true], [300, 'A', false], [300, 'B', false]]], // prettier-ignore
])('%s', (_, reads) => {
  jest.useFakeTimers();
  const codes = arrivals();
  for (const [pause, code, counts] of reads) {
    // The fake clock moves `Date.now()` too. In the first row the reads fall at 0, 600, 2000 and
    // 3500 ms, and no gap exceeds 1500.
    jest.advanceTimersByTime(pause);
    expect([code, codes.isNew(code)]).toEqual([code, counts]);
  }
});

test('a code that lies there when the camera starts again has not been away', () => {
  jest.useFakeTimers();
  const codes = arrivals();
  codes.isNew('A');
  jest.advanceTimersByTime(60_000);
  codes.resume();
  jest.advanceTimersByTime(1000);
  // Only 1000 ms have passed since `resume` renewed the code; without it the gap would be 61,000.
  expect(codes.isNew('A')).toBe(false);
});
