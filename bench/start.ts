import { chromium } from '@playwright/test';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import { findChromium } from '../scripts/chromium';

type Measure = { milliseconds: number; megabytes: number };

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** The app's start in a fresh browser: until something can be pressed, and the memory that it holds then. */
async function start(url: string): Promise<Measure> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  const begin = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByRole('button').first().waitFor();
  const milliseconds = performance.now() - begin;

  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await browser.close();
  return { milliseconds, megabytes: usedSize / 1e6 };
}

/** Takes turns, so that a busy moment of the machine meets both apps. */
export async function compareStarts(folders: { app: string; empty: string }, times = 9) {
  const servers = Object.entries(folders).map(([name, root]) => {
    const pages = new Hono().use(serveStatic({ root })).get('*', serveStatic({ root, path: 'index.html' }));
    return { name, server: serve({ fetch: pages.fetch, hostname: '127.0.0.1', port: 0 }), measures: [] as Measure[] };
  });

  for (let time = 0; time <= times; time += 1) {
    for (const { server, measures } of servers) {
      const { port } = server.address() as { port: number };
      const measure = await start(`http://localhost:${port}`);
      if (time > 0) measures.push(measure); // the first one fills the machine's caches
    }
  }

  const results = servers.map(({ name, server, measures }) => {
    server.close();
    return {
      name,
      milliseconds: median(measures.map((one) => one.milliseconds)),
      megabytes: median(measures.map((one) => one.megabytes)),
    };
  });
  return results;
}
