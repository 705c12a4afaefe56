/*
 * Drives the app's update through the address: `update` chooses whether it succeeds or breaks off,
 * and `remote` carries version data as encoded JSON. The courier's record is written by an init
 * script, which runs before the page's own scripts on every navigation, so the app finds it when
 * it starts.
 */
import { button, expect, test } from './fixtures';

const outdated = encodeURIComponent('{"version":"05.2025"}');

/** A courier with a role, who has nothing to pledge. */
test.beforeEach(({ page }) =>
  page.addInitScript(() =>
    localStorage.setItem('sync/VureridiZEDAZ', '{"androidKey":"demo","datarole":"[{\\"roleID\\":7}]","type":"QOV"}'),
  ),
);

test('an outdated courier watches the update come, and goes on with the new version', async ({ page }) => {
  await page.goto(`/?update=found&remote=${outdated}`);
  await button(page, 'Chạy ngầm').click();
  await button(page, 'Kiểm tra phiên bản').click();
  await expect(page.getByRole('progressbar', { name: 'Cập nhật ứng dụng' })).toBeVisible();
  // Escape while the progress bar shows must not stop the update: its success is still expected
  // afterwards.
  await page.keyboard.press('Escape');
  await expect(page.getByText('Cập nhật ứng dụng thành công')).toBeVisible();

  await button(page, 'Khởi động lại').click();
  await page.getByRole('tab', { name: 'Tiện ích' }).click();
  await expect(page).toHaveURL(/Space/);
});

test('an update that breaks off says so, above what it leaves closed', async ({ page }) => {
  await page.goto(`/?update=broken&remote=${outdated}`);
  await button(page, 'Chạy ngầm').click();
  await button(page, 'Kiểm tra phiên bản').click();
  await expect(page.getByText('Cập nhật ứng dụng thất bại')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Kiểm tra phiên bản' })).toBeVisible();
});
