/*
 * Plays a storekeeper who books parcels in and out of a warehouse by hardware scanner, by camera
 * or with no device chosen. A hardware scanner is imitated by the keyboard, so much depends on the
 * field labelled 'Máy scan' holding the focus when a code arrives. Some tests run against the
 * sandbox's ordinary answers, while others replace the answer to one request to record, fail or
 * stall it. The helpers cover steps that several tests share, such as creating, completing and
 * reopening a code.
 */
import type { Page } from '@playwright/test';

import { opened } from '../sandbox/Scan/tour';
import { getListScannedWarehouse_QOV, insertItemScannedWarehouse_QOV } from '../src/api/courier/warehouseScans';
import { fakeCamera } from './camera';
import { button, enter, expect, openLoggedIn, test } from './fixtures';

/**
 * The expectation retries until an alert with this text is visible, so callers have to await it
 * before they go on.
 */
const said = (page: Page, text: string) => expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible();

async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('radio', { name: option }).click();
}

async function createAndOpen(page: Page) {
  await button(page, 'Tạo mã').click();
  await button(page, 'XNK ngay').click();
  await page.waitForURL('**/ImportWarehouseQOV');
}

/**
 * Expects the confirmation to be open already, and ends on the details of the code in the history.
 */
async function completeAndFind(page: Page, code: string) {
  await expect(page.getByText('Bạn có muốn hoàn tất toàn bộ túi kiện ?')).toBeVisible();
  await button(page, 'Đồng ý').click();
  // Two screens are left by going back. Waiting for each address first keeps the second step back
  // from starting before the first has arrived.
  for (const route of ['ItemCreateCodeWarehouseQOV', 'CreateCodeWareHouse']) {
    await page.waitForURL(`**/${route}`);
    await page.goBack();
  }
  await button(page, 'Lịch sử XNK').click();
  await button(page, `Chi tiết ${code}`).click();
}

test('a code is created, filled by a scanner, completed and found in the history', async ({ page, server }) => {
  await openLoggedIn(page, '/?in=Scan&open=HomeScan', 'storekeeper');
  await button(page, 'Chọn thiết bị scan').click();
  await page.getByRole('radio', { name: 'Máy Scan' }).click();
  await button(page, 'Tạo mã XNK').click();
  await button(page, 'Nhập kho không phát được').click();
  await pick(page, 'Đến kho', 'Kho Tân Bình');
  await createAndOpen(page);

  await page.getByPlaceholder('Quét mã').click({ trial: true }); // the form's loading layer has gone
  await expect(page.getByLabel('Máy scan')).toBeFocused();
  // One good code, the same again, and one that is not confirmed: each message is awaited before
  // the next code is typed.
  for (const [code, outcome] of [
    ['KV7000001', 'Quét đơn thành công !'],
    ['KV7000001', 'Chuỗi số không hợp lệ hoặc bị trùng lặp'],
    ['KV7000099', 'Đơn chưa được xác nhận'],
  ] as const) {
    await page.keyboard.type(`${code}\n`);
    await said(page, outcome);
  }
  // Two codes in one burst, with no wait for an answer in between.
  await page.keyboard.type('KV7000002\nKV7000005PK1\n');
  await button(page, 'Xem danh sách').click();
  await expect(page.getByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' })).toBeAttached();
  await expect(page.getByLabel('Máy scan')).toBeFocused();
  // The tap takes place on the list's text, and the next code is typed without touching the
  // scanner field again, so it arrives only if the focus is there.
  await page.getByText('Mã: KV7000002').click(); // whoever reads on with a finger scans what is missing
  await page.keyboard.type('KVSAI\n');
  await said(page, 'Đơn không tồn tại hoặc không nằm tại kho!');
  await page.keyboard.type('KV7000003\n');
  await expect(page.getByText('Mã: KV7000003')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('KV7000005 (2)')).toBeVisible();
  await button(page, 'Đồng ý').click();

  // Read only now, since the code was created during the test and is expected at the front. The
  // four entries fit KV7000001, KV7000002, KV7000005PK1 and KV7000003; the repeat and the refused
  // codes add none.
  await completeAndFind(page, server.sandbox.data.warehouse.codes[0]!.value);
  await expect(page.getByRole('tab', { name: 'Tất cả (4)' })).toBeVisible();
});

test('the same by camera, with a code of the partner for the bill', async ({ page, server }) => {
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?in=Scan&open=HomeScan', 'storekeeper');
  await button(page, 'Tạo mã XNK').click();
  await button(page, 'Xuất kho dịch vụ đối tác').click();
  await pick(page, 'Từ kho', 'Kho Tân Bình');
  await pick(page, 'Kho đối tác', 'Vận tải Sao Mai');
  await page.getByRole('checkbox', { name: 'Đính kèm vận đơn' }).click();
  await createAndOpen(page);

  await button(page, 'Quét').click();
  // The refused pair comes first, to show that the next bill can still be paired after it. Only
  // the second pair may count, hence the total of 1 in the history.
  for (const [bill, partnerCode, outcome] of [
    ['KV7000061', 'SM0061', 'Vận đơn đang ở kho KTD'],
    ['KV7000001', 'SM0001', 'Quét đơn thành công !'],
  ] as const) {
    await show(bill);
    await expect(page.getByPlaceholder('Nhập mã đối tác')).toBeVisible();
    await show(partnerCode);
    await said(page, outcome);
  }
  // The repeated bill is turned down by itself, with no partner code shown to the camera.
  await show('KV7000001');
  await said(page, 'Đơn này đã quét rồi !');
  await page.goBack();
  await button(page, 'Hoàn thành').click();

  await completeAndFind(page, server.sandbox.data.warehouse.codes[0]!.value);
  await expect(page.getByRole('tab', { name: 'Tất cả (1)' })).toBeVisible();
  await expect(page.getByText('Miêu tả: Mã đối tác SM0001')).toBeVisible();
});

/** Opens a code by its number, with a scanner at hand. */
async function openCode(page: Page, code: string) {
  await openLoggedIn(page, '/?in=Scan&open=SelectDevice', 'storekeeper');
  await page.getByRole('radio', { name: 'Máy Scan' }).click();
  await enter(page.getByPlaceholder('Nhập mã xuất nhập kho'), code);
  await page.getByPlaceholder('Quét mã').click({ trial: true }); // the home takes codes, too
  await expect(page.getByLabel('Máy scan')).toBeFocused();
}

test('a scanner that sends two Returns pairs each bill with its own partner code', async ({ page, server }) => {
  // Object.assign empties the sandbox's own record and returns that same object, so the poll below
  // sees what the app adds to it.
  const code = Object.assign(server.sandbox.data.warehouse.codes[3]!, { items: [] });
  await openCode(page, code.value);

  for (const n of [1, 2]) {
    // Each round has to start in the scanner field; otherwise the second bill could be typed where
    // a partner code belongs.
    await expect(page.getByLabel('Máy scan')).toBeFocused();
    // The first Return ends the bill, and the second must not use up the partner field, which has
    // to be focused and waiting afterwards.
    await page.keyboard.type(`KV700000${n}\n\n`);
    await expect(page.getByPlaceholder('Nhập mã đối tác')).toBeFocused();
    await page.getByText('Mã đối tác', { exact: true }).click(); // a thumb beside the field
    await page.keyboard.type(`SM000${n}\n\n`);
    await expect.poll(() => code.items.at(-1)).toMatchObject({ bill: `KV700000${n}`, partnerCode: `SM000${n}` });
  }
});

/** As fast as a scanner types. */
const scan = (page: Page, code: string) => Promise.all([...code, 'Enter'].map((key) => page.keyboard.press(key)));

/**
 * Leads straight to the import screen of a code, whose parameters travel as encoded JSON.
 */
const opening = (code: Parameters<typeof opened>[0]) =>
  `/?in=Scan&open=ImportWarehouseQOV&params=${encodeURIComponent(JSON.stringify(opened(code)))}`;

// With undefined no device is picked at all, and the scanner field must hold the focus all the
// same.
for (const device of ['Máy Scan', 'Điện thoại', undefined]) {
  test(`parcel after parcel goes in without a touch, whatever lies in front: ${device ?? 'no device chosen'}`, async ({
    page,
    server,
  }) => {
    const sent: string[] = [];
    // The comma expression notes the bill and then answers with success, so `sent` keeps the order
    // in which requests arrive.
    server.sandbox.answer(insertItemScannedWarehouse_QOV, ({ Bill }) => (sent.push(Bill), { ReturnCode: '200' }));
    await openLoggedIn(page, '/?in=Scan&open=SelectDevice', 'storekeeper');
    if (device) await page.getByRole('radio', { name: device }).click();
    await page.goto(opening(server.sandbox.data.warehouse.codes[0]!));
    await expect(page.getByLabel('Máy scan')).toBeFocused();
    // Fifteen bills, from KV7000100 to KV7000114. They are scanned without waiting for answers,
    // and the exact comparison fails if one is lost, doubled or out of order.
    const bills = Array.from({ length: 15 }, (_, n) => `KV${7000100 + n}`);
    for (const bill of bills) await scan(page, bill);
    await expect.poll(() => sent).toEqual(bills);
    if (device === 'Máy Scan') await button(page, 'Xem danh sách').click();
    await button(page, 'Hoàn thành').click();
    // Either dialog may follow. The next bill is scanned while it is open and must still be sent,
    // even though Escape comes right after it.
    await page.getByText('Thiếu tem kiện').or(page.getByText('Bạn có muốn hoàn tất')).waitFor();
    await scan(page, 'KV7000200');
    await page.keyboard.press('Escape');
    await expect.poll(() => sent.at(-1)).toBe('KV7000200');
  });
}

test('once stamps are printed, the next bill that is scanned gets its own', async ({ page }) => {
  await openLoggedIn(page, '/?in=Scan&open=StampPrinting', 'storekeeper');
  await expect(page.getByLabel('Máy scan')).toBeFocused();
  await scan(page, 'KV1002008');
  await expect(page.getByPlaceholder('Nhập mã kiện')).toHaveValue('DO5002008');
  await page.getByLabel('Từ kiện số:').fill('1');
  await page.getByLabel('Đến kiện số:').fill('2');
  await button(page, 'In tem kiện').click();
  await button(page, /DEV-PRINTER/).click();
  await page.getByRole('img', { name: /KV1002008PK2/ }).waitFor();
  // Neither the range nor the printer is chosen again, yet stamp PK2 of the new bill is expected:
  // both must survive from the first print.
  await scan(page, 'KV1002009');
  await expect(page.getByPlaceholder('Nhập mã kiện')).toHaveValue('DO5002009');
  await button(page, 'In tem kiện').click();
  await page.getByRole('img', { name: /KV1002009PK2/ }).waitFor();
});

test('a touch of the codes that have got no answer leaves the cursor to the scanner', async ({ page, server }) => {
  const code = server.sandbox.data.warehouse.codes[0]!;
  // A 504 leaves the bill without a recorded result, which is what puts it into the count of codes
  // still open.
  server.sandbox.answer(insertItemScannedWarehouse_QOV, () => new Response('', { status: 504 }));
  await openCode(page, code.value);
  await page.keyboard.type('KV7000001\n');
  await page.getByText('Còn 1 mã chưa ghi nhận').click();
  await expect(page.getByLabel('Máy scan')).toBeFocused();
});

test('what is scanned while the list loads goes in at once, also after a touch of the list', async ({
  page,
  server,
}) => {
  const code = server.sandbox.data.warehouse.codes[0]!;
  await openLoggedIn(page, '/?in=Scan&open=SelectDevice', 'storekeeper');
  await page.getByRole('radio', { name: 'Máy Scan' }).click();
  await page.goto(opening(code));
  await button(page, 'Xem danh sách').click();
  const row = page.getByText(`Mã: ${code.items[0]!.bill}`);
  // The row has to be there before it can be tapped, so the first list has loaded before its
  // answer is replaced below.
  await row.click();
  await expect(page.getByLabel('Máy scan')).toBeFocused();

  const sent: string[] = [];
  server.sandbox.answer(insertItemScannedWarehouse_QOV, ({ Bill }) => (sent.push(Bill), { ReturnCode: '200' }));
  let isAsked = false;
  // This promise never settles, so the list goes on loading to the end of the test. The flag tells
  // when the app has asked for it.
  server.sandbox.answer(getListScannedWarehouse_QOV, () => ((isAsked = true), new Promise(() => {})));
  await page.keyboard.type('KV7000001\n');
  await expect.poll(() => isAsked).toBe(true);
  // The tap falls in the time of loading, and the second bill must be sent although the list never
  // answers.
  await row.click();
  await page.keyboard.type('KV7000002\n');
  await expect.poll(() => sent).toEqual(['KV7000001', 'KV7000002']);
});
