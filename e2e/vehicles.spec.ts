/*
 * Walks through the form for a new vehicle, from a refused empty submit to the details of the
 * saved record. Choices, texts and a photographed document are filled in from tables keyed by the
 * field's label. At the end both the screen and the sandbox's own data are checked.
 */
import type { Locator } from '@playwright/test';

import { fakeCamera } from './camera';
import { button, expect, openLoggedIn, test } from './fixtures';

test('a fleet manager adds a vehicle with a document and a driver', async ({ page, server }) => {
  const { vehicles, users } = server.sandbox.data.transport;
  const driver = users.find(({ id }) => id === 151)!.profile!.full_name!;
  const choices = {
    'Chi nhánh': /Hồ Chí Minh/,
    'Hãng SX': 'Hino',
    'Xuất xứ': 'Nhật Bản',
    'Nhóm xe': 'Xe tải',
    'Loại xe': 'Xe tải 5 tấn',
    'Màu sắc': 'Trắng',
    'Đối tác GPS': 'EUP',
    'Loại hộp số': 'Số sàn',
    'Hệ dẫn động': '4x2',
    'Loại nhiên liệu': 'Dầu diesel',
    'Dung tích xi lanh (Cm3)': '5.2',
    'Hệ thống cung cấp nhiên liệu': 'Bơm cơ',
    'Tài xế chính': driver,
  };
  const texts = {
    'Biển số xe': ['51D99001'],
    'Năm SX': ['2024'],
    Dài: ['700', '520'],
    Rộng: ['220', '205'],
    Cao: ['310', '200'],
    'Khối lượng xe (Kg)': ['4000'],
    'KL chuyên chở (Kg)': ['5000'],
    'Dung tích bình xăng (Lít)': ['200'],
  };
  await fakeCamera(page);
  await openLoggedIn(page, '/?in=Driver&open=CategoryDriver', 'fleetManager');
  await button(page, 'Thêm xe').click();
  // This moves the form before the empty submit, so the poll below tests where the submit leaves
  // the first missing field.
  await page.getByLabel('Dung tích bình xăng (Lít)').scrollIntoViewIfNeeded();
  await button(page, 'Hoàn tất').click();
  const message = page.getByRole('alert').filter({ hasText: 'Vui lòng nhập đầy đủ thông tin!' });
  // Gives the middle and the lower edge: a box at y 40 with height 60 yields 70 and 100. An
  // element without a box makes it throw.
  const middleOf = async (shown: Locator) => {
    const { y, height } = (await shown.boundingBox())!;
    return { y: y + height / 2, end: y + height };
  };
  const { end } = await middleOf(message);
  const first = page.getByRole('combobox', { name: 'Chi nhánh' }).filter({ visible: true });
  await expect
    .poll(async () => (await middleOf(first)).y, 'the first missing field is below the message')
    .toBeGreaterThan(end);

  for (const [field, name] of Object.entries(choices)) {
    await page.getByRole('combobox', { name: field, exact: true }).click();
    await page.getByRole('radio', { name, exact: true }).click();
  }
  for (const [name, values] of Object.entries(texts)) {
    // Length, width and height occur twice under one label, so the index in the list picks the
    // field: 700 goes into the first, 520 into the second. The first of each later reads 700 x 220
    // x 310.
    for (const [place, text] of values.entries()) {
      await page.getByRole('textbox', { name, exact: true }).nth(place).fill(text);
    }
  }
  await button(page, 'Upload giấy tờ xe').click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
  const document = page.getByRole('link', { name: /\.jpg$/ }).filter({ visible: true });
  await expect(document).toBeVisible();
  await button(page, 'Hoàn tất').click();

  await expect(page.getByText('Hino 51D99001')).toBeVisible();
  await button(page, 'Chi tiết').first().click();
  await expect(page.getByText('700 x 220 x 310')).toBeVisible();
  await expect(page.getByText(driver, { exact: true })).toBeVisible();
  await expect(document).toBeVisible();
  // The new vehicle is expected at the front. Other fields are ignored, but the arrays must have
  // exactly one driver and one image.
  expect(vehicles[0]).toMatchObject({
    users: [{ id: 151, Driver: { is_main: 1 } }],
    imgs: [{ object_type: 'VEHICLE_DOCUMENT_0' }],
  });
});
