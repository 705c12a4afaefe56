/*
 * Follows a manager through a report, its detail and back, while a listener on the server collects
 * the queries. The last one collected tells whether a choice on the page reached the back end.
 */
import dayjs from 'dayjs';

import { FinanceDataWh, type DashboardQuery } from '../src/api/courier/dashboards';
import { button, expect, openLoggedIn, test } from './fixtures';

test('a manager looks at the performance of another day and area, and at its detail', async ({ page, server }) => {
  const asked: DashboardQuery[] = [];
  server.sandbox.listen(FinanceDataWh, (query) => asked.push(query));
  await page.clock.setFixedTime(dayjs('2025-03-18T12:00').toDate());

  await openLoggedIn(page, '/?in=QOV', 'manager');
  await page.getByTestId('Dashboard').click();
  await button(page, 'Hiệu quả Kinh doanh').click();
  await expect(page.getByText('Doanh thu tuần')).toBeVisible();

  await page.getByRole('combobox', { name: 'Ngày xem:' }).click();
  // The space before the 5 keeps 15 and 25 March from matching.
  await button(page, / 5 Tháng 3/).click();
  await expect(page.getByText('05/03/2025')).toBeVisible();
  await page.getByRole('combobox', { name: 'Khu vực:' }).click();
  await page.getByPlaceholder('Tìm kiếm khu vực...').fill('dng');
  await page.getByRole('radio', { name: 'DNG-Chi nhánh Đà Nẵng' }).click();
  await expect.poll(() => asked.at(-1)?.orgid).toBe(3);
  // A day has 86,400,000 ms, so the range runs over four days from start to end.
  expect(asked.at(-1)!.endDate - asked.at(-1)!.startDate).toBe(4 * 86_400_000);

  await button(page, 'Chi tiết Hiệu quả kinh doanh').click();
  await expect(page.getByText('Luỹ kế tháng (3/2025)')).toHaveCount(7);
  // The detail is asked for without the area, yet the report still has it on return.
  expect(asked.at(-1)).not.toHaveProperty('orgid');

  await button(page, 'Quay lại').last().click();
  await expect(page.getByRole('combobox', { name: 'Khu vực:' })).toContainText('Đà Nẵng');
});
