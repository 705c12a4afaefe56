/*
 * Drives the app in a browser to check where a key, a tap or the browser's Back ends up when a
 * dialog, a loading layer or a message lies over a screen. The tests start from a gallery page or
 * as a logged-in user, bring up the layer, send raw input and then look at both the layer and what
 * lies beneath it. Where timing matters, the sandbox server either holds an answer until the test
 * releases it or replies with a fixed message.
 */
import type { Locator } from '@playwright/test';

import { scanPinkBillQR } from '../src/api/courier/deliveries';
import { button, enter, expect, openLoggedIn, reopen, test } from './fixtures';

/**
 * The JSON has to be encoded, as its braces and quotes would not survive as they are in a query
 * string.
 */
const gallery = `/?open=Gallery&params=${encodeURIComponent('{"section":"Sheets"}')}`;

test('Escape closes a page while its search field has the cursor', async ({ page }) => {
  await page.goto(gallery);
  await page.getByRole('button', { name: 'ModalWithSearch' }).click();
  await expect(page.getByLabel('Tìm kiếm..')).toBeFocused();
  // Raw keys go to whatever has the focus, so the check above must pass first; Escape then starts
  // from inside the field too.
  await page.keyboard.type('Sai');
  await expect(page.getByRole('button', { name: 'Sai địa chỉ' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test("the browser's Back closes a sheet and leaves its screen standing", async ({ page }) => {
  await openLoggedIn(page);
  await button(page, 'Trả nhiều vận đơn').click();
  await page.getByPlaceholder('Nhập tên người nhận').fill('Lan');
  await button(page, 'Chọn từ danh sách trả hàng').click();
  await expect(page.getByRole('dialog')).toBeVisible();

  // What the browser's own Back button does. `page.goBack` would wait for another page.
  const devTools = await page.context().newCDPSession(page);
  // The history comes over the DevTools protocol, which Playwright offers for Chromium alone. With
  // currentIndex 2, the entry to go to is entries[1]; there has to be one before the current.
  const { entries, currentIndex } = await devTools.send('Page.getNavigationHistory');
  await devTools.send('Page.navigateToHistoryEntry', { entryId: entries[currentIndex - 1]!.id });
  await expect(page.getByRole('dialog')).toBeHidden();
  // The typed name would be gone if Back had left the screen or loaded it anew.
  await expect(page.getByPlaceholder('Nhập tên người nhận')).toHaveValue('Lan');
});

test('codes that are scanned while one is checked are taken afterwards, and the loading layer takes other keys', async ({
  page,
  server,
}) => {
  const asked: string[] = [];
  let answer = () => {};
  server.sandbox.answer(scanPinkBillQR, async ({ Bill }) => {
    asked.push(Bill);
    // Holds the request until the test calls `answer`, which belongs to the latest request.
    // Calling it again before the next code shows up in `asked` would release nothing, hence the
    // polls between the calls.
    await new Promise<void>((resolve) => (answer = resolve));
    return { ReturnCode: '1', ReturnMessage: 'Không thấy' };
  });
  await openLoggedIn(page, '/?open=TransportMultiBill');
  await enter(page.getByPlaceholder('Nhập mã DO hoặc phiếu gửi'), 'B1');
  const loading = () => page.getByRole('progressbar', { name: 'Đang tải' });
  await loading().click(); // in haste
  // Two whole codes and the start of a third arrive while B1 is unanswered. B2 and B3 must wait
  // their turn, and the last B, joined by the 4 below, becomes B4 once Enter is pressed.
  for (const key of ['B', '2', 'Enter', 'B', '3', 'Enter', 'B']) await page.keyboard.press(key);
  expect(asked).toEqual(['B1']);
  answer();
  await expect.poll(() => asked).toEqual(['B1', 'B2']);
  await page.keyboard.press('4');
  answer();
  await expect.poll(() => asked).toEqual(['B1', 'B2', 'B3']);
  answer();
  await loading().waitFor({ state: 'hidden' });
  await page.keyboard.press('Enter');
  await expect.poll(() => asked).toEqual(['B1', 'B2', 'B3', 'B4']);

  page = await reopen(page, '/?open=TransportMultiBill');
  const receiver = page.getByPlaceholder('Nhập tên người nhận');
  await enter(page.getByPlaceholder('Nhập mã DO hoặc phiếu gửi'), 'B1');
  await loading().waitFor();
  // Focus is set by script, since the layer would catch a click. B1 is never answered here, so the
  // layer stays and the letters must not reach the field.
  await receiver.focus();
  await page.keyboard.type('An');
  await expect(receiver).toHaveValue('');
});

test('a touch on a message ends it, and reaches what lies beneath', async ({ page, server }) => {
  server.sandbox.reply(scanPinkBillQR, { ReturnCode: '1', ReturnMessage: 'Không thấy' });
  await openLoggedIn(page, '/?open=TransportMultiBill');
  const field = page.getByPlaceholder('Nhập mã DO hoặc phiếu gửi');
  await enter(field, 'B1');
  await page.getByRole('alert').waitFor();
  // Without this the field might still have the focus from typing, and the check after the tap
  // would prove nothing.
  await field.blur();
  const place = (await page.getByRole('alert').boundingBox())!;
  const box = (await field.boundingBox())!;
  // The middle of the field, where the tap goes, must lie above the lower edge of the message, or
  // the tap would miss the message.
  expect(box.y + box.height / 2).toBeLessThan(place.y + place.height);
  await field.tap();
  await expect(field).toBeFocused();
  await expect(page.getByRole('alert')).toBeHidden({ timeout: 1000 });
});

test('a double tap neither picks from a list that it opens nor presses what lies beneath one that it closes', async ({
  page,
}) => {
  await openLoggedIn(page, '/?open=ReportBill&params={"nobill":true,"type":"02"}');
  const tapTwice = async (at: Locator) => {
    // The place is measured once and both taps go there unchecked, so the second hits whatever the
    // first has brought up or uncovered.
    const { x, y, width, height } = (await at.boundingBox())!;
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  };
  const reason = page.getByRole('combobox').filter({ visible: true }).first();
  await reason.click({ trial: true });
  await tapTwice(reason);
  // This also needs the list to be still open, which it would not be if the second tap had picked
  // a reason.
  await page.getByRole('dialog').getByRole('radio').last().click({ trial: true }); // it has come to rest
  await tapTwice(page.locator('[role="button"]', { hasText: 'Xác nhận' })); // a reason lies there now
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('alert')).toBeHidden();
});
