import { AsyncLocalStorage } from 'node:async_hooks';
import { readdirSync } from 'node:fs';

import type { Fields, Making, Operation } from '../src/api/client/engine';
import { people, personOf } from './cast';

type RecordOf<Args extends unknown[]> = Extract<Args[number], object>;
type Awaitable<Value> = Value | Promise<Value>;

export type Declared<Args extends unknown[], Reply> = Operation<Args, Reply> | Making<Args, Reply>;

/** Answers an operation: with the body, or with a whole `Response` when the status or a header matters. */
type Answer<Args extends unknown[], Reply> = (
  record: RecordOf<Args>,
  ...ids: string[]
) => Awaitable<(Partial<Reply> & Fields) | Response>;

type AnyAnswer = (record: never, ...ids: string[]) => Awaitable<Fields | Response>;

/** Every operation that the app declares, with its name. */
export const operations = readdirSync(`${__dirname}/../src/api`, { recursive: true, encoding: 'utf8' })
  .filter((file) => /^(?!client)\w+[/\\]\w+\.ts$/.test(file))
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  .flatMap((file) => Object.entries(require(`../src/api/${file}`) as Record<string, Partial<Operation>>))
  .flatMap(([name, { address, rule }]) => (address && rule ? [{ name, address, rule }] : []));

const declared = new Map(operations.map((operation) => [operation.address, operation]));

const requests = new AsyncLocalStorage<Request>();

/** Inside an answer: whose session the request carries. */
export const asker = () =>
  personOf(requests.getStore()?.headers.get('Authorization')?.split('-session-')[1]) ?? people.demo;

/** Inside an answer: the whole address of a path of this back end. */
export const ownAddress = (path: string) => new URL(path, requests.getStore()?.url).href;

/** The answers of one back end. */
export function createAnswers() {
  const answers = new Map<string, AnyAnswer>();

  const listeners: { address: string; hear: (record: never) => void }[] = [];

  const unanswered: string[] = [];

  return {
    /** The operations that were asked for and have no data: they got their own example of a good reply. */
    unanswered,

    answer<Args extends unknown[], Reply>({ address }: Declared<Args, Reply>, answer: Answer<Args, Reply>) {
      answers.set(address, answer);
    },

    /** Hears the requests of an operation that another service answers, as the upload service hands photos on. */
    listen<Args extends unknown[], Reply>({ address }: Declared<Args, Reply>, hear: (record: RecordOf<Args>) => void) {
      listeners.push({ address, hear });
    },

    /** Finds out which operation a request is, and answers it. */
    async respond(request: Request) {
      const path = new URL(request.url).pathname.slice(1).replace('/api/', '/');
      const found = findOperation(`${request.method} ${path}`, [...new Set([...answers.keys(), ...declared.keys()])]);
      if (!found) {
        unanswered.push(`${request.method} ${path}`);
        console.warn(`The sandbox knows no ${request.method} ${path}`);
        return Response.json({ message: `Không có ${path}` }, { status: 501 });
      }

      const { address, ids } = found;
      const answer = answers.get(address);
      if (answer) {
        const record = await readRecord(request);
        for (const listener of listeners) if (listener.address === address) listener.hear(record as never);
        const reply = await requests.run(request, () => answer(record as never, ...ids));
        if (reply instanceof Response) return reply;
        warnIfUnjudged(address, reply);
        return Response.json(reply);
      }
      const { name, rule } = declared.get(address)!;
      unanswered.push(name);
      console.warn(`The sandbox has no data for ${name}: it answers with ${JSON.stringify(rule.example)}`);
      return Response.json(rule.example);
    },
  };
}

export type Answers = ReturnType<typeof createAnswers>;

/** A reply that forgets the code of a good one reads as a refusal, of which a screen may say nothing. */
function warnIfUnjudged(address: string, reply: Fields) {
  const { name, rule } = declared.get(address) ?? {};
  if (!rule || rule.accepts(reply) || rule.refusal(reply)) return;
  if (Object.keys(rule.example).some((field) => field in reply)) return;
  console.warn(`The sandbox's answer to ${name} lacks what a good one holds: ${JSON.stringify(rule.example)}`);
}

/**
 * Of several addresses that fit, the one with the most fixed parts: "users/by-app" before "users/:id". An id that an
 * address names comes before one that only follows: "users/:id" before "users".
 */
function findOperation(requested: string, addresses: string[]) {
  const parts = requested.split('/');
  const fits = addresses.flatMap((address) => {
    const pattern = address.split('/');
    const ids = parts.filter((part, index) => part !== pattern[index]).map(decodeURIComponent);
    const isFit = pattern.every((part, index) => part === parts[index] || (part.startsWith(':') && parts[index]));
    return isFit ? [{ address, ids }] : [];
  });
  return fits.sort((one, other) => one.ids.length - other.ids.length || other.address.length - one.address.length)[0];
}

/** The query of a GET, else the JSON or the form that was sent. */
async function readRecord(request: Request): Promise<Fields> {
  if (request.method === 'GET') return fieldsOf(new URL(request.url).searchParams);
  if (request.headers.get('Content-Type')?.startsWith('multipart/')) {
    return fieldsOf((await request.formData()) as unknown as URLSearchParams);
  }
  return request.json().catch(() => ({}));
}

/** "role_list[]=1&role_list[]=19" is a list, and so are several files of one name. */
function fieldsOf(fields: URLSearchParams): Fields {
  const names = [...new Set(fields.keys())];
  return Object.fromEntries(
    names.map((name) => {
      const values = fields.getAll(name);
      return [name, name.endsWith('[]') || values.length > 1 ? values : values[0]];
    }),
  );
}
