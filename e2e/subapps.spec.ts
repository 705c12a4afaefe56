import { expect, test } from './fixtures';

const courier = JSON.stringify({
  androidKey: 'demo',
  partnerId: '00012345',
  PartnerName: 'Lan',
  datarole: '',
  type: 'QOV',
});

/** Somebody who is signed in to four sub-apps. */
const sessions = {
  'sync/VureridiZEDAZ': courier,
  'async/Datauser': courier,
  'async/DatauserTicket': '{"id":1,"full_name":"Lan"}',
  'async/TokenTicket': 'token',
  'sync/DatauserHrm': '{"emp_code":"00012345","full_name":"Lan"}',
  'sync/AuthHRM': '{"authorization":"token"}',
  'sync/DatauserScan': '{"AndroidKey":"demo","partner_name":"Lan"}',
};

test('the menu leads to other sub-apps and back, and a logout ends one session for good', async ({ page }) => {
  await page.goto('/');
  await page.evaluate((entries) => Object.assign(localStorage, entries), sessions);
  await page.reload();

  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const tab = (name: string) => page.getByRole('tab', { name }).filter({ visible: true });

  await page.getByRole('switch', { name: 'Tôi cam kết' }).click();
  await button('Xác nhận').click();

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

  await page.goBack();
  await page.reload();
  await expect(button('Đăng nhập QOV')).toBeVisible();
  await button('Chuyển ứng dụng').click();
  await button('App Ticket').click();
  await page.waitForURL('**/Tickets');
});
