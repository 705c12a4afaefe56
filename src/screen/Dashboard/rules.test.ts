/*
 * Pins down the dashboards' calculations without rendering a screen: plan rates, profit, sums,
 * colours, shares of staff, attendance and time spans. Most cases sit on a boundary, such as a
 * zero plan, a negative target or a missing field, so a changed comparison or rounding shows up
 * here.
 */
import dayjs from 'dayjs';

import { formatGoods } from './shared/figures';
import { againstPlan, metricOf } from './performance/plans';
import { overall } from './performance/useOpsData';
import { buildBranchAttendance } from './personnel/attendance';
import { buildBranchBreakdown, divisionSlices, percentages } from './personnel/headcount';
import { changeColour, ratioColour, trendsOf } from './revenue/revenue';
import { questionOf, tabs } from './warehouses/tabs';

test.each([
  ['earning', 12345.5, 10000, { actual: '12.346', rate: 123, colour: '#4CAF50' }],
  ['earning', -50, -100, { actual: '-50', rate: 0, colour: '#FF9B9B' }],
  ['debt', 12345, 0, { actual: '12.345', plan: '0', rate: 0, colour: '#4CAF50' }],
  ['backlog', 12345, 0, { actual: '12345' }],
  ['detailedEarning', -50, -100, { rate: 50 }],
  ['detailedCost', 1234.5678, 1234.9, { actual: '1.234,568', plan: '1.234', colour: '#979797' }],
  ['indicator', 149, 200, { rate: 75, colour: '#4CAF50' }],
  ['indicator', 300, 200, { rate: 100 }],
  ['indicator', 100, 0, { plan: 'Chưa xác định', rate: undefined }],
] as const)('%s: %d against %d', (kind, actual, target, shown) => {
  expect(againstPlan(kind, { actual, target })).toMatchObject(shown);
});

// 100 - 30 - 5 = 65 and 100 - 30 - 7 = 63. In the last row the preferred field is missing, so the
// other one is deducted.
test.each([
  [{ comp_m: 5, compensation_m: 7 }, 'comp', 65],
  [{ comp_m: 5, compensation_m: 7 }, 'compensation', 63],
  [{ comp_m: 5 }, 'compensation', 65],
] as const)('the profit with %j, reading %s first', (row, first, profit) => {
  // The daily fuel of 1 is there to be left out: only fields with the asked suffix count.
  expect(metricOf({ revenue_m: 100, fuel_m: 30, fuel_d: 1, ...row }, 'profit', '_m', first).actual).toBe(profit);
});

test('counts are added up, prices are not', () => {
  const rows = [{ avr_price: 10, import_total: '1500' }, { avr_price: '12', import_total: 'n/a' }, { import_total: 1 }];
  // The price is the mean of the two rows that have one, (10 + 12) / 2 = 11. In the sum, the text
  // '1500' counts as a number and 'n/a' adds nothing.
  expect([overall(rows, 'avr_price'), overall(rows, 'import_total'), overall([], 'delivery_rate')]).toEqual([
    11, 1501, 0,
  ]);
  expect(formatGoods(1234.5678)).toBe('1,234.57');
});

test('without revenue a branch has lost all, the country nothing', () => {
  const changes = ['HCM', null].map(
    (macn) => trendsOf({ macn, revenue_new: 0, revenue_new_m1: 200 }).newCustomerChange,
  );
  expect(changes).toEqual([-100, 0]);
  // 0.3 still belongs to the lowest band and 0.9 already to the highest.
  expect([0.3, 0.31, 0.9].map(ratioColour)).toEqual(['#E46463', '#00A3FF', '#38C173']);
  // A leap must exceed 30 and be asked for: 31 without the flag keeps the plain colour.
  expect([changeColour(30, true), changeColour(30.4, true), changeColour(31)]).toEqual([
    '#38C173',
    '#9B51E0',
    '#38C173',
  ]);
});

// The shares must add up to 100. Rounding three equal parts gives 33 each, so one of them takes
// the missing point.
test.each([
  [
    [1, 1, 1],
    [34, 33, 33],
  ],
  [
    [1, 2, 3],
    [17, 33, 50],
  ],
  [
    [2, 1, 0],
    [67, 33, 0],
  ],
])('the staff %j are %j per cent', (counts, shares) => expect(percentages(counts)).toEqual(shares));

test('an unknown division is on the donut, and in no branch', () => {
  const blocks = [{ department_block_name: 'Khác', total_emp: 4, child: [{ org_code: 'HCM', total_emp: 4 }] }];
  expect(divisionSlices(blocks).slices).toMatchObject([{ name: 'Kinh doanh', text: '100.0%' }]);
  expect(buildBranchBreakdown(blocks)).toEqual([]);
});

test('branches with staff are ordered by their share of latecomers', () => {
  // Five rows go in and four come out; the one without a share stands last, even in descending
  // order.
  const rows = [
    [10, 1],
    [10, 3],
    [0, 5],
    [100, 20],
    [5, 0],
  ].map(([total_emp, total_late]) => ({ total_emp, total_late }));
  expect(buildBranchAttendance(rows, 'desc').map(({ latePercent }) => latePercent)).toEqual([30, 20, 10, undefined]);
});

// The clock stands at 20:15 on 5 March. Going 6 hours ahead ends with the hour of 02:59:59 on the
// next day, while going 6 hours back keeps the exact minute and millisecond.
test.each([
  [2, 'Tất cả', '03/02 00:01:01.000', '05/03 23:59:59.000'],
  [2, 'D-1', '04/03 00:01:01.000', '04/03 23:59:59.000'],
  [1, '-6 giờ', '05/03 14:15:12.345', '05/03 20:15:12.345'],
  [0, '6 giờ', '05/03 00:01:01.000', '06/03 02:59:59.000'],
  [0, undefined, '05/03 00:01:01.000', '06/03 20:59:59.000'],
  [0, 'D+3', '05/03 00:01:01.000', '08/03 23:59:59.000'],
] as const)('tab %d, bucket %s', (tab, label, ...span) => {
  const { fromDate, toDate } = questionOf(dayjs('2025-03-05T20:15:12.345'), tabs[tab], label);
  expect([fromDate, toDate].map((time) => dayjs(time).format('DD/MM HH:mm:ss.SSS'))).toEqual(span);
});
