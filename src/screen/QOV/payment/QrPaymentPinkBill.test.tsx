/*
 * Drives both transfer screens against a sandbox that plays the service and the payment channel.
 * The helpers open the bill screen, publish events, count listeners and move the clock past the
 * time to pay. The tests then follow a payment from the first code to the notice, and a failed one
 * to its report and photo. What the sandbox has recorded shows that nothing was sent twice or too
 * early.
 */
import { DeviceEventEmitter } from 'react-native';

import { watchVisits } from '@test/clock';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressTwice } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { getBillVaPaymentQRCodeVib, transactionError } from '@/api/courier/payments';
import { fetchGenerateBillVaPaymentDetail } from '@/api/courier/statements';
import { PAYMENT_CHANNEL } from '@/constants/paymentTexts';
import { navigationRef } from '@/navigation/ref';
import { localNotifications } from '@/platform/localNotifications';

const payment = {
  screen: 'PinkBillIndex',
  Description: 'KH 0901234500 Bill KV1eob',
  Amount: 362_000,
  docode: 'DO1',
  COD: 350_000,
  payAmt: 12_000,
};

/**
 * Publishing inside act lets the state changes settle, so an expectation can follow directly.
 */
const tell = (event: string, payload: unknown) => act(() => sandbox.channels.publish(PAYMENT_CHANNEL, event, payload));
const listeners = () => sandbox.channels.audience(PAYMENT_CHANNEL);
const isPaid = () => screen.queryByText('Khách hàng đã Thanh toán thành công') !== null;
const openRoute = () => navigationRef.getCurrentRoute()?.name;

/**
 * The title alone is not enough to wait for: listening starts in an effect after the first code
 * has come, and an event published before that would be missed.
 */
async function open(params: object = payment) {
  openScreen('QrPaymentPinkBill', params);
  await screen.findByText('Quét mã để thanh toán');
  await waitFor(() => expect(listeners()).toBe(1));
}

/** The phone sleeps until the time to pay has run out. */
async function sleep() {
  // The current function is kept first, because the mock would otherwise call itself without end.
  // Shifted by 181 s, the clock is past the 180 s end, and the next tick of the countdown clamps
  // the rest to 0. This works only after the code is shown, since its arrival sets a new end.
  const now = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 181_000);
  await screen.findByText('Báo cáo sự cố');
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(); // what the channel's client does
  jest.spyOn(console, 'warn').mockImplementation();
});
// This also puts the real clock back, so that shifts of 181 s do not add up from test to test.
afterEach(() => jest.restoreAllMocks());

// A failed request ends in the general text, whereas a refusal that was answered with status 200
// shows the service's own message.
test.each([
  ['QrPaymentPinkBill', payment, 503, 'Có lỗi xảy ra. Vui lòng thử lại.'],
  ['QrPayment', { Description: 'QRP-BKNV-1', Amount: 5, value: '1' }, 200, 'Hết hạn mức'],
] as const)('%s tells why there is no code, and asks again', async (route, params, status, reason) => {
  sandbox.answer(fetchGenerateBillVaPaymentDetail, () => new Promise(() => {})); // closes no screen
  sandbox.answer(getBillVaPaymentQRCodeVib, () =>
    Response.json(status === 200 ? { ReturnMessage: reason } : {}, { status }),
  );
  openScreen(route, params);
  expect(await screen.findByText(reason)).toBeVisible();
  // The record needs a qrCode, as the hook refuses one without it and would show a failure again.
  sandbox.reply(getBillVaPaymentQRCodeVib, { ReturnCode: 200, Data: [{ qrCode: '0002', qrDataURL: '' }] });
  await press('Thử lại');
  expect(await screen.findByLabelText('Mã QR thanh toán')).toBeVisible();
  expect(screen.queryByText(reason)).toBeNull();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('money whose event the phone has slept through is found when it wakes', async () => {
  const comeBack = watchVisits();
  await open();
  // The sum due is 350,000 + 12,000 = 362,000. A transfer of 300,000 therefore leaves the code in
  // place, and exactly 362,000 is enough.
  const paid = jest.fn(() => ({ ReturnCode: '0', TranAmt: 300_000 }));
  sandbox.answer(fetchDetailsPink, paid);
  comeBack();
  await waitFor(() => expect(paid).toHaveBeenCalled());
  expect(isPaid()).toBe(false); // a part of it

  sandbox.reply(fetchDetailsPink, { ReturnCode: '0', TranAmt: 362_000 });
  comeBack();
  await waitFor(() => expect(isPaid()).toBe(true));
});

// A refresh adds the event of the new code to those already known, so a customer who scanned the
// earlier picture is still recognised.
test.each([
  ['QR1', 'the code that was shown first'],
  ['QR2', 'the code that has taken its place'],
])('the event %s tells that %s is paid', async (event) => {
  const notice = jest.spyOn(localNotifications, 'show');
  await open();
  await press('Làm mới');
  // Two requests are expected, one from opening and one from the refresh. Once the progress bar
  // has gone too, the second code has been handled and QR2 is known.
  await waitFor(() => expect(sandbox.data.courier.payments.asked).toHaveLength(2));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

  // None of these three may count: QR3 belongs to no code that was shown, and the other two carry
  // an empty payload.
  tell('QR3', { amount: 1 });
  tell(event, '');
  tell(event, {});
  expect(isPaid()).toBe(false);

  // The second event finds the state already paid, so the notice below appears once.
  tell(event, { amount: 362_000 });
  tell(event, { amount: 362_000 });
  expect(isPaid()).toBe(true);
  await waitFor(() => expect(notice.mock.calls).toEqual([['Thông báo', 'Thanh toán thành công', 'default']]));
  // The statement gets its line when the screen opens and not with each code, hence one line for
  // two codes.
  expect(sandbox.data.courier.payments.lines).toEqual([
    { status: '01', type: 'DEL', BillNo: 'DO1', COD: 350_000, COP: 0, Zefra: 12_000 },
  ]);
});

// An empty PusherID makes the hook fall back to the event of the booked bill. With IsReverted that
// is KV1; without it the entered DO1 is used, even though the bill field is filled.
test.each([
  ['the bill on its way back', { IsReverted: true, bill: 'KV1' }, 'Payment_KV1'],
  ['the code that the courier entered', { bill: 'KV1' }, 'Payment_DO1'],
])('a code without an event of its own is paid by that of %s', async (_, bill, event) => {
  sandbox.reply(getBillVaPaymentQRCodeVib, {
    ReturnCode: 200,
    Data: [{ qrCode: '0002', qrDataURL: '', PusherID: '' }],
  });
  await open({ ...payment, ...bill });
  tell(event, 'paid');
  expect(isPaid()).toBe(true);
});

// Listening depends on the known events and on whether it is paid, not on the countdown, so a late
// payment still replaces the expired text.
test.each(['before', 'after'])('money that comes %s the time has run out counts', async (moment) => {
  await open();
  if (moment === 'after') await sleep();
  tell('QR1', { amount: 362_000 });
  if (moment === 'before') await sleep();
  expect(isPaid()).toBe(true);
  expect(screen.queryByText(/^Đã hết thời gian/)).toBeNull();
});

test('nobody listens any more once the courier has left, nor when the code comes after that', async () => {
  await open();
  await press('Quay lại');
  await press('Huỷ');
  expect(openRoute()).toBe('QrPaymentPinkBill');
  await press('Quay lại');
  await press('Đồng ý');
  await waitFor(() => expect(listeners()).toBe(0));

  // Holds the reply back until answer() is called, so that the code arrives after the courier has
  // left.
  let answer = () => {};
  sandbox.answer(getBillVaPaymentQRCodeVib, async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    return { ReturnCode: '200', Data: [{ qrCode: '0002', qrDataURL: '' }] as never };
  });
  act(() => navigationRef.navigate('QrPaymentPinkBill', payment as never));
  await screen.findByRole('progressbar');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await press('Đồng ý');
  // The pause gives the late reply time to be handled before the listeners are counted.
  await act(async () => {
    answer();
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
  expect(listeners()).toBe(0);
});

test('a transfer that went wrong is reported with its photo, once the service takes it', async () => {
  const { payments } = sandbox.data.courier;
  let isOnline = false;
  // Offline, the report is turned down and nothing is recorded. Online, it gets the id 77, which
  // the upload must carry as its record_id.
  sandbox.answer(transactionError, ({ Note }) => {
    if (!isOnline) return Response.json({}, { status: 503 });
    payments.incidents.push({ bill: 'DO1', note: Note });
    return { ReturnCode: '200', value: 77 };
  });
  // This origin makes the screen leave for DoBillNewIndex after the report, which is checked
  // below.
  await open({ ...payment, screen: 'DoOnlineBill' });
  await sleep();
  await press('Báo cáo sự cố');
  expect(await screen.findByText('Vui lòng chụp ảnh sự cố trước khi gửi')).toBeVisible();

  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  await press('Báo cáo sự cố');
  expect(await screen.findByText(/Hệ thống có thể đã ghi nhận/)).toBeVisible();
  // The photo has to wait until the report is taken, because it refers to the id given then.
  expect(payments.uploads).toEqual([]);

  isOnline = true;
  // The second press must not file the incident again; a single entry is expected below.
  await pressTwice('Báo cáo sự cố');
  expect(await screen.findByText('Báo cáo thành công')).toBeVisible();
  await waitFor(() => expect(openRoute()).toBe('DoBillNewIndex'));
  await waitFor(() => expect(payments.uploads).toHaveLength(1));
  expect(payments.incidents).toEqual([{ bill: 'DO1', note: 'báo cáo sự cố thanh toán mã đơn: DO1' }]);
  expect(payments.uploads[0]).toMatchObject({
    section: 'qov_image_risk_payment',
    data: { bill: 'DO1', record_id: 77, file_name: expect.any(String), img_base64: expect.any(String) },
  });
  // Pins the order of the fields as well, which toMatchObject does not look at.
  expect(Object.keys(payments.uploads[0]!.data).join(' ')).toBe(
    'file_name bill_type bill record_id bpartner_id img_base64 upload_type bill_source',
  );
  // One line comes from opening the screen and the other from the report that succeeded.
  expect(payments.lines).toHaveLength(2);
  expect(listeners()).toBe(0);
});

test('a code that comes without a description shows the one that was asked for', async () => {
  sandbox.answer(getBillVaPaymentQRCodeVib, () => Response.json({ ReturnCode: '200', Data: [{ qrCode: 'QR' }] }));
  await open();
  expect(screen.getByText(payment.Description)).toBeVisible();
});
