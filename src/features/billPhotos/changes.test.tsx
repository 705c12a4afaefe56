/*
 * Describes five ways a courier closes a bill or an order, as a table for `testChanges`: three
 * deliveries and two pickups. Each entry names the call under test, finds the stored record, opens
 * the screen, fills it in, sends it, and gives the success text with the fields that become
 * different or stay the same. Records are read through functions, so the sandbox is looked at when
 * a step runs and not when the table is built.
 */
import { createPickupOrders } from '@sandbox/QOV/pickups';
import { pricedOrder } from '@sandbox/QOV/pickupStops';
import { deliveryRecordOf } from '@sandbox/QOX/deliveries';
import { pricedBooking } from '@sandbox/QOX/pickups';
import { testChanges, type Change } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { postMultiPinkBills, postPinkBill } from '@/api/courier/deliveries';
import { postPinkBillQOX } from '@/api/courier/expressDeliveries';
import { ConfirmBillQOX, ConfirmCsBill } from '@/api/courier/pickups';

// A shop may lower the amount or correct the receiver while the courier is on the way.

async function photograph() {
  // The preview button shows that the photo has reached the form. Without this wait a step could
  // press send before it is there.
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

const first = () => sandbox.data.courier.bills[0]!;
const firstExpress = () => sandbox.data.express.bills[0]!;
const send = () => press('Xác nhận');
/**
 * Shared by the three deliveries. It is spread first in each, so a key written after it wins, as
 * `send` and `success` do for several deliveries. The time of delivery is not known beforehand,
 * hence a check for a number only.
 */
const delivery: Pick<Change, 'isMade' | 'send' | 'success' | 'becomes' | 'same'> = {
  isMade: true,
  send,
  success: 'Xác nhận giao hàng thành công',
  becomes: { deliveredAt: expect.any(Number) },
  same: { cod: 100_000 },
};

testChanges({
  delivery: {
    ...delivery,
    change: postPinkBill,
    stored: first,
    open: () => openScreen('PinkBillIndex', { databill: { docode: first().doCode } }),
    // The screen was opened with no more than the bill's code, so typing waits until "Cần thu:" is
    // shown.
    edit: async () => {
      await screen.findByText('Cần thu:');
      await type('Tên người nhận', 'Chị Lan');
      await photograph();
    },
  },
  'several deliveries': {
    ...delivery,
    change: postMultiPinkBills,
    stored: first,
    open: () => openScreen('TransportMultiBill', { params: { nobill: true } }),
    edit: async () => {
      await type('Tên người nhận', 'Lễ tân');
      await photograph();
      await fill('Nhập mã DO hoặc phiếu gửi', first().code);
      await screen.findByText(first().code);
    },
    // The `send` called inside is the constant above, not this property. Here "Xác nhận" is
    // followed by a second question, answered with "Đồng ý".
    send: async () => {
      await send();
      await press('Đồng ý');
    },
    success: /^Đã giao 1/,
  },
  'express delivery': {
    ...delivery,
    change: postPinkBillQOX,
    stored: firstExpress,
    open: () => openScreen('PinkBillQoxIndex', { databill: deliveryRecordOf(firstExpress()) }),
    edit: async () => {
      await type(/Tên người nhận/, 'Chị Lan');
      await photograph();
    },
  },
  pickup: {
    isMade: true,
    change: ConfirmCsBill,
    stored: () => sandbox.data.courier.pickupOrders[0]!,
    open: () => openScreen('DoOnlineBill', pricedOrder(sandbox.data, 0)),
    edit: photograph,
    send,
    success: 'Xác nhận lấy hàng thành công',
    becomes: { state: 'pickedUp' },
    same: { receiver: { ...createPickupOrders()[0]!.receiver, phone: '0908765432' } }, // an amount is priced anew first
  },
  'express pickup': {
    isMade: true,
    change: ConfirmBillQOX,
    stored: () => sandbox.data.express.orders[1]!,
    // Must use the same index as `stored`. The spread gives the screen an object of its own, so a
    // later write to `r_phone` on the stored order does not reach what was handed over.
    open: () => openScreen('DoOnlineBillQOX', pricedBooking({ ...sandbox.data.express.orders[1]! })),
    edit: photograph,
    send,
    success: 'Xác nhận lấy hàng thành công',
    becomes: { stage: 'pickedUp' },
    same: { r_phone: '0908765432', r_address: '9 Lê Lợi' },
  },
});
