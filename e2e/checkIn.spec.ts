/*
 * Checks in and out through the page, and compares the punches that the server recorded with the
 * network the page was on. The tests empty the list of punches in place, so that the reference
 * they hold stays the one the server adds to.
 */
import { button, expect, openLoggedIn, test } from './fixtures';

test('an employee checks in and out', async ({ page, server }) => {
  const { punches } = server.sandbox.data.hr;
  punches.length = 0;
  await openLoggedIn(page, '/?in=HRM');
  await page.getByRole('tab', { name: 'Chấm công' }).click();
  await expect(page.getByText('Wi-Fi: VAN-PHONG')).toBeVisible();

  await button(page, 'Check in').click();
  await expect(page.getByText('Cảm ơn bạn đã chấm công!')).toBeVisible();
  await button(page, 'Check out').click();
  await expect(page.getByText('Checkout thành công!')).toBeVisible();
  // Arrays match only at equal length: exactly two punches, the check-in before the check-out.
  expect(punches).toMatchObject([false, true].map((isOut) => ({ code: 'NV0123', isOut, wifi: 'VAN-PHONG' })));

  await button(page, 'Xem lịch sử').click();
  await expect(button(page, /Đã checkout|Chưa checkout/).first()).toBeVisible();
});

test('a courier checks in on the network of the office, and on no other', async ({ page, server }) => {
  const { punches } = server.sandbox.data.hr;
  punches.length = 0;
  await openLoggedIn(page, '/?open=CheckIn&wifi=other');
  await expect(page.getByText('14-CC-20-7A-B3-09')).toBeVisible();
  await expect(page.getByText('Vui lòng vào đúng wifi để CheckIn')).toBeVisible();

  await page.goto('/?open=CheckIn&wifi=office');
  await button(page, 'Check in').click();
  // A single punch also shows that the visit on the other network recorded none.
  await expect.poll(() => punches).toMatchObject([{ code: 'NV0123', isOut: false, wifi: 'VAN-PHONG' }]);
});
