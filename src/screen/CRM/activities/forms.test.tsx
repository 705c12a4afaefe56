/*
 * Describes for `testForms` how a new call, meeting, e-mail and note are made: how to reach the
 * form from its list, fill it, change it and send it, and which message tells of success. Each
 * entry names the `make` of its record kind, so the tests work on the same request as the screens.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import type { Routes } from '@/navigation/params';
import { newCall, newEmail, newMeeting, newNote } from './records';

/**
 * The address is there for the e-mails, whose list passes it on to the form; the other lists read
 * just the id.
 */
const lead = { id: 501, email: 'an@example.com' };

/**
 * Returns a function, so the list is opened when a test runs and not while the table is built.
 */
const addedTo = (list: keyof Routes) => async () => {
  openScreen(list, lead);
  await press('Thêm');
};

async function fillAppointment() {
  await type('Tiêu đề', 'Chào');
  await type('Nội dung', 'Báo giá');
  await press('Thời gian hẹn', 'combobox');
  // Picks the 15th of whichever month the picker shows, so the test does not depend on the current
  // date.
  await press(/ 15 Tháng/);
}

/**
 * `as const` keeps `isKept` the literal `true` instead of widening it to a boolean.
 */
const save = { send: () => press('Lưu'), success: 'Cập nhật thành công', isKept: true } as const;

testForms({
  call: {
    ...save,
    make: newCall.make,
    open: addedTo('PhonePotentialCustomers'),
    fill: fillAppointment,
    change: () => type('Nội dung', 'Báo giá mới'),
  },
  meeting: {
    ...save,
    make: newMeeting.make,
    open: addedTo('MeetPotentialCustomers'),
    fill: fillAppointment,
    // The place is changed here, the one field that a call's form lacks.
    change: () => type('Địa điểm', 'Kho 2'),
  },
  email: {
    make: newEmail.make,
    open: addedTo('EmailPotentialCustomers'),
    fill: async () => {
      await type('Tiêu đề', 'Chào');
      await type('Nội dung', 'Báo giá');
      await press('Thêm file đính kèm');
      await press('Chọn ảnh');
      // The button to remove the picture appears once it has been attached; without this wait the
      // form might be sent before.
      await screen.findByRole('button', { name: /^Xoá/ });
    },
    change: () => type('Nội dung', 'Báo giá mới'),
    send: () => press('Gửi'),
    success: 'Gửi mail thành công',
    isKept: true,
  },
  note: {
    ...save,
    make: newNote.make,
    open: addedTo('TTKhachHangPotentialCustomers'),
    fill: () => type('Nội dung', 'Kho ở tầng 2'),
    change: () => type('Nội dung', 'Kho ở tầng 3'),
  },
});
