/*
 * Hands `testForms` one entry for each of the leave, overtime, duty and supplement forms, so that
 * they all go through the same checks. An entry says how its form is opened, which presses fill it
 * in, and which call from the records creates its request. `common` is spread first in each entry,
 * so a key written after it wins, as the supplement's `success` does.
 */
import { File } from 'expo-file-system';

import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { pick, press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { Routes } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { dateFormatDMY, nowDate } from '@/utils/dateTexts';
import { newDuty, newLeave, newOvertime, newSupplement } from './records';

jest.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => ({ assets: [{ uri: 'file:///mock/cache/don.pdf', name: 'don.pdf' }] }),
}));
// The mocked picker only names a path, so the file has to exist there before a form attaches it.
beforeEach(() => new File('file:///mock/cache/don.pdf').write('Đơn'));

/**
 * The list is opened first and the form is navigated to from it, so the form has a screen beneath
 * it.
 */
const above = (list: keyof Routes, form: 'LeaveNotice' | 'RegistOT' | 'RegistHoliday') => async () => {
  openScreen(list);
  await act(async () => navigate(form));
};

const common = {
  send: () => press('Gửi yêu cầu'),
  success: 'Tạo mới thành công',
  change: () => type('Ghi Chú', 'Gấp'),
  changeStored: () => press('Cập nhật'),
  isKept: true as const,
};

/** The last day of the month is still to come, or today. */
const lastDay = new RegExp(`, ${dayjs().daysInMonth()} Tháng`);

/**
 * Confirms the hour that the picker proposes, without choosing another.
 */
async function pickHour(field: string) {
  await press(field, 'combobox');
  await press('Đồng ý');
}

testForms({
  leave: {
    ...common,
    make: newLeave.make,
    open: above('ApproveOff', 'LeaveNotice'),
    fill: async () => {
      await pick('Loại nghỉ phép', 'Nghỉ phép năm');
      await press('Từ ngày', 'combobox');
      await press(lastDay);
      // The second press on the same day ends the range where it began, which makes a leave of one
      // day.
      await press(lastDay);
      await pick('Lý do nghỉ', 'Khám bệnh');
      await press('Chọn file đính kèm', 'combobox');
      await screen.findByText('don.pdf');
    },
  },
  overtime: {
    ...common,
    make: newOvertime.make,
    open: above('ApprovedOT', 'RegistOT'),
    fill: async () => {
      await press('Ngày đăng ký OT', 'combobox');
      await press(lastDay);
      // The hours of the chosen day arrive after the press, and are awaited before any hour is
      // picked.
      await screen.findByDisplayValue(/\d\d:00 - /);
      await pickHour('Từ giờ');
      await pickHour('Đến giờ');
      await pick('Lý do tăng ca', 'Kiểm kê kho');
    },
  },
  duty: {
    ...common,
    make: newDuty.make,
    open: above('ApprovedHoliday', 'RegistHoliday'),
    fill: async () => {
      await pick('Loại trực', 'Trực Chủ nhật');
      await press('Chọn ngày', 'combobox');
      await press(lastDay);
      await press('Trực buổi chiều', 'checkbox');
    },
  },
  supplement: {
    ...common,
    make: newSupplement.make,
    success: 'Gửi yêu cầu thành công',
    isOnlyOne: true,
    open: async () => {
      openScreen('SwipeCard');
      const item = { moment: nowDate(dateFormatDMY), from_hour: '08:00', to_hour: '17:00' };
      await act(async () => navigate('SwipeCardDetails', { item }));
    },
    fill: () => pick('Loại đăng ký', 'Quên chấm công'),
  },
});
