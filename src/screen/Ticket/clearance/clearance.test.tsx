/*
 * Plays the clearance of a resignation ticket through its screen, from approval and handover to
 * the follow-ups: closing accounts, setting the ticket's status and sending mail. Most of it
 * concerns what goes wrong in between: other departments storing at the same moment, requests or
 * answers that get lost, and amounts that change before they are confirmed. Each test opens the
 * page on a copy of a stored ticket, changes the sandbox or its line, approves in two presses and
 * then looks at the stored sections.
 */
import { ticketOf } from '@sandbox/Ticket/tickets';
import { breakLine, isOf, loseAnswer, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getDebtFromERPAPI } from '@/api/courier/staff';
import {
  getCurrentAppAPI,
  getInventoryAssetAPI,
  onChangeStatusIicketAPI,
  onSendMailAPI,
  unActiveStatusAppAPI,
} from '@/api/tickets/clearances';
import { getDetailedTicket, updateTicket, type TicketOf } from '@/api/tickets/tickets';
import { navigate } from '@/navigation/ref';
import { commonFailure } from '@/utils/messages';
import { assignmentsOf, boxes, sectionOf, valuesOf } from './sections';
import { onItsWay } from './useClearance';

// This value is shared by the whole module, and one test below raises it, so it is set back before
// each test. The void keeps the hook from returning a number.
beforeEach(() => void (onItsWay.lasting = 0));

const stored = (id = 1009) => ticketOf(sandbox.data.tickets, id) as TicketOf<'resignation'>;
/**
 * Finds the section anew at each call, so it also sees values that an update has replaced. Tests
 * write into it to play another department.
 */
const section = (key: string) => sectionOf(valuesOf(stored()), key);

/**
 * The page gets a deep copy. With the stored object itself, a change made behind the page's back
 * would show up in its route params, and the tests would prove nothing.
 */
function open(departmentType: string, as: 'demo' | 'hrOfficer' | 'director' = 'demo', id = 1009) {
  openScreen(
    'AdditionalResignationInfo',
    { ticketData: JSON.parse(JSON.stringify(stored(id))), departmentType },
    { as },
  );
}

const idle = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

/** What is owed has come. */
const ready = () => waitFor(() => expect(screen.getAllByRole('button', { name: 'Duyệt' }).at(-1)).toBeEnabled());

/**
 * The first press asks and the second confirms. Waiting for the question in between keeps the
 * second press from hitting the section's button again.
 */
async function approve() {
  await ready();
  await press('Duyệt');
  await screen.findByText('Bạn muốn Duyệt nội dung này?');
  await press('Duyệt');
}

test('an approval keeps what another department has approved meanwhile', async () => {
  open('cs');
  await type('Giá trị', '1,500,000');
  // IT approves after the page took its copy, so sending that copy back as it is would undo IT's
  // approval.
  section('it').isApproved = true;
  await approve();
  await screen.findByText('Đã duyệt');
  // The amount is typed with commas and stored without them: '1,500,000' becomes '1500000'.
  expect(section('cs')).toMatchObject({ value: '1500000', isApproved: true, isDelay: false });
  expect(section('it').isApproved).toBe(true);
  // Once approved, the section is no longer among the ticket's assignments.
  expect(assignmentsOf(stored()).some((entry) => 'cs' in entry)).toBe(false);
});

test('an approval outlives that of another department at the same moment', async () => {
  open('cs');
  await type('Giá trị', '1,500,000');
  // This is the other department's view of the ticket, taken before cs is approved. Storing it
  // later therefore wipes out the cs approval.
  const { include } = JSON.parse(JSON.stringify(stored())) as TicketOf<'resignation'>;
  sectionOf(include!.ticket_values![0], 'it').isApproved = true;
  const { fetch } = sandbox;
  sandbox.fetch = async (request) => {
    const reply = await fetch(request);
    if (isOf(updateTicket, request)) {
      // The normal fetch is put back at once, so only the first update is overwritten and the
      // repeated one can last.
      sandbox.fetch = fetch;
      setTimeout(() => Object.assign(stored().include!, include), 300);
    }
    return reply;
  };
  // The 600 outlasts the 300 after which the other store lands, so the page looks again when its
  // approval is already gone and has to approve once more.
  onItsWay.lasting = 600;
  await approve();
  await waitFor(() => {
    expect(section('it').isApproved).toBe(true);
    expect(section('cs')).toMatchObject({ value: '1500000', isApproved: true });
  });
  await idle(); // else it would look again, and approve, in the next test
});

test('a section that has gone to somebody else meanwhile is not approved', async () => {
  open('cs');
  // The section changes hands after the page was opened, and so the page still offers the button.
  // The approval has to notice the new code before it stores anything.
  section('cs').user_erp_code = 'NV0456';
  await approve();
  await screen.findByText(/đã chuyển cho người khác/);
  expect(section('cs').isApproved).toBeUndefined();
});

// Closing accounts cannot be allowed to run ahead of the approval: the update is refused here, and
// not one account may be closed.
test('accounts stay open after a refused update', async () => {
  sandbox.reply(updateTicket, { success: false, message: 'Đề nghị đã khoá' });
  open('it');
  await screen.findByText('CRM');
  await approve();
  await screen.findByText('Đề nghị đã khoá');
  expect(screen.queryByText('Đã duyệt')).toBeNull();
  expect(sandbox.data.tickets.closedAccounts.size).toBe(0);
});

test('nothing is approved over what other departments have done, while that is unknown', async () => {
  open('cs');
  await type('Giá trị', '1,500,000');
  section('it').isApproved = true;
  // The ticket cannot be read again before the update, so what others have done is unknown. The
  // approval has to stop there, leaving IT's approval true and cs undecided.
  loseRequest(getDetailedTicket);
  await approve();
  await screen.findByText(commonFailure);
  expect([section('it').isApproved, section('cs').isApproved]).toEqual([true, undefined]);
});

test('accounts are closed after an approval whose answer was lost, also when the line is back only later', async () => {
  const updates = jest.fn();
  let isOffline = false;
  sandbox.answer(getDetailedTicket, () => (isOffline ? silence() : { success: true, data: stored() }));
  sandbox.answer(updateTicket, ({ ticket_values }) => {
    updates();
    // The values are stored before the silence, as with an answer lost on its way back. From then
    // on reading the ticket fails too, so the page cannot find out yet.
    Object.assign(stored().include!, { ticket_values });
    isOffline = true;
    return silence();
  });
  open('it');
  await screen.findByText('CRM');
  await approve();
  await screen.findByText(commonFailure);

  isOffline = false;
  // The question is still open, so one press repeats the attempt. It has to find its approval
  // already stored and go on to the accounts; a second update would break the count below.
  await press('Duyệt');
  await waitFor(() => expect(screen.getAllByText('Ngừng sử dụng')).toHaveLength(4));
  expect(updates).toHaveBeenCalledTimes(1);
});

test('an amount that was changed after a lost answer does not read as approved', async () => {
  open('cs');
  await type('Giá trị', '1,500,000');
  const mendLine = loseAnswer(updateTicket, { staysDown: true });
  await approve();
  await screen.findByText(commonFailure);
  // Leaves the question that stayed open after the failure, so that the amount can be edited
  // again.
  await press('Quay lại');
  mendLine();
  await type('Giá trị', '1,600,000');
  // 1,500,000 was stored although its answer was lost. Approving 1,600,000 now must not look like
  // a success: the page says that the change was not saved and goes back to the stored amount.
  await approve();
  await screen.findByText('Nội dung này đã được duyệt, thay đổi sau đó không được lưu');
  expect(await screen.findByDisplayValue('1,500,000')).toBeVisible();
});

test('IT approves nothing while the accounts to close are unknown', async () => {
  // With the accounts unknown, an approval could not tell which ones to close, so it has to fail
  // before anything is stored.
  sandbox.answer(getCurrentAppAPI, silence);
  open('it');
  await screen.findByRole('button', { name: 'Thử lại' });
  await approve();
  await screen.findByText(commonFailure);
  expect(section('it').isApproved).toBeUndefined();
});

test.each([
  ['corrected', '1,800,000', '1800000'],
  ['emptied, since it was paid,', '', ''],
])('a debt that was %s and approved is not set back by the next approval', async (_, typed, kept) => {
  // Everything in accounting is approved first and then two sections are reopened for the demo
  // user, so that exactly two approvals follow.
  for (const { key } of boxes.accountant) section(key).isApproved = true;
  for (const key of ['accountant_zephra', 'accountant_cod'])
    Object.assign(section(key), { isApproved: false, user_erp_code: 'NV0123' });
  open('accountant');
  await screen.findByDisplayValue('2,000,000');
  await type('Giá trị', typed);
  await approve();
  // The first question has to be gone, or the second approval would take it for its own.
  await waitFor(() => expect(screen.queryByText('Bạn muốn Duyệt nội dung này?')).toBeNull());
  await approve();
  await waitFor(() => expect(section('accountant_zephra')).toMatchObject({ isApproved: true, value: 350_000 }));
  // The ERP's 2,000,000 must not come back with the second approval: a corrected '1,800,000' stays
  // '1800000', and an emptied field stays empty. The other section was never typed in and keeps
  // the ERP's 350,000.
  expect(section('accountant_cod')).toMatchObject({ isApproved: true, value: kept });
});

test.each([
  ['IT', 'it', []],
  ['accounting, on a later visit', 'accountant', ['accountant_debt']],
])('a debt that accounting has corrected stays when it is %s that approves', async (_, department, own) => {
  for (const { key } of boxes.accountant) section(key).isApproved = true;
  for (const key of own) Object.assign(section(key), { isApproved: false, user_erp_code: 'NV0123' });
  // The stored 1650000 differs from what the ERP reports. An approval elsewhere must not fill the
  // ERP's figure in over it.
  section('accountant_cod').value = '1650000';
  // The IT row reopens no accounting section, so own is empty and IT's own section is the one to
  // check.
  const decided = own[0] ?? 'it';
  open(department);
  await idle();
  await approve();
  await waitFor(() => expect(section(decided).isApproved).toBe(true));
  expect(section('accountant_cod').value).toBe('1650000');
});

test('a clearance that fails after its page was left names its ticket', async () => {
  open('cs');
  sandbox.answer(getDetailedTicket, () => {
    // The page is left in the middle of the approval, at the moment the ticket is read again. The
    // failure then shows up on another screen, where only the number tells which ticket it belongs
    // to.
    navigate('TaskList');
    return silence();
  });
  await approve();
  await screen.findByText(`#1009: ${commonFailure}`);
});

test('collected money is not approved while nobody knows how much it is', async () => {
  for (const { key } of boxes.accountant) section(key).isApproved = true;
  Object.assign(section('accountant_cod'), { isApproved: false, user_erp_code: 'NV0123' });
  sandbox.answer(getDebtFromERPAPI, silence);
  open('accountant');
  await screen.findByRole('button', { name: 'Thử lại' });
  // Without an answer from the ERP there is no amount, and so no approval. Typing one in by hand
  // makes up for it, even though the ERP stays silent.
  expect(screen.getByRole('button', { name: 'Duyệt' })).toBeDisabled();
  await type('Giá trị', '1,800,000');
  expect(screen.getByRole('button', { name: 'Duyệt' })).toBeEnabled();
});

// Each row gives a way to open the page, a change made behind it, the amounts before and after,
// and the section decided. In the second row cs adds 900,000 to a total of 1,500,000, which makes
// 2,400,000.
test.each([
  [
    'the ERP asks for',
    () => {
      for (const { key } of boxes.accountant) section(key).isApproved = true;
      Object.assign(section('accountant_cod'), { isApproved: false, user_erp_code: 'NV0123' });
      open('accountant');
    },
    () => sandbox.reply(getDebtFromERPAPI, { ReturnCode: 200, Data: [{ tienzephra: 350_000, tiencod: 500_000 }] }),
    ['2,000,000', '500,000'],
    () => section('accountant_cod'),
  ],
  [
    'the departments have come to',
    () => open('final', 'director', 1010),
    () => Object.assign(valuesOf(stored(1010))!, { cs: { isApproved: true, value: 900_000 } }),
    ['1,500,000', '2,400,000'],
    () => sectionOf(valuesOf(stored(1010)), 'final'),
  ],
] as const)(
  'an amount that %s meanwhile is read before it is approved',
  async (_, start, change, [was, is], decided) => {
    start();
    await screen.findByDisplayValue(was);
    await ready();
    // The change comes once the old amount is on display and can be approved, so the confirmation
    // rests on an amount that no longer holds.
    change();
    await approve();
    await screen.findByText(new RegExp(`${was} → ${is}`));
    // Both undefined and false count as not approved here.
    expect(decided().isApproved).toBeFalsy();
    await idle();
    // The question is still open after the news, so a single press now approves the amount that
    // has been read.
    await press('Duyệt');
    await waitFor(() => expect(decided().isApproved).toBe(true));
  },
);

test('accounts that could not be closed are named, and can be closed later', async () => {
  // Only requests that close an account are broken, so the approval itself is stored and just its
  // follow-up fails.
  const mendLine = breakLine((request) => isOf(unActiveStatusAppAPI, request) && 'request');
  open('it');
  await screen.findByText('CRM');
  await approve();
  await screen.findByText('Tài khoản chưa được khoá: CRM, Ticket');
  mendLine();
  // The retry does the rest of the work without asking for approval again.
  await press('Thử lại');
  await waitFor(() => expect(screen.getAllByText('Ngừng sử dụng')).toHaveLength(4));
  expect(screen.queryByText(/chưa được khoá/)).toBeNull();
});

// The page learns different things in the two rows: a failed status is reported as such, a lost
// answer only as a general failure. In both the approval is stored and the status is not, so the
// next visit has to offer the same retry.
test.each([
  ['could not set the status', () => loseRequest(onChangeStatusIicketAPI), 'Trạng thái của đề nghị chưa được cập nhật'],
  ['was stored under a lost answer', () => loseAnswer(updateTicket, { staysDown: true }), commonFailure],
])('a closing step that %s sets it on the next visit', async (_, breakIt, told) => {
  open('final', 'director', 1010);
  await screen.findByDisplayValue('1,500,000');
  const mendLine = breakIt();
  await approve();
  await screen.findByText(told);

  // Unmounting drops the page's state, so the reopened page has to find the open follow-up by
  // other means.
  screen.unmount();
  mendLine();
  open('final', 'director', 1010);
  await screen.findByText('Trạng thái của đề nghị chưa được cập nhật');
  await press('Thử lại');
  await waitFor(() => expect(stored(1010).status_id).toBe(5));
  await waitFor(() => expect(screen.queryByText(/chưa được cập nhật/)).toBeNull());
});

test('a closing step whose status was lost does not open a ticket again that has been closed since', async () => {
  open('final', 'director', 1010);
  await screen.findByDisplayValue('1,500,000');
  const mendLine = loseRequest(onChangeStatusIicketAPI);
  await approve();
  await screen.findByText('Trạng thái của đề nghị chưa được cập nhật');
  screen.unmount();
  mendLine();
  // Somebody has given the ticket another status in the meantime. Offering the retry now would set
  // it back to 5.
  stored(1010).status_id = 6;
  open('final', 'director', 1010);
  // The amount shows that the page has loaded; only then does the absence of the message mean
  // anything.
  await screen.findByDisplayValue('1,500,000');
  expect(screen.queryByText(/chưa được cập nhật/)).toBeNull();
});

// One approval covers several sections: the amount goes to hr_other, and hr_inssurance is approved
// along with it though nothing was typed there.
test('HR settles its four items at once', async () => {
  open('hr', 'hrOfficer');
  await type('Giá trị', '200000');
  await approve();
  await screen.findByText('Đã duyệt');
  expect(section('hr_other')).toMatchObject({ value: '200000', isApproved: true });
  expect(section('hr_inssurance').isApproved).toBe(true);
});

test('the closing step sets the status and is mailed', async () => {
  const mailed = jest.fn();
  sandbox.listen(onSendMailAPI, mailed);
  open('final', 'director', 1010);
  await screen.findByDisplayValue('1,500,000');
  await approve();
  // Mail and status follow the approval on their own, so both are waited for instead of being read
  // right after the press.
  await waitFor(() => expect(mailed).toHaveBeenCalledWith(expect.objectContaining({ action: 'duyệt' })));
  await waitFor(() => expect(stored(1010).status_id).toBe(5));
});

test('a section is handed to another approver', async () => {
  open('cs');
  await press('Chuyển');
  await press('Cấp phê duyệt', 'combobox');
  await type('Tìm kiếm', 'không ai');
  // The search matched nothing, and it has to be over before a level can be picked from the full
  // list.
  await press('Quay lại'); // which ends that search
  await pick('Cấp phê duyệt', 'Trưởng phòng nhân sự');
  await press('NV0181 - Mai Phương Thảo');
  await screen.findByDisplayValue('NV0181 - Mai Phương Thảo');
  // The section now carries the new approver's code, while assigneeCode keeps NV0123, the code it
  // was handed over from.
  expect(section('cs')).toMatchObject({ user_erp_code: 'NV0181', assigneeCode: 'NV0123' });
  // The assignment is stored by numeric id, 181, and not by the code NV0181.
  expect(assignmentsOf(stored())).toContainEqual({ cs: 181 });
  // The section no longer belongs to the current user, so the button goes without the page being
  // reopened.
  expect(screen.queryByRole('button', { name: 'Duyệt' })).toBeNull();
});

test('nobody reads that an employee holds nothing while that is not known yet', async () => {
  let answer = () => {};
  // The answer is held back until the test calls for it, which keeps the load open long enough to
  // look at the page.
  sandbox.answer(getInventoryAssetAPI, () => new Promise((say) => (answer = () => say({ success: true, data: [] }))));
  open('shopping');
  await screen.findByText('Danh sách tài sản');
  // The title is there while the list is still loading, and at that point the page must not claim
  // that there is nothing. After the empty answer it has to.
  expect(screen.queryByText('Không có dữ liệu')).toBeNull();
  await waitFor(() => answer());
  await screen.findByText('Không có dữ liệu');
});
