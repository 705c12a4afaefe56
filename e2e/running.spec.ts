/*
 * Drives trips as a driver would, stop by stop: arriving, scanning, entering odometer and seal,
 * taking photos and leaving. A regular trip adds a problem on the way and costs at the end, an
 * inner trip adds photos and a restart of the app, and two tests use a small screen to see that
 * buttons and missing fields come into view. Progress is read from the screen, and the stored
 * stops and uploads from the sandbox. The steps depend on their order, as a stop must be left
 * before the next is entered.
 */
import type { Page } from '@playwright/test';

import { fakeCamera } from './camera';
import { button, enter, expect, openLoggedIn, reopen, test } from './fixtures';

/**
 * Stops can show buttons of the same name, and the ones that cannot be used are disabled; the
 * first enabled one belongs to the current stop.
 */
const offered = (page: Page, name: string) => page.getByRole('button', { name, exact: true, disabled: false }).first();

async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('radio', { name: option }).click();
}

/**
 * Opens the camera from the given tile and takes one picture. It does not wait for the result, so
 * callers check for it where it matters.
 */
async function photograph(page: Page, tile: string) {
  await button(page, tile).click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
}

async function agree(page: Page) {
  await button(page, 'Hoàn tất').click();
  await button(page, 'Đồng ý').click();
}

test('a driver runs a regular trip to its end, with a problem on the way, and enters its costs', async ({
  page,
  server,
}) => {
  const { trips, tripUploads, tripCosts } = server.sandbox.data.transport;
  const trip = trips.find(({ id }) => id === 1)!;
  await fakeCamera(page);
  await openLoggedIn(page, '/?in=Driver', 'driver');
  await page.getByText(trip.transport_trip_code!).click();

  // Handles one stop from arrival to departure. The scan code is built from the stop's number:
  // stop 1 gives 801011 and stop 2 gives 801021. The final count, such as '1 / 3 Trạm', confirms
  // that the app has moved on before the next call.
  async function callAt(stop: number, seal: string) {
    await offered(page, 'Vào trạm').click();
    await offered(page, 'Quét mã XNK').click();
    await enter(page.getByPlaceholder('Nhập mã xuất/nhập kho'), `8010${stop}1`);
    await expect(button(page, `Xoá 8010${stop}1`)).toBeVisible();
    await agree(page);
    await offered(page, 'Rời trạm').click();
    // The odometer is filled in by the app, perhaps with a delay; confirming earlier could send it
    // empty.
    await expect(page.getByRole('textbox', { name: 'Số ODO' })).not.toHaveValue('');
    await page.getByRole('textbox', { name: 'Số SEAL' }).fill(seal);
    await agree(page);
    await expect(page.getByText(`${stop} / 3 Trạm`)).toBeVisible();
  }

  await callAt(1, '700101');

  await button(page, 'Sự cố').click();
  await pick(page, 'Loại sự cố', 'Nổ lốp');
  await photograph(page, 'Thêm ảnh');
  await expect(button(page, 'Xem ảnh 1')).toBeVisible();
  await button(page, 'Bắt đầu').click();
  // A trip cannot be ended while a problem is open, so the problem is closed before the next stop.
  await expect(button(page, 'Kết thúc chuyến')).toBeDisabled();
  await button(page, 'Kết thúc sự cố').click();

  await callAt(2, '700102');
  await button(page, 'Kết thúc chuyến').click();
  await expect(page.getByText('Đúng giờ')).toBeVisible();
  expect(trip).toMatchObject({ status: 'F', problem: [{ status: 'C', problem: 'Nổ lốp' }] });
  // The last stop is ended with the trip rather than through callAt, so it has neither a seal nor
  // an export code.
  expect(trip.details.map((stop) => stop.seal_number)).toEqual(['700101', '700102', undefined]);
  expect(trip.details.map((stop) => stop.exports?.length)).toEqual([1, 1, 0]);
  expect(trip.details[2]!.import_total_weight).toBe(205.8);
  // Photos are sent apart from the trip's own data, so their arrival is polled.
  await expect.poll(() => tripUploads.map((one) => one.object_type)).toContain('TRANSPORT_TRIP_PROBLEM_0');

  // The office completes the trip.
  trip.status = 'C';
  await page.getByText('Xem chi tiết').click();
  await expect(page.getByText('Xem DS điểm trả').first()).toBeVisible();
  await button(page, 'Quay lại').click();

  await button(page, 'Chi phí CX').click();
  await button(page, 'Thêm').click();
  await pick(page, 'Loại phí', 'Phí đường bộ');
  await pick(page, 'Nhóm phí', 'Phí cao tốc');
  await page.getByRole('textbox', { name: 'Chi phí bao gồm VAT (Vnđ)' }).fill('98000');
  await button(page, 'Hoàn tất').click();
  await expect.poll(() => tripCosts.statements[1]).toEqual({ costs_incurred: 98_000 });
});

test('on a small phone the buttons of the current stop are in sight, stop after stop', async ({ page, server }) => {
  const trip = server.sandbox.data.transport.trips.find(({ id }) => id === 2)!;
  // The first stop is marked as already entered and left, so the trip opens at its second stop,
  // further down the screen.
  Object.assign(trip.details[0]!, { checkin_time: trip.start_at, checkout_time: trip.start_at });
  await page.setViewportSize({ width: 360, height: 640 });
  await openLoggedIn(page, '/?in=Driver&open=TripInnerList', 'driver');
  await page.getByText(trip.transport_trip_code!).click();

  for (const step of ['Vào trạm', 'Rời trạm']) {
    // Nearly the whole button must be in view without the test scrolling. The small tolerance
    // allows for fractions of a pixel.
    await expect(offered(page, step)).toBeInViewport({ ratio: 0.99 });
    await offered(page, step).click();
  }
  await button(page, 'Đồng ý').click();
  await expect(button(page, 'Kết thúc chuyến')).toBeInViewport({ ratio: 0.99 });
});

test('a driver runs an inner trip, with photos at its first stop and its last', async ({ page, server }) => {
  const { trips, tripUploads } = server.sandbox.data.transport;
  const trip = trips.find(({ id }) => id === 2)!;
  await fakeCamera(page);
  await openLoggedIn(page, '/?in=Driver&open=TripInnerList', 'driver');
  await page.getByText(trip.transport_trip_code!).click();

  // Takes a photo for each given tile, waits until it is shown, and confirms once the odometer has
  // been filled in.
  async function record(...tiles: string[]) {
    for (const tile of tiles) {
      await photograph(page, tile);
      await expect(button(page, `Xem ảnh ${tile}`)).toBeVisible();
    }
    await expect(page.getByRole('textbox', { name: 'Số ODO' })).not.toHaveValue('');
    await agree(page);
  }

  await offered(page, 'Vào trạm').click();
  await button(page, 'Rời trạm').click();
  await page.getByRole('textbox', { name: 'Số SEAL' }).fill('555');
  await record('Hình ảnh ODO', 'Hình ảnh SEAL');
  await expect(page.getByText('1 / 3 Trạm')).toBeVisible();

  await offered(page, 'Vào trạm').click();
  // Odometer and photo are entered before departure here, so they are kept on the phone and sent
  // on leaving.
  await button(page, 'Cập nhật ODO và SEAL').click();
  await photograph(page, 'Hình ảnh ODO');
  // A function rather than a stored locator: a locator stays bound to its page, and page is
  // replaced by the restart just below.
  const kept = () => page.getByText('Đã nhập, sẽ gửi khi rời trạm: 1 ảnh');
  await expect(kept()).toBeAttached();
  page = await reopen(page, '/?in=Driver&open=DetailTripInner&params={"id":2}'); // the phone has ended the app meanwhile
  await expect(kept()).toBeVisible();
  await button(page, 'Rời trạm').click();
  await button(page, 'Đồng ý').click();
  await expect(page.getByText('2 / 3 Trạm')).toBeVisible();

  await button(page, 'Kết thúc chuyến').click();
  await record('Hình ảnh ODO');
  await expect(page.getByText('3 / 3 Trạm')).toBeVisible();

  expect(trip.status).toBe('F');
  // The seal was typed once, at the first stop, and is carried over to the two that follow.
  expect(trip.details.map((stop) => Number(stop.seal_number))).toEqual([555, 555, 555]);
  const photos = () => tripUploads.filter((one) => one.object_type).map((one) => `${one.id} ${one.object_type}`);
  // Uploads may finish in any order, so they are sorted before comparing. The entry for 202 is the
  // photo taken before the restart, which shows that it was kept and sent.
  await expect
    .poll(() => photos().sort())
    .toEqual([
      ...['201 CHECK_OUT_ODO_NUMBER', '201 CHECK_OUT_SEAL_NUMBER'],
      ...['202 CHECK_OUT_ODO_NUMBER', '203 CHECK_OUT_ODO_NUMBER'],
    ]);
});

test('on a small phone a sheet shows what is missing in it, also at the second try', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openLoggedIn(page, '/?open=DetailTrip&params={"id":5}', 'driver');
  await button(page, 'Thêm điểm dừng').click();
  await page.getByText('Khách hàng').last().click();
  // Saving reports one missing field at a time: the first try must bring the name into view, and
  // once that is filled, the second must bring up the phone number. The same digits serve for
  // both, as the name just has to be filled.
  for (const missing of ['Tên khách hàng', 'Số điện thoại']) {
    await button(page, 'Lưu').click();
    const field = page.getByRole('textbox', { name: missing });
    await expect(field).toBeInViewport({ ratio: 1 });
    await field.fill('0901234567');
  }
});
