/*
 * Checks the helpers that decide whether a bill is late and turn a filter into a query and into a
 * text.
 */
import dayjs from 'dayjs';

import { filterText, isLate, queryOf } from './worklist';

// The promised time may be text or milliseconds. A bill without one is not late.
test.each([
  ['2026-03-18 08:59:00', true],
  ['2026-03-18 09:01:00', false],
  [dayjs('2026-03-18 08:59').valueOf(), true],
  [undefined, false],
])('a bill that was promised for %s is late: %s', (dateexpected, late) => {
  expect(isLate({ dateexpected }, dayjs('2026-03-18 09:00').valueOf())).toBe(late);
});

test('a filter takes in its last day to the end, and leaves out what was not chosen', () => {
  const filter = { fromExpected: '2026-03-18', toExpected: '2026-03-19', isLate: 'Y', suCo: 'N' } as const;
  // Both days become moments in time, so they are split off and compared as formatted text.
  const { fromExpected, toExpected, ...rest } = queryOf(filter);
  expect([fromExpected, toExpected].map((time) => dayjs(time).format('DD HH:mm:ss.SSS'))).toEqual([
    '18 00:00:00.000',
    '19 23:59:59.999',
  ]);
  expect(rest).toEqual({ isLate: 'Y', suCo: 'N' });
  expect(filterText(filter)).toBe('18/03 - 19/03, trễ hẹn, không có sự cố');
  // The '{}' shows that an empty filter adds no field to a request.
  expect([JSON.stringify(queryOf({})), filterText({})]).toEqual(['{}', '']);
});
