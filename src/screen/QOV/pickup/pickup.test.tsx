/*
 * Plays the courier's pickups from screen to screen: a test opens a screen, fills its fields by
 * their labels, and then checks the route it reached and the pickups the sandbox recorded. The
 * orders live in the sandbox's data, which some tests change midway to act as the shop. Replies
 * are replaced per endpoint, and requests or answers are lost on purpose, so where a reply is set
 * decides which lookup or pricing receives it.
 */
import { pricedOrder, unpricedOrder, waitingOrder } from '@sandbox/QOV/pickupStops';
import { setClock } from '@test/clock';
import { testKept } from '@test/kept';
import { breakLine, isOf, loseRequest, silence, type Fault } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, scan, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { scanDOBILL } from '@/api/courier/bills';
import { ConfirmCsBill, fetchListBillOnline, postBillManager } from '@/api/courier/pickups';
import { calculatorQOV, controlCodFeeKm } from '@/api/courier/prices';
import { KEYTTS } from '@/constants/storageKeys';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { commonFailure, onMessage } from '@/utils/messages';

/**
 * A function, so that each assertion reads the sandbox as it is at that moment.
 */
const data = () => sandbox.data.courier;
/**
 * Gives the record itself, not a copy: tests that assign to it change what the sandbox holds.
 */
const order = (n: number) => data().pickupOrders[n]!;
/**
 * Polls, because navigation follows requests; a route that is not there yet just fails the try and
 * is looked for again.
 */
const arriveAt = (name: string) => waitFor(() => expect(currentRoute()?.name).toBe(name));
/**
 * Filling the field is enough to start the lookup; the Return key is fired separately where a test
 * needs it.
 */
const enter = (n: number) => fill('Nhập mã DO hoặc phiếu gửi', order(n).doCode);

/**
 * Waits until the photo is listed, so that the next press finds it attached.
 */
async function photograph() {
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

/**
 * Returns without waiting for an outcome, so callers await a route or a message next. A second try
 * presses "Xác nhận" alone, as the photo is already there.
 */
async function confirm() {
  await photograph();
  await press('Xác nhận');
}

test('one order after another: each goes out with its own data, and none is left on the way back', async () => {
  openScreen('ScanScreen');
  await scan(order(0).doCode);
  // Typed with a comma, the weight is expected below as "7.5".
  await type('Trọng lượng(kg)', '7,5');
  await press('Tính giá');
  await press('Nhập DO');
  await confirm();
  await arriveAt('DoBillNewIndex');

  // The second order starts on the screen where the first one ended. Its weight is left alone, so
  // "7" has to come from the order itself and not from the 7.5 typed before.
  await enter(1);
  await press('Tính giá');
  await press('Nhập DO');
  await confirm();
  await arriveAt('DoBillNewIndex');

  // The second order has one line with qty 2, which packagesOf counts as two packages without a
  // size of their own, hence length 0. The arrays must also be equally long, so an order confirmed
  // twice would fail here.
  expect(data().pickups).toMatchObject([
    { bill: order(0).doCode, weight: '7.5', packageNo: '1', receiverProvince: '50', postage: 35_000, length: 30 },
    {
      bill: order(1).doCode,
      weight: '7',
      packageNo: '2',
      receiverProvince: '29',
      parcels: [{ qty: 2, type: '02' }],
      length: 0,
    },
  ]);
  // Photos may arrive after the screen has changed, so this waits. Each must name its own bill
  // alone.
  await waitFor(() => expect(data().photos.map(({ bills }) => bills)).toEqual([[order(0).doCode], [order(1).doCode]]));
  // A single step back reaches the scanner only if no calculator or confirmation of either order
  // is left in between.
  act(navigationGoBack);
  expect(currentRoute()?.name).toBe('ScanScreen');
});

test('leaving the field opens the last order no second time; Return does', async () => {
  openScreen('DoBillNewIndex');
  await enter(2);
  await arriveAt('DoOnlineBill');
  act(navigationGoBack);
  // Set after the first lookup, so it counts only what follows. It answers with a different order,
  // whose screen proves that a new lookup took place.
  const lookup = jest.fn(() => waitingOrder(sandbox.data, 3));
  sandbox.answer(scanDOBILL, lookup);

  await enter(2);
  // The same code was entered again and the field left, which must ask nothing.
  expect(lookup).not.toHaveBeenCalled();
  fireEvent(screen.getByLabelText('Nhập mã DO hoặc phiếu gửi'), 'submitEditing');
  await arriveAt('DoBillDuAn');
});

test('a code that is read while another is looked up wins', async () => {
  openScreen('DoBillNewIndex');
  // The empty code gets a promise that never settles, so the first lookup is still running when
  // the camera reads the second code.
  sandbox.answer(scanDOBILL, ({ Bill }) => (Bill ? waitingOrder(sandbox.data, 3) : new Promise<never>(() => {})));
  await press('Quét');
  const camera = await screen.findByTestId('camera');
  // The camera covers the field, which is then found only among the hidden elements.
  const field = screen.getByLabelText('Nhập mã DO hoặc phiếu gửi', { includeHiddenElements: true });
  await act(async () => field.props.onSubmitEditing());
  await act(async () => camera.props.onBarcodeScanned({ data: order(3).doCode }));
  await arriveAt('DoBillDuAn');
});

test('Back, pressed at once after a confirmation, does not lead to the calculator of that order', async () => {
  openScreen('ScanScreen');
  await scan(order(0).doCode);
  await press('Tính giá');
  await press('Nhập DO');
  await confirm();
  // Waits for the message and not for the next route, so that Back comes as early as a courier
  // could press it.
  await screen.findByText('Xác nhận lấy hàng thành công');
  pressBack();
  await arriveAt('ScanScreen');
});

test('lines that come only with the lookup of "Xác nhận" go out with it', async () => {
  const found = waitingOrder(sandbox.data, 2);
  // The first lookup, made as the screen opens, fails; the one made by "Xác nhận" finds the lines.
  // The replies must be in place before the screen opens.
  const lookup = jest
    .fn()
    .mockReturnValueOnce(new Response('', { status: 502 }))
    .mockReturnValue(found);
  sandbox.answer(scanDOBILL, lookup);
  // Without parcels in the parameters, missingOf may take them from the order that is found later;
  // a list handed over would be kept.
  openScreen('DoOnlineBill', { ...unpricedOrder(sandbox.data, 2), parcels: undefined });
  await confirm();
  await arriveAt('DoBillNewIndex');
  expect(data().pickups).toMatchObject([{ parcels: found.parcels }]);
});

test('an order that cannot be priced is not confirmed; priced, it takes the weight of its volume', async () => {
  openScreen('DoOnlineBill', unpricedOrder(sandbox.data, 2));
  // A reply with this code and no price counts as a failure: its message is shown, and the empty
  // pickups below prove that the confirmation was held back.
  sandbox.reply(calculatorQOV, { ReturnCode: '200', ReturnMessage: 'Chưa có bảng giá' });
  await confirm();
  await screen.findByText('Chưa có bảng giá');
  expect(data().pickups).toEqual([]);

  sandbox.reply(calculatorQOV, { ReturnCode: 0, VolumetricWeight: 9, CtrlPostage: 1 });
  // Four packages contradict the lines of this order. The confirmation stops until the count is
  // corrected to 1.
  await type('Số kiện', '4');
  await press('Xác nhận');
  await screen.findByText('Số lượng kiện không khớp với số kiện nhập');
  await type('Số kiện', '1');
  await press('Xác nhận');
  await arriveAt('DoBillNewIndex');
  // The reply held no PriceWeight, so the 9 can only have come by way of dimWeight. The absent
  // postage shows the same: confirmationOf takes it from a quote alone, and this bill has none.
  expect(data().pickups).toMatchObject([{ dimensionWeight: 9 }]);
  expect(data().pickups[0]).not.toHaveProperty('postage');
});

// Each row gives the amount the shop then sets, the one expected to be sent, and whether a new
// price is needed. The courier types 900000 both times: it survives in the first row and gives way
// to the shop's 100000 in the second.
test.each([
  ['the receiver’s phone: the courier’s own amount stays', 350_000, '900000', false],
  ['the amount, too, which counts in the price', 100_000, '100000', true],
])('a shop corrects, while its order is priced, %s', async (_, cod, codAmt, isPricedAnew) => {
  openScreen('CalculatorIndex', { screen: 'BillOnline', databill: waitingOrder(sandbox.data, 0) });
  await type('Tiền thu hộ', '900000');
  await press('Tính giá');
  await screen.findByText('Nhập DO');
  // Changes the order after it was priced, so the next lookup differs from the copy the
  // confirmation was opened with. The receiver is spread to keep its other fields.
  Object.assign(order(0), { cod, receiver: { ...order(0).receiver, phone: '0908765432' } });
  await press('Nhập DO');
  // Set only after the first price has arrived, so 12,345 can come from the second pricing alone.
  if (isPricedAnew) sandbox.reply(calculatorQOV, { ReturnCode: 0, ControlAmt: 12_345, Cod: 1000 });
  await confirm();
  await screen.findByText(isPricedAnew ? /→ 0908765432.*Đã tính lại tổng cước: 12,345/ : /→ 0908765432/);
  // The first confirmation only reports the correction. The second press waits until no progress
  // bar is left, so that it meets an idle screen.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await press('Xác nhận');
  await arriveAt('BillOnline');
  if (isPricedAnew) expect(data().pickups).toMatchObject([{ cod: 1000 }]);
  expect(data().pickups).toMatchObject([{ codAmt: expect.anything(), receiverContact: '0908765432' }]);
  // The amount may be the typed text or the order's number; String brings both to one form.
  expect(String(data().pickups[0]!.codAmt)).toBe(codAmt);
});

test('a cancelled order is asked about, also when its first lookup got no answer', async () => {
  const params = unpricedOrder(sandbox.data, 5);
  sandbox.answer(scanDOBILL, () => new Response('', { status: 502 }));
  openScreen('DoOnlineBill', params);
  await confirm();
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  // Now the lookup succeeds and reveals the cancellation. The pickups must still be empty while
  // the question is open.
  sandbox.reply(scanDOBILL, waitingOrder(sandbox.data, 5));
  await press('Xác nhận');
  await screen.findByText(/Đơn đã hủy giao từ KH/);
  expect(data().pickups).toEqual([]);
  await press('Đồng ý');
  await arriveAt('DoBillNewIndex');
});

test('a changed distance loses its fee, and a transfer goes on to its QR code', async () => {
  const params = pricedOrder(sandbox.data, 6);
  const asked = jest.fn();
  // Only records the requests for a distance fee; they are still answered, as the 30,000 below
  // shows.
  sandbox.listen(controlCodFeeKm, asked);
  openScreen('DoOnlineBill', params);
  const field = await screen.findByLabelText('Số km đề nghị:');
  // Visiting the empty field and leaving it must not ask for a fee.
  for (const event of ['focus', 'endEditing', 'blur']) fireEvent(field, event, { nativeEvent: { text: '' } });
  await fill('Số km đề nghị:', '10');
  await screen.findByDisplayValue('30,000');
  expect(asked.mock.calls).toMatchObject([[{ km: 10 }]]); // nobody had typed a distance before
  // Typing makes the 30,000 for 10 km out of date. The next confirmation has to fetch the fee for
  // 12.5 km first, which at the same 3,000 per km is 37,500.
  await type('Số km đề nghị:', '12.5');
  await type('Nhập phí khác', '5000');
  await press('Người gửi chuyển khoản', 'switch');
  await confirm();
  await screen.findByDisplayValue('37,500');
  // The first press only brought the new fee to the screen; the second one sends it.
  expect(data().pickups).toEqual([]);

  await press('Xác nhận');
  await arriveAt('QrPaymentPinkBill');
  expect(data().pickups).toMatchObject([{ km: '12.5', incurredAmt: 37_500, otherAmt: '5000' }]);
  // The sum follows amountToCollect: price plus other fee minus discount. The distance fee goes
  // out as incurredAmt but is not part of the transfer.
  expect(currentRoute()?.params).toMatchObject({
    Amount: Number(params.resultCal?.ControlAmt) + 5000 - 10_000,
    Description: `KH ${order(6).sender.phone} Bill ${order(6).doCode}eob`,
  });
});

// For each lost try there is one fault and the fee typed for it; `last` is the fee of the try that
// gets through, and `paid` the one the transfer must count, with 0 for no QR code. In the first
// row the try with 5000 arrived and only its answer was lost, so 9000 comes too late.
test.each<[string, Fault[], lost: string[], last: string, paid: number]>([
  ['the try that counts, not what has been changed since', ['answer'], ['5000'], '9000', 5000],
  ['what has been sent now, when the earlier try never arrived', ['request'], ['5000'], '9000', 9000],
  ['nothing while two amounts may count', ['request', 'answer'], ['5000', '6000'], '6000', 0],
])('a transfer after a lost answer is for %s', async (_, faults, lost, last, paid) => {
  const params = pricedOrder(sandbox.data, 6);
  openScreen('DoOnlineBill', params);
  await press('Người gửi chuyển khoản', 'switch');
  await photograph();
  const told = jest.fn();
  onMessage(told);
  // The check of the endpoint comes first, so other requests use up no fault. Once the list is
  // empty, shift gives undefined and the confirmation passes.
  breakLine((request) => isOf(ConfirmCsBill, request) && faults.shift(), silence);
  for (const [index, fee] of lost.entries()) {
    await type('Nhập phí khác', fee);
    await press('Xác nhận');
    // Each failure must be reported before the next fee is typed, or two tries could overlap.
    await waitFor(() => expect(told).toHaveBeenCalledTimes(index + 1));
  }
  await type('Nhập phí khác', last);
  await press('Xác nhận');
  // With two amounts possible, no QR code may open, and the courier is led back to the list.
  await arriveAt(paid ? 'QrPaymentPinkBill' : 'BillOnline');
  if (!paid) return;
  const Amount = Number(params.resultCal?.ControlAmt) + paid - 10_000;
  expect(currentRoute()?.params).toMatchObject({ Amount, payAmt: Amount });
  // The recorded pickup must hold the same fee as the transfer, whatever was typed last.
  expect(data().pickups).toMatchObject([{ otherAmt: String(paid) }]);
});

test('a project order is taken over from its list, and its sizes go out in place of lines', async () => {
  openScreen('BillOnline', { params: '01' });
  // The first takeover is lost on its way, so the same order has to be taken from the list a
  // second time.
  loseRequest(postBillManager);
  await press(new RegExp(order(3).doCode));
  await press('Nhận');
  await screen.findByText(commonFailure);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  order(3).cod = 90_000; // its shop has corrected it, which takes it over no more than the lost request did
  await press(new RegExp(order(3).doCode));
  await press('Nhận');
  // Only the first comma becomes a point, so "9,5,2" turns into "9.5,2", which is not a number.
  // "9,5" becomes "9.5" and passes.
  await type('Cao (Cm)', '9,5,2');
  expect(order(3).state).toBe('takenOver');
  await confirm();
  await screen.findByText('Số không hợp lệ');
  await type('Cao (Cm)', '9,5');
  await press('Xác nhận');
  await arriveAt('DoBillNewIndex');
  expect(data().pickups).toMatchObject([{ high: '9.5', dimensionWeight: 0.35 }]);
  // billOf sets parcels to undefined for an order without lines, so nothing of them arrives.
  expect(data().pickups[0]).not.toHaveProperty('parcels');
});

test('whoever comes back hours later reads how late an order is by then', async () => {
  setClock('2026-03-01T08:10');
  const waiting = { DOCode: 'DO1', SendDate: '2026-03-01T08:00:00' };
  sandbox.reply(fetchListBillOnline, { success: true, data: [waiting] });
  openScreen('BillOnline');
  await screen.findByText(/10 phút/);
  act(() => navigate('ScanScreen'));
  // The clock moves while another screen covers the list. Sent at 8:00, the order has waited 10
  // minutes at first and 3 hours 10 minutes on the return, so the text must be worked out again.
  jest.setSystemTime(new Date('2026-03-01T11:10'));
  act(navigationGoBack);
  expect(await screen.findByText(/3 giờ/)).toBeVisible();
  jest.useRealTimers();
});

test('an order brings its own customer, and leaves the remembered one alone', async () => {
  storage.set(KEYTTS, 'KH10234');
  // The order's own customer differs from the remembered one, so an overwritten code would show in
  // the storage afterwards.
  const databill = { ...waitingOrder(sandbox.data, 0), PayMethodCode: '11', SenderCode: 'KH12006' };
  openScreen('CalculatorIndex', { screen: 'BillOnline', databill });
  await press('Tính giá');
  await screen.findByText('NGTTS sẽ không hiển thị giá');
  expect(storage.getString(KEYTTS)).toBe('KH10234');
});

test('a paper bill of a customer who pays later needs a known code and wards', async () => {
  storage.set(KEYTTS, 'KH10234');
  openScreen('CalculatorIndex');
  await pick('Hình thức thanh toán', 'NGTTS');
  await screen.findByText('Thời trang Hương Sen');
  await type('Số kiện', '1');
  await type('Trọng lượng(kg)', '2');

  // Both sides have comboboxes with the same name, so `side` picks one by its position.
  async function choose(side: number, level: string, place: RegExp) {
    fireEvent.press(screen.getAllByRole('combobox', { name: level })[side]!);
    await press(place, 'radio');
  }
  // The province comes before the district, which is looked up within it. Wards are left out for
  // now, as a price can be had without them.
  for (const side of [0, 1]) {
    await choose(side, 'Tỉnh/thành', /Cao Bằng/);
    await choose(side, 'Quận/huyện', /Bảo Lạc/);
  }
  await type('Mã người gửi', '');
  await press('Tính giá');
  await screen.findByText('Mã khách hàng không hợp lệ');

  // Lower case is accepted: the storage keeps the code as typed, while the pickup goes out with
  // "KH12006".
  await type('Mã người gửi', 'kh12006');
  await press('Tính giá');
  await screen.findByText('NGTTS sẽ không hiển thị giá');
  expect(screen.getByText('Linh kiện Đại Lộc')).toBeVisible(); // the field is covered
  expect(storage.getString(KEYTTS)).toBe('kh12006');
  await press('Nhập liên trắng');
  await screen.findByText('Vui lòng chọn đầy đủ phường xã khi nhập liên trắng');

  // With the wards chosen, the price is asked again before the paper bill is opened.
  for (const side of [0, 1]) await choose(side, 'Phường/xã', /Bảo Lạc/);
  await press('Tính giá');
  await press('Nhập liên trắng');
  await type('Nhập mã vận đơn', 'LT001');
  await confirm();
  await arriveAt('CalculatorIndex');
  expect(data().pickups).toMatchObject([{ bill: 'LT001', senderCode: 'KH12006', thPaymentCode: '11', cod: '' }]);
});

test('the photo of an order that was to be confirmed without a signal is found again after Back', async () => {
  openScreen('BillOnline');
  // Navigates with newly built parameters each time, so a photo seen after the second opening must
  // have been kept outside them.
  const open = () => act(async () => navigate('DoOnlineBill', pricedOrder(sandbox.data, 0)));
  await open();
  // Loses every request until mend is called, which has to happen before the order is opened
  // again.
  const mend = breakLine(() => 'request', silence);
  await confirm();
  await screen.findByText(commonFailure);
  pressBack();
  mend();
  await open();
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
});

// Each case names how to open a form, fill it and send it, and the message that marks success.
testKept({
  'an order that is weighed at its sender’s door': {
    open: () => openScreen('DoBillDuAn', unpricedOrder(sandbox.data, 3)),
    fill: async () => {
      await type('Trọng lượng(kg)', '3.5');
      await type('Số kiện', '2');
      await photograph();
    },
    isKept: true,
    // The photo was already taken while filling, so one press is enough here.
    send: () => press('Xác nhận'),
    success: 'Xác nhận lấy hàng thành công',
  },
  'an order that is priced': {
    open: () => openScreen('CalculatorIndex', { screen: 'BillOnline', databill: waitingOrder(sandbox.data, 0) }),
    fill: async () => {
      await type('Trọng lượng(kg)', '3.5');
      await type('Tiền thu hộ', '90000');
    },
    isKept: true,
    // The draft is in the calculator, so sending leads through the price to the confirmation,
    // where the photo is taken.
    send: async () => {
      await press('Tính giá');
      await press('Nhập DO');
      await confirm();
    },
    success: 'Xác nhận lấy hàng thành công',
  },
  'an order at its sender’s door': {
    open: () => openScreen('DoOnlineBill', pricedOrder(sandbox.data, 0)),
    fill: async () => {
      await type('Nhập tên người nhận', 'Anh Bảy');
      await type('Số km đề nghị:', '12');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
    },
    isKept: true,
    // The typed distance makes the first press stop at its fee; the second one sends, once no
    // progress bar is left.
    send: async () => {
      await press('Xác nhận');
      await screen.findByText(/^Phí nhận xa: .*Bấm/);
      await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
      await press('Xác nhận');
    },
    success: 'Xác nhận lấy hàng thành công',
  },
});
