/*
 * Drives the check-in tab against the sandbox, with answers that arrive, are refused, get lost or
 * never come. Before each test the clock is faked at 09:00 on a fixed day, and punches and
 * overtime are emptied. A test then seeds what it needs, opens the tab, waits until loading is
 * over and presses. What counts is the request sent, the record stored or the text shown.
 */
import dayjs from 'dayjs';

import { loseAnswer, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getDutyByEmpCode, updateDutyEmpCode } from '@/api/hr/duties';
import { updateOtEmpCode } from '@/api/hr/overtime';
import { checkInOutStatusDay, checkInOutV2 } from '@/api/hr/timekeeping';
import { dayText } from '@/utils/dateTexts';
import { commonFailure } from '@/utils/messages';

/**
 * Sets the network that the simulated Wi-Fi reports at its next reading. The value is a key:
 * 'other' comes out as 'Ca Phe Goc Pho'.
 */
const join = (network: string) => localStorage.setItem('dev-wifi', network);

beforeEach(() => {
  jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() });
  // Emptied in place, so that whoever already holds the array sees it empty too.
  sandbox.data.hr.punches.length = 0;
  sandbox.data.hr.overtime.length = 0;
});
afterEach(() => void jest.useRealTimers());

/**
 * Passes at once if no progress bar has appeared yet, so the tests first wait for a text of the
 * screen.
 */
const loaded = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

test('a check-out goes out once, with the network of that moment', async () => {
  const sent: object[] = [];
  // This answer stores nothing in the sandbox, so `sent` is the only trace of the punch.
  sandbox.answer(checkInOutV2, (request) => (sent.push(request), { success: true }));
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('Wi-Fi: VAN-PHONG');
  await loaded();

  // The tab has already read VAN-PHONG. The request must carry the new network, because a
  // check-out reads the Wi-Fi again.
  join('other');
  await press('Check out');
  // The second press must add no request: `toMatchObject` also compares the length of an array, so
  // two entries in `sent` would fail.
  await press('Check out');
  await screen.findByText('Checkout thành công! ✨');
  expect(sent).toMatchObject([
    {
      emp_code: 'NV0123',
      CheckInOut: 1,
      CheckInOutApp: 1,
      WifiCode: 'Ca Phe Goc Pho',
      MacAddressID: '14-CC-20-7A-B3-09',
    },
  ]);
});

test.each([
  ['on the same screen', () => {}],
  [
    'after a restart',
    () => {
      // Unmounting drops the state of the components, so only what is kept outside them could
      // still link the two punches.
      screen.unmount();
      openScreen('MainTabHRM', { screen: 'CheckinV2' });
    },
  ],
])('a check-out in the evening is no repetition of one at noon whose answer was lost: %s', async (_, meanwhile) => {
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('Wi-Fi: VAN-PHONG');
  await loaded();
  const mend = loseAnswer(checkInOutV2, { staysDown: true });
  await press('Check out');
  await screen.findByText(commonFailure);
  mend();

  jest.setSystemTime(dayjs('2026-03-18T17:30').valueOf());
  meanwhile();
  await screen.findByText('Wi-Fi: VAN-PHONG');
  await loaded();
  await press('Check out');
  await screen.findByText('Checkout thành công! ✨');
  // The first punch was stored although its answer was lost, so both hours are expected. A lone
  // '09' would mean that the evening punch was taken for a repetition of the first.
  expect(sandbox.data.hr.punches.map(({ time }) => time.slice(0, 2))).toEqual(['09', '17']);
});

// A refusal counts as an answer, so both times of the shift are shown as empty. Silence leaves
// them unknown, and no empty time may be claimed.
test.each([
  ['a service that says no knows of none', { success: false }, 2],
  ['one that says nothing does not', silence(), 0],
])('times of the day: %s', async (_, reply, rows) => {
  sandbox.answer(checkInOutStatusDay, () => reply);
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('Wi-Fi: VAN-PHONG');
  await loaded();
  expect(screen.queryAllByText('--:--:--')).toHaveLength(rows);
});

test('each overtime of the day has its own times', async () => {
  const today = { emp_code: 'NV0123', status: 'A', ot_of_date: '2026-03-18' };
  const { overtime } = sandbox.data.hr;
  // 23:01 UTC on the 17th is 06:01 on the 18th at UTC+7, so the text awaited below needs that
  // local zone. Being of today, it shows no date.
  overtime.push({ ...today, id: 1 }, { ...today, id: 2, check_in: '2026-03-17T23:01:00Z' });
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('06:01:00');
  await loaded();

  await press('Check out OT');
  await waitFor(() => expect(overtime[0]!.check_out).toMatch(/^2026-03-18 09:/));
  // Only the registration that was pressed may change: the first gets no invented start, and the
  // second gets no end.
  expect([overtime[0]!.check_in, overtime[1]!.check_out]).toEqual([undefined, undefined]);
});

test('overtime that was begun before midnight can be ended after it', async () => {
  jest.setSystemTime(dayjs('2026-03-19T00:20').valueOf());
  const yesterday = { emp_code: 'NV0123', status: 'A', ot_of_date: '2026-03-18' };
  const { overtime } = sandbox.data.hr;
  const [begun, ended] = ['', '2026-03-18T23:30:00'].map((check_out) => ({
    check_in: '2026-03-18T20:00:00',
    check_out,
  }));
  // Only the third is carried over by `ofDay`: the first has no `check_in`, the second ended at
  // 23:30, and the empty `check_out` of the third counts as not ended. Once it is punched out it
  // drops from the list too, and the button goes with it.
  overtime.push({ ...yesterday, id: 1 }, { ...yesterday, id: 2, ...ended }, { ...yesterday, id: 3, ...begun });
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('20:00:00 18/03');
  await loaded();
  await press('Check out OT');
  await waitFor(() => expect(overtime[2]!.check_out).toMatch(/^2026-03-19 00:20/));
  await waitFor(() => expect(screen.queryByText('Check out OT')).toBeNull());
});

test('the home shows a check-in at once, although it keeps its answers', async () => {
  // The home is opened before the punch, so that it holds older answers that could hide the new
  // time.
  openScreen('MainTabHRM');
  await screen.findByText('Thống kê sơ bộ');
  await press(/Chấm công/, 'tab');
  await screen.findByText('Wi-Fi: VAN-PHONG');
  await loaded();
  await press('Check in');
  await screen.findByText('Cảm ơn bạn đã chấm công! ✨');
  await loaded();

  await press(/Home/, 'tab');
  await screen.findByText('Thống kê sơ bộ');
  expect(await screen.findByText(sandbox.data.hr.punches[0]!.time)).toBeVisible();
});

test('the end of a duty keeps its beginning, also when that was never loaded', async () => {
  let duty = { id: 1, check_in: null as string | null | undefined };
  let isDown = false;
  sandbox.answer(getDutyByEmpCode, () =>
    isDown ? new Response('', { status: 502 }) : { success: true, data: [duty] },
  );
  sandbox.answer(updateDutyEmpCode, (sent) => {
    duty = { ...duty, ...sent, id: 1 };
    // From the first punch on the list fails, so the screen keeps a row whose `check_in` is still
    // null although the service has stored one.
    isDown = true;
    return { success: true };
  });
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('Check in Trực');
  await loaded();
  await press('Check in Trực');
  await screen.findByText('Thử lại');
  await loaded();

  isDown = false;
  // The whole registration is sent back, so it must be read anew before this punch. Built from the
  // row on screen, it would write null over the stored start.
  await press('Check out Trực');
  const today = expect.stringMatching(/^2026-03-18 /);
  await waitFor(() => expect(duty).toMatchObject({ check_in: today, check_out: today }));
});

test('overtime that has begun under a lost answer does not begin later with the next press', async () => {
  const { overtime } = sandbox.data.hr;
  overtime.push({ id: 1, emp_code: 'NV0123', status: 'A', ot_of_date: '2026-03-18' });
  openScreen('MainTabHRM', { screen: 'CheckinV2' });
  await screen.findByText('Check in OT');
  await loaded();
  const mendLine = loseAnswer(updateOtEmpCode, { staysDown: true });
  await press('Check in OT');
  await screen.findByText(commonFailure);
  await loaded();
  // The start was stored at the first press, although the screen reported a failure.
  const { check_in } = overtime[0]!;

  mendLine();
  jest.setSystemTime(dayjs().add(10, 'minute').valueOf());
  // The row on screen is still the one in doubt. `punch` reads it again, finds a `check_in` that
  // the row lacks, and returns without sending, so the time does not move by ten minutes.
  await press('Check in OT');
  await screen.findByText(dayText(check_in, 'HH:mm:ss'));
  expect(overtime[0]).toMatchObject({ check_in });
});
