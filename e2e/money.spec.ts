/*
 * Follows money through two chains. In the first, a delivery's cash is put on a statement that is
 * closed and paid by QR code, with the payment played by the test through the sandbox and its
 * channel. In the second, a fee statement is approved by a dispatcher and then by a head of
 * operations, in separate browser contexts, and both approved amounts must be kept.
 */
import type { Page } from '@playwright/test';

import { payStatement } from '../sandbox/QOV/statements';
import { PAYMENT_CHANNEL } from '../src/constants/paymentTexts';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

const agree = (page: Page) => button(page, 'Đồng ý').click();

test('cash from a delivery goes into a statement, which is closed and paid once', async ({ page, server }) => {
  const { bills, statements, payments } = server.sandbox.data.courier;
  const { code, cod } = bills[0]!;
  // Starting with no statements makes index 0 below the one created by this test.
  statements.length = 0;
  await openLoggedIn(page, `/?in=QOV&open=PinkBillIndex&params={"databill":{"docode":"${code}"}}`);
  await button(page, 'Lấy tên trên vận đơn').click();
  const library = page.waitForEvent('filechooser');
  await button(page, 'Chọn ảnh').click();
  await (await library).setFiles('src/assets/app/icon.png');
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Xác nhận giao hàng thành công')).toBeVisible();

  page = await reopen(page, '/?in=QOV&open=ListBill');
  await page.getByRole('tab', { name: 'Danh sách vận đơn' }).click();
  await page.getByRole('checkbox', { name: code }).click();
  await button(page, 'Tạo bảng kê').click();
  await expect(page.getByText('350.000')).toBeVisible();
  // The button that opened this step has the same name, so the last match is the one to press.
  await button(page, 'Tạo bảng kê').last().click();
  await button(page, 'Chốt bảng kê').click();
  await agree(page);
  await button(page, 'Tạo QR thanh toán').click();
  // The app has to be listening before the payment is published, or the event would reach nobody.
  await expect.poll(() => server.sandbox.channels.audience(PAYMENT_CHANNEL)).toBe(1);

  const { event, amount, description } = payments.asked[0]!;
  expect([description, amount]).toEqual([`QRP-BKNV-${statements[0]!.value}`, cod]);
  // The sandbox statement is marked paid before the event goes out, so whatever the app reads in
  // answer to the event already includes the payment.
  payStatement(statements[0]!);
  server.sandbox.channels.publish(PAYMENT_CHANNEL, event, { amount });
  await expect(page.getByText('Khách hàng đã Thanh toán thành công')).toBeVisible();
  await button(page, 'Quay lại').last().click();
  await expect(page.getByText('Số tiền đã CK (VNĐ):')).toBeVisible();
  // Once paid, the statement must not offer another QR code.
  await expect(button(page, 'Tạo QR thanh toán')).toBeHidden();
});

test('a far-delivery fee goes from dispatch over a head of operations to accounting', async ({
  page,
  browser,
  server,
}) => {
  const statement = server.sandbox.data.courier.feeStatements[0]!;

  // Shared by both approvers; its own page parameter hides the test's, so it acts for whichever
  // user is passed in. It finds the statement by code and status together, sets the fee of its
  // first line and confirms. What follows the confirmation differs, so that is left to the caller.
  async function approve(page: Page, status: string, field: string, text: string) {
    await button(page, new RegExp(`${statement.code}.*${status}`)).click();
    await button(page, new RegExp(statement.lines[0]!.svd)).click();
    await page.getByLabel(field).fill(text);
    await button(page, 'Cập nhật').click();
    await expect(page.getByText(`Phí: ${text} ₫`).filter({ visible: true }).first()).toBeVisible();
    await button(page, 'Xác nhận').click();
  }

  await openLoggedIn(page, '/?in=QOV&open=BangkePhiTraXa', 'dispatcher');
  await button(page, 'Nhận bảng kê').click();
  await agree(page);
  await approve(page, 'Đã nhận', 'Số tiền điều độ duyệt', '31,000');
  // A dispatcher also has to choose the head who approves next; only then does the status become
  // '10'.
  await page.getByRole('combobox', { name: 'Chọn TPVH' }).click();
  await page.getByRole('radio', { name: 'Trần Quốc Toàn' }).click();
  await button(page, 'Hoàn tất').click();
  await agree(page);
  await expect.poll(() => statement.status).toBe('10');

  const heads = await browser.newPage();
  await openLoggedIn(heads, `${server.url}/?in=QOV`, 'manager');
  await heads.getByTestId('Function').click();
  await button(heads, /Xem quyền/)
    .last()
    .click();
  // The manager takes on the role of head of operations here, and the statement list is opened
  // from the menu after that.
  await heads.getByRole('checkbox', { name: /Trưởng phòng Vận hành/ }).click();
  await heads.keyboard.press('Escape');
  await button(heads, 'Bảng kê phí trả xa (Điều độ)').click();
  await approve(heads, 'Chờ TPVH duyệt', 'Số tiền TPVH duyệt', '29,000');
  await agree(heads);
  await expect.poll(() => statement.status).not.toBe('10');
  // The second approval does not overwrite the first: 31,000 and 29,000 stand side by side on the
  // line.
  expect(statement.lines[0]).toMatchObject({ phidieudoduyet: 31_000, phitpvhduyet: 29_000 });
  await heads.close();
});
