/*
 * Checks that a logout names unsent work before it goes ahead. One test holds an upload in the
 * outbox, declines the question and then confirms it; the other stores a scanned code under its
 * bag's place and lets the app try to send it. Both press the menu's logout entry through logOut
 * and look for the dialog's text.
 */
import { silence } from '@test/line';
import { inFront, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { InsertSealBillQov } from '@/api/courier/parcelBags';
import { LOST_SCANS_KEY } from '@/constants/storageKeys';
import { bagPlace } from '@/features/bags/bagPlace';
import { storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';
import { updates } from '@/platform/updates';

// The menu opens on a phone only.
const logOut = () => fireEvent.press(screen.getByText('Đăng xuất', { includeHiddenElements: true }));

// A row gives the home to open, the sub-app that owns the held upload, and the login expected at
// the end. The second row holds a 'QOV' upload under the Ecom home, so the leftovers must be found
// across sub-apps.
test.each([
  ['MainTabQov', 'QOV', 'AuthScreen'],
  ['MainTabEcom', 'QOV', 'AuthScreen'],
  ['MainTabDriver', 'Driver', 'LoginDriverV2'],
] as const)('a logout from %s names what is still to be sent, and can be taken back', async (home, subApp, login) => {
  // Mocked so that the logout cannot really restart the app during the test.
  jest.spyOn(updates, 'restart').mockResolvedValue();
  openScreen(home);
  await waitFor(() => expect(inFront()).toMatch(/^Drawer/));
  const texts = { section: 'bill', bill: 'KV1002004' };
  await act(() =>
    outbox.hold({ subApp, operation: 'uploadFileQueue', fields: { part: 'files', texts }, codes: ['KV1002004'] }),
  );
  // Kept to show later that staying leaves the same route in front.
  const drawer = inFront();
  logOut();
  await screen.findByText(/^Còn 1 bản ghi chưa gửi: KV1002004\./);
  await press('Ở lại');
  await waitFor(() => expect(screen.queryByText(/^Còn 1 bản ghi chưa gửi: KV1002004\./)).toBeNull());
  expect(inFront()).toBe(drawer);

  logOut();
  await press('Đăng xuất');
  await waitFor(() => expect(inFront()).toBe(login));
});

test('codes that were scanned into a bag and have got no answer are named, too', async () => {
  logInAs();
  const { name, about } = bagPlace({ kind: 'bag', brand: 'QOV', id: 1, value: 'TK1' });
  // Stored before the screen opens, so the code is already waiting when the app starts.
  storage.keep(LOST_SCANS_KEY, { [name]: { about, scans: [{ code: 'KV1002004', at: Date.now() }] } });
  const sent = jest.fn(silence);
  sandbox.answer(InsertSealBillQov, sent);
  openScreen('MainTabQov');
  // An attempt to send must have been made: the code has to be named even after that.
  await waitFor(() => expect(sent).toHaveBeenCalled());
  logOut();
  await screen.findByText(/^Còn 1 mã chưa ghi nhận: KV1002004\./);
});
