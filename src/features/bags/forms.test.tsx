import { testForms, type Form } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { act } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { parcelBagBrands } from './parcelBag';

const formsOf = (brand: 'QOV' | 'QOX'): Record<string, Form> => {
  const { create, putIn, listRoute, detailRoute } = parcelBagBrands[brand];
  const data = () => sandbox.data[brand === 'QOV' ? 'courier' : 'express'];
  return {
    [`${brand} bag`]: {
      make: create,
      open: () => openScreen(listRoute),
      fill: () => pick(/Kho đóng túi kiện/, 'Kho Vinh'),
      change: () => pick(/Kho đóng túi kiện/, 'Kho Tân Bình'),
      send: () => press('Tạo túi kiện'),
      success: 'Tạo thành công',
    },
    [`bill in a ${brand} bag`]: {
      make: putIn,
      open: async () => {
        openScreen(listRoute);
        await press('Danh sách túi', 'tab');
        await act(async () => navigate(detailRoute, { data: data().parcelBags[0]! }));
      },
      fill: async () => {},
      send: () => fill('Nhập mã DO hoặc phiếu gửi', data().bills[0]!.code),
      success: 'Quét thành công',
      isOnlyOne: true,
    },
  };
};

testForms({ ...formsOf('QOV'), ...formsOf('QOX') });
