/*
 * Plays the work with assets in a browser against a sandbox server, and then looks into that
 * server's own records to see what was stored. Codes reach the app through a faked camera. A
 * handover needs two people, so the second one's session is put into storage and the page is
 * opened again. The test of the number field checks the page alone.
 */
import { people } from '../sandbox/cast';
import { browserSessionsOf } from '../sandbox/logins/sessions';
import { fakeCamera } from './camera';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

test('an asset is scanned and checked', async ({ page, server }) => {
  const asset = server.sandbox.data.assets.assets.find(({ status }) => status === 'U')!;
  // `asset` is the live record that the server changes, so these values are taken out first. At
  // the end they must be the same, while the status has gone from U to C.
  const { value_asset, note, supplier_id } = asset;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?in=QOV&open=ControlAsset');
  await page.getByRole('combobox', { name: 'Lọc theo' }).click();
  await page.getByRole('radio', { name: 'Mã tài sản' }).click();
  await show(asset.product_code!);
  await button(page, 'Quét').click();
  await button(page, new RegExp(asset.product_code!)).click();

  await page.getByRole('checkbox', { name: 'Xác nhận kiểm kê' }).click();
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Thành công')).toBeVisible();
  expect(asset).toMatchObject({ status: 'C', employee_check: people.demo.code, value_asset, note, supplier_id });
});

test('an asset is handed over, and its receiver accepts it', async ({ page, server }) => {
  const { courier, manager } = people;
  await openLoggedIn(page, '/?in=QOV&open=HandOverAsset');
  await button(page, 'Bàn giao').click();
  await page.getByRole('checkbox', { name: /TS00102/ }).click();
  await button(page, 'Bàn giao').click();
  await page.getByLabel('Mã nhân viên nhận bàn giao').fill(courier.code);
  await page.getByLabel('Mã trưởng bộ phận').fill(manager.code);
  await button(page, 'Bàn giao').click();
  await expect(page.getByText(`Tên nhân viên: ${manager.name}`)).toBeVisible(); // both names are seen before anything goes
  await button(page, 'Bàn giao').click();
  await expect(page.getByText('Bàn giao tài sản thành công')).toBeVisible();

  // The receiver's session overwrites the stored one, and the app takes it up when the page is
  // reopened. `void` keeps the whole storage from being sent back as the result.
  await page.evaluate((stored) => void Object.assign(localStorage, stored), browserSessionsOf(courier));
  page = await reopen(page, '/?in=QOV&open=HandOverAsset');
  await button(page, 'Xác nhận bàn giao').click();
  await page.getByRole('checkbox', { name: /TS00102/ }).click();
  await button(page, 'Xác nhận bàn giao').click();
  await button(page, 'Đồng ý').click();
  await expect(page.getByText('Thành công', { exact: true })).toBeVisible();
  expect(server.sandbox.data.assets.assets[0]).toMatchObject({ employee_id: courier.code, handover_status: 'A' });
});

test('the number that a field holds is typed anew: 3 assets do not become 13', async ({ page }) => {
  await openLoggedIn(page, '/?in=QOV&open=CreateAsset');
  const count = page.getByLabel('Số lượng');
  await expect(count).toHaveValue('1');
  await count.tap();
  // The key may be pressed only once the 1 is selected, so that the 3 replaces it. Pressed
  // earlier, it would land beside the 1 and give 13 or 31.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('1'); // a busy browser selects it later
  await page.keyboard.type('3');
  await expect(count).toHaveValue('3');
});
