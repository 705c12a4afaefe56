/*
 * Describes the form for a new diary entry to the shared form tests, from opening it on the list
 * screen to the message after saving.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { newEntry } from './records';

testForms({
  'diary entry': {
    make: newEntry.make,
    open: async () => {
      openScreen('VehicleDiary');
      await press('Thêm mới');
    },
    // Fills the five things without which faultOf refuses the form. The departure is set by
    // accepting what the picker offers.
    fill: async () => {
      const { org_name, license_plate_short, users } = sandbox.data.transport.vehicles[0]!;
      await pick('Chi nhánh', org_name!);
      await pick('Tuyến', /./);
      await pick('Xe', license_plate_short!);
      await pick('Tài xế chính', users[0]!.profile!.full_name!);
      await press('Ngày đi', 'combobox');
      await press('Đồng ý');
    },
    change: () => type('Diễn giải', 'Gửi xe qua đêm'),
    send: () => press('Lưu'),
    success: 'Tạo mới thành công',
    isKept: true,
  },
});
