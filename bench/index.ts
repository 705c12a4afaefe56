// How quickly the app starts. Prints ratios from one run, since the figures themselves depend on the machine.
import { execSync } from 'node:child_process';

import { compareStarts } from './start';

const run = (command: string) => execSync(command, { stdio: 'inherit' });

async function main() {
  run('npx expo export -p web --output-dir dist/web');
  run('npx expo export bench/empty -p web --output-dir ../../dist/empty');

  const [app, empty] = await compareStarts({ app: 'dist/web', empty: 'dist/empty' });
  const compare = (name: string, of: number, to: number, unit: string) =>
    console.log(`${name}: ${(of / to).toFixed(2)} × an empty app (${of.toFixed(0)} against ${to.toFixed(0)} ${unit})`);
  compare('Time to the first screen', app!.milliseconds, empty!.milliseconds, 'ms');
  compare('Memory', app!.megabytes, empty!.megabytes, 'MB');
}

void main();
