/*
 * Hands the creation of a vehicle to the shared form tests, with the steps that open, fill, alter
 * and send it and the messages to expect. Filling follows `vehicleFields`, so a field added to
 * that table is filled here too.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { pick, press, type } from '@test/user';
import { fireEvent, screen } from '@testing-library/react-native';
import { newVehicle } from './records';
import { vehicleFields } from './vehicleFields';

/** All of it is needed, but for the drivers. */
async function fillIn() {
  const fields = Object.values(vehicleFields).flat(2);
  for (const field of fields) {
    if (typeof field === 'string') continue;
    // "Dài", "Rộng" and "Cao" each label two inputs, one per size, and a query for a single match
    // would throw.
    if (!('from' in field)) screen.getAllByLabelText(field.label).forEach((one) => fireEvent.changeText(one, '250'));
    else if (field.from !== 'drivers') await pick(field.label, /./);
  }
  // Replaces the "250" that the loop typed here too.
  await type('Biển số xe', '51C-987.65');
}

testForms({
  vehicle: {
    make: newVehicle.make,
    open: async () => {
      openScreen('CategoryDriver');
      await press('Thêm xe');
    },
    fill: fillIn,
    change: () => type('KL chuyên chở (Kg)', '2500'),
    send: () => press('Hoàn tất'),
    success: 'Tạo mới thành công',
    failure: 'Lỗi hệ thống',
    isOnlyOne: true,
    isKept: true,
  },
});
