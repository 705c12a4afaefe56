/*
 * Tests that changes made from the planning screens hold up when data shifts or answers are lost.
 * Two changes, giving a vehicle a driver and making a trip for a booking, are described as steps
 * and expected data for a shared set of tests. Two further tests go through cases of their own, in
 * which the vehicle's driver is changed by a colleague or an answer gets lost.
 */
import { testChanges } from '@test/changes';
import { loseAnswer } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { createTransportTripIncured } from '@/api/transport/bookingDrafts';
import { addDriverInVehicleAPI, type VehicleDriver } from '@/api/transport/vehicles';
import { commonFailure } from '@/utils/messages';

/**
 * A function, so that each use reads the sandbox as it stands then; a test may have replaced the
 * drivers in between.
 */
const vehicle = () => sandbox.data.transport.vehicles[0]!;
const plate = vehicle().license_plate_short!;
/**
 * Takes the third and fourth driver of the vehicle's branch and makes each a main driver. The
 * first two are skipped.
 */
const [, , planned, colleagues] = sandbox.data.transport.users
  .filter(({ role_id, profile }) => role_id === 1 && profile?.org_code === vehicle().org_code)
  .map((driver) => ({ ...driver, Driver: { is_main: 1 } }));

/**
 * Stops at the open warning, so that each test decides itself whether to agree.
 */
async function pickVehicle() {
  await press('Biển số xe', 'combobox');
  await fill('Nhập biển số xe', plate);
  await press(plate, 'radio');
  await screen.findByText(/Bạn có chắc muốn sử dụng xe này/);
}

/**
 * Matches on the user code alone, because the option's text may hold more than that.
 */
const pickDriver = (driver: VehicleDriver = planned!) => pick('Tài xế chính', new RegExp(driver.profile!.user_code!));

testChanges({
  'drivers of a vehicle that is planned with': {
    change: addDriverInVehicleAPI,
    stored: vehicle,
    // The driver is picked first, so that agreeing to the vehicle hands it to that driver.
    // Agreeing is left to send, as it is the step that makes the change.
    open: async () => {
      openScreen('AddTrip', {}, { as: 'coordinator' });
      await pickDriver();
      await pickVehicle();
    },
    send: () => press('Đồng ý'),
    success: plate,
    becomes: { users: [{ id: planned!.id, Driver: { is_main: 1 } }] },
    elsewhere: { weight: 6000 },
    same: { users: [colleagues] },
  },
  'trip for a booking': {
    change: createTransportTripIncured,
    stored: () => sandbox.data.transport.bookingDrafts[0]!,
    open: async () => {
      openScreen('WaitingBookIncurredDetail', { id: 1 }, { as: 'coordinator' });
      await press('Tạo chuyến xe');
    },
    // Here agreeing belongs to filling in the form; the change under test is the trip itself.
    edit: async () => {
      await pick('Nhóm tuyến', 'Nội đô TP. Hồ Chí Minh');
      await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
      await pickVehicle();
      await press('Đồng ý');
    },
    send: () => press('Hoàn tất'),
    success: 'Tạo mới thành công',
    becomes: { booking_draft_status: 'W' },
    isMade: true,
    standing: { booking_draft_status: 'W', transport_trip_id: 5 },
  },
});

test('a vehicle that a colleague has given to somebody else meanwhile changes its driver only if that is meant', async () => {
  openScreen('AddTrip', {}, { as: 'coordinator' });
  await pickVehicle();
  await press('Đồng ý');
  // Written straight into the sandbox after the form took the vehicle, so the form still knows the
  // earlier driver.
  vehicle().users = [colleagues!];
  await pickDriver();
  await screen.findByText(new RegExp(`đang được gắn cho tài xế.*${colleagues!.profile!.full_name}`));
  // The colleague's choice must stand until the warning is accepted.
  expect(vehicle().users).toEqual([colleagues]);

  await press('Đồng ý');
  await waitFor(() => expect(vehicle().users).toMatchObject([{ id: planned!.id }]));
});

// The first driver must be sent again, although the form never heard that the vehicle had gone to
// another.
test('whoever takes a driver back whose change got lost has the vehicle driven by them', async () => {
  const [first] = vehicle().users;
  openScreen('AddTrip', {}, { as: 'coordinator' });
  await pickVehicle();
  await press('Đồng ý');
  const reconnect = loseAnswer(addDriverInVehicleAPI, { staysDown: true });
  await pickDriver();
  await screen.findByText(commonFailure);
  // The change did arrive and only its answer was lost. This is what makes the next pick more than
  // a return to what is already stored.
  expect(vehicle().users).toMatchObject([{ id: planned!.id }]);
  reconnect();

  await pickDriver(first);
  await waitFor(() => expect(vehicle().users).toMatchObject([{ id: first!.id }]));
});
