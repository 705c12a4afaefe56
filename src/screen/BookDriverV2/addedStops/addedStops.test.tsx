/*
 * Tests the adding of stops, first through the plain rules of `stopDraft` and then through whole
 * screens working on the sandbox's trips. A screen test opens a route, fills the form by its
 * visible labels, saves, and compares the trip's stops in the sandbox with what they were. Trip 5
 * serves the regular case and trip 6 the inner one. Several tests alter the sandbox between
 * filling in and saving, so that the form works from a list that is out of date.
 */
import { insertStop } from '@sandbox/BookDriverV2/running';
import { loseAnswer } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import type { TripStop } from '@/api/transport/trips';
import { commonFailure } from '@/utils/messages';
import { newInnerStop } from './records';
import { following, objectionTo, objectionToArrival } from './stopDraft';

/**
 * Gives the sandbox's own array, not a copy: tests change its stops in place, and must call it
 * again or note the length beforehand to see a difference.
 */
const stopsOf = (id: number) => sandbox.data.transport.trips.find((trip) => trip.id === id)!.details;
const at = (time: string) => `2026-03-18T${time}:00Z`;
/**
 * The stop before leaves at 08:00, so `following` proposes 08:30 for arrival and 08:45 for
 * departure. With the 5 kilometres added, only the place itself is missing from this draft.
 */
const placed = { ...following({ id: 1, seq_no: 1, checkout_expected: at('08:00') }), odo_number_add: 5 };
const customer = { customer_name: 'Lan', customer_address: 'Huế', customer_phone: '0901234567' };

// The cases pin the order and limits of the checks. Customer data does not stand in for a
// warehouse, 0 kilometres counts as missing, and a bad phone number is reported before a missing
// position. An arrival at 08:45 equals the proposed departure and passes, while 08:46 is refused.
test.each([
  [1, { ...placed, warehouse_id: 3 }, undefined],
  [1, { ...placed, ...customer }, 'Vui lòng nhập đầy đủ thông tin!'],
  [2, { ...placed, ...customer, odo_number_add: 0 }, 'Vui lòng nhập đầy đủ thông tin!'],
  [2, { ...customer, customer_phone: '0123' }, 'Số điện thoại sai định dạng! Vui lòng kiểm tra lại!'],
  [2, { ...placed, ...customer, checkin_expected: Date.parse(at('08:45')) }, undefined],
  [
    2,
    { ...placed, ...customer, checkin_expected: Date.parse(at('08:46')) },
    'Thời gian đến không thể lớn hơn thời gian đi!',
  ],
] as const)('what stands against a stop, case %#', (kind, form, objection) =>
  expect(objectionTo(kind, form)).toBe(objection),
);

test('a stop is not reached before the one that it follows is left', () => {
  expect(placed.checkin_expected).toBe(Date.parse(at('08:30')));
  // The limit is the departure at 08:00: a minute earlier draws an objection, the same minute does
  // not.
  expect(['07:59', '08:00'].map((time) => !!objectionToArrival(placed, Date.parse(at(time))))).toEqual([true, false]);
});

test("a customer's place joins a regular trip", async () => {
  openScreen('DetailTrip', { id: 5 });
  await press('Thêm điểm dừng');
  await press('Khách hàng');
  await type('Tên khách hàng', 'Lan');
  await type('Số điện thoại', '0901234567');
  await press('Địa chỉ', 'combobox');
  await type('Nhập để tìm kiếm', 'Hà Nội');
  await press(/Hà Nội/, 'radio');
  await type('Nhập để tìm kiếm', 'Ba Đình');
  await press(/Ba Đình/, 'radio');
  // Last of the three lists; the street field follows and is left empty.
  await press(/Kim Mã/, 'radio');
  await press('Xong');
  await pick('Chọn kho', stopsOf(5)[1]!.warehouse_name!);
  await type('Số km phát sinh', '12');
  await press('Lưu');
  await screen.findByText('Trạm dừng (phát sinh)');
  // The chosen stop has index 1, so the new one must be at index 2. Its id is 0 because a
  // customer's place has none, and the comma after "Lan - " stands where the empty street was
  // joined.
  expect(stopsOf(5)[2]).toMatchObject({
    warehouse_id: 0,
    warehouse_name: expect.stringMatching(/^Lan - ,.*Kim Mã,.*Ba Đình, Hà Nội - 0901234567$/),
  });
});

/**
 * Fills in the form but does not save, so that a test can change the trip before the save.
 */
async function planStopAfter({ warehouse_name }: TripStop) {
  openScreen('DetailTrip', { id: 5 });
  await press('Thêm điểm dừng');
  await press('Kho/Bưu cục Kavora');
  await pick('Loại kho', 'Kho trung chuyển');
  await pick('Kho', /Đà Nẵng/);
  await pick('Chọn kho', warehouse_name!);
  await type('Số km phát sinh', '12');
}

/**
 * Picks no stop to follow, unlike `planStopAfter`.
 */
async function planInnerStop() {
  openScreen('DetailTripInner', { id: 6 });
  await press('Thêm điểm dừng');
  await press('Tiếp tục');
  await pick('Loại kho', 'Kho trung chuyển');
  await pick('Kho', /Đà Nẵng/);
}

test('a stop goes behind the one that was chosen, wherever that stands by now, but not behind the vehicle', async () => {
  const { length } = stopsOf(5);
  const [, chosen, next] = stopsOf(5);
  await planStopAfter(chosen!);
  // The stop behind the chosen one is now reached, so nothing may be put between them any more,
  // though the open form still offers it. The save must be refused and the number of stops stay
  // the same.
  next!.checkin_time = new Date().toISOString();
  await press('Lưu');
  await screen.findByText(/^Không còn thêm được/);
  expect(stopsOf(5)).toHaveLength(length);

  await pick('Chọn kho', next!.warehouse_name!);
  // Puts another stop into the trip after the choice was made, so that a position remembered from
  // the older list may no longer fit.
  insertStop(
    sandbox.data.transport.trips.find(({ id }) => id === 5)!,
    {
      warehouse_id: 203,
      warehouse_name: 'Kho Quận 7',
      seq_no_after: 1,
    },
  );
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  // Finds the chosen stop by its object rather than by a fixed index, since the inserted stop may
  // have moved it.
  expect(stopsOf(5)[stopsOf(5).indexOf(next!) + 1]).toMatchObject({ warehouse_name: expect.stringMatching(/Đà Nẵng/) });
});

// `plan` is a function so that the trip's stops are read when the test runs, not when the table is
// built.
test.each([
  { id: 5, plan: () => planStopAfter(stopsOf(5).at(-1)!) },
  { id: 6, plan: planInnerStop }, // behind no stop that was chosen
])('no stop is added to trip $id, which has ended meanwhile', async ({ id, plan }) => {
  const { length } = stopsOf(id);
  await plan();
  // Both the last arrival and the status change after the form was filled in, so only a check made
  // on saving can notice the end of the trip.
  stopsOf(id).at(-1)!.checkin_time = new Date().toISOString();
  sandbox.data.transport.trips.find((trip) => trip.id === id)!.status = 'F';
  await press('Lưu');
  await screen.findByText(/^Chuyến xe đã kết thúc/);
  expect(stopsOf(id)).toHaveLength(length);
});

test('the stop editor asks for both times, and adds a stop', async () => {
  const before = stopsOf(6).length;
  openScreen('UpdateStationInner', { id: 6 });
  await screen.findAllByText('Giờ vào');
  await press('Thêm điểm dừng');
  await pick('Điểm dừng', 'Kho Quận 7');
  // Only the warehouse is set at this point, so the missing times must cause the refusal.
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập đầy đủ thông tin!');
  // Each picker is confirmed with the time it opens on. The arrival comes first, so the departure
  // is then checked against it.
  for (const field of ['Thời gian vào trạm dự kiến', 'Thời gian rời trạm dự kiến']) {
    await press(field, 'combobox');
    await press('Đồng ý');
  }
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(stopsOf(6)).toHaveLength(before + 1);
});

test('an inner trip takes a warehouse here, and a customer on another screen', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await press('Thêm điểm dừng');
  await press('Kho Kavora', 'radio');
  await press('Tiếp tục');
  // A save with nothing filled in is refused, and the same form can still be completed and sent.
  await press('Lưu');
  await screen.findByText('Vui lòng nhập đầy đủ thông tin!');
  await pick('Loại kho', 'Kho trung chuyển');
  await pick('Kho', /^KDN - /);
  await press('Lưu');
  await screen.findByText('Trạm dừng (Nhận hàng)');

  await press('Thêm điểm dừng');
  await press('Kho khách hàng', 'radio');
  await press('Tiếp tục');
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'AddDetailsKH', params: { type: 4, idTrip: 6 } }));
});

test('a warehouse that was added without an answer, and left since, is added once more', async () => {
  const before = stopsOf(6).length;
  openScreen('DetailTripInner', { id: 6 });
  await press('Thêm điểm dừng');
  await press('Tiếp tục');
  await pick('Loại kho', 'Kho trung chuyển');
  await pick('Kho', /^KDN - /);
  // The sandbox adds the stop, but the app gets no answer and reports a failure. The line stays
  // down until `mend` is called.
  const mend = loseAnswer(newInnerStop.make, { staysDown: true });
  await press('Lưu');
  await screen.findByText(commonFailure);
  mend();
  const added = stopsOf(6).find(({ warehouse_name }) => warehouse_name?.includes('Đà Nẵng'))!;
  // Once the stop has been left, `isOver` holds for it, so the second save must not take it for
  // its own result.
  added.checkin_time = added.checkout_time = new Date().toISOString();
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  // Two more than before: one from the save whose answer was lost, one from the repeated save.
  expect(stopsOf(6)).toHaveLength(before + 2);
});
