/*
 * Opens two real screens against a sandboxed service to check that a failed load offers another
 * try, and that only an answered one says the list is empty. Each case fails first, then is
 * answered and retried on the same screen.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { getTicketsListCs } from '@/api/tickets/supportRequests';
import { getVehicleStatus } from '@/api/transport/fleetStatus';

const refuse = () => Response.json({ message: 'Sai yêu cầu' }, { status: 400 });

test.each([
  ['TicketCS', {}, () => sandbox.answer(getTicketsListCs, refuse), 'Không có yêu cầu hỗ trợ'],
  ['ListXe', { type: 1 }, () => sandbox.answer(getVehicleStatus, refuse), 'Không tìm thấy chuyến xe'],
] as const)('%s: a list whose request failed is not empty', async (route, params, fail, empty) => {
  fail();
  openScreen(route, params);
  // The button shows that the load has failed. Before that the empty text would be missing anyway,
  // and the next check would prove nothing.
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText(empty)).toBeNull();

  // Both services get an answer, whichever screen is open, so the table need not name one for
  // each.
  sandbox.reply(getTicketsListCs, { success: true, data: [] });
  sandbox.reply(getVehicleStatus, { success: true, data: { data: [], page: { total: 0 } } });
  await press('Thử lại');
  await screen.findByText(empty);
});
