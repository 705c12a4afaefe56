/*
 * Checks the plain functions behind the pickup screens with tables of input and expected result,
 * without rendering anything or sending a request.
 */
import { areaOf } from './calculation';
import { amountToCollect, packagesOf } from './confirmation';
import { unpricedOf } from './order';
import { delayColour, delayOf, delayText } from './waitingOrders';

// Blank or missing sizes become 0, while a given 0 becomes "0". Only the first comma turns into a
// point. The ward's name arrives in SenderWardCode and its code in SenderWardID.
test.each([
  [
    { packageWeight: 2.5, wide: '', high: 0 },
    { Weight: '2.5', Wide: 0, High: '0', Long: 0 },
  ],
  [
    { packageWeight: '1,2,3', length: '1,5' },
    { Weight: '1.2,3', Long: '1.5' },
  ],
  [
    { DOCode: '', Bill: 'KV1' },
    { billcode: 'KV1', Weight: '', resultCal: null },
  ],
  [
    { SenderWardCode: 'Phường 1', SenderWardID: '27058' },
    { senderWard: 'Phường 1', senderWardCode: '27058' },
  ],
])('the order %j is confirmed as %j', (order, params) => expect(unpricedOf(order)).toMatchObject(params));

/**
 * Every line has a size, so a Long of 0 can only come from the count.
 */
const line = (qty: number | string) => ({ long: 30, wide: 20, high: 10, qty });

// Lines outweigh the typed count: 2 + 3 gives "5", not "4". Without lines the count stands, or "1"
// if it is blank.
test.each([
  [[], '', { PackageNo: '1' }],
  [[], '4', { PackageNo: '4' }],
  [[line(1)], '4', { PackageNo: '1', Long: 30, Wide: 20, High: 10 }],
  [[line(2)], '4', { PackageNo: '2', Long: 0 }],
  [[line('2'), line('3')], '4', { PackageNo: '5', Long: 0 }],
])('lines %j after a count of %p', (lines, count, packages) =>
  expect(packagesOf(lines, count)).toMatchObject(packages),
);

// 30000 + 5000 - 2000 gives 33000; 30000 - 40000 would be negative and is held at 0.
test.each([
  ['10', '5000', 2000, 33_000],
  ['10', '', 40_000, 0],
  ['20', '5000', 0, 0],
])('pay method %s with %p more and %p off collects %p', (PayMethod, otherFee, discountAmt, amount) => {
  const bill = { ordered: {}, billcode: 'DO1', PayMethod, discountAmt, resultCal: { ControlAmt: '30000' } };
  expect(amountToCollect(bill, otherFee)).toBe(amount);
});

// An unknown district falls back to the first of the province; an unknown province or a blank
// branch gives no place.
test.each([
  ['50123', '768-01', '50', ['50', '768']],
  ['11123', 'XX-01', '11', ['11', '040']],
  ['NV123', '768-01', '50', [undefined, undefined]],
  ['50123', '768-01', '', [undefined, undefined]],
])('courier %s of post office %s and branch %p starts in %p', (partnerId, PostCode, OrgCode, ids) => {
  const { province, district } = areaOf({ partnerId, PostCode, OrgCode });
  expect([province?.id, district?.id]).toEqual(ids);
});

// 1445 minutes are 1 day, 0 hours and 5 minutes: a part that is zero is left out, but its space
// stays.
test.each([
  [1445, '1 ngày  5 phút', '#9B51E0'],
  [480, ' 8 giờ ', '#9B51E0'],
  [330, ' 5 giờ 30 phút', '#FF6B00'],
  [119, ' 1 giờ 59 phút', '#38C173'],
  [-3, '  ', '#38C173'],
])('%p minutes of waiting read %p', (minutes, text, colour) => {
  // The Z fixes the time zone, so the result does not depend on the machine.
  const sent = '2026-03-18T09:00:00Z';
  const delay = delayOf(sent, Date.parse(sent) + minutes * 60_000);
  expect([delayText(delay), delayColour(delay)]).toEqual([text, colour]);
});
