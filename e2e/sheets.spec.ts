import { scanPinkBillQR } from '../src/api/courier/deliveries';
import { button, enter, expect, openLoggedIn, test } from './fixtures';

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

test("the browser's Back closes a sheet and leaves its screen standing", async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Trả nhiều vận đơn').click();
  await page.getByPlaceholder('Nhập tên người nhận').fill('Lan');
  await button(page, 'Chọn từ danh sách trả hàng').click();
  await expect(page.getByRole('dialog')).toBeVisible();

  // As the user's own button: `goBack` would wait for another page.
  const devTools = await page.context().newCDPSession(page);
  const { entries, currentIndex } = await devTools.send('Page.getNavigationHistory');
  await devTools.send('Page.navigateToHistoryEntry', { entryId: entries[currentIndex - 1]!.id });
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByPlaceholder('Nhập tên người nhận')).toHaveValue('Lan');
});

test('the loading layer takes no keys, and a message leaves the way back free', async ({ page, server }) => {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  server.sandbox.answer(scanPinkBillQR, () => answered.then(() => ({ ReturnCode: '1', ReturnMessage: 'Không thấy' })));
  await openLoggedIn(page, '/?open=TransportMultiBill');
  const field = page.getByRole('textbox').filter({ visible: true }).first();
  await enter(field, 'B1');
  await page.getByRole('progressbar', { name: 'Đang tải' }).waitFor();
  const before = await field.inputValue();
  await page.keyboard.type('B2');
  expect(await field.inputValue()).toBe(before);

  answer();
  await page.getByRole('alert').waitFor();
  await expect(field).toBeFocused();
  const arrow = (await button(page, 'Quay lại').boundingBox())!;
  await page.mouse.click(arrow.x + arrow.width / 2, arrow.y + arrow.height / 2);
  await expect(button(page, 'Chọn từ danh sách trả hàng')).toBeHidden();
});
