import { readdirSync, readFileSync } from 'node:fs';

import type { Fields } from '@/api/client/engine';
import { misfitsOf } from '@/api/client/mend';
import { replyShapes, shapes } from '@/api/client/shapes';
import { setClock } from '@test/clock';
import { operations } from './frame';
import { createSandbox, type Sandbox } from './index';
import { questionsTo, usual } from './questions';
import { clearanceSections } from './Ticket/values';

/** All time, under the names that services have for it. */
const between = (from: unknown, to: unknown): Fields => ({
  ...Object.fromEntries(
    ['fromDate', 'fromdate', 'from_date', 'startDate', 'StartDate', 'startdate'].map((name) => [name, from]),
  ),
  ...Object.fromEntries(['toDate', 'todate', 'to_date', 'endDate', 'EndDate', 'enddate'].map((name) => [name, to])),
});
const moments = between(0, 4e12);
const days = between('2000-01-01', '2100-01-01');

const declarations = readdirSync('src/api', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => readFileSync(`src/api/${file}`, 'utf8'));
/** Names from declarations, and what the sandbox notes for itself in records that it sends whole. */
const names = new Set([
  ...declarations.join().match(/\w+/g)!,
  ...['backgroundColor', 'buyer', 'fault', 'handedTo', 'isNew', 'parent', 'payload', 'revenues', 'state'],
  ...['status_driver', 'takenAt', ...clearanceSections.map(({ key }) => key)],
]);
/** The form of a payment is kept as it was filled in, and each day of a month has fields of its own. */
const isKnown = (field: string) =>
  names.has(/\w+(?=\W*$)/.exec(field)![0]) || /pm_attach\.values\.|\bday_\d+_(in|out)$/.test(field);

/** Writes would store such questions, and send them back. */
const reads = operations.filter(
  ({ name }) => /get|fetch|load|list|check|find|details|scan/i.test(name) && !/create|update|insert|delete/i.test(name),
);

/** By the address of an operation, how its declaration writes it, and the place of the reply in `shapes`. */
const replies = new Map(
  Object.entries(replyShapes).map(([declared, place]) => [
    declared.includes(' ') ? declared.split('?')[0]! : `POST v1/${declared}`,
    { declared, place: place! },
  ]),
);

/** The fields that have held something, by the place of their type. */
type Held = Map<number, Set<string>>;

const isEmpty = (value: unknown) => value == null || value === '' || (Array.isArray(value) && value.length === 0);

function noteHeld(value: unknown, place: number, held: Held) {
  const { rows, fields } = shapes[place]!;
  if (Array.isArray(value)) return value.forEach((row) => rows !== undefined && noteHeld(row, rows, held));
  if (!fields) return;
  const names = held.get(place) ?? new Set();
  held.set(place, names);
  for (const [name, part] of Object.entries(value ?? {})) {
    if (fields[name] === undefined || isEmpty(part)) continue;
    names.add(name);
    if (typeof part === 'object') noteHeld(part, fields[name], held);
  }
}

/** Types that have most of their fields in common come from one declaration, which they widen or narrow. */
function isHeld(place: number, name: string, held: Held) {
  const fields = Object.keys(shapes[place]!.fields!);
  return [...held].some(([other, names]) => {
    const others = shapes[other]!.fields!;
    const common = fields.filter((one) => one in others).length;
    return names.has(name) && common * 2 > Math.min(fields.length, Object.keys(others).length);
  });
}

/** The declared fields that have never held anything: "fetchWards.data[].ward_name". Each type is looked at once. */
function findEmpty(place: number, path: string, held: Held, looked: Set<string>): string[] {
  const { rows, fields = {} } = shapes[place]!;
  const type = JSON.stringify([rows, fields]);
  if (looked.has(type)) return [];
  looked.add(type);
  const inRows = rows === undefined ? [] : findEmpty(rows, `${path}[]`, held, looked);
  const inFields = Object.entries(fields).flatMap(([name, part]) =>
    isHeld(place, name, held) ? findEmpty(part, `${path}.${name}`, held, looked) : `${path}.${name}`,
  );
  return [...inRows, ...inFields];
}

/** A service explains itself only when something is wrong, and the worklist itself names the group of a bill. */
const isSaidElsewhere = (field: string) => /\.(message|user)$/.test(field);

test('the sandbox sends all that the declarations know, and as they know it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation(); // not every question makes sense
  setClock('2026-03-18T10:00+07:00'); // what there is depends on the day
  const held: Held = new Map();
  const judged = new Set<string>();
  const faults = new Set<string>();

  async function ask(sandbox: Sandbox, { name, address, rule }: (typeof operations)[number], record: Fields) {
    const [method, base, path] = /^(\w+) (\w+)\/(.*)$/.exec(address)!.slice(1) as [string, string, string];
    // An id stands in the address or, where that has no place for it, behind it.
    const filled = path.replace(/:(\w+)/g, (_, id: string) => encodeURIComponent(String(record[id] ?? 1)));
    const behind = record.id && !path.includes(':') ? `/${String(record.id)}` : '';
    const url = `http://sandbox/${base}/${filled}`;
    const request =
      method === 'GET'
        ? new Request(`${url}?${new URLSearchParams(record as Record<string, string>).toString()}`)
        : new Request(url + behind, { method, body: JSON.stringify(record) });
    const response = await sandbox.fetch(request);
    const reply = (await response.json().catch(() => undefined)) as Fields | undefined;
    if (!response.ok || !reply || sandbox.unanswered.includes(name) || !rule.accepts(reply)) return;

    judged.add(name);
    const { declared, place } = replies.get(`${method} ${path}`)!;
    noteHeld(reply, place, held);
    const surplus = misfitsOf(reply, declared, true).filter((field) => !isKnown(field));
    [...misfitsOf(reply, declared), ...surplus].forEach((field) => faults.add(`${name}: ${field}`));
  }

  for (const time of [moments, days]) {
    const sandbox = createSandbox();
    for (const operation of reads) await ask(sandbox, operation, { ...usual, ...time });
  }
  const sandbox = createSandbox();
  for (const [name, questions] of Object.entries(questionsTo(sandbox.data))) {
    const operation = operations.find((one) => one.name === name)!;
    for (const question of [questions].flat()) await ask(sandbox, operation, question);
  }
  expect([...faults]).toEqual([]);

  const looked = new Set<string>();
  const empty = reads.flatMap(({ name, address }) =>
    findEmpty(replies.get(address.replace(/ \w+\//, ' '))!.place, name, held, looked),
  );
  expect(empty.filter((field) => !isSaidElsewhere(field))).toEqual([]);
  expect(judged.size).toBeGreaterThan(200);
});
