/*
 * Runs the shared form tests against the request screens of both brands. Each entry names the API
 * call under test, opens the screen on the first bill of the brand's sandbox, and supplies the
 * steps that fill, change and send the form. The QOX entry adds a photo, because that brand does
 * not send without one.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { partialDeliveryBrands } from './brands';

async function fill() {
  await type('Nhập giá COD mới', '50000');
  await type('Nhập nội dung GH1P', 'Khách lấy 1 áo');
}

const form = {
  // Alters just the reason, from 1 to 2 items; the amount stays at 50000.
  change: () => type('Nhập nội dung GH1P', 'Khách lấy 2 áo'),
  send: () => {
    // The sender answers the last request at once: until then the service takes no other.
    const { courier, express } = sandbox.data;
    // Both brands' requests are marked, so that one `send` serves either entry.
    for (const request of [...courier.partialDeliveries, ...express.partialDeliveries]) request.answeredAt = 0;
    return press('Gửi yêu cầu');
  },
  success: 'Gửi yêu cầu thành công',
};

testForms({
  'QOV request': {
    ...form,
    make: partialDeliveryBrands.QOV.send,
    open: async () => {
      openScreen('LisBillDelivery');
      const docode = sandbox.data.courier.bills[0]!.doCode;
      await act(async () => navigate('GH1PRequest', { databill: { docode } }));
    },
    fill,
    isKept: true,
  },
  'QOX request': {
    ...form,
    make: partialDeliveryBrands.QOX.send,
    open: async () => {
      openScreen('DeliveryBill');
      const docode = sandbox.data.express.bills[0]!.doCode;
      await act(async () => navigate('GH1PRequestQOX', { databill: { docode } }));
    },
    fill: async () => {
      await fill();
      await press('Chụp ảnh');
      await press('Chọn ảnh có sẵn');
      // Waits until the picked photo is on the screen; sending before that would be stopped by the
      // photo check.
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
    },
    hasUploads: true,
    isKept: () => screen.findByDisplayValue('Khách lấy 1 áo'),
  },
});
