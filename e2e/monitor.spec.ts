/*
 * Runs the same map journey once for each of two tracking partners: a vehicle is found through the
 * filter, its details and its last 24 hours are opened, and the map is then dragged and zoomed.
 * The hosts of the page's web requests are gathered throughout, to show at the end that nothing
 * but the test server was asked.
 */
import type { Page } from '@playwright/test';

import { button, expect, openLoggedIn, test } from './fixtures';

async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
}

// The index ties a partner to its vehicle in the sandbox: EUP uses vehicles[0] and DSS uses
// vehicles[1], so the order of those entries matters.
for (const [index, partner] of ['EUP', 'DSS'].entries()) {
  test(`a fleet manager finds a vehicle of ${partner} on the map and draws its day`, async ({ page, server }) => {
    const plate = server.sandbox.data.transport.vehicles[index]!.license_plate_short!;
    const hosts = new Set<string>();
    // Registered before the app opens, so its first requests are counted too. Addresses that do
    // not start with http, such as data and blob ones, have no host to compare.
    page.on('request', (request) => request.url().startsWith('http') && hosts.add(new URL(request.url()).host));
    await openLoggedIn(page, '/?in=Driver', 'fleetManager');
    await page.getByText('Trực tuyến xe').click();

    await button(page, 'Lọc').click();
    await pick(page, 'Đối tác', partner);
    await pick(page, 'Biển số xe', plate);
    await button(page, 'Hoàn tất').click();
    const marker = button(page, `Xe ${plate}`);
    await expect(marker).toHaveText(plate);
    await marker.click();

    await expect(page.getByRole('dialog', { name: 'Chi tiết vị trí xe' })).toContainText('CX25');
    await button(page, 'Lịch sử hành trình').click();
    await pick(page, 'Khoảng thời gian', '24 giờ');
    await button(page, 'Hoàn tất').click();
    // A sheet covered by another may be hidden from the accessibility tree, so hidden ones are
    // included to keep the count right.
    const sheets = page.getByRole('dialog', { includeHidden: true });
    await expect(sheets.last()).toContainText(/\d\d:\d\d:\d\d/);
    // Two sheets are open. They are closed from the top, and the count must fall to 1 and then to
    // 0.
    for (const left of [1, 0]) {
      await sheets.last().getByRole('button', { name: 'Quay lại' }).click();
      await expect(sheets).toHaveCount(left);
    }

    // The map is pulled until the vehicle is in its middle, and then zoomed.
    const map = page.getByTestId('map');
    const [from, ground] = [(await marker.boundingBox())!, (await map.boundingBox())!];
    const middle = (box: typeof from) => [box.x + box.width / 2, box.y + box.height / 2] as const;
    await page.mouse.move(...middle(from));
    await page.mouse.down();
    // The move is split into five steps, so the map receives a run of move events as in a real
    // drag.
    await page.mouse.move(...middle(ground), { steps: 5 });
    // Checked while the button is still held: the marker must have risen by more than 50 pixels
    // from where it began.
    await expect.poll(async () => (await marker.boundingBox())!.y).toBeLessThan(from.y - 50);
    await page.mouse.up();

    const line = map.locator('path[stroke="#52C41A"]');
    await expect(line).toBeAttached();
    await expect(map.getByRole('img', { name: 'Điểm bắt đầu' })).toBeAttached();
    const scale = map.locator('.leaflet-control-scale-line');
    const before = await scale.innerText();
    for (let step = 0; step < 4; step++) await button(page, 'Phóng to').click();
    // The scale bar's text depends on the zoom, so a changed text proves that the presses took
    // effect.
    await expect(scale).not.toHaveText(before);
    expect([...hosts]).toEqual([new URL(server.url).host]);
  });
}
