import { screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { createTransportTripIncured } from '@/api/transport/bookingDrafts';
import { getTimeExpectedOfPlaces, type TripPlace } from '@/api/transport/newTrips';
import { durationOf, timeFault, withoutStop } from './schedule';
import { defaultGroup } from './tripDraft';

const minute = 60_000;
const stops: TripPlace[] = [
  { seq_no: 1, handling_time: 30, operation_time: 15, checkin_expected: 100 * minute },
  { seq_no: 2, handling_time: 20, operation_time: 10, checkin_expected: 200 * minute },
  { seq_no: 3 },
];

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
  expect([durationOf(stops), durationOf(rest)]).toEqual([75, 30]);
});

test.each([
  [{ checkin_expected: 20 }, undefined],
  [{ checkin_expected: 21 }, 'Thời gian vào trạm khổng thể lớn hơn thời gian rời trạm'],
  [{ checkout_expected: 9 }, 'Thời gian rời trạm phải lớn hơn thời gian vào trạm'],
])('a stay from 10 to 20 changed by %j', (changes, fault) => {
  expect(timeFault({ checkin_expected: 10, checkout_expected: 20 }, changes)).toBe(fault);
});

test("a branch's own route group is the last whose code begins with it", () => {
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
  await screen.findByText('Kho Quận 7');

  sandbox.reply(getTimeExpectedOfPlaces, { success: false, message: 'Chưa tính được lịch trình' });
  await pick('Tuyến', 'Vòng Thủ Đức - Sóng Thần');
  await screen.findByText('Chưa tính được lịch trình');
  expect(screen.queryByText('Kho Quận 7')).toBeNull();

  sandbox.reply(getTimeExpectedOfPlaces, {
    success: true,
    data: [{ id: 1, seq_no: 1, warehouse_name: 'Kho Sóng Thần' }],
  });
  await press('Hoàn tất');
  await screen.findByText('Tạo mới thành công');
  expect(trips).toHaveLength(count + 1);
  expect(trips[0]).toMatchObject({
    routing_road_id: 7,
    main_user_id: 151,
    details: [{ warehouse_name: 'Kho Sóng Thần' }],
  });
});

test('a refused trip for a booking is no success, and keeps its form', async () => {
  const { vehicles, trips, bookingDrafts } = sandbox.data.transport;
  const free = vehicles.find(
    ({ id, org_code, users }) => org_code === 'HCM' && users?.length && !trips.some((trip) => trip.vehicle_id === id),
  )!;
  sandbox.reply(createTransportTripIncured, { success: false, message: 'Xe đã có chuyến' });
  openScreen('AddTripIncurred', { booking_draft_id: 1, details: bookingDrafts[0]!.details }, { as: 'coordinator' });

  await pick('Nhóm tuyến', 'Liên tỉnh miền Nam');
  await pick('Tuyến', 'Tân Bình - Tân An - Cần Thơ');
  await press('Biển số xe', 'combobox');
  await fill('Nhập biển số xe', free.license_plate_short!);
  await press(free.license_plate_short!, 'radio');
  await press('Đồng ý');
  await waitFor(() => expect(screen.queryByText(/Bạn có chắc/)).toBeNull());
  await press('Hoàn tất');

  await screen.findByText('Xe đã có chuyến');
  expect(screen.queryByText('Tạo mới thành công')).toBeNull();
  expect(currentRoute()?.name).toBe('AddTripIncurred');
});
