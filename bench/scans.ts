// Alone, on the app as it was last exported: npx tsx bench/scans.ts
import { setTimeout as pause } from 'node:timers/promises';

import { button, openLoggedIn } from '../e2e/fixtures';
import { opened } from '../sandbox/Scan/tour';
import { startServer } from '../sandbox/server';
import { insertItemScannedWarehouse_QOV } from '../src/api/courier/warehouseScans';
import { launchBrowser, phone } from './phones';
import { median } from './start';

export const count = 500;
export const betweenScans = 100;
const insert = insertItemScannedWarehouse_QOV.address.split('/').at(-1)!;

/** 300 ms on average, and so unequal that answers overtake one another. */
export const delayOf = (request: number) => 100 + ((request * 173) % 401);

type Timed = Window & { times: number[] };

/** In the page: how long after its Return each code's request leaves. */
function timeRequests(name: string) {
  const returns: number[] = [];
  const times: number[] = Object.assign(window, { times: [] }).times;
  addEventListener('keydown', ({ key, timeStamp }) => key === 'Enter' && returns.push(timeStamp), true);
  XMLHttpRequest.prototype.open = new Proxy(XMLHttpRequest.prototype.open, {
    apply(open, request, args) {
      if (String(args[1]).endsWith(name)) times.push(performance.now() - returns[times.length]!);
      return Reflect.apply(open, request, args);
    },
  });
}

/** On a weak line every 20th request gets lost, or the answer to it. */
const isLost = (request: number) => request % 20 === 7;
const silence = () => new Response('', { status: 504 });

/** A scanner fires ten codes a second into one code. None may be lost, doubled or joined, and it must not slow down. */
export async function measureScans(isWeak = false) {
  const server = await startServer('dist/web');
  const { sandbox } = server;
  const { codes, parcels } = sandbox.data.warehouse;
  const code = Object.assign(codes[0]!, { items: [] as { bill: string; packages: number }[] });
  const bills = Array.from({ length: count }, (_, n) => `KV${8_000_000 + n}`);
  parcels.push(...bills.map((bill) => ({ bill, packages: 1, at: 'KTB' })));

  const sent: string[] = [];
  const { fetch } = sandbox;
  sandbox.fetch = async (request) => {
    if (request.method === 'POST' && request.url.endsWith(insert)) {
      const number = sent.push(((await request.clone().json()) as { Bill: string }).Bill);
      await pause(delayOf(number));
      if (isWeak && isLost(number)) {
        if (number % 40 === 7) await fetch(request);
        return silence();
      }
    }
    return fetch(request);
  };

  const browser = await launchBrowser();
  const page = await browser.newPage(phone);
  await page.addInitScript(timeRequests, insert);
  await openLoggedIn(page, `${server.url}/?in=Scan&open=SelectDevice`, 'storekeeper');
  await page.getByRole('radio', { name: 'Máy Scan' }).click();
  const params = JSON.stringify(opened(code));
  await page.goto(`${server.url}/?${new URLSearchParams({ in: 'Scan', open: 'ImportWarehouseQOV', params })}`);
  await page.locator('[aria-label="Máy scan"]:focus').waitFor();

  const start = Date.now();
  for (const [n, bill] of bills.entries()) {
    await pause(Math.max(0, start + n * betweenScans - Date.now()));
    await Promise.all([...bill, 'Enter'].map((key) => page.keyboard.press(key)));
  }
  const seconds = (Date.now() - start) / 1000;
  await button(page, 'Xem danh sách').click();
  await page.getByText(`${count} đơn`).waitFor().catch(console.warn);
  const times = await page.evaluate(() => (window as unknown as Timed).times);
  await browser.close();
  server.close();

  // One time says little: these stand for the twenty codes around the 10th, and for the last twenty.
  const [early, late] = [median(times.slice(0, 20)), median(times.slice(-20))];
  console.log(
    `\n${count} codes from a scanner in ${seconds.toFixed(0)} s, with answers that take 300 ms${isWeak ? ', and one in 20 lost' : ''}`,
  );
  console.log(`Scans lost: ${bills.filter((bill) => !code.items.some((item) => item.bill === bill)).length}`);
  console.log(`Scans sent twice: ${sent.length - new Set(sent).size}`);
  console.log(`Scans run together: ${sent.filter((text) => !bills.includes(text)).length}`);
  if (isWeak) return;
  console.log(
    `From Return to the request, last against 10th: ${(late / early).toFixed(2)} times (${late.toFixed(1)} against ${early.toFixed(1)} ms)`,
  );
}

if (require.main === module) void measureScans().then(() => measureScans(true));
