/*
 * Sets the clock to chosen moments and compares the texts made for them, both the days and the
 * wording for past events. The expected values hold where local time is UTC+7, because dayjs
 * formats in local time.
 */
import { dateFormatDMY, displayDateStringVer2, nowDate, start7Day } from './dateTexts';

afterEach(() => jest.useRealTimers());

// Vietnam is seven hours ahead: its day, month and year begin at 17:00 UTC.
test.each([
  ['2024-12-31T16:59:59Z', '2024-12-31', '24-12-2024'],
  ['2024-12-31T17:00:00Z', '2025-01-01', '25-12-2024'],
  ['2024-03-05T16:59:59Z', '2024-03-05', '27-02-2024'],
])('at %s today is %s, and seven days ago was %s', (now, today, before) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect([nowDate(), start7Day(dateFormatDMY)]).toEqual([today, before]);
});

// It is Wednesday, 2 April 2025, half past midnight.
test.each([
  ['2025-04-02T00:25:00+07:00', '5 phút trước'],
  ['2025-04-01T21:30:00+07:00', '3 giờ trước'],
  ['2025-04-01T00:30:00+07:00', 'Hôm qua'],
  ['2025-03-31T00:00:00+07:00', '2 ngày trước'],
  ['2025-03-30T23:59:00+07:00', '30-03-2025'],
  ['2024-04-03T00:25:00+07:00', '03-04-2024'],
  ['', ''],
  [null, ''],
  ['chưa có', ''],
])('%p is shown as %p', (date, text) => {
  // This week began on Monday at 00:00, so 23:59 on Sunday already gets a date. 21:30 of the day
  // before is three hours ago and is counted in hours.
  jest.useFakeTimers({ now: new Date('2025-04-02T00:30:00+07:00') });
  expect(displayDateStringVer2(date)).toBe(text);
});
