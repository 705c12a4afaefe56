/*
 * Changes the sandbox's data behind an open screen, then acts on what the screen still shows. Both
 * tests expect the refusal to be told and the outdated entry to go.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';

// A colleague was quicker: what the user goes on seeing is what is left to do.

test('a vehicle whose handover was called off meanwhile leaves the home with the refusal', async () => {
  openScreen('MainTabDriver', undefined, { as: 'coordinator' });
  await screen.findByText('Xe chờ nhận');
  // Only after the vehicle is on the screen, or it would load the new status at once.
  for (const handover of sandbox.data.transport.handovers) handover.status = 'H';
  await press('Đồng ý');
  await press('Đồng ý');
  await screen.findByText('Lệnh bàn giao đã được xử lý');
  await waitFor(() => expect(screen.queryByText('Xe chờ nhận')).toBeNull());
});

test('of several orders the one that somebody else has booked is named, and is no longer chosen', async () => {
  const { orders } = sandbox.data.express;
  openScreen('WaitingBook');
  await press('Chọn Mỹ phẩm Hương Sen');
  // Counted before `taken` changes, so it still includes that order: 6 waiting must become 5.
  const waiting = orders.filter(({ stage }) => stage === 'waiting').length;
  const taken = orders[5]!;
  taken.stage = 'booked';
  await press(/^Book \(\d\)/);
  await press('Đồng ý');
  await screen.findByText(new RegExp(`nhân viên khác book ${taken.do_code}$`));
  await screen.findByText(`Tổng đơn: ${waiting - 1}`);
});
