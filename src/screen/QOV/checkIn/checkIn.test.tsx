import dayjs from 'dayjs';

import { watchVisits } from '@test/clock';
import { loseAnswer } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { checkInOut, getDataLogCheckinV2 } from '@/api/hr/timekeeping';
import { commonFailure } from '@/utils/messages';
import { refusalOf } from './access';

jest.mock('expo-application', () => ({
  getAndroidId: () => 'dev-browser',
  getIosIdForVendorAsync: async () => 'dev-browser',
}));

const join = (network: string) => localStorage.setItem('dev-wifi', network);

beforeEach(() => {
  jest.useFakeTimers({ now: dayjs('2026-03-18T23:00').valueOf() });
  sandbox.data.hr.punches.length = 0;
});
afterEach(() => void jest.useRealTimers());

const checkInButton = () => screen.getByRole('button', { name: 'Check in' });
const loaded = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

test.each([
  ['another phone', { DeviceID: 'other', wifimac: 'AA', checkin3g: '1' }, 'AA', 'Thiết bị chưa được đăng ký'],
  ['an address in other letters', { DeviceID: 'mine', wifimac: 'aa' }, 'AA', 'Vui lòng vào đúng wifi để CheckIn'],
  ['no network, and none assigned', { DeviceID: 'mine', wifimac: '' }, '', 'Vui lòng vào đúng wifi để CheckIn'],
  ['the office', { DeviceID: 'mine', wifimac: 'AA' }, 'AA', undefined],
  ['mobile data, where allowed', { DeviceID: 'mine', checkin3g: '1' }, '', undefined],
])('access with %s', (_, row, mac, refusal) => expect(refusalOf([row], 'mine', mac)).toBe(refusal));

test('who joins the right network in the settings may check in, and again after midnight', async () => {
  const comeBack = watchVisits();
  join('other');
  openScreen('CheckIn');
  await screen.findByText('14-CC-20-7A-B3-09');
  await screen.findByText('Vui lòng vào đúng wifi để CheckIn');

  join('office');
  comeBack();
  await press('Check in');
  await waitFor(() => expect(checkInButton()).toBeDisabled());
  expect(sandbox.data.hr.punches).toMatchObject([
    { code: 'NV0123', day: '2026-03-18', isOut: false, wifi: 'VAN-PHONG' },
  ]);

  jest.setSystemTime(dayjs('2026-03-19T00:00').valueOf());
  await waitFor(() => expect(checkInButton()).toBeEnabled());
});

test('a check-in whose answer was lost is looked up', async () => {
  sandbox.answer(checkInOut, () => {
    sandbox.data.hr.punches.push({ code: 'NV0123', day: '2026-03-18', time: '07:58:00', isOut: false, wifi: '' });
    return new Response('<html>', { status: 504 });
  });
  openScreen('CheckIn');
  await press('Check in');
  await screen.findByText('07:58:00');
  expect(checkInButton()).toBeDisabled();
});

test('a check-in that nobody has answered for is sent once, however often it is pressed', async () => {
  openScreen('CheckIn');
  await screen.findByRole('button', { name: 'Check in' });
  const mendLine = loseAnswer(checkInOut, { staysDown: true });
  await press('Check in');
  await screen.findByText(commonFailure);
  mendLine();
  await press('Check in');
  await waitFor(() => expect(checkInButton()).toBeDisabled());
  expect(sandbox.data.hr.punches).toHaveLength(1);
});

test('the times of a day come from its own month alone', async () => {
  sandbox.answer(getDataLogCheckinV2, ({ month }) =>
    month === '03' ? { success: true, data: { data: { day_18_in: '2026-03-18 07:51:00' } } } : { success: false },
  );
  openScreen('LogCheckInV3');
  await screen.findByText('07:51:00');
  await loaded();
  expect(screen.getByLabelText(/ 18 Tháng 3 .*Chưa checkout/)).toBeVisible();
  expect(screen.getByLabelText(/ 17 Tháng 3 .*Không chấm công/)).toBeVisible();
  expect(screen.getByLabelText(/ 19 Tháng 3 2026$/)).toBeVisible();

  await press('Tháng trước');
  await loaded();
  expect(screen.getByText('07:51:00')).toBeVisible();
  await press(/ 18 Tháng 2 2026$/);
  expect(screen.queryByText(/^Thời gian check in/)).toBeNull(); // nobody knows
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeVisible();
});
