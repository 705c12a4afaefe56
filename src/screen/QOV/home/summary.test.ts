/*
 * Pins how a reply of the productivity service turns into a count of bills and a wage, and that a
 * refused request rejects instead of passing for a day without work.
 */
import { sandbox } from '@test/setup';
import { GetProductivityDataWeight } from '@/api/courier/productivity';
import { loadSummary, summaryOf } from './summary';

type Reply = Parameters<typeof summaryOf>[0];

const row = (qtyBill?: number, contractNoNew?: number | string) => ({ qtyBill, contractNoNew });

// In the first case 3 + 4 + 5 = 12 bills and 150000 - 20000 = 130000; the 1 and 2 of the earlier
// rows are not taken off. For "no wage is negative", 10000 - 20000 = -10000 is raised to 0.
test.each<[string, Reply, { bills: number; wage: number }]>([
  [
    'the last row alone tells the quota',
    { data: [row(3, 1), row(4, 2), row(5, 20_000)], paging: { TotalAmt: 150_000 } },
    { bills: 12, wage: 130_000 },
  ],
  ['amounts may be texts', { data: [row(1, '20000')], paging: { TotalAmt: '150000' } }, { bills: 1, wage: 130_000 }],
  ['they may stand one level down', { data: { data: [row(2, 0)], paging: { TotalAmt: 5 } } }, { bills: 2, wage: 5 }],
  ['no wage is negative', { data: [row(1, 20_000)], paging: { TotalAmt: 10_000 } }, { bills: 1, wage: 0 }],
  ['without a quota there is no wage', { data: [row(1)], paging: { TotalAmt: 10_000 } }, { bills: 1, wage: 0 }],
  ['without a total neither', { data: [row(1, 5)] }, { bills: 1, wage: 0 }],
  ['a row without a count spoils the sum', { data: [row(1, 5), row()], paging: {} }, { bills: 0, wage: 0 }],
  ['no rows', { data: [], paging: { TotalAmt: 10 } }, { bills: 0, wage: 0 }],
  ['nothing', {}, { bills: 0, wage: 0 }],
])('%s', (_, reply, summary) => {
  expect(summaryOf(reply)).toEqual(summary);
});

test('a service that says no tells nothing', async () => {
  // An empty list alone would count as 0 bills, so only success: false can cause the rejection.
  sandbox.reply(GetProductivityDataWeight, { success: false, data: [] });
  await expect(loadSummary(1, 0)).rejects.toThrow();
});
