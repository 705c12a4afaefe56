/*
 * Turns a good reply of the back end into a bad one, in a different way for each entry of
 * `spoilings`. Most entries go through `everywhere`, which parses the body, rebuilds it with a
 * change applied and answers with the original status. `lists` and `fields` narrow that change to
 * arrays or to plain values. The last three entries ignore the good reply and answer with
 * something of their own.
 */
import { operations } from '../sandbox/frame';

type Change = (value: unknown) => unknown;

/** What makes a reply a good one is spared: else the screen would only see a refusal. */
const verdicts = new Set(
  operations.flatMap(({ rule }) => Object.keys(rule.example).filter((key) => typeof rule.example[key] !== 'object')),
);

const isRecord = (value: unknown): value is object => !!value && typeof value === 'object' && !Array.isArray(value);

/** Changes every value of a reply, from the inside out. */
function everywhere(change: Change) {
  // Keys are spared at the top level of a reply alone, since `walk` calls this without the set. A
  // spared key that holds a record or list is still walked.
  const inside = (record: object, spared?: Set<string>) =>
    Object.fromEntries(
      Object.entries(record).map(([key, value]) => [
        key,
        spared?.has(key) && typeof value !== 'object' ? value : walk(value),
      ]),
    );
  // Children are changed before the list around them, so what a change adds is not changed again:
  // [1, 2] becomes [null, 1, 2, null].
  const walk: Change = (value) =>
    change(Array.isArray(value) ? value.map(walk) : isRecord(value) ? inside(value) : value);

  // Reads a clone, so that a body that isn't JSON can be passed on unread.
  return async (good: Response) => {
    const body: unknown = await good
      .clone()
      .json()
      .catch(() => undefined);
    if (body === undefined) return good;
    // A top-level list may have become undefined, which `Response.json` can't write, hence the
    // null. Inside a record, an undefined value makes its key vanish.
    return Response.json((isRecord(body) ? inside(body, verdicts) : walk(body)) ?? null, good);
  };
}

const lists = (change: (list: unknown[]) => unknown) =>
  everywhere((value) => (Array.isArray(value) ? change(value) : value));
/**
 * Null counts as an object here, so a field that is already null stays so.
 */
const fields = (change: Change) => everywhere((value) => (typeof value === 'object' ? value : change(value)));

/**
 * 5 becomes '5' and '007' becomes 7, losing its zeros; 'KV12' stays as it is.
 */
const otherDigits: Change = (value) =>
  typeof value === 'number' ? String(value) : /^\d+$/.test(String(value)) ? Number(value) : value;

/** The connection breaks off before the first byte of an answer. */
export const cutOff = () => new Response(new ReadableStream({ start: (answer) => answer.error(new Error('cut off')) }));

/** What becomes of a good reply. */
export const spoilings: Record<string, (good: Response) => Response | Promise<Response>> = {
  'null in lists': lists((list) => [null, ...list, null]),
  'lists missing': lists(() => undefined),
  'texts for lists': lists(() => 'abc'),
  'records for lists': lists(() => ({})),
  'fields null': fields(() => null),
  'records for fields': fields(() => ({ value: 1 })),
  'words for numbers': fields((value) => (typeof value === 'number' ? 'abc' : value)),
  'digits of the other kind': fields(otherDigits),
  '500 with a message': () => Response.json({ message: 'Máy chủ đang bận' }, { status: 500 }),
  'an HTML page': () => new Response('<html><body>Wi-Fi</body></html>', { headers: { 'Content-Type': 'text/html' } }),
  'no answer': cutOff,
};
