import { expect, openLoggedIn, test } from './fixtures';

test('the menu leads to screens and sub-apps and back, and a logout ends one session for good', async ({ page }) => {
  await openLoggedIn(page);

  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const tab = (name: string) => page.getByRole('tab', { name }).filter({ visible: true });

  await expect(tab('Trang chủ')).toBeVisible();
  await button('Menu').click();
  await button('Cài đặt máy in').click();
  await page.waitForURL('**/PrinterSetting');
  await page.goBack();

  for (const [name, home] of [
    ['App Ticket', 'Tickets'],
    ['App HRM', 'HomeHRM'],
    ['App Scan', 'HomeScan'],
  ] as const) {
    await expect(tab('Trang chủ')).toBeVisible();
    await button('Menu').click();
    await button(name).click();
    await page.waitForURL(`**/${home}`);
    await page.goBack();
  }

  await expect(tab('Trang chủ')).toBeVisible();
  await button('Menu').click();
  await button('Đăng xuất').click();
  await expect(button('Đăng nhập QOV')).toBeVisible();

  await page.reload();
  await expect(button('Đăng nhập QOV')).toBeVisible();
  await button('Chuyển ứng dụng').click();
  await button('App Ticket').click();
  await page.waitForURL('**/Tickets');
});

test('a closed menu is out of sight, also in a wide window', async ({ page }) => {
  await page.setViewportSize({ width: 1100, height: 760 });
  await openLoggedIn(page);
  await expect(page.getByRole('tab', { name: 'Trang chủ' })).toBeVisible();
  await expect(page.getByText('Đăng xuất')).not.toBeInViewport();
});
