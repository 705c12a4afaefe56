/*
 * Tests two ways in which trips get their stops. A coordinator plans one from a route template,
 * drops a stop and sees the trip on its driver's home; a storekeeper raises a booking, reorders
 * its stops, and a coordinator merges it into a trip. The interface does the work, while the
 * sandbox's trips and drafts show the order of stops and the weights that were stored.
 */
import type { Page } from '@playwright/test';

import { dragAbove } from './drag';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

async function pick(page: Page, field: string, option: string | RegExp) {
  // Names match as substrings by default, ignoring case, so without exact 'Tuyến' would also find
  // 'Nhóm tuyến'. The last match is taken because a field opened later may repeat a name already
  // on the screen.
  await page.getByRole('combobox', { name: field, exact: true }).last().click();
  await page.getByRole('radio', { name: option }).click();
}

test("a coordinator plans a trip, which stands on its driver's home", async ({ page, server }) => {
  const { vehicles, trips } = server.sandbox.data.transport;
  const plate = vehicles[0]!.license_plate_short!;
  await openLoggedIn(page, '/?in=Driver&open=TripList', 'coordinator');
  await button(page, 'Thêm mới').click();

  await pick(page, 'Nhóm tuyến', 'Liên tỉnh miền Nam');
  await pick(page, 'Tuyến', 'Tân Bình - Sóng Thần - Biên Hòa');
  // The template brings four warehouses; with this one removed, the three expected below remain in
  // their order.
  await button(page, 'Xoá Kho Thủ Đức').click();
  await page.getByRole('combobox', { name: 'Biển số xe' }).click();
  await page.getByPlaceholder('Nhập biển số xe').fill(plate);
  await page.getByRole('radio', { name: plate }).click();
  // The plate is already tied to a driver, so the app asks first; agreeing fills in that driver as
  // the main one.
  await expect(page.getByText(/đang được gắn cho tài xế NV0151/)).toBeVisible();
  await button(page, 'Đồng ý').click();
  await expect(page.getByRole('combobox', { name: 'Tài xế chính' })).toContainText('Huỳnh Tấn Tài');
  await button(page, 'Hoàn tất').click();
  await expect(page.getByText('Tạo mới thành công')).toBeVisible();
  expect(trips[0]!.details.map((stop) => stop.warehouse_name)).toEqual([
    'Kho Tân Bình',
    'Kho Sóng Thần',
    'Kho Biên Hòa',
  ]);

  page = await reopen(page, '/baseUrlDemo/Driver/driver');
  await expect(page.getByText(trips[0]!.transport_trip_code!).first()).toBeVisible();
});

test('a warehouse raises a booking, and the coordinator merges it into a running trip', async ({ page, server }) => {
  const { bookingDrafts, trips } = server.sandbox.data.transport;
  await openLoggedIn(page, '/?in=Driver', 'storekeeper');
  await button(page, 'Danh sách báo tải phát sinh').click();
  await button(page, 'Tạo báo tải').click();

  // The second entry names both the radio button and the weight field that it reveals. One stop
  // hands over 320 kg and the other takes on 320 kg.
  for (const [warehouse, weight] of [
    ['Kho Quận 7', 'Trả hàng'],
    ['Kho Thủ Đức', 'Nhận hàng'],
  ] as const) {
    await button(page, 'Thêm điểm dừng').click();
    await pick(page, 'Kho', warehouse);
    await page.getByRole('radio', { name: weight }).click();
    await page.getByRole('textbox', { name: weight }).fill('320');
    // The button that opened the sheet has the same name, so the search is limited to the dialog.
    await page.getByRole('dialog').getByRole('button', { name: 'Thêm điểm dừng' }).click();
    await expect(button(page, `Xoá ${warehouse}`)).toBeVisible();
  }

  await button(page, 'Sắp xếp').click();
  await button(page, 'Sắp xếp lộ trình thủ công').click();
  const sheet = page.getByRole('dialog');
  // The text's parent element is the row that gets dragged.
  const row = (name: string) => sheet.getByText(name, { exact: true }).locator('..');
  await dragAbove(page, row('Kho Thủ Đức'), row('Kho Quận 7'));
  await sheet.getByRole('button', { name: 'Quay lại' }).click();
  await button(page, 'Hoàn tất').click();
  await expect(page.getByText('Tạo mới thành công')).toBeVisible();
  const booking = bookingDrafts[0]!;
  // The stops were added as Quận 7, Thủ Đức; the drag must have turned them round in what was
  // saved.
  expect(booking.details.map((place) => place.to_wh_name)).toEqual(['Kho Thủ Đức', 'Kho Quận 7']);

  page = await reopen(page, '/baseUrlDemo/Driver/coordinator');
  await button(page, 'Danh sách báo tải phát sinh').click();
  await page.getByText(booking.booking_draft_code!).click();
  await page.getByRole('radio').first().click();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Phát sinh lên hàng (Kg):').first()).toBeVisible();
  // Adds up one weight over the stops of all trips, so the test need not know which trip the first
  // radio button stands for. Stops without that weight count as 0.
  const total = (field: 'receive_amt' | 'deliver_amt') =>
    trips.flatMap(({ details }) => details).reduce((sum, stop) => sum + Number(stop[field] ?? 0), 0);
  // Taken before the merge is confirmed; a later reading would already contain the added weight.
  const before = [total('receive_amt'), total('deliver_amt')] as const;
  await expect.poll(() => booking.booking_draft_status).toBe('C');
  await button(page, 'Hoàn tất').click();

  await expect.poll(() => booking.booking_draft_status).toBe('W');
  // Compared loosely, because sums of decimal weights can carry floating-point remainders. The
  // merge must raise each total by 320.
  expect(total('receive_amt') - before[0]).toBeCloseTo(320);
  expect(total('deliver_amt') - before[1]).toBeCloseTo(320);
});
