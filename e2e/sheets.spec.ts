import { expect, test } from './fixtures';

const gallery = `/?open=Gallery&params=${encodeURIComponent('{"section":"Sheets"}')}`;

test('Escape closes a page while its search field has the cursor', async ({ page }) => {
  await page.goto(gallery);
  await page.getByRole('button', { name: 'ModalWithSearch' }).click();
  await expect(page.getByLabel('Tìm kiếm..')).toBeFocused();
  await page.keyboard.type('Sai');
  await expect(page.getByRole('button', { name: 'Sai địa chỉ' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
});
