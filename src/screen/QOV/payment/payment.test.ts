/*
 * Checks the clock text and the statement line that is derived from a bill.
 */
import { clockText, statementLine } from './payment';

test.each([
  [180, '03:00'],
  [65, '01:05'],
  [9, '00:09'],
])('%d seconds are shown as %s', (seconds, text) => expect(clockText(seconds)).toBe(text));

const bill = { Description: '', Amount: 0, docode: 'DO1', bill: 'KV1', COD: 5, payAmt: 2 };

// Only the listed fields are compared. The owed bill has no screen and so becomes "PIC", like any
// origin other than PinkBillIndex.
test.each([
  ['a delivery', { screen: 'PinkBillIndex' }, { type: 'DEL', BillNo: 'DO1', COP: 0 }],
  ['a bill on its way back', { screen: 'PinkBillIndex', IsReverted: true }, { type: 'DEL', BillNo: 'KV1' }],
  ['a pickup', { screen: 'DoOnlineBill' }, { type: 'PIC', BillNo: 'DO1' }],
  ['an owed bill', { COP: 3 }, { type: 'PIC', COP: 3, COD: 5, Zefra: 2, status: '01' }],
] as const)('the statement gets %s', (_, payment, line) =>
  expect(statementLine({ ...bill, ...payment })).toMatchObject(line),
);
