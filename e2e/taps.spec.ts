/*
 * Checks that hasty taps do no more than was meant. Two tables describe the cases, and a loop
 * under each turns every entry into a test: `places` for repeated taps on one button, `news` for a
 * tap on a screen that changed while the phone was dark. Both kinds of test open a screen of the
 * tour through `visit`, count something before and after the taps, and compare. The last test
 * stands alone and covers a message that lies over an open sheet.
 */
import type { Locator, Page } from '@playwright/test';
import { setTimeout as pause } from 'node:timers/promises';

import type { Sandbox } from '../sandbox';
import { tour } from '../sandbox/tour';
import { rejectOrPendingTicket } from '../src/api/tickets/tickets';
import { button, enter, expect, openLoggedIn, test } from './fixtures';
import { visit } from './visit';

/**
 * Exists in the browser, not in Node, so it can be used just inside `page.evaluate`.
 */
declare const screens: { open: (name: string, params?: object) => void };

/** A right thumb that does not believe that the first tap has counted. */
async function tapInHaste(page: Page, on: Locator, most = 4, apart = 500) {
  await on.click({ trial: true }); // it has come to rest
  // Measured once, so later taps go to the same spot even if another button has moved there. That
  // is the mistake these tests look for.
  const { x, y, width, height } = (await on.boundingBox())!;
  const start = Date.now(); // on a busy machine a tap may be so late that it is meant
  // Tap number n is made only if less than n * apart + 200 ms have passed. With the defaults the
  // second must start before 700 ms and the fourth before 1700 ms; one that is late ends the
  // series.
  for (let taps = 0; taps < most && Date.now() - start < taps * apart + 200; taps++) {
    await page.touchscreen.tap(x + width * 0.75, y + height / 2);
    await pause(apart);
  }
}

/** From now on each answer takes so long. */
function slowDown(sandbox: Sandbox) {
  // The original is taken out first, as the new function would otherwise call itself. With 800 ms
  // per answer and taps 500 ms apart, about two taps fall before the first answer and two after
  // it.
  const { fetch } = sandbox;
  sandbox.fetch = (request) => pause(800).then(() => fetch(request));
}

async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  // Exact, because a plain name would also match options that merely contain it.
  await page.getByRole('radio', { name: option, exact: true }).click();
}

async function addPhotos(page: Page, count: number) {
  for (let photo = 1; photo <= count; photo++) {
    await button(page, 'Thêm ảnh').click();
    // The wait begins before the click that opens the chooser and is awaited after it; the other
    // way round, the event could be missed or the test would hang.
    const library = page.waitForEvent('filechooser');
    await button(page, 'Chọn ảnh').click();
    await (await library).setFiles('src/assets/app/icon.png');
    await expect(button(page, `Xem ảnh ${photo}`)).toBeVisible();
  }
}

/** Adds three to a list from which each can be removed. */
async function addThree(page: Page, add: (place: number) => Promise<unknown>) {
  // The list may already hold entries, so the expected number builds on them: with one there, it
  // goes 2, 3, 4. Waiting for each keeps the next from being added too early.
  const before = await bins(page).count();
  for (const place of [0, 1, 2]) {
    await add(place);
    await expect(bins(page)).toHaveCount(before + place + 1);
  }
}

/**
 * Takes the field's placeholder and gives back a `before` step for the table. Three different
 * bills are entered, so each makes an entry of its own.
 */
const addBills =
  (field: string) =>
  (page: Page, { courier }: Data) =>
    addThree(page, (place) => enter(page.getByPlaceholder(field), courier.bills[place]!.doCode));

const bins = (page: Page) => button(page, /^Xoá/);
/**
 * Shared by the entries that remove something. Two quick taps hit the first bin, and the next
 * entry may slide into its place. The count comes from the screen rather than the server, and -1
 * stands for one entry less.
 */
const removesOne = {
  isDoubleTap: true,
  on: (page: Page) => bins(page).first(),
  count: (_: Data, page: Page) => bins(page).count(),
  times: -1,
};

/**
 * The first tap may lead on to a page with a button in the same spot. Zero means that none of the
 * taps may create anything there. The entries that use this add the screen and the count.
 */
const createsStatement = {
  before: (page: Page) => page.getByRole('checkbox').first().click(),
  on: (page: Page) => button(page, 'Tạo bảng kê'),
  times: 0,
};

type Data = Sandbox['data'];

/**
 * One case of the table. `before` prepares the screen at normal speed, `on` finds the button to
 * tap, and `count` is read before and after. `times` is the expected difference between the two,
 * not a total.
 */
type Place = {
  /** The screen's name in the tour. */
  at: string;
  before?: (page: Page, data: Data) => Promise<unknown>;
  on: (page: Page) => Locator;
  /** Somebody who clears a list may tap as fast as he sees it change. */
  isDoubleTap?: boolean;
  /** How often it has happened. */
  count: (data: Data, page: Page) => number | Promise<number>;
  times: number;
};

/**
 * Each key completes the title of its test, and `at` must be a name that the tour knows.
 */
const places: Record<string, Place> = {
  'confirms one load report, not the next ones too': {
    at: 'IncurredTransportTrips',
    on: (page) => button(page, 'Xác nhận').first(),
    count: ({ transport }) => transport.incurredLoads.filter(({ status }) => status === 'C').length,
    times: 1,
  },
  'completes one partial delivery, not the next one too': {
    at: 'GH1PIndex',
    async before(page, { courier }) {
      // Gives all requests the same state before the tab is opened, since there has to be a next
      // one that a stray tap could complete.
      for (const request of courier.partialDeliveries) Object.assign(request, { answeredAt: 0, isRefused: false });
      await page.getByRole('tab', { name: 'Đã duyệt' }).click();
      await button(page, /DO\d+/).first().click();
    },
    on: (page) => button(page, 'Hoàn thành'),
    count: ({ courier }) => courier.partialDeliveries.filter(({ isCompleted }) => isCompleted).length,
    times: 1,
  },
  'takes one of the active vehicles out of service': {
    at: 'CategoryDriver',
    async before(page) {
      await button(page, 'Lọc').click();
      // With this filter a vehicle that is switched off no longer belongs in the list, and the
      // next one can move under the thumb.
      await pick(page, 'Trạng thái hoạt động', 'Hoạt động');
      await button(page, 'Hoàn tất').click();
    },
    on: (page) => page.getByRole('switch').filter({ visible: true }).first(),
    count: ({ transport }) => transport.vehicles.filter(({ status }) => status !== 'A').length,
    times: 1,
  },
  'reports a problem, and presses nothing that lies beneath': {
    at: 'DetailTrip',
    async before(page) {
      await button(page, 'Sự cố').click();
      await pick(page, 'Loại sự cố', 'Nổ lốp');
      await addPhotos(page, 1);
    },
    on: (page) => button(page, 'Bắt đầu'),
    // If a tap has led away from the screen, the count is NaN. The difference is then NaN as well
    // and never equals 1, so the test fails.
    count: ({ transport }, page) =>
      page.url().endsWith('/DetailTrip')
        ? transport.trips.find(({ id }) => id === 5)!.problem!.filter(({ status }) => status !== 'C').length
        : NaN,
    times: 1,
  },
  'chooses a day, and does not send the form beneath': {
    at: 'MaintenanceList',
    async before(page, { transport }) {
      const vehicle = { ...transport.vehicles[0]!, vehicle_id: transport.vehicles[0]!.id };
      // The function runs in the browser and cannot see the test's variables, so the vehicle is
      // handed over as an argument.
      await page.evaluate((params) => screens.open('DetailedMaintenance', params), { vehicle });
      await page.getByLabel('Tên bảo dưỡng').fill('Thay lốp trước');
      await pick(page, 'Đối tác bảo trì', 'Lốp xe Minh Long');
      await page.getByRole('combobox', { name: 'Ngày gửi' }).click();
    },
    on: (page) => button(page, 'Đồng ý'),
    // The taps close the calendar, and a further one must not reach the form, which is filled in
    // and could create a ticket.
    count: ({ transport }) => transport.tickets.length,
    times: 0,
  },
  'finds a vehicle, and does not take it unread': {
    at: 'AddVehicle',
    // The plate is filled in but not confirmed, so the vehicle has yet to be looked up when the
    // tapping starts. No handover may come of it.
    before: (page, { transport }) =>
      page.getByPlaceholder('Nhập BSX hoặc quét QR').fill(transport.vehicles[7]!.license_plate!),
    on: (page) => button(page, 'Hoàn tất'),
    count: ({ transport }) => transport.handovers.length,
    times: 0,
  },
  'finds a colleague, and does not send a statement unread': {
    at: 'ListBill',
    async before(page) {
      await button(page, 'Chuyển bảng kê').first().click();
      await page.getByRole('textbox', { name: 'Mã nhân viên' }).fill('NV0124');
    },
    // The button that opened the form has the same label; the last one is that of the form.
    on: (page) => button(page, 'Chuyển bảng kê').last(),
    count: ({ courier }) => courier.statements.filter(({ receiver }) => receiver === 'NV0124').length,
    times: 0,
  },
  'finds a colleague, and does not hand assets over unread': {
    at: 'HandOverAssetOdd',
    async before(page) {
      await page.getByLabel('Mã nhân viên nhận bàn giao').fill('NV0141');
      await page.getByLabel('Mã trưởng bộ phận').fill('NV0456');
    },
    on: (page) => button(page, 'Bàn giao'),
    count: ({ assets }) => assets.assets.filter(({ handover_status }) => handover_status === 'P').length,
    times: 0,
  },
  'goes on to a statement of cash, and does not make it unread': {
    ...createsStatement,
    at: 'ListBill-bills',
    count: ({ courier }) => courier.statements.length,
  },
  'goes on to a statement of documents, and does not make it unread': {
    ...createsStatement,
    at: 'ListLicencse-bills',
    count: ({ courier }) => courier.handovers.length,
  },
  'creates one warehouse code': {
    at: 'ItemCreateCodeWarehouseQOV-1',
    before: (page) => pick(page, 'Đến kho', 'Kho Tân Bình'),
    on: (page) => button(page, 'Tạo mã'),
    count: ({ warehouse }) => warehouse.codes.length,
    times: 1,
  },
  'asks whether a warehouse code is complete, and does not close it unread': {
    at: 'ImportWarehouseQOV',
    on: (page) => button(page, 'Hoàn thành'),
    // Counts the codes that have left the state DRF, so a code closed by a later tap would show as
    // 1 instead of 0.
    count: ({ warehouse }) => warehouse.codes.filter(({ status }) => status !== 'DRF').length,
    times: 0,
  },
  'removes one bill of a trip, not the next one too': {
    ...removesOne,
    at: 'AddDetailsKH',
    before: addBills('Nhập mã vận đơn'),
  },
  'removes one bill of a report, not the next one too': {
    ...removesOne,
    at: 'ReportMulti',
    before: addBills('Nhập mã DO hoặc phiếu gửi'),
  },
  'removes one cost, not the next one too': {
    ...removesOne,
    at: 'AddTripCostDriver',
    before: (page) => addThree(page, () => button(page, 'Thêm chi phí').click()),
  },
  'removes one box, not the next one too': {
    ...removesOne,
    at: 'CorectWeight',
    async before(page, { courier }) {
      await enter(page.getByPlaceholder('Nhập mã DO hoặc phiếu gửi'), courier.bills[0]!.code);
      // All three boxes get the same weight, so the place in the list is not needed here.
      await addThree(page, async () => {
        await page.getByPlaceholder('TL cân lại').fill('5');
        await button(page, 'Thêm').click();
      });
    },
  },
  'removes one photo, not the next one too': {
    ...removesOne,
    at: 'DetailTrip',
    async before(page) {
      await button(page, 'Sự cố').click();
      await addPhotos(page, 2);
    },
  },
};

for (const [what, { at, before, on, isDoubleTap, count, times }] of Object.entries(places)) {
  test(`whoever taps on ${what}`, async ({ page, server: { sandbox } }) => {
    // `visit` gives back a function that waits for the screen to settle. It is awaited before the
    // first count and again before the second, so that no change is still on its way.
    const rest = await visit(
      page,
      sandbox,
      tour.find(({ name }) => name === at)!,
    );
    await before?.(page, sandbox.data);
    await rest();
    const first = await count(sandbox.data, page);
    // Slowed down after the preparation, so that just the taps and what follows them meet late
    // answers.
    slowDown(sandbox);
    await (isDoubleTap ? tapInHaste(page, on(page), 2, 150) : tapInHaste(page, on(page)));
    await rest();
    // With three bins before and two after, the difference is -1; a second removal would make it
    // -2.
    expect((await count(sandbox.data, page)) - first).toBe(times);
  });
}

/** What others do while the phone lies dark, and what its user sees of it. */
const news = {
  'a load that another driver has taken': {
    at: 'IncurredTransportTrips',
    on: 'Xác nhận',
    // `void` drops the value of the assignment, as the change has nothing to return.
    change: ({ transport }: Data) => void (transport.incurredLoads[0]!.status = 'C'),
    seen: (page: Page) => expect(page.getByText('Kho báo: Kho Thủ Đức')).toBeHidden(),
    count: ({ transport }: Data) => transport.incurredLoads.filter(({ status }) => status === 'C').length,
  },
  'a stop that was added before the next one': {
    at: 'DetailTrip',
    on: 'Vào trạm',
    change({ transport }: Data) {
      const stops = transport.trips.find(({ id }) => id === 5)!.details!;
      // Inserts a copy of the second stop in front of it: stops A, B become A, new, B. The id and
      // the name come after the spread, so they replace those of the copy.
      stops.splice(1, 0, { ...stops[1]!, id: 599, warehouse_name: 'Kho Quận 7' });
    },
    seen: (page: Page) => expect(page.getByText('Kho Quận 7')).toBeVisible(),
    count: ({ transport }: Data) =>
      transport.trips.find(({ id }) => id === 5)!.details!.filter(({ checkin_time }) => checkin_time).length,
  },
};

for (const [what, { at, on, change, seen, count }] of Object.entries(news)) {
  test(`whoever wakes the phone does not press ${what}`, async ({ page, server: { sandbox } }) => {
    const stop = tour.find(({ name }) => name === at)!;
    const rest = await visit(page, sandbox, stop);
    // Measured before the change, because the thumb aims at what was on the screen when the phone
    // went dark.
    const { x, y, width, height } = (await page
      .getByRole('button', { name: on, disabled: false })
      .filter({ visible: true })
      .first()
      .boundingBox())!;
    const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);

    change(sandbox.data);
    // Counted after the change, so that what the others did is not taken for an effect of the tap.
    const before = count(sandbox.data);
    await page.clock.setFixedTime(Date.now() + 120_000); // it stands until the tap, however busy the machine is
    // Tells the page that it may have come back into view. With the clock two minutes ahead, it
    // has to fetch what is new, and `seen` waits until that shows.
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await seen(page);
    // Comes at the very moment at which the page's clock stands, so no time has passed since the
    // news appeared and the tap must not count.
    await tap();
    await rest();
    expect(count(sandbox.data)).toBe(before);

    // `Date.now()` is that of Node, which the page's clock does not touch. The page thus moves on
    // by at least five seconds, after which the same tap must count once.
    await page.clock.setFixedTime(Date.now() + 125_000);
    await tap();
    await expect.poll(() => count(sandbox.data)).toBe(before + 1);
  });
}

test('a tap that ends a message leaves the sheet beneath open, with what was typed', async ({ page, server }) => {
  server.sandbox.reply(rejectOrPendingTicket, { success: false, message: 'Phiếu đang được xử lý' });
  await openLoggedIn(page, '/?in=Ticket&open=DetailedTicket&params={"id":1001,"monitorType":2}');
  await button(page, 'Từ chối').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').fill('Thiếu hoá đơn');
  // Searched inside the sheet, as the button that opened it bears the same label.
  await sheet.getByRole('button', { name: 'Từ chối' }).click();
  const message = page.getByRole('alert');
  // A box measured during the movement would give a spot that the message has left by the time of
  // the tap.
  await (await message.elementHandle())!.waitForElementState('stable'); // it drops in
  const { x, y, width, height } = (await message.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await expect(message).toBeHidden({ timeout: 3000 }); // by itself it stays for five seconds
  // Shows that the tap went no further than the message: a sheet that was closed or opened anew
  // would not hold this text.
  await expect(sheet.getByRole('textbox')).toHaveValue('Thiếu hoá đơn');
});
