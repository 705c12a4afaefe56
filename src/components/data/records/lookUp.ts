import { inTime } from '@/utils/inTime';
import { NoAnswer, Refusal, tooLate, wantsLogin } from '@/utils/refusal';
import { own, ownersOf, type Doubt } from './doubts';
import type { Fate } from './judge';
import { idIn, isRecordOf, keyOf, type AnyKind, type Made } from './kinds';

// Whether a service has the record of a request whose answer was lost.

export type AnyMade = Made<unknown, unknown>;

export type Finding = {
  fate: Fate;
  made?: AnyMade;
  /** All rows that the list has by now. */
  listed?: string[];
  error?: Error;
};

/** For so long a press waits for a list that it can go without. */
export const shortly = 4000;

/** Each look asks anew: a list that is still on its way may be older than the record. */
const rowsFor = (kind: AnyKind, args: unknown[], patience: number) =>
  inTime((async () => (await kind.listed?.rows(...args)) ?? [])(), patience);

const keysOf = (kind: AnyKind, rows: unknown[]) => rows.map((row) => String(keyOf(kind, row)));

/**
 * The rows that are there before a record is sent. It goes without them when they take long or do not come. A line that
 * has broken for a moment is worth another try.
 */
export const rowsBefore = (kind: AnyKind, args: unknown[], tries = 3): Promise<string[] | undefined> =>
  rowsFor(kind, args, shortly).then(
    (rows) => keysOf(kind, rows),
    (error: unknown) => {
      const isLost = error instanceof NoAnswer && error.reply.status !== 500 && error.reply.code !== tooLate;
      return isLost && tries > 1 ? rowsBefore(kind, args, tries - 1) : undefined;
    },
  );

/** A list that did not come. */
function unlisted(error: unknown): Finding {
  if (error instanceof NoAnswer) return { fate: error.reply.status === 500 ? 'unclear' : 'silent', error };
  if (error instanceof Refusal) return { fate: wantsLogin(error) ? 'silent' : 'unclear', error };
  // What another version of the app has sent may not be looked for any more, and must hold nobody up.
  console.warn(error);
  return { fate: 'missing' };
}

/** Takes a record for the one that a request has made. */
export function claim(kind: AnyKind, doubt: Doubt, id: AnyMade['id']) {
  if (id !== undefined && kind.listed && kind.listed.newBy !== 'content') own(kind.name, id, doubt.id);
}

type Awaited = { kind: string; doubt: Doubt; answer: Promise<unknown> };
/** Requests whose answers are still to come. */
const unanswered = new Set<Awaited>();

/** Answers the reply to a request, for which look-ups wait. */
export async function replyTo(kind: AnyKind, doubt: Doubt, args: unknown[]) {
  const answer = kind.make.carryOut(...args).then((reply) => {
    claim(kind, doubt, idIn(kind, reply));
    return reply;
  });
  const request = { kind: kind.name, doubt, answer };
  unanswered.add(request);
  return answer.finally(() => unanswered.delete(request));
}

/** Looks for the record of an earlier request, and takes it for that one alone. */
export const lookUp = (kind: AnyKind, doubt: Doubt, patience = 12_000): Promise<Finding> =>
  find(kind, doubt, patience).catch(unlisted);

async function find(kind: AnyKind, doubt: Doubt, patience: number): Promise<Finding> {
  if (!kind.listed) return { fate: 'missing' };
  const { newBy, complete } = kind.listed;
  const list = await rowsFor(kind, doubt.args, patience);
  const rows = complete ? await inTime(complete(list, ...doubt.args), patience) : list;
  const listed = keysOf(kind, rows);

  const findOwn = () => {
    const ownerOf = newBy === 'content' ? () => undefined : ownersOf(kind.name); // there can be only one, whoever asks
    const isFree = (row: unknown) => {
      const id = keyOf(kind, row);
      return id === undefined || (!doubt.known?.includes(String(id)) && !ownerOf(id));
    };
    // One that was found before stays its own: a like one that has come since is another's.
    return (
      rows.find((row) => ownerOf(keyOf(kind, row)) === doubt.id) ??
      rows.find((row) => isFree(row) && isRecordOf(kind, row, doubt))
    );
  };

  // It may also be that of a like request, whose answer is still to come.
  const isRival = (request: Awaited, row: unknown) =>
    newBy !== 'content' &&
    request.kind === kind.name &&
    request.doubt.id !== doubt.id &&
    isRecordOf(kind, row, request.doubt);
  let row = findOwn();
  for (;;) {
    const rivals = row === undefined ? [] : [...unanswered].filter((request) => isRival(request, row));
    if (rivals.length === 0) break;
    await Promise.allSettled(rivals.map(({ answer }) => answer));
    row = findOwn();
  }

  if (row === undefined) return { fate: 'missing', listed };
  if (newBy === 'list' && !doubt.known) return { fate: 'unclear', listed };
  const id = keyOf(kind, row);
  claim(kind, doubt, id);
  return { fate: 'stored', made: { row, id } };
}
