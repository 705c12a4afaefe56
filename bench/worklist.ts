import type { Page } from '@playwright/test';

import { openLoggedIn } from '../e2e/fixtures';
import { createBills } from '../sandbox/QOV/bills';
import { startServer } from '../sandbox/server';
import { launchBrowser, phone } from './phones';
import { median } from './start';

type Measure = { milliseconds: number; late: number };

/** A frame that comes later than this was missed at least once by a screen of 60 frames a second. */
const lateAfter = 25;

/** The share of late frames while a thumb flings through the list for three seconds. */
async function lateFrames(page: Page) {
  // As text, since the translator's helpers are missing in the page.
  await page.evaluate(`
    window.frameTimes = [];
    requestAnimationFrame(function note(now) {
      window.frameTimes.push(now);
      requestAnimationFrame(note);
    });
  `);
  await page.mouse.move(187, 500);
  const end = Date.now() + 3000;
  while (Date.now() < end) {
    await page.mouse.wheel(0, 120);
    await page.waitForTimeout(30);
  }
  const frames = await page.evaluate<number[]>('window.frameTimes');
  const gaps = frames.slice(1).map((frame, index) => frame - frames[index]!);
  return gaps.filter((gap) => gap > lateAfter).length / gaps.length;
}

/** The courier's worklist with so many bills, on a processor that is four times slower. */
async function openWorklist(bills: number): Promise<Measure> {
  const server = await startServer('dist/web');
  server.sandbox.data.courier.bills = createBills(bills);
  const browser = await launchBrowser();
  const page = await browser.newPage(phone);
  await openLoggedIn(page, server.url);
  await page.getByText('DS vận đơn trả hàng').first().waitFor();

  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const begin = performance.now();
  await page.getByText('DS vận đơn trả hàng').first().click();
  await page.getByText('Chọn', { exact: true }).first().waitFor();
  const milliseconds = performance.now() - begin;
  await page.waitForTimeout(2000);
  const late = await lateFrames(page);

  await browser.close();
  server.close();
  return { milliseconds, late };
}

/** Takes turns, so that a busy moment of the machine meets both lists. */
export async function compareWorklists(times = 3) {
  const runs: Record<'short' | 'long', Measure[]> = { short: [], long: [] };
  for (let time = 0; time < times; time += 1) {
    runs.short.push(await openWorklist(50));
    runs.long.push(await openWorklist(5000));
  }
  const middle = (of: Measure[]) => ({
    milliseconds: median(of.map((one) => one.milliseconds)),
    late: median(of.map((one) => one.late)),
  });
  return { short: middle(runs.short), long: middle(runs.long) };
}
