// The tour with the sandbox's good replies spoiled in turn.
// Alone, on the app as it was last exported: npx tsx bench/spoiled.ts [<sub-app or route> ...]
import { availableParallelism } from 'node:os';

import { brokenText } from '../e2e/visit';
import { gapWarning } from '../src/utils/texts';
import { onPhones, stopsNamed, type Phone } from './phones';
import { spoilings } from './spoilings';

const mostRequests = 150;
const patience = 60_000;

/** Opens the screen with all its replies spoiled in one way, and closes it again if it has stood that. */
async function tryOut({ page, sandbox, open, back }: Phone, spoil: (typeof spoilings)[string]) {
  const seen = { asked: 0, faults: [] as string[], hasGaps: false };
  page.removeAllListeners('pageerror').on('pageerror', ({ message }) => seen.faults.push(message));
  page.removeAllListeners('console').on('console', (message) => (seen.hasGaps ||= message.text() === gapWarning));

  const { fetch } = sandbox;
  const endless = new Promise<string[]>((end) => {
    setTimeout(() => end(['never comes to rest']), patience).unref();
    sandbox.fetch = async (request) => {
      if (++seen.asked > mostRequests) end(['asks without end']);
      return spoil(await fetch(request));
    };
  });
  const shown = open().then(() => brokenText(page));
  seen.faults.push(...(await Promise.race([endless, shown.catch(({ message }: Error) => [message])])));
  sandbox.fetch = fetch;

  await (seen.faults.length ? page.close() : back());
  return seen;
}

export async function measureSpoiled(names: string[] = []) {
  const stops = stopsNamed(names);
  const asking = new Set<string>();
  const gaps = new Set<string>();
  const broken: string[] = [];
  let tries = 0;
  const { error } = console;
  console.error = () => {}; // the server reports each connection that breaks

  await onPhones(stops, Number(process.env.WORKERS ?? availableParallelism()), async (stop, start) => {
    const name = `${stop.folder} ${stop.name}`;
    let phone = await start();
    for (const [how, spoil] of Object.entries(spoilings)) {
      if (phone.page.isClosed()) phone = await start();
      const { asked, faults, hasGaps } = await tryOut(phone, spoil);
      if (faults.length) broken.push(`  ${name}, ${how}: ${[...new Set(faults)].join('; ')}`);
      if (hasGaps) gaps.add(stop.name);
      if (!asked && !asking.has(name)) return; // there is no reply to be spoiled
      asking.add(name);
      tries++;
    }
    process.stdout.write('.');
  });
  console.error = error;

  console.log(`\nSpoiled replies: ${asking.size} of ${stops.length} screens ask for something when they open`);
  console.log(`Screens times spoilings tried: ${tries}`);
  console.log(
    [`Ended in an error, an endless loop or a program's word: ${broken.length}`, ...broken.sort()].join('\n'),
  );
  console.log(`Screens on which a text had such a word taken out: ${gaps.size}`, ...gaps);
  return broken.length;
}

if (require.main === module) void measureSpoiled(process.argv.slice(2)).then((broken) => process.exit(broken ? 1 : 0));
