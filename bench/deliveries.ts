import type { Page } from '@playwright/test';

import { openLoggedIn } from '../e2e/fixtures';
import { createBills, type Bill } from '../sandbox/QOV/bills';
import { startServer } from '../sandbox/server';
import { OUTBOX_KEY } from '../src/constants/storageKeys';
import { launchBrowser, phone } from './phones';
import { cutOff } from './spoilings';

const couriers = 8;
const billsOfEach = 25;
const lossRate = 0.3;
const repeatRate = 0.1;

/** Random numbers that are the same in every run. */
function createDice(seed = 1) {
  return () => {
    seed = (seed * 16_807) % 2_147_483_647;
    return seed / 2_147_483_647;
  };
}

/** Loses requests on their way to the server, and answers on their way back. Some it sends twice, as gateways do. */
function breakLine(sandbox: { fetch: (request: Request) => Response | Promise<Response> }) {
  const { fetch } = sandbox;
  const roll = createDice();
  sandbox.fetch = async (request) => {
    if (roll() < repeatRate) await fetch(request.clone());
    if (roll() >= lossRate) return fetch(request);
    if (roll() < 0.5) await fetch(request);
    return cutOff();
  };
  return () => (sandbox.fetch = fetch);
}

/** Waits for what the app says, and puts it away. The touch reaches what lies beneath, too: here, the page's margin. */
async function readMessage(page: Page) {
  const message = page.getByRole('alert').filter({ hasText: 'Thông báo' }).first();
  await message.waitFor();
  await (await message.elementHandle())?.waitForElementState('stable'); // it drops in
  const { x = 0, y = 0, height = 0 } = (await message.boundingBox()) ?? {};
  await page.mouse.click(x + 1, y + height - 2);
  await message.waitFor({ state: 'detached' });
}

/** Delivers a bill as a courier does, who tries again until the form is ready for the next one. */
async function deliver(page: Page, code: string) {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const amounts = page.getByText('Cần thu:');
  while (!(await amounts.isVisible())) {
    await page.getByPlaceholder('Nhập mã DO hoặc phiếu gửi').fill(code);
    await page.keyboard.press('Enter');
    await amounts.or(page.getByRole('alert')).first().waitFor();
    if (!(await amounts.isVisible())) await readMessage(page);
  }

  await button('Lấy tên trên vận đơn').click();
  const library = page.waitForEvent('filechooser');
  await button('Chọn ảnh').click();
  await (await library).setFiles('src/assets/app/icon.png');
  await button('Xem ảnh 1').waitFor();

  while (await amounts.isVisible()) {
    await button('Xác nhận').click();
    await readMessage(page);
  }
}

/** Deliveries over a line that loses requests and answers. Whatever it does, nothing may be lost, doubled or untrue. */
export async function measureDeliveries() {
  const server = await startServer('dist/web');
  const { data } = server.sandbox;
  data.courier.bills = createBills(couriers * billsOfEach).map((bill) => ({
    ...bill,
    deliveredAt: undefined,
    returnsDocuments: false,
    isPartialDelivery: false,
  }));
  const { bills, deliveries, photos } = data.courier;
  const browser = await launchBrowser();
  let untrue = 0;

  async function work(round: Bill[]) {
    const context = await browser.newContext(phone);
    const page = await context.newPage();
    await openLoggedIn(page, `${server.url}/?open=PinkBillIndex`);
    for (const bill of round) {
      await deliver(page, bill.code);
      if (!bill.deliveredAt) untrue++;
    }
    return page;
  }

  const { error } = console;
  console.error = () => {}; // the server reports each connection that breaks
  const mendLine = breakLine(server.sandbox);
  const rounds = Array.from({ length: couriers }, (_, n) => bills.slice(n * billsOfEach, (n + 1) * billsOfEach));
  const pages = await Promise.all(rounds.map(work));
  mendLine();
  console.error = error;
  for (const page of pages) {
    await page.reload(); // what still waits goes out with the next start
    await page.waitForFunction((key) => localStorage.getItem(key) === '[]', `sync/${OUTBOX_KEY}`).catch(console.warn);
  }
  await browser.close();
  server.close();

  const photosOf = ({ code }: Bill) => photos.filter((photo) => photo.bills.includes(code)).length;
  const sum = (count: (bill: Bill) => number) => bills.reduce((total, bill) => total + count(bill), 0);
  console.log(
    `\n${bills.length} deliveries over a line that loses ${lossRate * 100} % of all requests or answers and repeats ${repeatRate * 100} %`,
  );
  console.log(`Photos lost: ${sum((bill) => (photosOf(bill) ? 0 : 1))}`);
  console.log(`Photos kept twice: ${sum((bill) => Math.max(0, photosOf(bill) - 1))}`);
  console.log(`Deliveries recorded twice: ${deliveries.length - new Set(deliveries.map(({ bill }) => bill)).size}`);
  console.log(`Successes shown for failures: ${untrue}`);
}
