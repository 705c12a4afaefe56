/*
 * Opens the express notices against a canned reply, then follows one notice with bills and one
 * without.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { screen, userEvent } from '@testing-library/react-native';
import { fetchNotiManagerQOX } from '@/api/courier/notices';

test('an express notice shows as it is written and leads to its bills', async () => {
  const user = userEvent.setup();
  // The second notice has no ListBill at all, which is a different case from an empty array.
  sandbox.reply(fetchNotiManagerQOX, {
    ReturnCode: '1',
    Data: { Details: [{ NoticeContent: '<b>Gấp</b>', ListBill: ['QX2', 'QX1'] }, { NoticeContent: 'Cân lại hàng' }] },
  });
  openScreen('NotiIndexQOX');
  await user.press(await screen.findByText('<b>Gấp</b>'));
  // QX2 before QX1 proves that the codes are not sorted on the way.
  expect((await screen.findAllByText(/^QX/)).map(({ props }) => props.children)).toEqual(['QX2', 'QX1']);

  await user.press(screen.getByRole('button', { name: 'Quay lại' }));
  await user.press(await screen.findByText('Cân lại hàng'));
  expect(await screen.findByText('Không tìm thấy danh sách túi kiện')).toBeVisible();
});
