/*
 * Covers a driver's home in two situations: taking over a vehicle by its code and four photos, and
 * a start on which the answers about vehicle and trip come late. The first arranges the sandbox's
 * vehicles beforehand and reads the handover it recorded; the second holds requests back in the
 * browser.
 */
import { people } from '../sandbox/cast';
import { fakeCamera } from './camera';
import { button, expect, openLoggedIn, test } from './fixtures';

test('a driver without a vehicle takes one over, with a photo of each side', async ({ page, server }) => {
  const { vehicles, handovers } = server.sandbox.data.transport;
  // Without users on this vehicle the driver has none, and is offered to take one over.
  vehicles[0]!.users = [];
  const { license_plate, license_plate_short } = vehicles[7]!;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?in=Driver', 'driver');

  await button(page, 'Nhận xe').click();
  // The code holds more than the plate, which the app has to find in the text.
  await show(`Biển số xe: ${license_plate}\nLoại xe: tải`, 'QRCode');
  await button(page, 'Quét').click();
  await expect(page.getByText('Thông tin cơ bản')).toBeVisible();
  await button(page, 'Hoàn tất').click();

  for (const side of ['Trước xe', 'Sau xe', 'Bên trái xe', 'Bên phải xe']) {
    await button(page, side).click();
    await button(page, 'Chụp ảnh').click();
    await button(page, 'Chụp').click();
    await expect(button(page, `Xem ảnh ${side}`)).toBeVisible();
  }
  await button(page, 'Hoàn tất').click();
  await button(page, 'Đồng ý').click();

  await expect(button(page, 'Bàn giao xe')).toBeVisible();
  await expect(page.getByText(license_plate_short!)).toBeVisible();
  await expect.poll(() => handovers[0]!.imgs?.map(({ type }) => type)).toEqual([2, 2, 2, 2]);
  expect(handovers[0]!.to_user_id).toBe(people.driver.id);
});

test("a tile of the home stays under the thumb while the user's vehicle and trip arrive", async ({ page }) => {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  // Set before the page opens, so that no early request slips through. All of them wait for the
  // one promise, which `answer()` resolves.
  await page.route(/v1\/(transport|vehicle|drivers)/, (route) => answered.then(() => route.continue()));
  await openLoggedIn(page, '/?in=Driver', 'coordinator');
  const tile = button(page, 'Trực tuyến xe');
  await tile.waitFor();
  const before = await tile.boundingBox();

  answer();
  await button(page, 'Đồng ý').waitFor();
  // The whole box is compared, so neither a shift nor a change of size passes.
  expect(await tile.boundingBox()).toEqual(before);
  await button(page, 'Đồng ý').click();
  await expect(page.getByText(/^Bạn có chắc muốn nhận xe/)).toBeVisible();
});
