/*
 * Runs the shared form checks on the new driver form by giving them the steps that open, fill,
 * change and send it.
 */
import { people } from '@sandbox/cast';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { newDriver } from './records';

const { courier } = people;

testForms({
  driver: {
    make: newDriver.make,
    open: async () => {
      openScreen('DriverList');
      await press('Thêm tài xế');
    },
    fill: async () => {
      await fill('Mã nhân viên', courier.code);
      // The name shows only after the lookup has answered, so the role is picked for an employee
      // who has been found.
      await screen.findByDisplayValue(courier.name);
      await pick('Vai trò', 'Tài xế');
    },
    change: () => pick('Vai trò', 'Quản lý đội xe'),
    send: () => press('Hoàn tất'),
    success: 'Thành công',
    isOnlyOne: true,
    isKept: () => fill('Mã nhân viên', courier.code),
  },
});
