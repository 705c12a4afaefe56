import { chromium, type Page } from '@playwright/test';

import { visit } from '../e2e/visit';
import type { Sandbox } from '../sandbox';
import { startServer } from '../sandbox/server';
import { tour, type Stop } from '../sandbox/tour';
import { findChromium } from '../scripts/chromium';

declare const screens: { open: (name: string, params?: object) => void; back: () => void };

process.env.TZ = 'Asia/Ho_Chi_Minh'; // the back end's day is that of the phones

export const launchBrowser = () => chromium.launch({ executablePath: findChromium() });

/** What a page of that browser takes for the phone. */
export const phone = { viewport: { width: 375, height: 812 }, locale: 'vi-VN', timezoneId: 'Asia/Ho_Chi_Minh' };

/** The app, running in a stop's sub-app on a screen that asks nothing. */
export type Phone = {
  page: Page;
  sandbox: Sandbox;
  /** Opens the stop from there, or another one of its sub-app, and waits until it is at rest. */
  open: (other?: Stop) => Promise<void>;
  back: () => Promise<void>;
};

/** The screens of the tour behind a login: all, or those of some sub-apps and routes. */
export const stopsNamed = (names: string[]) =>
  tour.filter(
    ({ as, folder, route, name }) =>
      as !== 'nobody' && (!names.length || [folder, route, name].some((one) => names.includes(one))),
  );

/** Works through the stops of the app as it was last exported. Each start has a back end and a phone of its own. */
export async function onPhones(
  stops: Stop[],
  atOnce: number,
  work: (stop: Stop, start: () => Promise<Phone>) => Promise<void>,
) {
  const browser = await launchBrowser();

  async function run(stop: Stop) {
    const ends: (() => unknown)[] = [];
    await work(stop, async () => {
      const { url, sandbox, close } = await startServer('dist/web');
      const page = await browser.newPage({ ...phone, baseURL: url, hasTouch: true });
      page.setDefaultTimeout(120_000); // many phones keep the machine busy
      ends.push(() => page.close(), close);
      const rest = await visit(page, sandbox, { ...stop, route: 'Gallery', paramsIn: () => undefined });
      return {
        page,
        sandbox,
        open({ route, paramsIn } = stop) {
          const target = { name: route, params: paramsIn(sandbox.data) };
          return page.evaluate(({ name, params }) => screens.open(name, params), target).then(rest);
        },
        back: () => page.evaluate(() => screens.back()).then(rest),
      };
    });
    for (const end of ends) await end();
  }

  const waiting = stops.values();
  await Promise.all(
    Array.from({ length: atOnce }, async () => {
      for (const stop of waiting) await run(stop);
    }),
  );
  await browser.close();
}
