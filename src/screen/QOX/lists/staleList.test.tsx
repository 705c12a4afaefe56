/*
 * Delivers one express bill and loses the answer to the list reload that follows. The delivery
 * must still report success, while the list carries its own notice with a retry. The bill is
 * picked from the sandbox's express bills and its record is handed straight to the delivery
 * screen.
 */
import { deliveryRecordOf } from '@sandbox/QOX/deliveries';
import { loseAnswer } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { fetchGetListPinkBillQOX } from '@/api/courier/expressDeliveries';
import { navigate } from '@/navigation/ref';
import { commonFailure } from '@/utils/messages';

test('a list that does not load after a delivery says so above its rows, and not as a failure of the delivery', async () => {
  const { bills } = sandbox.data.express;
  // Takes the eighth bill out and puts it first, so its row is rendered without scrolling.
  const [bill] = bills.splice(7, 1) as [(typeof bills)[0]];
  bills.unshift(bill); // in sight
  openScreen('DeliveryBill');
  await screen.findByText(bill.code);
  navigate('PinkBillQoxIndex', { databill: deliveryRecordOf(bill) });
  await type(/Tên người nhận/, 'Lễ tân');
  // Set after the list has loaded once and before the confirmation, so the lost answer is that of
  // the reload.
  loseAnswer(fetchGetListPinkBillQOX);
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  await screen.findByText('Danh sách chưa được cập nhật.');
  expect(screen.queryByText(commonFailure)).toBeNull();
  expect(screen.queryByText(bill.code)).toBeNull(); // it is no longer due
  await press('Thử lại');
  await screen.findByText(/^Tổng đơn: \d/);
});
