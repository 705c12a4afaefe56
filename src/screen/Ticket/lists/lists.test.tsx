/*
 * Tests the lists of tickets and of notices, the filter form, and the way to the login when the
 * session is missing. The tests drive real screens against a sandbox, which can record the queries
 * sent or answer in the service's place. Before checking that a text is gone, they wait for a sign
 * that the screen has moved on, since the check would otherwise prove little.
 */
import { currentRoute, inFront, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { getNotificationTicket } from '@/api/tickets/ticketNotices';
import { getTicketsList } from '@/api/tickets/tickets';
import { App } from '@/app/App';
import { TICKET_USER_DATA_KEY } from '@/constants/storageKeys';
import { stateAt } from '@/navigation/stateAt';
import { forget } from '@/platform/keyValue';
import { logout } from '@/store/logout';

const waiting = 'Tuyển nhân sự cho mùa cao điểm';

test('a filter is paged by 10, and a search drops it', async () => {
  // Gathers the queries in order: 0 is the first load, 1 the filter and 2 the search.
  const asked: object[] = [];
  sandbox.listen(getTicketsList, (query) => asked.push(query));
  openScreen('MainTabTicket');
  await screen.findByText(waiting);

  await press('Bộ lọc');
  await pick('Loại đề nghị', 'Mua sắm');
  await press('Lọc');
  await screen.findByText('Mua máy quét và xe nâng cho kho');
  expect(screen.queryByText(waiting)).toBeNull();
  expect(asked.at(-1)).toMatchObject({ page: 1, limit: 10, monitor_type: 2, ticket_type_id: 2 });

  await press('Tìm kiếm');
  await fill('Tìm theo từ khóa', 'cao điểm');
  await screen.findByText(waiting);
  // An exact match on the rest proves two things: the search sent one request, and
  // `ticket_type_id` is gone while the limit is back from 10 to 20.
  expect(asked.slice(2)).toEqual([{ page: 1, limit: 20, monitor_type: 2, q: 'cao điểm' }]);
});

test('tickets that wait for approval do not stay under a tab that fails to load', async () => {
  openScreen('MainTabTicket');
  await screen.findByText(waiting);
  // The failing answer is set only after the first tab has loaded, so that there are rows that
  // could wrongly stay.
  sandbox.answer(getTicketsList, () => new Response('', { status: 502 }));
  await press('Quản lý', 'tab');
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText(waiting)).toBeNull();
});

test('typing does not open the calendar of an own range, and a reset keeps only the tab', async () => {
  const onFilter = jest.fn();
  // The period '7' is the user's own range, so the form opens with the calendar up. `status_id`
  // has no `status_filter` beside it, which shows that the form does not pass on an id without its
  // choice.
  const ticketListParams = { monitor_type: 3, limit: 20, status_id: 2, dateOptionValue: '7' };
  openScreen('TicketFilter', { ticketListParams, onFilter });
  await screen.findByText('Chọn thời gian');
  await press('Quay lại');
  await type('Nội dung tìm kiếm', 'kho');
  await waitFor(() => expect(screen.queryByText('Chọn thời gian')).toBeNull());

  await press('Đặt lại');
  await press('Lọc');
  // The limit of 20 has become 10 and the period is gone. `toEqual` ignores keys that are
  // undefined, which is how `applied` leaves fields without a choice.
  expect(onFilter.mock.calls).toEqual([[{ page: 1, limit: 10, monitor_type: 3 }]]);
});

test('a notice with unreadable data is listed, is marked as read, and opens its ticket to be read only', async () => {
  // A lone '{' is not valid JSON, and 'UPDATE' is not 'APPROVE', so the ticket has to open with
  // `monitorType` 1.
  const notice = { id: 7, ref_id: 1004, type: 'UPDATE', read: 0, content: 'Có cập nhật', data: '{' };
  sandbox.answer(getNotificationTicket, () => ({ success: true, data: [notice] }));
  openScreen('NotiTicket');
  await press(/Có cập nhật/);
  expect(currentRoute()).toMatchObject({ name: 'DetailedTicket', params: { id: 1004, monitorType: 1 } });
  // Opening the ticket does not wait for the update, so the mark may arrive after the route has
  // changed.
  await waitFor(() => expect([...sandbox.data.tickets.notices.read]).toEqual(['NV0123 7']));
});

const expired = 'Phiên đăng nhập đã hết hạn, vui lòng đăng nhập lại';

test.each(['Ticket', 'HRM'] as const)('without a stored user, the tabs in %s lead to the login', async (subApp) => {
  logInAs();
  // Has to follow `logInAs`, so that the user is missing although the login has been set up.
  forget([TICKET_USER_DATA_KEY]);
  render(<App start={stateAt(subApp, 'MainTabTicket')} />);
  await screen.findByText(expired);
  await waitFor(() => expect(inFront()).toBe('LoginTicket'));
});

test('a logout is not called an expired session', async () => {
  openScreen('MainTabTicket');
  await screen.findByRole('button', { name: /#1001/ });
  act(() => logout('Ticket'));
  // Leaving the login and coming back gives the message a second chance to appear, which it must
  // not take.
  await press('Quên mật khẩu?', 'link');
  await press('Quay lại');
  await screen.findByTestId('UserCode');
  await act(() => new Promise((resume) => setTimeout(resume))); // the message would be the next thing to happen
  expect(screen.queryByText(expired)).toBeNull();
});
