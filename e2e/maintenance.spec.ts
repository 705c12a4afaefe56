/*
 * Takes a vehicle's maintenance ticket from creation to completion as a fleet manager. The ticket
 * is created with one work item, reopened from the list to add a part and its price, and closed
 * once there is a photo of the invoice. The front entry of the sandbox's tickets is compared at
 * the start and at the end.
 */
import { fakeCamera } from './camera';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

test('a maintenance ticket goes from its opening to its end', async ({ page, server }) => {
  const { tickets } = server.sandbox.data.transport;
  // These helpers read the page variable when they are called, so they go on working after it is
  // replaced by the reopened page.
  const open = (name: string) => page.getByRole('combobox', { name }).click();
  const choose = (name: string) => page.getByRole('radio', { name }).click();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  const shown = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first();

  await fakeCamera(page);
  await openLoggedIn(page, '/?in=Driver&open=CategoryDriver', 'fleetManager');
  await button(page, 'Chi tiết').first().click();
  await expect(shown('Thông tin người tạo')).toBeVisible();
  await button(page, 'Bảo trì bảo dưỡng').click();
  await fill('Tên bảo dưỡng', 'Thay lốp trước');
  await open('Ngày gửi');
  // No day is picked: agreeing takes the date that the sheet offers.
  await button(page, 'Đồng ý').click();
  await open('Đối tác bảo trì');
  await choose('Lốp xe Minh Long');
  await button(page, 'Thêm hạng mục bảo trì').click();
  await choose('Thay lốp');
  await button(page, 'Hoàn tất').click();
  await expect.poll(() => tickets[0]).toMatchObject({ maintenance_name: 'Thay lốp trước', status: 'P' });

  page = await reopen(page, '/?in=Driver&open=MaintenanceList');
  await shown('Thay lốp trước').click();
  await button(page, 'Sửa Thay lốp').click();
  await open('Vật tư');
  await choose('Lốp 8.25R16');
  await fill('Số lượng', '2');
  await fill('Đơn giá', '3500000');
  await button(page, 'Lưu').click();
  await expect(button(page, 'Sửa Lốp 8.25R16')).toBeVisible();
  await button(page, 'Quay lại').click();
  // The cost of the ticket is worked out from its part: 2 × 3,500,000 = 7,000,000.
  await expect(shown('Chi phí (VNĐ): 7,000,000 ₫')).toBeVisible();

  await open('Ngày trả');
  await button(page, 'Đồng ý').click();
  // Pressed too early on purpose: without an invoice photo the ticket stays open and a message
  // asks for one. The same button succeeds after the photo is taken.
  await button(page, 'Đã bảo dưỡng').click();
  await expect(shown('Vui lòng tải ảnh hóa đơn')).toBeVisible();
  await button(page, 'Thêm ảnh').click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  await button(page, 'Đã bảo dưỡng').click();
  await expect(button(page, 'Xem Thay lốp')).toBeVisible();
  expect(tickets[0]).toMatchObject({ status: 'R', imgs: [{ object_type: 'MAINTENANCE_BILL_1' }] });
});
