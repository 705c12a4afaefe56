/*
 * Covers the express pickup from the price to the label. Two tables check the amounts and the
 * judgement of a reply without a screen; the other tests go through the real screens against the
 * sandbox's orders, pickups and uploads. Replies are set just before the press that asks for them,
 * since the same request is made several times in a test.
 */
import { pricedBooking } from '@sandbox/QOX/pickups';
import { testKept } from '@test/kept';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { CalculatorActionQOX } from '@/api/courier/prices';
import { EXPRESS_PRINTER_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { tearOffPaper } from '@/platform/printer/paper';
import { isPrice } from './calculation';
import { labelAmount, pickupAmount } from './confirmation';

// Labels are counted below, so none may be left from an earlier test.
beforeEach(tearOffPaper);

// In the first row 30,000 + 5,000 - 40,000 falls below 0 and counts as 0, so the extra 2,000 is
// all that is due. The third row has the COD fee flag as a text, which does not count: 30,000
// instead of 35,000. With method 20 the receiver pays 30,000 + 5,000 + 200,000 = 235,000, and a
// method that is not known gives 0 on both sides.
test.each([
  ['10', 1, 40_000, '2000', 2000, 200_000],
  ['10', 1, 0, '', 35_000, 200_000],
  ['10', '1', 0, '', 30_000, 200_000],
  ['11', 1, 0, '2000', 0, 200_000],
  ['20', 0, 0, '5000', 0, 235_000],
  ['20', 0, 50_000, '', 0, 200_000],
  ['30', 0, 0, '', 0, 0],
])(
  'pay method %s, COD fee %p, %p off, %p more: %p now, %p at the door',
  (PayMethod, SenderPayCod, discountAmt, extra, now, later) => {
    const resultCal = { ControlAmt: 30_000, Cod: 5000 };
    const bill = { billcode: 'EX1', PayMethod, SenderPayCod, discountAmt, CODAmt: '200000', resultCal };
    expect([pickupAmount(bill, extra), labelAmount(bill, extra)]).toEqual([now, later]);
  },
);

// Method 11 is judged by its code alone. For the others a total above 0 is enough, and a total of
// 0 needs the absence of a failing code or reason.
test.each([
  [{ ControlAmt: '30000' }, '10', true],
  [{ ControlAmt: 0, ReturnCode: 0 }, '10', true],
  [{ ControlAmt: 0, ReturnCode: '1' }, '10', false],
  [{ ControlAmt: 0 }, '20', true],
  [{ ControlAmt: 0, ReturnMessage: 'Tuyến chưa có giá' }, '20', false],
  [{ ReturnCode: '0' }, '20', false],
  [{}, '11', true],
  [{ ControlAmt: 30_000, ReturnCode: '1' }, '11', false],
])('the reply %j under pay method %s is a price: %p', (reply, payMethod, isOne) =>
  expect(isPrice(reply, payMethod)).toBe(isOne),
);

test('a reply without a total is no price; with one, the bill is picked up and its photo follows', async () => {
  const { orders, pickups, uploads } = sandbox.data.express;
  // The product code NH and the isPro flag expected below come from this order.
  const databill = orders[1]!;
  openScreen('CalculatorIndexQox', { screen: 'BookingBill', databill });
  // A reason without a total: it must be shown, and no result sheet may open.
  sandbox.reply(CalculatorActionQOX, { ReturnMessage: 'Tuyến chưa có giá' });
  await press('Tính giá');
  await screen.findByText('Tuyến chưa có giá');
  expect(screen.queryByText('Kết quả tính giá')).toBeNull();

  // The fraction of the postage is there to be cut off, while that of the weight must survive.
  // PackingFee is left out, so that it travels as null.
  sandbox.reply(CalculatorActionQOX, { ControlAmt: 30_000, CtrlPostage: '30000.9', Cod: 5000, PriceWeight: '3.5' });
  await press('Tính giá');
  await press('Nhập DO');
  // An empty name is refused first, and the missing photo after that, so both checks are seen
  // before anything is sent.
  await type('Nhập tên người nhận', '');
  await press('Xác nhận');
  await screen.findByText('Không được để trống');
  await type('Nhập tên người nhận', 'Chị Lan');
  await press('Xác nhận');
  await screen.findByText('Vui lòng chụp ảnh vận đơn trước');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');

  await waitFor(() => expect(currentRoute()?.name).toBe('BookingBill'));
  expect(pickups).toMatchObject([
    {
      receiver: 'Chị Lan',
      thProductCode: 'NH',
      postage: 30_000,
      cod: 5000,
      dimensionWeight: 3.5,
      packingFee: null,
      isPro: 'Y',
    },
  ]);
  // The upload is waited for separately, because it may end after the screen has been left.
  await waitFor(() => expect(uploads).toMatchObject([{ data: { object_id: databill.do_code } }]));
});

// In the late case the first request for a price stays open, and a second press has to ask again.
test.each([
  ['with the amount', false],
  ['at the next press, when none comes at first', true],
])(
  'a shop raises the amount at the sender’s door: the new price is shown before it is taken, %s',
  async (_, isLate) => {
    const { orders, pickups } = sandbox.data.express;
    const order = orders.find(
      ({ stage, payment_method_id }) => stage === 'booked' && String(payment_method_id) === '10',
    )!;
    // The screen gets a copy, so raising the amount below changes the sandbox's order and not the
    // record that the screen compares it with.
    openScreen('DoOnlineBillQOX', pricedBooking({ ...order }));
    await press('Chọn ảnh');
    await screen.findByRole('button', { name: 'Xem ảnh 1' });
    order.cod_amount = 2_500_000;
    const price = { ControlAmt: 54_321, CtrlPostage: 54_321 };
    // A promise that never settles: the change is found, but its price does not come.
    if (isLate) sandbox.answer(CalculatorActionQOX, () => new Promise<never>(() => {}));
    else sandbox.reply(CalculatorActionQOX, price);
    await press('Xác nhận');
    await screen.findByText(/^Dữ liệu vừa thay đổi/);
    if (isLate) {
      sandbox.reply(CalculatorActionQOX, price);
      await press('Xác nhận');
    }
    await screen.findByText(/Đã tính lại tổng cước: 54,321/);
    // The new price is on the screen, yet nothing has been sent: it takes one more press.
    expect(pickups).toEqual([]);
    // Waits until the screen is no longer busy, so that the next press is taken.
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    await press('Xác nhận');
    await waitFor(() => expect(pickups).toMatchObject([{ codAmt: 2_500_000, postage: 54_321 }]));
  },
);

// Without its marks 'ha noi' finds nothing. After the choice for one side, the other side opens
// with the text that was typed.
test('places are searched letter for letter, and the search is still there on the other side', async () => {
  // These nested params are the ones that unlock the form, so the places can be chosen.
  openScreen('CalculatorIndexQox', { params: { screen: 'CalculatorIndexQox' } });
  fireEvent.press((await screen.findAllByRole('combobox', { name: 'Tỉnh/thành' }))[0]!);
  await type('Nhập tỉnh/thành để tìm kiếm', 'ha noi');
  await screen.findByText('Không có dữ liệu');
  await type('Nhập tỉnh/thành để tìm kiếm', 'Hà Nội');
  await press('29 - Hà Nội', 'radio');
  await press('Tỉnh/thành', 'combobox');
  await screen.findByDisplayValue('Hà Nội');
});

test('every package gets a label with the corrected address', async () => {
  storage.set(EXPRESS_PRINTER_KEY, '{"address":"00:11:22:33:44:55"}');
  const bill = pricedBooking(sandbox.data.express.orders[1]!);
  // The ward comes with the bill and the street is typed, so the label must join the two.
  openScreen('DoOnlineBillQOX', { ...bill, receiveWard: 'Phường 1' });
  await type('Nhập địa chỉ người nhận', '12 Lê Lợi, P.3');
  await press('In');
  // The printed address has lost its marks, and its comma and full stop as well.
  const labels = await screen.findAllByRole('img', { name: /12 Le Loi P3\s+Phuong 1/ });
  expect(labels).toHaveLength(2);
  // The order's service is NH, which has no word of its own and prints as NHANH.
  expect(labels[1]!.props['aria-label']).toContain(`${bill.billcode}\nX NHANH`);
});

// Changes the weight of a booked bill, expects the form to be kept, and then sends it all the way
// through price, photo and confirmation.
testKept({
  'a booked bill that is priced': {
    open: () => openScreen('CalculatorIndexQox', { screen: 'BookingBill', databill: sandbox.data.express.orders[1]! }),
    fill: () => type('Trọng lượng(kg)', '3.5'),
    isKept: true,
    send: async () => {
      await press('Tính giá');
      await press('Nhập DO');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
      await press('Xác nhận');
    },
    success: 'Xác nhận lấy hàng thành công',
  },
});
