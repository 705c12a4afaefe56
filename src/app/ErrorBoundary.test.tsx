/*
 * Drives the app into a drawing error and checks the ways out that the user gets. `openBroken`
 * brings the error about, and both tests start from it. What was sent, the storage and the spied
 * `restart` then show what happened behind the screen.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { inFront, openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { subApps } from '@/constants/subApps';
import { sent } from '@/platform/firebase/index.web';
import { storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';
import { showMessage, type Message } from '@/utils/messages';

/** Whatever cannot be drawn, a screen or a layer above it, ends here. */
async function openBroken() {
  openScreen('FindBill');
  // Waiting for this button makes sure the screen itself was drawn, so the error comes from the
  // message that follows.
  await screen.findByRole('button', { name: 'Quay lại' });
  act(() => showMessage({ text: 'Of no kind' } as Message));
}

test('what cannot be drawn is reported once, and the user is offered a restart', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {}); // React tells of what a boundary has caught
  await openBroken();

  expect(await screen.findByRole('button', { name: 'Khởi động lại' })).toBeOnTheScreen();
  // Comparing the whole filtered list proves the single report: a second error would make it
  // longer.
  expect(sent.filter((one) => 'error' in (one as object))).toEqual([
    {
      error: expect.any(TypeError),
      attributes: { event_datetime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/) },
    },
  ]);
  log.mockRestore();
});

test('when a restart has not helped, a logout leads out', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The stub resolves without restarting anything, so the test has to play the restart itself.
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  await openBroken();
  await press('Khởi động lại');
  expect(restart).toHaveBeenCalled();
  expect(screen.queryByRole('button', { name: 'Đăng xuất' })).toBeNull();

  // Unmounting and opening again stands for the restart. Logout appears only on this second
  // failure, so the first attempt must be remembered outside the unmounted tree.
  screen.unmount();
  await openBroken();
  await press('Đăng xuất');
  await waitFor(() => expect(inFront()).toBe('AuthScreen'));
  // Listing the sub-apps that still have a record makes a failure show which ones the logout left
  // behind.
  expect(Object.values(subApps).filter(({ record }) => storage.getString(record))).toEqual([]);
  log.mockRestore();
});
