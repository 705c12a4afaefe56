import { openScreen } from '@test/openScreen';
import { press, pressBack } from '@test/user';
import { screen } from '@testing-library/react-native';

test('a manager reaches the staff below, and comes back to the first page', async () => {
  openScreen('HomeCRM', undefined, { as: 'salesManager' });
  await press('Nhân viên', 'tab');
  expect(screen.queryByText('Giám đốc chi nhánh')).toBeNull();
  await press(/Nhân viên kinh doanh/);
  await screen.findByText('NV0161 - Đỗ Ngọc Lan');
  pressBack();
  await screen.findByText('Tình hình kinh doanh');
});
