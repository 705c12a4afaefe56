/*
 * Customises the home screen as a courier would: one shortcut is dropped, another added and
 * dragged up, and the result saved. The visible button names are then read back twice, before and
 * after the page is reopened, so the order has to outlive the running app.
 */
import { dragAbove } from './drag';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

test('a courier arranges the home, which stays so after a restart', async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Tuỳ chỉnh').click();
  await button(page, 'Bỏ Nhập liên trắng').click();
  await button(page, 'Thêm Túi kiện').click();

  await dragAbove(page, button(page, 'Bỏ Túi kiện'), button(page, 'Bỏ Nhập DO V2'));

  await button(page, 'Lưu').click();
  const favourites = ['Túi kiện', 'Nhập DO V2', 'DS vận đơn trả hàng', 'Báo cáo sự cố', 'Vận đơn online'];
  const shown = () =>
    page
      .getByRole('button')
      .filter({ visible: true })
      .evaluateAll((all) => {
        // The shortcuts are the five names after 'Tuỳ chỉnh'. If that button is not rendered yet,
        // indexOf gives -1 and the slice starts at the top of the page, so the caller polls.
        const names = all.map((one) => one.getAttribute('aria-label') ?? one.textContent);
        return names.slice(names.indexOf('Tuỳ chỉnh') + 1).slice(0, 5);
      });
  await expect.poll(shown).toEqual(favourites);

  page = await reopen(page, '/');
  await expect.poll(shown).toEqual(favourites);
});

test('a feature is searched for and opened', async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Tìm kiếm').click();
  await page.getByLabel('Tìm chức năng').fill('DS vận');
  await button(page, 'DS vận đơn trả hàng').click();
  await page.waitForURL('**/LisBillDelivery');
});
