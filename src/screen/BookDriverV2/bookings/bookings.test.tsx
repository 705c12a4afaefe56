/*
 * Plays the booking screens against the sandbox, an in-memory service whose data the tests both
 * read and change. A typical test opens a screen in a role, presses through it by its visible
 * texts, waits for the outcome on screen and then checks what was stored. Several change the
 * stored data behind an open screen, or lose or delay an answer, to show that stale steps are
 * refused and repeated ones do no harm. Waiting for the screen before reading the data matters,
 * since the presses set off asynchronous work.
 */
import { isOf, loseAnswer } from '@test/line';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import {
  assignTransportBookingDraf,
  getTransportBookingsDrafsByID,
  updateTransportBookingsDrafsAPI,
} from '@/api/transport/bookingDrafts';
import { getTransportTripsByID } from '@/api/transport/trips';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { changedMeanwhile } from '@/components/data/useChange';
import { commonFailure } from '@/utils/messages';

/**
 * Looks the booking up at each call, so an expectation sees the present state.
 */
const draft = (id: number) => sandbox.data.transport.bookingDrafts.find((one) => one.id === id)!;

test('a coordinator refuses a booking, and only with a reason', async () => {
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
  await press('Từ chối');
  // The first try goes without a reason and has to be stopped by the form.
  await press('Hoàn tất');
  await screen.findByText(/Vui lòng nhập lý do từ chối/);

  await fill(/^Nhập lý do từ chối/, 'Hết xe');
  await press('Hoàn tất');
  await screen.findByText('Lý do từ chối');
  expect(draft(1)).toMatchObject({ booking_draft_status: 'R', reject_reason: 'Hết xe' });
});

test('whoever raised a booking tells that the vehicle left it behind', async () => {
  openScreen('WaitingBookIncurredDetail', { id: 3 }, { as: 'storekeeper' });
  await press('Xe không lấy hàng!');
  await press('Hàng vượt quá tải trọng xe', 'radio');
  await press('Hoàn tất');
  // The cancel button returns because "N" counts as open again, while "W" offers the raiser the
  // two pickup answers instead.
  await screen.findByRole('button', { name: 'Huỷ báo tải' });
  expect(draft(3)).toMatchObject({ booking_draft_status: 'N', reject_reason: 'Hàng vượt quá tải trọng xe' });
});

test('a trip that has not loaded is not saved without its stops', async () => {
  sandbox.answer(getTransportTripsByID, () => Response.json({ message: 'Máy chủ bận' }, { status: 500 }));
  openScreen('DetailTripWaitingBookIncurred', { id: 1, idTrip: 5 }, { as: 'coordinator' });
  await screen.findByRole('button', { name: 'Thử lại' });
  await press('Hoàn tất');
  await screen.findByRole('button', { name: 'Thử lại' });
  // Still "O": the press on a page without its trip has assigned nothing.
  expect(draft(1).booking_draft_status).toBe('O');
});

test('why a booking is not shown stays on its page', async () => {
  // No booking comes with this reply, so the page has just the message to show.
  sandbox.reply(getTransportBookingsDrafsByID, { success: false, message: 'Báo tải đã bị huỷ' });
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
  await waitFor(() => expect(screen.getAllByText('Báo tải đã bị huỷ')).toHaveLength(2)); // and the passing message
});

test("a booking for a customer's address is named by all its parts", async () => {
  openScreen('UpdateWaitingBookIncurred', {}, { as: 'storekeeper' });
  // The preset warehouse has to be there first, as the form refuses to finish without one.
  await screen.findByText('KTB - Kho Tân Bình');
  await press('Thêm điểm dừng');
  await press('Kho khách hàng', 'radio');
  await press('Tỉnh thành', 'combobox');
  await fill('Nhập để tìm kiếm', 'ho chi minh');
  await press(/Hồ Chí Minh/, 'radio');
  await pick('Quận huyện', '770 - Quận 3');
  await pick('Phường xã', /Võ Thị Sáu/);
  await fill('Địa chỉ', '12 Pasteur');
  await fill('Nhận hàng', '250');
  // The same words opened the sheet above; here they add the filled-in stop.
  await press('Thêm điểm dừng');
  await press('Hoàn tất');

  await waitFor(() => expect(currentRoute()?.name).toBe('WaitingBookIncurred'));
  // The new booking is expected at the front of the list. The weight was typed as text but must be
  // stored as the number 250, because toMatchObject does not convert types.
  expect(sandbox.data.transport.bookingDrafts[0]!.details).toMatchObject([
    { to_wh_name: expect.stringMatching(/^12 Pasteur, Phường Võ Thị Sáu, Quận 3, .*Hồ Chí Minh$/), weight_pickup: 250 },
  ]);
});

test('a booking goes on its trip once, and what is changed after a lost answer is stored next', async () => {
  const trip = sandbox.data.transport.trips.find(({ id }) => id === 5)!;
  openScreen('DetailTripWaitingBookIncurred', { id: 1, idTrip: 5 }, { as: 'coordinator' });
  await screen.findAllByText(/\(Phát sinh\)/);
  // The service takes the booking, but the app does not learn of it, and the line stays down until
  // reconnect().
  const reconnect = loseAnswer(assignTransportBookingDraf, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  // Counted after the first try, so the booking's stop is already included. An equal length at the
  // end shows that the later presses did not add it again.
  const count = trip.details.length;
  reconnect();

  // A change made after the lost answer, which the repeated press must not silently drop.
  await press('TG khai thác', 'combobox');
  await press('30 phút', 'radio');
  await press('Hoàn tất');
  await screen.findByText(/đã được ghi nhận: BT260001, CX250005/);
  // Once the trip is loaded anew, the stop is an ordinary one without the mark of a new stop.
  await waitFor(() => expect(screen.queryByText(/\(Phát sinh\)/)).toBeNull());
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(trip.details).toHaveLength(count);
});

test('a trip that has not loaded anew does not lose the booking that it has taken', async () => {
  const trip = sandbox.data.transport.trips.find(({ id }) => id === 5)!;
  openScreen('DetailTripWaitingBookIncurred', { id: 1, idTrip: 5 }, { as: 'coordinator' });
  await screen.findAllByText(/\(Phát sinh\)/);
  const reconnect = loseAnswer(assignTransportBookingDraf, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  const count = trip.details.length;
  reconnect();

  let asked = 0;
  // Counts the request and then returns a fresh Response, since the body of one can be read just
  // once.
  sandbox.answer(getTransportTripsByID, () => (asked++, new Response('', { status: 502 })));
  await press('TG khai thác', 'combobox');
  await press('30 phút', 'radio');
  await press('Hoàn tất');
  await screen.findByText(/đã được ghi nhận: BT260001, CX250005/);
  await screen.findByText('Thử lại');
  const before = asked;
  await press('Hoàn tất');
  // The press must ask for the trip again instead of saving what the page still holds.
  await waitFor(() => expect(asked).toBeGreaterThan(before));
  // Waits until the work is over; otherwise the check for a missing success text could pass simply
  // by being early.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
  expect(trip.details).toHaveLength(count);
});

test('a stop that the vehicle reaches while a booking is arranged keeps its time, and the others their hours', async () => {
  const trip = sandbox.data.transport.trips.find(({ id }) => id === 5)!;
  openScreen('DetailTripWaitingBookIncurred', { id: 1, idTrip: 5 }, { as: 'coordinator' });
  await screen.findAllByText(/\(Phát sinh\)/);
  await press('TG khai thác', 'combobox');
  await press('30 phút', 'radio');
  // The first stop not yet reached. It is changed in the sandbox after the page has loaded, so the
  // page holds it without a time.
  const next = trip.details.find(({ checkin_time }) => !checkin_time)!;
  const checkin_time = (next.checkin_time = new Date().toISOString());
  await press('Hoàn tất');
  // The first press is refused because the trip differs from the one on screen; the second goes
  // through with the newer data.
  await screen.findByText(new RegExp(changedMeanwhile));
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(trip.details.find(({ id }) => id === next.id)).toMatchObject({ checkin_time });
  // The 30 minutes were picked before the refusal and must survive it without being picked again.
  expect(trip.details).toContainEqual(expect.objectContaining({ estimate_pickup: 30 }));
});

test('the way to another trip waits for the old status, which could else arrive after the new one', async () => {
  const { fetch } = sandbox;
  let arrive = () => {};
  // The executor runs at once, so arrive is the real resolver before any request is made.
  const isThere = new Promise<void>((resolve) => (arrive = resolve));
  sandbox.fetch = async (request: Request) => {
    // Holds back just the status update; other requests pass, so the page loads as usual.
    if (isOf(updateTransportBookingsDrafsAPI, request)) await isThere;
    return fetch(request);
  };
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
  fireEvent.press((await screen.findAllByRole('radio'))[0]!);
  await press('Tiếp tục');
  await screen.findByRole('progressbar');
  // The update is still on its way, so the next screen must not have opened.
  expect(currentRoute()?.name).toBe('WaitingBookIncurredDetail');

  arrive();
  await screen.findAllByText(/\(Phát sinh\)/);
  await press('Hoàn tất');
  // Had the status "C" arrived after the assignment, it would have overwritten this "W".
  await waitFor(() => expect(draft(1).booking_draft_status).toBe('W'));
});

test.each([
  ['coordinator', 'Từ chối', /^Nhập lý do từ chối/],
  ['storekeeper', 'Huỷ báo tải', /^Nhập lý do huỷ/],
] as const)('a booking that has got a trip since its last load is not ended: %s', async (as, way, reason) => {
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as });
  await press(way);
  // Set after the form is open, so the page still rests on the old status when the reason is sent.
  draft(1).booking_draft_status = 'W';
  await fill(reason, 'Hết xe');
  await press('Hoàn tất');
  await screen.findByText(new RegExp(changedMeanwhile));
  expect(draft(1).booking_draft_status).toBe('W');
});

// The two ways differ inside onUpdate: the first has a status to store, the second has nothing to
// store for a booking without a trip and is compared all the same.
test.each(['Tiếp tục', 'Tạo chuyến xe'])(
  'a booking that has got a trip since its last load keeps it: %s',
  async (way) => {
    openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
    // "Tiếp tục" needs a chosen trip, or it would stop at the request to choose one.
    fireEvent.press((await screen.findAllByRole('radio'))[0]!);
    draft(1).booking_draft_status = 'W';
    await press(way);
    await screen.findByText(new RegExp(changedMeanwhile));
    expect(draft(1).booking_draft_status).toBe('W');
    // The page loads the booking anew, and "W" is not open, so neither way is offered any longer.
    await waitFor(() => expect(screen.queryByRole('button', { name: way })).toBeNull());
  },
);

test("a server's fault does not say that a vehicle has no position", async () => {
  sandbox.answer(checkOutEUP, () => new Response('', { status: 502 }));
  openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
  await press('Xem vị trí xe');
  await screen.findByText(/Có lỗi xảy ra/);
  // A failed request says nothing about the vehicle, so the text for an unknown position must not
  // appear.
  expect(screen.queryByText('Không tìm thấy vị trí xe')).toBeNull();
});
