/*
 * Hands a warehouse order to a colleague through the NavigationBill screen and checks the order
 * kept in the sandbox. The table gives testChanges the steps of the change and the values to
 * compare; the test after it loses the first request, alters the order and sends again.
 */
import { testChanges } from '@test/changes';
import { colleagues } from '@sandbox/cast';
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { navigationBill_QOV } from '@/api/courier/redirections';

/**
 * Looks the order up at each call, so an assertion sees the sandbox as it is then and not an
 * object held from before.
 */
const order = () => sandbox.data.warehouse.orders.find(({ doCode }) => doCode === 'DO5200100')!;

testChanges({
  'order for another employee': {
    change: navigationBill_QOV,
    stored: order,
    open: async () => {
      openScreen('NavigationBill');
      await press(/DO5200100/, 'checkbox');
    },
    edit: async () => {
      await pick('Nhân viên', colleagues[0]!.name);
      // The mark appears once the picked employee is found valid; sending must not run ahead of
      // it.
      await screen.findByLabelText('Hợp lệ');
    },
    send: () => press('ĐIỀU HƯỚNG'),
    success: /^Điều hướng thành công/,
    becomes: { handedTo: colleagues[0]!.code },
    standing: { handedTo: colleagues[1]!.code },
  },
});

test('an order whose sender has changed meanwhile is handed over after a lost request', async () => {
  openScreen('NavigationBill');
  await press(/DO5200100/, 'checkbox');
  await pick('Nhân viên', colleagues[0]!.name);
  await screen.findByLabelText('Hợp lệ');
  loseRequest(navigationBill_QOV);
  await press('ĐIỀU HƯỚNG');
  await screen.findByText(/^Có lỗi xảy ra/);
  // The first attempt has to be over before the button is pressed again.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // Changes the stored order between the two attempts, so the second is sent from a screen that
  // still holds the earlier sender.
  order().senderContactTel = '0908765432';
  await press('ĐIỀU HƯỚNG');
  await screen.findByText(/^Điều hướng thành công/);
  expect(order().handedTo).toBe(colleagues[0]!.code);
});
