/*
 * Leads an express courier from booking an order to its pickup, a delivery and a reported problem,
 * and then has the printed label of a bag read by the camera. The first test is one chain on
 * shared data: the totals it expects depend on the steps before, so none can be moved or left out
 * alone. What the page confirms is compared with the lists that the sandbox keeps.
 */
import type { Page } from '@playwright/test';

import { ROZER_DATA_PRINTER } from '../src/constants/storageKeys';
import { fakeCamera, showPicture } from './camera';
import { button, enter, expect, openLoggedIn, test } from './fixtures';

async function takePhoto(page: Page) {
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
}

/**
 * Hidden matches do not count, so a total left in the document behind another screen can neither
 * satisfy a check nor make it ambiguous.
 */
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

test('an express courier books, prices, picks up, delivers and reports a problem', async ({ page, server }) => {
  const { orders, bills, deliveries, cash, uploads } = server.sandbox.data.express;
  const order = orders[5]!;
  const [delivered, failed] = bills.map(({ doCode }) => doCode);
  await fakeCamera(page);
  await openLoggedIn(page, '/?in=QOX', 'expressCourier');

  await button(page, 'Vận đơn chờ book').first().click();
  await button(page, `Vận đơn ${order.do_code}`).click();
  await button(page, 'Book').click();
  await expect(shown(page, 'Tổng đơn: 6')).toBeVisible();
  await button(page, 'Quay lại').click();

  await button(page, 'Vận đơn đã book').first().click();
  const search = page.getByLabel('Nhập mã DO hoặc phiếu gửi').filter({ visible: true });
  await enter(search, order.do_code);
  await expect(shown(page, `Tổng đơn: 1 · Mã: ${order.do_code}`)).toBeVisible();
  await button(page, `Vận đơn ${order.do_code}`).click();
  await button(page, 'Tính giá').click();
  // The next screen has a button of the same name. Waiting until the list is gone keeps the second
  // click off the button just pressed.
  await expect(search).toBeHidden();
  await button(page, 'Tính giá').click();
  await button(page, 'Nhập DO').click();
  await takePhoto(page);
  await button(page, 'Xác nhận').click();
  await expect(shown(page, 'Tổng đơn: 5')).toBeVisible();
  expect(order.stage).toBe('pickedUp');
  await button(page, 'Quay lại').click();

  await button(page, 'DS vận đơn trả hàng').first().click();
  await button(page, `Vận đơn ${delivered}`).click();
  await button(page, 'Trả hàng').click();
  // The sum of both amounts recorded below: 42,000 to pay and 420,000 to collect.
  await expect(page.getByText('462,000 ₫')).toBeVisible();
  await takePhoto(page);
  await button(page, 'Xác nhận').click();
  await expect(shown(page, 'Tổng đơn: 13')).toBeVisible();
  expect(deliveries).toMatchObject([{ bill: delivered, payAmt: '42000', codAmt: '420000' }]);

  await button(page, `Vận đơn ${failed}`).click();
  await button(page, 'Báo cáo sự cố').click();
  await page.getByRole('combobox', { name: 'Chọn loại sự cố' }).click();
  await page.getByRole('radio', { name: 'có thu tiền' }).click();
  await page.getByLabel('Nhập số tiền').fill('30000');
  await takePhoto(page);
  await button(page, 'Xác nhận').click();
  // Still 13, as after the delivery: reporting a problem does not take the bill off the list.
  await expect(shown(page, 'Tổng đơn: 13')).toBeVisible();
  await expect.poll(() => cash).toMatchObject([{ do_code: failed, cod_request: '30000' }]);
  // Uploads may come late, in any order and among others; both types just have to be there.
  await expect.poll(() => uploads.map(({ data }) => data.img_type)).toEqual(expect.arrayContaining(['RD', 'RKD']));
});

test('the label of a bag is read back as the code of that bag', async ({ page, server }) => {
  const bag = server.sandbox.data.express.parcelBags[0]!;
  await fakeCamera(page);
  const params = encodeURIComponent(JSON.stringify({ data: bag }));
  await openLoggedIn(page, `/?in=QOX&open=PackageDetailsQOX&params=${params}`, 'expressCourier');
  await page.evaluate(
    (key) => localStorage.setItem(key, '{"address":"00:11:22:33:44:55"}'),
    `sync/${ROZER_DATA_PRINTER}`,
  );

  await button(page, 'In').click();
  const label = page.getByRole('dialog', { name: 'Tem đã in' }).getByRole('img', { name: 'Ngay tao:' });
  // The label itself becomes the camera's picture. At CSS scale its size does not depend on the
  // pixel density of the device, and with animations stopped it is not caught halfway through one.
  await showPicture(page, await label.screenshot({ scale: 'css', animations: 'disabled' }));
  await button(page, 'Quay lại').last().click();

  const read = page.waitForRequest('**/InsertSealBill');
  await button(page, 'Quét').click();
  expect((await read).postDataJSON()).toMatchObject({ BillImp: bag.Value });
});
