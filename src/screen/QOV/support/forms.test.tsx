import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { incidentAnswer, newRequest } from './records';

const none = 'Không tìm thấy danh sách sự cố';

testForms({
  'support request': {
    make: newRequest.make,
    open: async () => {
      openScreen('TicketCS');
      await press('Tạo yêu cầu');
    },
    fill: async () => {
      await type('Tiêu đề', 'Máy in kẹt giấy');
      await pick('Loại yêu cầu', 'Ứng dụng và thiết bị');
      await press('Máy in, máy quét', 'radio');
      await press('Nhân viên xử lý', 'combobox');
      await fill('Nhập để tìm kiếm', 'NV0131');
      await press(/Đặng Thu Hà/, 'radio');
      await pick('Độ ưu tiên', 'Cao');
      await press('Hạn xử lý', 'combobox');
      await press(/, 15 Tháng/);
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xoá ảnh 1' });
    },
    change: () => type('Tiêu đề', 'Máy in hết mực'),
    send: () => press('Gửi yêu cầu'),
    success: /hành công$/,
    isKept: true,
  },
  'answer to an incident': {
    make: incidentAnswer.make,
    open: () => {
      const waiting = sandbox.data.tickets.csIncidents.filter(({ ttxuly }) => ttxuly === 'CS01');
      for (const other of waiting.slice(1)) other.ttxuly = 'CS03';
      openScreen('Sucovanhanh');
    },
    fill: async () => {},
    // Once the list has loaded, an incident that was answered is no longer there to be answered again.
    send: async () => {
      await waitFor(() =>
        expect([screen.queryByText(none), screen.queryByRole('button', { name: 'Xử lý' })]).not.toEqual([null, null]),
      );
      if (!screen.queryByText(none)) await press('Xử lý');
    },
    success: none,
    isOnlyOne: true,
  },
});
