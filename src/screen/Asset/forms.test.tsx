/*
 * Describes to `testForms` the forms for declaring an asset, adding a supplier and handing over
 * assets or part of a batch. Each entry tells how to open the form, fill it in, alter one field
 * and send it, and which text means success. The supplier's form is reached through the
 * declaration, so its `open` builds on `openDeclaration`.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { assetHandOver } from './handOver/useHandOver';
import { newSupplier } from './inventory/SupplierField';
import { newAsset } from './inventory/useDeclare';

async function fillAsset() {
  await type('Tên tài sản', 'Bàn làm việc');
  await pick('Chọn danh mục', 'Nội thất');
  await type('Giá trị tài sản', '850.000');
  await type('VAT', '10');
  await pick('Đối tác', 'Công ty May An Phú');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
}

/**
 * Puts the declaration above another screen, as in the app, instead of making it the first one.
 */
async function openDeclaration() {
  openScreen('AssetManager');
  await act(async () => navigate('CreateAsset'));
}

/**
 * Shared by both hand-overs. The batch sets `isOnlyOne` to false after spreading this, and would
 * lose that value if the spread came last.
 */
const handOver = {
  make: assetHandOver.make,
  isOnlyOne: true,
  fill: async () => {
    await screen.findByText('Bộ phận Giao nhận');
    await fill('Mã nhân viên nhận bàn giao', 'nv0141'); // as some keyboards type it
    await fill('Mã trưởng bộ phận', 'NV0456');
    await screen.findByText(/Bùi Văn Khoa/);
  },
  change: () => type('Lý do bàn giao', 'Chuyển bưu cục'),
  send: () => press('Bàn giao'),
  success: 'Bàn giao tài sản thành công',
};

testForms({
  asset: {
    make: newAsset.make,
    open: openDeclaration,
    fill: fillAsset,
    change: () => type('Giá trị tài sản', '900.000'),
    send: () => press('Gửi'),
    success: 'Thành công',
    isKept: true,
  },
  supplier: {
    make: newSupplier.make,
    open: async () => {
      await openDeclaration();
      await press('Đối tác', 'combobox');
      await press('Đối tác mới');
    },
    fill: async () => {
      // The labels are put together, for example `Email đối tác`, and one value does for all six
      // fields.
      for (const field of ['Tên', 'Tên liên hệ', 'Số điện thoại', 'Email', 'Địa chỉ', 'Mã số thuế'])
        await type(`${field} đối tác`, '0901234567');
    },
    change: () => type('Tên đối tác', 'An Khang'),
    // Two wordings count as success, the one that names the supplier and the plain one.
    send: () => press('Thêm đối tác'),
    success: /^(Thêm đối tác t|T)hành công/,
  },
  'hand-over': {
    ...handOver,
    open: async () => {
      openScreen('HandOverAsset');
      await act(async () => navigate('HandOverAssetOdd', { type: 'odd', data: [102] }));
    },
  },
  'hand-over of a batch': {
    ...handOver,
    isOnlyOne: false,
    open: async () => {
      openScreen('HandOverAsset');
      // A batch is named by its code and an amount, so the list of asset ids stays empty. The code
      // is in lower case here, unlike the `LO0022` typed elsewhere.
      await act(async () => navigate('HandOverAssetOdd', { type: 'lot', data: [], batch_code: 'lo0022', amount: '5' }));
    },
  },
});
