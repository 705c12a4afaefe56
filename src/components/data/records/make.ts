import { useState } from 'react';

import { timeAt } from '@/api/client/clock';
import type { Id } from '@/api/client/engine';
import { outbox, type Upload } from '@/platform/outbox';
import { userOf, withoutSecrets } from '@/platform/outbox/entries';
import { dayText } from '@/utils/dateTexts';
import { commonFailure } from '@/utils/messages';
import { NoAnswer, noneIfRefused, Refusal } from '@/utils/refusal';
import { tellLateChange } from '../useVisits';
import { allDoubts, forgetDoubt, keepDoubt, type Doubt } from './doubts';
import { contentOf, idIn, isRecordOf, keyOf, type RecordKind } from './kinds';
import { dropUploads, heldOf, releaseUploads } from './uploads';

/** A stored record: as the service answered, or as it lists it, where the answer was lost. */
export type Made<Reply, Row> = { id?: Id; reply?: Reply; row?: Row };

/** By then its user has seen what became of it, and sends something else. */
const longAgo = 7 * 24 * 60 * 60_000;

function forgetOldDoubts() {
  for (const doubt of allDoubts())
    if (Date.now() - doubt.at > longAgo && heldOf(doubt).length === 0) forgetDoubt(doubt);
}

type Following<Row> = {
  /** What follows the record once it is stored: photos, say. `recordId` stands in their fields for its id. */
  uploads?: Upload[];
  /** The rows that are listed already, if they are known: they need not be asked for. */
  known?: Row[];
};
export type Try<Args, Row> = Following<Row> & { args: Args };

export const mayBeStored = (says = '') =>
  `${says || commonFailure}\nHệ thống có thể đã ghi nhận, hãy kiểm tra trước khi gửi lại.`;

/** For whoever has changed something since, or comes from a new form: success would be said of the wrong thing. */
export const storedEarlier = (at: number, how = '') =>
  `Lần gửi lúc ${dayText(at, 'HH:mm DD/MM')} đã được ghi nhận${how && `: ${how}`}.\n` +
  'Nội dung trên màn hình chưa được gửi.';

/** What was sent earlier is stored, and what was asked for now has not been sent. */
export class StoredEarlier extends Refusal {
  constructor(
    message: string,
    readonly args: unknown[],
    /** When that was, by the phone's time. */
    readonly at: number,
    readonly row?: unknown,
    /** It was sent from the same form, and changed since. */
    readonly isChanged = false,
  ) {
    super(message, {});
  }
}

/** Requests under way, by the doubt that each leaves if its answer is lost. */
const running = new Map<string, Promise<Made<unknown, unknown>>>();
/** Records that are accounted for: of several like ones, each is one request's. */
export const claimed = new Set<string>();
/** Requests whose answers are still to come, with their kinds: what one of them has stored is no other's. */
const unanswered = new Map<Promise<unknown>, string>();
/** Like requests that lose their answers together look into one list. */
const lists = new Map<string, Promise<unknown[] | null | undefined>>();

function shared<Row>(name: string, load: () => Promise<Row[] | null | undefined>) {
  const list = (lists.get(name) as ReturnType<typeof load>) ?? load().finally(() => lists.delete(name));
  lists.set(name, list);
  return list;
}

/** Everything that a kind of record needs to be stored once, for one visit to its form. */
function makerOf<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>, visit: string) {
  type Outcome = Made<Reply, Row>;
  const { listed } = kind;
  const isOnlyOne = listed?.newBy === 'content';
  const nameOf = (id?: Id) => `${kind.name} ${id}`;
  const aboutOf = (args: Args) => JSON.stringify(kind.about?.(...args) ?? null);
  const kept = (args: Args) => withoutSecrets(args as never) as unknown as Args;

  async function rowsFor(args: Args) {
    if (!listed) return [];
    const list = shared(JSON.stringify([kind.name, kept(args)]), () => listed.rows(...args));
    return (await list.catch(noneIfRefused)) ?? [];
  }

  /** The record of an earlier request, if the service has it. */
  async function find(doubt: Doubt, take = claim): Promise<Outcome | undefined> {
    const args = doubt.args as Args;
    await Promise.allSettled([...unanswered].map(([request, name]) => name === kind.name && request));
    const rows = await rowsFor(args);
    if (!listed) return undefined;
    const row = rows.find((one) => {
      const id = keyOf(listed, one);
      const isTaken = id !== undefined && (doubt.known.includes(String(id)) || claimed.has(nameOf(id)));
      return !isTaken && isRecordOf(listed, kind.stamps, one, args, doubt.since);
    });
    return row && take({ row, id: keyOf(listed, row) });
  }

  function claim(made: Outcome) {
    if (made.id !== undefined && !isOnlyOne) claimed.add(nameOf(made.id));
    return made;
  }

  const letFollow = (doubt: Doubt, { id, row }: Outcome) =>
    releaseUploads(heldOf(doubt), row && listed?.lacksId ? undefined : id);

  /** Nobody doubts it any more, and what follows it may go. */
  function settle(doubt: Doubt, made: Outcome) {
    letFollow(doubt, made);
    forgetDoubt(doubt);
    return made;
  }

  async function carryOut(doubt: Doubt, args: Args, isRepeated: boolean): Promise<Outcome> {
    const request = kind.make.carryOut(...args);
    unanswered.set(request, kind.name);
    try {
      const reply = await request.finally(() => unanswered.delete(request));
      return settle(doubt, claim({ id: idIn(kind, reply), reply }));
    } catch (error) {
      const isLost = error instanceof NoAnswer;
      // A repeat may be refused because the first try has arrived after all.
      const found = (isLost || isRepeated) && (await find(doubt).catch(() => undefined));
      if (found) return settle(doubt, found);
      if (isLost && listed) throw error;

      if (!isLost) await dropUploads(heldOf(doubt));
      if (heldOf(doubt).length === 0) forgetDoubt(doubt);
      throw isLost ? new NoAnswer(error.reply, mayBeStored(error.message)) : error;
    }
  }

  /** Uploads are safe before their record is sent. Those of the last try give way to them. */
  async function hold(doubt: Doubt, uploads: Upload[] = []) {
    const ids = await Promise.all(uploads.map((upload) => outbox.hold(upload, doubt.id)));
    if (ids.length > 0) await dropUploads(heldOf(doubt).filter(({ id }) => !ids.includes(id)));
  }

  /** Everything that must be known and kept before the request goes. */
  async function prepare({ args, uploads, known }: Try<Args, Row>, earlier?: Doubt) {
    const before = listed?.newBy === 'list' && !earlier ? (known ?? (await rowsFor(args))) : [];
    const doubt: Doubt = {
      id: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
      kind: kind.name,
      owner: userOf(kind.subApp),
      about: aboutOf(args),
      args: kept(args),
      since: timeAt(kind.make.address.split(/[ /]/)[1]!),
      known: before.map((row) => String(keyOf(listed!, row))),
      ...earlier, // that one may still arrive, and is then taken for this one
      visit,
      at: Date.now(),
    };
    await hold(doubt, uploads);
    return doubt;
  }

  function send(doubt: Doubt, args: Args, isRepeated: boolean) {
    keepDoubt(doubt); // the app may end before the answer comes
    const request = carryOut(doubt, args, isRepeated);
    running.set(doubt.id, request);
    return request.finally(() => running.delete(doubt.id));
  }

  /** What has become of an earlier request. While the service does not tell, nothing is sent. */
  async function outcomeOf(doubt: Doubt) {
    const ended = (await running.get(doubt.id)?.catch(() => undefined)) as Outcome | undefined;
    return ended ?? find(doubt);
  }

  function tell(doubt: Doubt, made: Outcome): never {
    settle(doubt, made);
    tellLateChange();
    const how = made.row && listed?.tell?.(made.row);
    throw new StoredEarlier(
      `${storedEarlier(doubt.at, how)} ${isOnlyOne ? 'Hãy mở lại mục đã ghi nhận để xem hoặc sửa.' : 'Nhấn lại nếu muốn gửi thêm.'}`,
      doubt.args,
      doubt.at,
      made.row,
      doubt.visit === visit,
    );
  }

  const isLike = (doubt: Doubt, { args }: Try<Args, Row>) =>
    contentOf(kind.stamps, doubt.args) === contentOf(kind.stamps, kept(args));

  /** Whether the service has what an earlier try has sent. */
  async function foundAgain(one: Try<Args, Row>, doubt: Doubt) {
    const made = await outcomeOf(doubt);
    if (!made) return undefined;
    if (doubt.visit !== visit && !isOnlyOne) tell(doubt, made);
    await hold(doubt, one.uploads);
    return settle(doubt, made);
  }

  /** All go at once, in their order. The first failure is thrown when each has had its answer. */
  async function makeAll(tries: Try<Args, Row>[], onMade?: (made: Outcome, index: number) => void) {
    const subjects = tries.map(({ args }) => aboutOf(args));
    const isOurs = ({ owner, about, ...doubt }: Doubt) =>
      doubt.kind === kind.name && owner === userOf(kind.subApp) && subjects.includes(about);
    forgetOldDoubts();
    const doubts = allDoubts().filter(isOurs);
    const repeated = tries.map((one) => {
      const index = doubts.findIndex((doubt) => isLike(doubt, one));
      return index < 0 ? undefined : doubts.splice(index, 1)[0];
    });

    for (const doubt of doubts) {
      const made = await outcomeOf(doubt);
      if (made) tell(doubt, made);
      if (heldOf(doubt).length === 0) forgetDoubt(doubt);
    }
    const found = await Promise.all(tries.map((one, index) => repeated[index] && foundAgain(one, repeated[index])));

    // One without uploads has none to keep first, and would overtake the others.
    const prepared = await Promise.allSettled(
      tries.map((one, index) => (found[index] ? undefined : prepare(one, repeated[index]))),
    );
    const results = await Promise.allSettled(
      prepared.map(async (one, index) => {
        if (one.status === 'rejected') throw one.reason;
        const made = one.value ? await send(one.value, tries[index]!.args, !!repeated[index]) : found[index]!;
        onMade?.(made, index);
        return made;
      }),
    );
    // The same photo tells of the same record: it waits with this try, and with no earlier one that has not arrived.
    const photos = tries.flatMap(({ uploads = [] }) => uploads.flatMap(({ photo }) => photo?.uri ?? []));
    await dropUploads(doubts.flatMap(heldOf).filter(({ photo }) => photo && photos.includes(photo.uri)));

    const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
    if (failures.length > 0) throw failures.find((failure) => failure instanceof NoAnswer) ?? failures[0];
    return results.flatMap((result) => (result.status === 'fulfilled' ? [result.value] : []));
  }

  /** What follows a record that is stored goes out; the doubt stays, for whoever sends it again. */
  async function followUp(doubt: Doubt) {
    const made = await find(doubt, (one) => one);
    if (made) letFollow(doubt, made);
    return made;
  }

  return { makeAll, followUp };
}

let visits = 0;
const newVisit = () => `${Date.now()} ${visits++}`;

/**
 * Stores a record, or takes a step, once. After a lost answer it is looked for, also after Back and a restart, and
 * never sent while its fate is unknown. Success is said only of what was sent: who has changed something since, or
 * comes from a new form, is told that the earlier one is stored.
 */
export function useMake<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>) {
  const makeAll = useMakeAll(kind);
  return async (args: Args, following?: Following<Row>) => (await makeAll([{ args, ...following }]))[0]!;
}

/** The same for several records, which go at once. `onMade` hears of each that is stored, also when others fail. */
export function useMakeAll<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>) {
  const [visit] = useState(newVisit);
  return makerOf(kind, visit).makeAll;
}

/** For a step that can be taken only once, whoever asks for it. */
export const makeOnce = async <Args extends unknown[], Reply, Row>(
  kind: RecordKind<Args, Reply, Row>,
  args: NoInfer<Args>,
  following?: Following<Row>,
) => (await makerOf(kind, '').makeAll([{ args, ...following }]))[0]!;

/**
 * Uploads that wait for a record go out as soon as its service lists it, also when nobody sends it again. Each kind of
 * record that has uploads stands under its name: `{ toll: (doubt) => followUp(toll, doubt) }`.
 */
export async function settleUploads(kinds: Record<string, (doubt: Doubt) => Promise<unknown>>) {
  for (const doubt of allDoubts()) {
    const isWaiting = !running.has(doubt.id) && heldOf(doubt).length > 0;
    if (isWaiting) await kinds[doubt.kind]?.(doubt).catch(console.warn);
  }
}

export const followUp = <Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>, doubt: Doubt) =>
  makerOf(kind, '').followUp(doubt);
