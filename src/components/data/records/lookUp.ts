import { withoutSecrets } from '@/platform/outbox/entries';
import { Refusal } from '@/utils/refusal';
import { allDoubts, type Doubt } from './doubts';
import { isRecordOf, keyOf, type Made, type RecordKind } from './kinds';

// Whether a service has the record of a request whose answer was lost.

/** Requests whose answers are still to come, with their kinds: what one of them has stored is no other's. */
const unanswered = new Map<Promise<unknown>, string>();
/** Like requests that lose their answers together look into one list. */
const lists = new Map<string, Promise<unknown[] | null | undefined>>();
/** Of several like records each is one request's: its doubt, by the name of the record. */
export const claimed = new Map<string, string>();

/** Gives the answer on, and lets look-ups wait for it. */
export function awaited<Reply>(kind: string, request: Promise<Reply>) {
  unanswered.set(request, kind);
  return request.finally(() => unanswered.delete(request));
}

/** A service may refuse a list that is empty. One that wants a new login has not looked. */
function noneIfRefused(error: unknown) {
  if (error instanceof Refusal && ![401, 403, 408].includes(Number(error.reply.status))) return undefined;
  throw error;
}

export async function rowsFor<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>, args: Args) {
  if (!kind.listed) return [];
  const name = JSON.stringify([kind.name, withoutSecrets(args as never)]);
  const running = lists.get(name) as Promise<Row[] | null | undefined> | undefined;
  const list = running ?? kind.listed.rows(...args).finally(() => lists.delete(name));
  lists.set(name, list);
  return (await list.catch(noneIfRefused)) ?? [];
}

/** Takes a record for the one that a request has made. */
export function claim<Args extends unknown[], Reply, Row>(
  kind: RecordKind<Args, Reply, Row>,
  doubt: Doubt,
  made: Made<Reply, Row>,
) {
  if (made.id !== undefined) claimed.set(`${kind.name} ${made.id}`, doubt.id);
  return made;
}

/** The record of an earlier request, if the service has it. Its silence is thrown. */
export async function lookUp<Args extends unknown[], Reply, Row>(
  kind: RecordKind<Args, Reply, Row>,
  doubt: Doubt,
): Promise<Made<Reply, Row> | undefined> {
  const { listed, stamps } = kind;
  if (!listed) return undefined;
  const args = doubt.args as Args;
  await Promise.allSettled([...unanswered].map(([request, name]) => name === kind.name && request));
  const rows = await rowsFor(kind, args);
  const earlier = allDoubts().filter((one) => one.kind === kind.name);
  function ownerOf(one: Row) {
    if (listed!.newBy === 'content') return undefined; // there can be only one, whoever asks
    const id = String(keyOf(listed!, one));
    return claimed.get(`${kind.name} ${id}`) ?? earlier.find(({ found }) => found === id)?.id;
  }
  const isFree = (one: Row) => {
    const id = keyOf(listed, one);
    return id === undefined || (!doubt.known.includes(String(id)) && !ownerOf(one));
  };
  // One that was found before stays its own: a like one that has come since is another's.
  const row =
    rows.find((one) => ownerOf(one) === doubt.id) ??
    rows.find((one) => isFree(one) && isRecordOf(listed, stamps, one, args, doubt.since));
  return row && claim(kind, doubt, { row, id: keyOf(listed, row) });
}
