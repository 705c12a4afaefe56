/*
 * Drives the ticket screens over the sandbox's stored tickets and compares what is shown with what
 * is stored. The table given to testChanges describes four changes, each with a way to open its
 * screen, send it and look up the stored record. The tests after it alter the stored record while
 * a screen is open, then press the confirming button and check whether the news is shown first.
 * The order is what counts there: the alteration has to come after the screen has read the ticket
 * and before the last press.
 */
import { ticketOf } from '@sandbox/Ticket/tickets';
import { testChanges } from '@test/changes';
import { letPass, watchVisits } from '@test/clock';
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { sysnERP } from '@/api/tickets/ticketDetails';
import { handleStatusTask } from '@/api/tickets/tasks';
import { approveTicket, linesOf, updateTicket, type TicketOf } from '@/api/tickets/tickets';
import type { PaymentValues } from '@/api/tickets/ticketValues';
import { commonFailure } from '@/utils/messages';

/**
 * Looks the ticket up at each call. Tests write into the result to play a change made elsewhere,
 * so it has to be the sandbox's own record and not a copy.
 */
const stored = (id: number) => ticketOf(sandbox.data.tickets, id)!;

/**
 * Waiting for the summary keeps the first press from coming before the ticket is loaded.
 * findByText fails on several matches, so the summary has to stand on the screen once.
 */
async function openTicket(id: number, as?: 'director' | 'accountant') {
  openScreen('DetailedTicket', { id, monitorType: 2 }, { as });
  await screen.findByText(stored(id).summary!);
}

testChanges({
  'approval of a payment': {
    change: approveTicket,
    // A function, so that the record is looked up when it is needed and not while the table is
    // built. A payment keeps its values in an array, of which the first entry counts here.
    stored: () => (stored(1005) as TicketOf<'payment'>).include!.ticket_values![0]!,
    open: async () => {
      await openTicket(1005);
      await press('Duyệt');
    },
    send: () => press('Duyệt'),
    success: 'Danh sách Ticket',
    becomes: {},
    standing: { pm_price: 145_500_000 },
  },
  'account that is granted': {
    change: updateTicket,
    // The last line of the ticket is the one that goes from isApproved false to true, with its
    // note unchanged.
    stored: () => linesOf(stored(1012) as TicketOf<'accounts'>).at(-1)!,
    open: async () => {
      await openTicket(1012);
      await press('Đồng ý');
    },
    send: () => press('Đồng ý'),
    success: 'Cập nhật thành công',
    becomes: { isApproved: true },
    same: { noteItem: 'Chỉ xem' },
    standing: { isApproved: false },
  },
  'transfer to the ERP': {
    change: sysnERP,
    isMade: true,
    stored: () => (stored(1006) as TicketOf<'payment'>).include!.ticket_values![0]!,
    open: () => openTicket(1006, 'accountant'),
    // The presses run one after the other, since each one brings up the button that the next one
    // needs.
    send: async () => {
      for (const name of ['Tùy chọn', 'Đồng bộ ERP', 'Đồng bộ']) await press(name);
    },
    success: 'Đồng bộ ERP thành công',
    becomes: {},
    standing: { pm_price: 145_500_000 },
  },
  'status of a task': {
    change: handleStatusTask,
    stored: () => sandbox.data.tickets.tasks[0]!,
    open: async () => {
      openScreen('DetailedTask', { id: 501 });
      await press('Hoãn');
    },
    send: () => press('Hoãn'),
    success: 'Cập nhật thành công',
    becomes: { status_id: 4 },
    standing: { status_id: 3 },
  },
});

test('whoever edits the approvers does not take back an approval that was given meanwhile', async () => {
  const { include } = stored(1001);
  // Reads ticket_approval anew at each call, so a list that is replaced inside the same include is
  // seen as well.
  const statuses = () => include.ticket_approval.map(({ is_approved }) => is_approved);
  const before = statuses();
  await openTicket(1001, 'director');
  await press('Tùy chọn');
  await press('Chỉnh sửa người duyệt');
  await press('Xóa Nguyễn Văn Demo');
  await press('Đồng ý');
  const [, , third] = include.ticket_approval;
  // The third approval is given after the director's edit was made but before it is sent, so the
  // edit rests on an outdated list.
  third!.is_approved = 1;
  await press('Hoàn tất');
  await screen.findByText(new RegExp(`Đã duyệt: .* → .*${third!.user_info.full_name}`));
  // The first press has stored nothing: the list still has its old length, and the only difference
  // is the 1 set above.
  expect(statuses()).toEqual([before[0], before[1], 1, ...before.slice(3)]);

  // A second press counts only once the first has ended, and the spinner's absence shows that.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  // The same edit now goes through. The removed approver is gone, and the approval given meanwhile
  // is still among the ones.
  expect(statuses()).toEqual([1, 1, 0]);
  expect(include.ticket_approval.map(({ user_info }) => user_info.full_name)).not.toContain('Nguyễn Văn Demo');
});

test('a compensation is not approved unread when an employee is to pay more for it', async () => {
  const { include } = stored(1007) as unknown as TicketOf<'compensation'>;
  await openTicket(1007);
  await press('Duyệt');
  // The fine rises between the question and its confirmation. The second press has to show the new
  // 9,000,000 instead of approving, so an approval at 0 remains.
  include!.ticket_values!.CaseFineInfo![0]!.fineAmount = 9_000_000;
  await press('Duyệt');
  await screen.findByText(/→ .*9,000,000/);
  expect(stored(1007).include.ticket_approval.map(({ is_approved }) => is_approved)).toContain(0);
});

// Each row alters one thing. The second cuts four papers to one and reads "4 → 1". The third keeps
// four papers but other ones, so no count can tell the difference and a general message has to.
test.each<[string, Partial<PaymentValues>, RegExp]>([
  ['goes to another account', { pm_ck_name: 'NGUYEN VAN KHAC' }, /→ NGUYEN VAN KHAC/],
  ['has fewer papers', { pm_attach: { list_imgs: ['1.jpg'] } }, /đính kèm: 4 → 1/],
  ['rests on other papers', { pm_attach: { list_imgs: ['1.jpg', '2.jpg', '3.jpg', '4.jpg'] } }, /Dữ liệu vừa thay đổi/],
])('a payment that now %s is not approved unread', async (_, change, news) => {
  const { include } = stored(1005) as unknown as TicketOf<'payment'>;
  await openTicket(1005);
  await press('Duyệt');
  // Object.assign replaces pm_attach as a whole, so its old list of images does not survive beside
  // the new one.
  Object.assign(include!.ticket_values![0]!, change);
  await press('Duyệt');
  await screen.findByText(news);
  expect(stored(1005).include.ticket_approval.map(({ is_approved }) => is_approved)).toContain(0);
});

// The counterpart of the tests above: ticket_status moves from 02 to 05 between question and
// confirmation, and yet the approval goes through and leads back to the list.
test('a deduction is approved although the step before has just changed the status of its sheet', async () => {
  const { include } = stored(1011) as unknown as TicketOf<'deduction'>;
  include!.ticket_values!.ticket_status = '02';
  await openTicket(1011);
  await press('Duyệt');
  include!.ticket_values!.ticket_status = '05';
  await press('Duyệt');
  await screen.findByText('Danh sách Ticket');
});

test('an amount that was raised after a lost approval is not approved unread', async () => {
  const { include } = stored(1005) as unknown as TicketOf<'payment'>;
  await openTicket(1005);
  await press('Duyệt');
  // The request never arrives and the line stays down until mendLine is called, so nothing is
  // approved by this attempt.
  const mendLine = loseRequest(approveTicket, { staysDown: true });
  await press('Duyệt');
  await screen.findByText(commonFailure);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  mendLine();
  // The amount rises only after the failure. The repeated press must not rely on what was compared
  // before the first attempt; it has to show the new amount.
  include!.ticket_values![0]!.pm_price = 145_500_000;
  await press('Duyệt');
  await screen.findByText(/→ 145,500,000/);
  expect(stored(1005).include.ticket_approval.map(({ is_approved }) => is_approved)).toContain(0);
});

test('an amount that is raised while its approval is asked about, and the phone sleeps, is not approved unread', async () => {
  const { include } = stored(1005) as unknown as TicketOf<'payment'>;
  const wake = watchVisits();
  await openTicket(1005);
  await press('Duyệt');
  include!.ticket_values![0]!.pm_price = 145_500_000;
  // Time passes and the app wakes while the question is still open, which makes the page behind it
  // load the raised amount.
  letPass(2);
  wake();
  jest.useRealTimers();
  // The page lies behind the open question, so hidden elements are searched too. That the page has
  // the new amount does not count as having been asked about it: the next press still has to show
  // the difference.
  await screen.findByText(/145,500,000/, { includeHiddenElements: true });
  await press('Duyệt');
  await screen.findByText(/→ 145,500,000/);
  expect(stored(1005).include.ticket_approval.map(({ is_approved }) => is_approved)).toContain(0);
});
