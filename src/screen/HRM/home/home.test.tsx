/*
 * Tests the punctuality rule, the cache behind `loadHome`, and what the home and statistics
 * screens show when answers are missing, empty or refused. The clock is set to one morning in
 * March 2026 and the `sandbox` plays the server. `forgetHome` runs before each test but only
 * outdates the kept data, so figures from one test can still stand in for missing ones in the
 * next.
 */
import dayjs from 'dayjs';

import { silence } from '@test/line';
import { logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getEmpShiftByDay } from '@/api/hr/shifts';
import { checkInStatus, getDataEmpByMonth, getNotiCount } from '@/api/hr/timekeeping';
import { forgetHome, loadHome, punctuality } from './homeData';

// `void` keeps the hook from returning the `jest` object, as Jest expects a hook to return nothing
// or a promise.
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
beforeEach(forgetHome);
afterEach(() => void jest.useRealTimers());

/**
 * One hour is without seconds and one with them, so both forms are covered.
 */
const shift = { from_hour: '08:00', to_hour: '17:00:00' };

// The columns are name, check-in, check-out, shift, and the expected `isLate` and `leftEarly`. The
// third row is an hour late and still expects false, because the day is not closed.
test.each([
  ['on the dot', '08:00:00', '17:00:00', shift, false, false],
  ['a second off', '08:00:01', '16:59:59', shift, true, true],
  ['late, and still there', '09:00:00', undefined, shift, false, false],
  ['without a shift', '09:00:00', '10:00:00', undefined, false, false],
])('punctuality: %s', (_, from, to, shift, isLate, leftEarly) => {
  // A missing check-out stays undefined instead of becoming a date with 'undefined' in it.
  const day = { checkIn: `2026-03-18 ${from}`, checkOut: to && `2026-03-18 ${to}`, shift };
  expect(punctuality(day)).toEqual({ isLate, leftEarly });
});

test('only a complete load is kept, for five minutes', async () => {
  logInAs();
  let asked = 0;
  // The first answer is a failure and the later ones succeed. So the first load is incomplete and
  // not reused, the second asks again and is kept, and the third is served from the cache: two
  // requests.
  sandbox.answer(getNotiCount, () => ({ success: ++asked > 1 }));
  const load = () => loadHome(123, 'NV0123', '2026-03-18');

  await load();
  await load();
  await load();
  expect(asked).toBe(2);
  // Exactly five minutes on, the kept data no longer count, since their age must be below 300,000
  // ms.
  jest.setSystemTime(Date.now() + 300_000);
  await load();
  expect(asked).toBe(3);
});

test('what does not come again stays as it was, and can be asked for', async () => {
  sandbox.reply(getDataEmpByMonth, { success: true, data: [{ total_of_hours: 605 }] });
  openScreen('MainTabHRM');
  await screen.findByText('10:05');
  expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull();

  // Without this the next load would return the kept answers and send nothing. The call uses the
  // employee number and day the entry was stored under, so the 605 minutes are found again.
  forgetHome();
  sandbox.answer(getDataEmpByMonth, silence);
  expect(await loadHome(123, 'NV0123', '2026-03-18')).toMatchObject({ totalHours: 605, isOld: true });
});

test('hours that have never come are no 00:00, and unknown times no missing check-in', async () => {
  // The cache is keyed by employee and day. A date no other test uses makes sure that nothing kept
  // can fill the gaps.
  jest.setSystemTime(dayjs('2026-04-01T09:00').valueOf());
  sandbox.answer(getDataEmpByMonth, silence);
  sandbox.answer(checkInStatus, silence);
  openScreen('MainTabHRM');
  expect(await screen.findByRole('button', { name: 'Thử lại' })).toBeVisible();
  expect([screen.queryByText('00:00'), screen.queryByText('--:--:--')]).toEqual([null, null]);
});

test('without a shift the home says so, and shows the hours alone', async () => {
  // An answer without a shift, unlike no answer, is what raises `NoShift`.
  sandbox.reply(getEmpShiftByDay, { success: true });
  sandbox.reply(getDataEmpByMonth, { success: true, data: [{ total_of_hours: 605 }] });
  openScreen('MainTabHRM');
  await screen.findByText('10:05');
  // The text may be on screen more than once, as a message and in the body, so one match or
  // several will do.
  expect(screen.getAllByText(/^Bạn chưa được thiết lập ca làm việc/)).not.toHaveLength(0);
  expect(screen.queryByText('Thống kê sơ bộ')).toBeNull();
});

test('figures keep the title of their own month when another one is refused', async () => {
  const asked: string[] = [];
  // Every month but March is refused. The row needs its `employee_id`, or the screen would say
  // that there are no data.
  sandbox.answer(getDataEmpByMonth, ({ month }) => {
    asked.push(month);
    return { success: month === '03', data: [{ employee_id: 123, total_of_hours: 6000 }] };
  });
  openScreen('MainTabHRM', { screen: 'StaticsIndex' });
  await screen.findByText('100:00');

  await press('Lọc');
  await press('Tháng 1 2026');
  await press('Đồng ý');
  // March's title is on screen from the start, so the check below proves something only once
  // January has been asked for.
  await waitFor(() => expect(asked).toContain('01'));
  expect(await screen.findByText('Thời gian làm việc (T.03)')).toBeVisible();
});
