/*
 * Checks that the dashboards keep figures tied to the day, branch or tab they belong to, and that
 * missing figures are shown as missing and can be asked for again. The clock is faked and stands
 * on the first morning of a year, so that day, month and year all turn at once. Sandbox handlers
 * record what was asked, fail on demand or hold an answer back. Several tests run the same steps
 * over a table of screens with their services.
 */
import dayjs from 'dayjs';
import { RefreshControl } from 'react-native';

import { people } from '@sandbox/cast';
import { watchVisits } from '@test/clock';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import {
  FinanceDataWh,
  getDashboardErp,
  getDashBoardWarehouse,
  getHookDsbEmpCurrent,
  getOverallTimekeeping,
  getRevenueDataWh,
  OpsDataWh,
} from '@/api/courier/dashboards';
import { ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { remoteConfig } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';

// `void` drops the value of the call, so the hook returns nothing to Jest. The time is set anew
// before each test, since some tests move it.
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-01-01T09:00').valueOf() }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const refusal = 'Bạn không có quyền xem dashboard';
/**
 * A function and not a constant, because the body of a Response can be read only once and each
 * request needs its own.
 */
const fault = () => Response.json({ message: 'Máy chủ bận' }, { status: 500 });

test('the hub asks again after it was offline, and follows the roles', async () => {
  const load = jest.spyOn(remoteConfig, 'load').mockRejectedValue(new Error('offline'));
  // Keeps the expected warning about the failed load out of the test output.
  jest.spyOn(console, 'warn').mockImplementation();
  openScreen('MainTabQov', { screen: 'Dashboard' });
  expect(await screen.findByText(refusal)).toBeVisible();

  // The real load is back, but nothing asks for it until the user leaves the tab and returns,
  // which the two presses do.
  load.mockRestore();
  await press(/Trang chủ/, 'tab');
  await press(/Dashboard/, 'tab');
  expect(await screen.findByText('Vận hành - Tồn kho')).toBeVisible();

  // The roles are JSON inside JSON: `datarole` is itself a string within the stored user. The
  // write is wrapped in `act` because the open screen reacts to it directly.
  const giveRoles = (...ids: number[]) => {
    const datarole = JSON.stringify(ids.map((roleID) => ({ roleID })));
    act(() => storage.set(ROZER_USER_DATA_KEY, JSON.stringify({ partnerId: people.demo.code, datarole })));
  };
  // The new roles replace the old view entirely: one entry appears and the former one goes,
  // without reopening the screen.
  giveRoles(1000025, 1000147);
  expect(screen.getByText('Công nợ')).toBeVisible();
  expect(screen.queryByText('Vận hành - Tồn kho')).toBeNull();
  giveRoles(1000147);
  expect(screen.getByText(refusal)).toBeVisible();
});

test('revenue stays through a failed refresh, and never stands under another day', async () => {
  // The amount 1234.9 is expected as 1,234, so the fraction is cut off and not rounded up.
  sandbox.reply(getRevenueDataWh, { success: true, data: [{ macn: 'HCM', revenue_acc: 1234.9 }] });
  openScreen('RevenueDetails');
  await screen.findByText('1,234');

  // From here every request fails, both the refresh of the same day and the first one for the day
  // before.
  sandbox.answer(getRevenueDataWh, fault);
  await press('Tải lại');
  await screen.findByText('Máy chủ bận');
  // The day is still the same, so the earlier figure remains valid beside the message.
  expect(screen.getByText('1,234')).toBeOnTheScreen();

  // Another day has no figure of its own yet, so the old one has to make way for the retry button.
  await press('Ngày trước');
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.getByText('31/12/2025')).toBeVisible();
  expect(screen.queryByText('1,234')).toBeNull();
});

test('on the first of a month the detail is that of the month before', async () => {
  const asked: string[] = [];
  // Start and end are recorded in the order asked. The exact comparison at the end also shows that
  // a single request was made.
  sandbox.answer(FinanceDataWh, ({ startDate, endDate }) => {
    asked.push(...[startDate, endDate].map((time) => dayjs(time).format('DD/MM/YYYY')));
    return { success: true, data: [] };
  });
  openScreen('DsbKetoanDetails');
  // Since today is the first, the month to date has no finished day, and the whole of the previous
  // month is expected. Seven headings carry that month.
  expect(await screen.findAllByText('Luỹ kế tháng (12/2025)')).toHaveLength(7);
  expect(asked).toEqual(['01/12/2025', '31/12/2025']);
});

// The two rows differ in kind: a failed HTTP answer, and a successful one whose body says no. The
// first item of each only completes the test's title.
test.each([
  ['did not come', fault],
  ['were refused', () => ({ success: false })],
])('indicators that %s are no zeros, and can be asked for again', async (_, answer) => {
  sandbox.answer(OpsDataWh, answer);
  openScreen('DsbDetailCSVH');
  await screen.findByText('Failed to fetch operations data');
  // The total comes as the text "1500" and has to be shown grouped, as 1.500.
  sandbox.reply(OpsDataWh, { success: true, data: [{ import_total: '1500' }] });
  await press('Thử lại');
  expect(await screen.findByText('1.500')).toBeOnTheScreen();
});

// The last column is the day expected after midnight has passed. Stock is asked for by the new day
// itself, while the other three end their range on the day before it.
test.each([
  ['DsbVanhanh', getDashBoardWarehouse, 'fromDate', '02/01'],
  ['DsbKetoan', FinanceDataWh, 'endDate', '01/01'],
  ['DsbKetoanDetails', FinanceDataWh, 'endDate', '01/01'],
  ['DsbDetailCSVH', OpsDataWh, 'endDate', '01/01'],
] as const)('%s, opened yesterday, shows the figures of the new day', async (route, operation, field, day) => {
  const asked: string[] = [];
  // The cast gives the handlers one common type, as the operations in the table differ in theirs.
  sandbox.answer(operation as typeof FinanceDataWh, (query) => {
    asked.push(dayjs((query as Record<string, unknown>)[field] as number).format('DD/MM'));
    return { success: true, data: [] };
  });
  const comeBack = watchVisits();
  openScreen(route);
  // The first request must be recorded before the clock moves, or both would carry the new day.
  await waitFor(() => expect(asked).toHaveLength(1));
  jest.setSystemTime(dayjs('2026-01-02T08:00').valueOf());
  comeBack();
  // Everything after the first request is compared, so coming back must cause exactly one more.
  await waitFor(() => expect(asked.slice(1)).toEqual([day]));
});

test.each([
  ['RevenueDetails', getRevenueDataWh],
  ['DsbVanhanh', getDashBoardWarehouse],
  ['DsbKetoan', FinanceDataWh],
  ['DsbKetoanDetails', FinanceDataWh],
  ['DsbDetailCSVH', OpsDataWh],
] as const)('%s says nothing of figures that are refused, and asks for them again', async (route, operation) => {
  // A mock function, so the requests can be counted; it builds a new response for each call.
  const refused = jest.fn(() => Response.json({ message: 'Không có quyền' }, { status: 403 }));
  sandbox.answer(operation as typeof FinanceDataWh, refused);
  openScreen(route);
  await press('Thử lại');
  // The opening request and the retry make two. A higher count would mean the screen repeats
  // requests by itself.
  await waitFor(() => expect(refused).toHaveBeenCalledTimes(2));
  expect(screen.queryByText(/^Không có dữ liệu/)).toBeNull();
});

test('a late answer for the whole country does not stand under a branch', async () => {
  let answerLate = () => {};
  const late = new Promise<void>((resolve) => (answerLate = resolve));
  // A request without `orgid` is for the whole country and waits; one with a branch is answered at
  // once. The amounts 999 and 111 tell the two apart.
  sandbox.answer(FinanceDataWh, async ({ orgid }) => {
    if (!orgid) await late;
    return { success: true, data: [{ revenue_d: orgid ? 111 : 999, fuel_d: 1 }] };
  });
  openScreen('DsbKetoan');
  await screen.findByText('Nợ COD');
  await press('Khu vực:', 'combobox');
  await press(/DNG/, 'radio');
  await screen.findByText('111');
  // The held answer is released only after the branch figure is shown. Advancing the fake clock
  // gives it time to arrive and be drawn, so its absence afterwards means something.
  await act(async () => {
    answerLate();
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(screen.getByText('111')).toBeOnTheScreen();
  expect(screen.queryByText('999')).toBeNull();
});

test('a page of the ERP whose address did not come can be asked for again', async () => {
  const asked: unknown[] = [];
  // `push` returns the new length, so the first request gives 1 and fails, and later ones get an
  // empty address.
  sandbox.answer(getDashboardErp, ({ dashboard }) => (asked.push(dashboard) === 1 ? fault() : { data: '' }));
  openScreen('DashboardErp', { params: 30 });
  await press('Thử lại');
  await waitFor(() => expect(asked).toEqual([30, 30]));
});

describe('personnel', () => {
  // The totals add up to 1200 + 34 = 1234, shown as 1.234. The second branch leaves out
  // `total_late`, so a missing count has to be coped with.
  const attendance = [
    { org_name: 'Huế', total_emp: 1200, total_on_time: 900, total_late: 300 },
    { org_name: 'Vinh', total_emp: 34, total_on_time: 34 },
  ];

  test('attendance that did not come is neither that of the day before nor zero', async () => {
    // The screen opens on the day before the faked today, so the 31st is answered and the next day
    // fails.
    sandbox.answer(getOverallTimekeeping, ({ day }) => (day === '31' ? { data: attendance } : fault()));
    openScreen('DsbNhansu');
    await screen.findByText('1.234');

    await press('Ngày sau');
    await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
    expect(screen.getByText('01/01/2026')).toBeOnTheScreen();
    // Three wrong outcomes are excluded at once: the former total, a zero, and the text for an
    // empty result.
    expect(screen.queryByText(/^(1\.234|0|Không có dữ liệu hiển thị)$/)).toBeNull();

    // Only the first branch is returned now, so 1.200 can come from the new answer alone.
    sandbox.reply(getOverallTimekeeping, { data: attendance.slice(0, 1) });
    await press('Thử lại');
    expect(await screen.findByText('1.200')).toBeOnTheScreen();
  });

  test('a pull forgets the chosen branch, and renews all that hangs on the answers', async () => {
    sandbox.reply(getOverallTimekeeping, { data: attendance });
    openScreen('DsbNhansu');
    await screen.findByText('1.234');
    // This text comes from the other personnel service, so both must have been drawn before the
    // pull.
    await screen.findByText(/^HCM-/);
    await press('Chọn chi nhánh');
    await press('Huế', 'radio');
    await screen.findByText('1.200');

    // Both services change their answers, and the chosen branch does not occur in the new
    // attendance. A choice that was kept would find nothing there.
    sandbox.reply(getHookDsbEmpCurrent, { data: [] });
    sandbox.reply(getOverallTimekeeping, { data: [{ org_name: 'Đà Lạt', total_emp: 2345, total_on_time: 5 }] });
    // The pull is triggered by calling the handler of the last refresh control on the screen, in
    // place of a gesture.
    act(() => void screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
    await screen.findByText('2.345');
    await waitFor(() => expect(screen.queryByText(/^HCM-/)).toBeNull());
    await press('Chọn chi nhánh');
    // The options of the branch picker have to be rebuilt from the new attendance too.
    expect(screen.getByRole('radio', { name: 'Đà Lạt' })).toBeOnTheScreen();
  });
});

test('stock that is asked for again after midnight is that of the new day, and each tab reads its own services', async () => {
  const asked: string[] = [];
  // The length returned by `push` makes the first request fail. Later answers hold both counts, 71
  // and 82, so the number on screen tells which field a tab reads.
  sandbox.answer(getDashBoardWarehouse, ({ typeDb, fromDate }) =>
    asked.push(`${typeDb} ${dayjs(fromDate).format('DD/MM')}`) === 1
      ? fault()
      : { data: [{ warehourse_code: 'KTB', sl_cpn: 71, sl_cpn_ngoai_mien: 82 }] },
  );
  openScreen('DsbVanhanh');
  await screen.findByRole('button', { name: 'Thử lại' });
  // The clock passes midnight between the failure and the retry, so the retry must work out its
  // day again.
  jest.setSystemTime(dayjs('2026-01-02T00:05').valueOf());
  await press('Thử lại');
  await screen.findByText('71');

  await press(/Đã có chuyến/, 'tab');
  await screen.findByText('82');
  expect(screen.queryByText('71')).toBeNull();
  // Three requests in all: two of the first kind on either side of midnight, and one of another
  // kind for the second tab.
  expect(asked).toEqual(['wiw 01/01', 'wiw 02/01', 'wew_with_trip 02/01']);
});

test('the totals of a warehouse follow the branches applied, not those ticked', async () => {
  const details = [
    { org_id: 1, org_code: 'HNI', org_name: 'Hà Nội', sl_cpn: 10 },
    { org_id: 2, org_code: 'DNG', org_name: 'Đà Nẵng', sl_cpn: 5 },
  ];
  openScreen('DsbVanhanhDetails', { type: 2, data: { warehouseId: 'KTB', warehouseName: 'Tân Bình', details } });
  // With no branch applied, all of them count: 10 + 5 = 15.
  await screen.findByText('Số VĐ: 15');
  await press('Chọn chi nhánh');
  await press(/DNG/, 'checkbox');
  await press('Áp dụng');
  // Only the applied branch is left in the total, with its 5.
  await screen.findByText('Số VĐ: 5');

  // Opening and closing the sheet without applying must leave the total alone.
  await press('Chọn chi nhánh');
  await press('Đóng');
  await waitFor(() => expect(screen.getByText('Số VĐ: 5')).toBeVisible());
  await press('Chọn chi nhánh');
  // The reopened sheet starts without the tick, although the total still rests on that branch.
  expect(screen.getByRole('checkbox', { name: /DNG/ })).not.toBeChecked();
});
