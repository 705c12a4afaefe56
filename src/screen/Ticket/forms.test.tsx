/*
 * Describes the forms on the detail screens of tickets and tasks, and leaves it to `testForms` to
 * run them. An entry names the record's `make`, how to open the screen, how to fill and send the
 * form, and the text that tells of success. Most of the work lies in reaching the right state
 * first: the right user, the right ticket and a list beneath the detail.
 */
import { ticketOf } from '@sandbox/Ticket/tickets';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import type { Routes } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { ticketComment, taskComment } from './comments/records';
import { approval, erpTransfer, refusal } from './detail/records';

/** A decision ends on the list. */
const list = 'Danh sách Ticket';

/** The demo user stands at every level of the ticket, and so can decide it again. */
async function openToApprove() {
  // The entries are changed before the screen opens, so that what it loads already has the user of
  // the second entry at each level.
  const { ticket_approval } = ticketOf(sandbox.data.tickets, 1001)!.include;
  for (const entry of ticket_approval) entry.user_info = ticket_approval[1]!.user_info;
  openScreen('MainTabTicket');
  await act(async () => navigate('DetailedTicket', { id: 1001, monitorType: 2 }));
}

/**
 * Opens a list first and then goes to the detail from it, so that there is a screen to go back to.
 */
const above = (list: keyof Routes, open: () => void) => async () => {
  openScreen(list);
  await act(async () => open());
};

/**
 * Shared by the comments on tickets and on tasks, which differ in `make`, the screen and its id.
 */
const comment = {
  fill: async () => {
    await type('Viết bình luận', 'Đã xem');
    await press('Đính kèm ảnh');
    await press('Chọn ảnh');
    // The picture is attached only after a while. Waiting for its remove button keeps the form
    // from being sent without it.
    await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  },
  change: () => type('Viết bình luận', 'Đã xem lại'),
  send: () => press('Gửi bình luận'),
  showsItself: true,
  isKept: () => screen.findByLabelText('Viết bình luận'),
};

testForms({
  approval: {
    make: approval.make,
    open: openToApprove,
    // Filling and sending press a button of the same name: the first press starts the decision and
    // the second one sends it.
    fill: () => press('Duyệt'),
    send: () => press('Duyệt'),
    success: list,
    needsLook: true,
  },
  postponement: {
    make: refusal.make,
    open: openToApprove,
    // The field for the reason is there only after the first press on "Hoãn", so the order of
    // these two steps matters.
    fill: async () => {
      await press('Hoãn');
      await type('Lí do', 'Chờ ngân sách');
    },
    change: () => type('Lí do', 'Chờ báo giá'),
    send: () => press('Hoãn'),
    success: list,
    needsLook: true,
  },
  'ticket comment': {
    ...comment,
    make: ticketComment.make,
    open: above('MainTabTicket', () => navigate('DetailedTicket', { id: 1013 })),
    success: /^Bình luận \([12]\)$/,
  },
  'task comment': {
    ...comment,
    make: taskComment.make,
    open: above('TaskList', () => navigate('DetailedTask', { id: 502 })),
    success: /^Bình luận \([12]\)$/,
  },
  'transfer to the ERP': {
    make: erpTransfer.make,
    // This one needs the accountant and opens the ticket with `monitorType` 1, where the decisions
    // above use 2.
    open: async () => {
      openScreen('MainTabTicket', undefined, { as: 'accountant' });
      await act(async () => navigate('DetailedTicket', { id: 1006, monitorType: 1 }));
    },
    fill: async () => {
      await press('Tùy chọn');
      await press('Đồng bộ ERP');
    },
    send: () => press('Đồng bộ'),
    success: 'Đồng bộ ERP thành công',
    isNotListed: true,
  },
});
