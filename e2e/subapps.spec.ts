/*
 * Follows a user through the menu, the sub-apps and the ends of sessions. The first test goes into
 * the sub-apps and back, then logs out of one app and enters another. The second holds three
 * requests on the server and refuses them in two steps, before and after a new login. The last
 * looks at the closed menu in a wide window.
 */
import { employee } from '../sandbox/logins/employee';
import { changePassHRM, loginHRM } from '../src/api/common/logins';
import { button, expect, logIn, openLoggedIn, test } from './fixtures';

test('the menu leads to screens and sub-apps and back, and a logout ends one session for good', async ({ page }) => {
  await openLoggedIn(page);

  const tab = (name: string) => page.getByRole('tab', { name }).filter({ visible: true });

  await expect(tab('Trang chủ')).toBeVisible();
  await button(page, 'Menu').click();
  await button(page, 'Cài đặt máy in').click();
  await page.waitForURL('**/PrinterSetting');
  await page.goBack();

  // Each round starts and ends on the main screen; the tab is awaited first because the way back
  // takes a moment.
  for (const [name, home] of [
    ['App Ticket', 'Tickets'],
    ['App HRM', 'HomeHRM'],
    ['App Scan', 'HomeScan'],
  ] as const) {
    await expect(tab('Trang chủ')).toBeVisible();
    await button(page, 'Menu').click();
    await button(page, name).click();
    await page.waitForURL(`**/${home}`);
    await page.goBack();
  }

  await expect(tab('Trang chủ')).toBeVisible();
  await button(page, 'Menu').click();
  await button(page, 'Đăng xuất').click();
  await expect(button(page, 'Đăng nhập QOV')).toBeVisible();

  // After a reload the logout must still hold, while the ticket app opens without a login: its
  // session was not ended.
  await page.reload();
  await expect(button(page, 'Đăng nhập QOV')).toBeVisible();
  await button(page, 'Chuyển ứng dụng').click();
  await button(page, 'App Ticket').click();
  await page.waitForURL('**/Tickets');
});

test('a session that ends while three requests run leads to its login once', async ({ page, server }) => {
  const refuse: (() => void)[] = [];
  server.sandbox.answer(changePassHRM, () => {
    const refusal = Response.json({ message: 'Hết phiên' }, { status: 401 });
    // Keeps the answer back and stores a function that releases it, so the test decides when each
    // 401 arrives.
    return new Promise<Response>((resolve) => refuse.push(() => resolve(refusal)));
  });

  await openLoggedIn(page, '/?in=HRM');
  await page.getByRole('tab', { name: 'Tài khoản' }).click();
  for (const tries of [1, 2, 3]) {
    await button(page, 'Đổi mật khẩu').click();
    await page.getByPlaceholder('Mật khẩu', { exact: true }).fill('cũ');
    await page.getByPlaceholder('Nhập mật khẩu mới').fill('mới');
    await page.getByPlaceholder('Nhập lại mật khẩu mới').fill('mới');
    await page.getByRole('button', { name: 'Cập nhật' }).click();
    await expect.poll(() => refuse.length).toBe(tries);
    // The third try stays on the form, which is where the new login has to lead back to.
    if (tries === 3) break;
    await page.goBack(); // no answer comes, so the employee tries again
    await page.waitForURL('**/ProfileIndex');
  }
  // Two refusals arrive together, and the login screen may open for them just once. The third is
  // saved for later.
  refuse.slice(0, 2).forEach((answer) => answer());
  await page.waitForURL('**/LoginHRM');

  server.sandbox.reply(loginHRM, { success: true, data: { ...employee.HRM, token: 'new' } });
  await logIn(page, 'demo', 'demo');
  await page.waitForURL('**/ChangePassHRM'); // the form has waited
  // Listening starts before the release, or the response could slip by unnoticed. This 401 belongs
  // to the old session and must not end the new one.
  const late = page.waitForResponse(/change-pass/);
  refuse[2]!();
  await late;
  await button(page, 'Quay lại').click();
  // Reaching this screen shows that the late refusal did not log the user out.
  await page.getByRole('tab', { name: 'Chấm công' }).click();
  await page.waitForURL('**/CheckinV2');
});

test('a closed menu is out of sight, also in a wide window', async ({ page }) => {
  await page.setViewportSize({ width: 1100, height: 760 });
  await openLoggedIn(page);
  await expect(page.getByRole('tab', { name: 'Trang chủ' })).toBeVisible();
  // The entry may well exist in the page, so the check is whether it lies within the window.
  await expect(page.getByText('Đăng xuất')).not.toBeInViewport();
});
