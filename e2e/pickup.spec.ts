/*
 * Takes an order through pickup with a faked camera: its code is scanned, the price worked out, a
 * photo taken, labels printed and the pickup confirmed. A screenshot of a printed label is then
 * fed back to the scanner, which ties the printing to the reading. A second order is entered by
 * hand to show that the form starts afresh.
 */
import { ROZER_DATA_PRINTER } from '../src/constants/storageKeys';
import { fakeCamera, showPicture } from './camera';
import { button, enter, expect, openLoggedIn, test } from './fixtures';

test('an order is read, priced, photographed, labelled and confirmed, and the next one follows', async ({
  page,
  server,
}) => {
  const { pickupOrders, pickups, photos } = server.sandbox.data.courier;
  // The first order is skipped; the second and third are used.
  const [, first, second] = pickupOrders;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?in=QOV');
  // Storage belongs to the page's origin, so the printer can be written only after the app has
  // been opened.
  await page.evaluate(
    (key) => localStorage.setItem(key, '{"address":"00:11:22:33:44:55"}'),
    `sync/${ROZER_DATA_PRINTER}`,
  );

  await page.getByRole('tab', { name: 'Quét' }).click();
  await show(first!.doCode);
  await button(page, 'Tính giá').click();
  await expect(page.getByText('Cước chính (Vnđ):')).toBeVisible();
  await button(page, 'Nhập DO').click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();

  await button(page, 'In').click();
  const labels = page.getByRole('dialog', { name: 'Tem đã in' });
  // The order has two packages, and each gets a label.
  await expect(labels.getByRole('img', { name: first!.doCode })).toHaveCount(2);
  // The CSS scale gives one image pixel per CSS pixel, whatever the density of the screen.
  const label = await labels.getByRole('img', { name: 'PK2' }).screenshot({ scale: 'css', animations: 'disabled' });
  await button(page, 'Quay lại').last().click();
  await button(page, 'Xác nhận').click();

  // The app's own reader finds the code of the package on the printed label.
  const field = page.getByLabel('Nhập mã DO hoặc phiếu gửi');
  // The field must be empty first, so that the code found below can have come only from the new
  // scan.
  await expect(field).toHaveValue('');
  await showPicture(page, label);
  await button(page, 'Quét').click();
  // The package suffix is part of the code that is read, and no bill is found under that longer
  // code.
  await expect(field).toHaveValue(`${first!.doCode}PK2`);
  await expect(page.getByText('Không tìm thấy vận đơn')).toBeVisible();

  await enter(field, second!.doCode);
  await expect(page.getByText('HTTT NGTTS sẽ không hiện giá')).toBeVisible();
  await expect(page.getByLabel('Nhập tên người nhận')).toHaveValue(second!.receiver.name);
  await expect(page.getByText('Chưa có ảnh')).toBeVisible();
  expect(pickups).toMatchObject([{ bill: first!.doCode, packageNo: '2' }]);
  // Polled, as the photo may arrive after the confirmation has been answered.
  await expect.poll(() => photos.map(({ bills }) => bills)).toEqual([[first!.doCode]]);

  await page.goBack();
  await expect(field).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(page.getByText('Quét vận đơn')).toBeVisible();
});
