/*
 * Plays the check-in from both sides, the organiser's and the receptionist's, against a sandbox in
 * place of the server. The tests open a screen, act as a user would, and then look at the texts
 * shown or at what reached the sandbox.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, scan, scanUntil, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { checkinYep, getCheckinYep } from '@/api/courier/party';

test('an organiser lets in the guest of a printed invitation', async () => {
  openScreen('CheckInYEPAdmin');
  await press('Quét mã CheckIn');
  await scan('9001-Tạ Quang Minh-2-An Khang-1');
  expect(await screen.findByText('Chúc mừng Tạ Quang Minh - MNV:9001 đã checkin thành công')).toBeVisible();
  expect(sandbox.data.courier.partyGuests.find(({ id }) => id === 9001)?.is_checkin).toBe(1);
});

async function openAsReceptionist() {
  openScreen('CheckInYEP');
  // The card must be drawn and the loading over before a test goes on, or its first press could
  // meet a screen that is still busy.
  await screen.findByLabelText('Mã QR NV0123');
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
}

test('a receptionist lets a guest in once, however long the code stays in view', async () => {
  const letIn = jest.fn();
  sandbox.listen(checkinYep, letIn);
  await openAsReceptionist();
  await press('Quét');
  await scanUntil('9001', () => screen.getByText('Checkin thành công'));
  expect(screen.getByText('Đối tác: 9001 - Tạ Quang Minh - Dược phẩm An Khang')).toBeOnTheScreen();

  // An unknown code comes between the two readings of 9001, so the status has to change twice, and
  // the last one shows that the guest now counts as checked in.
  await scanUntil('nobody', () => screen.getByText('Nhân viên không có trong danh sách đăng ký tham gia'));
  await scanUntil('9001', () => screen.getByText('Nhân viên đã checkin'));
  // The whole list of calls is compared, so a second check-in would fail here even if the screen
  // looked right.
  expect(letIn.mock.calls).toEqual([[{ is_checkin: 1 }]]);
});

test('a guest whose check-in got no answer can be read again', async () => {
  sandbox.answer(checkinYep, () => new Response('', { status: 502 }));
  await openAsReceptionist();
  await press('Quét');
  await scan('9001');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');

  sandbox.reply(checkinYep, { success: true });
  await scanUntil('9001', () => expect(screen.getByText('Checkin thành công')).toBeOnTheScreen());
});

test('the counts are of all guests whatever the search, and staff on duty are not counted as there', async () => {
  const guest = (id: number, company: string, is_truc = 0) => ({
    id,
    emp_code: `${id}`,
    full_name: 'An',
    company,
    is_checkin: 1,
    is_truc,
  });
  // Both staff count as invited, but guest 2 is on duty, which gives 2/1; the one partner gives
  // 1/1. Only 145 contains '45'.
  sandbox.reply(getCheckinYep, { success: true, data: [guest(145, 'QOV'), guest(2, 'QOV', 1), guest(3, 'KHACHHANG')] });
  await openAsReceptionist();
  await press('Danh sách');
  await type('Tìm kiếm..', '45');
  await waitFor(() => expect(screen.queryByText('2 - An')).toBeNull());
  for (const text of ['145 - An', '2/1', '1/1']) expect(screen.getByText(text)).toBeOnTheScreen();
});
