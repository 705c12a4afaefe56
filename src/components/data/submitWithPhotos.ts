import { AppState } from 'react-native';

import { fetchDetailsPink } from '@/api/deliveries';
import { forBills } from '@/api/uploads';
import { weightControlCheck } from '@/api/weightControl';
import { ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { uniqueId } from '@/platform/device';
import { storage } from '@/platform/keyValue';
import { outbox, type Upload } from '@/platform/outbox';
import type { CourierUserRecord } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';

const androidKey = () => storage.getObject<CourierUserRecord>(ROZER_USER_DATA_KEY)?.androidKey;

/** Asks for a bill that is still to be submitted. The service refuses it once it has the record. */
const questions = {
  delivery: async (bill: string) =>
    fetchDetailsPink({ ClientKey: 'mobile', Bill: bill, androidKey: androidKey() ?? '', imKey: await uniqueId() }),
  weightControl: (bill: string) => weightControlCheck({ ClientKey: 'mobileapp', Docode: bill }),
};

type RecordKind = keyof typeof questions;

/** A server in trouble has not judged what it was sent. */
const isJudged = (error: unknown, trouble: number): error is Refusal =>
  error instanceof Refusal && !(Number(error.reply.status) >= trouble);

type Finding = { bill: string; isStored?: boolean; says?: string };

/** Whether the service has the record of a bill; `isStored` is missing when it does not say. */
async function findOut(record: RecordKind, bill: string): Promise<Finding> {
  try {
    await questions[record](bill);
    return { bill, isStored: false };
  } catch (error) {
    return isJudged(error, 400) ? { bill, isStored: true, says: error.message } : { bill };
  }
}

const storedOf = (findings: Finding[]) => findings.filter(({ isStored }) => isStored).map(({ bill }) => bill);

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
  const held = () =>
    outbox.held().filter((entry) => entry.record === record && entry.codes.some((code) => bills.includes(code)));
  const triedBefore = held().flatMap(({ codes }) => codes);
  const ids = photos.map((photo) => outbox.hold(photo, record));

  let reply: Reply | undefined;
  let failure: unknown;
  try {
    reply = await submit();
  } catch (error) {
    failure = error;
  }
  const accepted = reply ? taken(reply) : [];
  const isAnswered = !failure || isJudged(failure, 500);
  const findings = await Promise.all<Finding>(
    bills
      .filter((bill) => !accepted.includes(bill))
      .map((bill) => (isAnswered && !triedBefore.includes(bill) ? { bill, isStored: false } : findOut(record, bill))),
  );

  const stored = [...accepted, ...storedOf(findings)];
  // What got no answer may still be on its way to the service.
  const isMissing = (bill: string) =>
    isAnswered && findings.some((finding) => finding.bill === bill && finding.isStored === false);

  for (const entry of held()) {
    const proven = stored.filter((bill) => entry.codes.includes(bill));
    if (proven.length > 0 && ids.includes(entry.id)) {
      if (sendsPhotos) void outbox.release(entry.id, forBills(entry, proven));
    } else if (entry.codes.every((bill) => stored.includes(bill) || isMissing(bill))) void outbox.remove(entry.id);
  }

  if (failure && stored.length === 0) throw failure;
  return {
    reply,
    stored,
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

/**
 * Called once, at the start of the app. Whenever it comes to the front, photos whose submission nobody waits for any
 * more go out if the service has their record.
 */
export function settleHeldPhotos() {
  async function settle() {
    if (running > 0 || !androidKey()) return;
    for (const entry of outbox.held()) {
      if (!entry.record) continue;
      const findings = await Promise.all(entry.codes.map((bill) => findOut(entry.record as RecordKind, bill)));
      const stored = storedOf(findings);
      if (stored.length > 0 && running === 0) void outbox.release(entry.id, forBills(entry, stored));
    }
  }

  AppState.addEventListener('change', (state) => state === 'active' && void settle());
  void settle();
}
