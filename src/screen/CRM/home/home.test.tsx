/*
 * Drives the CRM home screen against sandboxed API answers and looks at what the user sees. The
 * cases cover the staff levels per role, figures and meetings that stay after a lost answer,
 * counts that failed, and tasks with or without a screen. Answers have to be set before the screen
 * opens or is returned to, because the requests go out then. The last case renders the header by
 * itself, so it logs in and supplies the safe area without the help of openScreen.
 */
import { people } from '@sandbox/cast';
import { loseAnswers, silence } from '@test/line';
import { currentRoute, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack } from '@test/user';
import { render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { getMeetLeadsByApp } from '@/api/crm/leadActivities';
import { getCountByStatus } from '@/api/crm/leads';
import { getAccountRevenueByApp } from '@/api/crm/salesStaff';
import { CRM_AUTH, CRM_MENU, CRM_USER_DATA_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';
import { HeaderWithPeopleInfoCRM } from './HeaderWithPeopleInfoCRM';

// The levels are listed from the top down, and toEqual compares their order too. A salesperson has
// nobody below, so the list is empty.
test.each([
  ['demo', ['Giám đốc chi nhánh', 'Trưởng phòng kinh doanh', 'Nhân viên kinh doanh']],
  ['contractApprover', ['Trưởng phòng kinh doanh', 'Nhân viên kinh doanh']],
  ['salesperson', []],
] as const)('%s sees the levels %j', async (as, levels) => {
  openScreen('HomeCRM', undefined, { as });
  await press('Nhân viên', 'tab');
  await screen.findByText('Danh sách nhân viên');
  // The pattern takes the branch director or any text that ends in " kinh doanh". It has to be
  // queryAllByText, since getAllByText throws when nothing matches, which is what the salesperson
  // row expects.
  expect(screen.queryAllByText(/^(Giám đốc chi nhánh|.* kinh doanh)$/).map(({ children }) => children[0])).toEqual(
    levels,
  );
});

test('a manager reaches the staff below, and comes back to the first page', async () => {
  openScreen('HomeCRM', undefined, { as: 'salesManager' });
  await press('Nhân viên', 'tab');
  expect(screen.queryByText('Giám đốc chi nhánh')).toBeNull();
  await press(/Nhân viên kinh doanh/);
  await screen.findByText('NV0161 - Đỗ Ngọc Lan');
  pressBack();
  await screen.findByText('Tình hình kinh doanh');
});

test('figures and meetings outlast a return without an answer, and can be asked for again', async () => {
  // Keeps the parameter names of each meetings query, in the order in which the handler got them.
  const asked: string[][] = [];
  sandbox.answer(getMeetLeadsByApp, (query) => {
    asked.push(Object.keys(query));
    return { statusCode: 200, data: { mettings: [{ id: 1, name: 'Gặp chị Tư', description: '' }] } };
  });
  // The amount comes as a string with a fraction: '1234567.4' is shown as 1.234.567.
  sandbox.reply(getAccountRevenueByApp, { statusCode: 200, data: { sale_comission: '1234567.4' } });
  openScreen('HomeCRM');
  await screen.findByText('Gặp chị Tư');
  await screen.findByText('1.234.567');
  await press('Thông báo');

  // The answers must be lost before going back, since the return is what asks again.
  const mend = loseAnswers(getMeetLeadsByApp, getAccountRevenueByApp);
  pressBack();
  await screen.findByRole('button', { name: 'Thử lại' });
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.getByText('Gặp chị Tư')).toBeOnTheScreen();
  expect(screen.getByText('1.234.567')).toBeOnTheScreen();
  // Two queries are expected in all, with different date fields: one goes by fromDateStart and
  // toDateStart, the other by fromDate and toDate.
  expect(asked).toEqual([
    ['fromDateStart', 'toDateStart', 'assignedUserId'],
    ['fromDate', 'toDate', 'assignedUserId'],
  ]);

  // The answers must come through again before the button is pressed. The new amount differs from
  // the kept 1.234.567, so finding 2.000.001 proves that it was asked for anew.
  mend();
  sandbox.reply(getAccountRevenueByApp, { statusCode: 200, data: { sale_comission: 2_000_001 } });
  await press('Thử lại');
  await screen.findByText('2.000.001');
});

test.each([
  ['got no answer', silence],
  ['were refused', () => ({ statusCode: 403, message: 'Không có quyền' })],
])('counts that %s are no zeros', async (_, answer) => {
  // Both rows must end in eight dashes: a count that failed may not look like a count of 0. The
  // revenue is awaited first, so that the dashes are not merely those of a screen still loading.
  sandbox.answer(getCountByStatus, answer);
  openScreen('HomeCRM');
  await screen.findByText('1.504.500');
  expect(screen.getAllByText('-')).toHaveLength(8);
});

// The message of the first task is closed before the second is pressed, and the route name then
// shows that a screen was opened.
test('a task without a screen says so, and another opens its own', async () => {
  openScreen('HomeCRM');
  await press('Tác vụ', 'tab');
  await press(/Hợp đồng sắp hết hạn/);
  await screen.findByText('Tính năng đang được phát triển. Vui lòng quay lại sau');
  await press('Đóng');
  await press(/Kiểm soát nhân viên/);
  expect(currentRoute()?.name).toBe('DetailsControlCRM');
});

test('the header has the buttons that it is given, and logs out without a restart', async () => {
  // The spy replaces the real restart, so the test can go on after logging out and check that it
  // was not called.
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  const search = jest.fn();
  logInAs('salesperson');
  render(
    <SafeAreaProvider>
      <HeaderWithPeopleInfoCRM hasBack buttons={['noti', 'search', 'logout']} count={100} onPressSearch={search} />
    </SafeAreaProvider>,
  );
  // A count of 100 is shown as "99+".
  for (const text of [people.salesperson.name, '99+']) await screen.findByText(text);
  await screen.findByRole('button', { name: 'Quay lại' });
  await press('Tìm kiếm');
  expect(search).toHaveBeenCalled();

  await press('Đăng xuất');
  // The filter keeps the keys that still hold something, so a failure names what logging out left
  // behind.
  expect([CRM_USER_DATA_KEY, CRM_AUTH, CRM_MENU].filter((key) => storage.getString(key))).toEqual([]);
  expect(restart).not.toHaveBeenCalled();
});
