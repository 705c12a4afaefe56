/*
 * Describes the resignation form to the shared form tests: how to open, fill, change and send it,
 * and how to tell success. The steps of `fill` build a draft that meets each rule checked before
 * sending.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { RESIGNATION_COMMITMENTS } from '@/constants/tickets';
import { newResignation } from './records';

testForms({
  resignation: {
    make: newResignation.make,
    open: () => openScreen('Ticket'),
    // The leaver has to be found before the reason is picked, because the lookup replaces the
    // whole leaver and would drop the reason.
    fill: async () => {
      await pick('Loại yêu cầu', 'Đơn xin nghỉ việc');
      await fill('Mã nhân viên nghỉ việc', 'NV0124');
      await screen.findByDisplayValue(/^NV0124 - /);
      await pick('Lý do nghỉ việc', 'Lý do gia đình');
      // Whoever has filed one already has confirmed them, and has its approvers.
      for (const name of RESIGNATION_COMMITMENTS)
        if (screen.queryByRole('checkbox', { name, checked: false })) await press(name, 'checkbox');
      await press('Upload');
      await press('Chọn ảnh');
      await screen.findByRole('link', { name: /^tasks/ });
      // Both heads are required in the chain. Waiting for the remove button makes sure that one
      // level has been added before the next is picked.
      for (const level of ['Trưởng phòng IT', 'Trưởng phòng nhân sự']) {
        await pick('Cấp phê duyệt', level);
        await pick('Nhân viên phê duyệt', /^NV/);
        await press('+ Thêm người duyệt');
        await screen.findByRole('button', { name: `Xoá ${level}` });
      }
    },
    change: () => type('Mô tả thêm', 'Đi du học'),
    send: () => press('Gửi'),
    // The same button sends the change, since `edited` is set by then.
    changeStored: () => press('Gửi'),
    success: /hành công$/,
    isKept: () => screen.findByDisplayValue(/^NV0124 - /),
  },
});
