/*
 * Checks that the organisers' entrance is judged by a different list in each of two sub-apps,
 * first with a guest and then with an admin.
 */
import { currentRoute, openScreen } from '@test/openScreen';
import { act, screen, waitFor } from '@testing-library/react-native';
import { remoteConfig } from '@/platform/firebase';
import { pressEntry } from './pressEntry';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['QOV', 'NV0123', 'NV0777'],
  ['QOX', 'NV0777', 'NV0123'],
] as const)("in the menu of %s, the organisers' entrance refuses %s and opens for %s", async (subApp, guest, admin) => {
  // The remote list holds NV0777 alone. He gets in by QOV and is refused by QOX, which shows that
  // QOX goes by its own constant.
  jest.spyOn(remoteConfig, 'text').mockImplementation((key) => (key === 'usercheckin' ? '{"data":["NV0777"]}' : ''));
  openScreen('SettingCamera', undefined, { in: subApp });
  await screen.findByText('Áp dụng');

  await act(async () => pressEntry('checkinadmin', subApp, guest));
  expect(await screen.findByText('Bạn không có quyền truy cập')).toBeOnTheScreen();
  expect(currentRoute()?.name).toBe('SettingCamera');

  await act(async () => pressEntry('checkinadmin', subApp, admin));
  await waitFor(() => expect(currentRoute()?.name).toBe('CheckInYEPAdmin'));
});
