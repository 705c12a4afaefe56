/*
 * Checks the splitting of contract terms, the payslip's switch between months, and the way from
 * the job list to a job's details. The screens run against sandbox answers under a fixed clock.
 */
import dayjs from 'dayjs';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { getPayCheck } from '@/api/hr/employees';
import { splitDates } from './contractTerm';

// Salary opens on the current month, so the clock is fixed in March 2026 for the first request to
// ask for "2026-03".
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
afterEach(() => void jest.useRealTimers());

// Only a term of exactly two parts has its 1900 end blanked, so "a,1900,c" keeps "1900". Two parts
// also keep an empty start as '', whereas any other count turns it into null.
test.each([
  [' 01/02/2020 , 01/02/2023 ', '01/02/2020', '01/02/2023'],
  ['01/02/2020,01/01/1900', '01/02/2020', ''],
  ['01/02/2020', '01/02/2020', null],
  ['a,1900,c', 'a', '1900'],
  [',b', '', 'b'],
  [undefined, null, null],
])('the term %j', (term, startDate, endDate) => expect(splitDates(term)).toEqual({ startDate, endDate }));

test('a payslip stands under its own month alone', async () => {
  // Both months carry the same page and differ only in `success`, so the later check proves that a
  // refused answer's page is not shown. The quotes around 9 are escaped in the JSON and match only
  // once it is decoded.
  sandbox.answer(getPayCheck, ({ time }) => ({
    success: time === '2026-03',
    data: { paycheck_app: JSON.stringify('<p>Thực lĩnh "9"</p>') },
  }));
  openScreen('Salary');
  await screen.findByText('Thực lĩnh "9"');

  await press('Chọn ngày');
  await press('Tháng 2 2026');
  await press('Đồng ý');
  await screen.findByText('Chưa có dữ liệu 02-2026');
  expect(screen.queryByText(/Thực lĩnh/)).toBeNull();
});

test('a job opens its own details', async () => {
  openScreen('SeniorityIndex');
  await press(/Nhân viên khai thác/);
  await screen.findByText('Ngày hiệu lực QĐ:');
  expect(screen.getByText('04/05/2019')).toBeVisible();
});
