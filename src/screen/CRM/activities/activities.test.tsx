/*
 * Tests the activities of a lead, mostly through the screens as a user would press them, against
 * the sandbox's data. They cover what is sent for a call or a meeting, completing a call under
 * good and bad connections, adding notes and e-mails, and how an e-mail's HTML and files are
 * shown.
 */
import { loseAfter } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { getCallLeadsByApp, updateCallLeadById } from '@/api/crm/leadActivities';
import { commonFailure } from '@/utils/messages';
import { bodyOf, calls, emptyDraft, meetings } from './kinds';

test('a new meeting begins at midnight, belongs to its author and has a place, which a call has not', () => {
  const draft = { ...emptyDraft, name: 'Gặp', description: 'Báo giá', date_start: '2026-03-05' };
  // The draft names no owner, so the user 7 is taken, and the picked day gets midnight as its
  // time. `is_completed: 0` comes along from `emptyDraft`.
  expect(bodyOf(meetings, draft, 9, 7)).toEqual({
    ...draft,
    date_start: '2026-03-05 00:00:00',
    assigned_user_id: 7,
    is_important: 0,
    location: '',
    parent_type: 'Leads',
    parent_id: 9,
  });
  // The key has to be absent, not merely empty: `bodyOf` adds it just for a kind that has a place.
  expect(bodyOf(calls, draft, 9, 7)).not.toHaveProperty('location');
});

test('a call that is completed keeps its time and its owner', async () => {
  const call = sandbox.data.crm.calls[0]!;
  // A copy, because the update changes the stored object itself; comparing `call` with itself
  // would prove nothing.
  const before = { ...call };
  openScreen('PhonePotentialCustomers', { id: call.parent_id });
  await press(/Gọi lại chốt giá/);
  await press('Đã hoàn thành');
  await screen.findByText('Cập nhật thành công');
  // Comparing the whole record shows that completing touches one field, and that `date_start` and
  // `assigned_user_id` survive the way through the form.
  expect(call).toEqual({ ...before, is_completed: 1 });
});

test('a call that is stored after its form was left is completed in the list', async () => {
  const call = sandbox.data.crm.calls[0]!;
  let store = () => {};
  // The answer is held back until the test calls `store`. The call is changed after that wait, so
  // a list that loads earlier still gets the old state.
  sandbox.answer(updateCallLeadById, async () => {
    await new Promise<void>((resolve) => (store = resolve));
    call.is_completed = 1;
    return { statusCode: 200 };
  });
  openScreen('PhonePotentialCustomers', { id: call.parent_id });
  await press(/Gọi lại chốt giá/);
  await press('Đã hoàn thành');
  pressBack();
  await press(/Gọi lại chốt giá/); // the list is there again, and has loaded
  pressBack();
  // Counted while the update is still pending, so that calls which were completed before do not
  // disturb the result.
  const completed = screen.queryAllByText('Đã hoàn thành').length;
  // The update is stored now, with the form long left; the list has to show one more completed
  // call without being opened again.
  await act(async () => store());
  await waitFor(() => expect(screen.getAllByText('Đã hoàn thành')).toHaveLength(completed + 1));
});

test('a changed call that did not load anew is not opened as it was', async () => {
  const { parent_id } = sandbox.data.crm.calls[0]!;
  openScreen('PhonePotentialCustomers', { id: parent_id });
  await press(/Gọi lại chốt giá/);
  // The update itself gets through, but the list that is loaded after it does not, until
  // `reconnect` is called. The list then still holds the call as it was before.
  const reconnect = loseAfter(updateCallLeadById, getCallLeadsByApp);
  await press('Đã hoàn thành');
  await screen.findByRole('button', { name: 'Thử lại' });
  // Pressing the outdated row must end in an error and stay on the list; opening it would show a
  // form with the old values.
  await press(/Gọi lại chốt giá/);
  await screen.findByText(commonFailure);
  expect(currentRoute()?.name).toBe('PhonePotentialCustomers');

  reconnect();
  // With the connection back, the same press opens the call as it is stored, with `is_completed`
  // 1.
  await press(/Gọi lại chốt giá/);
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ data: { is_completed: 1 } }));
});

test('a note that is saved stands in the list', async () => {
  openScreen('TTKhachHangPotentialCustomers', { id: 501 });
  await press('Thêm');
  await type('Nội dung', 'Kho ở tầng 2');
  await press('Lưu');
  expect(await screen.findByText('Kho ở tầng 2')).toBeVisible();
});

test('without a lead nothing can be added', async () => {
  // Opened without parameters, so `id` is undefined and the footer button is left out.
  openScreen('MeetPotentialCustomers');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(screen.queryByRole('button', { name: 'Thêm' })).toBeNull();
});

// Each row gives the lead's address, the expected message and how many e-mails are stored: one
// with an address, none without.
test.each([
  ['an@example.com', 'Gửi mail thành công', 1],
  [undefined, 'Vui lòng nhập đầy đủ dữ liệu', 0],
])('an e-mail to %s: %s', async (email, message, count) => {
  openScreen('CreateEmailPotentialCustomers', { id: 501, email });
  await screen.findByText('Người nhận');
  // The hint about a missing address is expected exactly when the lead has none.
  expect(screen.queryAllByText(/^Khách hàng chưa có email/)).toHaveLength(email ? 0 : 1);
  await type('Tiêu đề', 'Chào');
  await type('Nội dung', 'Báo giá');
  await press('Gửi');
  await screen.findByText(message);
  expect(sandbox.data.crm.emails.filter(({ title_email }) => title_email === 'Chào')).toHaveLength(count);
});

test('the script of an e-mail is neither run nor shown', async () => {
  const description = '<p>Chào anh</p><script>steal()</script><iframe src="https://example.com"></iframe>';
  // The files come as JSON text with a null in it, so the test also covers the parsing and the
  // dropping of empty entries.
  openScreen('DetailsEmailPotentialCustomers', { data: { description, files: '[{"fileName":"gia.pdf"},null]' } });
  await screen.findByText('Chào anh');
  // Checked after the harmless paragraph has appeared, since before that the text would be missing
  // anyway.
  expect(screen.queryByText(/steal/)).toBeNull();
  expect(screen.getByText('gia.pdf')).toBeVisible();
});
