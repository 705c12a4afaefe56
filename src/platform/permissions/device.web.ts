/*
 * Shows a hint in place of opening settings, and counts a browser without `mediaDevices` as having
 * no camera.
 */
import { showWarningMessage } from '@/utils/messages';

/** No page may open the browser's settings. */
export const openSettings = async () =>
  showWarningMessage('Hãy cho phép trong cài đặt trang web, cạnh thanh địa chỉ của trình duyệt.');

export async function hasCamera() {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'videoinput');
}
