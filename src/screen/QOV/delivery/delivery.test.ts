/*
 * Checks the rules behind a delivery without any screen: what is due, what a transfer names, which
 * address parts carry over, what is missing and what is finally sent. Most tests are tables whose
 * rows change one thing in the shared `bill` or `form`, so a change to those two shifts the
 * expected values of many rows.
 */
import type { PinkBillRecord } from '@/api/courier/deliveries';
import { errorsOf } from '@/utils/rules';
import {
  amountDue,
  confirmationOf,
  deliveryRules,
  emptyDelivery,
  paymentOf,
  placesOf,
  receiverCodesOf,
} from './delivery';
import { deliveredOf, reasonOf } from './manyBills';

/**
 * Amounts come as text or as numbers, and the rules have to cope with both. In full they make
 * 20,000 + 5,000 + 20,000 = 45,000.
 */
const bill: PinkBillRecord = {
  Bill: 'KV1',
  TypeID: '1000291',
  CODAmt: '20000',
  CODFee: '5000',
  ZephraAmt: 20_000,
  SenderPayCod: 'N',
  ReceiverPhone: '0901',
};

test.each<[string, PinkBillRecord, number]>([
  ['the receiver pays the COD fee', bill, 45_000],
  ['the sender pays it', { ...bill, SenderPayCod: 'Y' }, 40_000],
  ['some of it has been paid', { ...bill, TranAmt: '30,000' }, 15_000],
  ['nothing is known', {}, 0],
])('amounts: %s', (_, record, due) => {
  // Without the fee of 5,000 the sum is 40,000. A payment of '30,000', comma included, leaves
  // 15,000 of the 45,000. An empty record gives 0 rather than NaN.
  expect(amountDue(record)).toBe(due);
});

test.each<[string, string, PinkBillRecord, string]>([
  ['the code in hand', 'DO1', bill, 'DO1'],
  ['a part of a bill', 'KV1-2', bill, 'KV1'],
  ['a bill on its way back', 'DO1', { ...bill, IsReverted: true }, 'KV1'],
])('a transfer names %s', (_, code, record, paid) => {
  // `docode` keeps the code as given, while the description and `bill` use the one to be paid:
  // KV1-2 loses its suffix, and DO1 gives way to KV1 once the bill is reverted.
  expect(paymentOf(code, record)).toMatchObject({ Description: `KH 0901 Bill ${paid}eob`, docode: code, bill: paid });
});

const home = {
  province: { id: '50', name: '50 - TP. Hồ Chí Minh' },
  district: { id: '768', name: 'Quận Phú Nhuận' },
  ward: { id: '27058', name: 'Phường 1' },
};

test.each([
  ['the ward is missing: it stays within its district', ['50', '768'], ['50', '768', '27058']],
  ['another district has other wards', ['50', '765'], ['50', '765', undefined]],
  ['another province has other districts', ['29'], ['29', undefined, undefined]],
  ['nothing is known: everything stays', [], ['50', '768', '27058']],
])('the address of the next bill: %s', (_, codes, expected) => {
  // An earlier choice survives until a code contradicts it, and everything below that point is
  // dropped. With '50' and '765' the province matches, the district changes from '768', and so the
  // ward goes.
  const { province, district, ward } = placesOf(codes as [string], home);
  expect([province?.id, district?.id, ward?.id]).toEqual(expected);
});

test.each<[string, PinkBillRecord, (string | undefined)[]]>([
  ['a district tells its province', { ReceiverCity: '', ReceiverDistrict: '768' }, ['50', '768']],
  ['a province without districts is chosen anew', { ReceiverCity: 'XX' }, [undefined, undefined]],
  ['unless no district is needed', { ReceiverCity: 'XX', TypeID: '1000467' }, ['XX', undefined]],
  ['or the bill names one', { ReceiverCity: 'XX', ReceiverDistrict: '768' }, ['XX', '768']],
])('what a bill settles of its address: %s', (_, record, codes) => {
  // Only province and district are compared; the ward is cut off.
  expect(receiverCodesOf(record).slice(0, 2)).toEqual(codes);
});

test('of several bills, those count as delivered that the service names, in whatever letters', () => {
  const items = [{ bill: 'b1' }, { bill: 'b2' }, { bill: 'B3' }];
  const reply = { successBillList: ['B1'], errorBillList: [{ bill: 'B2', errorMessage: 'Đã khoá' }] };
  // The result keeps the list's own spelling, 'b1' and not 'B1', so it can be compared with the
  // items. B3 appears in neither list of the reply and does not count as delivered.
  expect(deliveredOf(items, reply)).toEqual(['b1']);
  expect(reasonOf(items[1]!, reply)).toBe('Đã khoá');
});

const form = { ...emptyDelivery, receiver: 'Lan', receiverPlaces: home };
/**
 * The ward is missing here too, yet only the district decides whether the address is
 * complaint-free, as the two rows using it show.
 */
const noDistrict = { ...form, receiverPlaces: { province: home.province } };

test.each([
  ['all is there', bill, form, []],
  ['no receiver', bill, { ...form, receiver: ' ' }, ['receiver']],
  ['no district', bill, noDistrict, ['receiverPlaces']],
  ['no district where none is needed', { ...bill, TypeID: '1000467' }, noDistrict, []],
  ['a complaint about nothing', bill, { ...form, isComplaint: true }, ['complaint']],
])('what is missing: %s', (_, record, entered, missing) => {
  // Compares the complete list of faulty fields, so an unexpected extra error fails as well. A
  // name of blanks counts as missing.
  expect(Object.keys(errorsOf(deliveryRules(record, false), entered))).toEqual(missing);
});

test.each<[string, string, object]>([
  ['most bills', '1000291', { districtCode: '768', payAmt: '25000', codAmt: '20000', receiverCode: null }],
  ['bills without a district', '1000467', { districtCode: '' }],
  ['bills that name their sender', '1000292', { senderCityCode: '50', senderDistrictCode: '768' }],
])('the confirmation of %s', (_, TypeID, expected) => {
  // The form holds the sender's places in every row, so the bill's type alone decides whether they
  // are sent. In the first row `payAmt` is 20,000 plus the fee of 5,000.
  const confirmation = confirmationOf({
    code: 'KV1',
    bill: { ...bill, TypeID },
    form: { ...form, senderPlaces: home },
    returnsDocuments: false,
    km: '',
    fee: '',
    androidKey: 'key',
  });
  expect(confirmation).toMatchObject(expected);
  // `toMatchObject` overlooks additional keys, so the absence of the sender's codes for the other
  // types needs a check of its own.
  expect('senderCityCode' in confirmation).toBe(TypeID === '1000292');
});
