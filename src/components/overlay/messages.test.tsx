/*
 * Checks how messages and loading overlays come and go when a real `OverlayHost` draws them. The
 * message helpers are called from outside the component tree, so `act` lets their updates settle
 * before the screen is queried. Only the first test uses fake timers, to move past display times
 * without waiting.
 */
import { act, render, screen } from '@testing-library/react-native';

import { showErrorMessage, showFailure, showLastingError, showMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { LoadingOverlay } from './LoadingOverlay';
import { Messages } from './Messages';
import { OverlayHost } from './OverlayHost';

test('the newest messages show for a while, an empty one not at all', () => {
  jest.useFakeTimers();
  render(<Messages />, { wrapper: OverlayHost });

  act(() => showSuccessMessage('Cập nhật thành công'));
  act(() => showErrorMessage(''));
  expect(screen.getByRole('alert')).toHaveTextContent(/Thông báo.*Cập nhật thành công/);

  // Three successes have been asked for by now, the last two with the same text, yet only two
  // alerts are expected.
  act(() => showSuccessMessage('Gửi ảnh thành công'));
  act(() => showSuccessMessage('Gửi ảnh thành công'));
  expect(screen.getAllByRole('alert')).toHaveLength(2);

  // `getByRole` throws on more than one match, so this also proves that neither success is left
  // beside the failure.
  act(() => jest.advanceTimersByTime(1000));
  act(() => showFailure(new Refusal('Vận đơn đã giao')));
  expect(screen.getByRole('alert')).toHaveTextContent(/Vận đơn đã giao/);

  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByRole('alert')).toBeNull();

  // The lasting error is sent twice and must end as a single alert. It outlives two minutes of
  // fake time, while the success shown halfway has gone by the end.
  act(() => showLastingError('Mã xuất nhập kho đã đóng: KV1, KV2'));
  act(() => showLastingError('Mã xuất nhập kho đã đóng: KV1, KV2'));
  act(() => jest.advanceTimersByTime(60_000));
  act(() => showSuccessMessage('Cập nhật thành công'));
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByRole('alert')).toHaveTextContent(/KV1, KV2/);
  jest.useRealTimers();
});

test('the hint to look again shows beside a success, and goes with the next one', () => {
  render(<Messages />, { wrapper: OverlayHost });
  act(() => showSuccessMessage('Đã xác nhận Hà Nội'));
  // The hint makes two alerts with the success before it. `yields` marks it as the one to leave
  // when another success arrives.
  act(() => showMessage({ title: 'Thông báo', text: 'Hãy xem rồi nhấn lại', kind: 'info', yields: true }));
  expect(screen.getAllByRole('alert')).toHaveLength(2);
  act(() => showSuccessMessage('Đã xác nhận Huế'));
  expect(screen.queryByText('Hãy xem rồi nhấn lại')).toBeNull();
});

test('one loading overlay shows until the last request has ended', () => {
  const requests = (bills: boolean, trips: boolean) => (
    <OverlayHost>
      <LoadingOverlay isLoading={bills} textcustom="Đang tải vận đơn" />
      <LoadingOverlay isLoading={trips} textcustom="Đang tải chuyến xe" />
    </OverlayHost>
  );

  // Both requests load at first, but the host draws only the first layer of the level 'loading'.
  // Once the bills have ended, the trips' overlay takes that place, and its text becomes the
  // accessible name.
  const { rerender } = render(requests(true, true));
  expect(screen.getAllByRole('progressbar')).toHaveLength(1);
  rerender(requests(false, true));
  expect(screen.getByRole('progressbar', { name: 'Đang tải chuyến xe' })).toBeVisible();
  rerender(requests(false, false));
  expect(screen.queryByRole('progressbar')).toBeNull();
});
