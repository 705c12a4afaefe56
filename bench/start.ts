/*
 * Compares how fast exported web apps start and how much memory they hold. `compareStarts` gives
 * each folder a local server, then lets `start` open them by turns, with a new browser every time.
 * The servers stay up through all rounds and are closed when the medians are taken. The results
 * come back in the order of the folders passed in, on which the caller relies.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import { launchBrowser, phone } from './phones';

type Measure = { milliseconds: number; megabytes: number };

/**
 * Sorts the caller's array in place. With an even count the upper of the two middle values is
 * taken: [4, 1, 3, 2] gives 3. The list must not be empty, or the result is undefined in spite of
 * its type.
 */
export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** The app's start in a fresh browser: until something can be pressed, and the memory that it holds then. */
async function start(url: string): Promise<Measure> {
  const browser = await launchBrowser();
  const page = await browser.newPage(phone);
  const begin = performance.now();
  // Goes on as soon as the answer begins to arrive, so the time ends with the first button and not
  // with the page's load event.
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByRole('button').first().waitFor();
  const milliseconds = performance.now() - begin;

  const devTools = await page.context().newCDPSession(page);
  // Without this, garbage that happens to be uncollected would count as memory held.
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await browser.close();
  return { milliseconds, megabytes: usedSize / 1e6 };
}

/** Takes turns, so that a busy moment of the machine meets both apps. */
export async function compareStarts(folders: { app: string; empty: string }, times = 9) {
  const apps = await Promise.all(
    Object.entries(folders).map(async ([name, root]) => {
      // A path that matches no file gets `index.html`, so the app's own routes load too.
      const pages = new Hono().use(serveStatic({ root })).get('*', serveStatic({ root, path: 'index.html' }));
      // Port 0 lets the system pick a free one, which is known once the server listens.
      const server = serve({ fetch: pages.fetch, hostname: '127.0.0.1', port: 0 });
      await once(server, 'listening');
      const { port } = server.address() as AddressInfo;
      return { name, server, url: `http://localhost:${port}`, measures: [] as Measure[] };
    }),
  );

  // Runs one round more than asked for: with 9 there are ten, of which nine count, and the median
  // is a true middle.
  for (let time = 0; time <= times; time += 1) {
    for (const { url, measures } of apps) {
      const measure = await start(url);
      if (time > 0) measures.push(measure); // the first one fills the machine's caches
    }
  }

  return apps.map(({ name, server, measures }) => {
    server.close();
    return {
      name,
      milliseconds: median(measures.map((one) => one.milliseconds)),
      megabytes: median(measures.map((one) => one.megabytes)),
    };
  });
}
