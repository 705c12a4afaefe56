/*
 * Tests the diary form in two ways. The pure functions for faults, bodies and photos are called
 * directly with small forms, while the detail screen and the filter are driven through presses
 * against sandbox data. The screen tests centre on what may be sent when something is missing: an
 * unfinished drive, an unknown driver, an unknown pay or an entry that did not load.
 */
import { roads } from '@sandbox/BookDriverV2/roads';
import { testKept } from '@test/kept';
import { breakLine, isOf, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { getRoutingRoad } from '@/api/transport/roads';
import { getDetailedVehicleDiaryAPI } from '@/api/transport/vehicleDiary';
import { bodyOf, faultOf, photoOf } from './diaryForm';

/**
 * Holds just the five fields that must be filled, so that a case fails only through what it adds.
 */
const drive = { org_code: 'HCM', routing_road_id: 1, vehicle_id: 1, driver_id: 1, start_at: '2026-03-02T08:00:00' };
const entry = (id: number) => sandbox.data.transport.diary.find((one) => one.id === id)!;

/**
 * Waits for the main driver's name, because the form takes over driver_id only once that name is
 * known. Saving earlier would report a missing driver.
 */
async function open(id: number) {
  openScreen('DetailedVehicleDiary', { id, isEdit: true });
  await screen.findByText(
    new RegExp(`- ${sandbox.data.transport.users.find((user) => user.id === entry(id).driver_id)!.profile!.full_name}`),
  );
}

// Arriving at the very moment of departure is allowed, one second earlier is not. An end reading
// of 0 counts as not yet read, so 120 to 0 is no fault, while 120 to 100 is. Nine characters are
// enough to tell the messages apart.
test.each([
  [{ end_at: '2026-03-02T08:00:00' }, undefined],
  [{ end_at: '2026-03-02T07:59:59' }, 'Thời gian'],
  [{ odo_start: 120, odo_end: 100 }, 'ODO bắt đ'],
  [{ odo_start: 120, odo_end: 0 }, undefined],
])('the fault of %j begins with %s', (changes, fault) =>
  expect(faultOf({ ...drive, ...changes })?.slice(0, 9)).toBe(fault),
);

// Without an end reading there is no distance, and the body sends 0 instead of 0 - 100 = -100. An
// end of 130 gives 130 - 100 = 30. The drive has no arrival, hence the empty end_at.
test.each([
  [0, 0],
  [undefined, 0],
  [130, 30],
])('from 100 to %s are %s km', (odo_end, odo_km) =>
  expect(bodyOf({ ...drive, odo_start: 100, odo_end })).toMatchObject({ odo_km, end_at: '' }),
);

// Both stored photos are of the start, so asking for the end must not fall back to one of them.
test('a photo shows only for its own reading', () => {
  const imgs = ['/a', '/b'].map((image_url) => ({ object_type: 'ODO_START_IMG', image_url }));
  expect(photoOf({ imgs }, 'ODO_END_IMG')).toBeUndefined();
});

testKept({
  'the end of a drive': {
    open: () => open(1),
    // The reading is far above the start, so that the check of the two readings does not stop the
    // save.
    fill: async () => {
      await type('ODO kết thúc', '99000000');
      await type('Diễn giải', 'Kẹt xe');
    },
    isKept: () => screen.findByDisplayValue('Kẹt xe'),
    send: () => press('Lưu'),
    success: 'Cập nhật thành công',
  },
});

// Entry 1 lacks its end, so the first press brings the message instead of the question.
test('a drive that has not ended cannot be confirmed', async () => {
  await open(1);
  await press('Xác nhận');
  await screen.findByText('Cập nhật đầy đủ thông tin trước khi xác nhận');
});

// The first press on the reject button opens the field for the reason. The second one, with the
// field empty, brings the message, and the third sends status E.
test('an entry is confirmed, and rejected only with a reason', async () => {
  await open(2);
  await press('Xác nhận');
  await press('Đồng ý');
  await screen.findByRole('button', { name: 'Chốt' });
  await press('Từ chối');
  await press('Từ chối');
  await screen.findByText('Vui lòng nhập lý do từ chối');
  await type('Lý do từ chối', 'Sai ODO');
  await press('Từ chối');
  await waitFor(() => expect(entry(2).status).toBe('E'));
});

// Only the sub driver's request fails. Ids are compared as text because they may come as numbers
// or strings. The form keeps the stored sub_driver_id even without a name, so the save must send
// it back unchanged, along with the pay.
test('a sub driver whose name is not found stays', async () => {
  const { sub_driver_id } = entry(2);
  sandbox.answer(getDetailedDriverAPI, (_, id) => ({
    success: String(id) !== String(sub_driver_id),
    data: sandbox.data.transport.users[0]!,
  }));
  await open(2);
  await screen.findByText('Không tìm thấy tài xế');
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  expect(entry(2)).toMatchObject({ sub_driver_id, price: 280_000 });
});

// A 502 says nothing about whether the driver exists. The screen therefore has to offer another
// try and must not claim that there is none.
test('a driver who could not be asked for is not called missing, and comes with a retry', async () => {
  sandbox.answer(getDetailedDriverAPI, () => new Response('', { status: 502 }));
  openScreen('DetailedVehicleDiary', { id: 1, isEdit: true });
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText('Không tìm thấy tài xế')).toBeNull();

  sandbox.reply(getDetailedDriverAPI, { success: true, data: { id: 1, profile: { full_name: 'Lê Văn Tám' } } });
  await press('Thử lại');
  await screen.findAllByText('Lê Văn Tám');
});

test('an entry whose route pays an unknown amount waits for the list of routes', async () => {
  const { routing_road_id } = entry(1);
  sandbox.answer(getDetailedVehicleDiaryAPI, () => ({ success: true, data: { ...entry(1), vehicle: {} } }));
  // With the routes out of reach, the pay of the entry's route stays unknown. Saving then would
  // send no price, so the save button is held back until a retry brings the list.
  const mendLine = breakLine((request) => isOf(getRoutingRoad, request) && 'request', silence);
  openScreen('DetailedVehicleDiary', { id: 1, isEdit: true });
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByRole('button', { name: 'Lưu' })).toBeNull();

  mendLine();
  await press('Thử lại');
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  expect(entry(1)).toMatchObject({ price: roads.find(({ id }) => id === routing_road_id)!.price });
});

// The form of an entry that failed to load is empty, and sending it could overwrite what is
// stored.
test('an entry that has not loaded cannot be saved', async () => {
  sandbox.reply(getDetailedVehicleDiaryAPI, { success: false, message: 'Đang bận' });
  openScreen('DetailedVehicleDiary', { id: 4, isEdit: true });
  await screen.findByText('Đang bận');
  expect(screen.queryByRole('button', { name: 'Lưu' })).toBeNull();
});

// Choosing a kind of date with neither day is a fault, and the sheet shows it on applying.
test('a kind of date needs a day', async () => {
  openScreen('VehicleDiary');
  await press('Lọc');
  await pick('Loại ngày', 'Ngày tạo');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn ngày đi và ngày đến');
});
