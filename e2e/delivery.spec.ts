/*
 * Takes bills from the courier's screens to the server, with the photos that belong to them: a
 * plain delivery, one whose request fails before a restart, and one of several bills of which one
 * is refused. The tests change and read the sandbox's data directly, so the page and the server
 * are checked against each other. Photos are polled for, because they may arrive after the page
 * has reported success.
 */
import { fakeCamera } from './camera';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

test('a bill goes from the worklist to its receiver, with a photo of the signed copy', async ({ page, server }) => {
  const { bills, deliveries, photos } = server.sandbox.data.courier;
  const [bill] = bills;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?open=LisBillDelivery');
  await expect(page.getByText('5/46')).toBeVisible();
  await button(page, `Vận đơn ${bill!.code}`).click();
  await button(page, 'Trả hàng').click();
  await expect(page.getByText('Cần thu:')).toBeVisible();
  await button(page, 'Lấy tên trên vận đơn').click();

  await button(page, 'Chụp ảnh').click();
  // A code of another bill comes first and must be turned down; then the right one is shown,
  // before the photo is taken.
  await show('KV9999999');
  await expect(page.getByText('Không đúng mã vận đơn đã quét')).toBeVisible();
  await show(bill!.code);
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  await button(page, 'Xác nhận').click();

  await expect(page.getByText('Xác nhận giao hàng thành công')).toBeVisible();
  // One more than the 5 of 46 at the start.
  await expect(page.getByText('6/46')).toBeVisible();
  await expect(button(page, `Vận đơn ${bill!.code}`)).toBeHidden();
  expect(deliveries).toMatchObject([{ bill: bill!.doCode, receiverName: bill!.receiver.name }]);
  await expect.poll(() => photos.map(({ bills }) => bills)).toEqual([[bill!.doCode]]);
  expect(photos[0]!.file.size).toBeGreaterThan(1000);
});

test('a delivery that broke off has its photo back after a restart', async ({ page, server }) => {
  const { bills, photos } = server.sandbox.data.courier;
  const { code } = bills[0]!;
  await openLoggedIn(page, `/?open=PinkBillIndex&params={"databill":{"docode":"${code}"}}`);
  await button(page, 'Lấy tên trên vận đơn').click();
  // The wait begins before the click and is not awaited yet, since the chooser may open during the
  // click and a later listener would miss it.
  const library = page.waitForEvent('filechooser');
  await button(page, 'Chọn ảnh').click();
  await (await library).setFiles('src/assets/app/icon.png');
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  // The request is cut off in the browser, so the server never hears of this delivery and the
  // photo has to wait with its bill.
  await page.route('**/postPinkBill', (route) => route.abort());
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible();

  page = await reopen(page, '/'); // the line is back
  await button(page, `Còn 1 ảnh chưa gửi: ${code}`).click();
  await button(page, 'Mở vận đơn').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  await button(page, 'Lấy tên trên vận đơn').click();
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Xác nhận giao hàng thành công')).toBeVisible();
  await expect.poll(() => photos.map((photo) => photo.bills)).toEqual([[code]]);
  await expect(page.getByText(/ảnh chưa gửi/)).toBeHidden();
});

test('of several bills one is refused, and stays for another try', async ({ page, server }) => {
  const { bills, photos } = server.sandbox.data.courier;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?open=TransportMultiBill');
  const codes = bills.slice(0, 3).map(({ code }) => code);
  for (const code of codes) {
    await show(code);
    await button(page, 'Quét').click();
    // Each code must be in the list before the next one is shown, or the camera's picture would
    // change before it was read.
    await expect(button(page, `Xoá ${code}`)).toBeVisible();
  }
  await page.getByLabel('Tên người nhận').fill('Lễ tân');
  await button(page, 'Chụp ảnh').last().click();
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();

  // The server loses the second bill while the page still lists it, so `codes[1]` is refused and
  // the other two go through.
  bills.splice(1, 1); // cancelled meanwhile
  await button(page, 'Xác nhận').click();
  await button(page, 'Đồng ý').click();
  await expect(page.getByText('Lỗi: Không tìm thấy vận đơn')).toBeVisible();
  await expect(button(page, `Xoá ${codes[1]}`)).toBeVisible();
  await expect(button(page, `Xoá ${codes[0]}`)).toBeHidden();
  // One photo stands for both accepted bills. Their order does not matter, hence the sorting, but
  // the expected codes must then be in ascending order themselves.
  await expect.poll(() => photos.map((photo) => photo.bills.toSorted())).toEqual([[codes[0], codes[2]]]);
});
