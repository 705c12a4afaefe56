/*
 * Runs the shared form tests on a new booking: one stop fills the form, and a second stop at
 * another warehouse is the change.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { newBooking } from './records';

/**
 * The same label is pressed twice, before the stop's fields are filled and again after.
 */
async function addStop(warehouse: RegExp) {
  await press('Thêm điểm dừng');
  await pick('Kho', warehouse);
  await fill('Nhận hàng', '250');
  await press('Thêm điểm dừng');
}

testForms({
  booking: {
    make: newBooking.make,
    open: async () => {
      openScreen('WaitingBookIncurred', {}, { as: 'storekeeper' });
      await press('Tạo báo tải');
    },
    fill: async () => {
      await screen.findByText('KTB - Kho Tân Bình');
      await addStop(/Kho Quận 7/);
    },
    change: () => addStop(/Kho Thủ Đức/),
    send: () => press('Hoàn tất'),
    success: 'Tạo mới thành công',
  },
});
