/*
 * Drives the bag list against a stub that echoes the status and code it was asked for, so the text
 * on screen tells which question went out.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { fetchBkPackageBill } from '@/api/courier/moneyBags';

test('a search finds bags of any status, and another status ends it', async () => {
  // The defaults mark fields that a request leaves out: "all TK1" means the search dropped the
  // status, "01 any" that the new status dropped the search.
  sandbox.answer(fetchBkPackageBill, ({ StatusValue = 'all', BillPackageValue = 'any' }) => ({
    ReturnCode: '200',
    data: [{ billPackage: `${StatusValue} ${BillPackageValue}` }],
  }));
  openScreen('ListBagsQOX');
  await screen.findByText('all any');
  await press('Lọc');
  await press('Đã đóng gói', 'radio');
  await screen.findByText('02 any');
  await press('Tìm kiếm');
  await fill('Tìm kiếm...', 'TK1');
  await screen.findByText('all TK1');
  await press('Lọc');
  await press('Mới tạo', 'radio');
  await screen.findByText('01 any');
});
