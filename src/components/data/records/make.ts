import { useState } from 'react';

import { timeAt } from '@/api/client/clock';
import { outbox, type Upload } from '@/platform/outbox';
import { userOf, withoutSecrets } from '@/platform/outbox/entries';
import { dayText } from '@/utils/dateTexts';
import { parseJson } from '@/utils/json';
import { commonFailure } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { tellLateChange } from '../useVisits';
import { allDoubts, findDoubt, forgetDoubt, keepDoubt, type Doubt } from './doubts';
import { contentOf, idIn, keyOf, type Made, type RecordKind } from './kinds';
import { awaited, claim, lookUp, rowsFor } from './lookUp';
import { dropUploads, heldOf, markOf, releaseUploads } from './uploads';

/** By then its user has seen what became of it, and sends something else. */
const longAgo = 7 * 24 * 60 * 60_000;

function forgetOldDoubts() {
  for (const doubt of allDoubts())
    if (Date.now() - doubt.at > longAgo && heldOf(doubt).length === 0) forgetDoubt(doubt);
}

/**
 * Its user has sent by hand what was to follow it, such as money, and left nothing to be sent. Who enters the same on
 * another day has collected it again.
 */
const isClosed = (doubt: Doubt) =>
  !!doubt.sent?.length && heldOf(doubt).every(({ isNotice }) => isNotice) && dayText(doubt.at) !== dayText(Date.now());

const hasUploadOf = (doubt: Doubt, { uploads = [] }: { uploads?: Upload[] }) => {
  const marks = [...(doubt.sent ?? []), ...heldOf(doubt).map(markOf)];
  return uploads.some((upload) => marks.includes(markOf(upload)));
};

type Following<Row> = {
  /** What follows the record once it is stored: photos, say. `recordId` stands in their fields for its id. */
  uploads?: Upload[];
  /** The rows that are listed already, if they are known: they need not be asked for. */
  known?: Row[];
};
export type Try<Args, Row> = Following<Row> & { args: Args };

const mayBeStored = (says: string, canBeChecked: boolean) =>
  `${says || commonFailure}\nHệ thống có thể đã ghi nhận${canBeChecked ? ', hãy kiểm tra trước khi gửi lại' : ''}.`;

/** For whoever has changed something since, or comes from a new form: success would be said of the wrong thing. */
export const storedEarlier = (at: number, how = '') =>
  `Lần gửi lúc ${dayText(at, 'HH:mm DD/MM')} đã được ghi nhận${how && `: ${how}`}.\n` +
  'Nội dung trên màn hình chưa được gửi.';

const minuteOf = (time: number) => Math.floor(time / 60_000);

/** What was sent earlier is stored, and what was asked for now has not been sent. */
export class StoredEarlier extends Refusal {
  constructor(
    private readonly says: string,
    next: string,
    readonly args: unknown[],
    /** When that was, by the phone's time. */
    readonly at: number,
    readonly row?: unknown,
    /** It was sent from the same form, and changed since. */
    readonly isChanged = false,
  ) {
    super(`${says} ${next}`, {});
  }

  /** The same, with another way to go on. */
  leadingTo = (next: string) => new Refusal(`${this.says} ${next}`, {});
}

/**
 * For the `catch` of a form of whose records one is enough: what was changed since a lost answer goes into the stored
 * one. `take` keeps that for the next press, unless it can no longer be changed.
 */
export const changeStored =
  <Row, Args extends unknown[] = unknown[]>(take: (row: Row, sent: Args) => boolean, next: string) =>
  (error: unknown): never => {
    if (error instanceof StoredEarlier && error.isChanged && error.row && take(error.row as Row, error.args as Args))
      throw error.leadingTo(next);
    throw error;
  };

/** What another version of the app has sent may not be looked for any more, and must hold nobody up. */
function noneIfUnreadable(error: unknown) {
  if (error instanceof NoAnswer || error instanceof Refusal) throw error;
  console.warn(error);
  return undefined;
}

/** An id may come as a number or as text. */
const subjectText = (about: unknown) =>
  JSON.stringify(about ?? null, (_, part: unknown) => (typeof part === 'number' ? `${part}` : part));

/** Requests under way, by the doubt that each leaves if its answer is lost. */
const running = new Map<string, Promise<Made<unknown, unknown>>>();

/** What is being sent. Until its press has ended, its uploads may still be replaced: nobody else lets them go. */
const presses = new Set<{ kind: string; subjects: string[] }>();
const isPressed = ({ kind, about }: Doubt) =>
  [...presses].some((press) => press.kind === kind && press.subjects.includes(about));

/** Everything that a kind of record needs to be stored once, for one visit to its form. */
function makerOf<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>, visit: string) {
  type Outcome = Made<Reply, Row>;
  /** An earlier request, and its record if the service has it. */
  type Earlier = { doubt: Doubt; made?: Outcome };
  type Stored = Required<Earlier>;
  const { listed } = kind;
  const isOnlyOne = listed?.newBy === 'content';
  const kept = (args: Args) => withoutSecrets(args as never) as unknown as Args;
  const aboutOf = (args: Args) => subjectText(kind.about?.(...args));

  const letFollow = (doubt: Doubt, { id, row }: Outcome) =>
    releaseUploads(heldOf(doubt), row && listed?.lacksId ? undefined : id);

  /** Nobody doubts it any more, and what follows it may go. Like ones that stay in doubt know that it is not theirs. */
  function settle(doubt: Doubt, made: Outcome) {
    letFollow(doubt, made);
    forgetDoubt(doubt);
    if (made.id === undefined || isOnlyOne) return made;
    for (const one of allDoubts())
      if (one.kind === kind.name && one.about === doubt.about)
        keepDoubt({ ...one, known: [...(one.known ?? []), String(made.id)] });
    return made;
  }

  async function carryOut(doubt: Doubt, args: Args, isRepeated: boolean): Promise<Outcome> {
    try {
      const reply = await awaited(kind.name, kind.make.carryOut(...args));
      return settle(doubt, claim(kind, doubt, { id: idIn(kind, reply), reply }));
    } catch (error) {
      const isLost = error instanceof NoAnswer;
      let isInDoubt = isLost && !!listed;
      // A repeat may be refused because the first try has arrived after all.
      const found = (isLost || isRepeated) && (await lookUp(kind, doubt).catch(() => void (isInDoubt = true)));
      if (found) return settle(doubt, found);
      if (isInDoubt) throw error;

      if (!isLost) await dropUploads(heldOf(doubt));
      if (heldOf(doubt).length === 0 && !findDoubt(doubt.id)?.sent?.length) forgetDoubt(doubt);
      throw isLost ? new NoAnswer(error.reply, mayBeStored(error.message, !kind.isShownNowhere)) : error;
    }
  }

  /** Uploads are safe before their record is sent. Those of the last try give way to them. */
  async function hold(doubt: Doubt, uploads: Upload[] = []) {
    const sent = findDoubt(doubt.id)?.sent ?? [];
    const due = uploads.filter((upload) => !sent.includes(markOf(upload)));
    const ids = await Promise.all(due.map((upload) => outbox.hold(upload, doubt.id)));
    if (ids.length > 0) await dropUploads(heldOf(doubt).filter(({ id }) => !ids.includes(id)));
    return doubt;
  }

  /** Everything that must be known and kept before the request goes. */
  async function prepare({ args, uploads, known }: Try<Args, Row>, earlier?: Doubt) {
    const before = listed?.newBy === 'list' && !earlier ? (known ?? (await rowsFor(kind, args))) : [];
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
    return hold(doubt, uploads);
  }

  function send(prepared: Doubt, args: Args, isRepeated: boolean) {
    // A like one may just have been settled, or its user may have sent a photo alone.
    const { known, sent } = findDoubt(prepared.id) ?? prepared;
    const doubt = { ...prepared, known, sent };
    keepDoubt(doubt); // the app may end before the answer comes
    const request = carryOut(doubt, args, isRepeated);
    running.set(doubt.id, request);
    return request.finally(() => running.delete(doubt.id));
  }

  /** What has become of an earlier request. While the service does not tell, nothing is sent. */
  async function followed(doubt: Doubt): Promise<Earlier> {
    const ended = (await running.get(doubt.id)?.catch(() => undefined)) as Outcome | undefined;
    return { doubt, made: ended ?? (await lookUp(kind, doubt).catch(noneIfUnreadable)) };
  }

  /** Whether a try sends an earlier request again. */
  const isSentAgain = ({ doubt, made }: Earlier, { args }: Try<Args, Row>) =>
    contentOf(kind.stamps, doubt.args) === contentOf(kind.stamps, kept(args)) &&
    (!!made || doubt.visit === visit || !isClosed(doubt));

  /** Takes from `earlier` what each of the tries sends again. Of like records each keeps its own photos. */
  function takeRepeated(earlier: Earlier[], tries: Try<Args, Row>[]) {
    function take(isIts: (one: Earlier) => boolean) {
      const index = earlier.findIndex(isIts);
      return index < 0 ? undefined : earlier.splice(index, 1)[0];
    }
    const own = tries.map((one) => take((other) => isSentAgain(other, one) && hasUploadOf(other.doubt, one)));
    return tries.map((one, index) => own[index] ?? take((other) => isSentAgain(other, one)));
  }

  /** Who hears of it presses once more for what is still to be sent. Each time tells of one earlier press. */
  function tell(earlier: Stored[]): never {
    const { at, args, visit: from } = earlier[0]!.doubt;
    const sentThen = earlier.filter(({ doubt }) => minuteOf(doubt.at) === minuteOf(at));
    const stored = sentThen.map(({ doubt, made }) => settle(doubt, made));
    tellLateChange();
    const how = stored.flatMap(({ row }) => (row && listed?.tell?.(row)) || []).join('; ');
    const next = isOnlyOne ? 'Hãy mở lại mục đã ghi nhận để xem hoặc sửa.' : 'Nhấn lại nếu muốn gửi thêm.';
    throw new StoredEarlier(storedEarlier(at, how), next, args, at, stored[0]!.row, from === visit);
  }

  /** All go at once, in their order. The first failure is thrown when each has had its answer. */
  async function makeAll(tries: Try<Args, Row>[], onMade?: (made: Outcome, index: number) => void) {
    const press = { kind: kind.name, subjects: tries.map(({ args }) => aboutOf(args)) };
    presses.add(press);
    return sendAll(tries, press.subjects, onMade).finally(() => presses.delete(press));
  }

  async function sendAll(tries: Try<Args, Row>[], subjects: string[], onMade?: (made: Outcome, index: number) => void) {
    // An earlier version kept ids as they came.
    const isOurs = ({ owner, about, ...doubt }: Doubt) =>
      doubt.kind === kind.name && owner === userOf(kind.subApp) && subjects.includes(subjectText(parseJson(about)));
    forgetOldDoubts();
    // Nothing is settled before all are known of: a look-up that fails leaves everything as it was.
    const earlier = await Promise.all(allDoubts().filter(isOurs).map(followed));
    const isOver = ({ made }: Earlier) => !!made?.row && !!listed?.isOver?.(made.row);
    for (const { doubt, made } of earlier.filter(isOver)) settle(doubt, made!);
    const others = earlier.filter((one) => !isOver(one));
    const repeated = takeRepeated(others, tries);

    const fromOtherForms = repeated.filter((one) => one && one.doubt.visit !== visit && !isOnlyOne);
    const toTell = [...others, ...fromOtherForms].filter((one): one is Stored => !!one?.made);
    if (toTell.length > 0) tell(toTell);
    // Where rows have no ids, the next one would be taken for them: what they hold is the user's to decide.
    for (const { doubt } of others) if (heldOf(doubt).length === 0 || listed?.lacksId) forgetDoubt(doubt);

    // One without uploads has none to keep first, and would overtake the others.
    const prepared = await Promise.allSettled(
      tries.map((one, index) => {
        const { doubt, made } = repeated[index] ?? {};
        return made ? hold(doubt!, one.uploads) : prepare(one, doubt);
      }),
    );
    const results = await Promise.allSettled(
      prepared.map(async (one, index) => {
        if (one.status === 'rejected') throw one.reason;
        const earlier = repeated[index];
        const made = earlier?.made
          ? settle(one.value, earlier.made)
          : await send(one.value, tries[index]!.args, !!earlier);
        onMade?.(made, index);
        return made;
      }),
    );
    // The same photo tells of the same record: it waits with this try, and with no earlier one that has not arrived.
    const photos = tries.flatMap(({ uploads = [] }) => uploads.flatMap(({ photo }) => photo?.uri ?? []));
    const left = others.flatMap(({ doubt }) => heldOf(doubt));
    await dropUploads(left.filter(({ photo }) => photo && photos.includes(photo.uri)));

    const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
    if (failures.length > 0) throw failures.find((failure) => failure instanceof NoAnswer) ?? failures[0];
    return results.flatMap((result) => (result.status === 'fulfilled' ? [result.value] : []));
  }

  /** What follows a record that is stored goes out; the doubt stays, for whoever sends it again. */
  async function followUp({ id, owner }: Doubt) {
    const asked = findDoubt(id);
    const made = asked && owner === userOf(kind.subApp) ? await lookUp(kind, asked) : undefined;
    const doubt = findDoubt(id); // which a press may have ended meanwhile
    if (!made || !doubt || isPressed(doubt)) return undefined;
    const held = heldOf(doubt);
    if (held.length === 0) return made;
    letFollow(doubt, made);
    const stay = heldOf(doubt).map((entry) => entry.id);
    const sent = held.filter((entry) => !stay.includes(entry.id)).map(markOf);
    keepDoubt({ ...doubt, found: made.id?.toString(), sent: [...(doubt.sent ?? []), ...sent] });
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
