/*
 * Tests the lists at two levels. A table first checks the request that each list makes of its
 * params and choices, without a screen and on a fixed day. The rest opens screens and checks which
 * requests are made, and when: after typing, searching, returning, a refusal and a change of day.
 */
import { setClock, watchVisits } from '@test/clock';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getLeadsByApp } from '@/api/crm/leads';
import { sentOf, type Choices, type ListParams } from './filter';
import { companies, contractEndText, leads, pendingContracts, referrals, refusedContracts } from './lists';

describe('what a list asks for', () => {
  // The 31st of March is chosen with care: February has no such day, so a month back must end on
  // the 28th.
  beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 2, 31, 9) }));
  afterEach(() => void jest.useRealTimers());

  const lists = { companies, leads, pendingContracts, referrals, refusedContracts };
  const month = { updateFromDate: '2026-02-28', updateToDate: '2026-03-31' };
  const contracts = { type: 2, isNotAll: true, order_by: 'updated_at' };
  const open = ['New', 'In Process', 'IsSync', 'Waiting', 'CustomerReject'];

  // Each case holds the list, what it is opened with, what the user chose and the request
  // expected. An empty name and province_id must vanish. A status of undefined stands for one that
  // was cleared, which shows in the blank before the comma.
  test.each<[keyof typeof lists, ListParams, Choices, object]>([
    ['leads', {}, {}, { type: 2, status: open, isShowWaiting: 0, ...month }],
    [
      'leads',
      { status: 'Waiting', status_name: 'Chờ duyệt', isNotTime: true, assignedUserId: 7 },
      { last_name: '' },
      { type: 2, status: 'Waiting', isShowWaiting: 1, assignedUserId: 7 },
    ],
    [
      'referrals',
      {},
      { primary_address_city: 4, province_id: '11' },
      { status: ['New', 'Draf'], utm_source: 'APP_ORVI', primary_address_city: 4 },
    ],
    ['pendingContracts', {}, {}, { ...contracts, status: 'IsSync, Waiting', isAccountId: false, ...month }],
    [
      'pendingContracts',
      { isControl: true },
      { status: undefined },
      { ...contracts, status: 'IsSync , Waiting', isAccountId: false },
    ],
    ['refusedContracts', {}, {}, { ...contracts, status: 'Reject' }],
    ['companies', { assignedUserId: 7, isNotTime: true }, { status: '0' }, { assignedUserId: 7, status: '0' }],
  ])('%s, opened with %j, after choosing %j', (name, params, chosen, query) => {
    const list = lists[name];
    // Lays the choices over the first filter as the screen does. toStrictEqual also objects to
    // keys that are left with undefined, so sentOf must really have removed them.
    expect(sentOf(list.query({ ...list.first(params), ...chosen }, params))).toStrictEqual(query);
  });
});

test('a contract of a leap day ends on the last of February', () => {
  // Twelve months after 29 February 2024 there is no such day, and the date falls back to the
  // 28th.
  expect(contractEndText({ id: 1, created_at: '2024-02-29 10:00:00' })).toBe('28/02/2025');
  expect(contractEndText({ id: 1 })).toBe('-');
});

test('a further page belongs to the filter that was applied, and a return drops that', async () => {
  const asked: string[] = [];
  sandbox.answer(getLeadsByApp, ({ page, last_name = '' }) => {
    asked.push(`${page}${last_name}`);
    // The name repeats the page and the filter of its request, so the test can wait for one
    // particular answer.
    const lead = { id: 501, last_name: `Trang ${page}${last_name}` };
    return { statusCode: 200, data: { leads: [lead], paging: { lastPage: 2 } } };
  });
  openScreen('ReferredCustomers');
  await screen.findByText('Trang 1');

  await press('Lọc');
  await type('Tên khách hàng', 'Lan');
  // Closes the sheet without searching. The next page is then asked for as '2', not '2Lan'.
  await press('Quay lại');
  fireEvent(screen.getByText('Trang 1'), 'endReached');
  await screen.findByText('Trang 2');

  await press('Lọc');
  // 'Lan' is not typed again: the draft has outlasted the closed sheet.
  await press('Tìm kiếm');
  await press('Xem thêm Trang 1Lan');
  await screen.findByText('Địa chỉ công ty');
  pressBack();
  // First page, further page, search, and the plain first page again after the return has dropped
  // the filter.
  await waitFor(() => expect(asked).toEqual(['1', '2', '1Lan', '1']));
});

test('a search that is refused leaves the rows', async () => {
  const { last_name } = sandbox.data.crm.leads[0]!;
  openScreen('PotentialCustomers');
  await screen.findByText(last_name!);

  sandbox.reply(getLeadsByApp, { statusCode: 400, message: 'Sai số điện thoại' });
  await press('Lọc');
  await type('SĐT khách hàng', '09');
  await press('Tìm kiếm');
  await screen.findByText('Sai số điện thoại');
  // The message of the refusal appears along with the earlier rows, not in their place.
  expect(screen.getByText(last_name!)).toBeVisible();
});

test('a list that was left open overnight asks up to today', async () => {
  setClock('2026-03-01T22:00');
  const comeBack = watchVisits();
  const asked: unknown[] = [];
  sandbox.listen(getLeadsByApp, ({ updateToDate }) => void asked.push(updateToDate));
  openScreen('PotentialCustomers');
  await waitFor(() => expect(asked).toEqual(['2026-03-01']));
  setClock('2026-03-02T08:00');
  // Plays the return of the user, ten hours later and on the next day; the list must then ask with
  // the new end date.
  comeBack();
  await waitFor(() => expect(asked.at(-1)).toBe('2026-03-02'));
  jest.useRealTimers();
});
