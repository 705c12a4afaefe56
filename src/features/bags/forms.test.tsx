/*
 * Runs the shared form tests over making a bag and putting a bill into one, for both brands.
 * `formsOf` takes the requests and routes from the brand's table entry, so the same steps serve
 * both.
 */
import { testForms, type Form } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { act } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { parcelBagBrands } from './parcelBag';

const formsOf = (brand: 'QOV' | 'QOX'): Record<string, Form> => {
  const { create, putIn, listRoute, detailRoute } = parcelBagBrands[brand];
  // A function, so that the data is read while a test runs and not when the forms are declared.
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
      // Counts the lines with this bill, so one that went in twice gives 2.
      stored: () => data().parcelBags[0]!.lines.filter(({ bill }) => bill === data().bills[0]!.code).length,
      open: async () => {
        openScreen(listRoute);
        await press('Danh sách túi', 'tab');
        await act(async () => navigate(detailRoute, { data: data().parcelBags[0]! }));
      },
      // Nothing is filled beforehand, as entering the code already sends it.
      fill: async () => {},
      send: () => fill('Nhập mã DO hoặc phiếu gửi', data().bills[0]!.code),
      failure: /^Có lỗi xảy ra.*\(/,
      success: /^Quét thành công|đã có trong túi/, // the service refuses what it holds
      isOnlyOne: true,
    },
  };
};

testForms({ ...formsOf('QOV'), ...formsOf('QOX') });
