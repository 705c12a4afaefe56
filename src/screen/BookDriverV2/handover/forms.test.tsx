/*
 * Describes four forms of a vehicle handover as data and gives them to `testForms`: a vehicle
 * taken by its plate, one handed over by its driver, and the two answers to a handover, accepted
 * and rejected. An entry names the call it makes, how its screen is opened, filled and sent, and
 * the text that tells of success.
 */
import { people } from '@sandbox/cast';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { handoverAnswer, newHandover } from './records';

/**
 * Shared by both answers: each opens handover 1 as the coordinator and adds its own steps.
 */
const answer = {
  make: handoverAnswer.make,
  isOnlyOne: true,
  open: () => openScreen('DetailsVehicleHandover', { id: 1 }, { as: 'coordinator' }),
};

testForms({
  'taken by its plate': {
    make: newHandover.make,
    open: () => openScreen('AddVehicle', { user_id: people.demo.id }),
    fill: async () => {
      const vehicle = sandbox.data.transport.vehicles[7]!;
      await fill('Nhập BSX hoặc quét QR', vehicle.license_plate!);
      // The short plate appears once the vehicle has been found, so sending does not run ahead of
      // the lookup.
      await screen.findByText(vehicle.license_plate_short!);
    },
    send: () => press('Hoàn tất'),
    success: 'Nhận xe thành công',
  },
  'handed over': {
    make: newHandover.make,
    isOnlyOne: true,
    leadsOn: true,
    open: () => openScreen('MainTabDriver', undefined, { as: 'driver' }),
    fill: async () => {
      await press(/^ ?Bàn giao xe/);
      await press(/Quản lý đội xe/, 'radio');
      await pick('Chi nhánh', /Hồ Chí Minh/);
      await pick(/Quản lý đội xe/, /NV0152/);
    },
    change: () => pick(/Quản lý đội xe/, /NV0153/),
    send: () => press('Bàn giao'),
    success: 'Bàn giao xe thành công',
    whenStored: 'Hủy lệnh bàn giao xe',
  },
  accepted: {
    ...answer,
    fill: () => screen.findByLabelText('Xem ảnh 4'),
    send: () => press('Đồng ý'),
    success: 'Nhận xe thành công',
  },
  rejected: {
    ...answer,
    fill: async () => {
      await screen.findByLabelText('Xem ảnh 4');
      // The first press opens the field for the reason; the same title in `send` then sends it.
      await press('Từ chối');
      await type('Nhập lý do từ chối nhận xe', 'Xe móp cửa');
    },
    change: () => type('Nhập lý do từ chối nhận xe', 'Xe hết xăng'),
    send: () => press('Từ chối'),
    success: 'Từ chối thành công',
  },
});
