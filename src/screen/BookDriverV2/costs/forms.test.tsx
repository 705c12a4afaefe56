/*
 * Runs the shared form checks on the trip cost form, handing them the steps that open a trip, add
 * a cost with one photo, alter its amount and send it.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { newCost } from './storeCost';

testForms({
  cost: {
    make: newCost.make,
    open: async () => {
      openScreen('TripCostDriver', { id: 3 });
      await press('Thêm');
    },
    fill: async () => {
      await pick('Loại phí', 'Phí đường bộ');
      await pick('Nhóm phí', 'Phí cao tốc');
      await type('Chi phí bao gồm VAT (Vnđ)', '98000');
      await press('Thêm ảnh');
      await press('Chọn ảnh');
      // The photo shows up asynchronously, so filling ends only once its label is there.
      await screen.findByLabelText('Xem ảnh 1');
    },
    hasUploads: true,
    change: () => type('Chi phí bao gồm VAT (Vnđ)', '89000'),
    send: () => press('Hoàn tất'),
    success: 'Thêm chi phí thành công',
    isKept: true,
  },
});
