/*
 * Runs the shared form tests over three ways to report a problem: a pickup, a delivery and a
 * reason chosen from the list. Each entry supplies the steps that testForms plays and the message
 * that marks success. The sandbox supplies the bills, and the make of newProblem is common to the
 * entries.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { newProblem } from './records';

const common = { make: newProblem.make, hasUploads: true };
/**
 * Searches at each call, so it finds the order in the sandbox's data as it stands in the running
 * test.
 */
const booked = () => sandbox.data.express.orders.find(({ stage }) => stage === 'booked')!;

testForms({
  'problem with a pickup': {
    ...common,
    open: async () => {
      openScreen('BookingBill');
      await act(async () => navigate('ReportBillQOX', { databill: booked() }));
    },
    fill: () => pick(/Chọn loại sự cố/, 'Khách chưa chuẩn bị xong hàng'),
    change: () => pick(/Chọn loại sự cố/, 'Không liên lạc được với khách'),
    send: () => press('Xác nhận'),
    success: 'Báo cáo thành công',
    isKept: true,
  },
  'problem with a delivery': {
    ...common,
    open: async () => {
      openScreen('DeliveryBill');
      const docode = sandbox.data.express.bills[0]!.doCode;
      await act(async () => navigate('ReportBillDeliveryQOX', { databill: { docode } }));
    },
    fill: async () => {
      await pick(/Chọn loại sự cố/, 'Sai địa chỉ người nhận');
      // A delivery is refused without a photo, so this step picks one and waits for its button
      // before anything is sent.
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
    },
    change: () => pick(/Chọn loại sự cố/, 'Người nhận không nghe máy'),
    send: () => press('Xác nhận'),
    success: 'Thành công',
    isKept: true,
  },
  'problem from the list': {
    ...common,
    open: () => {
      const { orders } = sandbox.data.express;
      // The argument booked() is evaluated before splice empties the array, so the order is still
      // there to be found.
      orders.splice(0, orders.length, booked()); // its customer has no other
      openScreen('BookingBill');
    },
    fill: () => press(/^Chọn Shop/),
    send: async () => {
      await press(/^Báo cáo sự cố \(/);
      await press('Khách chưa chuẩn bị xong hàng', 'radio');
      await press('Đồng ý');
    },
    success: 'Báo cáo thành công',
  },
});
