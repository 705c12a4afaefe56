import { inFront, openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { outbox } from '@/platform/outbox';
import { updates } from '@/platform/updates';

test.each([
  ['MainTabQov', 'QOV', 'AuthScreen'],
  ['MainTabEcom', 'QOV', 'AuthScreen'],
  ['MainTabDriver', 'Driver', 'LoginDriverV2'],
] as const)('a logout from %s names what is still to be sent, and can be taken back', async (home, subApp, login) => {
  jest.spyOn(updates, 'restart').mockResolvedValue();
  openScreen(home);
  await waitFor(() => expect(inFront()).toMatch(/^Drawer/));
  const texts = { section: 'bill', bill: 'KV1002004' };
  await act(() =>
    outbox.hold({ subApp, operation: 'uploadFileQueue', fields: { part: 'files', texts }, codes: ['KV1002004'] }),
  );
  const drawer = inFront();
  // The menu opens on a phone only.
  const logOut = () => fireEvent.press(screen.getByText('Đăng xuất', { includeHiddenElements: true }));

  logOut();
  await screen.findByText(/^Còn 1 bản ghi chưa gửi: KV1002004\./);
  await press('Ở lại');
  await waitFor(() => expect(screen.queryByText(/^Còn 1 bản ghi chưa gửi: KV1002004\./)).toBeNull());
  expect(inFront()).toBe(drawer);

  logOut();
  await press('Đăng xuất');
  await waitFor(() => expect(inFront()).toBe(login));
});
