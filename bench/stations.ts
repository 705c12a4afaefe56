// Alone, on the app as it was last exported: npx tsx bench/stations.ts [<route>]
import { setTimeout as pause } from 'node:timers/promises';
import type { Browser } from '@playwright/test';

import { openLoggedIn } from '../e2e/fixtures';
import { createSandbox, type Sandbox } from '../sandbox';
import { startServer } from '../sandbox/server';
import type { Operation } from '../src/api/client/engine';
import { fetchFindBillEs, scanDOBILL } from '../src/api/courier/bills';
import { fetchDetailsPink, scanPinkBillQR } from '../src/api/courier/deliveries';
import { fetchRouterQOX } from '../src/api/courier/expressDeliveries';
import { checkBill } from '../src/api/courier/expressIncidents';
import { InsertSealBill, InsertSealBillQov } from '../src/api/courier/parcelBags';
import { weightControlCheck } from '../src/api/courier/weightControl';
import { GetExportCode } from '../src/api/transport/tripCodes';
import { APPSCAN_DEVICESCAN } from '../src/constants/storageKeys';
import { inTurn } from '../src/utils/inTurn';
import { launchBrowser, phone } from './phones';
import { betweenScans, count, delayOf } from './scans';

/** Seconds without another code, after which the rest counts as lost. */
const patience = 30;

/**
 * One screen to be scanned at, with what `scanAt` needs to open it, type into it and answer its
 * checks.
 */
type Station = {
  /** Where the app begins, and the screen with the field. */
  at: { in: string; open: string; params?: object };
  /**
   * The field's placeholder, by which it is found on the page; it has to match the app's text.
   */
  field: string;
  /** What checks a code there, the part of its body that holds it, and a good answer. Without one the screen lists it. */
  check?: { address: string };
  part: string;
  /**
   * Left out, it falls back to `order`.
   */
  answer?: (code: string) => Record<string, unknown>;
};

const refused = () => ({ ReturnCode: 0, ReturnMessage: 'Bill Not Found' });
const order = (code: string) => ({ ReturnCode: '0', DOCode: code, Bill: code, noPacks: 1, weight: 1 });
const sealed = () => ({ errorCode: '200' });
const synced = () => ({ Success: true });
const hint = (code: string) => ({ success: true, data: { audio: `Tuyến ${code}` } });
const anyBill = 'Nhập mã DO hoặc phiếu gửi';
/**
 * `more` is spread last and replaces whole properties: a station that passes its own `at` must
 * name the sub-app and the screen again, as `PackageDetailsQOX` does.
 */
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
  // Echoes the code and gives it the route from A to B, the same warehouses that the stop's params
  // name above.
  answer: (export_code) => ({
    success: true,
    data: [{ export_code, operation_type_code: 'WEW', from_wh_code: 'A', to_wh_code: 'B', total_weight: 1 }],
  }),
});

/** Every other screen on which a scanner's codes are checked one by one. */
const stations = ({ courier, express }: Sandbox['data']): Station[] => [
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
  // Every station has a server of its own, so replacing an answer and counting codes don't touch
  // the stations that run beside it.
  const server = await startServer('dist/web');
  // Eight digits each, from 12345000 to 12345499. With equal lengths, a code that was cut short or
  // run into the next can't pass for another one, and `listed` below can find them as texts of
  // digits alone.
  const codes = Array.from({ length: count }, (_, n) => String(12_345_000 + n));
  const asked: string[] = [];
  if (check) {
    // Takes the place of the sandbox's own answer to the check and notes each code that arrives. A
    // station without a check leaves `asked` empty until the waiting loop reads the screen.
    server.sandbox.answer(check as Operation<[Record<string, unknown>], Record<string, unknown>>, async (body) => {
      const code = String(body[part] ?? '');
      // `push` returns the new length, which numbers the request and so picks its delay: the first
      // waits (100 + 173) / 3 = 91 ms. Delays lie between 33 and 167 ms while codes come every 50,
      // so checks overlap and may be answered out of order. A request with an empty code is
      // answered at once and not counted.
      if (code) await pause(delayOf(asked.push(code)) / 3);
      return answer(code);
    });
  }

  const context = await browser.newContext(phone);
  const page = await context.newPage();
  const address = new URLSearchParams({ in: at.in, open: at.open, params: JSON.stringify(at.params ?? {}) });
  await openLoggedIn(page, `${server.url}/?${address}`, at.in === 'Driver' ? 'driver' : 'demo');
  if (at.in === 'Scan') {
    // Storage belongs to the page's origin, so this can't be written before the login has opened
    // the app. The address is then loaded again, for the app to start with the value in place.
    await page.evaluate((key) => localStorage.setItem(key, '1'), `sync/${APPSCAN_DEVICESCAN}`);
    await page.goto(`${server.url}/?${address}`);
  }
  await page.getByPlaceholder(field).filter({ visible: true }).click();
  // Asks that every code has arrived, in whatever order; doubled ones don't hide a missing one.
  const isDone = () => codes.every((code) => asked.includes(code));
  const listed = page.getByText(/^\d+$/).filter({ visible: true });
  const start = Date.now();
  for (const [n, code] of codes.entries()) {
    // Each code is timed from the start and not from the one before, so delays don't add up: code
    // 10 is due at 500 ms. If typing falls behind, the pause is 0 until it has caught up.
    await pause(Math.max(0, start + (n * betweenScans) / 2 - Date.now()));
    // The nine key presses are sent off in order without waiting for one another, as a scanner's
    // burst would come.
    await Promise.all([...code, 'Enter'].map((key) => page.keyboard.press(key)));
  }
  // Looks once a second. Growth sets `still` back to 0; thirty looks in a row without any end the
  // wait, and so does the arrival of the last code.
  for (let [before, still] = [0, 0]; !isDone() && still < patience; await pause(1000)) {
    // Replaces the contents instead of adding to them, else each look would count the same rows
    // again. The array itself must stay, since `isDone` reads it.
    if (!check) asked.splice(0, Infinity, ...(await listed.allTextContents()));
    still = asked.length > before ? 0 : still + 1;
    before = asked.length;
  }
  await context.close();
  server.close();

  // For three codes of which the first arrives twice and the others as one text of sixteen digits,
  // this gives 2 lost, 1 doubled and 1 cut or joined.
  const lost = codes.filter((code) => !asked.includes(code)).length;
  const twice = asked.length - new Set(asked).size;
  const cut = asked.filter((code) => !codes.includes(code)).length;
  return `${at.open}: ${lost} lost, ${twice} doubled, ${cut} cut or joined`;
}

/** The codes wait for one another where a loading layer covers the check. */
export async function measureStations(only = '') {
  const browser = await launchBrowser();
  // This sandbox serves just to fill in the params of the stations; the servers make their own.
  // `only` may be a part of a route and minds upper and lower case, and the empty default matches
  // every station.
  const chosen = stations(createSandbox().data).filter(({ at }) => at.open.includes(only));
  const atOnce = inTurn(4);
  console.log(`\n${count} codes on each screen, scanned faster than they are checked`);
  // Prints a line whenever a station is done, so their order can differ from that of the list.
  await Promise.all(chosen.map((station) => atOnce(() => scanAt(browser, station).then(console.log))));
  await browser.close();
}

if (require.main === module) void measureStations(process.argv[2]);
