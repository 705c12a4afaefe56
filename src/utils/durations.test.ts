/*
 * Checks the conversions between minutes, clock texts and milliseconds at their edges.
 */
import { convertH2M, mm, msToTime } from './durations';

test.each([
  [0, '00 giờ 00 phút'],
  [125, '02 giờ 05 phút'],
  [125 * 60, '125 giờ 00 phút'],
])('%p minutes are "%s"', (minutes, text) => {
  // Hours do not wrap at 24: 7500 minutes stay 125 hours.
  expect(mm(minutes).result).toBe(text);
});

test.each([
  ['08:30', 510],
  ['08:30:59', 510],
])('%s is %p minutes', (time, minutes) => {
  expect(convertH2M(time)).toBe(minutes);
});

test.each([
  [0, '00:00:00'],
  [999, '00:00:00'],
  [59_999, '00:00:59'],
  [2_700_000, '00:45:00'],
  [86_399_999, '23:59:59'],
  [86_400_000, '1 ngày 00:00:00'],
  [90_061_000, '1 ngày 01:01:01'],
  [950_400_000, '11 ngày 00:00:00'],
  [-5_000, '00:00:00'],
])('%p ms are "%s"', (milliseconds, text) => {
  // Parts of a second are dropped, so 59,999 ms show 59 seconds. Days are split off from
  // 86,400,000 ms on.
  expect(msToTime(milliseconds)).toBe(text);
});
