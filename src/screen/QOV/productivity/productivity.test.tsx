/*
 * Drives two courier screens against a sandboxed API. The first test checks that the productivity
 * report drops its figures when a period fails and holds its quotas when a period comes back
 * empty. The second checks that the scanner of the bill list asks for one code after another.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, scanUntil } from '@test/user';
import { screen } from '@testing-library/react-native';
import { getBillDReceiverDelivery, GetProductivityDataWeight } from '@/api/courier/productivity';
import { ROZER_TYPE_CAMERA } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

test("a period's wage falls when the next one fails; one without bills keeps the quotas", async () => {
  const paging = { TotalAmt: '123456', ContractNo: 777_777, ContractNoNew: 100_001 };
  sandbox.reply(GetProductivityDataWeight, { data: [{ service: 'Nhanh', qtyBill: 1 }], paging });
  openScreen('ReportProductivitiIndex');
  // The shown wage is TotalAmt less ContractNoNew: 123,456 - 100,001 = 23,455.
  await screen.findByText('23,455 ₫');

  sandbox.answer(GetProductivityDataWeight, () => new Response('', { status: 502 }));
  await press('Hôm nay');
  await press('Tháng trước', 'radio');
  await screen.findByText('Failed to load productivity data');
  await screen.findByText('NS trước khoán');
  expect(screen.queryByText(/123,456|777,777|Nhanh/)).toBeNull();

  // The reply has no paging, so 777,777 can only come from the first answer, which the report has
  // kept through the failure.
  sandbox.reply(GetProductivityDataWeight, { data: [] });
  await press('Thử lại');
  await screen.findByText('777,777 ₫');
  expect(screen.queryByText(/123,456|Failed/)).toBeNull();
});

test('the bills of a period are searched by a reader that stays open, whatever the camera mode', async () => {
  storage.set(ROZER_TYPE_CAMERA, '2');
  const asked = jest.fn();
  sandbox.listen(getBillDReceiverDelivery, asked);
  openScreen('ListBillGetPay', { type: 'PIC', fromDate: '2026-03-01 00:00:00', toDate: '2026-03-31 23:59:59' });
  await press('Quét');
  await screen.findByText('Hướng khung camera vào mã của đơn cần quét');

  // A second code proves that the reader is still open after the first.
  for (const bill of ['KV1', 'KV2']) {
    const question = { type: 'PIC', fromDate: '2026-03-01', toDate: '2026-03-31', bill };
    await scanUntil(bill, () => expect(asked).toHaveBeenLastCalledWith(expect.objectContaining(question)));
  }
});
