/*
 * Checks that changes to a booking hold up when data changes or a request gets lost between
 * opening a screen and sending. Two changes go through the shared testChanges scenarios; the tests
 * after them cover cases of their own. They alter the sandbox's data behind the open screen, so
 * the order matters: open first, then alter, then press.
 */
import { people } from '@sandbox/cast';
import { testChanges } from '@test/changes';
import { letPass, watchVisits } from '@test/clock';
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { assignTransportBookingDraf, updateTransportBookingsDrafsAPI } from '@/api/transport/bookingDrafts';
import { changedMeanwhile, goneMeanwhile } from '@/components/data/useChange';
import { commonFailure } from '@/utils/messages';

const booking = () => sandbox.data.transport.bookingDrafts.find(({ id }) => id === 1)!;

/**
 * Resolves once the new stop is shown, so later changes to the sandbox meet a page that has
 * loaded.
 */
const openStops = () => {
  openScreen('DetailTripWaitingBookIncurred', { id: 1, idTrip: 5 }, { as: 'coordinator' });
  return screen.findAllByText(/\(Phát sinh\)/);
};

// The standing status is one that rules the change out: a booking in "W" can no longer be refused,
// and one in "D" can no longer go on a trip.
testChanges({
  'refused booking': {
    change: updateTransportBookingsDrafsAPI,
    stored: booking,
    open: () => {
      openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
      return press('Từ chối');
    },
    edit: () => fill(/^Nhập lý do từ chối/, 'Hết xe'),
    send: () => press('Hoàn tất'),
    success: 'từ chối báo tải thành công',
    becomes: { booking_draft_status: 'R' },
    standing: { booking_draft_status: 'W' },
  },
  'booking on a trip': {
    change: assignTransportBookingDraf,
    stored: booking,
    open: openStops,
    send: () => press('Hoàn tất'),
    success: 'Cập nhật thành công',
    becomes: { booking_draft_status: 'W' },
    standing: { booking_draft_status: 'D' },
  },
});

test.each([
  ['while a booking was arranged', false],
  ['after a try that got lost', true],
])('goods that were added to a stop %s stay there', async (_, isRetry) => {
  // A function, because saving may replace the stored stops and an object kept from before would
  // then be out of date.
  const lastStop = () => sandbox.data.transport.trips.find(({ id }) => id === 5)!.details.at(-1)!;
  await openStops();
  if (isRetry) {
    loseRequest(assignTransportBookingDraf);
    await press('Hoàn tất');
    await screen.findByText(commonFailure);
  }
  // The page loaded the stop before this amount was set, so sending its old copy back would wipe
  // the amount out.
  lastStop().deliver_amt = 4321;
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(Number(lastStop().deliver_amt)).toBe(4321);
});

test('a booking that was cancelled meanwhile comes on no trip, however often that is asked for', async () => {
  await openStops();
  Object.assign(booking(), { booking_draft_status: 'D' });
  await press('Hoàn tất');
  await screen.findByText(new RegExp(changedMeanwhile));
  await press('Hoàn tất');
  // The first press reports the difference; the second meets a booking that is known to be
  // cancelled and is still refused.
  await screen.findByText(new RegExp(goneMeanwhile));
  expect(booking().booking_draft_status).toBe('D');
});

test('a booking that gets a trip while its cancellation is asked about is no longer offered for it', async () => {
  const wake = watchVisits();
  // Makes the coordinator the raiser, so the footer offers cancelling instead of refusing.
  Object.assign(booking(), { user_id: people.coordinator.id });
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
  await press('Huỷ báo tải');
  await screen.findByLabelText(/^Nhập lý do/);
  Object.assign(booking(), { booking_draft_status: 'W' });
  letPass(2);
  wake();
  jest.useRealTimers();
  await screen.findByText('Xe đã lấy hàng', { includeHiddenElements: true });
  // The footer is keyed by the booking's status, so the change to "W" mounts it anew and the open
  // reason form goes with the old one.
  await waitFor(() => expect(screen.queryByLabelText(/^Nhập lý do/)).toBeNull());
});

test('a stop that the driver has reached after a lost try is not undone by the next one', async () => {
  const stop = sandbox.data.transport.trips.find(({ id }) => id === 5)!.details.find((one) => !one.checkin_time)!;
  await openStops();
  loseRequest(assignTransportBookingDraf);
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  // Set between the lost try and the next, so a plain repeat of the first request would carry the
  // stop without its time.
  stop.checkin_time = new Date().toISOString();
  await press('Hoàn tất');
  await screen.findByText(new RegExp(changedMeanwhile));
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  // Looked up again by id, so that the check reads the trip as it stands after the save.
  const { details } = sandbox.data.transport.trips.find(({ id }) => id === 5)!;
  expect(details.find(({ id }) => id === stop.id)!.checkin_time).toBe(stop.checkin_time);
});
