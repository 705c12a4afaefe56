/*
 * Drives the trip screens as a driver or coordinator would and checks what reaches the sandbox,
 * which stands in for the server. A test first shapes the stored trip or replaces the answer of an
 * operation, then opens a screen, presses and types, and at last compares messages, bodies sent or
 * stored records. Trip 5 is opened as a regular trip and trip 6 as an inner one. Much of it is
 * about bad lines: refusals, silence and lost answers must neither repeat a step nor lose what was
 * entered. Changes to the stored data have to come before the screen that loads them is opened.
 */
import { loseAnswer, loseAnswers, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, pressBack, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createTransportTripProblem, getListReason, updateTransportTripProblem } from '@/api/transport/tripProblems';
import { getLastTrip, getTransportTripsByID } from '@/api/transport/trips';
import { CheckInTripAPI, CheckOutTripAPI } from '@/api/transport/tripStops';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { getRomoocAPI } from '@/api/transport/vehicles';
import { startFollowUps } from '@/app/followUps';
import { navigate } from '@/navigation/ref';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';

/**
 * Looks the trip up anew at each call, so a test can shape it beforehand and read what a step has
 * made of it.
 */
const tripOf = (id: number) => sandbox.data.transport.trips.find((trip) => trip.id === id)!;
const uploads = () => sandbox.data.transport.tripUploads;
const now = () => new Date().toISOString();
const place = { lat: 10.8, lng: 106.6 };
/**
 * Without data, `success` decides the case: false is a tracker that refuses, true one that agrees
 * and names no place.
 */
const tracks = (data: object | undefined, success = true) => sandbox.answer(checkOutEUP, () => ({ success, data }));

/** Keeps what an operation is sent, and refuses it. */
function refusing(operation: typeof CheckInTripAPI | typeof CheckOutTripAPI) {
  const bodies: object[] = [];
  sandbox.answer(operation, (body) => {
    bodies.push(body);
    return { success: false, message: 'Xe chưa tới kho' };
  });
  // Handed out while still empty; it fills as the screen sends, so a test can take hold of it
  // before the first press.
  return bodies;
}

/** Presses the button of the stop that is next. */
async function enter() {
  // Several stops may show this button, so the enabled ones are asked for and the first is taken.
  const [button] = await screen.findAllByRole('button', { name: 'Vào trạm', disabled: false });
  await act(async () => void fireEvent.press(button!));
}

async function addPhoto(tile: string, shown: string) {
  await press(tile);
  await press('Chọn ảnh');
  // Waits until the photo is in the form; otherwise the next press could come before it and be
  // told that the photo is missing.
  await screen.findByLabelText(shown);
}

test('without a position, and past a warning, a regular trip ends at nowhere', async () => {
  // `findVehicle` turns this refusal into no position. The step still goes out, with 0, 0, the
  // note on the lost signal and both readings at 0.
  tracks(undefined, false);
  const sent = refusing(CheckInTripAPI);
  openScreen('DetailTrip', { id: 5 });
  await press('Kết thúc chuyến');
  await screen.findByText('Một số trạm dừng sẽ bị bỏ qua nếu bạn check in trạm này');
  await press('Đồng ý');
  await screen.findByText('Xe chưa tới kho');
  const note = 'Không tìm thấy vị trí xe - Mất định vị';
  expect(sent).toEqual([{ lat: 0, lng: 0, note, odo_number: 0, odo_sys_number: 0 }]);
});

test.each([
  ['DetailTrip', 5, 'Kết thúc chuyến'],
  ['DetailTripInner', 6, 'Vào trạm'],
  ['DetailTripInner', 6, 'Kết thúc chuyến'],
] as const)('%s: who has not left a stop is asked before the next one passes it over', async (name, id, reaches) => {
  const stops = tripOf(id).details;
  stops.slice(0, -2).forEach((stop) => Object.assign(stop, { checkin_time: now(), checkout_time: now() }));
  // The stop not yet left is the last but one in trip 5, so the end comes next. In trip 6 it is
  // the third from the end, which leaves an ordinary stop and the final one ahead, for the two
  // buttons tried.
  Object.assign(stops.at(id === 5 ? -2 : -3)!, { checkin_time: now(), checkout_time: undefined });
  const sent = refusing(CheckInTripAPI);
  openScreen(name, { id });
  await press(reaches);
  // Which of the two questions comes does not matter here, as long as one stands between the press
  // and the check-in.
  await screen.findByText(/^(Bạn chưa rời trạm|Một số trạm dừng sẽ bị bỏ qua)/);
  await press('Quay lại');
  expect(sent).toEqual([]);
});

test('a tracker that says yes and names no place stops the step', async () => {
  // Unlike the refusal in the first test, this answer makes `findVehicle` throw, so `take` has no
  // turn and no check-in is sent.
  tracks(undefined);
  const sent = refusing(CheckInTripAPI);
  openScreen('DetailTripInner', { id: 6 });
  await enter();
  await screen.findByText('Không tìm thấy vị trí xe');
  expect(sent).toEqual([]);
});

test('whoever is ahead of the plan asks the tracker for the time since they set out', async () => {
  const trip = tripOf(6);
  // With the planned start an hour ahead, `startOf` has to fall back on the check-in at the first
  // stop.
  trip.start_at = new Date(Date.now() + 3_600_000).toISOString();
  Object.assign(trip.details[0]!, { checkin_time: now(), checkout_time: now() });
  trip.details[1]!.checkin_time = now();
  const windows: { from?: string; to?: string }[] = [];
  sandbox.answer(checkOutEUP, (window) => (windows.push(window), { success: true, data: { ...place, odo: 12 } }));
  openScreen('DetailTripInner', { id: 6 });
  await press('Rời trạm');
  await press('Đồng ý');
  await screen.findByText('Rời trạm thành công');
  // Turns 18/03/2026 08:00:00 into 20260318 08:00:00, so that comparing the texts compares the
  // times.
  const sortable = (time = '') => time.replace(/(..).(..).(....)/, '$3$2$1');
  // A window that began at the planned start would end before it begins, and would be listed here.
  expect(windows.filter(({ from, to }) => sortable(from) > sortable(to))).toEqual([]);
});

test('a refused departure keeps odometer and seal', async () => {
  // `Object.assign` gives back the trip itself, so one line sets the base of 1000 and enters the
  // third stop. As that is not the first stop, the base is the trip's own and not the last trip's.
  Object.assign(tripOf(5), { odo_start: 1000 }).details[2]!.checkin_time = now();
  tracks({ ...place, odo: 12.7 });
  const sent = refusing(CheckOutTripAPI);
  openScreen('DetailTrip', { id: 5 });
  await press('Rời trạm');
  // 1000 and the 12 whole kilometres of 12.7, shown with a dot for the thousands.
  await screen.findByDisplayValue('1.012');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập số SEAL');
  await type('Số SEAL', '12.345');
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText('Xe chưa tới kho');
  // The seal goes out without the dot that groups it on the screen, and as text, while the
  // odometer is a number.
  expect(sent).toEqual([{ ...place, odo_number: 1012, odo_sys_number: 1012, seal_number: '12345' }]);
  expect(screen.getByLabelText('Số SEAL')).toHaveDisplayValue('12.345');
});

test('a late reading leaves the typed one alone, and the end of an inner trip needs no seal', async () => {
  let answer = () => {};
  // The executor runs at once, so `answer` is already the real resolve when the tracker is asked.
  // The reading hangs until the test calls it.
  const answered = new Promise<void>((resolve) => (answer = resolve));
  sandbox.answer(checkOutEUP, () => answered.then(() => ({ success: true, data: { ...place, odo: 900 } })));
  openScreen('CheckOutTripInner', { id: 604, idVehicle: 302, isFinal: true });
  await type('Số ODO', '1.234');
  // The 900 arrives after the driver has typed 1.234 and must not replace it; `odo_end` below
  // proves which one was sent.
  answer();
  await addPhoto('Hình ảnh ODO', 'Xem ảnh Hình ảnh ODO');
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText('Kết thúc chuyến thành công');
  expect(tripOf(6)).toMatchObject({ status: 'F', odo_end: 1234 });
  // One photo makes two uploads, one for each of the two sections that the test on follow-ups
  // names.
  await waitFor(() => expect(uploads()).toHaveLength(2));
});

test.each([
  ['DetailTrip', 5],
  ['DetailTripInner', 6],
] as const)('%s: a DSS odometer is not counted from 0 while nobody tells where it stood', async (name, id) => {
  const { vehicle_id, details } = tripOf(id);
  // Keeps the first and the last stop, so the one being left is the first, whose reading builds on
  // the vehicle's last trip.
  details.splice(1, details.length - 2);
  Object.assign(details[0]!, { checkin_time: now(), checkout_time: undefined });
  Object.assign(details[1]!, { checkin_time: undefined, checkout_time: undefined });
  sandbox.data.transport.vehicles.find((vehicle) => vehicle.id === vehicle_id)!.partner_gps = 'DSS';
  tracks({ ...place, odo: 12 });
  // With DSS, `sinceLastTrip` gives no reading when this answer stays out. If it fell back on 0,
  // the form would be filled with 12 and the message below would not come.
  sandbox.answer(getLastTrip, silence);
  openScreen(name, { id });
  await press('Rời trạm');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập số ODO');
});

test('what was entered for a middle stop outlasts a restart, and goes out when it is left', async () => {
  tripOf(6).details[1]!.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await press('Cập nhật ODO và SEAL');
  await type('Số ODO', '52000');
  await type('Số SEAL', '77');
  // Five of the six photos; the right side is left out so that the form names exactly that one.
  for (const tile of ['Hình ảnh ODO', 'Hình ảnh SEAL', 'Mặt trước xe', 'Mặt sau xe', 'Bên trái xe']) {
    await addPhoto(tile, `Xem ảnh ${tile}`);
  }
  await press('Hoàn tất');
  await screen.findByText('Vui lòng thêm ảnh bên phải xe');
  await addPhoto('Bên phải xe', 'Xem ảnh Bên phải xe');
  // Unmounting takes the state of the screen with it, so what the next opening shows must come
  // from what the phone has kept.
  screen.unmount();

  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Đã nhập, sẽ gửi khi rời trạm: ODO 52.000 - SEAL 77 - 6 ảnh');
  await press('Rời trạm');
  await press('Đồng ý');
  // Six photos make seven uploads, one more than there are photos, just as the single photo of a
  // final stop makes two.
  await waitFor(() => expect(uploads()).toHaveLength(7));
  // Once sent, the draft must be gone, or it would still be announced as waiting.
  expect(screen.queryByText(/Đã nhập/)).toBeNull();
  expect(tripOf(6).details[1]).toMatchObject({ odo_number: 52_000, seal_number: '77' });
});

test('a problem whose answer is lost gets its photo, and stops the trip', async () => {
  // The problem is stored, but the phone is not told. It has to be found again in the trip before
  // its photo can go anywhere.
  loseAnswer(createTransportTripProblem);
  openScreen('DetailTrip', { id: 5 });
  await press(/^ ?Sự cố/);
  await pick('Loại sự cố', 'Kẹt xe');
  await press('Bắt đầu');
  await screen.findByText('Vui lòng tải lên ít nhất 1 hình ảnh sự cố');
  await addPhoto('Thêm ảnh', 'Xem ảnh 1');
  await press('Bắt đầu');
  await screen.findByText('Kết thúc sự cố');
  expect(screen.getByRole('button', { name: 'Kết thúc chuyến' })).toBeDisabled();
  const { id } = tripOf(5).problem.at(-1)!;
  // The upload bears the id of the stored problem, although no answer ever brought that id to the
  // phone.
  await waitFor(() => expect(uploads()).toMatchObject([{ id, object_type: 'TRANSPORT_TRIP_PROBLEM_0' }]));
});

test('the same problem is reported again after the first one, whose answer was lost, has ended', async () => {
  // A function, because the list is read before the reports and again after them.
  const reasons = () => tripOf(5).problem.map(({ problem }) => problem);
  const before = reasons();
  openScreen('DetailTrip', { id: 5 });
  const fillIn = async () => {
    await press(/^ ?Sự cố/);
    await pick('Loại sự cố', 'Kẹt xe');
    await addPhoto('Thêm ảnh', 'Xem ảnh 1');
    await press('Bắt đầu');
  };
  // With `staysDown` the line does not recover by itself: the failure reaches the driver, and
  // `mend` decides when things go on.
  const mend = loseAnswer(createTransportTripProblem, { staysDown: true });
  await fillIn();
  await screen.findByText(commonFailure);
  mend();
  pressBack();
  // Back on the trip, loading again brings up the first problem, which must be ended before
  // another can be reported.
  await press('Thử lại');
  await press(/Kết thúc sự cố/);
  await fillIn();
  await screen.findByText('Báo cáo sự cố thành công');
  // Exactly two more: the first was not stored twice, and the second was not taken for the first
  // because of its equal reason.
  expect(reasons()).toEqual([...before, 'Kẹt xe', 'Kẹt xe']);
  // Two different ids mean that each problem got a photo of its own.
  await waitFor(() => expect(new Set(uploads().map(({ id }) => id)).size).toBe(2));
});

test('a tracker that gives no answer has not lost the vehicle', async () => {
  // `placeOfProblem` takes a refusal for a missing place but lets silence through as a failure, so
  // the driver reads of the line and not of a lost vehicle.
  sandbox.answer(checkOutEUP, silence);
  openScreen('DetailTrip', { id: 5 });
  await press(/^ ?Sự cố/);
  await pick('Loại sự cố', 'Kẹt xe');
  await addPhoto('Thêm ảnh', 'Xem ảnh 1');
  await press('Bắt đầu');
  await screen.findByText(commonFailure);
  expect(screen.queryByText('Không tìm thấy vị trí xe')).toBeNull();
  // The photo is still in the form, so the driver can try again without taking it anew.
  expect(screen.getByLabelText('Xem ảnh 1')).toBeVisible();
});

test('why a trip is not shown stays on its page', async () => {
  sandbox.reply(getTransportTripsByID, { success: false, message: 'Chuyến xe đã bị xoá' });
  openScreen('DetailTrip', { id: 5 });
  await waitFor(() => expect(screen.getAllByText('Chuyến xe đã bị xoá')).toHaveLength(2)); // and the passing message
});

test('whatever follows a departure goes out once its trip tells of it, though nobody sends it again', async () => {
  startFollowUps();
  const mend = loseAnswer(CheckOutTripAPI, { staysDown: true });
  openScreen('CheckOutTripInner', { id: 604, idTrip: 6, idVehicle: 302, isFinal: true, agreed: [602, 603] });
  await addPhoto('Hình ảnh ODO', 'Xem ảnh Hình ảnh ODO');
  await type('Số ODO', '1234');
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText(commonFailure);
  mend();
  // Nobody presses the button a second time: the retry of the outbox alone has to find out that
  // the departure was stored, and then release the photos.
  outbox.retry();
  await waitFor(() =>
    expect(
      uploads()
        .map(({ section }) => section)
        .sort(),
    ).toEqual(['section_img_driver_app', 'tms_checkout_trip']),
  );
});

test('a stored check-in is not sent again from a trip that could not be loaded after it', async () => {
  let checkIns = 0;
  const loads = () => sandbox.answer(getTransportTripsByID, () => ({ success: true, data: tripOf(6) }));
  sandbox.answer(CheckInTripAPI, (_, id) => {
    checkIns++;
    tripOf(6).details.find((stop) => String(stop.id) === String(id))!.checkin_time = now();
    // From here on the trip cannot be loaded, although the stop already has its check-in. The
    // screen is left with a trip that is out of date.
    sandbox.answer(getTransportTripsByID, () => Response.json({ message: 'Mất sóng' }, { status: 504 }));
    return { success: true };
  });
  loads();
  openScreen('DetailTripInner', { id: 6 });
  await enter();
  await screen.findByRole('button', { name: 'Thử lại' });
  loads();
  // The old trip still offers the button. The press must first load the trip and find the check-in
  // there, which keeps the count at 1.
  await enter();
  await screen.findByText('Rời trạm');
  expect(checkIns).toBe(1);
});

test('a step that still runs is not taken anew by whoever opens the trip again', async () => {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  let checkIns = 0;
  sandbox.answer(CheckInTripAPI, async (_, id) => {
    checkIns++;
    // Holds the check-in open, so that the screen can be left and opened again while it runs.
    await answered;
    tripOf(6).details.find((stop) => String(stop.id) === id)!.checkin_time = now();
    return { success: true };
  });
  openScreen('DetailTripInner', { id: 6 });
  await enter();
  // Going back before the request is out would test a step that has not begun.
  await waitFor(() => expect(checkIns).toBe(1));
  pressBack();
  await act(async () => navigate('DetailTripInner', { id: 6 }));
  await enter();
  // The newly opened screen shows that it waits for the running step instead of beginning one.
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await act(async () => answer());
  await screen.findByText('Đã đến');
  expect(checkIns).toBe(1);
});

test('reasons that did not come are asked for again', async () => {
  const mend = loseAnswers(getListReason);
  openScreen('DetailTrip', { id: 5 });
  await press(/^ ?Sự cố/);
  await press('Loại sự cố', 'combobox');
  // This reason is part of the app (`otherReason`), so it is on offer even when the list has not
  // come.
  await screen.findByRole('radio', { name: 'Khác' });
  mend();
  await press('Thử lại');
  await screen.findByRole('radio', { name: 'Kẹt xe' });
});

test('a problem whose start comes in milliseconds ends with its true minutes', async () => {
  const ends: { total_time: number; end_at: number }[] = [];
  const start = Date.now() - 3_600_000;
  // The type wants text here; `as never` lets the number past it.
  tripOf(5).problem.push({ id: 70, status: 'O', start_at: start as never });
  sandbox.answer(updateTransportTripProblem, (body) => (ends.push(body), { success: true }));
  openScreen('DetailTrip', { id: 5 });
  await press(/Kết thúc sự cố/);
  await screen.findByText('Kết thúc sự cố thành công');
  // The end is taken from the body sent, so the expected minutes hold however long the test itself
  // takes.
  expect(ends[0]!.total_time).toBe(Math.floor((ends[0]!.end_at - start) / 60_000));
});

test('a stop is skipped with a reason, and a changed way counts as seen', async () => {
  tripOf(5).is_pick_ship = 1;
  openScreen('DetailTrip', { id: 5 });
  fireEvent.press((await screen.findAllByRole('button', { name: 'Bỏ qua trạm' }))[0]!);
  await press('Gửi');
  await screen.findByText('Vui lòng nhập lý do bỏ trạm!');
  await type('Nhập lý do bỏ qua trạm dừng', 'Kho đóng cửa');
  await press('Gửi');
  await screen.findByText('2 / 4 Trạm');
  // No press here was aimed at this flag: it went from 1 to 0 because the trip was opened.
  expect(tripOf(5).is_pick_ship).toBe(0);
});

test('the coordinator changes the trailer', async () => {
  const before = tripOf(11).romooc_id;
  const mend = loseAnswers(getRomoocAPI);
  openScreen('DetailTrip', { id: 11 }, { as: 'coordinator' });
  await press('Đổi Romooc');
  await press('Thay đổi'); // the list is missing, and the trip's own trailer with it
  await screen.findByText(commonFailure);
  // With no list there is no trailer to send, and the stored one must not be overwritten with
  // nothing.
  expect(tripOf(11).romooc_id).toBe(before);

  mend();
  await pick('Romooc', '51R04512');
  await press('Thay đổi');
  await screen.findByText('Thay đổi romooc thành công');
  expect(tripOf(11)).toMatchObject({ romooc_id: 401, romooc_number: '51R04512' });
});

test('a trailer that the list lacks is not changed without a choice', async () => {
  const before = tripOf(11).romooc_id;
  sandbox.answer(getRomoocAPI, () => ({ success: true, data: { data: [] } }));
  openScreen('DetailTrip', { id: 11 }, { as: 'coordinator' });
  await press('Đổi Romooc');
  await screen.findByLabelText('Romooc');
  // The message depends on the empty list having arrived, so the press is repeated until it has.
  await waitFor(() => press('Thay đổi').then(() => screen.getByText('Bạn chưa nhập biển số xe')));
  expect(tripOf(11).romooc_id).toBe(before);
});

test('a load report is rejected, also without a reason, and leaves the list', async () => {
  openScreen('IncurredTransportTrips');
  await screen.findByText('1.200,5');
  await press('Từ chối');
  await screen.findByText('Lý do từ chối');
  // The first press opened the question for a reason, this one confirms it with the field left
  // empty.
  await press('Từ chối');
  await waitFor(() => expect(screen.getAllByText('Xác nhận')).toHaveLength(1));
  expect(sandbox.data.transport.incurredLoads[1]).toMatchObject({ status: 'N', reason_reject: '' });
});

test('a phone that is an hour ahead adds no hour to a problem', async () => {
  // Taken out before it is replaced, since the new function calls it and would otherwise call
  // itself.
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    const answer = await fetch(request);
    // The server's clock is put an hour behind the phone's, told through the date header of the
    // answers.
    answer.headers.set('date', new Date(Date.now() - 3_600_000).toUTCString());
    return answer;
  };
  const ends: object[] = [];
  // 65 minutes ago by the phone, which is 5 minutes ago by the server.
  tripOf(5).problem.push({ id: 70, status: 'O', start_at: new Date(Date.now() - 3_900_000).toISOString() });
  sandbox.answer(updateTransportTripProblem, (body) => (ends.push(body), { success: true }));
  openScreen('DetailTrip', { id: 5 });
  await press(/Kết thúc sự cố/);
  await screen.findByText('Kết thúc sự cố thành công');
  // A precision of -1 allows less than 5 minutes either way, so 5 passes and the 65 of the phone's
  // own clock fails.
  expect(ends).toMatchObject([{ total_time: expect.closeTo(5, -1) }]);
});
