/*
 * Tests the order of approvers directly, and the rest through the opened screen against a sandbox
 * whose answers can be replaced or listened to. Most cases are about what must survive or must
 * not: a leaver whose code was changed, a letter that belongs to somebody else, a draft after the
 * app has ended, a request that did not load.
 */
import { people } from '@sandbox/cast';
import { endApp } from '@test/kept';
import { loseRequest } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getOrgHRM } from '@/api/hr/departments';
import { createTicket, getQuitTicket, getTicketById, updateTicketByApp } from '@/api/tickets/resignations';
import { getApprovalListTicket } from '@/api/tickets/tickets';
import { RESIGNATION_COMMITMENTS } from '@/constants/tickets';
import { commonFailure } from '@/utils/messages';
import type { Chain } from './draft';
import { inFinalOrder } from './request';

// The first case shows that the other levels keep their order and move ahead, the second that the
// two heads swap even when they are alone.
test.each([
  [
    [22, 3, 24, 4],
    [3, 4, 22, 24],
  ],
  [
    [24, 22],
    [22, 24],
  ],
])('the chain %j goes out as %j', (given, sent) => {
  // Only the level's id is given, as the ordering reads nothing else.
  const chain = given.map((approval_level_id) => ({ approval_level_id })) as Chain;
  expect(inFinalOrder(chain).map((entry) => entry.approval_level_id)).toEqual(sent);
});

const leaverField = 'Mã nhân viên nghỉ việc';
/**
 * A function, so that each request gets a fresh response; the body of one can be read only once.
 */
const fault = () => new Response('', { status: 502 });

test('a code that gets no answer does not file the resignation of the one found before', async () => {
  const sent = jest.fn();
  sandbox.listen(createTicket, sent);
  openScreen('Ticket');
  await fill(leaverField, 'NV0124');
  await screen.findByDisplayValue('NV0124 - Phạm Minh Tuấn');
  await screen.findByDisplayValue('NV0456 - Trần Quốc Toàn');

  // From here the lookup fails, while NV0124 is still the leaver in the draft.
  sandbox.answer(getQuitTicket, fault);
  await type(leaverField, 'NV0141');
  // Sending waits for the lookup of NV0141. Its failure leaves a text that does not match the
  // leaver found before, so the first rule objects.
  await press('Gửi');
  await screen.findByText('Vui lòng nhập vào mã nhân viên nghỉ việc.');
  expect(sent).not.toHaveBeenCalled();
});

async function attachLetter() {
  await press('Upload');
  await press('Chọn ảnh');
  await screen.findByRole('link', { name: /^tasks/ });
}

// The mistyped code in between matters: a comparison with the person of the failed lookup would
// find nobody, and the letter would pass on. `lastFound` still holds NV0124 when NV0141 is found.
test('a letter and the words with it do not pass to another leaver, even by way of a mistyped code', async () => {
  openScreen('Ticket');
  await fill(leaverField, 'NV0124');
  await screen.findByDisplayValue(/^NV0124 - /);
  await attachLetter();
  await type('Mô tả thêm', 'Sức khoẻ yếu');
  await fill(leaverField, 'NV014');
  await screen.findByText('Không tìm thấy nhân viên');
  await fill(leaverField, 'NV0141');
  await screen.findByDisplayValue(/^NV0141 - /);
  // Both are gone, since the new leaver's code differs from the last one found.
  expect(screen.queryByRole('link', { name: /^tasks/ })).toBeNull();
  expect(screen.getByLabelText('Mô tả thêm')).toHaveDisplayValue('');
});

test('a list that has not come can be asked for again', async () => {
  sandbox.answer(getOrgHRM, fault);
  openScreen('Ticket');
  await press('Chi nhánh', 'combobox');
  await screen.findByRole('button', { name: 'Thử lại' });
  // The second answer has a single entry, so finding it proves that the retry asked again.
  sandbox.reply(getOrgHRM, { success: true, data: [{ org_code: 'CT', org_name: 'Cần Thơ' }] });
  await press('Thử lại');
  await screen.findByRole('radio', { name: 'Cần Thơ' });
});

test('a refused request is reopened, needs its letter again, and is updated, also if the app ends meanwhile', async () => {
  const sent = jest.fn();
  sandbox.listen(updateTicketByApp, sent);
  // This is the sandbox's own row and not a copy, so the status set on it later is what the app
  // reads.
  const refused = sandbox.data.tickets.tickets.find(
    (ticket) => ticket.ticket_type_id === 9 && ticket.status_id === 3 && ticket.request_user_id === people.demo.id,
  );
  openScreen('Ticket');
  await press('Danh sách yêu cầu', 'tab');
  await press('Cập nhật');
  // Reopening does not confirm the commitments. With them confirmed, the missing letter is the
  // next objection.
  for (const commitment of RESIGNATION_COMMITMENTS) await press(commitment, 'checkbox');
  await press('Gửi');
  await screen.findByText('Vui lòng đính kèm đơn nghỉ việc.');

  await attachLetter();
  // This reason needs a description, which reopening has left empty.
  await pick('Lý do nghỉ việc', 'Lý do khác');
  await press('Gửi');
  await screen.findByText('Vui lòng mô tả chi tiết lý do nghỉ việc');
  await type('Mô tả thêm', 'Đi du học');
  // The draft has to come back with its `edited`, or the send below would file a new request
  // instead of an update.
  endApp();
  openScreen('Ticket');
  await screen.findByDisplayValue('Đi du học');
  // The update gets lost, so the form must still be there for the next try: it is cleared only
  // after success.
  loseRequest(updateTicketByApp);
  await press('Gửi');
  await screen.findByText(commonFailure);
  // The screen must no longer be busy before the button is pressed again.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // The draft has seen status 3, so this press must stop and tell of the change instead of
  // updating.
  refused!.status_id = 2; // an approver has taken it up since, as it was
  await press('Gửi');
  await screen.findByText(/^Dữ liệu vừa thay đổi/);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  // By now the new status has been shown, and the same draft goes through.
  await press('Gửi');

  await screen.findByText('Cập nhật yêu cầu thành công');
  // Arrays must match in length here, so exactly one update was heard. Neither the lost one nor
  // the one stopped by the changed status counts.
  expect(sent.mock.calls).toMatchObject([
    [
      {
        user_erp_code: 'NV0123',
        request_user_erp_code: 'NV2016',
        user_quit_id: 2016,
        reason_type: 15,
        files: [{ uid: 0, status: 'done' }],
      },
    ],
  ]);
});

// The failed load leaves `edited` set but not loaded, which takes away the send button and offers
// the retry.
test('nothing can be saved over a request that has not loaded', async () => {
  sandbox.answer(getTicketById, fault);
  openScreen('Ticket');
  await press('Danh sách yêu cầu', 'tab');
  await press('Cập nhật');
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByRole('button', { name: 'Gửi' })).toBeNull();
});

// The 401 comes from the list of approvers alone. Its message has to appear on the screen, and the
// route has to stay the same.
test('a ticket service that knows no session of the courier throws nobody out', async () => {
  sandbox.answer(getApprovalListTicket, () => Response.json({ message: 'Chưa đăng nhập' }, { status: 401 }));
  openScreen('Ticket');
  await screen.findByText(/Chưa đăng nhập/);
  expect(currentRoute()?.name).toBe('Ticket');
});
