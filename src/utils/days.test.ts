/*
 * Moves a faked clock to chosen local times and checks the spans that come out, from the filter
 * presets to the ends of a month. A period works out its dates when they are read, so the clock
 * has to be set before the reading, even if the period was obtained earlier.
 */
import { dataFilter, dataFilterBK, dataFilterlast7day, dayOf, endOfMonth, start30Day, today } from './days';

/**
 * Takes months from 1 to 12, while Date counts them from 0. The minutes are fixed at 30.
 */
const at = (...time: [year: number, month: number, day: number, hour?: number]) => {
  const [year, month, day, hour = 0] = time;
  jest.useFakeTimers({ now: new Date(year, month - 1, day, hour, 30) });
};

afterEach(() => void jest.useRealTimers());

test.each([
  // a Monday, half an hour after midnight
  [[2025, 3, 31], '03-31 03-31', '03-30 03-30', '03-31 04-06', '03-01 03-31', '03-24 03-30', '02-01 02-28'],
  // a Sunday is the last day of its week
  [[2026, 1, 4], '01-04 01-04', '01-03 01-03', '12-29 01-04', '01-01 01-31', '12-22 12-28', '12-01 12-31'],
] as const)('the periods on %j', ([year, month, day], ...expected) => {
  at(year, month, day);
  // Leaves "MM-DD" of both ends. The last preset has empty texts, which yield the single space
  // expected below.
  const spans = dataFilter().map(({ fromdate, todate }) => `${fromdate.slice(5, 10)} ${todate.slice(5, 10)}`);
  expect(spans).toEqual([...expected, ' ']);
});

test('a period runs from midnight to the last second, and follows the clock', () => {
  at(2025, 4, 14, 23);
  expect(dataFilter()[0]).toEqual({
    label: 'Hôm nay',
    value: '1',
    fromdate: '2025-04-14 00:00:00',
    todate: '2025-04-14 23:59:59',
  });
  // The object is kept, not its texts: `fromdate` is a getter, so the same object answers with the
  // 15th once the clock has moved.
  const kept = dataFilter()[0];
  at(2025, 4, 15);
  expect(kept?.fromdate).toBe('2025-04-15 00:00:00');
});

test('what lists begin with', () => {
  at(2025, 4, 14);
  expect(dataFilterBK()[0]).toMatchObject({ fromdate: '2025-04-13 00:00:01', todate: '2025-04-14 23:59:59' });
  expect(dataFilterlast7day()[0]).toMatchObject({ fromdate: '2025-04-07 00:00:01', todate: '2025-04-14 23:59:59' });
  expect([start30Day(), today(), endOfMonth()]).toEqual([
    '2025-04-01 00:00:01',
    '2025-04-14 23:59:59',
    '2025-04-30 23:59:59',
  ]);
});

test.each([
  ['2025-04-14', '2025-04-14'],
  ['2025-04-14 23:59:59', '2025-04-14'],
  [new Date(2025, 3, 14, 0, 5), '2025-04-14'],
  ['04/14/2025', undefined],
  ['', undefined],
  [null, undefined],
])('the day of %s', (date, day) => {
  expect(dayOf(date)).toBe(day);
});
