// Alone, on the last build: npx tsx bench/scans.ts
import { chromium, type Browser } from '@playwright/test';
import { setTimeout as pause } from 'node:timers/promises';

import { button, openLoggedIn } from '../e2e/fixtures';
import { createSandbox, type Sandbox } from '../sandbox';
import { opened } from '../sandbox/Scan/tour';
import { startServer } from '../sandbox/server';
import { findChromium } from '../scripts/chromium';
import type { Operation } from '../src/api/client/engine';
import { fetchFindBillEs, scanDOBILL } from '../src/api/courier/bills';
import { fetchDetailsPink, scanPinkBillQR } from '../src/api/courier/deliveries';
import { fetchRouterQOX } from '../src/api/courier/expressDeliveries';
import { checkBill } from '../src/api/courier/expressIncidents';
import { InsertSealBill, InsertSealBillQov } from '../src/api/courier/parcelBags';
import { insertItemScannedWarehouse_QOV } from '../src/api/courier/warehouseScans';
import { weightControlCheck } from '../src/api/courier/weightControl';
import { GetExportCode } from '../src/api/transport/tripCodes';
import { APPSCAN_DEVICESCAN } from '../src/constants/storageKeys';
import { inTurn } from '../src/utils/inTurn';

type Data = Sandbox['data'];

const count = 500;
const betweenScans = 100;
/** Seconds without another code, after which the rest counts as lost. */
const patience = 30;
const insert = insertItemScannedWarehouse_QOV.address.split('/').at(-1)!;

/** 300 ms on average, and so unequal that answers overtake one another. */
const delayOf = (request: number) => 100 + ((request * 173) % 401);

/** One time says little: this is the middle one of the twenty codes around the 10th, or of the last twenty. */
const middleOf = (times: number[]) => times.sort((one, other) => one - other)[times.length >> 1]!;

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

  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'vi-VN' });
  await page.addInitScript(timeRequests, insert);
  await openLoggedIn(page, `${server.url}/?in=Scan&open=SelectDevice`, 'storekeeper');
  await page.getByRole('radio', { name: 'Máy Scan' }).click();
  const params = JSON.stringify(opened(code));
  await page.goto(`${server.url}/?${new URLSearchParams({ in: 'Scan', open: 'ImportWarehouseQOV', params })}`);
  await page.locator('input[placeholder="Quét mã"]:focus').waitFor();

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

  const [early, late] = [middleOf(times.slice(0, 20)), middleOf(times.slice(-20))];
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

type Station = {
  /** Where the app begins, and the screen with the field. */
  at: { in: string; open: string; params?: object };
  field: string;
  /** What checks a code there, the part of its body that holds it, and a good answer. Without one the screen lists it. */
  check?: { address: string };
  part: string;
  answer?: (code: string) => Record<string, unknown>;
};

const refused = () => ({ ReturnCode: 0, ReturnMessage: 'Bill Not Found' });
const order = (code: string) => ({ ReturnCode: '0', DOCode: code, Bill: code, noPacks: 1, weight: 1 });
const sealed = () => ({ errorCode: '200' });
const synced = () => ({ Success: true });
const hint = (code: string) => ({ success: true, data: { audio: `Tuyến ${code}` } });
const anyBill = 'Nhập mã DO hoặc phiếu gửi';
const ofCourier = (open: string, check?: Station['check'], more: Partial<Station> = {}): Station => ({
  at: { in: 'QOV', open },
  field: anyBill,
  check,
  part: 'Bill',
  answer: order,
  ...more,
});

/** A warehouse's codes go from this stop to a later one. */
const ofStop = (open: string, field: string): Station => ({
  at: {
    in: 'Driver',
    open,
    params: { id: 101, idTrip: 1, from_wh_code: 'A', list_to_wh: [{ id: 102, warehouses: { warehouse_code: 'B' } }] },
  },
  field,
  check: GetExportCode,
  part: 'export_code',
  answer: (export_code) => ({
    success: true,
    data: [{ export_code, operation_type_code: 'WEW', from_wh_code: 'A', to_wh_code: 'B', total_weight: 1 }],
  }),
});

/** Every other screen on which a scanner's codes are checked one by one. */
const stations = ({ courier, express }: Data): Station[] => [
  ofCourier('FindBill', fetchFindBillEs, { field: 'Nhập mã vận đơn' }),
  ofCourier('TransportMultiBill', scanPinkBillQR),
  ofCourier('PinkBillIndex', fetchDetailsPink),
  ofCourier('UpdateImageDoc', scanDOBILL),
  ofCourier('BillComplaint', scanDOBILL),
  ofCourier('DoBillNewIndex', scanDOBILL, { answer: refused }), // a good one opens its order
  ofCourier('CorectWeight', weightControlCheck, { part: 'Docode' }),
  ofCourier('PackageDetails', InsertSealBillQov, {
    at: { in: 'QOV', open: 'PackageDetails', params: { data: courier.parcelBags[0] } },
    part: 'BillImp',
    answer: sealed,
  }),
  ofCourier('PackageDetailsQOX', InsertSealBill, {
    at: { in: 'QOX', open: 'PackageDetailsQOX', params: { data: express.parcelBags[0] } },
    part: 'BillImp',
    answer: sealed,
  }),
  ofCourier('AddDetailsKH', scanDOBILL, {
    at: { in: 'Driver', open: 'AddDetailsKH', params: { type: 4, idTrip: 6 } },
    field: 'Nhập mã vận đơn',
  }),
  ofCourier('AddCodeXNKNC', scanDOBILL, {
    at: { in: 'Driver', open: 'AddCodeXNKNC', params: { id: 801, idTrip: 8, isFirst: false } },
    field: 'Nhập mã vận đơn',
  }),
  ofStop('AddCodeXNK', 'Nhập mã xuất/nhập kho'),
  ofStop('AddCodeXNKTN', 'Nhập mã xuất/nhập kho'),
  ofStop('AddCodeXNKDT', 'Nhập mã xuất kho'),
  ofCourier('ReportMulti'),
  ofCourier('ReportBillDeliveryQOX', checkBill, { at: { in: 'QOX', open: 'ReportBillDeliveryQOX' }, answer: synced }),
  ofCourier('SortBillQOX', fetchRouterQOX, { at: { in: 'QOX', open: 'SortBillQOX' }, part: 'q', answer: hint }),
  ofCourier('StampPrinting', scanDOBILL, { at: { in: 'Scan', open: 'StampPrinting' }, field: 'Quét mã kiện' }),
];

/** Scans faster than the service checks, and tells what has arrived there. */
async function scanAt(browser: Browser, { at, field, check, part, answer = order }: Station) {
  const server = await startServer('dist/web');
  const codes = Array.from({ length: count }, (_, n) => String(12_345_000 + n));
  const asked: string[] = [];
  if (check) {
    server.sandbox.answer(check as Operation<[Record<string, unknown>], Record<string, unknown>>, async (body) => {
      const code = String(body[part] ?? '');
      if (code) await pause(delayOf(asked.push(code)) / 3);
      return answer(code);
    });
  }

  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'vi-VN' });
  const page = await context.newPage();
  const address = new URLSearchParams({ in: at.in, open: at.open, params: JSON.stringify(at.params ?? {}) });
  await openLoggedIn(page, `${server.url}/?${address}`, at.in === 'Driver' ? 'driver' : 'demo');
  if (at.in === 'Scan') {
    await page.evaluate((key) => localStorage.setItem(key, '1'), `sync/${APPSCAN_DEVICESCAN}`);
    await page.goto(`${server.url}/?${address}`);
  }
  await page.getByPlaceholder(field).filter({ visible: true }).click();
  const isDone = () => codes.every((code) => asked.includes(code));
  const listed = page.getByText(/^\d+$/).filter({ visible: true });
  const start = Date.now();
  for (const [n, code] of codes.entries()) {
    await pause(Math.max(0, start + (n * betweenScans) / 2 - Date.now()));
    await Promise.all([...code, 'Enter'].map((key) => page.keyboard.press(key)));
  }
  for (let [before, still] = [0, 0]; !isDone() && still < patience; await pause(1000)) {
    if (!check) asked.splice(0, Infinity, ...(await listed.allTextContents()));
    still = asked.length > before ? 0 : still + 1;
    before = asked.length;
  }
  await context.close();
  server.close();

  const lost = codes.filter((code) => !asked.includes(code)).length;
  const twice = asked.length - new Set(asked).size;
  const cut = asked.filter((code) => !codes.includes(code)).length;
  return `${at.open}: ${lost} lost, ${twice} doubled, ${cut} cut or joined`;
}

/** The codes wait for one another where a loading layer covers the check. */
export async function measureStations(only = '') {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const chosen = stations(createSandbox().data).filter(({ at }) => at.open.includes(only));
  const atOnce = inTurn(4);
  console.log(`\n${count} codes on each screen, scanned faster than they are checked`);
  await Promise.all(chosen.map((station) => atOnce(() => scanAt(browser, station).then(console.log))));
  await browser.close();
}

if (require.main === module)
  void measureScans()
    .then(() => measureScans(true))
    .then(() => measureStations(process.argv[2]));
