import { readdirSync } from 'node:fs';

import type { Fields, Operation } from '../src/api/client/engine';

type RecordOf<Args extends unknown[]> = Extract<Args[number], object>;
type Awaitable<Value> = Value | Promise<Value>;

/** Answers an operation: with the body, or with a whole `Response` when the status or a header matters. */
type Answer<Args extends unknown[], Reply> = (
  record: RecordOf<Args>,
  ...ids: string[]
) => Awaitable<(Partial<Reply> & Fields) | Response>;

type AnyAnswer = (record: never, ...ids: string[]) => Awaitable<Fields | Response>;

/** What every declared operation answers at least, by its address. */
const declared = new Map(
  readdirSync(`${__dirname}/../src/api`)
    .filter((file) => /^\w+\.ts$/.test(file))
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    .flatMap((file) => Object.values(require(`../src/api/${file}`) as Record<string, Partial<Operation>>))
    .flatMap(({ address, rule }) => (address && rule ? [[address, rule.example] as const] : [])),
);

/** The answers of one back end. */
export function createAnswers() {
  const answers = new Map<string, AnyAnswer>();

  return {
    answer<Args extends unknown[], Reply>({ address }: Operation<Args, Reply>, answer: Answer<Args, Reply>) {
      answers.set(address, answer);
    },

    /** Finds out which operation a request is, and answers it. */
    async respond(request: Request) {
      const path = new URL(request.url).pathname.slice(1).replace('/api/', '/');
      const found = findOperation(`${request.method} ${path}`, [...new Set([...answers.keys(), ...declared.keys()])]);
      if (!found) {
        console.error(`The sandbox knows no ${request.method} ${path}`);
        return Response.json({ message: `Không có ${path}` }, { status: 501 });
      }

      const { address, ids } = found;
      const answer = answers.get(address);
      if (answer) {
        const reply = await answer((await readRecord(request)) as never, ...ids);
        return reply instanceof Response ? reply : Response.json(reply);
      }
      const example = declared.get(address);
      console.warn(`The sandbox has no data for ${address}: it answers with ${JSON.stringify(example)}`);
      return Response.json(example);
    },
  };
}

export type Answers = ReturnType<typeof createAnswers>;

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
