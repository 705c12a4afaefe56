/*
 * Tests planning from its pure rules up to whole screens. The first tests check times, order and
 * route groups on small values. The later ones open a screen against the sandbox, fill it in and
 * compare what is stored, often after a reply was refused or lost or the data was changed behind
 * the form's back. Small helpers find a free vehicle, take it and bring a form to the point where
 * it can be sent.
 */
import { letPass, setClock } from '@test/clock';
import { loseAnswer, loseAnswers } from '@test/line';
import { screen, waitFor, within } from '@testing-library/react-native';

import type { Vehicle } from '@sandbox/BookDriverV2/vehicles';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack } from '@test/user';
import { createTransportTripIncured } from '@/api/transport/bookingDrafts';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import {
  createTransportTripByApp,
  createTransportTripInner,
  getTimeExpectedOfPlaces,
  type TripPlace,
} from '@/api/transport/newTrips';
import { getRoutingGroupByOrg, getRoutingRoad } from '@/api/transport/roads';
import { addDriverInVehicleAPI, getVehiclesId } from '@/api/transport/vehicles';
import { dayText } from '@/utils/dateTexts';
import { commonFailure } from '@/utils/messages';
import { durationOf, timeFault, withoutStop } from './schedule';
import { defaultGroup } from './tripDraft';

const minute = 60_000;

// The last test sets the clock; without this, its time would leak into whatever runs after it.
afterEach(() => void jest.useRealTimers());
/**
 * Handling and operation take 45 minutes at the first stop and 30 at the second. The third has no
 * times at all, to show that missing values do no harm.
 */
const stops: TripPlace[] = [
  { seq_no: 1, handling_time: 30, operation_time: 15, checkin_expected: 100 * minute },
  { seq_no: 2, handling_time: 20, operation_time: 10, checkin_expected: 200 * minute },
  { seq_no: 3 },
];

// A regular trip keeps its numbers 2 and 3, and the next arrival moves up by the 45 minutes of the
// removed stop: 200 - 45 = 155. An inner trip is numbered anew from 1 and keeps its 200.
test.each([
  [
    'regular',
    [
      [2, 155 * minute],
      [3, undefined],
    ],
  ],
  [
    'inner',
    [
      [1, 200 * minute],
      [2, undefined],
    ],
  ],
] as const)('without its first stop a %s trip has %j', (kind, left) => {
  const rest = withoutStop(stops, stops[0]!, kind);
  expect(rest.map((stop) => [stop.seq_no, stop.checkin_expected])).toEqual(left);
  // The durations are 30 + 15 + 20 + 10 = 75 with the first stop and 20 + 10 = 30 without it, the
  // same for both kinds.
  expect([durationOf(stops), durationOf(rest)]).toEqual([75, 30]);
});

// Arriving at 20 and leaving at 20 is still allowed; 21 is the first arrival too late. Leaving at
// 9 is before the arrival at 10. The message depends on which of the two times was changed.
test.each([
  [{ checkin_expected: 20 }, undefined],
  [{ checkin_expected: 21 }, 'Thời gian vào trạm khổng thể lớn hơn thời gian rời trạm'],
  [{ checkout_expected: 9 }, 'Thời gian rời trạm phải lớn hơn thời gian vào trạm'],
])('a stay from 10 to 20 changed by %j', (changes, fault) => {
  expect(timeFault({ checkin_expected: 10, checkout_expected: 20 }, changes)).toBe(fault);
});

test("a branch's own route group is the last whose code begins with it", () => {
  // Each id is the position in the list. "HCMX-1" comes later and starts with the same letters,
  // yet 1 is expected: the branch code has to match as a whole part, as in "HCM-2". A group
  // without a code must not break the search.
  const groups = ['HCM', 'HCM-2', 'HCMX-1', undefined].map((routing_group_code, id) => ({
    id,
    routing_group_code,
    routing_group_name: '',
  }));
  expect(defaultGroup(groups, 'HCM')?.id).toBe(1);
});

test('a trip is not made with the stops of the route chosen before', async () => {
  const { trips } = sandbox.data.transport;
  const count = trips.length;
  openScreen('AddTripInner', {}, { as: 'driver' });
  await screen.findByText('Nội đô TP. Hồ Chí Minh');
  await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
  // The first route's stops must have been on screen, or their absence further down would prove
  // nothing.
  await screen.findByText('Kho Quận 7');

  // The second route gets no stops, which leaves the form with a route but nothing to show for it.
  sandbox.reply(getTimeExpectedOfPlaces, { success: false, message: 'Chưa tính được lịch trình' });
  await pick('Tuyến', 'Vòng Thủ Đức - Sóng Thần');
  await screen.findByText('Chưa tính được lịch trình');
  expect(screen.queryByText('Kho Quận 7')).toBeNull();

  sandbox.reply(getTimeExpectedOfPlaces, {
    success: true,
    data: [{ id: 1, seq_no: 1, warehouse_name: 'Kho Sóng Thần' }],
  });
  // This press only fetches the missing stops and shows them; it takes another one to make the
  // trip.
  await press('Hoàn tất');
  await screen.findByText('Kho Sóng Thần');
  expect(trips).toHaveLength(count); // nobody has seen these stops yet
  await press('Hoàn tất');
  await screen.findByText('Tạo mới thành công');
  expect(trips).toHaveLength(count + 1);
  // The sandbox puts the newest trip first. It must have the second route and only that route's
  // stop.
  expect(trips[0]).toMatchObject({
    routing_road_id: 7,
    main_user_id: 151,
    details: [{ warehouse_name: 'Kho Sóng Thần' }],
  });
});

/** A vehicle of the coordinator's branch that has a driver, and no trip. */
function idleVehicle(groupCode = 'XT') {
  // The conditions are read anew at each call, so the result can change within a test: a vehicle
  // whose driver has left is no longer found. The group code tells apart vehicles that need a
  // trailer from those that do not.
  const { vehicles, trips } = sandbox.data.transport;
  return vehicles.find(
    ({ id, org_code, status, users, group }) =>
      org_code === 'HCM' &&
      status === 'A' &&
      group?.group_code === groupCode &&
      users.length &&
      !trips.some((trip) => trip.vehicle_id === id && trip.status === 'A'),
  )!;
}

/**
 * Goes only as far as the pick, for vehicles that raise no warning or whose warning the test
 * answers itself.
 */
async function pickVehicle({ license_plate_short: plate }: Vehicle) {
  await press('Biển số xe', 'combobox');
  await fill('Nhập biển số xe', plate!);
  await press(plate!, 'radio');
}

/** Chooses a vehicle, and answers the warning that it is not free. */
async function takeVehicle(vehicle: Vehicle) {
  await pickVehicle(vehicle);
  await press('Đồng ý');
  // The vehicle is taken only after the answer has been worked through, so the next step must wait
  // until the question is gone.
  await waitFor(() => expect(screen.queryByText(/Bạn có chắc/)).toBeNull());
}

/**
 * Brings any of the three forms to where one press sends it. The coordinator picks no driver, as
 * the vehicle brings its own. Only the trip for a booking needs parameters, the booking and its
 * stops.
 */
async function plan(route: 'AddTrip' | 'AddTripInner' | 'AddTripIncurred', vehicle = idleVehicle()) {
  const { details } = sandbox.data.transport.bookingDrafts[0]!;
  openScreen(route, route === 'AddTripIncurred' ? { booking_draft_id: 1, details } : {}, { as: 'coordinator' });
  await pick('Nhóm tuyến', 'Nội đô TP. Hồ Chí Minh');
  await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
  await takeVehicle(vehicle);
}

/**
 * Looks inside one field, so that a text which also stands elsewhere on screen does not count.
 */
const shownIn = (field: string) => within(screen.getByRole('combobox', { name: field }));

// The three screens send to different services but must behave alike when a trip is refused, a
// vehicle is given away or an answer is lost.
describe.each([
  ['AddTrip', createTransportTripByApp],
  ['AddTripInner', createTransportTripInner],
  ['AddTripIncurred', createTransportTripIncured],
] as const)('%s', (route, create) => {
  test('keeps its form when the trip is refused', async () => {
    // The cast picks one signature out of the three, as their union cannot be passed on directly.
    sandbox.reply(create as typeof createTransportTripInner, { success: false, message: 'Xe đã có chuyến' });
    await plan(route);
    await press('Hoàn tất');

    await screen.findByText('Xe đã có chuyến');
    expect(screen.queryByText('Tạo mới thành công')).toBeNull();
    expect(currentRoute()?.name).toBe(route);
  });

  test('asks again about a vehicle that a colleague has given to somebody else meanwhile', async () => {
    const { trips, users } = sandbox.data.transport;
    const { length } = trips;
    const vehicle = idleVehicle();
    await plan(route, vehicle);
    // Happens after the form has taken the vehicle, so only a second look when sending can notice
    // it.
    vehicle.users = [{ ...users.find(({ id }) => id === 1002)!, Driver: { is_main: 1 } }];
    await press('Hoàn tất');
    await screen.findByText(/đang được gắn cho tài xế NV1002/);
    // The question comes before the trip, not after it.
    expect(trips).toHaveLength(length);

    // Agreeing gives the vehicle back to the planned driver but does not send the trip; that takes
    // a press of its own.
    await press('Đồng ý');
    await waitFor(() => expect(vehicle.users[0]!.id).not.toBe(1002));
    await press('Hoàn tất');
    await screen.findByText('Tạo mới thành công');
    expect(trips).toHaveLength(length + 1);
  });

  test('is known to be made after a lost answer, though its vehicle has set out on it', async () => {
    const { trips } = sandbox.data.transport;
    const { length } = trips;
    await plan(route);
    const reconnect = loseAnswer(create, { staysDown: true });
    await press('Hoàn tất');
    await screen.findByText(commonFailure);
    reconnect();
    // The trip was stored though its answer was lost. Its status now differs from that of a trip
    // just made, and it must be recognised all the same.
    trips[0]!.status = 'A';

    await press('Hoàn tất');
    await screen.findByText('Tạo mới thành công');
    // One more trip, not two: the second press finds the first one's trip instead of making
    // another.
    expect(trips).toHaveLength(length + 1);
  });
});

// Goes from a tractor to another vehicle and back. The trailer field must go with the tractor and
// come back empty.
test('a tractor needs a trailer, which does not follow to the next vehicle', async () => {
  const tractor = idleVehicle('VG10');
  await plan('AddTrip', tractor);
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn romooc!');
  await pick('Romooc', '51R04512');

  await takeVehicle(idleVehicle());
  await waitFor(() => expect(screen.queryByRole('combobox', { name: 'Romooc' })).toBeNull());
  // Picked without agreeing, since a vehicle without a driver and without a trip raises no
  // question.
  await pickVehicle(tractor); // its driver has left it
  await screen.findByRole('combobox', { name: 'Romooc' });
  expect(screen.queryByText('51R04512')).toBeNull();

  // A different trailer from the first, so that the stored trip shows which of the two was sent.
  await pick('Romooc', '51R07788');
  await press('Hoàn tất');
  await screen.findByText('Tạo mới thành công');
  expect(sandbox.data.transport.trips[0]).toMatchObject({
    vehicle_id: tractor.id,
    romooc_id: 402,
    romooc_number: '51R07788',
  });
});

test('a vehicle that the drivers cannot take over is not taken, and one on a trip makes none', async () => {
  const { vehicles, trips } = sandbox.data.transport;
  const first = idleVehicle();
  await plan('AddTrip', first);
  // Set only after the first vehicle was taken, so just the second change of drivers is refused.
  sandbox.reply(addDriverInVehicleAPI, { success: false, message: 'Tài xế chưa có bằng FC' });
  await takeVehicle(idleVehicle('VG10'));
  await screen.findByText('Tài xế chưa có bằng FC');
  // The form still has the first vehicle, as a refused change must not reach the draft.
  expect(shownIn('Biển số xe').getByText(first.license_plate_short!)).toBeTruthy();

  // The vehicle of trip 5 can be picked and agreed to, but pressing the finish button then only
  // brings the message that something required is missing.
  await takeVehicle(vehicles.find(({ id }) => id === trips.find((trip) => trip.id === 5)!.vehicle_id)!);
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn đầy đủ thông tin!');
});

test('a plate that was searched for outlasts a pick, but not a way back', async () => {
  await plan('AddTrip');
  await press('Biển số xe', 'combobox');
  // No trip has been made yet and the driver is still the same, so the helper finds the vehicle
  // that was picked before.
  expect(screen.getByLabelText('Nhập biển số xe').props.value).toBe(idleVehicle().license_plate_short);
  // Goes back out of the sheet without a pick, which is what empties the box.
  pressBack();
  await press('Biển số xe', 'combobox');
  expect(screen.getByLabelText('Nhập biển số xe').props.value).toBe('');
});

test("a driver's locked fields and lists can be asked for again, also after a fresh start", async () => {
  // Both requests fill fields that a driver cannot open on an inner trip, so the screen itself has
  // to offer the retry.
  const mendLine = loseAnswers(getRoutingGroupByOrg, getDetailedDriverAPI);
  openScreen('AddTripInner', {}, { as: 'driver' });
  await screen.findByRole('button', { name: 'Thử lại' });
  // Starting afresh must not take the retry away while both fields are still empty.
  await press('Làm mới');

  mendLine();
  // The routes fail only from here on, after the first two requests work again, so the two retries
  // can be told apart.
  const reconnect = loseAnswers(getRoutingRoad);
  // One press brings back the group and the driver together.
  await press('Thử lại');
  await shownIn('Nhóm tuyến').findByText('Nội đô TP. Hồ Chí Minh');
  await shownIn('Tài xế chính').findByText(/Huỳnh Tấn Tài/);

  // The routes are asked for inside their own sheet, because that field is open to the driver.
  await press('Tuyến', 'combobox');
  await screen.findByRole('button', { name: 'Thử lại' });
  reconnect();
  await press('Thử lại');
  await screen.findByRole('radio', { name: 'Vòng Thủ Đức - Sóng Thần' });
});

test("the support driver of a driver's own vehicle is asked for again", async () => {
  const { vehicles, users } = sandbox.data.transport;
  const helper = users.find(({ id }) => id === 152)!;
  // Adds a second person to the driver's vehicle who is not its main driver, for the support field
  // to show.
  vehicles.find(({ id }) => id === 301)!.users.push({ ...helper, Driver: { is_main: 0 } });
  // Only the vehicle's request fails. The main driver therefore still appears, and the retry is
  // there for the support driver alone.
  const reconnect = loseAnswers(getVehiclesId);
  openScreen('AddTripInner', {}, { as: 'driver' });
  await shownIn('Tài xế chính').findByText(/Huỳnh Tấn Tài/);
  await screen.findByRole('button', { name: 'Thử lại' });
  reconnect();
  await press('Thử lại');
  await shownIn('Tài xế phụ').findByText(new RegExp(helper.profile!.full_name!));
});

test('the stops of a trip are saved with their times as they were', async () => {
  const { details } = sandbox.data.transport.trips.find(({ id }) => id === 1)!;
  // Read once before saving and once after. Each call builds new arrays, so saving cannot change
  // the values kept from before.
  const times = () => details.map((stop) => [stop.checkin_expected, stop.checkout_expected]);
  const before = times();
  openScreen('AddTrip', { id: 1, isEdit: true }, { as: 'coordinator' });
  // Saving needs the loaded trip; pressed earlier, the button would only ask for it again.
  await screen.findByText('Kho Cần Thơ');
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(times()).toEqual(before);
});

// The planned start lies in the past when the form is sent: at 17:00 plus 14 hours it is 07:00 the
// next day, plus 2 hours it is 19:00 the same day. The inner trip has stops from a route, the
// other has those of a booking.
test.each([
  ['AddTripInner', 14],
  ['AddTripIncurred', 2],
] as const)('a trip of %s whose form was left open for %i hours starts when it is made', async (route, hours) => {
  setClock('2026-03-02T17:00:00+07:00');
  const { trips, vehicles, bookingDrafts } = sandbox.data.transport;
  const count = trips.length;
  if (route === 'AddTripInner') openScreen(route, {}, { as: 'driver' });
  else {
    const { details } = bookingDrafts[0]!;
    openScreen(route, { booking_draft_id: 1, details }, { as: 'coordinator' });
    await pick('Nhóm tuyến', 'Nội đô TP. Hồ Chí Minh');
    const plate = vehicles[0]!.license_plate_short!;
    await press('Biển số xe', 'combobox');
    await fill('Nhập biển số xe', plate);
    await press(plate, 'radio');
    await press('Đồng ý');
  }
  await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
  // Removed before the wait, to see whether moving the schedule brings the stop back.
  if (route === 'AddTripInner') await press('Xoá Kho Quận 7');

  // The clock moves in minutes, so 14 hours are 840.
  letPass(hours * 60);
  const sentAt = Date.now();
  await press('Hoàn tất');
  // The first press moves the start and the stops and says so, but makes nothing.
  await screen.findByText('Lịch trình đã có thay đổi. Vui lòng kiểm tra lại!');
  expect(trips).toHaveLength(count);
  await screen.findByText(dayText(sentAt, 'DD-MM-YYYY'));
  await press('Hoàn tất');
  await screen.findByText('Tạo mới thành công');
  // The trip is found by its start, which must be exactly the moment of the first press.
  const made = trips.find(({ start_at }) => Date.parse(start_at!) === sentAt)!;
  // No stop may be reached before the trip has started, so the arrivals must have moved along with
  // the start.
  expect(
    made.details.map((stop) => Date.parse(stop.checkin_expected!)).every((at) => at >= Date.parse(made.start_at!)),
  ).toBe(true);
  // The stop removed before the wait must still be missing, and the other two keep their order.
  if (route === 'AddTripInner')
    expect(made.details.map((stop) => stop.warehouse_name)).toEqual(['Kho Tân Bình', 'Kho Thủ Đức']);
});
