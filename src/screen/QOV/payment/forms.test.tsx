/*
 * Runs the shared form checks on the report of a failed transfer, giving them the steps to open,
 * fill and send it.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { transferIncident } from '@/features/billPhotos/transferIncident';

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation()); // what the channel's client does
afterEach(() => jest.restoreAllMocks());

testForms({
  'transfer that went wrong': {
    make: transferIncident.make,
    open: () =>
      openScreen('QrPaymentPinkBill', {
        screen: 'PinkBillIndex',
        Description: 'KH 0901234500 Bill KV1eob',
        Amount: 362_000,
        docode: 'DO1',
        COD: 350_000,
        payAmt: 12_000,
      }),
    // The clock may jump only once the code is shown. Its arrival sets the end to 180 s from then,
    // so an earlier jump would move the end as well and the report button would not appear.
    fill: async () => {
      await screen.findByText('Quét mã để thanh toán');
      const now = Date.now;
      jest.spyOn(Date, 'now').mockImplementation(() => now() + 181_000); // the time to pay runs out
      await screen.findByText('Báo cáo sự cố');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xoá ảnh 1' });
    },
    send: () => press('Báo cáo sự cố'),
    success: 'Báo cáo thành công',
    isNotListed: true,
    hasUploads: true,
  },
});
