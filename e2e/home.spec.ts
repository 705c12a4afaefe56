import type { Page } from '@playwright/test';

import { expect, openLoggedIn, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });

test('a courier arranges the home, which stays so after a restart', async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Tuỳ chỉnh').click();
  await button(page, 'Bỏ Nhập liên trắng').click();
  await button(page, 'Thêm Túi kiện').click();

  const bottom = (await button(page, 'Bỏ Túi kiện').boundingBox())!;
  const top = (await button(page, 'Bỏ Nhập DO V2').boundingBox())!;
  const handle = page.viewportSize()!.width - 40;
  await page.mouse.move(handle, bottom.y + 20);
  await page.mouse.down();
  await page.waitForTimeout(400); // a long press
  await page.mouse.move(handle, top.y, { steps: 15 });
  await page.mouse.up();
  await expect.poll(async () => (await button(page, 'Bỏ Túi kiện').boundingBox())!.y).toBe(top.y);

  await button(page, 'Lưu').click();
  const favourites = ['Túi kiện', 'Nhập DO V2', 'DS vận đơn trả hàng', 'Báo cáo sự cố', 'Vận đơn online'];
  const shown = () =>
    page
      .getByRole('button')
      .filter({ visible: true })
      .evaluateAll((all) => {
        const names = all.map((one) => one.getAttribute('aria-label') ?? one.textContent);
        return names.slice(names.indexOf('Tuỳ chỉnh') + 1).slice(0, 5);
      });
  await expect.poll(shown).toEqual(favourites);

  await page.reload();
  await expect.poll(shown).toEqual(favourites);
});

test('a feature is searched for and opened', async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Tìm kiếm').click();
  await page.getByLabel('Tìm chức năng').fill('DS vận');
  await button(page, 'DS vận đơn trả hàng').click();
  await page.waitForURL('**/LisBillDelivery');
});
