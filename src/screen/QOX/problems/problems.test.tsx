/*
 * Checks how a report is built and what becomes of its money when the line fails. The first tests
 * call problemOf and outsideWorkingHours directly; the others drive the screens against a sandbox
 * whose answers can be replaced, delayed or lost. The helpers reportMoney, sendMoneyWithoutReport
 * and handedIn build on each other, and the cash list of the sandbox is the evidence: a sum handed
 * in twice would stand there twice.
 */
import { loseAnswer, loseAnswers, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { checkBill, postReportGetQOX } from '@/api/courier/expressIncidents';
import { followUp, settleUploads } from '@/components/data/records/make';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';
import { outsideWorkingHours, problemOf } from './problems';
import { newProblem } from './records';

const courier = { androidKey: 'key', partnerId: 'NV1', datarole: '', type: 'QOX' } as const;
/**
 * Months count from 0 in the Date constructor, so 11 is December and the note reads 05-12-2026.
 */
const appointment = new Date(2026, 11, 5, 9);
const later = 'Ngày giao lại 05-12-2026';
const paid = 'Zudo hàng không thành công có thu tiền: 1,500,000';

// Each row gives type, reason, the reason that asks for money, the expected fields, the note and
// the number of uploads. '10' and '010' both put a delivery off, but just '010' sets IsReDelivery;
// for a pickup '010' gives no note at all. Money adds a second upload for a delivery and none for
// a pickup.
test.each([
  ['02', '010', '031', { IsReDelivery: true, ReceiveAmt: 0 }, later, 1],
  ['02', '10', '031', { IsReDelivery: false, ReceiveAmt: 0 }, later, 1],
  ['02', '031', '031', { IsReDelivery: false, ReceiveAmt: '1500000' }, paid, 2],
  ['02', '20', '031', { IsReDelivery: false, ReceiveAmt: 0 }, '', 1],
  ['01', '10', '20', {}, later, 1],
  ['01', '010', '20', {}, '', 1],
  ['01', '20', '20', { ReceiveAmt: '1500000' }, '', 1],
] as const)('a report of type %s with reason %s', (kind, value, amountCase, fields, note, count) => {
  const delayCase = { id: 7, name: 'Lý do', value };
  const { body, uploads } = problemOf(
    { type: kind, delayCase, appointment, amount: '1500000', amountCase },
    'EX1',
    courier,
  );
  const { IsReDelivery, ReceiveAmt, Appointment_Date } = body;
  // toEqual ignores keys that are undefined, so {} matches a pickup's body that has none of the
  // three fields. Appointment_Date is missing in all rows because their reason has no isOther.
  expect({ IsReDelivery, ReceiveAmt, Appointment_Date }).toEqual(fields);
  expect(uploads[0]).toMatchObject({ fields: { data: { description: note || 'Lý do', note } } });
  expect(uploads).toHaveLength(count);
});

// Both ends of the working day are allowed: 7:00 and 20:00 pass, while one minute outside either
// is refused.
test.each([
  [6, 59, false],
  [7, 0, true],
  [20, 0, true],
  [20, 1, false],
])('an appointment at %i:%i can be made: %p', (hour, minute, isTaken) => {
  expect(!outsideWorkingHours(new Date(2026, 11, 5, hour, minute))).toBe(isTaken);
});

test('a pickup is reported only once its bill is synchronised', async () => {
  const { orders, reports } = sandbox.data.express;
  sandbox.reply(checkBill, { Success: false });
  openScreen('ReportBillQOX', { databill: orders[0] });
  await pick(/Chọn loại sự cố/, 'Khách hẹn lại ngày khác');
  await press('Xác nhận');
  await screen.findByText('Đơn chưa được đồng bộ, vui lòng chờ ít phút và thử lại');
  expect(reports).toEqual([]);

  // A lost answer must show the common failure and not the text about synchronising, since nothing
  // is known about the bill then.
  const mendLine = loseAnswers(checkBill);
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  mendLine();

  sandbox.reply(checkBill, { Success: true });
  await press('Xác nhận');
  await screen.findByText('Báo cáo thành công');
  // Appointment_Date is in the body just for a reason with isOther, so this also shows that the
  // flag came through from the list.
  expect(reports).toMatchObject([{ DoStatus: '01', Appointment_Date: expect.any(Number) }]);
});

const toDeliver = () => ({ databill: { docode: sandbox.data.express.bills[0]!.doCode } });

/**
 * The first press is meant to be refused for want of a photo; the second, with the photo picked,
 * really sends the report.
 */
async function reportMoney(amount = '30,000') {
  await pick(/Chọn loại sự cố/, /có thu tiền/);
  await type('Nhập số tiền', amount);
  await press('Xác nhận');
  await screen.findByText(/Phải gọi điện thoại cho khách hàng/);
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');
}

/**
 * Waits for an empty outbox before reading the cash, as the money follows the report and may
 * arrive after the success message.
 */
async function handedIn() {
  await screen.findByText('Thành công');
  await waitFor(() => expect(outbox.all()).toEqual([]));
  return sandbox.data.express.cash.map(({ cod_request }) => cod_request);
}

// The second press either repeats the sum or corrects it. With 45000 the cash must hold that sum
// alone, not the 30000 of the first try as well.
test.each(['30000', '45000'])('money outlives a lost answer, and is handed in once, as %s', async (amount) => {
  sandbox.answer(postReportGetQOX, silence);
  openScreen('ReportBillDeliveryQOX', toDeliver());
  await reportMoney();
  await screen.findByText(commonFailure);
  await screen.findAllByText(/^Còn 1 ảnh và 1 khoản tiền chưa gửi/);

  sandbox.reply(postReportGetQOX, { errorCode: '200' });
  await type('Nhập số tiền', amount);
  await press('Xác nhận');
  expect(await handedIn()).toEqual([amount]);
});

test('money that went out once the line was back is not handed in again with the next press', async () => {
  const mend = loseAnswer(postReportGetQOX, { staysDown: true });
  openScreen('ReportBillDeliveryQOX', toDeliver());
  await reportMoney();
  await screen.findByText(commonFailure);
  mend();
  outbox.retry();
  // The money has to be out before the next press, otherwise the test would not show that a sum
  // already sent is left out.
  await waitFor(() => expect(outbox.all()).toEqual([]));
  await press('Xác nhận');
  expect(await handedIn()).toEqual(['30000']);
});

/**
 * Loses the report's request, then sends the waiting photo and money by hand. It ends with one
 * entry in the cash and no accepted report.
 */
async function sendMoneyWithoutReport() {
  const mend = loseRequest(postReportGetQOX, { staysDown: true });
  await reportMoney();
  await screen.findByText(commonFailure);
  mend();
  await press(/^Còn 1 ảnh và 1 khoản tiền chưa gửi/);
  await press('Vẫn gửi'); // the photo, which stands last
  // Waits until a single button is left, so that the next press meets the money and not the photo
  // again.
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Vẫn gửi' })).toHaveLength(1));
  await press('Vẫn gửi');
  await waitFor(() => expect(sandbox.data.express.cash).toHaveLength(1));
}

test('money that the courier has sent without its report does not go with that one again', async () => {
  openScreen('ReportBillDeliveryQOX', toDeliver());
  await sendMoneyWithoutReport();
  // The report is refused once before it is accepted, so the sum must stay out of both further
  // attempts.
  sandbox.reply(postReportGetQOX, { errorCode: '400', errorMessage: 'Thử lại sau' });
  await press('Xác nhận');
  await screen.findByText('Thử lại sau');
  sandbox.reply(postReportGetQOX, { errorCode: '200' });
  await press('Xác nhận');
  expect(await handedIn()).toEqual(['30000']);
});

test.each([
  ['on the same day is the same money', 0, 1],
  ['on the next day is handed in, too', 1, 2],
])('a sum like one that was sent without its report %s', async (_, days, times) => {
  openScreen('DeliveryBill');
  act(() => navigate('ReportBillDeliveryQOX', toDeliver()));
  await sendMoneyWithoutReport();
  act(navigationGoBack);
  // Keeps the real clock before the spy replaces it; calling Date.now inside the mock would call
  // the mock itself without end. One day is 86,400,000 ms, so 0 days leaves the time as it is.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + days * 86_400_000);
  act(() => navigate('ReportBillDeliveryQOX', toDeliver()));
  await reportMoney();
  await screen.findByText('Thành công');
  // Notices may remain in the outbox here, so the wait is for entries that are nothing else; an
  // empty outbox passes too.
  await waitFor(() => expect(outbox.all().every(({ isNotice }) => isNotice)).toBe(true));
  clock.mockRestore();
  expect(sandbox.data.express.cash).toHaveLength(times);
});

test('the money of a report that never arrived is not handed in with that of the next one', async () => {
  openScreen('DeliveryBill');
  act(() => navigate('ReportBillDeliveryQOX', toDeliver()));
  loseRequest(postReportGetQOX);
  await reportMoney();
  await screen.findByText(commonFailure);
  act(navigationGoBack);
  act(() => navigate('ReportBillDeliveryQOX', toDeliver()));
  await reportMoney('45,000');
  await screen.findByText('Thành công');

  const { cash, uploads } = sandbox.data.express;
  await waitFor(() => expect([cash.length, uploads.length]).toEqual([1, 2]));
  // Follows up the report whose fate is unknown. Its 30000 must then be held in the outbox, while
  // the cash has just the 45000 of the second report.
  await settleUploads({ expressProblem: (doubt) => followUp(newProblem, doubt) });
  await waitFor(() => expect(outbox.all().every(({ state }) => state === 'held')).toBe(true));
  expect(cash).toMatchObject([{ cod_request: '45000' }]);
  expect(outbox.held()).toContainEqual(expect.objectContaining({ amount: '30000' })); // the courier decides
});
