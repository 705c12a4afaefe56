/*
 * Follows a referred customer from the courier's form to sales and back. The courier enters and
 * corrects the referral, the CRM screen moves it to 'Đang liên hệ', and the courier's list then
 * shows the new status. The page is reopened between the two sides, so what passes between them
 * has to come from the server.
 */
import type { Page } from '@playwright/test';

import { button, expect, openLoggedIn, reopen, test } from './fixtures';

const text = (page: Page, shown: string) => page.getByText(shown, { exact: true }).filter({ visible: true }).first();
const field = (page: Page, name: RegExp) => page.getByRole('textbox', { name }).filter({ visible: true });

test('a courier refers a customer and corrects that, sales take it up, and the courier sees it', async ({
  page,
  server,
}) => {
  // Keeps the first lead and removes the rest in place, so the counters below are not raised by
  // other entries.
  server.sandbox.data.crm.leads.splice(1);
  await openLoggedIn(page, '/?in=QOV&open=RefCustomer');
  await button(page, 'Thêm người').click();
  await field(page, /^Khách hàng/).fill('Chị Tư');
  await field(page, /^Số điện thoại/).fill('0987654321');
  await field(page, /^Địa chỉ/).fill('5 Lê Lợi');
  // Chosen from the largest area to the smallest. The list that opens bears the name of its field,
  // which tells it apart from other dialogs.
  for (const name of ['Tỉnh', 'Quận', 'Phường']) {
    await page.getByRole('combobox', { name }).click();
    await page.getByRole('dialog', { name }).getByRole('radio').first().click();
  }
  for (const name of ['Sách', 'Nội tỉnh', 'Giá tốt', 'Tự giao', 'Mất hàng', 'Hỏa tốc', 'Dưới 5 triệu']) {
    await page.getByRole('checkbox', { name }).click();
  }
  await button(page, 'Gửi').click();
  await expect(text(page, 'Mới: 1')).toBeVisible();

  await button(page, 'Chỉnh sửa').click();
  await field(page, /^Tên công ty/).fill('Nhà sách Tư');
  await button(page, 'Cập nhật').click();
  await expect(text(page, 'Nhà sách Tư')).toBeVisible();

  page = await reopen(page, '/?in=CRM&open=ReferredCustomers');
  await button(page, 'Xem thêm Chị Tư').click();
  await button(page, 'Đang liên hệ').click();
  await button(page, 'Đồng ý').click();
  await expect(text(page, 'Cập nhật thành công')).toBeVisible();

  page = await reopen(page, '/?in=QOV&open=RefCustomer');
  await expect(text(page, 'Đang liên hệ: 1')).toBeVisible();
  // Once sales have taken the customer up, the courier can no longer edit the referral.
  await expect(button(page, 'Chỉnh sửa')).toBeHidden();
});
