import type { Locator, Page } from '@playwright/test';

import { expect } from './fixtures';

const topOf = async (row: Locator) => (await row.boundingBox())!.y;

/** Drags by the handle at the row's right end. Rows slide to their places, so every step waits for them. */
export async function dragAbove(page: Page, row: Locator, other: Locator) {
  await other.hover(); // ends once it stands still
  await row.hover();
  const [from, to] = [await topOf(row), await topOf(other)];
  const { width } = (await row.boundingBox())!;
  const handle = page.viewportSize()!.width - 40;

  await page.mouse.move(handle, from + 20);
  await page.mouse.down();
  await expect.poll(async () => (await row.boundingBox())!.width, 'the row is lifted').toBeGreaterThan(width);
  await page.mouse.move(handle, to, { steps: 15 });
  await expect.poll(() => topOf(other), 'the other row makes room').toBeGreaterThan(to + 40);
  await page.mouse.up();
  await row.hover();
}
