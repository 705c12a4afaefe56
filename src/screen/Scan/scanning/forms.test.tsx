/*
 * Puts the field for scanning into a code through the shared form tests, with one bill typed on
 * the intake screen and the sandbox's items as the record of what was stored.
 */
import { opened } from '@sandbox/Scan/tour';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill } from '@test/user';
import { act } from '@testing-library/react-native';
import { insertItemScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { navigate } from '@/navigation/ref';

const intake = () => sandbox.data.warehouse.codes[0]!;
const scanned = () => intake().items.filter(({ bill }) => bill === 'KV7000005').length;

testForms({
  'scan into a code': {
    make: insertItemScannedWarehouse_QOV,
    stored: scanned,
    open: async () => {
      openScreen('ListingCodeWarehouse');
      await act(async () => navigate('ImportWarehouseQOV', opened(intake())));
    },
    fill: async () => {
      // Items are cleared only while the bill is not among them. Once it is stored it stays, so
      // sending it again meets the service's refusal of a duplicate.
      if (scanned() === 0) intake().items = [];
    },
    send: () => fill('Nhập mã', 'KV7000005'),
    failure: /^Lỗi, Có lỗi xảy ra/,
    success: /Quét đơn thành công|bị trùng lặp/, // the service refuses what it holds
    isOnlyOne: true,
  },
});
