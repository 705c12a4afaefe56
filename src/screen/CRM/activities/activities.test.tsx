import { silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import {
  createCallLeadById,
  createEmailLeadById,
  createLeadNoteById,
  getLeadsNoteByApp,
  type LeadNoteRecord,
} from '@/api/crm/leadActivities';
import { commonFailure } from '@/utils/messages';
import { bodyOf, calls, emptyDraft, meetings } from './kinds';

test('a new meeting begins at midnight, belongs to its author and has a place, which a call has not', () => {
  const draft = { ...emptyDraft, name: 'Gặp', description: 'Báo giá', date_start: '2026-03-05' };
  expect(bodyOf(meetings, draft, 9, 7)).toEqual({
    ...draft,
    date_start: '2026-03-05 00:00:00',
    assigned_user_id: 7,
    is_important: 0,
    location: '',
    parent_type: 'Leads',
    parent_id: 9,
  });
  expect(bodyOf(calls, draft, 9, 7)).not.toHaveProperty('location');
});

test('a call that is completed keeps its time and its owner', async () => {
  const call = sandbox.data.crm.calls[0]!;
  const before = { ...call };
  openScreen('PhonePotentialCustomers', { id: call.parent_id });
  await press(/Gọi lại chốt giá/);
  await press('Đã hoàn thành');
  await screen.findByText('Cập nhật thành công');
  expect(call).toEqual({ ...before, is_completed: 1 });
});

test('a note that is saved stands in the list', async () => {
  openScreen('TTKhachHangPotentialCustomers', { id: 501 });
  await press('Thêm');
  await type('Nội dung', 'Kho ở tầng 2');
  await press('Lưu');
  expect(await screen.findByText('Kho ở tầng 2')).toBeVisible();
});

describe('when the answer is lost', () => {
  const now = () => dayjs().format('YYYY-MM-DD HH:mm:ss');

  test('a call that has arrived counts as saved', async () => {
    sandbox.answer(createCallLeadById, (call) => {
      sandbox.data.crm.calls.push({ ...call, id: 999 });
      return silence();
    });
    openScreen('UpdateCallPotentialCustomers', { id: 501 });
    await type('Tiêu đề', 'Chào');
    await type('Nội dung', 'Báo giá');
    await press('Thời gian hẹn', 'combobox');
    await press(/ 15 Tháng/);
    await press('Lưu');
    expect(await screen.findByText('Cập nhật thành công')).toBeVisible();
  });

  test.each([
    [now, 'Gửi mail thành công'],
    [() => '2020-01-01 08:00:00', commonFailure],
  ])('only a new e-mail of that subject is this one (%#)', async (time, message) => {
    sandbox.answer(createEmailLeadById, () => {
      sandbox.data.crm.emails.push({ parent_id: 501, title_email: 'Chào', date_sent: time() });
      return silence();
    });
    openScreen('CreateEmailPotentialCustomers', { id: 501, email: 'an@example.com' });
    await type('Tiêu đề', 'Chào');
    await type('Nội dung', 'Báo giá');
    await press('Gửi');
    expect(await screen.findByText(message)).toBeVisible();
  });

  test('a note that could not be looked up is looked for again by the next press', async () => {
    const leadNotes: LeadNoteRecord[] = [];
    sandbox.answer(getLeadsNoteByApp, silence);
    sandbox.answer(createLeadNoteById, (note) => {
      leadNotes.push({ ...note, created_at: now() });
      return silence();
    });
    openScreen('CreateLeadNotePotentialCustomers', { id: 501 });
    await type('Nội dung', 'Kho ở tầng 2');
    await press('Lưu');
    await screen.findByText(commonFailure);

    sandbox.reply(getLeadsNoteByApp, { statusCode: 200, data: { leadNotes } });
    await press('Lưu');
    await screen.findByText('Cập nhật thành công');
    expect(leadNotes).toHaveLength(1);
  });
});

test('without a lead nothing can be added', async () => {
  openScreen('MeetPotentialCustomers');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(screen.queryByRole('button', { name: 'Thêm' })).toBeNull();
});

test.each([
  ['an@example.com', 'Gửi mail thành công', 1],
  [undefined, 'Vui lòng nhập đầy đủ dữ liệu', 0],
])('an e-mail to %s: %s', async (email, message, count) => {
  openScreen('CreateEmailPotentialCustomers', { id: 501, email });
  await type('Tiêu đề', 'Chào');
  await type('Nội dung', 'Báo giá');
  await press('Gửi');
  await screen.findByText(message);
  expect(sandbox.data.crm.emails.filter(({ title_email }) => title_email === 'Chào')).toHaveLength(count);
});

test('the script of an e-mail is neither run nor shown', async () => {
  const description = '<p>Chào anh</p><script>steal()</script><iframe src="https://example.com"></iframe>';
  openScreen('DetailsEmailPotentialCustomers', { data: { description, files: '[{"fileName":"gia.pdf"},null]' } });
  await screen.findByText('Chào anh');
  expect(screen.queryByText(/steal/)).toBeNull();
  expect(screen.getByText('gia.pdf')).toBeVisible();
});
