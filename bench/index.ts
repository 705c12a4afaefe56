// How quick the app is. Prints ratios from one run, since the figures themselves depend on the machine.
import { execSync } from 'node:child_process';
import { readFileSync, statSync } from 'node:fs';

import { measureDeliveries } from './deliveries';
import { measureMemory } from './memory';
import { measureOpenings } from './openings';
import { measureScans } from './scans';
import { measureSpoiled } from './spoiled';
import { compareStarts } from './start';
import { measureStations } from './stations';
import { measureTaps } from './taps';
import { compareWorklists } from './worklist';

/**
 * Blocks until the command ends and throws if it exits with an error, so a failed export stops the
 * run before anything is measured.
 */
const run = (command: string, cwd = '.') => execSync(command, { cwd, stdio: 'inherit' });
const percent = (share: number) => `${(share * 100).toFixed(1)} %`;

/** Kilobytes of code that a page loads before it draws. */
function firstFile(folder: string) {
  // Finds a script just where `src` is the tag's first attribute. The path is joined to the folder
  // as it stands, so it has to begin with a slash: `dist/web` and `/a.js` give `dist/web/a.js`.
  const scripts = readFileSync(`${folder}/index.html`, 'utf8').matchAll(/<script src="([^"]+)"/g);
  return [...scripts].reduce((sum, [, file]) => sum + statSync(folder + file).size, 0) / 1000;
}

/**
 * Divides the first figure by the second: 1500 and 1000 ms print as "1.50 times (1500 against 1000
 * ms)".
 */
function compare(what: string, one: number, other: number, unit: string) {
  console.log(`${what}: ${(one / other).toFixed(2)} times (${one.toFixed(0)} against ${other.toFixed(0)} ${unit})`);
}

async function main() {
  // Both exports come first, because the measurements below serve what they write to `dist`.
  run('npx expo export -p web --output-dir dist/web');
  // Runs inside `bench/empty`, so the output path climbs two folders to land beside the app's own
  // export.
  run('npx expo export -p web --output-dir ../../dist/empty', 'bench/empty');

  // The names on the left rely on the results keeping the order of the keys passed in.
  const [app, empty] = await compareStarts({ app: 'dist/web', empty: 'dist/empty' });
  console.log('\nThe app against an empty one');
  compare('Time to the first screen', app!.milliseconds, empty!.milliseconds, 'ms');
  compare('The first file', firstFile('dist/web'), firstFile('dist/empty'), 'KB');
  compare('Memory', app!.megabytes, empty!.megabytes, 'MB');

  const { long, short } = await compareWorklists();
  console.log('\nA worklist of 5,000 bills against one of 50');
  compare('Time to the first rows', long.milliseconds, short.milliseconds, 'ms');
  console.log(`Late frames while scrolling: ${percent(long.late)} against ${percent(short.late)}`);

  console.log();
  await measureOpenings();
  await measureMemory();

  // From here on faults are counted, not times: the machine may have other work again.
  await measureDeliveries();
  await measureScans();
  await measureSpoiled();
  await measureStations();
  await measureTaps();
  run('TAPS=1 npx jest forms.test');
}

void main();
