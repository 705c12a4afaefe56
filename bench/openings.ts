// How long each screen of the tour takes from its first opening until it is drawn with its data, on a slow processor.
// Alone, on the app as it was last exported: npx tsx bench/openings.ts [<sub-app or route> ...]
import { onPhones, stopsNamed } from './phones';
import { median } from './start';

/** In the page: notes the frame after each change of what it shows. */
const watchChanges = `
  window.times = { opened: performance.now(), drawn: 0 };
  new MutationObserver(() => requestAnimationFrame(() => (times.drawn = performance.now())))
    .observe(document.body, { childList: true, subtree: true });
`;

export async function measureOpenings(names: string[] = []) {
  const times: { name: string; milliseconds: number }[] = [];

  await onPhones(stopsNamed(names), Number(process.env.WORKERS ?? 3), async ({ folder, name }, start) => {
    const { page, open } = await start();
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await page.evaluate(watchChanges);
    await open();
    times.push({ name: `${folder} ${name}`, milliseconds: await page.evaluate<number>('times.drawn - times.opened') });
  });

  const usual = median(times.map(({ milliseconds }) => milliseconds));
  const slow = times.sort((one, other) => other.milliseconds - one.milliseconds);
  console.log(
    `\nFrom opening to drawn, processor slowed four times: ${usual.toFixed(0)} ms is the median of ${times.length} screens`,
  );
  console.log(`More than three times that: ${slow.filter(({ milliseconds }) => milliseconds > 3 * usual).length}`);
  for (const { name, milliseconds } of slow.slice(0, 5))
    console.log(`  ${name}: ${(milliseconds / usual).toFixed(2)} times`);
}

if (require.main === module) void measureOpenings(process.argv.slice(2)).then(() => process.exit());
