import { getRoutingGroup } from '@/api/transport/roads';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';

const ratingsOf = (id: number) => sandbox.data.transport.evaluations.filter((one) => one.transport_trip_id === id);

test('the drivers of an ended trip are rated one after the other, also without a transport session', async () => {
  const { trips } = sandbox.data.transport;
  trips[2]!.sub_user = trips[4]!.main_user;
  sandbox.answer(getRoutingGroup, () => Response.json({ message: 'Hết phiên' }, { status: 401 }));
  openScreen('RatingDriver');
  await press(/CX250003/);
  await type('Nhập góp ý', 'abc');
  await press(/Tài xế phụ/, 'checkbox');
  await press('Hoàn tất');
  await press('Đồng ý');
  await press('Hoàn tất');
  await waitFor(() => expect(currentRoute()?.name).toBe('RatingDriver'));
  await waitFor(() => expect(screen.queryByText('CX250003')).toBeNull());
  expect(new Set(ratingsOf(3).map((one) => one.evaluated_by)).size).toBe(2);
  expect(JSON.parse(ratingsOf(3)[0]!.eval_data)).toMatchObject([1, 1, 1, 'abc'].map((value) => ({ value })));
});

test('a warehouse is rated once, though marking its stop fails at first', async () => {
  const replies = [{ success: false, message: 'Thử lại sau' }, { success: true }];
  sandbox.answer(updateTransportTripInner, () => replies.shift()!);
  openScreen('WarehoureNotEval', { trip_id: 1 });
  await screen.findByText(/KCT - /);
  await press('Bỏ qua');
  await screen.findByText('Vui lòng đánh giá ít nhất 1 kho trong chuyến xe!');
  await press(/KCT - /);
  await screen.findByText('Câu hỏi 3:');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập góp ý!!!');
  await type('Nhập góp ý', 'Cổng hẹp');
  await press('Hoàn tất');
  await screen.findByText('Thử lại sau');
  await press('Hoàn tất');
  await screen.findByText('Kết thúc chuyến thành công');
  expect(ratingsOf(1)).toMatchObject([{ transport_trip_dt_id: 103, eval_data: expect.stringContaining('Cổng hẹp') }]);
});
