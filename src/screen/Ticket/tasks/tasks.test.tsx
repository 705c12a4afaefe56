/*
 * Checks the allowed moves and the completion rate as plain functions, then drives the task
 * screens as a user would. `sandbox.answer` sets what an API call returns, and several answers
 * also record or count the requests. That shows when a screen asks again and when it uses what it
 * has.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getCalendarTasks, getGeneralStaticTask, getTaskList, handleStatusTask } from '@/api/tickets/tasks';
import { movesFrom } from './moves';
import { completion } from './overview';

// Status 5 leads to 2 alone. From 4 each target but 4 itself is open, while 6, the unknown 7 and a
// missing status lead nowhere.
test.each([
  [2, [1, 3, 4, 6]],
  [5, [2]],
  [6, []],
  [4, [1, 2, 3, 6]],
  [7, []],
  [undefined, []],
])('a task in status %s can be moved to %j', (status, targets) => {
  expect(movesFrom(status).map(({ target }) => target)).toEqual(targets);
});

// Without counts the sum is 0 * 100 / 1 = 0. With 2 of 3 it is 66.67, cut to 66.
test.each([
  [{}, 0],
  [{ total: 3, total_complete: 2 }, 66],
])('%j is %d per cent done', (counts, percent) => expect(completion(counts)).toBe(percent));

test('a task that is finished leaves the list of its tile, and the dashboard counts anew', async () => {
  const task = sandbox.data.tickets.tasks[0]!;
  // Read anew for each request, so the answers below change as soon as the task's status does.
  const isNew = () => task.status_id === 1;
  const asked: object[] = [];
  sandbox.answer(getGeneralStaticTask, () => ({ success: true, data: { total: 1, total_complete: isNew() ? 0 : 1 } }));
  // `push` returns the new length, which is at least 1, so this records the query and reports
  // success in one go.
  sandbox.answer(getTaskList, (query) => ({ success: !!asked.push(query), data: isNew() ? [task] : [] }));
  sandbox.answer(getCalendarTasks, () => ({ success: true, data: {} }));

  openScreen('MainTabTicket', { screen: 'DashboardTask' });
  await press(/^Mới/);
  await press(/#CV501/);
  // An array in `toMatchObject` must have the same length, so exactly one request has gone out by
  // now.
  expect(asked).toMatchObject([{ page: 1, limit: 20, status_id: 1, from_to_by: 'created_at', dateOptionValue: '4' }]);
  await screen.findByText('Người kiểm duyệt:');
  // The first press opens the question, and the second, on a button of the same name, confirms it.
  await press('Hoàn tất');
  await screen.findByText('Bạn có chắc muốn hoàn tất công việc này?');
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');

  await press('Quay lại');
  await screen.findByText('Không tìm thấy công việc');
  await press('Quay lại');
  // One of one task is complete now: 1 * 100 / 1.
  await screen.findByText('100 %');
});

test('a refused change of status leaves the question open', async () => {
  sandbox.answer(handleStatusTask, () => ({ success: false, message: 'Không có quyền' }));
  openScreen('DetailedTask', { id: 501 });
  await press('Hoãn');
  await press('Hoãn');
  await screen.findByText('Không có quyền');
  expect(screen.getByText('Bạn có chắc muốn hoãn công việc này?')).toBeVisible();
});

test.each([
  ['TaskList', 'Nội dung'],
  ['MainTabTicket', 'Nội dung tìm kiếm'],
] as const)('on %s, filter and search bar show the keyword that counts', async (route, keyword) => {
  openScreen(route);
  await press('Tìm kiếm');
  await type('Tìm theo từ khóa', 'xe');
  // The filter opens while 'xe' stands in the bar, and must take it over. The keyword changed in
  // the form must then come back to the bar.
  await press('Bộ lọc');
  expect(await screen.findByLabelText(keyword)).toHaveDisplayValue('xe');
  await type(keyword, 'xe nâng');
  await press('Lọc');
  await waitFor(() => expect(screen.getByLabelText('Tìm theo từ khóa')).toHaveDisplayValue('xe nâng'));
});

test('the agenda asks for a month once, and again for one that failed', async () => {
  let asked = 0;
  // The second request fails. The id is the number of the request, so '#CV3' proves that the third
  // one filled the screen.
  sandbox.answer(getCalendarTasks, () =>
    ++asked === 2 ? { success: false, message: 'Đang bận' } : { success: true, data: { '07': [{ id: asked }] } },
  );
  openScreen('MainTabTicket', { screen: 'DashboardTask' });
  await screen.findByRole('button', { name: /, 7 Tháng.*1 công việc/ });
  await press('Tháng sau');
  await screen.findByText('Đang bận');
  await press('Tháng trước');
  await press('Tháng sau');
  await waitFor(() => expect(screen.getByText('#CV3')).toBeVisible());
  // First month, failed month, failed month again: going back to the first month has asked
  // nothing.
  expect(asked).toBe(3);
});

test('the agenda leaves out what is no task', async () => {
  // Day 7 keeps one task of its two entries, and day 8 holds a text instead of a list, so it
  // counts as empty.
  sandbox.answer(getCalendarTasks, () => Response.json({ success: true, data: { 7: [null, { id: 1 }], 8: 'none' } }));
  openScreen('MainTabTicket', { screen: 'DashboardTask' });
  await screen.findByRole('button', { name: /, 7 Tháng.*1 công việc/ });
  expect(screen.queryByRole('button', { name: /, 8 Tháng.*công việc/ })).toBeNull();
});
