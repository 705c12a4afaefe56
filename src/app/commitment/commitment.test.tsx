/*
 * Runs the whole app against a clock that stands at one morning, and checks who is asked for the
 * pledge and what is left in storage. The table covers the four kinds of courier at the start; the
 * longer test follows one pledge through a refusal to confirm, a change of courier, a failed write
 * and success.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { App } from '@/app/App';
import { LAST_COMMITMENT_KEY, ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { remoteConfig } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';

/**
 * JSON.stringify drops an undefined datarole, so the second row of the table stores a user without
 * that field.
 */
const signIn = (datarole?: string) => storage.set(ROZER_USER_DATA_KEY, JSON.stringify({ androidKey: 'lan', datarole }));

const pledge = () => screen.queryByText('Cam kết hàng ngày');

// 08:00 at +07:00 is 01:00 UTC, so toDateString gives Tue Dec 17 2024 in either zone.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-12-17T08:00:00+07:00') }));
afterEach(() => jest.useRealTimers());

test.each([
  { who: 'a courier', datarole: '[]', last: '', asked: true },
  { who: 'a courier without a list of roles', last: 'Mon Dec 16 2024', asked: true },
  { who: 'a courier who has pledged today', datarole: '[]', last: 'Tue Dec 17 2024', asked: false },
  { who: 'a courier with a role', datarole: '[{"roleID":7}]', last: '', asked: false },
])('$who: asked $asked', async ({ datarole, last, asked }) => {
  storage.set(LAST_COMMITMENT_KEY, last);
  signIn(datarole);
  render(<App />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(!!pledge()).toBe(asked);
  // Today's day survives the start; yesterday's has been replaced by ''.
  expect(storage.getString(LAST_COMMITMENT_KEY)).toBe(last.startsWith('Tue') ? last : '');
});

test('a pledge is asked of each new courier, above a refused version, and given once a day', async () => {
  storage.set(LAST_COMMITMENT_KEY, '');
  jest.spyOn(remoteConfig, 'text').mockReturnValue('05.2025');
  signIn('[]');
  render(<App />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText(/Phiên bản ứng dụng của bạn đã cũ/)).toBeNull(); // covered

  async function confirm() {
    fireEvent.press(screen.getByRole('button', { name: 'Xác nhận' }));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  const agree = () => fireEvent.press(screen.getByRole('switch', { name: 'Tôi cam kết' }));

  // The switch is still off, so the button is disabled and the press changes nothing.
  await confirm();
  expect(pledge()).toBeVisible();
  agree();
  // Removing the stored user signs the courier out, which takes the sheet and its switch away.
  act(() => storage.delete(ROZER_USER_DATA_KEY));
  expect(pledge()).toBeNull();
  act(() => signIn('[]'));
  expect(screen.getByRole('switch')).not.toBeChecked();

  agree();
  // Only the next write fails, so the first confirm shows the error and the second one succeeds.
  jest.spyOn(storage, 'set').mockImplementationOnce(() => {
    throw new Error('The phone is full');
  });
  await confirm();
  expect(screen.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible();
  expect(pledge()).toBeVisible();

  await confirm();
  expect(pledge()).toBeNull();
  expect(storage.getString(LAST_COMMITMENT_KEY)).toBe('Tue Dec 17 2024');
  expect(screen.getByText(/Phiên bản ứng dụng của bạn đã cũ/)).toBeVisible();
});
