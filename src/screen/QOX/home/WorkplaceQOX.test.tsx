/*
 * Checks that a reload whose reply has no rows leaves the earlier counts on the home screen.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getProductivityQOX } from '@/api/courier/expressProductivity';

test('the counts of the day stay when a reply brings none', async () => {
  const replies = [{ data: [{ slnhan: 1234, sltra: 5678 }] }, { message: 'Lỗi' }];
  // Each request takes the next reply, so an empty array later proves that the reload was really
  // asked.
  sandbox.answer(getProductivityQOX, () => replies.shift()!);
  openScreen('MainTabQOX');
  await screen.findByText('1234');
  await press('Tải lại');
  await waitFor(() => expect(replies).toEqual([]));
  await screen.findByText('5,678');
});
