/*
 * Tries reading codes and taking photos, starting from the Capture section of the gallery. What
 * the camera sees is set by the function that `fakeCamera` returns, and it stays in view until
 * something else is shown. The last test leaves the fake out, so that the camera cannot be opened.
 * The photo test goes through a restart, and therefore waits until the copy is in storage before
 * it reopens the page.
 */
import { OUTBOX_KEY } from '../src/constants/storageKeys';
import { fakeCamera } from './camera';
import { button, expect, reopen, test } from './fixtures';

/**
 * The braces, quotes and colon of the JSON have to be encoded to pass through the address:
 * `{"section"` becomes `%7B%22section%22`.
 */
const gallery = `/?open=Gallery&params=${encodeURIComponent('{"section":"Capture"}')}`;

test('a reader takes one code, or each code as it comes into view', async ({ page }) => {
  const show = await fakeCamera(page);
  await page.goto(gallery);
  await button(page, 'Quét một mã').click();
  await show('VD0001');
  await expect(page.getByText('Mã đã quét: VD0001')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await show('VD0002', 'Code39');
  await button(page, 'Quét nhiều mã').click();
  // VD0001 from the single reading still counts, so VD0002 makes two.
  await expect(page.getByText('Đã quét 2 mã')).toBeVisible();
  await page.waitForTimeout(2000); // it lies there and is read again
  await show('https://example.vn/đơn/3', 'QRCode');
  await expect(page.getByText('Đã quét 3 mã')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Mã đã quét: VD0001, VD0002, https://example.vn/đơn/3')).toBeVisible();
});

test('a code leads to its bill; whoever comes back has to show another one', async ({ page }) => {
  const show = await fakeCamera(page);
  await page.goto(gallery);
  await button(page, 'Tra cứu vận đơn').click();
  await show('VD0001');
  await page.waitForURL('**/FindBill');
  await page.goBack();
  await expect(page.getByText('Quét vận đơn')).toBeVisible();
  // VD0001 is still in front of the camera. Had the reader forgotten it, the page would have left
  // for the bill again within this time.
  await page.waitForTimeout(2500);
  expect(page.url()).toContain('CameraScan');
  await show('VD0002');
  await page.waitForURL('**/FindBill');
});

test('a photo is taken, looked at, and kept until it can be sent', async ({ page }) => {
  const show = await fakeCamera(page);
  await page.goto(gallery);
  await show('VD0001');
  await button(page, 'Chụp ảnh').first().click();
  await button(page, 'Chụp').click();
  await button(page, 'Xem ảnh 1').click();
  await expect(page.getByRole('dialog', { name: 'Xem ảnh' })).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Giữ ảnh cuối trong hộp gửi').click();
  // A browser holds the photo in its memory until the copy is made.
  await page.waitForFunction((key) => localStorage.getItem(key)?.includes('"isCopied":true'), `sync/${OUTBOX_KEY}`);

  page = await reopen(page, gallery);
  await page.getByRole('button', { name: 'Còn 1 ảnh chưa gửi: VD001' }).click();
  const photo = page.getByRole('img', { name: 'Ảnh của VD001' });
  // An image that has not loaded has a natural width of 0, so 640 shows that the kept photo can
  // really be read after the restart.
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(640);
  await button(page, 'Xoá').click();
  await button(page, 'Đồng ý').click();
  await expect(page.getByText('ảnh chưa gửi')).toBeHidden();
});

test('without a camera there are a way back, the reason and a way to the settings', async ({ page }) => {
  await page.goto(gallery);
  await button(page, 'Tra cứu vận đơn').click();
  await expect(page.getByText('Không mở được camera của thiết bị')).toBeVisible();
  await expect(button(page, 'Mở cài đặt')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Quét một mã')).toBeVisible();
});
