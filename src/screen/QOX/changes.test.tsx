/*
 * Checks that booking or unbooking an order reports an error, and no success, when its request is
 * lost and the order has meanwhile changed in another way.
 */
import { breakLine, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';

test.each([
  ['booked', 'WaitingBook', 'waiting', 'Book'],
  ['given back', 'BookingBill', 'booked', 'Unbook'],
] as const)(
  'an order that its shop has changed is not said to be %s after a lost request',
  async (_, list, stage, step) => {
    const order = sandbox.data.express.orders.find((one) => one.stage === stage)!;
    openScreen(list);
    await press(new RegExp(order.do_code));
    await screen.findByRole('button', { name: step });
    // The order now differs from what the screen has read, though its stage is the same: a
    // difference alone must not count as the step being done.
    order.note = 'Gọi trước 10 phút';
    let isLost = false;
    // `isLost` turns true at the first match, so only one request breaks and later ones get
    // through.
    breakLine(({ url }) => !isLost && /book/i.test(url) && (isLost = true) && 'request', silence);
    await press(step);
    await screen.findByText(/^Có lỗi xảy ra/);
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    expect(screen.queryByText('Cập nhật thành công')).toBeNull();
    expect(order.stage).toBe(stage);
  },
);
