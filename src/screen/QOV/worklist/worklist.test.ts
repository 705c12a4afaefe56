import dayjs from 'dayjs';

import { filterText, groupByReceiver, isLate, queryOf, rowsOf } from './worklist';

test('bills stand under their receiver, wherever they came in; a folded group keeps its header', () => {
  const bill = (docode: string, user: string) => ({ docode, user });
  const groups = groupByReceiver([bill('1', 'Hà - 01'), bill('2', 'Hà - 02'), bill('3', 'Hà - 01')]);
  const names = (folded: string[]) =>
    rowsOf(groups, new Set(folded)).map((row) => ('bills' in row ? row.user : row.docode));

  expect(names([])).toEqual(['Hà - 01', '1', '3', 'Hà - 02', '2']);
  expect(names(['Hà - 01'])).toEqual(['Hà - 01', 'Hà - 02', '2']);
});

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
  const { fromExpected, toExpected, ...rest } = queryOf(filter);
  expect([fromExpected, toExpected].map((time) => dayjs(time).format('DD HH:mm:ss.SSS'))).toEqual([
    '18 00:00:00.000',
    '19 23:59:59.999',
  ]);
  expect(rest).toEqual({ isLate: 'Y', suCo: 'N' });
  expect(filterText(filter)).toBe('18/03 - 19/03, trễ hẹn, không có sự cố');
  expect([JSON.stringify(queryOf({})), filterText({})]).toEqual(['{}', '']);
});
