/*
 * Checks the driver's home and its notices: which tiles a role gets, where a link leads, how a
 * problem is ended, and when a vehicle may be offered for a handover. The first tests call the
 * helpers directly, the others open a screen against the sandbox and change its data or its
 * answers.
 */
import { breakLine, silence } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { updateNotificationTMS } from '@/api/transport/driverNotices';
import { getTransportTripProblem, type TripProblemRecord } from '@/api/transport/tripProblems';
import { targetOf } from './deepLink';
import { boxesOf, ROLE_MENUS } from './roleMenus';

test('the administrator reaches every screen of every role, each by one tile', () => {
  const screens = (boxes: ReturnType<typeof boxesOf>) => boxes.flatMap(({ menu }) => menu.map((tile) => tile.screen));
  // The administrator's list keeps its duplicates while the expected one drops them, so a screen
  // with two tiles fails as well as a missing one.
  expect(screens(boxesOf('A')).sort()).toEqual([...new Set(screens(Object.values(ROLE_MENUS)))].sort());
  // A role without a menu gets one box without tiles.
  expect(boxesOf('R009')).toEqual([{ menu: [] }]);
});

// The last part of the link is the id. "trip-inner" leads to its own screen with two parts before
// the id, while "/trip-inner/15" opens the same screen as a bare "15".
test.each([
  ['trip-management/a/88', { screen: 'DetailTrip', id: '88' }],
  ['trip-inner/a/b/77', { screen: 'DetailTripInner', id: '77' }],
  ['/trip-inner/15', { screen: 'DetailsDriverV2', id: '15' }],
  ['15', { screen: 'DetailsDriverV2', id: '15' }],
  ['trip-inner/', undefined],
  [undefined, undefined],
])('the link %s', (link, target) => expect(targetOf(link)).toEqual(target));

test('a problem is ended from the home, with the whole minutes that it took', async () => {
  const { problem } = sandbox.data.transport.trips[0]!;
  // 90 seconds ago, so a quick run gives one whole minute: 90 / 60 = 1.5, rounded down.
  const start = Date.now() - 90_000;
  problem.push({ id: 9, status: 'O', start_at: new Date(start).toISOString() });
  openScreen('MainTabDriver', undefined, { as: 'driver' });

  await press(/Kết thúc sự cố/);
  await press('Đồng ý');
  await screen.findByText('Kết thúc sự cố thành công');
  const { status, end_at, total_time } = problem[0] as TripProblemRecord & { end_at: number };
  // Reckoned from the stored end, so the time that the test itself takes does not matter.
  expect([status, total_time]).toEqual(['C', Math.floor((end_at - start) / 60_000)]);
  expect(screen.queryByRole('button', { name: /^ ?Kết thúc sự cố$/ })).toBeNull();
});

test('a problem that was ended on another phone keeps the time of its end', async () => {
  const { problem } = sandbox.data.transport.trips[0]!;
  const start = Date.now() - 3_600_000;
  problem.push({ id: 9, status: 'O', start_at: new Date(start).toISOString() });
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Kết thúc sự cố/);
  // Ended ten minutes after the start, 600,000 ms, though the start was an hour ago. An end sent
  // from this phone would replace the 10 with about 60.
  const ending = { status: 'C', end_at: start + 600_000, total_time: 10 };
  // Comes after the button was pressed, so this phone still shows the problem as open.
  Object.assign(problem[0]!, ending);
  await press('Đồng ý');
  await screen.findByText('Kết thúc sự cố thành công');
  expect(problem).toMatchObject([ending]);
});

test('a problem is ended also while nobody says whether it was before', async () => {
  const { problem } = sandbox.data.transport.trips[0]!;
  problem.push({ id: 9, status: 'O', start_at: new Date().toISOString() });
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Kết thúc sự cố/);
  let answer = () => {};
  // The question stays open until `answer` is called, so ending the problem has to go on without a
  // reply.
  sandbox.answer(getTransportTripProblem, () => new Promise((tell) => (answer = () => tell(silence()))));
  await press('Đồng ý');
  // The wait is longer than usual, and the limit of the whole test, 20 seconds, leaves room for
  // it.
  await waitFor(() => expect(problem).toMatchObject([{ status: 'C' }]), { timeout: 15_000 });
  // Settles the request that was held back.
  answer();
}, 20_000);

test('a vehicle whose handover may be waiting is not offered for another one', async () => {
  // Breaks just the requests that look up handovers by their sender; the rest of the home still
  // loads.
  const mend = breakLine((request) => request.url.includes('from_user_id') && 'request');
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  // The vehicle's block is there, so the missing button is a decision and not a slow load.
  await screen.findByRole('button', { name: /Chi tiết xe/ });
  expect(screen.queryByRole('button', { name: /Bàn giao xe/ })).toBeNull();
  mend();
  await press('Thử lại');
  await screen.findByRole('button', { name: /Bàn giao xe/ });
});

test('a notice that cannot be marked as read opens nothing', async () => {
  sandbox.reply(updateNotificationTMS, { success: false, message: 'Không thể cập nhật' });
  openScreen('NotificationsDriver', undefined, { as: 'driver' });
  await press(/Chưa đọc: .*CX250001/);
  await screen.findByText('Không thể cập nhật');
  // The refused update keeps the user on the list, although the notice has a link.
  expect(currentRoute()?.name).toBe('NotificationsDriver');
});

test('a notice without a link is only marked as read', async () => {
  sandbox.data.transport.notices[0]!.deeplink = '';
  openScreen('NotificationsDriver', undefined, { as: 'driver' });
  await press(/Chưa đọc: .*CX250001/);
  // The label for an unread notice disappears, which shows that the update went through.
  await waitFor(() => expect(screen.queryByLabelText(/Chưa đọc: .*CX250001/)).toBeNull());
  expect(currentRoute()?.name).toBe('NotificationsDriver');
});
