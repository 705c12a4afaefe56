/*
 * Runs the common checks of `testForms` over four ways to add a stop: warehouse or customer on a
 * regular trip, warehouse on an inner trip, and a place to unload. Each entry tells how to open,
 * fill, change and send its form, and names the `make` call behind it and the message that reports
 * success.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { newInnerStop, newRegularStop, newUnloadingStop } from './records';

/**
 * Spread first in each entry, so that an entry can replace a part, as the last one does with its
 * message.
 */
const save = { send: () => press('Lưu'), success: 'Cập nhật thành công' };

/**
 * Returns a function, so no screen opens until the entry's `open` is called. Each choice holds the
 * arguments of one `press`: a name and, if needed, a role.
 */
const addTo =
  (route: 'DetailTrip' | 'DetailTripInner', id: number, ...choices: [name: string, role?: string][]) =>
  async () => {
    openScreen(route, { id });
    await press('Thêm điểm dừng');
    for (const choice of choices) await press(...choice);
  };

async function pickWarehouse() {
  await pick('Loại kho', 'Kho trung chuyển');
  await pick('Kho', /Đà Nẵng/);
}

/**
 * A regular trip needs both: `objectionTo` refuses a draft without a stop to follow or with no
 * kilometres.
 */
async function placeIt() {
  const stops = sandbox.data.transport.trips.find(({ id }) => id === 5)!.details;
  await pick('Chọn kho', stops[1]!.warehouse_name!);
  await type('Số km phát sinh', '12');
}

testForms({
  'warehouse, regular trip': {
    ...save,
    make: newRegularStop.make,
    open: addTo('DetailTrip', 5, ['Kho/Bưu cục Kavora']),
    fill: async () => {
      await pickWarehouse();
      await placeIt();
    },
    change: () => type('Số km phát sinh', '13'),
  },
  'customer, regular trip': {
    ...save,
    make: newRegularStop.make,
    open: addTo('DetailTrip', 5, ['Khách hàng']),
    fill: async () => {
      await type('Tên khách hàng', 'Lan');
      await type('Số điện thoại', '0901234567');
      await press('Địa chỉ', 'combobox');
      await type('Nhập để tìm kiếm', 'Hà Nội');
      await press(/Hà Nội/, 'radio');
      await type('Nhập để tìm kiếm', 'Ba Đình');
      await press(/Ba Đình/, 'radio');
      await press(/Kim Mã/, 'radio');
      await press('Xong');
      await placeIt();
    },
    change: () => type('Tên khách hàng', 'Minh'),
  },
  'warehouse, inner trip': {
    ...save,
    make: newInnerStop.make,
    open: addTo('DetailTripInner', 6, ['Tiếp tục']),
    fill: pickWarehouse,
    change: () => pick('Kho', /Long Biên/),
  },
  'place to unload': {
    ...save,
    make: newUnloadingStop.make,
    open: async () => {
      openScreen('ChooseWh', { id: 6, export_total_weight: 1, total_dimension_weight: 1, export_total_bill: 1 });
      // The radio buttons must have appeared before the button for another place is pressed.
      await screen.findAllByRole('radio');
      await press('Thêm điểm khác');
    },
    // Neither branch nor kind is picked first, because the sheet fills in the driver's own branch
    // when it opens.
    fill: () => pick('Kho', 'Kho Quận 7'),
    change: () => pick('Kho', 'Kho Tân Bình'),
    success: 'Thêm mới thành công',
  },
});
