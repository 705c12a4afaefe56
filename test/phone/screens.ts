// Opens the stops of the tour in a release for Android, each on a phone and a back end of its own, and tells what went
// wrong: npx tsx test/phone/screens.ts <bundle> [1/2] [folder, route or name ...]. "1/2" is the first half of them.
import { createSandbox } from '../../sandbox';
import { people } from '../../sandbox/cast';
import { browserSessionsOf } from '../../sandbox/logins/sessions';
import { tour, type Stop } from '../../sandbox/tour';
import { stateAt } from '../../src/navigation/stateAt';
import { readBundle, screenIn, startApp, textsIn } from './phone';
import { createJudge } from './takes';

const [file = '', ...words] = process.argv.slice(2);
const [part = 1, parts = 1] = /^\d+\/\d+$/.test(words[0] ?? '') ? words.shift()!.split('/').map(Number) : [];

const bundle = readBundle(file);
const refuses = createJudge();

let faults = new Set<string>();
const fault = (what: unknown) => faults.add(String((what as Error | undefined)?.stack ?? what));
process.on('unhandledRejection', fault);
process.on('uncaughtException', fault);
console.warn = fault; // the sandbox does not know a request

async function open({ subApp, route, as, paramsIn }: Stop) {
  const sandbox = createSandbox();
  const stored = as === 'nobody' ? {} : browserSessionsOf(people[as]);
  const start = stateAt(subApp, route, paramsIn(sandbox.data));
  const phone = await startApp(bundle, { sandbox, stored, refuses, fault }, start);
  const text = textsIn(screenIn(phone.views())).join('\n');
  const odd = /^$|Khởi động lại|\b(null|undefined|NaN|Invalid Date)\b|\[object Object\]/.exec(text);
  if (odd) fault(`Shows "${odd[0]}"`);
}

async function main() {
  for (const stop of tour.filter((_, index) => index % parts === part - 1)) {
    if (words.length && ![stop.folder, stop.route, stop.name].some((name) => words.includes(name))) continue;
    faults = new Set();
    await open(stop);
    for (const what of faults) console.log(`${stop.folder}/${stop.name}: ${what.slice(0, 1000)}`);
  }
  process.exit();
}

void main();
