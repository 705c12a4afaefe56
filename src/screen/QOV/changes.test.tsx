/*
 * Checks what the screens do when a record changes in the service between being shown and being
 * saved. The table for testChanges describes the ordinary edits in one common shape; the tests
 * after it play out single cases by hand. Those open a screen, alter the sandbox data as a
 * colleague would or lose a request, press again, and look at the message and at the stored data.
 * The sandbox objects are changed in place, so the order of these steps is what each test is
 * about.
 */
import { testChanges } from '@test/changes';
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { colleagues, people } from '@sandbox/cast';
import { handoverRecord } from '@sandbox/QOV/documentHandovers';
import { feeStatementRow } from '@sandbox/QOV/farFees';
import { recordOf } from '@sandbox/QOV/statements';
import { updateDocHandover } from '@/api/courier/documentHandovers';
import { passFeesOn, takeFeesOver, UpdateBillAmtIncurred, UpdateControlCodFeeDetails } from '@/api/courier/farFees';
import {
  addToStatement,
  correctStatement,
  deleteBillDetails,
  fetchGenerateBillVaPayment,
  fetchGetListBillDebtNew,
  fetchUpdateVaPayment,
} from '@/api/courier/statements';
import { cancelTicket, updateTicketByApp } from '@/api/tickets/resignations';
import { updateRefCustomerId } from '@/api/crm/referrals';
import { createHookHRM, getEmpByCode } from '@/api/hr/employees';
import { queries } from '@/components/data/queries';
import { changedMeanwhile } from '@/components/data/useChange';
import { RESIGNATION_COMMITMENTS } from '@/constants/tickets';

/**
 * These are functions, so the record is looked up at the moment of the call and not when the
 * module loads.
 */
const referred = () => sandbox.data.crm.leads.find(({ status }) => status === 'Draf')!;
const cashStatement = (place: number) => sandbox.data.courier.statements[place]!;
const handover = () => sandbox.data.courier.handovers[0]!;
/**
 * Held in a variable because the search goes by status_id 3. Once a test has changed the status, a
 * new search would no longer find the ticket.
 */
let resignation: object | undefined;
function findResignation() {
  resignation = sandbox.data.tickets.tickets.find(
    (ticket) => ticket.ticket_type_id === 9 && ticket.status_id === 3 && ticket.request_user_id === people.demo.id,
  );
}
const feeStatement = () => sandbox.data.courier.feeStatements[1]!;
/**
 * Plays the stored file of the service: getEmpByCode answers with this very object, and
 * createHookHRM writes into it.
 */
const profile = {
  full_name: 'Lê Lan',
  phone: '0901234567',
  identity_card: '790900001234',
  date_of_identity_card: '2021-06-22',
  place_of_identity_card: 'Cục',
  is_lock_update: 'N',
};

// Each entry names the API call, the stored record it touches and the steps that open, edit and
// send. Where they are given, elsewhere changes other fields than becomes does, and same changes
// the same field to another value. The values under standing concern the state that the change
// rests on, such as a status, a holder or a lock.
testChanges({
  'referred customer': {
    change: updateRefCustomerId,
    stored: referred,
    open: () => openScreen('CreateRefCustomer', { action: 'edit', data: { id: referred().id } }),
    edit: () => type('Tên công ty', 'Tiệm chị Tư'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { account_name: 'Tiệm chị Tư' },
    elsewhere: { phone_mobile: '0908765432', primary_address_street: '9 Lê Lợi' },
    same: { account_name: 'Tiệm An Phú' },
  },
  'own file at HR': {
    change: createHookHRM,
    stored: () => profile,
    open() {
      // The object outlives one opening, so the fields that a run may have changed are set back
      // first.
      Object.assign(profile, { cic_point: '', phone: '0901234567', is_lock_update: 'N' });
      sandbox.answer(getEmpByCode, () => Response.json({ success: true, data: profile }));
      // The saved body is merged into the file, so the next read returns what was saved.
      sandbox.answer(createHookHRM, (body) => {
        Object.assign(profile, body);
        return { success: true, message: 'Đã lưu' };
      });
      openScreen('EmpInfoQov');
    },
    edit: async () => {
      // The button to save appears once the file has been loaded, so typing waits for it.
      await screen.findByRole('button', { name: 'Cập nhật' });
      await type(/Điểm CIC/, '7.10');
    },
    send: () => press('Cập nhật'),
    success: /^Đã lưu$|^Thành công$/,
    becomes: { cic_point: '710' },
    elsewhere: { phone: '0908765432' },
    same: { cic_point: '500' },
    standing: { is_lock_update: 'Y' },
  },
  'approved far fee': {
    change: UpdateControlCodFeeDetails,
    stored: () => feeStatement().lines[0]!,
    async open() {
      // Sets a known start, so that the 12000 typed later differs from the 9000 in store.
      Object.assign(feeStatement().lines[0]!, { kmdieudoduyet: 3, phidieudoduyet: 9000 });
      openScreen('DetailsFee', { data: feeStatementRow(feeStatement()), isTPVH: false }, { as: 'dispatcher' });
      await press(new RegExp(feeStatement().lines[0]!.svd));
    },
    edit: () => type('Số tiền điều độ duyệt', '12000'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { phidieudoduyet: 12_000 },
    elsewhere: { phitpvhduyet: 15_000 },
    same: { phidieudoduyet: 8000 },
  },
  'new statement of fees': {
    change: takeFeesOver,
    stored: () => sandbox.data.courier.feeStatements[0]!,
    open: () => openScreen('BangkePhiTraXa', undefined, { as: 'dispatcher' }),
    // This press just brings up the question; the takeover goes out with the consent in send.
    edit: () => press('Nhận bảng kê'),
    send: () => press('Đồng ý'),
    success: 'Cập nhật thành công',
    becomes: { status: '06', holder: people.dispatcher.code },
    standing: { status: '06', holder: people.manager.code },
  },
  "colleague's statement of cash": {
    change: fetchUpdateVaPayment,
    stored: () => cashStatement(1),
    open: () => openScreen('ListBill'),
    edit: () => press('Nhận bảng kê'),
    send: () => press('Đồng ý'),
    success: 'Cập nhật thành công!',
    becomes: { status: '01', holder: people.demo.code },
    standing: { lines: [{ BillNo: 'KV1', COD: 9_000_000 }] },
  },
  'amount in a statement of cash': {
    change: correctStatement,
    stored: () => cashStatement(0).lines.at(-1)!,
    open: async () => {
      openScreen('DetailsDebBill', { data: recordOf(cashStatement(0)) });
      await press(/^Số vận đơn/);
    },
    edit: () => type('Tiền COD', '7000'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật bảng kê thành công',
    becomes: { COD: 7000 },
    elsewhere: { Zefra: 99_000 },
    same: { COD: 8000 },
  },
  'statement of documents': {
    change: updateDocHandover,
    stored: handover,
    open: async () => {
      openScreen('DetailsDebDoc', { data: handoverRecord(handover()) });
      await press(/^Số VĐ/);
    },
    // Saving the line is still part of the edit. It changes the statement on the screen, and the
    // button pressed in send passes the whole statement on.
    edit: async () => {
      await type('Số lượng kiểm đếm', '7');
      await press('Cập nhật');
    },
    send: () => press('Cập nhật bảng kê'),
    success: 'Cập nhật bảng kê thành công',
    becomes: {},
    standing: { lines: [{ Bill: 'KV1', Quantity: 9 }] },
  },
  'new statement of cash': {
    change: fetchGenerateBillVaPayment,
    isMade: true,
    // The amounts already transferred, by bill number. A sum that turns up for a picked bill makes
    // what the screen shows out of date.
    stored: () => sandbox.data.courier.payments.transferred,
    open: async () => {
      openScreen('ListBill', { tab: 1 });
      for (const code of ['KV1001900', 'KV1001897']) await press(new RegExp(code), 'checkbox');
    },
    // The same label is pressed twice: here on the list, and in send to make the statement.
    edit: () => press('Tạo bảng kê'),
    send: () => press('Tạo bảng kê'),
    success: 'Tạo bảng kê thành công',
    becomes: {},
    standing: { KV1001897: 150_000 },
  },
  'bills added to a statement of cash': {
    change: addToStatement,
    isMade: true,
    stored: () => sandbox.data.courier.payments.transferred,
    open: () => openScreen('AddListBill', { value: cashStatement(0).value, status: '01' }),
    edit: () => press(/KV1001900/, 'checkbox'),
    send: () => press('Thêm vận đơn'),
    success: '902118004567',
    becomes: {},
    standing: { KV1001900: 150_000 },
  },
  'far fees passed on': {
    change: passFeesOn,
    isMade: true,
    stored: () => feeStatement().lines[0]!,
    open: async () => {
      openScreen('DetailsFee', { data: feeStatementRow(feeStatement()), isTPVH: false }, { as: 'dispatcher' });
      // Nothing is typed in this case, so the wait for the first line is what ensures that the
      // fees are on the screen before they are passed on.
      await screen.findByText(new RegExp(feeStatement().lines[0]!.svd));
    },
    send: async () => {
      // Three steps in a fixed order; a press finds its button once the one before has brought it
      // up.
      for (const name of ['Xác nhận', 'Hoàn tất', 'Đồng ý']) await press(name);
    },
    success: 'Cập nhật thành công',
    becomes: {},
    standing: { phidieudoduyet: 990_000 },
  },
  'far fee pushed back': {
    change: UpdateBillAmtIncurred,
    isMade: true,
    stored: () => sandbox.data.courier.feeStatements.at(-1)!.lines.at(-1)!,
    open: async () => {
      openScreen('ListBillEmp');
      await press('Đẩy lại bảng kê');
    },
    edit: () => type('Số tiền đẩy lại', '500'),
    send: () => press('Hoàn tất'),
    success: 'Cập nhật thành công',
    becomes: {},
    standing: { phitraxa: 31_000 },
  },
  'refused resignation': {
    change: updateTicketByApp,
    // Can be read once open has run, since findResignation fills it there.
    stored: () => resignation!,
    open: async () => {
      // Looked up before the screen opens, while the ticket still has the status that it is
      // searched by.
      findResignation();
      openScreen('Ticket');
      await press('Danh sách yêu cầu', 'tab');
      await press('Cập nhật');
    },
    edit: async () => {
      // The form wants the commitments ticked, a photo and a reason. The link appears when the
      // photo has been taken in, so the reason is picked after that.
      for (const commitment of RESIGNATION_COMMITMENTS) await press(commitment, 'checkbox');
      await press('Upload');
      await press('Chọn ảnh');
      await screen.findByRole('link', { name: /^tasks/ });
      await pick('Lý do nghỉ việc', 'Lý do gia đình');
    },
    // The pattern for success leaves out the first letter, so it matches 'Thành công' as well as
    // 'thành công' at the end of a sentence.
    send: () => press('Gửi'),
    success: /hành công$/,
    becomes: { status_id: 1 },
    standing: { status_id: 2 },
  },
  'resignation that is called off': {
    change: cancelTicket,
    stored: () => resignation!,
    open: async () => {
      findResignation();
      openScreen('Ticket');
      await press('Danh sách yêu cầu', 'tab');
      // Waits until the ticket is listed, so that a change made afterwards falls behind what the
      // screen has loaded.
      await screen.findByRole('button', { name: 'Cập nhật' });
    },
    edit: () => press('Huỷ'),
    send: () => press('Đồng ý'),
    success: 'Huỷ ticket thành công',
    becomes: { status_id: 6 },
    standing: { status_id: 2 },
  },
});

test("a colleague's other fee, after a save that got lost, is no success", async () => {
  const line = feeStatement().lines[0]!;
  openScreen('DetailsFee', { data: feeStatementRow(feeStatement()), isTPVH: false }, { as: 'dispatcher' });
  await press(new RegExp(line.svd));
  await type('Số tiền điều độ duyệt', '12000');
  // Has to come before the press, as it is the coming request that gets lost.
  loseRequest(UpdateControlCodFeeDetails);
  await press('Cập nhật');
  // The screen may still be busy after the failure; the colleague's change must not come before
  // that has ended.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // The stored fee is now neither the 9000 style of old value shown nor the 12000 typed, so the
  // second save may neither pass for done nor overwrite it.
  line.phidieudoduyet = 8000;
  await press('Cập nhật');
  await screen.findByText(new RegExp(changedMeanwhile));
  expect(line.phidieudoduyet).toBe(8000);
});

test("an amount that is typed back takes the place of a colleague's", async () => {
  const line = cashStatement(0).lines.at(-1)!;
  // Kept before anything is typed, since the line itself is changed below.
  const old = line.COD;
  openScreen('DetailsDebBill', { data: recordOf(cashStatement(0)) });
  await press(/^Số vận đơn/);
  await type('Tiền COD', '7000');
  // A colleague's 8000 arrives while 7000 stands in the form, so the first save is turned down
  // with a notice.
  Object.assign(line, { COD: 8000 });
  await press('Cập nhật');
  await screen.findByText(new RegExp(changedMeanwhile));
  // The typed amount now equals the one the screen first loaded. Compared with that, nothing would
  // seem to have changed, yet it has to be sent to replace the 8000.
  await type('Tiền COD', String(old));
  await press('Cập nhật');
  await screen.findByText('Cập nhật bảng kê thành công');
  expect(line.COD).toBe(old);
});

/**
 * One object for the whole table, and it is not set back. The case of the bill raises Zefra from
 * 5000 to 7000 and the last check tells the cases apart by that, so this case has to stay last.
 */
const owed = { BillNo: 'KV1', Zefra: 5000, ShowQR: 'PIC' };
test.each<[string, () => unknown, () => void]>([
  ['statement in the list', () => openScreen('ListBill'), () => (cashStatement(2).lines[0]!.COD = 9_000_000)],
  [
    'statement',
    () => openScreen('DetailsDebBill', { data: recordOf(cashStatement(2)) }),
    () => (cashStatement(2).lines[0]!.COD = 9_000_000),
  ],
  [
    'bill',
    () => {
      sandbox.answer(fetchGetListBillDebtNew, () => ({ success: true, data: [owed] }));
      openScreen('ListBill', { tab: 1 });
    },
    () => (owed.Zefra = 7000),
  ],
])('the QR code of a %s asks for no amount that has changed since it was shown', async (_, open, change) => {
  const { asked } = sandbox.data.courier.payments;
  open();
  await screen.findByRole('button', { name: 'Tạo QR thanh toán' });
  // With no query running, the old amount is what the screen holds, and change surely falls after
  // it.
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  change();
  await press('Tạo QR thanh toán');
  await screen.findByText(new RegExp(changedMeanwhile));
  // The first press finds the difference and stops at the notice, so no payment has been asked
  // for.
  expect(asked).toEqual([]);
  // The second press comes after the notice and may go on, now with the new amount.
  await press('Tạo QR thanh toán');
  await waitFor(() => expect(asked).toHaveLength(1));
  // For the statements the total is worked out again from the changed lines; for the bill it is
  // the 7000 set above.
  expect(asked[0]!.amount).toBe(owed.Zefra === 7000 ? 7000 : recordOf(cashStatement(2)).totalamt);
});

test('a bill is not said to be out of a statement after a lost request, though that has changed', async () => {
  const { lines } = cashStatement(0);
  const { BillNo } = lines.at(-1)!;
  openScreen('DetailsDebBill', { data: recordOf(cashStatement(0)) });
  await press(`Xoá ${BillNo}`);
  // Alters the amount of the first line, while the bill to be removed is taken from the end. The
  // statement then differs from the one shown although the bill is still in it, so a difference
  // alone must not count as success.
  lines[0]!.COD = 9_000_000;
  loseRequest(deleteBillDetails);
  await press('Xác nhận');
  await screen.findByText(/^Có lỗi xảy ra/);
  expect(screen.queryByText('Cập nhật bảng kê thành công')).toBeNull();
});

test('a statement of fees that a colleague has taken over after a lost request is not said to be taken over', async () => {
  const statement = sandbox.data.courier.feeStatements.find(({ status }) => status === '01')!;
  openScreen('BangkePhiTraXa', undefined, { as: 'dispatcher' });
  await press('Nhận bảng kê');
  loseRequest(takeFeesOver);
  await press('Đồng ý');
  await screen.findByText(/^Có lỗi xảy ra/);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // The status is the same '06' that the dispatcher's own takeover would have left. Just the
  // holder shows that it was a colleague, so the second try must not report success.
  Object.assign(statement, { status: '06', holder: colleagues[0]!.code });
  await press('Nhận bảng kê');
  await press('Đồng ý');
  // Without this wait the check for the absent message could pass while the request is still under
  // way.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

test('a long statement of fees is passed on after all of its lines have been looked at', async () => {
  const statement = feeStatement();
  const line = statement.lines[0]!;
  // Makes 120 copies of one line with their own ids and numbers, from KV9000 to KV9119, so that
  // they count as separate fees.
  statement.lines = Array.from({ length: 120 }, (_, n) => ({ ...line, idchitiet: 9000 + n, svd: `KV${9000 + n}` }));
  openScreen('DetailsFee', { data: feeStatementRow(statement), isTPVH: false }, { as: 'dispatcher' });
  // The event climbs from the text to the list that handles it, as scrolling to the end would, and
  // makes the list ask for more lines.
  fireEvent(await screen.findByText(/KV9000/), 'endReached');
  // Passing on starts after the further lines have arrived, since they have to be looked at as
  // well.
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  for (const name of ['Xác nhận', 'Hoàn tất', 'Đồng ý']) await press(name);
  await screen.findByText('Cập nhật thành công');
});

test('a statement that has been paid since it was listed is not paid again', async () => {
  openScreen('ListBill');
  await screen.findByRole('button', { name: 'Tạo QR thanh toán' });
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  // The payment is recorded after the list has loaded, so the screen still offers the QR code. The
  // press has to find this out and ask for nothing.
  cashStatement(2).paid = 1000;
  await press('Tạo QR thanh toán');
  await screen.findByText(new RegExp(changedMeanwhile));
  expect(sandbox.data.courier.payments.asked).toEqual([]);
});

test('a new statement of fees that names its dispatcher is not said to be taken over after a lost request', async () => {
  const statement = sandbox.data.courier.feeStatements.find(({ status }) => status === '01')!;
  // The dispatcher is the holder before anything is taken over, so after the lost request the
  // holder proves nothing; the status is still '01'. This is the counterpart of the case where the
  // status fits and the holder does not.
  statement.holder = people.dispatcher.code;
  openScreen('BangkePhiTraXa', undefined, { as: 'dispatcher' });
  await press('Nhận bảng kê');
  loseRequest(takeFeesOver);
  await press('Đồng ý');
  await screen.findByText(/^Có lỗi xảy ra/);
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

test('a resignation that is taken up after a lost request is not said to be called off', async () => {
  findResignation();
  openScreen('Ticket');
  await press('Danh sách yêu cầu', 'tab');
  await press('Huỷ');
  loseRequest(cancelTicket);
  await press('Đồng ý');
  await screen.findByText(/^Có lỗi xảy ra/);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // The ticket has left its old status, but for 1 and not for the 6 of one that is called off. The
  // second try must therefore speak of a change and not of success.
  Object.assign(resignation!, { status_id: 1 });
  await press('Huỷ');
  await press('Đồng ý');
  await screen.findByText(new RegExp(changedMeanwhile));
  expect(screen.queryByText('Huỷ ticket thành công')).toBeNull();
});

test('a bill of other days that has changed is added to a statement once that has been said', async () => {
  // Delivered three days ago, so a question about today alone would not find this bill again.
  const bill = { BillNo: 'KV1', COD: 5000, DateDelivery: Date.now() - 3 * 86_400_000 };
  let isPicked = false;
  // Before the pick, any range returns the bill. Afterwards it comes with 7000, and just for a
  // range whose end has passed; a range that ends later is answered with an empty list. The check
  // before sending thus has to ask about the bill's own days.
  sandbox.answer(fetchGetListBillDebtNew, ({ toDate }) => {
    if (!isPicked) return { success: true, data: [bill] };
    return { success: true, data: toDate < Date.now() ? [{ ...bill, COD: 7000 }] : [] };
  });
  const sent: object[] = [];
  // push returns the new length, so a request with at least one bill gets '200', and what was sent
  // is collected on the way.
  sandbox.answer(addToStatement, ({ info }) => ({ errorCode: sent.push(...info) && '200' }));
  openScreen('AddListBill', { value: cashStatement(0).value, status: '01' });
  await press(/KV1/, 'checkbox');
  // Switched after the tick, so the screen holds 5000 while the service has gone on to 7000.
  isPicked = true;
  await press('Thêm vận đơn');
  await screen.findByText(new RegExp(changedMeanwhile));
  // The new amount has to be loaded before the second press, which is expected to send 7000.
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  await press('Thêm vận đơn');
  await waitFor(() => expect(sent).toEqual([{ ...bill, COD: 7000 }]));
});

test('a new statement whose bills have changed says the sum that it shows', async () => {
  // Together 535,000. The first bill is then lowered by hand from 350,000 to 300,000, which brings
  // the sum on the screen to 485,000.
  const bills = [
    { BillNo: 'KV1001900', COD: 350_000 },
    { BillNo: 'KV1001897', COD: 185_000, DateDelivery: Date.now() - 12 * 3_600_000 },
  ];
  openScreen('CreateDebBill', { data: bills });
  await press(/^KV1001900/);
  await type('Tiền COD', '300000');
  await press('Cập nhật');
  // The second bill is now transferred in full, so its 185,000 drop out and 300,000 remain. The
  // notice has to start from the 485,000 that the user saw, with the typed amount counted in, and
  // not from 535,000.
  sandbox.data.courier.payments.transferred.KV1001897 = 185_000;
  await press('Tạo bảng kê');
  await screen.findByText(/Tổng tiền \(VNĐ\): 485,000 → 300,000/);
});
