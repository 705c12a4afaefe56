/*
 * Opens the trip pages on a sandbox that plays the service, and changes its records behind the
 * page as a coordinator or a second driver would. The tests then check what the driver is asked,
 * which times and numbers get stored, and which photos go out. Several of them break the line at a
 * chosen request, to show what a step does without an answer. A changed record reaches an open
 * page only with its next read, so those that need it on the screen let time pass, wake the page
 * and wait for a text before they press.
 */
import { letPass, watchVisits } from '@test/clock';
import { breakLine, isOf, loseAnswer, loseAnswers, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { hearTime } from '@/api/client/clock';
import { getTransportTripsByID, updateTransportTrip } from '@/api/transport/trips';
import { CheckInTripAPI, CheckOutTripAPI, updateTransportTripInner } from '@/api/transport/tripStops';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { startFollowUps } from '@/app/followUps';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';

// A phone lies in its mount while the coordinator goes on planning.

const tripOf = (id: number) => sandbox.data.transport.trips.find((trip) => trip.id === id)!;
/**
 * Looks the trip up at each call and gives the record itself, not a copy, so that an assignment
 * changes what the sandbox holds.
 */
const trip = () => tripOf(6);
const now = () => new Date().toISOString();
/**
 * The success message is shown inside the step, before the reload is called. A test that presses
 * again therefore waits for the progress bars to go, not just for the message.
 */
const idle = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

/** Presses the button of the stop that is next. */
async function enter(name = 'Vào trạm') {
  // Several stops may offer the same step. The first button that can be pressed belongs to the
  // earliest of them, and the search fails if there is none.
  const [button] = await screen.findAllByRole('button', { name, disabled: false });
  await act(async () => void fireEvent.press(button!));
}

// One test below makes the service's answers an hour old. What the clock has learnt from them
// would outlive that test, so it hears the present time again.
afterEach(() => {
  jest.useRealTimers();
  hearTime('baseUrlAPITMSQOVV2', new Date());
});

/**
 * The question for stops that were not even entered. One that was entered but not left gets
 * another text.
 */
const passing = 'Một số trạm dừng sẽ bị bỏ qua nếu bạn check in trạm này';

const kinds = [
  { name: 'DetailTrip', id: 5, step: 'Vào trạm' },
  { name: 'DetailTrip', id: 5, step: 'Kết thúc chuyến' },
  { name: 'DetailTrip', id: 5, step: 'Bỏ qua trạm' },
  { name: 'DetailTripInner', id: 6, step: 'Vào trạm' },
  { name: 'DetailTripInner', id: 6, step: 'Kết thúc chuyến' },
] as const;

/**
 * The moments meet different checks. A stop that is there before the page opens is found in the
 * shown trip by `takeStep`. One that comes later is found only in the trip that `take` reads after
 * the press.
 */
const moments = [
  'before the page is opened',
  'while it is open',
  'with the press',
  'while the question is open',
] as const;

// Five kinds times four moments make 20 tests. The first three values fill the title, and the kind
// itself comes last to bring the page and the trip's id.
test.each(kinds.flatMap((kind) => moments.map((moment) => [kind.name, kind.step, moment, kind] as const)))(
  '%s, %s: a stop that is added %s is not passed unasked',
  async (_, step, moment, { name, id }) => {
    const { details } = tripOf(id);
    const isEnd = step === 'Kết thúc chuyến';
    // The end step belongs to the last stop. The others use the one before it, which lies between
    // the ends and can thus also be skipped.
    const next = details.at(isEnd ? -1 : -2)!;
    // All stops before `next` are done, so that the added one is the only reason to ask.
    for (const stop of details.slice(0, details.indexOf(next)))
      Object.assign(stop, { checkin_time: now(), checkout_time: now() });
    Object.assign(next, { checkin_time: undefined, checkout_time: undefined });
    let added = 0;
    function add() {
      added++;
      const stop = { ...next, id: 690 + added, warehouse_name: `Kho mới ${added}`, warehouses: null };
      details.splice(details.indexOf(next), 0, stop);
      // What comes before a stop is judged by `seq_no`, not by its place in the list. Without new
      // numbers the copy would share that of `next` and would not count as passed.
      details.forEach((one, index) => (one.seq_no = index + 1));
    }

    if (moment === 'before the page is opened') add();
    openScreen(name, { id });
    await screen.findAllByRole('button', { name: step });
    if (moment !== 'before the page is opened' && moment !== 'with the press') add();
    if (moment === 'with the press') {
      const { fetch } = sandbox;
      // Put in place only after the page has loaded, so the first read of the trip after that adds
      // the stop before it is answered. The count keeps later reads from adding more.
      sandbox.fetch = (request: Request) => {
        if (added === 0 && isOf(getTransportTripsByID, request)) add();
        return fetch(request);
      };
    }
    // With a stop added before the opening, that stop has a button of its own further up. The last
    // one is the button of `next`.
    const buttons = screen.getAllByRole('button', { name: step, disabled: false });
    await act(async () => void fireEvent.press(buttons.at(-1)!));
    if (step === 'Bỏ qua trạm') {
      await type('Nhập lý do bỏ qua trạm dừng', 'Kho đóng cửa');
      await press('Gửi');
    }
    // This trip ends through a form. A stop that was there from the start is asked about before
    // the form opens, so in that case there is nothing to fill in yet.
    if (isEnd && name === 'DetailTripInner' && moment !== 'before the page is opened') {
      await press('Hình ảnh ODO');
      await press('Chọn ảnh');
      await type('Số ODO', '1234');
      await press('Hoàn tất');
      await press('Đồng ý');
    }
    await screen.findByText(passing);
    expect(screen.getAllByText('Kho mới 1').length).toBeGreaterThan(0);
    // The driver has agreed to pass stop 691 alone. The new read also finds 692, which is not
    // among the agreed ones, so the question comes again with both names.
    if (moment === 'while the question is open') {
      add();
      await press('Đồng ý');
      await screen.findByText('Kho mới 1\nKho mới 2');
    }
    // Both times are checked because skipping a stop is told by its `checkout_time`, entering it
    // by its `checkin_time`.
    expect([next.checkin_time, next.checkout_time]).toEqual([undefined, undefined]);
  },
);

test('what no driver decides about stops no step', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  letPass(10);
  // The mark and the road change, but the stops stay as they were. `useSteps` asks only when
  // another stop has become the next one.
  Object.assign(trip(), { is_pick_ship: 1, routing_road: { routing_road_name: 'Vòng Nhà Bè' } });
  await enter();
  await screen.findByText('Vào trạm thành công');
});

test.each([
  ['the trip', getTransportTripsByID],
  ['the tracker', checkOutEUP],
])('a step waits for %s that hangs no longer than it has', async (_, operation) => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findAllByRole('button', { name: 'Vào trạm' });
  const { fetch } = sandbox;
  // A promise that never settles gives neither answer nor error, so only a time limit can end the
  // wait.
  sandbox.fetch = (request: Request) => (isOf(operation, request) ? new Promise<never>(() => {}) : fetch(request));
  const timers = jest.spyOn(global, 'setTimeout');
  await enter();
  // Calls the recorded timeouts at once instead of waiting for them. 20,000 is the patience of
  // `useSteps`, after which the shown trip counts.
  await act(async () =>
    timers.mock.calls.filter(([, time]) => [10_000, 20_000].includes(time!)).forEach(([end]) => end()),
  );
  await screen.findByText('Vào trạm thành công');
});

test('a stop that the coordinator has taken away is not entered', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findAllByRole('button', { name: 'Vào trạm' });
  // The page still shows the second stop and offers its button. Only the read that follows the
  // press finds it gone.
  trip().details.splice(1, 1);
  await enter();
  await screen.findByText(/không còn trên hành trình/);
});

test('who wakes a trip sees what has changed, and keeps it when no answer comes', async () => {
  const wake = watchVisits();
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');

  trip().routing_road = { routing_road_name: 'Vòng Nhà Bè' };
  letPass(10);
  wake();
  await screen.findByText('Vòng Nhà Bè');

  loseAnswers(getTransportTripsByID);
  letPass(10);
  wake();
  expect(screen.getByText('Vòng Nhà Bè')).toBeVisible();
});

/** The coordinator puts a stop before the next one, while the trip lies open: one that is added, or a later one. */
async function changeWay(isAdded = true) {
  const { details } = trip();
  // The page must have shown the old way first: `useSteps` compares each new trip with the stops
  // that it saw ahead before.
  openScreen('DetailTripInner', { id: 6 });
  await screen.findAllByRole('button', { name: 'Vào trạm' });
  const next = details.findIndex(({ checkin_time }) => !checkin_time);
  // Stops A, B, C, D with A done become A, new, B, C, D when one is added, and A, C, B, D when a
  // later one is put first.
  const [stop] = isAdded ? [{ ...details[next]!, id: 699 }] : details.splice(next + 1, 1);
  details.splice(next, 0, Object.assign(stop!, { warehouse_name: 'Kho mới', warehouses: null }));
  details.forEach((one, index) => (one.seq_no = index + 1));
  trip().is_pick_ship = 1;
  return stop!;
}

test.each(['added', 'put first'])(
  'who wakes a trip enters no stop that was %s meanwhile without its name',
  async (how) => {
    const wake = watchVisits();
    const moved = await changeWay(how === 'added');
    letPass(10);
    wake();
    await screen.findByText('Kho mới');
    await enter();
    // The new stop is itself the next one, so nothing is passed and no stop is left open. The text
    // is then the one about the changed way.
    await screen.findByText('Điều phối đã thay đổi hành trình. Trạm này là Kho mới.\nVẫn tiếp tục?');
    expect(moved.checkin_time).toBeFalsy();
    await press('Đồng ý');
    await screen.findByText('Vào trạm thành công');
    expect(moved.checkin_time).toBeTruthy();
  },
);

test.each(['a question has named it', 'the second driver has been there'])(
  'an added stop is no reason to ask once %s',
  async (how) => {
    const wake = watchVisits();
    const added = await changeWay();
    // Going back clears `unexpected` as well, for the driver has read the name by then. The next
    // press takes its step at once.
    if (how === 'a question has named it') {
      await enter();
      await screen.findByText(passing);
      await press('Quay lại');
    } else {
      const driven = { checkin_time: now(), checkout_time: now() };
      // The first wake makes the added stop the unexpected one, the second shows it as done. The
      // page has to show both stages, or the mark would not be set before the stop is driven. The
      // press then means another stop, whose id does not match.
      for (const [progress, times] of [
        ['1 / 5 Trạm', {}],
        ['2 / 5 Trạm', driven],
      ] as const) {
        Object.assign(added, times);
        letPass(10);
        wake();
        await screen.findByText(progress);
      }
    }
    await enter();
    await screen.findByText('Vào trạm thành công');
  },
);

test('a change of the way whose mark stays is no reason to ask at each stop', async () => {
  // The page's attempt to clear the mark is refused, so `is_pick_ship` stays 1 for the whole test.
  // The stops still come in the expected order, and that alone must decide.
  sandbox.reply(updateTransportTrip, { success: false, message: 'Không có quyền' });
  trip().is_pick_ship = 1;
  openScreen('DetailTripInner', { id: 6 });
  await enter();
  await screen.findByText('Đã đến');
  await idle();
  await enter('Rời trạm');
  await press('Đồng ý');
  await screen.findByText('Rời trạm thành công');
  await idle();
  const next = trip().details.find(({ checkin_time }) => !checkin_time)!;
  await enter();
  await waitFor(() => expect(next.checkin_time).toBeTruthy());
});

const loseTrip = () => breakLine((request) => isOf(getTransportTripsByID, request) && 'request', silence);

test('a trip that does not load any more holds up neither a step nor a report', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await press('Danh sách mã');
  await idle();
  loseTrip();
  await pressBack();
  // The failed read leaves the old trip on the screen. The step counts on that one, since nothing
  // has been done at this stop yet.
  await screen.findByText('Thử lại');
  await enter();
  await screen.findByText('Vào trạm thành công');
  const times = () => trip().details.map(({ checkin_time }) => checkin_time);
  const taken = times();

  await idle();
  // The reload failed too, so the page offers the same arrival again. The stop's stage equals the
  // one just taken, and without a fresh trip the step is given up instead of being sent twice.
  await enter(); // it still stands there
  await screen.findByText(commonFailure);
  expect(times()).toEqual(taken);

  // The next stop has another stage, so the shown trip counts again. In it the first stop still
  // looks unentered, which is why a question comes before this step.
  const next = screen.getAllByRole('button', { name: 'Vào trạm', disabled: false })[1]!;
  await act(async () => void fireEvent.press(next));
  await press('Đồng ý');
  await waitFor(() => expect(times().filter(Boolean)).toHaveLength(taken.filter(Boolean).length + 1));
  await idle();

  await press(/^ ?Sự cố/);
  await type('Nhập lý do sự cố', 'Nổ lốp');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Bắt đầu');
  await screen.findByText('Báo cáo sự cố thành công');
});

test('a trip does not end at nowhere because one answer of the tracker got lost', async () => {
  const { details } = tripOf(5);
  details.slice(0, -1).forEach((stop) => Object.assign(stop, { checkin_time: now(), checkout_time: now() }));
  openScreen('DetailTrip', { id: 5 });
  await screen.findByRole('button', { name: 'Kết thúc chuyến' });
  loseAnswer(checkOutEUP);
  await enter('Kết thúc chuyến');
  await screen.findByText('Kết thúc chuyến thành công');
  // The last stop gets an odometer although nobody typed one, so the step went out with a reading.
  expect(details.at(-1)!.odo_number).toBeGreaterThan(0);
});

test('a trip that gets lost once after a step comes all the same', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findAllByRole('button', { name: 'Vào trạm' });
  let [isTaken, isLost] = [false, false];
  // Breaks just one request: the first read of the trip after the arrival was sent. `readTrip`
  // asks twice, so the second try brings the new trip.
  breakLine((request) => {
    isTaken ||= isOf(CheckInTripAPI, request);
    return isTaken && !isLost && (isLost = isOf(getTransportTripsByID, request)) && 'request';
  }, silence);
  await enter();
  await screen.findByText('Đã đến');
  expect(screen.queryByText(commonFailure)).toBeNull();
});

test('a step that got lost goes again although nobody can tell whether it is stored', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  // The arrival does not reach the service, and the trip that could tell so cannot be read either.
  // As the step failed, it is not remembered as taken, and the second press may go out.
  loseRequest(CheckInTripAPI);
  loseTrip();
  await enter();
  await screen.findByText(commonFailure);
  await idle();
  await enter();
  await screen.findByText('Vào trạm thành công');
});

/** Odometer, seal and a photo, entered at the stop where the vehicle stands. */
async function enterSeal() {
  await press('Cập nhật ODO và SEAL');
  await type('Số ODO', '51999');
  await type('Số SEAL', '778');
  await press('Hình ảnh SEAL');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh Hình ảnh SEAL');
  // Leaving the form sends nothing. The entries stay as a draft, which the page sums up in one
  // line.
  pressBack();
  await screen.findByText('Đã nhập, sẽ gửi khi rời trạm: ODO 51.999 - SEAL 778 - 1 ảnh');
}

test.each(['the next one is entered', 'the second driver leaves it', 'the second driver ends the trip'])(
  'numbers and photos of a stop go out when %s',
  async (how) => {
    const wake = watchVisits();
    const [, stop, next] = trip().details;
    stop!.checkin_time = now();
    openScreen('DetailTripInner', { id: 6 });
    await enterSeal();
    if (how === 'the next one is entered') {
      await enter();
      await screen.findByText(/^Bạn chưa rời trạm KST - Kho Sóng Thần. Trạm này là /);
      expect(next!.checkin_time).toBeFalsy();
      await press('Đồng ý');
    } else {
      // Without numbers of his own, the app fills in the seal of the first stop, and what the tracker reads.
      const { seal_number } = Object.assign(trip().details[0]!, { seal_number: 555 });
      // A seal of 555 at both stops looks filled in, so the driver's 778 and 51,999 replace it and
      // the 51,500. In the other case the trip no longer runs, which sends the drafts of all its
      // stops.
      if (how === 'the second driver leaves it')
        Object.assign(stop!, { checkout_time: now(), seal_number, odo_number: 51_500 });
      else trip().status = 'F';
      letPass(10);
      wake();
    }
    await waitFor(() => expect(stop).toMatchObject({ seal_number: '778', odo_number: 51_999 }));
    // Notices of steps land in the same list but have no `object_type`. The comparison below also
    // fixes the number of photos at one.
    const photos = () => sandbox.data.transport.tripUploads.filter(({ object_type }) => object_type);
    await waitFor(() => expect(photos()).toMatchObject([{ id: stop!.id, object_type: 'CHECK_OUT_SEAL_NUMBER' }]));
    await waitFor(() => expect(screen.queryByText(/Đã nhập/)).toBeNull());
  },
);

test('the seal of the second driver, who has left the first stop, stays though this phone is an hour ahead', async () => {
  const wake = watchVisits();
  // If the phone says 12:00, the service says 11:00. A seal typed at 12:00 is thus older than a
  // departure stored just after 11:00, though the bare times say the opposite.
  const atService = () => new Date(Date.now() - 3_600_000);
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    const answer = await fetch(request);
    answer.headers.set('date', atService().toUTCString());
    return answer;
  };
  const [first, ...others] = trip().details;
  Object.assign(first!, { checkin_time: now(), checkout_time: undefined, seal_number: undefined });
  // A later stop that was entered would count the first one as passed, and its button to leave
  // would be gone.
  others.forEach((one) => Object.assign(one, { checkin_time: undefined, checkout_time: undefined }));
  openScreen('DetailTripInner', { id: 6 });
  await enter('Rời trạm');
  await type('Số SEAL', '778');
  pressBack();
  await screen.findByText(/^Đã nhập/);
  Object.assign(first!, { checkout_time: atService().toISOString(), seal_number: 555 });
  letPass(10);
  wake();
  await waitFor(() => expect(screen.queryByText(/^Đã nhập/)).toBeNull());
  expect(first!.seal_number).toBe(555);
});

test('an odometer that the stop lacks goes out although the second driver has left it with his seal', async () => {
  const wake = watchVisits();
  const stop = trip().details[1]!;
  stop.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await enterSeal();
  // A minute ahead makes the departure surely newer than the draft, and 880 is no seal taken over
  // from the first stop. So the draft's seal is dropped, but its odometer fills the gap.
  Object.assign(stop, { checkout_time: new Date(Date.now() + 60_000).toISOString(), seal_number: '880' });
  letPass(10);
  wake();
  await waitFor(() => expect(stop.odo_number).toBe(51_999));
  expect(stop.seal_number).toBe('880');
});

test('a seal that was emptied again takes away none from the stop', async () => {
  const wake = watchVisits();
  const [first, stop] = trip().details;
  stop!.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await enterSeal();
  await press('Cập nhật ODO và SEAL');
  await type('Số SEAL', '');
  pressBack();
  await screen.findByText(/ODO 51.999 - 1 ảnh/);
  // With the first stop's seal the draft would win, yet its seal is empty and is left out of the
  // update. Only the odometer is sent.
  Object.assign(stop!, { checkout_time: now(), seal_number: first!.seal_number });
  letPass(10);
  wake();
  await waitFor(() => expect(stop!.odo_number).toBe(51_999));
  expect(stop!.seal_number).toBe(first!.seal_number);
});

test('a seal that was corrected after a lost answer reaches the stop that was left', async () => {
  const wake = watchVisits();
  const stop = trip().details[1]!;
  stop.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await enterSeal();
  // The departure is stored and only its answer is lost, as the seal of 778 shows further down.
  // The line stays down until `mend`.
  const mend = loseAnswer(CheckOutTripAPI, { staysDown: true });
  await enter('Rời trạm');
  await press('Đồng ý');
  await screen.findByText(commonFailure);
  await idle();
  expect(stop.seal_number).toBe('778');
  // The correction has to be later than the stored departure. Only then does the draft count as
  // the newest, and 779 replaces 778.
  letPass(1);
  await press('Cập nhật ODO và SEAL');
  await type('Số SEAL', '779');
  pressBack();
  await screen.findByText(/SEAL 779/);
  mend();
  letPass(10);
  wake();
  await waitFor(() => expect(stop.seal_number).toBe('779'));
});

test('photos of a stop go out although its numbers are refused', async () => {
  const wake = watchVisits();
  trip().details[1]!.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await enterSeal();
  // A refusal of the numbers is swallowed in `sendLate`, which goes on to the photo. Other errors
  // would stop it and keep the draft for another load.
  sandbox.reply(updateTransportTripInner, { success: false, message: 'Chuyến xe đã kết thúc' });
  trip().status = 'F';
  letPass(10);
  wake();
  await waitFor(() => expect(sandbox.data.transport.tripUploads).toHaveLength(1));
  await waitFor(() => expect(screen.queryByText(/Đã nhập/)).toBeNull());
});

test('photos that have gone out with a lost departure do not go again', async () => {
  startFollowUps();
  trip().details[1]!.checkin_time = now();
  openScreen('DetailTripInner', { id: 6 });
  await enterSeal();
  const mend = loseAnswer(CheckOutTripAPI, { staysDown: true });
  await enter('Rời trạm');
  await press('Đồng ý');
  await screen.findByText(commonFailure);
  mend();
  outbox.retry();
  const photos = () => sandbox.data.transport.tripUploads.filter(({ object_type }) => object_type);
  // The photo has to arrive with the lost departure first. The reload then ends the draft, finds
  // the photo among those already sent and leaves it out.
  await waitFor(() => expect(photos()).toHaveLength(1));
  await press('Thử lại');
  await waitFor(() => expect(screen.queryByText(/Đã nhập/)).toBeNull());
  await idle();
  // One photo has arrived and nothing waits in the outbox, so no second copy is still on its way.
  expect([photos().length, outbox.all().length]).toEqual([1, 0]);
});

test.each([
  ['taixe', 0],
  ['coordinator', 1],
] as const)('the change of a trip counts as seen by its own drivers alone: %s', async (who, flag) => {
  // The mark starts at 1 for both. Opening the page as a driver sets it to 0, while a
  // coordinator's look leaves it for the drivers to see.
  tripOf(5).is_pick_ship = 1;
  openScreen('DetailTrip', { id: 5 }, who === 'coordinator' ? { as: who } : undefined);
  await screen.findAllByText(/Trạm dừng/);
  await idle();
  expect(tripOf(5).is_pick_ship).toBe(flag);
});
