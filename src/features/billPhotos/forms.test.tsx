/*
 * Fills in and sends seven forms that take a bill through a step, and hands them to `testForms` as
 * a table. An entry says how to reach the form, what to enter, which other entry to make instead,
 * how to send, and which words count as success. The steps also have to work on a return to a bill
 * that is already done, so some of them look at the sandbox or the screen first and stop early.
 * Where `stored` is given, it counts the records in the sandbox.
 */
import { pricedOrder, senderCopy } from '@sandbox/QOV/pickupStops';
import { deliveryRecordOf } from '@sandbox/QOX/deliveries';
import { pricedBooking } from '@sandbox/QOX/pickups';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { postMultiPinkBills, postPinkBill } from '@/api/courier/deliveries';
import { postPinkBillQOX } from '@/api/courier/expressDeliveries';
import { ConfirmBillQOX, ConfirmCsBill, postWhiteBill } from '@/api/courier/pickups';
import { createWeightControl } from '@/api/courier/weightControl';
import { navigate } from '@/navigation/ref';

// A bill takes a step once. Whoever comes back to it is told that it has, and by whom it cannot be taken again.

async function photograph() {
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

/**
 * Opens a list or another starting screen first and then navigates to the form, so that the form
 * lies on top of a screen it can go back to. The order matters: `navigate` needs the opened app.
 * The async `act` lets the updates that follow from the navigation settle before the test goes on.
 */
const above = (open: () => void, next: () => void) => async () => {
  open();
  await act(async () => next());
};

const first = () => sandbox.data.courier.bills[0]!;
const firstExpress = () => sandbox.data.express.bills[0]!;
/**
 * Spread first into the forms that are sent with a single press of "Xác nhận". Forms with a
 * further question, or with another button, bring their own `send`.
 */
const confirm = { send: () => press('Xác nhận'), isOnlyOne: true, hasUploads: true };

// Several `success` patterns accept two outcomes: the words for a bill taken now, and those for
// one that had taken the step before. The latter often start with the code, as in "DO12: Vận đơn
// đã được giao", which is how `tell` joins a code and the service's answer.
testForms({
  delivery: {
    ...confirm,
    make: postPinkBill,
    stored: () => sandbox.data.courier.deliveries.length,
    open: above(
      () => openScreen('LisBillDelivery'),
      () => navigate('PinkBillIndex', { databill: { docode: first().doCode } }),
    ),
    fill: async () => {
      await type('Tên người nhận', 'Chị Lan');
      await photograph();
    },
    change: () => type('Tên người nhận', 'Anh Tư'),
    success: /^(DO\d+: )?Vận đơn đã được giao$|^Xác nhận giao hàng thành công$/,
  },
  'several deliveries': {
    make: postMultiPinkBills,
    stored: () => sandbox.data.courier.deliveries.length,
    open: () => openScreen('TransportMultiBill', { params: { nobill: true } }),
    fill: async () => {
      await type('Tên người nhận', 'Lễ tân');
      await photograph();
      await fill('Nhập mã DO hoặc phiếu gửi', first().code);
      // A code entered before the delivery appears as a row of its own. Afterwards the answer is a
      // sentence with the code in brackets. A string has to match the whole text, so the bare code
      // would not find that sentence.
      await screen.findByText(first().deliveredAt ? `Vận đơn đã được giao (${first().code})` : first().code);
    },
    change: () => type('Tên người nhận', 'Bảo vệ'),
    // A delivered bill is not added to the list, so there is nothing to press and the message from
    // `fill` is the outcome. `queryByText` answers null here, where `getByText` would throw.
    send: async () => {
      if (!screen.queryByText(first().code)) return;
      await press('Xác nhận');
      await press('Đồng ý');
    },
    failure: 'Có lỗi xảy ra khi gửi dữ liệu',
    success: /^Đã giao 1|^Vận đơn đã được giao \(/,
    isOnlyOne: true,
    hasUploads: true,
  },
  'express delivery': {
    ...confirm,
    make: postPinkBillQOX,
    stored: () => sandbox.data.express.deliveries.length,
    open: above(
      () => openScreen('DeliveryBill'),
      () => navigate('PinkBillQoxIndex', { databill: deliveryRecordOf(firstExpress()) }),
    ),
    fill: async () => {
      // Once the bill is delivered there is nothing to enter, and looking for the receiver's field
      // would only make the step fail.
      if (firstExpress().deliveredAt) return;
      await type(/Tên người nhận/, 'Chị Lan');
      await photograph();
    },
    change: () => type(/Tên người nhận/, 'Anh Tư'),
    success: /^EX\d+: Vận đơn đã được giao$|^Vận đơn không hợp lệ/,
  },
  pickup: {
    ...confirm,
    make: ConfirmCsBill,
    stored: () => sandbox.data.courier.pickups.length,
    open: above(
      () => openScreen('DoBillNewIndex'),
      () => navigate('DoOnlineBill', pricedOrder(sandbox.data, 0)),
    ),
    fill: photograph,
    change: () => type('Nhập phí khác', '5000'),
    success: /^DO\d+: Đơn đã được xác nhận lấy hàng$/,
  },
  'express pickup': {
    ...confirm,
    make: ConfirmBillQOX,
    stored: () => sandbox.data.express.pickups.length,
    open: above(
      () => openScreen('BookingBill'),
      () => navigate('DoOnlineBillQOX', pricedBooking(sandbox.data.express.orders[1]!)),
    ),
    fill: photograph,
    change: () => type('Ghi chú', 'Gọi trước'),
    success: /^EX\d+: Đơn /,
  },
  'paper bill': {
    ...confirm,
    make: postWhiteBill,
    // Paper bills are counted in the same list as the pickups of orders above.
    stored: () => sandbox.data.courier.pickups.length,
    open: above(
      () => openScreen('CalculatorIndex'),
      () => navigate('WhiteBillQOV', senderCopy(sandbox.data)),
    ),
    // This form starts from a sender and not from a stored bill, so the code is typed by hand.
    // `success` looks for the same "LT001"; change both together.
    fill: async () => {
      await type('Nhập mã vận đơn', 'LT001');
      await photograph();
    },
    change: () => type('Nhập phí khác', '5000'),
    success: /^LT001: Vận đơn đã tồn tại$|^Nhập liên trắng thành công$/,
    isKept: true,
  },
  'weight control': {
    make: createWeightControl,
    open: () => openScreen('CorectWeight'),
    // Entering the code looks the bill up. If the sandbox already holds a weight control for it,
    // the step ends there. Otherwise a weight of 5 is added, and the photo waits until the row
    // "Thùng loại 1" shows that it was taken in.
    fill: async () => {
      await fill('Nhập mã DO hoặc phiếu gửi', first().code);
      if (sandbox.data.courier.weightControls.some(({ bill }) => bill === first().code)) return;
      await type('TL cân lại', '5');
      await press('Thêm');
      await screen.findByText('Thùng loại 1');
      await photograph();
    },
    // The row exists only if `fill` went all the way, so its absence means that the bill was
    // controlled before. Otherwise "So sánh" has to come before "Gửi".
    send: async () => {
      if (!screen.queryByText('Thùng loại 1')) return;
      await press('So sánh');
      await press('Gửi');
    },
    failure: 'Có lỗi xảy ra khi gửi dữ liệu. Vui lòng thử lại.',
    success: /^(KV\d+: )?Vận đơn đã được kiểm soát$/,
    isOnlyOne: true,
  },
});
