/*
 * Checks the commission sums and the closing rates against worked tables. The clock is held still
 * because the capped rate depends on how many months ago an account was coded.
 */
import { cappedCommissions, homeClosingRate, plainCommissions, staffClosingRate } from './sums';

// Months count from 0 in `Date`, so this is 1 March 2026. From there February 2025 is 13 months
// back and counts as old, while March 2025 is exactly 12 back and does not.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 2, 1, 9) }));
afterEach(() => void jest.useRealTimers());

// In the last row the renewal of January 2026 takes the place of the code from 2023, so the
// account is young and keeps its 3.
test.each([
  [2, 1.5, '2025-02-28', '', 1],
  ['2', '1.5', '2025-03-01', '', 1.5],
  [2, 3, '2025-12-01', '', 2],
  [1, 3, '2025-12-01', '', 3],
  [1, 3, '2025-02-28', '', 2],
  [1, 3, '2023-01-01', '2026-01-05', 3],
])(
  'price type %j at %j, coded %s, renewed %j: only the home caps it, to %d',
  (price_type, sale_comission, account_code_at, accout_code_update_at, rate) => {
    // One entry per field name, to prove that either is read. Together they make 10,000,000, so
    // one percent is 100,000.
    const account_revenue = [{ revenue_total: '4000000' }, { revenue: 6_000_000 }];
    // The empty account must add 0 rather than turn the sums into NaN.
    const accounts = [
      { price_type, sale_comission, account_code_at, accout_code_update_at, account_comission: 2, account_revenue },
      {},
    ];
    // The customer's 2% of 10,000,000 is 200,000, of which nine tenths are 180,000.
    expect(cappedCommissions(accounts)).toEqual({ staff: rate * 100_000, customer: 180_000 });
    expect(plainCommissions(accounts)).toEqual({
      revenue: 10_000_000,
      staff: Number(sale_comission) * 100_000,
      customer: 200_000,
    });
  },
);

// The first row gives 3 / (10 + 4 + 6) = 15% and 4 / 25 = 16%. The others lack either the total or
// the parts that a rate needs, and must give a plain "0%".
test.each([
  [
    { count_converted_dsb: 3, count_KHTN: 10, count_converted: 4, count_reject: 6, count_total: 25 },
    '15.00%',
    '16.00%',
  ],
  [{ count_converted_dsb: 3, count_converted: 4 }, '0%', '0%'],
  [{ count_converted_dsb: 3, count_total: 5 }, '0%', '0%'],
])('closing rates of %j', (counts, home, staff) => {
  expect([homeClosingRate(counts), staffClosingRate(counts)]).toEqual([home, staff]);
});
