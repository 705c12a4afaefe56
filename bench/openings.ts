// How long each screen of the tour takes from its first opening until it is drawn with its data, on a slow processor.
// Alone, on the app as it was last exported: npx tsx bench/openings.ts [<sub-app or route> ...]
import type { Stop } from '../sandbox/tour';
import { onPhones, stopsNamed } from './phones';
import { median } from './start';

/** In the page: notes the frame after each change of what it shows. */
const watchChanges = `
  window.times = { opened: performance.now(), drawn: 0 };
  new MutationObserver(() => requestAnimationFrame(() => (times.drawn = performance.now())))
    .observe(document.body, { childList: true, subtree: true });
`;

type Opening = { stop: Stop; milliseconds: number };

/** How long each stop takes, three at a time. */
async function openAll(stops: Stop[]) {
  const openings: Opening[] = [];
  await onPhones(stops, Number(process.env.WORKERS ?? 3), async (stop, start) => {
    const { page, open } = await start();
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await page.evaluate(watchChanges);
    await open();
    openings.push({ stop, milliseconds: await page.evaluate<number>('times.drawn - times.opened') });
  });
  return openings;
}

export async function measureOpenings(names: string[] = []) {
  const openings = await openAll(stopsNamed(names));
  const usual = median(openings.map(({ milliseconds }) => milliseconds));

  // A busy moment of the machine makes any screen look slow: such a one is opened twice more, and the middle counts.
  const slow = openings.filter(({ milliseconds }) => milliseconds > 2 * usual).map(({ stop }) => stop);
  const again = [...(await openAll(slow)), ...(await openAll(slow))];
  const times = openings
    .map(({ stop, milliseconds }) => ({
      name: `${stop.folder} ${stop.name}`,
      times: median([milliseconds, ...again.filter((one) => one.stop === stop).map((one) => one.milliseconds)]) / usual,
    }))
    .sort((one, other) => other.times - one.times);

  console.log(
    `\nFrom opening to drawn, processor slowed four times: ${usual.toFixed(0)} ms is the median of ${times.length} screens`,
  );
  console.log(`More than three times that: ${times.filter((one) => one.times > 3).length}`);
  for (const one of times.slice(0, 5)) console.log(`  ${one.name}: ${one.times.toFixed(2)} times`);
}

if (require.main === module) void measureOpenings(process.argv.slice(2)).then(() => process.exit());
