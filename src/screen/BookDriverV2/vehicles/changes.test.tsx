/*
 * Tests the changes to a stored vehicle through the screens: the form, the activity switch and the
 * removal of a driver. The first three cases are tables run by `testChanges`; the last test plays
 * a change of crew that happens while the question is open. They share one sandbox vehicle, opened
 * by its id.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { addDriverInVehicleAPI, updateVehicleAPI } from '@/api/transport/vehicles';

/**
 * A function, so that each call reads the sandbox as it is then and not a record caught when the
 * module loaded.
 */
const vehicle = () => sandbox.data.transport.vehicles[1]!;
const success = 'Cập nhật thành công';

testChanges({
  'vehicle form': {
    change: updateVehicleAPI,
    stored: vehicle,
    open: () => {
      openScreen('UpdateDriver', { id: 302, isEdit: true });
      return screen.findByDisplayValue(vehicle().license_plate_short!);
    },
    // Typed with the grouping dot, yet the vehicle must end up with the number 7000.
    edit: () => type('KL chuyên chở (Kg)', '7.000'),
    send: () => press('Cập nhật'),
    success,
    becomes: { weight: 7000 },
    elsewhere: { odo_number: 123_456, status: 'D' },
    same: { weight: 6000 },
  },
  'switch of a vehicle': {
    change: updateVehicleAPI,
    stored: vehicle,
    // Waiting for a switch that is on makes sure the active vehicle has loaded before it is
    // pressed.
    open: () => {
      openScreen('DetailsDriverV2', { id: 302 });
      return screen.findByRole('switch', { checked: true });
    },
    send: () => press('Trạng thái hoạt động', 'switch'),
    success,
    becomes: { status: 'D' },
    elsewhere: { weight: 6000 },
  },
  'driver of a vehicle': {
    change: addDriverInVehicleAPI,
    stored: vehicle,
    // Opening already asks for the removal, so that `send` is just the answer to the question.
    open: () => {
      openScreen('DetailsDriverV2', { id: 302 });
      return press('Xoá tài xế phụ');
    },
    send: () => press('Đồng ý'),
    success,
    becomes: { users: [{ Driver: { is_main: 1 } }] },
    elsewhere: { weight: 6000 },
    standing: { users: [] },
  },
});

test('whoever has replaced the other driver meanwhile stays in the vehicle', async () => {
  const successor = sandbox.data.transport.users.at(-1)!;
  openScreen('DetailsDriverV2', { id: 302 });
  await press('Xoá tài xế phụ');
  // Swapped after the screen has read the crew. Sending the drivers as first shown would put the
  // old main driver back.
  vehicle().users[0] = { ...successor, Driver: { is_main: 1 } };
  await press('Đồng ý');
  await screen.findByText(success);
  expect(vehicle().users).toMatchObject([{ id: successor.id }]);
});
