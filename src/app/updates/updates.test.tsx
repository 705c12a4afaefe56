/*
 * Plays updates through the whole app, from the check at the start to the restart or the store.
 * publish makes a version available and gives the test control over its download, and
 * refuseThisVersion makes the signed-in courier outdated. Both have to run before render, because
 * the app asks for updates and for the published version as soon as it mounts.
 */
import { DeviceEventEmitter, Linking } from 'react-native';

import { press } from '@test/user';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { App } from '@/app/App';
import { ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { remoteConfig } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';

/** A newer version waits on the server; the test says how its download goes. */
function publish() {
  // These do nothing until the app calls updates.download, which puts the working functions into
  // the same object. Tests therefore call them through download and do not take them out
  // beforehand.
  const download = { progress: (_part: number) => {}, end: (_hasCome: boolean) => {}, fail: () => {} };
  jest.spyOn(updates, 'check').mockResolvedValue(true);
  jest.spyOn(updates, 'download').mockImplementation(
    (onProgress) =>
      new Promise((resolve, reject) => {
        Object.assign(download, { progress: onProgress, end: resolve, fail: () => reject(new Error('No network')) });
      }),
  );
  return download;
}

function refuseThisVersion() {
  // One entry in datarole keeps the daily pledge from lying above the update notices.
  storage.set(ROZER_USER_DATA_KEY, '{"androidKey":"lan","datarole":"[{}]"}');
  jest.spyOn(remoteConfig, 'text').mockImplementation((key) => (key === 'version' ? '05.2025' : ''));
}

beforeEach(() => jest.restoreAllMocks());

test('an update installs itself, and the app starts again when the user says so', async () => {
  const download = publish();
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  render(<App />);

  expect(await screen.findByText('Đang tải bản cập nhật, vui lòng đợi trong giây lát...')).toBeVisible();
  // The back button must not close the notice. Had it done so, the success text would not appear,
  // since useUpdate does not reopen a notice of the stage 'found'.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await act(async () => download.end(true));
  expect(screen.getByText('Cập nhật ứng dụng thành công')).toBeVisible();
  await press('Khởi động lại');
  await waitFor(() => expect(restart).toHaveBeenCalledTimes(1));
});

test.each<[string, (download: ReturnType<typeof publish>) => void]>([
  ['breaks off', (download) => download.fail()],
  ['brings nothing', (download) => download.end(false)],
])('a download that %s leaves the user in peace', async (_, end) => {
  // A failed download that nobody asked for is only written to the console, which is kept quiet
  // here.
  jest.spyOn(console, 'warn').mockImplementation();
  const download = publish();
  render(<App />);
  await screen.findByText('Cập nhật ứng dụng');
  await act(async () => end(download));
  expect(screen.queryByText('Cập nhật ứng dụng')).toBeNull();
});

test('a courier with an outdated version joins the download that is under way', async () => {
  const download = publish();
  refuseThisVersion();
  render(<App />);

  // This hides the notice of the start while its download goes on. The check that follows finds
  // that download running and joins it.
  await press('Chạy ngầm');
  await press('Kiểm tra phiên bản');
  await screen.findByText(/Bạn vừa có một bản cập nhật mới/);
  act(() => download.progress(0.4));
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: 40 });

  await press('Chạy ngầm');
  expect(await screen.findByText(/Phiên bản ứng dụng của bạn đã cũ/)).toBeVisible();
  // Both callers wait for the same promise, and the courier's request brings the hidden notice
  // back.
  await act(async () => download.end(true));
  expect(screen.getByText('Cập nhật ứng dụng thành công')).toBeVisible();
  expect(updates.download).toHaveBeenCalledTimes(1);
});

test('a courier whose update fails may try again, or go to the store', async () => {
  const download = publish();
  // Only the first check, made at the start, finds nothing; the courier's own check then answers
  // true.
  jest.mocked(updates.check).mockResolvedValueOnce(false);
  refuseThisVersion();
  render(<App />);

  await press('Kiểm tra phiên bản');
  await screen.findByText(/Bạn vừa có một bản cập nhật mới/);
  await act(async () => download.fail());
  expect(screen.getByText('Cập nhật ứng dụng thất bại')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Cập nhật' })).toBeVisible();
  // The failure has cleared the kept download, so this press checks again and starts a second one.
  await press('Kiểm tra phiên bản');
  expect(await screen.findByText(/Bạn vừa có một bản cập nhật mới/)).toBeVisible();
});

test('without an update to download, an outdated version leads to the store', async () => {
  jest.spyOn(updates, 'check').mockResolvedValue(false);
  refuseThisVersion();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<App />);

  // The check answers false, which brings the message and adds the store button pressed below.
  await press('Kiểm tra phiên bản');
  expect(await screen.findByText('Không có bản cập nhật ngầm nào, vui lòng bấm nút cập nhật')).toBeVisible();
  await press('Cập nhật');
  expect(open).toHaveBeenCalledWith('https://apps.example.com/android');
});
