// The tour with the sandbox's good replies spoiled in turn.
// Alone, on the app as it was last exported: npx tsx bench/spoiled.ts [<sub-app or route> ...]
import { availableParallelism } from 'node:os';
import { chromium, type Browser, type Page } from '@playwright/test';

import { brokenText, visit } from '../e2e/visit';
import { startServer } from '../sandbox/server';
import { tour, type Stop } from '../sandbox/tour';
import { findChromium } from '../scripts/chromium';
import { subApps } from '../src/constants/subApps';
import { gapWarning } from '../src/utils/texts';
import { spoilings } from './spoilings';

const pagesAtOnce = Number(process.env.WORKERS ?? availableParallelism());
const mostRequests = 150;
const patience = 60_000;

type Spoil = (typeof spoilings)[string];

/** A phone with a back end of its own. It keeps the app's files from one visit to the next, and nothing else. */
async function createPhone(browser: Browser) {
  const { url, sandbox, close } = await startServer('dist/web');
  const context = await browser.newContext({ baseURL: url, viewport: { width: 375, height: 812 }, locale: 'vi-VN' });
  const { fetch } = sandbox;

  let last: { page: Page; as: Stop['as'] } | undefined;

  /** A page that is loaded again has the app compiled already. It serves one user. */
  async function pageFor({ as }: Stop) {
    if (last?.as === as && !last.page.isClosed()) return last.page.removeAllListeners();
    await last?.page.close();
    last = { page: await context.newPage(), as };
    return last.page;
  }

  /** All replies of a visit are spoiled at once. */
  async function open(stop: Stop, spoil: Spoil = (good) => good) {
    const page = await pageFor(stop);
    const asked: string[] = [];
    const faults: string[] = [];
    let hasGaps = false;
    page.on('pageerror', ({ message }) => faults.push(message));
    page.on('console', (message) => (hasGaps ||= message.text() === gapWarning));

    const endless = new Promise<string[]>((end) => {
      setTimeout(() => end(['never comes to rest']), patience).unref();
      sandbox.fetch = async (request) => {
        if (asked.push(new URL(request.url).pathname) > mostRequests) end(['asks without end']);
        return spoil(await fetch(request));
      };
    });
    const shown = visit(page, sandbox, stop).then(() => brokenText(page));
    faults.push(...(await Promise.race([endless, shown.catch(({ message }: Error) => [message])])));

    await page.goto('/metadata.json'); // the app stops, and its process stays
    const devTools = await context.newCDPSession(page);
    await devTools.send('Storage.clearDataForOrigin', { origin: url, storageTypes: 'local_storage,indexeddb' });
    await devTools.detach();
    if (faults.length) await page.close(); // ends a visit that still waits
    return { asked: asked.sort().join(), faults: [...new Set(faults)], hasGaps };
  }

  return { open, close };
}

export async function measureSpoiled(names: string[] = []) {
  const stops = tour.filter(
    (stop) => !names.length || [stop.folder, stop.route, stop.name].some((name) => names.includes(name)),
  );
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--disable-gpu'] });
  const phones = await Promise.all(Array.from({ length: pagesAtOnce }, () => createPhone(browser)));
  const { error } = console;
  console.error = () => {}; // the server reports each connection that breaks

  /** Each phone takes the next task when it is free. */
  async function share<Task>(tasks: Task[], run: (task: Task, phone: (typeof phones)[number]) => Promise<unknown>) {
    const waiting = tasks.values();
    await Promise.all(
      phones.map(async (phone) => {
        for (const task of waiting) await run(task, phone);
      }),
    );
  }

  // A screen that asks nothing besides what the home beneath it asks has no reply to be spoiled.
  const askedByHome = new Map<string, Promise<{ asked: string }>>();
  const asking: Stop[] = [];
  await share(stops, async (stop, { open }) => {
    const silent = { ...stop, route: 'Gallery', paramsIn: () => undefined }; // asks nothing itself
    const key = `${stop.subApp} ${stop.as}`;
    if (!askedByHome.has(key)) await askedByHome.set(key, open(silent)).get(key);
    const { asked } = await open(stop);
    if (asked && (stop.route === subApps[stop.subApp].home || asked !== (await askedByHome.get(key))?.asked))
      asking.push(stop);
  });

  const tries = asking.flatMap((stop) => Object.entries(spoilings).map(([how, spoil]) => ({ stop, how, spoil })));
  const broken: string[] = [];
  const gaps = new Set<string>();
  await share(tries, async ({ stop, how, spoil }, { open }) => {
    const { faults, hasGaps } = await open(stop, spoil);
    process.stdout.write(faults.length ? 'x' : '.');
    if (faults.length) broken.push(`  ${stop.folder} ${stop.name}, ${how}: ${faults.join('; ')}`);
    if (hasGaps) gaps.add(stop.name);
  });

  console.error = error;
  await browser.close();
  phones.forEach(({ close }) => close());

  console.log(`\nSpoiled replies: ${asking.length} of ${stops.length} screens ask for something when they open`);
  console.log(`Screens times spoilings tried: ${tries.length}`);
  console.log(
    [`Ended in an error, an endless loop or a program's word: ${broken.length}`, ...broken.sort()].join('\n'),
  );
  console.log(`Screens on which a text had such a word taken out: ${gaps.size}`, ...gaps);
  return broken.length;
}

if (require.main === module) void measureSpoiled(process.argv.slice(2)).then((broken) => process.exit(broken ? 1 : 0));
