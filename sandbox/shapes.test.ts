import { readdirSync, readFileSync } from 'node:fs';

import type { Fields } from '@/api/client/engine';
import { misfitsOf } from '@/api/client/mend';
import { operations } from './frame';
import { createSandbox } from './index';

/** What most questions hold. What the replies say joins it: an id from a list opens its record. */
const usual: Fields = {
  page: 1,
  limit: 50,
  pageQuery: 1,
  PageQuery: 1,
  PageSize: 50,
  PageIndex: 1,
  transport_trip_id: 1,
};

/** All time, under the names that services have for it. */
const between = (from: unknown, to: unknown): Fields => ({
  ...Object.fromEntries(
    ['fromDate', 'fromdate', 'from_date', 'startDate', 'StartDate', 'startdate'].map((name) => [name, from]),
  ),
  ...Object.fromEntries(['toDate', 'todate', 'to_date', 'endDate', 'EndDate', 'enddate'].map((name) => [name, to])),
});
const moments = between(0, 4e12);
const days = between('2000-01-01', '2100-01-01');

function gather(value: unknown, into: Fields) {
  if (Array.isArray(value)) return value.slice(0, 3).forEach((row) => gather(row, into));
  for (const [name, part] of Object.entries(value ?? {})) {
    if (typeof part === 'object') gather(part, into);
    else into[name] ??= part;
  }
}

const declarations = readdirSync('src/api', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => readFileSync(`src/api/${file}`, 'utf8'));
/** Names from declarations, and what the sandbox notes for itself in records that it sends whole. */
const names = new Set([
  ...declarations.join().match(/\w+/g)!,
  ...['backgroundColor', 'handedTo', 'isNew', 'payload', 'revenues', 'state', 'status_driver'],
]);
const isKnown = (name: string) => names.has(name) || /^day_\d+_(in|out)$/.test(name);

/** Writes would store such questions, and send them back. */
const reads = operations.filter(
  ({ name }) => /get|fetch|load|list|check|find|details|scan/i.test(name) && !/create|update|insert|delete/i.test(name),
);

test('the sandbox sends what the declarations know, and as they know it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation(); // not every question makes sense
  const seen = { ...usual };
  const judged = new Set<string>();
  const faults = new Set<string>();

  for (const question of [
    () => ({ ...usual, ...moments }),
    () => ({ ...usual, ...days }),
    () => ({ ...seen, ...days }),
  ]) {
    const sandbox = createSandbox();
    const record = question();
    for (const { name, address, rule } of reads) {
      const [method, base, path] = /^(\w+) (\w+)\/(.*)$/.exec(address)!.slice(1) as [string, string, string];
      const filled = path.replace(/:(\w+)/g, (_, id: string) => encodeURIComponent(String(seen[id] ?? 1)));
      const query = `?${new URLSearchParams(record as Record<string, string>).toString()}`;
      const request =
        method === 'GET'
          ? new Request(`http://sandbox/${base}/${filled}${query}`)
          : new Request(`http://sandbox/${base}/${filled}`, { method, body: JSON.stringify(record) });
      const response = await sandbox.fetch(request);
      const reply = (await response.json().catch(() => undefined)) as Fields | undefined;
      if (!response.ok || !reply || sandbox.unanswered.includes(name) || !rule.accepts(reply)) continue;

      judged.add(name);
      gather(reply, seen);
      for (const declared of [`${method} ${path}`, path.replace(/^v1\//, '')]) {
        const surplus = misfitsOf(reply, declared, true).filter((field) => !isKnown(/\w+(?=\W*$)/.exec(field)![0]));
        [...misfitsOf(reply, declared), ...surplus].forEach((field) => faults.add(`${name}: ${field}`));
      }
    }
  }
  expect([...faults]).toEqual([]);
  expect(judged.size).toBeGreaterThan(200);
});
