import { timeAt } from '@/api/client/clock';
import { isLasting } from '@/platform/keyValue';
import { outbox, type Upload } from '@/platform/outbox';
import { userOf, withoutSecrets } from '@/platform/outbox/entries';
import { parseJson } from '@/utils/json';
import { NoAnswer } from '@/utils/refusal';
import { uuid } from '@/utils/uuid';
import { allDoubts, changeDoubt, findDoubt, forgetDoubt, keepDoubt, type Doubt } from './doubts';
import { isRecent, isSamePress, judge, type Press, type Verdict } from './judge';
import { contentOf, jsonOf, keyOf, type AnyKind } from './kinds';
import { lookUp, rowsBefore, shortly, type AnyMade, type Finding } from './lookUp';
import { send, settle } from './request';
import { mayBeStored, minuteOf, StoredEarlier, storedEarlier } from './told';
import { dropUploads, heldOf, markOf, takeUploads } from './uploads';

// One press: what it sends, and what becomes of the earlier requests about the same things.

export type Following<Row> = {
  /** What follows the record once it is stored: photos, say. `recordId` stands in their fields for its id. */
  uploads?: Upload[];
  /** The rows that are listed already, if they are known: they need not be asked for. */
  known?: Row[];
};
type Try<Args, Row> = Following<Row> & {
  args: Args;
  /** What is sent in their place, once it is known that no earlier request has arrived. It may throw, and nothing goes. */
  renew?: () => Promise<Args>;
};
type AnyTry = Try<unknown[], unknown>;
/** With the doubt that it leaves unless it sends an earlier request again. */
type Sent = AnyTry & { fresh: Doubt };
export type OnMade = (made: AnyMade, index: number) => void;

const kept = (args: unknown[]) => withoutSecrets(args as never) as unknown as unknown[];

const doubtOf = (kind: AnyKind, visit: string, args: unknown[]): Doubt => ({
  id: uuid(),
  kind: kind.name,
  owner: userOf(kind.subApp),
  about: jsonOf(kind.about?.(...args)),
  wish: jsonOf(kind.wish?.(...args)),
  visit,
  args: kept(args),
  since: timeAt(kind.make.address.split(/[ /]/)[1]!),
  at: Date.now(),
});

/** What is being sent, from the press until its fate is known. */
type UnderWay = { doubt: Doubt; made: Promise<AnyMade | undefined> };
const underWay = new Set<UnderWay>();

export const isAboutSame = (one: Doubt, other: Doubt) =>
  one.kind === other.kind && one.owner === other.owner && jsonOf(parseJson(one.about)) === other.about;

/** Until its press has ended, what follows a record may still be replaced: nobody else lets it go. */
export const isPressed = (doubt: Doubt) => [...underWay].some((one) => isAboutSame(doubt, one.doubt));

const isLike = (kind: AnyKind, one: Doubt, other: Doubt) =>
  isAboutSame(one, other) && contentOf(kind, one.args) === contentOf(kind, other.args);

/** An earlier request, and what has become of it. */
type Earlier = Finding & { doubt: Doubt };
type Judged = Earlier & { verdict: Verdict };

/** What one press sends. It waits for `likeOnes`, which send the same and are under way. */
type Sending = { kind: AnyKind; tries: Sent[]; press: Press; likeOnes: UnderWay[]; onMade?: OnMade };

/**
 * Its user has sent by hand what was to follow it, such as money, and left nothing to be sent. Who enters the same later
 * has collected it again.
 */
const isClosed = (doubt: Doubt) =>
  !!doubt.sent?.length && heldOf(doubt).every(({ isNotice }) => isNotice) && !isRecent(doubt, Date.now());

/** Tells the uploads that an earlier request has, too. */
function isUploadOf(doubt: Doubt) {
  const marks = [...(doubt.sent ?? []), ...heldOf(doubt).map(markOf)];
  return (upload: Upload) => marks.includes(markOf(upload));
}

/** For each try the earlier request that it sends again. Of like records each keeps its own photos. */
function likesOf(kind: AnyKind, earlier: Earlier[], tries: Sent[]) {
  const left = earlier.filter(({ doubt }) => !isClosed(doubt));
  function take({ fresh }: Sent, isIts: (doubt: Doubt) => boolean) {
    const index = left.findIndex(({ doubt }) => isLike(kind, doubt, fresh) && isIts(doubt));
    return index < 0 ? undefined : left.splice(index, 1)[0];
  }
  const own = tries.map((one) => take(one, (doubt) => !!one.uploads?.some(isUploadOf(doubt))));
  return tries.map((one, index) => own[index] ?? take(one, () => true));
}

/** What has become of earlier requests. Only what sends the same waits for one that is under way. */
async function lookBack({ kind, tries, press, likeOnes }: Sending) {
  const ended = await Promise.all(likeOnes.map(async ({ doubt, made }) => ({ doubt, made: await made })));
  const answered = ended.flatMap(({ doubt, made }): Earlier[] => (made ? [{ doubt, made, fate: 'stored' }] : []));
  const isOurs = (doubt: Doubt) => tries.some(({ fresh }) => isLike(kind, doubt, fresh));
  const isUnderWay = (doubt: Doubt) =>
    [...underWay].some((one) => one.doubt.id === doubt.id || (!isOurs(one.doubt) && isLike(kind, doubt, one.doubt)));
  const isBound = (doubt: Doubt) => isOurs(doubt) || isSamePress(doubt, press);
  const counts = (doubt: Doubt) =>
    !doubt.isStored &&
    tries.some(({ fresh }) => isAboutSame(doubt, fresh) && (isBound(doubt) || doubt.wish === fresh.wish));
  const found = allDoubts()
    .filter((doubt) => counts(doubt) && !isUnderWay(doubt))
    .map(async (doubt): Promise<Earlier> => {
      return { doubt, ...(await lookUp(kind, doubt, isBound(doubt) && !kind.isUrgent ? undefined : shortly)) };
    });
  return [...answered, ...(await Promise.all(found))];
}

/** Nothing of it is to be sent any more. */
export async function end(doubt: Doubt) {
  await dropUploads(heldOf(doubt));
  forgetDoubt(doubt);
}

/** What the user has made is safe before anything is asked. */
async function hold({ fresh, uploads = [] }: Sent) {
  if (uploads.length === 0) return;
  keepDoubt(fresh);
  try {
    await Promise.all(uploads.map((upload) => outbox.hold(upload, fresh.id)));
  } catch (error) {
    await end(fresh);
    throw error;
  }
}

/**
 * Who hears of it presses once more for what is still to be sent. Each time tells of one earlier press. `likes` are as in
 * `judgeAll`.
 */
function tell({ kind, tries, press }: Sending, stored: Earlier[], likes: (Earlier | undefined)[]): never {
  const { at, args, visit: from } = stored[0]!.doubt;
  const sentThen = stored.filter(({ doubt }) => minuteOf(doubt.at) === minuteOf(at));
  const old = likes.flatMap((like) => (like && sentThen.includes(like) ? like : []));
  const isAll = old.length === tries.length;
  const isWhole = isAll && tries.every(({ uploads = [] }, index) => uploads.every(isUploadOf(old[index]!.doubt)));
  const isPart = old.length > 0 && !isAll;
  const rows = sentThen.map(({ doubt, made }) => settle(kind, doubt, made!).row);
  const { listed } = kind;
  const how = rows.flatMap((row) => (row && listed?.tell?.(row)) || []).join('; ');
  const isOnlyOne = listed?.newBy === 'content';
  const again = isPart ? 'Hãy bỏ phần đã ghi nhận khỏi màn hình rồi nhấn lại.' : 'Nhấn lại nếu muốn gửi thêm.';
  const next = isOnlyOne ? 'Hãy mở lại mục đã ghi nhận để xem hoặc sửa.' : again;
  const says = storedEarlier(at, how, isWhole ? 'nothing' : isPart ? 'rest' : 'all');
  throw new StoredEarlier(says, listed?.advice ?? next, args, at, rows[0], from === press.visit, isAll);
}

/** What is to become of earlier requests, and for each try the one that it sends again. */
function judgeAll({ kind, tries, press }: Sending, found: Earlier[]) {
  const isOver = ({ made }: Earlier) => !!made?.row && !!kind.listed?.isOver?.(made.row);
  for (const { doubt, made } of found.filter(isOver)) settle(kind, doubt, made!);

  const earlier = found.filter((one) => !isOver(one));
  const alike = likesOf(kind, earlier, tries);
  const judged = earlier.map((one) => ({ ...one, verdict: judge(one.doubt, one.fate, alike.includes(one), press) }));
  const likes = alike.map((like) => judged.find(({ doubt, verdict }) => doubt === like?.doubt && verdict !== 'leave'));
  return { judged, likes };
}

/** An earlier request is sent again: what was to follow it gives way to what follows this press. */
async function resume({ doubt, listed }: Earlier, { fresh, uploads }: Sent): Promise<Doubt> {
  if (uploads) await takeUploads(doubt, fresh);
  forgetDoubt(fresh);
  const { sent } = findDoubt(doubt.id) ?? doubt; // its user may have sent a photo alone
  return { ...doubt, sent, known: doubt.known ?? listed };
}

/** Looks back, says what its user has to hear first, and else sends. */
async function carryOut(sending: Sending) {
  const { kind, tries, press } = sending;
  const before = kind.listed?.newBy === 'list' && !tries[0]?.known ? rowsBefore(kind, tries[0]!.args) : undefined;
  const holding = tries.map(hold);
  const [found] = await Promise.all([lookBack(sending), Promise.allSettled(holding)]);
  const { judged, likes } = judgeAll(sending, found);
  const judgedAs = (verdict: Verdict) => judged.filter((one) => one.verdict === verdict);

  /** The doubt that stays if the answer of a try is lost: its own, or that of its like. */
  async function doubtFor(one: Sent, index: number): Promise<Doubt> {
    await holding[index];
    const like = likes[index];
    if (like) return resume(like, one);
    const known = one.known ? one.known.map((row) => String(keyOf(kind, row))) : await before;
    return { ...one.fresh, ...findDoubt(one.fresh.id), known };
  }

  const [unknown, unsure, stored] = [judgedAs('wait'), judgedAs('ask'), judgedAs('tell')];
  if (unknown.length + unsure.length > 0) {
    await Promise.allSettled(tries.map((one, index) => likes[index] && doubtFor(one, index)));
    if (unknown.length > 0) throw unknown[0]!.error;
    for (const { doubt } of unsure) changeDoubt(doubt.id, { isAsked: true });
    throw new NoAnswer({}, mayBeStored(kind));
  }
  if (stored.length > 0) {
    await Promise.all(tries.map(({ fresh }) => end(fresh)));
    tell(sending, stored, likes);
  }

  // All go at once, in their order: one without uploads has none to keep first, and would overtake the others.
  const doubts = tries.map(doubtFor);
  await Promise.allSettled(doubts);
  const results = await Promise.allSettled(
    doubts.map(async (kept, index) => {
      const doubt = { ...(await kept), visit: press.visit, at: Date.now(), isAsked: undefined };
      const like = likes[index];
      const { args, renew } = tries[index]!;
      const made = like?.made
        ? settle(kind, doubt, like.made)
        : await send(kind, doubt, renew ? await renew() : args, !!like);
      sending.onMade?.(made, index);
      return made;
    }),
  );
  const areAllMade = results.every(({ status }) => status === 'fulfilled');
  for (const one of judged) if (!likes.includes(one)) await clearUp(sending, one, areAllMade);
  return results;
}

/** What is left of an earlier request that was not sent again. */
async function clearUp({ kind, tries }: Sending, { doubt, fate, verdict }: Judged, areAllMade: boolean) {
  const photos = tries.flatMap(({ uploads = [] }) => uploads.flatMap(({ photo }) => photo?.uri ?? []));
  // The same photo tells of the same record: it waits with this try, and with no earlier one that has not arrived.
  await dropUploads(heldOf(doubt).filter(({ photo }) => photo && photos.includes(photo.uri)));
  if (areAllMade && verdict === 'replace') await end(doubt);
  // Where rows have no ids, this one would be taken for it: what it holds is the user's to decide.
  else if (fate === 'missing' && (heldOf(doubt).length === 0 || kind.listed?.lacksId)) forgetDoubt(doubt);
}

/** Sends what one press asks for. The first failure is thrown when each has had its answer. */
export async function makeAll(kind: AnyKind, visit: string, given: AnyTry[], onMade?: OnMade) {
  for (const doubt of allDoubts()) if (!isLasting(doubt) && heldOf(doubt).length === 0) forgetDoubt(doubt);

  const tries = given.map((one) => ({ ...one, fresh: doubtOf(kind, visit, one.args) }));
  const likeOnes = [...underWay].filter((one) => tries.some(({ fresh }) => isLike(kind, one.doubt, fresh)));
  const press = { visit, now: Date.now(), isOnlyOne: kind.listed?.newBy === 'content', isUrgent: kind.isUrgent };
  const ended = carryOut({ kind, tries, press, likeOnes, onMade });
  const own = tries.map(({ fresh }, index): UnderWay => {
    const valueOf = (result?: PromiseSettledResult<AnyMade>) =>
      result?.status === 'fulfilled' ? result.value : undefined;
    return { doubt: fresh, made: ended.then((results) => valueOf(results[index])).catch(() => undefined) };
  });
  for (const one of own) underWay.add(one);
  const results = await ended.finally(() => own.forEach((one) => underWay.delete(one)));

  const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
  if (failures.length > 0) throw failures.find((failure) => failure instanceof NoAnswer) ?? failures[0];
  return results.flatMap((result) => (result.status === 'fulfilled' ? [result.value] : []));
}
