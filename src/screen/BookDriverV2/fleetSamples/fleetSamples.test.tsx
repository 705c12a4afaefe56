/*
 * Checks through the map screen that the filter's four choices do not disturb each other.
 */
import { openScreen } from '@test/openScreen';
import { empty, pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';

// The group is chosen twice, so the second must replace the first and still keep plate and type.
// The emptied branch must leave no chip.
test('branch, group, type and plate are chosen in any order, each for itself', async () => {
  openScreen('MapViewDashBoardDriver');
  await press('Tìm kiếm');
  await pick('Biển số', '51C13636');
  await pick('Loại xe', 'Xe tải 5 tấn');
  await pick('Nhóm xe', 'Romooc');
  await pick('Nhóm xe', 'Xe tải');
  await pick('Chi nhánh', 'Chi nhánh Hà Nội');
  await empty('Chi nhánh');
  await press('Xác nhận');

  expect(await screen.findByText('51C13636  Xe tải 5 tấn Xe tải ')).toBeVisible();
  expect(screen.queryByText('Chi nhánh Hà Nội')).toBeNull();
});
