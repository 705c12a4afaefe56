/*
 * Checks the courier's list of bills to deliver: its progress count, its search by typed code and
 * its search by camera. Each test logs in afresh and compares the screen with the sandbox's bills,
 * which it may change or whose answers it may hold back.
 */
import type { Page } from '@playwright/test';

import { fetchPinlBillNew } from '../src/api/courier/deliveries';
import { fakeCamera } from './camera';
import { button, enter, expect, openLoggedIn, test } from './fixtures';

const search = (page: Page) => page.getByPlaceholder('Nhập mã vận đơn').filter({ visible: true });

const worklist = '/?open=LisBillDelivery';

test('from the home to the bills of a receiver, and back to what is left', async ({ page, server }) => {
  const { bills } = server.sandbox.data.courier;
  const [bill] = bills;
  await openLoggedIn(page);
  await button(page, 'DS vận đơn trả hàng').first().click();
  await expect(page.getByText('5/46')).toBeVisible();

  await button(page, `Chọn ${bill!.receiver.name}`).click();
  await button(page, new RegExp(bill!.doCode)).click();
  await expect(button(page, 'Trả hàng')).toBeVisible();

  // Marks the bill as delivered directly in the sandbox, behind the app's back. The list must
  // therefore ask again on return, moving from 5/46 to 6/46 and dropping the bill.
  bill!.deliveredAt = Date.now();
  await page.keyboard.press('Escape');
  await page.goBack();
  await expect(page.getByText('6/46')).toBeVisible();
  await expect(button(page, `Vận đơn ${bill!.code}`)).toBeHidden();
});

test('a code that is typed while the one before is looked for mixes nothing up', async ({ page, server }) => {
  await openLoggedIn(page, worklist);
  await expect(page.getByText('5/46')).toBeVisible();

  let answer = () => {};
  // The executor runs at once, so `answer` already releases the search when it is called below.
  const answered = new Promise<void>((resolve) => (answer = resolve));
  server.sandbox.answer(fetchPinlBillNew, async ({ mabill = '' }) => {
    await answered;
    return { success: true, data: [{ sobill: mabill, docode: mabill }] };
  });
  await enter(search(page), 'KV1');
  await page.getByRole('progressbar', { name: 'Đang tải' }).waitFor();
  // Typed while the search for KV1 hangs. The exact match afterwards would fail on a mixture such
  // as KV1KV2.
  await page.keyboard.type('KV2\n');

  answer();
  await expect(button(page, 'Vận đơn KV1')).toBeVisible();
  await expect(page.getByText('Tìm kiếm với mã: KV1', { exact: true })).toBeVisible();
});

test('a scanned bill stands alone until its code is taken away', async ({ page, server }) => {
  const [, bill] = server.sandbox.data.courier.bills;
  const show = await fakeCamera(page);
  await openLoggedIn(page, worklist);
  await search(page).click();
  await button(page, 'Quét').click();
  await show(bill!.code);
  await expect(page.getByText(`Tìm kiếm với mã: ${bill!.code}`)).toBeVisible();
  await search(page).blur();
  await expect(button(page, /^Vận đơn/)).toHaveCount(1);

  await button(page, 'Xoá').click();
  // Clearing the code must bring back the list, so the single bill no longer stands alone.
  await expect(button(page, /^Vận đơn/)).not.toHaveCount(1);
});
