/*
 * Checks the two pure functions behind the report screens: which fields a case puts into the
 * request, and which code is taken from the route params.
 */
import type { DelayCaseItem } from '@/api/courier/incidents';
import { bodyOf, codeOf } from './report';

const courier = { androidKey: 'key', partnerId: 'NV1', datarole: '', type: 'QOV' } as const;
const appointment = new Date(1_800_000_000_000);

test.each<[string, DelayCaseItem, object]>([
  ['a plain case', { id: 1, name: '', value: '11', isOther: false }, { IsReDelivery: false, ReceiveAmt: 0 }],
  [
    'one with an appointment',
    { id: 2, name: '', value: '10', isOther: true },
    { IsReDelivery: true, Appointment_Date: 1_800_000_000_000, ReceiveAmt: 0 },
  ],
  ['one with an amount', { id: 3, name: '', value: '20' }, { IsReDelivery: false, ReceiveAmt: '150000' }],
])('%s', (_, delayCase, asked) => {
  // Appointment and amount are the same in each row, so the case alone decides whether they are
  // sent.
  const report = { type: '02', delayCase, appointment, amount: '150000' } as const;
  // toEqual treats an undefined property as absent, so a row without an appointment need not name
  // it.
  expect(bodyOf(report, 'KV1', courier)).toEqual({
    AndroidKey: 'key',
    C_BPartner_ID: 'NV1',
    DoStatus: '02',
    Bill: 'KV1',
    Note: '',
    RespondStatus: delayCase.value,
    DelayCase_ID: delayCase.id,
    ...asked,
  });
});

// The third row has a docode too, but BillOnline reads only DOCode and then Bill.
test.each([
  [{ databill: { docode: 'DO1', sobill: 'KV1' } }, 'DO1'],
  [{ databill: { sobill: 'KV1' } }, 'KV1'],
  [{ databill: { docode: 'DO1', DOCode: 'DO2', Bill: 'KV2' }, screen: 'BillOnline' as const }, 'DO2'],
  [{ databill: { Bill: 'KV2' }, screen: 'BillOnline' as const }, 'KV2'],
  [{}, undefined],
])('%j is about %s', (params, code) => {
  expect(codeOf(params)).toBe(code);
});
