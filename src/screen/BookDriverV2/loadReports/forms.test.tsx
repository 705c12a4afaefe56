/*
 * Runs the shared form tests on making a load report, once regular and once special. Both share
 * the same steps; the special one first sets its expiry.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { newLoadReport } from './records';

async function choose() {
  await screen.findByText('Liên tỉnh miền Nam');
  await pick('Kho báo tải', 'Kho Tân Bình');
  await pick('Nhóm xe', 'Đầu kéo');
  await pick('Tuyến', 'Tân Bình - Tân An - Cần Thơ');
  // The amount comes last because a change of route clears what was typed.
  await fill('Kho Cần Thơ', '500');
}

const report = {
  make: newLoadReport.make,
  open: async () => {
    openScreen('WaitingBookManagement', {}, { as: 'storekeeper' });
    await press('Tạo báo tải');
  },
  fill: choose,
  change: () => fill('Kho Cần Thơ', '600'),
  // The button reads 'Cập nhật' instead of 'Hoàn tất' once an open report was taken up.
  send: () => press(/Hoàn tất|Cập nhật/),
  success: /(Tạo mới|Cập nhật) thành công/,
};

testForms({
  // Whoever reports for the same choice again adds to the report that is open.
  report: { ...report, isOnlyOne: true },
  'special report': {
    ...report,
    // An expiry must lie ahead of the present time, and 23:59 does so until the last minute of the
    // day.
    fill: async () => {
      await press('Báo tải đặc biệt', 'checkbox');
      await press('Thời gian hết hiệu lực', 'combobox');
      await press('23 giờ', 'radio');
      await press('59 phút', 'radio');
      await press('Đồng ý');
      await choose();
    },
  },
});
