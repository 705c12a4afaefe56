/*
 * Drives the bag list through its screen, with a stubbed bill service and a clock fixed at 18
 * March 2026, to check which range of days each load asks for. One answer object is swapped
 * midway, so the same screen is seen first with a bag and then with a refusal.
 */
import dayjs from 'dayjs';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchBkPackageBillQOV } from '@/api/courier/moneyBags';
import { navigationGoBack } from '@/navigation/ref';

beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
afterEach(() => void jest.useRealTimers());

async function openCalendar() {
  await press('Chọn ngày');
  fireEvent.press(screen.getByRole('radio', { name: 'Thời gian khác' }));
}

test('bags are asked for by whole days, and again by whoever comes back from one', async () => {
  const asked: string[] = [];
  let reply: object = { ReturnCode: 200, data: [{ billPackage: 'TK1', statusBillPackage: '02', cod: '1785000' }] };
  sandbox.answer(fetchBkPackageBillQOV, ({ StartDate, EndDate }) => {
    // Both bounds are cut down to day and time, so each entry shows the seconds at which the range
    // starts and ends.
    asked.push([StartDate, EndDate].map((time) => dayjs(time).format('DD HH:mm:ss')).join(' - '));
    return { ...reply };
  });

  openScreen('ListBags');
  expect(await screen.findByText('1,785,000')).toBeVisible();
  expect(screen.getByText('Đã đóng gói')).toBeVisible();

  await openCalendar();
  await press(/ 3 Tháng 3/);
  await press('Quay lại'); // the last day is not picked
  await press(/TK1/);
  await screen.findByText('Chi tiết túi kiện');
  act(navigationGoBack);
  // Still one entry: choosing the 3rd without a last day has asked for nothing, nor has the return
  // from the bag up to this point.
  expect(asked).toEqual(['01 00:00:01 - 18 23:59:59']);

  await openCalendar();
  // The 3rd was kept from the earlier half choice, so the 5th completes the range 03 to 05.
  await press(/ 5 Tháng 3/);
  await waitFor(() => expect(asked[1]).toBe('03 00:00:01 - 05 23:59:59'));

  reply = { ReturnCode: '1', ReturnMessage: 'Nhân viên đã khoá' };
  await press(/TK1/);
  act(navigationGoBack);
  expect(await screen.findByText('Nhân viên đã khoá')).toBeVisible();
  expect(screen.getByText('Không tìm thấy danh sách túi kiện')).toBeVisible();
  // Three loads in all: the opening, the completed range and the last return from the bag.
  expect(asked).toHaveLength(3);
});
