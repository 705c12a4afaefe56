/*
 * Covers logging in by key from the start page: a first login that has to accept a commitment, a
 * mistyped key, and a phone that must be registered and confirmed. Success is recognised by the
 * 'Trang chủ' tab.
 */
import { expect, logIn, test } from './fixtures';

test('a courier comes from the first start to the home, and stays logged in', async ({ page }) => {
  await page.goto('/');
  await logIn(page, 'giaonhan');

  await page.getByRole('switch', { name: 'Tôi cam kết' }).click();
  await page.getByRole('button', { name: 'Xác nhận' }).click();
  const home = page.getByRole('tab', { name: 'Trang chủ' });
  await expect(home).toBeVisible();

  // A reload drops what the page holds in memory, so the session has to come back from what was
  // stored.
  await page.reload();
  await expect(home).toBeVisible();
  await expect(page.getByTestId('LoginButton')).toBeHidden();
});

test('a key that nobody has is refused, and can be mended', async ({ page }) => {
  await page.goto('/');
  await logIn(page, 'demmo');
  await expect(page.getByText('Thông tin đăng nhập không chính xác')).toBeVisible();
  await logIn(page, 'demo');
  await expect(page.getByRole('tab', { name: 'Trang chủ' })).toBeVisible();
});

test('a phone that HR does not know is registered, and then waits', async ({ page, server }) => {
  await page.goto('/');
  await logIn(page, 'maymoi');
  await page.getByRole('button', { name: 'Đăng ký', exact: true }).click();
  await expect(page.getByText('Đăng ký thiết bị thành công')).toBeVisible();

  await logIn(page, 'maymoi');
  await expect(page.getByText('Thiết bị chưa được xác nhận từ HCNS')).toBeVisible();

  // Removing the phone's entry from the sandbox ends the wait for confirmation, and the same key
  // that was held back above now gets in.
  delete server.sandbox.data.logins.phones.maymoi;
  await logIn(page, 'maymoi');
  await expect(page.getByRole('tab', { name: 'Trang chủ' })).toBeVisible();
});
