// What screens leave behind in memory: drivers' screens are opened and left again, round after round.
// Alone, on the app as it was last exported: npx tsx bench/memory.ts
import { onPhones, stopsNamed } from './phones';

const rounds = 3;

export async function measureMemory() {
  const stops = stopsNamed(['BookDriverV2']).filter(({ route }) => !route.startsWith('MainTab'));

  await onPhones(stops.slice(0, 1), 1, async (_, start) => {
    const { page, open, back } = await start();
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Performance.enable');

    async function held() {
      await devTools.send('HeapProfiler.collectGarbage');
      const { metrics } = await devTools.send('Performance.getMetrics');
      const valueOf = (name: string) => metrics.find((one) => one.name === name)!.value;
      return { megabytes: valueOf('JSHeapUsedSize') / 1e6, elements: valueOf('Nodes') };
    }

    async function visitAll() {
      for (const stop of stops) {
        await open(stop);
        await back();
      }
    }

    await visitAll(); // their code and their answers stay
    const before = await held();
    for (let round = 0; round < rounds; round += 1) await visitAll();
    const after = await held();

    console.log(`\n${stops.length} screens, opened and left ${rounds} times more, leave behind:`);
    console.log(
      `  ${after.elements - before.elements} elements, ${(after.megabytes - before.megabytes).toFixed(1)} MB (of ${after.megabytes.toFixed(0)})`,
    );
  });
}

if (require.main === module) void measureMemory().then(() => process.exit());
