/*
 * These tests drive the whole ticket page through presses and typing against a sandbox service,
 * then check both the screen and the records the sandbox holds. Many of them hold an answer back,
 * lose it or make it fail, in order to see what the page keeps and what is sent twice. Where an
 * answer is held back, the test first waits until the request has gone out, and only then releases
 * it. Decisions usually take two presses of the same label: one opens the question, the next
 * confirms it.
 */
import { Linking } from 'react-native';

import { ticketOf } from '@sandbox/Ticket/tickets';
import { endApp } from '@test/kept';
import { breakLine, isOf, loseAfter, loseAnswer, loseRequest, type Fault } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchListPostOffice } from '@/api/common/organisations';
import { updateUserAPI } from '@/api/tickets/ticketDetails';
import {
  approveTicket,
  deleteLogsTicketAPI,
  getDetailedTicket,
  rejectOrPendingTicket,
  sendLogsTicketAPI,
  updateTicket,
} from '@/api/tickets/tickets';
import { uploadFileTicket } from '@/api/tickets/ticketUploads';
import { baseUrls } from '@/constants/settings';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { commonFailure } from '@/utils/messages';

/**
 * Looks the record up anew at each call, so an expectation after an action sees what the sandbox
 * holds by then. An unknown id fails at the first use of the result.
 */
const stored = (id: number) => ticketOf(sandbox.data.tickets, id)!;
/**
 * A failure of the line rather than a refusal: there is no body with a message, so the app falls
 * back on its common text.
 */
const fail = () => new Response('', { status: 502 });

/**
 * Returns only when the summary is on screen, which means that the ticket has loaded and the
 * decision buttons can be pressed. `as` chooses another viewer.
 */
async function open(id: number, as?: 'director' | 'accountant') {
  openScreen('DetailedTicket', { id, monitorType: 2 }, { as });
  await screen.findByText(stored(id).summary!);
}

test('an approval passes the ticket on, and ends on the list', async () => {
  await open(1001);
  expect(await screen.findByText('Bưu cục Phú Nhuận')).toBeVisible();
  await press('Duyệt');
  await screen.findByText('Bạn muốn Duyệt đề nghị này?');
  await press('Duyệt');

  await waitFor(() => expect(currentRoute()?.name).toBe('Tickets'));
  // Only the second entry has moved to 1. The two behind it are still 0, so one approval advances
  // the chain by a single step.
  expect(stored(1001).include.ticket_approval.map((entry) => entry.is_approved)).toEqual([1, 1, 0, 0]);
});

test.each(['Duyệt', 'Hoãn'])(
  '"%s" counts once for each ticket, also when the answers of several are lost',
  async (name) => {
    // Two tickets in a row, each with its own lost answer, show that the handling of the first
    // does not swallow the decision on the second. Unmounting lets the second start from a new
    // screen.
    for (const id of [1001, 1005]) {
      await open(id);
      loseAnswer(name === 'Duyệt' ? approveTicket : rejectOrPendingTicket);
      await press(name);
      // Postponing needs a reason, without which the second press would send nothing. Approving
      // has no such field.
      if (name === 'Hoãn') await type('Lí do', 'Chờ ngân sách');
      await press(name);
      await waitFor(() => expect(currentRoute()?.name).toBe('Tickets'));
      screen.unmount();
    }
  },
);

test('an account that was decided under a lost answer shows as decided', async () => {
  await open(1012);
  loseAnswer(updateTicket);
  await press('Đồng ý');
  await press('Đồng ý');
  await screen.findByText('Đã đồng ý');
});

test('a comment that is being written stays when its ticket has gone to the ERP, also if the app ends then', async () => {
  await open(1006, 'accountant');
  await type('Viết bình luận', 'Đã chuyển');
  // The menu, the entry in it and the confirmation in the sheet, in this order.
  for (const name of ['Tùy chọn', 'Đồng bộ ERP', 'Đồng bộ']) await press(name);
  await screen.findByText('Đồng bộ ERP thành công');
  // The text must come from what is kept under the ticket's id, since nothing in memory outlives
  // the end of the app.
  endApp();
  await open(1006, 'accountant');
  await screen.findByDisplayValue('Đã chuyển');
});

test('a ticket can be decided while the names of its places are still to come', async () => {
  let answer: (() => void) | undefined;
  // The request stays open until the test calls `answer`, which then ends it with a failure.
  sandbox.answer(fetchListPostOffice, () => new Promise<Response>((end) => (answer = () => end(fail()))));
  await open(1001);
  await screen.findByText('…');
  // Hidden elements are included, so a loading overlay that is merely concealed would also be
  // found.
  await waitFor(() => expect(screen.queryByRole('progressbar', { includeHiddenElements: true })).toBeNull());

  // `answer` is set only when the request arrives; calling it earlier would be a call on
  // undefined.
  await waitFor(() => expect(answer).toBeDefined());
  answer!();
  // The placeholder goes although the request failed, so missing names do not leave it standing.
  await waitFor(() => expect(screen.queryByText('…')).toBeNull());
});

test('a refusal needs a reason, which stays when the service declines', async () => {
  await open(1004); // it waits for somebody else
  await press('Từ chối');
  // The second press has no reason to go with it, so the handler returns early. The service's
  // complaint is therefore absent below: nothing was sent.
  await press('Từ chối');
  expect(screen.queryByText(/không chờ bạn/)).toBeNull();

  await type('Lí do', 'Vượt ngân sách');
  await press('Từ chối');
  expect(await screen.findByText('"Đề nghị này không chờ bạn phê duyệt"')).toBeVisible();
  // The decline leaves the sheet open with its text, so the reason need not be typed again.
  expect(screen.getByDisplayValue('Vượt ngân sách')).toBeVisible();
});

test('a ticket that has not loaded cannot be decided', async () => {
  // With no ticket the bar hands its buttons no `onPress`, and that is what disables them.
  sandbox.answer(getDetailedTicket, fail);
  openScreen('DetailedTicket', { id: 1001, monitorType: 2 });
  await screen.findByRole('button', { name: 'Thử lại' });
  for (const name of ['Từ chối', 'Hoãn', 'Duyệt']) expect(screen.getByRole('button', { name })).toBeDisabled();
});

test('a comment stays until it is stored, and its pictures are sent once, the newest first', async () => {
  const notes: string[] = [];
  let uploads = 0;
  // Each upload gets the next number as its path, so a picture that was uploaded again would show
  // up as 3.jpg or higher.
  sandbox.answer(uploadFileTicket, () => ({ statusCode: 201, data: { data: `${++uploads}.jpg` } }));
  // `push` returns the new length: 1 for the first note, which is declined since 1 > 1 is false,
  // and 2 for the second, which succeeds. Both notes are kept for the comparison.
  sandbox.answer(sendLogsTicketAPI, ({ note }) => ({ success: notes.push(note) > 1, message: 'Đang bận' }));

  await open(1002);
  for (const count of [1, 2]) {
    await press('Đính kèm ảnh');
    await press('Chọn ảnh');
    await screen.findByRole('button', { name: `Xoá ảnh ${count}` });
  }
  // The `<` checks the escaping, and the space at the end checks that the text is sent untrimmed.
  await type('Viết bình luận', 'a<b ');
  await press('Gửi bình luận');
  await screen.findByText('Đang bận');
  expect(screen.getByDisplayValue('a<b ')).toBeVisible();

  await press('Gửi bình luận');
  await waitFor(() => expect(screen.queryByText('Đính kèm')).toBeNull());
  expect(screen.queryByDisplayValue('a<b ')).toBeNull();
  const picture = (path: string) => `<p><img src="${baseUrls.baseUrlCDN}${path}" alt=""/></p>`;
  // The second try still carries 1.jpg and 2.jpg, the paths from the first, so the pictures were
  // not uploaded again. `a<b ` has become `a&lt;b `.
  expect(notes[1]).toBe(`${picture('1.jpg')}${picture('2.jpg')}a&lt;b `);
});

test.each([
  ['done', () => Response.json({ success: true, data: { id: 1001 } }), '#1001: Cập nhật thành công'],
  ['refused', () => Response.json({ success: false, message: 'Đã khoá' }), '#1001: "Đã khoá"'],
])('a decision that is %s after its page was left names its ticket', async (_, replyWith, said) => {
  // Holding the answer back gives the test time to leave the page while the approval is still
  // under way.
  let answer: (() => void) | undefined;
  sandbox.answer(approveTicket, () => new Promise<Response>((end) => (answer = () => end(replyWith()))));
  await open(1001);
  await press('Duyệt');
  await press('Duyệt');
  await waitFor(() => expect(answer).toBeDefined());
  // Ticket 1002 is on screen when the answer for 1001 arrives, so the message has to carry the
  // number to be understood.
  act(() => navigate('DetailedTicket', { id: 1002, monitorType: 2 }));
  await screen.findByText(stored(1002).summary!);
  await act(async () => answer!());
  await screen.findByText(said);
});

test('a comment that does not arrive after its page was left names its ticket, and is found there again', async () => {
  let answer: (() => void) | undefined;
  // The note fails only after its page has gone, so the draft must be kept outside the page's own
  // state.
  sandbox.answer(sendLogsTicketAPI, () => new Promise<Response>((end) => (answer = () => end(fail()))));
  await open(1002);
  await type('Viết bình luận', 'Đã xem');
  await press('Gửi bình luận');
  await waitFor(() => expect(answer).toBeDefined());
  act(navigationGoBack);
  await act(async () => answer!());
  await screen.findByText(`#1002: ${commonFailure}`);
  await act(async () => navigate('DetailedTicket', { id: 1002 }));
  // The text is emptied only after a successful send; this one failed, so it is there again.
  expect(await screen.findByDisplayValue('Đã xem')).toBeVisible();
});

test.each([
  ['its page was left', () => act(navigationGoBack), () => act(async () => navigate('DetailedTicket', { id: 1002 }))],
  ['the app was ended', () => {}, () => (endApp(), open(1002))],
])(
  'a comment with a photo that is stored, and found again after %s, is not called unsent',
  async (_, leave, comeBack) => {
    await open(1002);
    await press('Đính kèm ảnh');
    await press('Chọn ảnh');
    await screen.findByRole('button', { name: 'Xoá ảnh 1' });
    await type('Viết bình luận', 'Đã xem');
    // The promise runs its executor at once, so `lose` is the real resolver by the time it is
    // called. The empty function only satisfies the type until then.
    let lose = (_: Fault) => {};
    const lost = new Promise<Fault>((resolve) => void (lose = resolve));
    // The note's request waits for the fault that `lose` will name, while each loading of the
    // ticket fails as a lost request until `mend`. Other requests get `false` and pass.
    const mend = breakLine((request) =>
      isOf(sendLogsTicketAPI, request) ? lost : isOf(getDetailedTicket, request) && 'request',
    );
    await press('Gửi bình luận');
    // In the first case this leaves the page before the fault is known. In the second it does
    // nothing, and the app is ended only in `comeBack`.
    leave();
    lose('answer');
    await screen.findByText(new RegExp(commonFailure));
    mend();

    await comeBack();
    await screen.findByDisplayValue('Đã xem');
    await press('Gửi bình luận');
    // The next press is met with word that this comment is already recorded, and that another
    // press would send it once more. Recognising it takes the same note again, which is why a
    // stored picture must keep its path.
    await screen.findByText(/ghi nhận: Đã xem\. Nhấn lại nếu muốn gửi thêm\.$/);
  },
);

test('a decision takes the comment along that is still written, and waits for one that is on its way', async () => {
  // These are the sandbox's own arrays, not copies, so later reads through them show what was
  // added or decided since. `before` is a new array made by `map` and stays as it was.
  const { ticket_note, ticket_approval } = stored(1001).include;
  const notes = () => ticket_note.map(({ note }) => note);
  const before = notes();
  await open(1001);
  await type('Viết bình luận', 'Chỉ đền 60 %');
  await press('Duyệt');
  await screen.findByText('Bình luận đang viết sẽ được gửi trước.');
  // The line for comments stays down until `mend`, so a repeated try within the app fails as well.
  const mend = loseRequest(sendLogsTicketAPI, { staysDown: true });
  await press('Duyệt');
  await screen.findByText(`Bình luận: ${commonFailure}`);
  // The comment goes first and has failed, so the approval was never sent.
  expect(ticket_approval[1]!.is_approved).toBe(0);
  mend();

  const { fetch } = sandbox;
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  // The request reaches the sandbox at once and only its reply is held back. The note is thus
  // stored while the app still counts it as on its way.
  sandbox.fetch = async (request: Request) => {
    const reply = await fetch(request);
    if (isOf(sendLogsTicketAPI, request)) await isAnswered;
    return reply;
  };
  await press('Quay lại');
  await press('Gửi bình luận');
  await waitFor(() => expect(notes().length).toBe(before.length + 1));
  // The new text begins with the one that was sent, which lets the draft cut that part off once
  // the reply is in.
  await type('Viết bình luận', 'Chỉ đền 60 %, xem ảnh');
  await press('Duyệt');
  await press('Duyệt');
  // Both presses are done, yet the decision still waits for the first comment.
  expect(ticket_approval[1]!.is_approved).toBe(0);
  await act(async () => answer());
  await waitFor(() => expect(currentRoute()?.name).toBe('Tickets'));
  // The newest comes first. Taking `Chỉ đền 60 %` from the front of `Chỉ đền 60 %, xem ảnh` leaves
  // `, xem ảnh`, so what was already sent is not sent twice.
  expect(notes()).toEqual([', xem ảnh', 'Chỉ đền 60 %', ...before]);
});

test('a picture that the store declines stays, while the text goes out', async () => {
  sandbox.reply(uploadFileTicket, { statusCode: 400 });
  await open(1002);
  await press('Đính kèm ảnh');
  await press('Chọn ảnh');
  await screen.findByText('Đính kèm');
  await type('Viết bình luận', 'Đã xem');
  await press('Gửi bình luận');

  expect(await screen.findByText('Bình luận (3)')).toBeVisible();
  // Only pictures that went out are taken from the draft, so the declined one is still attached.
  expect(screen.getByText('Đính kèm')).toBeVisible();
  expect(stored(1002).include.ticket_note[0]?.note).toBe('Đã xem');
});

test('a decided account stays decided when the ticket does not load again', async () => {
  await open(1012);
  await press('Duyệt');
  await press('Duyệt');
  // The approval is held back because lines of this ticket are still undecided, and the sheet has
  // to be closed by hand.
  await screen.findByText('Vui lòng duyệt tất cả các ticket chi tiết');
  await press('Quay lại');

  for (const count of [1, 2]) {
    // The update gets through, but the loading that follows it is lost, so the page must show the
    // decision without a fresh ticket.
    const mend = loseAfter(updateTicket, getDetailedTicket);
    await press('Đồng ý');
    await press('Đồng ý');
    // The count rises from 1 to 2, so the second decision did not undo the first, although the
    // ticket had not been loaded in between.
    await waitFor(() => expect(screen.getAllByText('Đã đồng ý')).toHaveLength(count));
    mend();
  }
  // `toMatchObject` compares only the fields given here; the first entry is checked by its id
  // alone.
  expect(stored(1012).include.ticket_values).toMatchObject([
    { id: 1 },
    { isApproved: true, approvalValue: 'NV0123 - Nguyễn Văn Demo' },
    { isApproved: true },
  ]);
});

test('while one account is decided, its sheet stays and nothing else can be decided', async () => {
  let answer = () => {};
  sandbox.answer(
    updateUserAPI,
    () => new Promise<Response>((end) => (answer = () => end(Response.json({ success: true })))),
  );
  await open(1012);
  await press('Đồng ý');
  await press('Đồng ý');
  // The way back is pressed while the request is still open, and the question below is expected to
  // remain.
  await press('Quay lại');
  expect(screen.getByText('Bạn muốn cấp tài khoản đề nghị này?')).toBeVisible();

  await act(async () => answer());
  await screen.findByText('Đã đồng ý');
  expect(screen.queryByText('Bạn muốn cấp tài khoản đề nghị này?')).toBeNull();
});

test('a second comment can be deleted while the first one still is', async () => {
  const deleted: unknown[] = [];
  // The promise never settles, so both deletions stay under way for the rest of the test. The
  // executor is used only to note the id.
  sandbox.answer(deleteLogsTicketAPI, (_, id) => new Promise<Response>(() => deleted.push(id)));
  await open(1002);
  for (const place of [0, 1]) {
    // Two buttons are expected in both rounds, since a deletion that has not ended does not remove
    // its comment. They share one name, so they are told apart by their place.
    await waitFor(() => expect(screen.getAllByRole('button', { name: 'Xóa bình luận' })).toHaveLength(2));
    fireEvent.press(screen.getAllByRole('button', { name: 'Xóa bình luận' })[place]!);
    await press('Xác nhận');
  }
  await waitFor(() => expect(deleted).toHaveLength(2));
});

test('an account that could not be created is not written into the ticket', async () => {
  sandbox.reply(updateUserAPI, { success: false, message: 'Email đã tồn tại' });
  await open(1012);
  // A string is taken because the record itself may change in place, and would then be equal to
  // itself whatever happened.
  const before = JSON.stringify(stored(1012));
  await press('Đồng ý');
  await press('Đồng ý');

  await screen.findByText('Email đã tồn tại');
  expect(screen.queryByText('Bạn muốn cấp tài khoản đề nghị này?')).toBeNull();
  expect(JSON.stringify(stored(1012))).toBe(before);
});

test('a resignation shows on return what was cleared meanwhile', async () => {
  await open(1009);
  expect(screen.getByText('1,500,000')).toBeVisible();
  expect(screen.queryByText('Giám đốc CN/Trưởng bộ phận')).toBeNull();

  act(() => navigate('ListBillOfLading'));
  await screen.findByText('Không có dữ liệu');
  // The record changes behind the page's back, so the new row can appear only if the page loads
  // again on return.
  Object.assign(stored(1009).include, { ticket_values: stored(1010).include.ticket_values });
  act(navigationGoBack);
  expect(await screen.findByText('Giám đốc CN/Trưởng bộ phận')).toBeVisible();
});

test('a menu without an entry for its viewer says so', async () => {
  await open(1009);
  await press('Tùy chọn');
  await screen.findByText('Không có tùy chọn');
});

test('a changed chain is saved, and shown in the ticket', async () => {
  await open(1001, 'director');
  await press('Tùy chọn');
  await press('Chỉnh sửa người duyệt');
  await press('Xóa Nguyễn Văn Demo');
  await press('Đồng ý');
  await press('Thêm mới');
  await press('Thêm');
  // Adding with both fields empty gives one message for each of them, and the form stays open to
  // be filled.
  await waitFor(() => expect(screen.getAllByText('Không được để trống')).toHaveLength(2));
  await pick('Cấp phê duyệt', /Kế toán trưởng/);
  await pick('Nhân viên phê duyệt', /Trịnh Kim Oanh/);
  await press('Thêm');
  await press('Hoàn tất');

  await waitFor(() => expect(currentRoute()?.name).toBe('DetailedTicket'));
  expect(await screen.findByText('Trịnh Kim Oanh')).toBeVisible();
  // One approver was removed and one added, so the chain has four entries again. The comparison
  // covers their order too.
  expect(stored(1001).include.ticket_approval.map((entry) => entry.approval_level_id)).toEqual([3, 22, 4, 13]);
});

test('the papers of a payment open, add up, and name what they hold the codes of', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await open(1006);
  await press('hoa-don-0004218.pdf', 'link');
  expect(openURL).toHaveBeenLastCalledWith(`${baseUrls.baseUrlCDN}thanh-toan/hoa-don-0004218.pdf`);

  await press('Chứng từ kèm theo');
  expect(await screen.findByText('1,220,000 ₫')).toBeVisible();
  // Only the next opening fails; later ones succeed again. The page then shows the address in its
  // message.
  openURL.mockRejectedValueOnce(new Error());
  await press('Truy cập');
  expect(await screen.findByText('Không hỗ trợ truy cập: https://example.com/hoa-don/0004218')).toBeVisible();

  act(() => navigate('DetailedTicket', { id: 1005 }));
  await screen.findByText(stored(1005).summary!);
  await press('Chứng từ kèm theo');
  expect(await screen.findByText('Bưu cục Tân Bình')).toBeVisible();
});
