/*
 * Drives the delivery and partial delivery screens against the sandbox and checks both the
 * messages and what arrived in its records. Several tests break the line, either before a request
 * arrives or on the way back of its answer, since the screen must tell these apart without
 * claiming a success that did not happen. Bills and requests are picked by their position in the
 * sandbox data, so the order of that data matters here.
 */
import { shops } from '@sandbox/QOX/customers';
import { deliveryRecordOf } from '@sandbox/QOX/deliveries';
import { requestRecordOf } from '@sandbox/QOX/partialDeliveries';
import { testKept } from '@test/kept';
import { breakLine, isOf, loseAnswer, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import { sendRequestBill } from '@/api/courier/partialDeliveries';
import { fetchInfoCustomerQOX } from '@/api/courier/prices';
import { commonFailure } from '@/utils/messages';
import { photoDemandOf } from './expressDelivery';

// A COD of 5000 needs no photo, while "0" as text does. A reverted bill needs one despite its
// 5000. In the last row both the zero COD and the complaint apply, and the complaint's message
// wins.
test.each([
  [{ CODAmt: '5000' }, false, undefined],
  [{ CODAmt: '0' }, false, 'Vui lòng chụp ảnh liên hồng trước khi gửi'],
  [{ CODAmt: 5000, IsReverted: true }, false, 'Vui lòng chụp ảnh liên hồng trước khi gửi'],
  [{ CODAmt: 0 }, true, 'Đây là đơn sự cố, vui lòng chụp ảnh vận đơn trước khi gửi'],
])('the photo of %p, with a complaint: %p', (bill, isComplaint, demand) => {
  expect(photoDemandOf(bill, isComplaint)).toBe(demand);
});

test('a bill with only its COD to collect is confirmed with the name that the courier gives', async () => {
  const { bills, deliveries } = sandbox.data.express;
  // This bill has a COD of 1180000 and no fee, so it can be confirmed without a photo.
  openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(bills[7]!) });
  await type(/Tên người nhận/, 'Lễ tân');
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  // Amounts are sent as text. The codes of a later payer and of a complaint are null, because
  // neither was switched on.
  expect(deliveries).toMatchObject([
    {
      receiverName: 'Lễ tân',
      payAmt: '0',
      codAmt: '1180000',
      cityCode: '50',
      receiverCode: null,
      complaintTypeID: null,
    },
  ]);
});

test('a receiver pays later only under the code of a known customer, whose name has been read', async () => {
  const { bills, deliveries } = sandbox.data.express;
  openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(bills[7]!) });
  await press('Người nhận thanh toán sau', 'switch');
  // An empty code and an unknown one are refused with the same message.
  for (const code of ['', 'KH1']) {
    await type('Nhập mã khách hàng', code);
    await press('Xác nhận');
    await screen.findByText('Mã khách hàng không hợp lệ');
    // Waits until the screen is idle, so that the next press is not lost and a late delivery would
    // show up in the check below.
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  }
  expect(deliveries).toEqual([]);
  await type('Nhập mã khách hàng', shops[0]!.code);
  // The first press with a known code only reads the customer's name and asks for another press;
  // nothing may have been sent by then.
  await press('Xác nhận');
  await screen.findByText(`${shops[0]!.name}. Bấm "Xác nhận" để gửi.`);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(deliveries).toEqual([]);
  // The name has now been on screen, so the same button sends the delivery.
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  expect(deliveries).toMatchObject([{ receiverCode: shops[0]!.code }]);
});

test('whoever pays later is named before a delivery goes out, also if a first look-up got no answer', async () => {
  loseRequest(fetchInfoCustomerQOX);
  const { bills, deliveries } = sandbox.data.express;
  openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(bills[7]!) });
  await press('Người nhận thanh toán sau', 'switch');
  // The look-up already starts from filling the field, so its failure appears before the first
  // press on confirm.
  await fill('Nhập mã khách hàng', shops[0]!.code);
  await screen.findByText(commonFailure);
  // This press asks again and gets the name. It must stop there, because the courier has not seen
  // the name before.
  await press('Xác nhận');
  await screen.findByText(new RegExp(`${shops[0]!.name}. Bấm`));
  expect(deliveries).toEqual([]);
});

test('a delivery whose receiver pays later goes out also while nobody can say whose code that is', async () => {
  // Breaks every look-up of a customer, so the name never becomes known. The first press reports
  // the failure and the second one sends the delivery all the same.
  breakLine((request) => isOf(fetchInfoCustomerQOX, request) && 'request', silence);
  const { bills, deliveries } = sandbox.data.express;
  openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(bills[7]!) });
  await press('Người nhận thanh toán sau', 'switch');
  // The spaces around the code must be gone in the delivery that is recorded.
  await type('Nhập mã khách hàng', ` ${shops[0]!.code} `);
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  expect(deliveries).toMatchObject([{ receiverCode: shops[0]!.code }]);
});

test.each([false, true])('a partial delivery is asked for with photos, which follow it (lost: %p)', async (isLost) => {
  // Here the request arrives and only its answer is lost, so the screen has to find out that it
  // was recorded and go on as usual.
  if (isLost) loseAnswer(sendRequestBill);
  const { bills, partialDeliveries, uploads } = sandbox.data.express;
  openScreen('GH1PRequestQOX', { databill: deliveryRecordOf(bills[0]!) });
  await type('Nhập nội dung GH1P', 'Nhận 1 áo');
  await type('Nhập giá COD mới', '200,000');
  // Without a photo the first press is refused; the same press works once one is added.
  await press('Gửi yêu cầu');
  await screen.findByText('Vui lòng chụp ít nhất 1 hình ảnh');
  await addPhoto();
  await press('Gửi yêu cầu');
  await screen.findByText('Thời gian chờ phản hồi từ người gửi:');
  expect(screen.queryByRole('button', { name: 'Gửi yêu cầu' })).toBeNull();
  // The new request stands first in the list, and the typed "200,000" has become the number
  // 200000.
  expect(partialDeliveries[0]).toMatchObject({ cod: 200_000, description: 'Nhận 1 áo' });
  // The photo goes up after the request, so its arrival has to be waited for. It is filed under
  // the code of the bill.
  await waitFor(() => expect(uploads).toMatchObject([{ data: { img_type: 'RD', object_id: bills[0]!.doCode } }]));
});

test.each([false, true])('an approved request is completed with a photo (lost: %p)', async (isLost) => {
  // The completion is carried out but its answer never comes back, so the screen has to learn of
  // the success in another way.
  if (isLost) breakLine(({ url }) => url.includes('/confirmApartBill/') && 'answer', silence);
  const request = sandbox.data.express.partialDeliveries[1]!;
  openScreen('GH1PRequestQOX', { data: requestRecordOf(request) });
  await press('Hoàn thành');
  await screen.findByText('Vui lòng chụp ít nhất 1 ảnh để xác nhận hoàn thành');
  await addPhoto();
  await press('Hoàn thành');
  await screen.findByText('Cập nhật thành công');
  // Read from the sandbox's own bill, which shows that the delivery was recorded and not just
  // announced.
  expect(request.bill.deliveredAt).toBeDefined();
});

// In the first case the bill can still be read as usual; in the second its reading is refused with
// a message. Each leads to its own text, and neither may be shown as a success.
test.each([
  ['its bill still waits', undefined, 'Yêu cầu đã được hoàn thành'],
  ['nothing says so of its bill', 'Vận đơn đã bị huỷ', /Chưa rõ lần gửi trước .* mục “DS vận đơn trả hàng”/],
])('a completion that never arrived is no success when the request is gone and %s', async (_, says, text) => {
  const { partialDeliveries } = sandbox.data.express;
  openScreen('GH1PRequestQOX', { data: requestRecordOf(partialDeliveries[1]!) });
  await addPhoto();
  // Keeps the completion from arriving until `mend` is called. The second press then reaches a
  // service that no longer has the request.
  const mend = breakLine(({ url }) => url.includes('/confirmApartBill/') && 'request', silence);
  await press('Hoàn thành');
  await screen.findByText(commonFailure);
  mend();
  partialDeliveries.splice(1, 1); // the sender has called it back
  if (says) sandbox.reply(scanPinkBillQOX, { ReturnCode: '1', ReturnMessage: says });
  await press('Hoàn thành');
  await screen.findByText(text);
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

testKept({
  'a delivery at the door': {
    open: () => openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(sandbox.data.express.bills[7]!) }),
    // Waiting for the button that opens the photo makes sure that the form holds it before the
    // test goes on.
    fill: async () => {
      await type(/Tên người nhận/, 'Bảo vệ toà nhà');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
    },
    isKept: true,
    send: () => press('Xác nhận'),
    success: 'Xác nhận giao hàng thành công',
  },
});

/**
 * Returns only when the photo can be opened, so that the next press finds it in the form.
 */
async function addPhoto() {
  await press('Chụp ảnh');
  await press('Chọn ảnh có sẵn');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}
