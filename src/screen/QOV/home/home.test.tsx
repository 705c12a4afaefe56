/*
 * Drives the home tabs and the feature search as a courier would: each test opens a screen,
 * presses buttons, and reads the outcome from the screen, the route or the storage. The sandbox
 * answers for the productivity service. Clock and stored courier are changed in the middle of a
 * test, to see that screens already open follow.
 */
import dayjs from 'dayjs';

import { setClock, watchVisits } from '@test/clock';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { GetProductivityDataWeight } from '@/api/courier/productivity';
import { dataActiveGN, dataGN } from '@/constants/menus';
import { ROZER_MENU, ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { parseList } from '@/utils/json';

test('the summary is that of today, also after midnight', async () => {
  setClock('2026-03-01T23:50');
  // Taken before the home opens and called only near the end, to play the courier's return to it.
  const comeBack = watchVisits();
  const asked: number[] = [];
  // Each request pushes two numbers, so a length of 2 marks the first one. The count then falls
  // from 12 to 3, which shows that a later figure really comes from a new request. The wage is
  // 130000 - 0.
  sandbox.answer(GetProductivityDataWeight, ({ StartDate, EndDate }) => {
    asked.push(StartDate, EndDate);
    const isFirst = asked.length === 2;
    return { success: true, data: [{ qtyBill: isFirst ? 12 : 3, contractNoNew: 0 }], paging: { TotalAmt: 130_000 } };
  });

  openScreen('DrawerNavigation');
  expect(await screen.findByText('130,000')).toBeOnTheScreen();
  expect(screen.getByText('12')).toBeOnTheScreen();

  jest.setSystemTime(dayjs('2026-03-02T00:10').valueOf());
  await press('Tải lại');
  expect(await screen.findByText('3')).toBeOnTheScreen();
  // Midnights in local time. A day is asked for with the same start and end, so the four numbers
  // below are two requests.
  const [first, second, third] = ['2026-03-01', '2026-03-02', '2026-03-03'].map((day) => dayjs(day).valueOf());
  expect(asked).toEqual([first, first, second, second]);

  jest.setSystemTime(dayjs('2026-03-03T07:00').valueOf()); // the phone lay there with the home in front
  comeBack();
  // slice(4) leaves out the two requests checked above. What follows the return must ask for the
  // third day and may no longer ask for the second.
  await waitFor(() => expect(asked.slice(4)).toContain(third));
  expect(asked.slice(4)).not.toContain(second);
  // Gives the real clock back to the tests that follow.
  jest.useRealTimers();
});

test('a courier chooses what stands on the home', async () => {
  openScreen('DrawerNavigation');
  await press('Tuỳ chỉnh');
  await press('Bỏ Nhập liên trắng');
  await press('Thêm Túi kiện');
  await press('Lưu');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('Home'));

  const menu = storage.getObject<{ androidKey: string; dataActive: string; dataDeActive: string }>(ROZER_MENU)!;
  const keys = (text: string) => parseList<{ key: number }>(text).map(({ key }) => key);
  // The removed tile is the first of dataGN and the added one has key 5. Both go to the end of the
  // list they join, so the order of the others stays as it was.
  const [first, ...rest] = dataGN.map(({ key }) => key);
  expect(menu.androidKey).toBe('demo');
  expect(keys(menu.dataActive)).toEqual([...rest, 5]);
  expect(keys(menu.dataDeActive)).toEqual([3, 7, 8, 10, 11, 20, 14, 19, first]);
  expect(screen.getAllByRole('button', { name: 'Túi kiện' })).toHaveLength(2); // above, and among all features
});

test('a feature is found by a part of its name', async () => {
  openScreen('SearchAppQOV');
  const field = await screen.findByLabelText('Tìm chức năng');
  const all = dataActiveGN.map(({ title }) => title);

  // A match in mid-title, another case, missing accents, characters of a regular expression, and
  // no text at all.
  for (const [text, titles] of [
    ['vận đơn', ['DS vận đơn trả hàng', 'Trả nhiều vận đơn', 'Vận đơn dự án', 'Vận đơn online', 'Bảng kê vận đơn']],
    ['BẢNG KÊ', ['Bảng kê thu tiền túi kiện', 'Bảng kê vận đơn', 'Bảng kê chứng từ']],
    ['van don', []],
    ['.*(', []],
    ['', all],
  ] as const) {
    fireEvent.changeText(field, text);
    // Filtering the whole menu by what is on the screen yields menu order, so the expected titles
    // stand in that order. It also proves that no other title of the menu is left over.
    expect(all.filter((title) => screen.queryByRole('button', { name: title }))).toEqual(titles);
  }

  await press('Vận đơn online');
  // The entry's own params are passed on under the name params, hence the nesting.
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'BillOnline', params: { params: '02' } });
});

test('only those with the role rate drivers', async () => {
  openScreen('DrawerNavigation');
  fireEvent.press(await screen.findByTestId('Space'));
  const rate = await screen.findByRole('button', { name: 'Đánh giá tài xế' });

  const courier = storage.getObject(ROZER_USER_DATA_KEY);
  // The null beside the role checks that a gap in the list doesn't break the reading of roles. act
  // lets the open tab render with the changed courier before the same button is pressed again.
  act(() => storage.set(ROZER_USER_DATA_KEY, JSON.stringify({ ...courier, datarole: '[null, {"roleID":1}]' })));
  fireEvent.press(rate);
  expect(await screen.findByText('Bạn không có quyền truy cập vào chức năng này!')).toBeOnTheScreen();

  act(() => storage.set(ROZER_USER_DATA_KEY, JSON.stringify(courier)));
  fireEvent.press(rate);
  expect(navigationRef.getCurrentRoute()?.name).toBe('RatingDriver');
});
