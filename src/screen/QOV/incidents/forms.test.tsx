/*
 * Runs the shared form tests on both incident screens. Each entry tells how its form is opened,
 * filled in, changed and sent, and which message ends it; the request, the change and the confirm
 * button are common to both.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { newIncident } from './records';

const form = {
  make: newIncident.make,
  change: () => pick('Chọn sự cố', 'Mưa bão, ngập đường'),
  send: () => press('Xác nhận'),
};
const chooseCase = () => pick('Chọn sự cố', 'Xe hỏng dọc đường');

testForms({
  incident: {
    ...form,
    open: async () => {
      // Opened first so that the report screen has another one beneath it when it leaves after
      // success.
      openScreen('LisBillDelivery');
      const docode = sandbox.data.courier.bills[0]!.doCode;
      await act(async () => navigate('ReportBill', { databill: { docode }, type: '02' }));
    },
    fill: chooseCase,
    success: 'Thành công',
    isKept: true,
  },
  'incident on several bills': {
    ...form,
    open: () => openScreen('ReportMulti', { params: { nobill: true } }),
    fill: async () => {
      await chooseCase();
      const { code } = sandbox.data.courier.bills[0]!;
      await fill('Nhập mã DO hoặc phiếu gửi', code);
      // Waits until the code is shown before the form counts as filled in.
      await screen.findByText(code);
    },
    failure: /Còn 1 vận đơn chưa báo cáo được/,
    success: 'Thành công',
    isKept: () => screen.findByText(/^Mã VĐ/),
  },
});
