import type { Locator, Page } from '@playwright/test';
import { setTimeout as pause } from 'node:timers/promises';

import type { Sandbox } from '../sandbox';
import { rejectOrPendingTicket } from '../src/api/tickets/tickets';
import { button, expect, openLoggedIn, test } from './fixtures';

/** Somebody who does not believe that the first tap has counted. */
async function tapInHaste(page: Page, on: Locator, taps = 7) {
  await on.click({ trial: true }); // it has come to rest
  const { x, y, width, height } = (await on.boundingBox())!;
  for (let tap = 0; tap < taps; tap++) {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await pause(500);
  }
}

/** From now on each answer takes so long. */
function slowDown({ sandbox }: { sandbox: Sandbox }) {
  const { fetch } = sandbox;
  sandbox.fetch = (request) => pause(800).then(() => fetch(request));
}

async function addPhoto(page: Page) {
  await button(page, 'Thêm ảnh').click();
  const library = page.waitForEvent('filechooser');
  await button(page, 'Chọn ảnh').click();
  await (await library).setFiles('src/assets/app/icon.png');
}

type Place = {
  what: string;
  at: string;
  before?: (page: Page) => Promise<unknown>;
  on: (page: Page) => Locator;
  /** How often it has happened. */
  count: (data: Sandbox['data']) => number;
  times: number;
};

const places: Place[] = [
  {
    what: 'confirms one load report, not the next ones too',
    at: 'in=Driver&open=IncurredTransportTrips',
    on: (page) => button(page, 'Xác nhận').first(),
    count: ({ transport }) => transport.incurredLoads.filter(({ status }) => status === 'C').length,
    times: 1,
  },
  {
    what: 'reports a problem, and does not end it',
    at: 'in=Driver&open=DetailTrip&params={"id":5}',
    async before(page) {
      await button(page, 'Sự cố').click();
      await page.getByRole('combobox', { name: 'Loại sự cố' }).click();
      await page.getByRole('radio', { name: 'Nổ lốp' }).click();
      await addPhoto(page);
      await expect(button(page, 'Xem ảnh 1')).toBeVisible();
    },
    on: (page) => button(page, 'Bắt đầu'),
    count: ({ transport }) =>
      transport.trips.find(({ id }) => id === 5)!.problem!.filter(({ status }) => status !== 'C').length,
    times: 1,
  },
  {
    what: 'finds a vehicle, and does not take it unread',
    at: 'in=Driver&open=AddVehicle&params={"user_id":1}',
    before: (page) => page.getByPlaceholder('Nhập BSX hoặc quét QR').fill('51C20457'),
    on: (page) => button(page, 'Hoàn tất'),
    count: ({ transport }) => transport.handovers.length,
    times: 0,
  },
  {
    what: 'finds a colleague, and does not send a statement unread',
    at: 'in=QOV&open=ListBill',
    async before(page) {
      await button(page, 'Chuyển bảng kê').first().click();
      await page.getByRole('textbox', { name: 'Mã nhân viên' }).fill('NV0124');
    },
    on: (page) => button(page, 'Chuyển bảng kê').last(),
    count: ({ courier }) => courier.statements.filter(({ receiver }) => receiver === 'NV0124').length,
    times: 0,
  },
];

for (const { what, at, before, on, count, times } of places) {
  test(`whoever taps on ${what}`, async ({ page, server }) => {
    await openLoggedIn(page, `/?${at}`);
    await before?.(page);
    const first = count(server.sandbox.data);
    slowDown(server);
    await tapInHaste(page, on(page));
    expect(count(server.sandbox.data) - first).toBe(times);
  });
}

test('a double tap on the cross of a photo removes no other', async ({ page }) => {
  await openLoggedIn(page, '/?in=Driver&open=DetailTrip&params={"id":5}');
  await button(page, 'Sự cố').click();
  for (const photo of [1, 2, 3]) {
    await addPhoto(page);
    await expect(button(page, `Xoá ảnh ${photo}`)).toBeVisible();
  }
  await tapInHaste(page, button(page, 'Xoá ảnh 1'), 2);
  await expect(button(page, 'Xoá ảnh 2')).toBeVisible();
  await expect(button(page, 'Xoá ảnh 3')).toBeHidden();
});

test('a tap that ends a message leaves the sheet beneath open, with what was typed', async ({ page, server }) => {
  server.sandbox.reply(rejectOrPendingTicket, { success: false, message: 'Phiếu đang được xử lý' });
  await openLoggedIn(page, '/?in=Ticket&open=DetailedTicket&params={"id":1001,"monitorType":2}');
  await button(page, 'Từ chối').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').fill('Thiếu hoá đơn');
  await sheet.getByRole('button', { name: 'Từ chối' }).click();
  const message = page.getByRole('alert');
  await (await message.elementHandle())!.waitForElementState('stable'); // it drops in
  const { x, y, width, height } = (await message.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await expect(message).toBeHidden({ timeout: 3000 }); // by itself it stays for five seconds
  await expect(sheet.getByRole('textbox')).toHaveValue('Thiếu hoá đơn');
});
