/*
 * Checks the rules for statements of cash and of documents first as plain functions, then through
 * whole screens that talk to a sandbox service. A screen test opens a route, presses and types by
 * the labels a user sees, and reads the outcome from the screen, from the request that was sent or
 * from sandbox.data. Several tests change that data between two presses, as another user would, or
 * let a request or its answer get lost. The first statement has to start with three lines in tests
 * that count them, although others add to it, so the tests need fresh data each time.
 */
import { documentsOf } from '@sandbox/QOV/documentHandovers';
import { recordOf } from '@sandbox/QOV/statements';
import { setClock, watchVisits } from '@test/clock';
import { loseAnswer, loseRequest, silence } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, scan, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allPages } from '@/api/client/pages';
import { getListBillDebtDoc, loadDetailsHandoverDoc, updateDocHandover } from '@/api/courier/documentHandovers';
import {
  fetchGenerateBillVaPayment,
  fetchGenerateBillVaPaymentDetail,
  fetchGetListBillDebtNew,
  fetchGetTotalAmountOfPayment,
  fetchGetVaPaymentNew,
  fetchUpdateVaPayment,
  owedBillPages,
} from '@/api/courier/statements';
import { changedMeanwhile } from '@/components/data/useChange';
import { navigate } from '@/navigation/ref';
import { dayOf } from '@/utils/days';
import { commonFailure } from '@/utils/messages';
import { billPayment, inFamilies, isDue, isFree, stepsOf as cashSteps, totalsOf } from './cash/cash';
import { stepsOf as documentSteps } from './documents/documents';
import { countRule } from './LineSheet';

test('amounts add up as numbers, as text and when they are missing', () => {
  // COD comes as text with a thousands separator, Zefra as a number and TranAmt as plain text, so
  // one bill covers the forms an amount can arrive in.
  const bill = { BillNo: 'A', COD: '200,000', Zefra: 10_000, TranAmt: '50000' };
  // The total is 200,000 COD + 1,500 COP + 10,000 Zefra = 211,500. The text 1500.9 loses its
  // fraction, the empty COD counts as nothing, and the 50,000 of TranAmt is not taken off here.
  expect(totalsOf([bill, { BillNo: 'B', COP: '1500.9', COD: '' }])).toEqual({
    totalBillAmt: 211_500,
    totalBill: 2,
    COD: 200_000,
    COP: 1500,
    Zefra: 10_000,
  });
  // Here TranAmt does count: 200,000 + 10,000 - 50,000 leaves 160,000 to pay.
  expect(billPayment(bill).Amount).toBe(160_000);
});

// Status 01 offers closing, and transfer only with the transfer flag. Under 02 the flag no longer
// helps; there a statement of the type Son can be received or rejected. Only 03 with a paid amount
// of zero is due, and the zero may be text.
test.each([
  [{ status: '01', transfer: true }, ['transfer', 'close'], false],
  [{ status: '01' }, ['close'], false],
  [{ status: '02', transfer: true }, [], false],
  [{ status: '02', paymenttype: 'Son' }, ['receive', 'reject'], false],
  [{ status: '03', tranAmt: '0' }, [], true],
  [{ status: '03', tranAmt: 5 }, [], false],
  [{ status: '04' }, [], false],
  [{ status: '05', transfer: true }, [], false],
])('a statement of cash %j offers %j; that it is due is %s', (state, steps, due) => {
  const statement = { value: 'A', ...state };
  expect([cashSteps(statement), isDue(statement)]).toEqual([steps, due]);
});

// The receiver is text that starts with the employee's code. The row with 1234-An guards against
// comparing by the bare beginning: employee 123 must not be offered what belongs to 1234. A
// matching receiver helps only under status 02.
test.each([
  [{ statusCode: '01', closingDochandover: 'Y' }, ['transfer', 'close']],
  [{ statusCode: '01' }, ['transfer']],
  [{ statusCode: '02', bPartnerReceive: '123-An' }, ['receive', 'reject']],
  [{ statusCode: '02', bPartnerReceive: '1234-An' }, []],
  [{ statusCode: '02' }, []],
  [{ statusCode: '03', bPartnerReceive: '123-An' }, []],
])('a statement of documents %j offers employee 123 %j', (state, steps) => {
  expect(documentSteps({ dochandoverCode: 'A', ...state }, '123')).toEqual(steps);
});

// A child names its parent by the first letter of its value. A1 moves below A although it came
// first, B1 stands alone because no B is listed, and A2 is left out for its status 01. The second
// A and the second A1 disappear as duplicates.
test('children stand below their parent or alone, and nothing shows twice', () => {
  const child = (value: string, status = '02') => ({ value, parvalue: value[0], paymenttype: 'Son', status });
  const parent = { value: 'A', paymenttype: 'PAR' };
  const shown = inFamilies([child('A1'), child('B1'), parent, child('A2', '01'), parent, child('A1')]);
  expect(shown.map(({ value }) => value)).toEqual(['A', 'A1', 'B1']);
});

// A half is above zero and still gets the message for zero, so what counts is whole documents.
test.each([
  ['', 'Không được để trống'],
  ['00', 'Số lượng phải lớn hơn 0'],
  ['0.5', 'Số lượng phải lớn hơn 0'],
  ['2', undefined],
])('of the count "%s" is said: %s', (text, error) => expect(countRule(text)).toBe(error));

// The same label is pressed three times with different effects: it opens the form, then looks the
// employee up, and sends only once a name has been shown.
test('a statement is transferred to a colleague whose name has been seen', async () => {
  openScreen('ListBill');
  await press('Chuyển bảng kê');
  await type('Mã nhân viên', 'NV9');
  await press('Chuyển bảng kê');
  expect(await screen.findByText('Không tìm thấy nhân viên')).toBeVisible();

  await type('Mã nhân viên', 'NV0124');
  await press('Chuyển bảng kê');
  await screen.findByText('Nhân viên: Phạm Minh Tuấn');
  const [statement] = sandbox.data.courier.statements;
  // The name is on the screen by now, but the statement must be untouched until the next press
  // confirms it.
  expect(statement!.status).toBe('01');
  await press('Chuyển bảng kê');
  await screen.findByText('Cập nhật thành công!');
  expect(statement).toMatchObject({ status: '02', receiver: 'NV0124' });
});

// Both answers bring the statement back to status 01. They differ in who holds it afterwards: the
// receiver after accepting, the colleague who sent it after a rejection.
test.each([
  ['Nhận bảng kê', 'NV0123'],
  ['Từ chối', 'NV0124'],
])('after "%s" a colleague’s statement is owed by %s', async (step, holder) => {
  openScreen('ListBill');
  await press(step);
  await press('Đồng ý');
  await screen.findByText('Cập nhật thành công!');
  expect(sandbox.data.courier.statements[1]).toMatchObject({ status: '01', holder });
});

// After a lost request the app cannot know whether the step was stored. A statement that looks
// different on the next try must not be read as proof that it was; here only its amounts have
// changed.
test('a statement whose amounts are corrected after a lost step is not said to have taken it', async () => {
  openScreen('ListBill');
  const receive = () => press('Nhận bảng kê').then(() => press('Đồng ý'));
  loseRequest(fetchUpdateVaPayment);
  await receive();
  await screen.findByText(commonFailure);
  // The second attempt has to wait until the screen is no longer busy, or its press could fall
  // into the first one.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  const statement = sandbox.data.courier.statements[1]!;
  Object.assign(statement, { lines: [{ BillNo: 'KV1', COD: 9_000_000 }] });
  await receive();
  // The second try reports the new amount instead of success, and the status stays 02 because
  // nothing was received.
  await screen.findByText(/→ 9,000,000/);
  expect(statement.status).toBe('02');
});

test('owed bills are added to a new statement, each once', async () => {
  const { value, lines } = sandbox.data.courier.statements[0]!;
  openScreen('AddListBill', { value, status: '01' });
  await press(/KV1001900/, 'checkbox');
  await press('Thêm vận đơn');
  await screen.findByText('902118004567');
  // The statement starts with three lines, so slice(3) leaves just what was added. A bill that was
  // added twice would give two entries and fail.
  expect(lines.map(({ BillNo }) => BillNo).slice(3)).toEqual(['KV1001900']);
});

/**
 * Walks through the pages of owed bills from five days ago until now, 86,400,000 ms to a day, and
 * keeps those that can still go into a statement.
 */
async function freeBills() {
  const days = { fromDate: Date.now() - 5 * 86_400_000, toDate: Date.now() };
  return (await allPages(owedBillPages, { androidKey: 'demo', imei: '', ...days })).filter(isFree);
}

test('of the bills of some days, on a slow line, the one that was paid meanwhile stays out of a statement', async () => {
  openScreen('ListBill');
  const owed = await freeBills();
  const { BillNo } = owed.at(-1)!;
  // This navigation comes from the test and not from a press, so act lets React finish the
  // resulting updates before the test goes on.
  await act(async () => navigate('CreateDebBill', { data: owed }));
  // The payment is entered after the bills were handed to the screen, so the screen still holds
  // this bill as unpaid.
  sandbox.data.courier.payments.transferred[BillNo] = 1000;
  // The original fetch is taken out before it is replaced. Calling sandbox.fetch inside the
  // replacement would make it call itself without end.
  const { fetch } = sandbox;
  sandbox.fetch = async (request) => {
    await new Promise((answer) => setTimeout(answer, 700));
    return fetch(request);
  };
  await press('Tạo bảng kê');
  // Each request now takes at least 700 ms, and several in a row would outlast the usual wait of
  // findByText, hence the longer timeout.
  await screen.findByText(new RegExp(`${changedMeanwhile}\\s${BillNo}: \\S+ → -\\sTổng`), {}, { timeout: 10_000 });
  // A string has to match the whole text of an element, so the bill number inside the message
  // above does not count as a bill still listed.
  expect(screen.queryByText(BillNo)).toBeNull();
});

test('an amount that is corrected in a new statement goes out as text, any other as it came', async () => {
  const sent = jest.fn();
  // Listening only records the request; the sandbox goes on to answer it.
  sandbox.listen(fetchGenerateBillVaPayment, ({ info, totalBillAmt }) => sent(info, totalBillAmt));
  openScreen('ListBill');
  // A bill with a COD other than zero is needed, so that the correction replaces an amount that
  // was there.
  const bill = (await freeBills()).find(({ COD }) => COD)!;
  await act(async () => navigate('CreateDebBill', { data: [bill] }));
  await press(new RegExp(bill.BillNo));
  await type('Tiền COD', '300,000');
  await press('Cập nhật');
  await press('Tạo bảng kê');
  await waitFor(() => expect(sent).toHaveBeenCalled());
  // The corrected COD leaves as the text 300000 without its comma, while the other fields stay as
  // they came. The total is a number: 300,000 plus the bill's Zefra.
  expect(sent.mock.calls[0]).toMatchObject([[{ ...bill, COD: '300000' }], 300_000 + Number(bill.Zefra)]);
});

test('a statement of documents is made without the bill that was taken out', async () => {
  const { bills, handovers } = sandbox.data.courier;
  const handedOver = handovers.flatMap(({ lines }) => lines.map(({ Bill }) => Bill));
  // Both bills need documents and must not be in a handover yet, so that nothing but the removal
  // decides which of them ends up in the new one.
  const [removed, kept] = documentsOf(bills).filter((bill) => bill.QtyBillDocument && !handedOver.includes(bill.Bill));
  openScreen('CreateDebDoc', { data: [removed!, kept!] });
  await press(`Xoá ${removed!.Bill}`);
  await press('Xác nhận');
  await press('Tạo bảng kê');
  await screen.findByText('Tạo bảng kê thành công');
  // The new handover is the first in the list. An array must match in length as well, so the
  // removed bill would fail this check.
  expect(handovers[0]!.lines).toMatchObject([{ Bill: kept!.Bill, Quantity: kept!.QtyBillDocument }]);
});

test('a statement that has been paid since it was listed offers no QR code', async () => {
  openScreen('DetailsDebBill', { data: { value: sandbox.data.courier.statements[3]!.value, status: '03' } });
  // Only when a bill of the loaded statement is shown does the missing button mean anything;
  // before that it could merely not have been drawn yet.
  await screen.findByText('902118004567');
  expect(screen.queryByText('Tạo QR thanh toán')).toBeNull();
});

test('a sum that was reckoned anew is loaded also when the answer to that gets lost', async () => {
  const statement = sandbox.data.courier.statements[2]!;
  openScreen('DetailsDebBill', { data: recordOf(statement) });
  await screen.findByText('902118004567');
  // The service does its work and then stays silent, so the screen has to load the statement
  // although it never hears that the sum was renewed. 1,000,000 + 234,567 gives the 1,234,567
  // expected below.
  sandbox.answer(fetchGetTotalAmountOfPayment, () => {
    statement.lines = [{ BillNo: 'KV1', COD: 1_000_000, Zefra: 234_567 }];
    return silence();
  });
  await press('Tải lại');
  expect(await screen.findByText('1,234,567')).toBeVisible();
});

// The first load fails as well, so the screen knows no lines of the statement when the scan
// begins. It must then report the failure, and the statement keeps its three lines.
test('a bill that was scanned into a statement is not told as added when its request got lost', async () => {
  const { value, lines } = sandbox.data.courier.statements[0]!;
  loseRequest(fetchGetVaPaymentNew);
  openScreen('DetailsDebBill', { data: { value, status: '01' } });
  await screen.findByText('Thử lại');
  loseRequest(fetchGenerateBillVaPaymentDetail);
  await press('Quét');
  await scan('KV1001900');
  await screen.findByText(/^Có lỗi xảy ra/);
  expect(lines).toHaveLength(3);
});

test('a statement that the service has refused once is no empty page: it can be asked for again', async () => {
  let isRefused = true;
  // The flag is read at each request, so the same handler refuses first and answers once the flag
  // is turned.
  sandbox.answer(loadDetailsHandoverDoc, () =>
    isRefused ? { ReturnCode: '99' } : { ReturnCode: '200', Data: [{ Bill: 'KV1', dochandoverdetailsID: 1 }] },
  );
  openScreen('DetailsDebDoc', { data: { dochandoverCode: 'CT1', statusCode: '01' } });
  await screen.findByText('Thử lại');
  isRefused = false;
  await press('Thử lại');
  expect(await screen.findByText(/KV1/)).toBeVisible();
});

test('a bill can be paid by QR code while further ones do not load', async () => {
  // The first page announces two pages and the second never gets an answer, which leaves the list
  // with one bill and a failed continuation.
  sandbox.answer(fetchGetListBillDebtNew, ({ page }) =>
    page === 1
      ? { success: true, data: [{ BillNo: 'KV1', Zefra: 5000, ShowQR: 'PIC' }], paging: { totalpage: 2 } }
      : silence(),
  );
  openScreen('ListBill', { tab: 1 });
  // fireEvent looks upwards from the text for a handler of this event, so the list itself need not
  // be found.
  fireEvent(await screen.findByText('KV1'), 'endReached');
  await screen.findByText('Thử lại');
  await press('Tạo QR thanh toán');
  await waitFor(() => expect(currentRoute()?.name).toBe('QrPaymentPinkBill'));
});

test('a bill without documents blocks a correction until it is removed', async () => {
  const { code, lines } = sandbox.data.courier.handovers[0]!;
  lines[1]!.Quantity = 0;
  const sent: object[] = [];
  // push returns the new length, which is at least 1, so the expression records the request and
  // still yields 200.
  sandbox.answer(updateDocHandover, (request) => ({ ReturnCode: sent.push(request) && '200' }));

  openScreen('DetailsDebDoc', { data: { dochandoverCode: code, statusCode: '01' } });
  await press('Cập nhật bảng kê');
  await screen.findByText(/^Vui lòng nhập đầy đủ/);
  await press(`Xoá ${lines[1]!.Bill}`);
  await press('Xác nhận');
  await press('Cập nhật bảng kê');
  await waitFor(() => expect(sent).toHaveLength(1));
  // The removed line is still sent, marked as deleted, so three lines go out. The quantities count
  // only the two that remain.
  expect(sent[0]).toMatchObject({
    DocQuantity: 3,
    BillQuantity: 2,
    BillDochandover: [{ Isdelete: false }, { Isdelete: true }, { Isdelete: false }],
  });
});

test('a correction whose request got lost is not taken for one that another line has had since', async () => {
  const { code, lines } = sandbox.data.courier.handovers[0]!;
  openScreen('DetailsDebDoc', { data: { dochandoverCode: code, statusCode: '01' } });
  await press(new RegExp(`^Số VĐ: ${lines[0]!.Bill}`));
  await type('Số lượng kiểm đếm', '7');
  await press('Cập nhật');
  loseRequest(updateDocHandover);
  await press('Cập nhật bảng kê');
  await screen.findByText(commonFailure);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // Somebody else corrects another line between the two tries. This change must neither pass for
  // the lost correction nor be overwritten by the second try.
  lines[1]!.Quantity = 9;
  await press('Cập nhật bảng kê');
  await screen.findByText('Cập nhật bảng kê thành công');
  // The typed 7 and the foreign 9 both stand. The empty object accepts any third line but requires
  // that there is one.
  expect(sandbox.data.courier.handovers[0]!.lines).toMatchObject([{ Quantity: 7 }, { Quantity: 9 }, {}]);
});

test('a correction that is refused keeps what was typed', async () => {
  const statement = sandbox.data.courier.statements[0]!;
  openScreen('DetailsDebBill', { data: recordOf(statement) });
  await press(new RegExp(`^Số vận đơn: ${statement.lines[0]!.BillNo}`));
  await type('Tiền COD', '1234');
  // The statement moves on while the sheet is open, so the service refuses the amount that was
  // just typed.
  statement.status = '02';
  await press('Cập nhật');
  await screen.findByText('Bảng kê không còn ở trạng thái mới tạo');

  statement.status = '01';
  await press('Cập nhật');
  await screen.findByText('Cập nhật bảng kê thành công');
  // Nothing was typed again after the refusal, so 1234 can only come from the text that the sheet
  // kept.
  expect(statement.lines[0]!.COD).toBe(1234);
  await waitFor(() => expect(screen.queryByLabelText('Tiền COD')).toBeNull());
});

// The statement starts with three lines: an owed bill makes it four, while one already in a
// statement and one that does not exist leave it at three.
test.each([
  ['KV1001900', 'Cập nhật bảng kê thành công', 4],
  ['KV1001889', 'Vận đơn KV1001889 đã được tạo bảng kê', 3],
  ['KV9', 'Không tồn tại vận đơn KV9', 3],
])('scanning %s into a statement says "%s"', async (code, message, count) => {
  const statement = sandbox.data.courier.statements[0]!;
  openScreen('DetailsDebBill', { data: recordOf(statement) });
  await press('Quét');
  await scan(code);
  await screen.findByText(message);
  expect(statement.lines).toHaveLength(count);
});

test('all owed bills can be picked, and only the free ones go on', async () => {
  openScreen('ListBill', { tab: 1 });
  await screen.findByText('KV1001900');
  await press('Tạo bảng kê');
  await screen.findByText('Vui lòng chọn đơn để tạo bảng kê');
  await press('Chọn tất cả');
  await press('Tạo bảng kê');
  const { data } = currentRoute()!.params as { data: { BillNo: string; Status?: string }[] };
  expect(data).toContainEqual(expect.objectContaining({ BillNo: 'KV1001900' }));
  expect(data).toContainEqual(expect.objectContaining({ BillNo: 'KV1001875' })); // on the second page
  // A bill with a status is not free. Picking all takes such bills in too, so they have to be
  // dropped on the way to the next screen.
  expect(data.filter(({ Status }) => Status)).toEqual([]);
});

// The search empties the list, yet the bill picked before it must still reach the next screen.
test('picked documents outlast a search for a partner', async () => {
  const asked: object[] = [];
  sandbox.listen(getListBillDebtDoc, (request) => asked.push(request));
  openScreen('ListLicencse', { tab: 1 });
  await press(/KV1001800/, 'checkbox');
  await fill('Tìm theo đối tác', 'không ai');
  await screen.findByText('Không tìm thấy danh sách vận đơn');
  expect(asked.at(-1)).toMatchObject({ isSeachPartner: true, SeachPartner: 'không ai', PageNum: 1, PageSize: 999 });
  await press('Tạo bảng kê');
  expect(currentRoute()).toMatchObject({ name: 'CreateDebDoc', params: { data: [{ Bill: 'KV1001800' }] } });
});

test('a step is not offered again before the list is up to date', async () => {
  openScreen('ListBill');
  await press('Chốt bảng kê');
  // The step is stored and only its answer is lost. The line then stays down, so the list cannot
  // be reloaded until reconnect is called.
  const reconnect = loseAnswer(fetchUpdateVaPayment, { staysDown: true });
  await press('Đồng ý');
  await screen.findByRole('button', { name: 'Thử lại' });
  // The old list still shows the button, but pressing it would repeat a step that may already be
  // done.
  expect(screen.getByRole('button', { name: 'Chốt bảng kê' })).toBeDisabled();

  reconnect();
  await press('Thử lại');
  // After the reload the statement appears as closed, which shows that the first request did
  // arrive.
  await waitFor(() => expect(screen.queryByText('Chốt bảng kê')).toBeNull());
});

test('who comes back to the app on another day sees the bills of that day, too', async () => {
  const comeBack = watchVisits();
  setClock('2026-03-01T17:00');
  // A set, because only the days asked for matter and not how often each was asked.
  const asked = new Set<string | undefined>();
  sandbox.answer(fetchGetListBillDebtNew, ({ toDate }) => {
    asked.add(dayOf(new Date(toDate)));
    return { success: true, data: [] };
  });
  openScreen('ListBill', { tab: 1 });
  await waitFor(() => expect([...asked]).toEqual(['2026-03-01']));

  // The clock moves to the next morning while the screen stays open; nothing is asked until the
  // return to the app.
  jest.setSystemTime(new Date('2026-03-02T08:00'));
  comeBack();
  await waitFor(() => expect([...asked]).toEqual(['2026-03-01', '2026-03-02']));
  // Later tests would otherwise run on the faked clock.
  jest.useRealTimers();
});
