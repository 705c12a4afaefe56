import dayjs from 'dayjs';
import { AppState } from 'react-native';

import { forBills, type UploadFileForm } from '@/api/common/uploads';
import { scanDOBILL } from '@/api/courier/bills';
import { deliveryPages, fetchDetailsPink } from '@/api/courier/deliveries';
import { weightControlCheck } from '@/api/courier/weightControl';
import { ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { uniqueId } from '@/platform/device';
import { fitPhoto, type Photo } from '@/platform/images';
import { storage } from '@/platform/keyValue';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import type { CourierUserRecord } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';

const androidKey = () => storage.getObject<CourierUserRecord>(ROZER_USER_DATA_KEY)?.androidKey;

/** Asks for a bill that is still to be submitted. The service refuses it once it has the record. */
const questions = {
  delivery: async (bill: string) =>
    fetchDetailsPink({ Bill: bill, androidKey: androidKey() ?? '', imKey: await uniqueId() }),
  weightControl: (bill: string) => weightControlCheck({ Docode: bill }),
};

type RecordKind = keyof typeof questions;

/** A service out of order refuses bills, too: also one that stands on the courier's list, or that nobody finds any more. */
const isOutOfOrder = {
  delivery: async (bill: string) => {
    const today = { androidKey: androidKey() ?? '', todate: dayjs().endOf('day').valueOf() };
    const { items } = await deliveryPages({ ...today, wanted: { mabill: bill } }, 1);
    return items.some(({ docode, sobill }) => docode === bill || sobill === bill);
  },
  weightControl: (bill: string) => scanDOBILL({ Bill: bill, androidKey: androidKey() }).then(() => false),
};

const heldFor = (record: RecordKind) => outbox.held().filter((entry) => entry.record === record);

/** A server in trouble has not judged what it was sent. */
const isJudged = (error: unknown, trouble: number): error is Refusal =>
  error instanceof Refusal && !(Number(error.reply.status) >= trouble);

/** `isStored` is missing while nobody knows. */
type Finding = { bill: string; isStored?: boolean; says?: string };

/** Looks a bill up again. A submission that got no answer may still be on its way to the service. */
async function findOut(record: RecordKind, bill: string, mayStillCome = true): Promise<Finding> {
  try {
    await questions[record](bill);
    return { bill, isStored: mayStillCome ? undefined : false };
  } catch (error) {
    const isUnclear = !isJudged(error, 400) || (await isOutOfOrder[record](bill).catch(() => true));
    return isUnclear ? { bill } : { bill, isStored: true, says: error.message };
  }
}

const storedOf = (findings: Finding[]) => findings.filter(({ isStored }) => isStored).map(({ bill }) => bill);

/** Lets a photo go for the bills that the service has, and keeps it for those of which nobody knows. */
async function settle(entry: Entry, findings: Finding[]) {
  const stored = storedOf(findings).filter((bill) => entry.codes.includes(bill));
  const open = entry.codes.filter((code) =>
    findings.some(({ bill, isStored }) => bill === code && isStored === undefined),
  );
  if (open.length === entry.codes.length) return;
  await holdFor(open, entry);
  if (stored.length > 0) void outbox.release(entry.id, forBills(entry, stored));
  else await outbox.remove(entry.id);
}

/** Holds a photo once more, for some of its bills. */
async function holdFor(bills: string[], entry: Entry) {
  if (bills.length === 0) return;
  try {
    const uri = await outbox.addressOf(entry.id);
    await outbox.hold({ ...entry, ...forBills(entry, bills), photo: { ...entry.photo, uri } }, entry.record);
  } catch (error) {
    console.warn(error); // one that cannot be read any more holds up nothing
  }
}

type Submission<Reply> = {
  record: RecordKind;
  bills: string[];
  /** What proves the record. */
  photos: Upload[];
  submit: () => Promise<Reply>;
  /** The bills that the service has taken, where it may refuse some of them. */
  taken?: (reply: Reply) => string[];
  /** False: the caller sends the photos, one after another with `useUploadRun`. */
  sendsPhotos?: boolean;
};

async function run<Reply>({
  record,
  bills,
  photos,
  submit,
  taken = () => bills,
  sendsPhotos = true,
}: Submission<Reply>) {
  const earlier = heldFor(record);
  const triedBefore = earlier.flatMap(({ codes }) => codes);
  const ids = await Promise.all(photos.map((photo) => outbox.hold(photo, record)));
  // What an earlier try has left counts no more for these bills.
  for (const entry of earlier) {
    const others = entry.codes.filter((code) => !bills.includes(code));
    if (ids.includes(entry.id) || others.length === entry.codes.length) continue;
    await holdFor(others, entry);
    await outbox.remove(entry.id);
  }

  let reply: Reply | undefined;
  let failure: unknown;
  try {
    reply = await submit();
  } catch (error) {
    failure = error;
  }
  const accepted = reply ? taken(reply) : [];
  const isAnswered = !failure || isJudged(failure, 500);
  const findings = await Promise.all(
    bills.map((bill): Finding | Promise<Finding> => {
      if (accepted.includes(bill)) return { bill, isStored: true };
      if (isAnswered && !triedBefore.includes(bill)) return { bill, isStored: false };
      return findOut(record, bill, !isAnswered);
    }),
  );
  const stored = storedOf(findings);

  for (const entry of heldFor(record)) {
    if (ids.includes(entry.id) && (sendsPhotos || stored.length === 0)) await settle(entry, findings);
  }
  if (failure && stored.length === 0) throw failure;
  return {
    reply,
    stored,
    /** What the service says of bills that it had already. */
    says: findings.flatMap(({ bill, says }) => (says ? `${bill}: ${says}` : [])).join('\n'),
  };
}

let running = 0;

/**
 * Submits a record and lets its photos follow. They are kept before: whatever happens meanwhile, they go out once the
 * service has the record. A try without an answer may have reached it all the same, so the bills are then looked up
 * again, and so they are when a later try is refused.
 *
 * Answers which bills are stored, and the reply, or in its place what the service says of them. Throws when none is.
 */
export async function submitWithPhotos<Reply>(submission: Submission<Reply>) {
  running++;
  try {
    return await run(submission);
  } finally {
    running--;
  }
}

/** Copies of the photos of a submission of which nobody knows, for another try. */
export async function photosOfLastTry(record: RecordKind, bill: string) {
  const photos: (Photo & { object: string })[] = [];
  for (const { id, fields, codes } of heldFor(record)) {
    if (!codes.includes(bill)) continue;
    const copy = await fitPhoto(await outbox.addressOf(id), { quality: 0.8 });
    photos.push({ ...copy, object: (fields.texts as UploadFileForm).object });
  }
  return photos;
}

/** Photos whose submission nobody waits for any more go out if the service has their record. */
export async function settleHeldPhotos() {
  for (const record of Object.keys(questions) as RecordKind[]) {
    if (running > 0 || !androidKey()) return;
    const entries = heldFor(record);
    const bills = [...new Set(entries.flatMap(({ codes }) => codes))];
    const findings = await Promise.all(bills.map((bill) => findOut(record, bill)));
    for (const entry of entries) if (running === 0) await settle(entry, findings);
  }
}

/** Called once, at the start of the app. */
export function startSettling() {
  AppState.addEventListener('change', (state) => state === 'active' && void settleHeldPhotos());
  void settleHeldPhotos();
}
