import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, scan } from '@test/user';
import { screen } from '@testing-library/react-native';

test('an organiser lets in the guest of a printed invitation', async () => {
  openScreen('CheckInYEPAdmin');
  await press('Quét mã CheckIn');
  await scan('9001-Tạ Quang Minh-2-An Khang-1');
  expect(await screen.findByText('Chúc mừng Tạ Quang Minh - MNV:9001 đã checkin thành công')).toBeVisible();
  expect(sandbox.data.courier.partyGuests.find(({ id }) => id === 9001)?.is_checkin).toBe(1);
});
