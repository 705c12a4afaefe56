/*
 * Opens the tab of tiles under several logins and checks where a press leads: to the tile's screen
 * with the right params, or to a refusal that leaves the user on the tab. The rights to the asset
 * tiles also depend on an answer of the service, so both tests allow for its delay.
 */
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { fetchEmpInventory } from '@/api/tickets/assets';
import { queries } from '@/components/data/queries';

const refusal = 'Bạn không có quyền truy cập vào chức năng này!';
const fees = 'Bảng kê phí trả xa (Điều độ)';

test.each([
  ['dispatcher', fees, { name: 'BangkePhiTraXa', params: { params: { partnerTPVH: false } } }],
  ['manager', fees, { name: 'BangkePhiTraXa', params: { params: { partnerTPVH: true } } }],
  ['demo', 'Khai báo tài sản', { name: 'CreateAsset' }],
  ['demo', 'Kiểm kê tài sản', { name: 'ControlAsset' }],
  ['courier', 'Danh sách đơn nhận trả xa', { name: 'ListBillEmp' }],
] as const)('the %s may open "%s"', async (as, tile, route) => {
  openScreen('MainTabQov', { screen: 'Noti' }, { as });
  await screen.findByText(tile);
  // A right may come with the service's answer.
  await waitFor(async () => {
    // `waitFor` runs this again until it passes. The tile is pressed only while the route is not
    // yet reached, so a retry does not open the screen twice.
    if (currentRoute()?.name !== route.name) await press(tile);
    expect(currentRoute()).toMatchObject(route);
  });
});

test.each([
  ['courier', fees, true],
  ['courier', 'Khai báo tài sản', true],
  ['courier', 'Kiểm kê tài sản', true],
  ['demo', 'Khai báo tài sản', false],
  ['demo', 'Kiểm kê tài sản', false],
] as const)('the %s is refused "%s" (the asset service agrees to answer: %s)', async (as, tile, success) => {
  // The list names only NV0123, so the courier is refused even though the service succeeds.
  const answer = jest.fn(() => ({ success, data: [{ user_id: 'NV0123' }] }));
  sandbox.answer(fetchEmpInventory, answer);
  openScreen('MainTabQov', { screen: 'Noti' }, { as });
  await waitFor(() => expect(answer).toHaveBeenCalled());
  // A press before the answer is in would be refused for lack of an answer, and the test would
  // pass without checking the right.
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  await press(tile);
  await screen.findByText(refusal);
  expect(currentRoute()?.name).toBe('Noti');
});
