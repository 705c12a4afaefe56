import { forBills, type UploadFileForm } from '@/api/common/uploads';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import { weightControlCheck } from '@/api/courier/weightControl';
import { uniqueId } from '@/platform/device';
import { fitPhoto, type Photo } from '@/platform/images';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import { endDrafts, takenAt } from '@/platform/outbox/drafts';
import { storedUser } from '@/store/users';
import { Refusal } from '@/utils/refusal';
import { codesIn, forgetTries, lostTryOf, rememberTry, tell, type Codes } from './lostTries';
import { saysDelivered, saysPickedUp, saysWeighed } from './refusalWords';
import { tellTaken } from './taken';

// A bill is picked up, controlled and delivered once. The service refuses a repeat, and several bills may take a step
// in one request, with one photo: what became of a lost answer is asked for each of them.

type Step = {
  /** Asks for a bill that is still to take the step. */
  ask?: (bill: string) => Promise<unknown>;
  /**
   * Whether these are the service's words for a bill that has taken it. A bill is also refused when it is cancelled, or
   * for a fault of the service's own.
   */
  isDone: (says: string) => boolean;
  /** The bill's code is new and typed by hand. If it exists already, it is another bill's, unless it was sent before. */
  isNamedHere?: boolean;
};

const steps = {
  delivery: {
    ask: async (bill) =>
      fetchDetailsPink({ Bill: bill, androidKey: storedUser('QOV')?.androidKey ?? '', imKey: await uniqueId() }),
    isDone: saysDelivered,
  },
  expressDelivery: { ask: (bill) => scanPinkBillQOX({ Bill: bill }), isDone: saysDelivered },
  weightControl: { ask: (bill) => weightControlCheck({ Docode: bill }), isDone: saysWeighed },
  pickup: { isDone: saysPickedUp },
  paperBill: {
    isDone: (says) => saysPickedUp(says) || /(vận đơn|vđ|bill|phiếu)[^,.;]* đã tồn tại/i.test(says),
    isNamedHere: true,
  },
} satisfies Record<string, Step>;

export type StepName = keyof typeof steps;

/** What is known of one bill. `isDone` is missing while nobody knows; `says` are the service's own words. */
export type Finding = { bill: string; isDone?: boolean; says?: string };

const heldFor = (step: StepName) => outbox.held().filter(({ record }) => record === step);

const billsOf = (uploads: Pick<Upload, 'codes'>[]) => [...new Set(uploads.flatMap(({ codes }) => codes))];
const doneOf = (findings: Finding[]) => findings.filter(({ isDone }) => isDone).map(({ bill }) => bill);

/** What the service's refusal says of a bill. */
const findingOf = (step: StepName, bill: string, { message }: Refusal): Finding => ({
  bill,
  isDone: steps[step].isDone(message.normalize()) || undefined,
  says: message,
});

/** A try without an answer may still be on its way: that a bill can still take the step then proves nothing. */
export async function findOut(step: StepName, bill: string, mayStillCome: boolean): Promise<Finding> {
  const { ask }: Step = steps[step];
  if (!ask) return { bill };
  try {
    await ask(bill);
    return mayStillCome ? { bill } : { bill, isDone: false };
  } catch (error) {
    return error instanceof Refusal ? findingOf(step, bill, error) : { bill };
  }
}

/** Lets a photo go for the bills that are done, and keeps it for those of which nobody knows. */
async function settle(step: StepName, entry: Entry, findings: Finding[]) {
  const done = doneOf(findings).filter((bill) => entry.codes.includes(bill));
  const open = entry.codes.filter((bill) => findings.find((one) => one.bill === bill)?.isDone === undefined);
  if (open.length === entry.codes.length) return;
  await holdFor(step, entry, open);
  if (done.length > 0) void outbox.release(entry.id, forBills(entry, done));
  else await outbox.remove(entry.id);
}

/** Holds a photo once more, for some of its bills. */
async function holdFor(step: StepName, entry: Entry, bills: string[]) {
  if (bills.length === 0) return;
  try {
    const photo = entry.photo && { ...entry.photo, uri: await outbox.addressOf(entry.id) };
    await outbox.hold({ ...entry, ...forBills(entry, bills), photo }, step);
  } catch (error) {
    console.warn(error); // one that cannot be read any more holds up nothing
  }
}

type Submission<Reply> = {
  step: StepName;
  bills: string[];
  /** The bill's own code: who brought it up by another one before has meant the same bill. */
  ownCodeOf?: (bill: string) => string | undefined;
  /** What the user has entered for a bill: once it has changed, success is not said of an earlier try. */
  entered?: (bill: string) => unknown;
  /** What proves the step. */
  photos: Upload[];
  /** False: the caller sends the photos, one after another with `useUploadRun`. */
  sendsPhotos?: boolean;
  /** What is asked first. When it fails, nothing has been submitted. */
  before?: () => Promise<unknown>;
  submit: () => Promise<Reply>;
  /** The bills that the service has taken, where it may refuse some of them. */
  taken?: (reply: Reply) => string[];
};

/** What earlier tries have left counts no more for these bills. */
async function takeOff(step: StepName, earlier: Entry[], names: string[]) {
  for (const entry of earlier) {
    const others = entry.codes.filter((bill) => !names.includes(bill));
    if (others.length === entry.codes.length) continue;
    await holdFor(step, entry, others);
    await outbox.remove(entry.id);
  }
}

/** What became of the request. Once it `isSent`, it may have reached the service, whatever the answer. */
type Outcome<Reply> = { isSent: boolean; reply?: Reply; failure?: unknown };

async function send<Reply>({ before, submit }: Submission<Reply>, remember: () => void): Promise<Outcome<Reply>> {
  let isSent = false;
  try {
    await before?.();
    remember(); // the app may end before the answer comes
    isSent = true;
    return { isSent, reply: await submit() };
  } catch (failure) {
    return { isSent, failure };
  }
}

/** What is known of each bill after the request. */
function findAll<Reply>(
  { step, bills, taken }: Submission<Reply>,
  { isSent, reply, failure }: Outcome<Reply>,
  isTriedBefore: (bill: string) => boolean,
) {
  const { isNamedHere }: Step = steps[step];
  const isRefused = failure instanceof Refusal;
  const accepted = failure ? [] : (taken?.(reply!) ?? bills);
  const refused = bills.length === 1 && isRefused ? findingOf(step, bills[0]!, failure) : undefined;
  const isUntouched = !isSent || (!!refused && isNamedHere);

  return Promise.all(
    bills.map((bill): Finding | Promise<Finding> => {
      if (accepted.includes(bill)) return { bill, isDone: true };
      if (isUntouched && !isTriedBefore(bill)) return { bill, isDone: false };
      if (refused?.isDone) return refused;
      // Asked after a refusal, too: a gateway may have sent the request twice, and only the repeat was refused.
      return findOut(step, bill, (isSent && !!failure && !isRefused) || isTriedBefore(bill));
    }),
  );
}

async function run<Reply>(submission: Submission<Reply>) {
  const { step, bills, ownCodeOf, entered, photos, sendsPhotos = true } = submission;
  const { isNamedHere }: Step = steps[step];
  const textOf = (bill: string) => JSON.stringify(entered?.(bill) ?? null);
  const codes = bills.map((bill): Codes => [bill, ownCodeOf?.(bill) ?? bill]);
  const tries = new Map(codes.map((one) => [one[0], lostTryOf(step, ...one)]));
  const earlier = heldFor(step);
  const billsBefore = billsOf(earlier);

  const ids = await Promise.all(photos.map((photo) => outbox.hold(photo, step)));
  const replaced = earlier.filter(({ id }) => !ids.includes(id));
  const names = [...tries.values()].flatMap((known) => (known ? codesIn(known) : []));
  await takeOff(step, replaced, [...codes.flat(), ...names]);

  const outcome = await send(submission, () => codes.forEach((one) => rememberTry(step, one, textOf(one[0]))));
  const { isSent, reply, failure } = outcome;
  const findings = await findAll(submission, outcome, (bill) => !!tries.get(bill) || billsBefore.includes(bill));
  const done = doneOf(findings);

  // Whoever corrects a mistyped code sends the same photo.
  if (isNamedHere && done.length > 0)
    for (const { id, photo } of heldFor(step))
      if (!ids.includes(id) && photos.some((one) => one.photo?.uri === photo?.uri)) await outbox.remove(id);

  for (const entry of outbox.all()) {
    const isOurs = ids.includes(entry.id) && entry.state === 'held';
    if (isOurs && (sendsPhotos || done.length === 0)) await settle(step, entry, findings);
  }
  forgetTries(step, findings);

  if (failure && done.length === 0) {
    const isLost = isSent && !(failure instanceof Refusal);
    const says = isLost && findings.find((finding) => finding.says)?.says;
    throw says ? new Refusal(says) : failure;
  }

  return { reply, done, ...tell(findings, (bill) => tries.get(bill), textOf) };
}

let running = 0;

/**
 * Takes bills through a step, and lets its photos follow. They are kept before: whatever happens meanwhile, they go out
 * once the service has the step, and none is dropped while that is in doubt.
 *
 * Answers which bills are done, and the reply, unless a lookup has stood in for it. Throws when none is.
 */
export async function takeStep<Reply>(submission: Submission<Reply>) {
  running++;
  try {
    const outcome = await run(submission);
    tellTaken(submission.step, outcome.done);
    return outcome;
  } finally {
    running--;
  }
}

/** Copies of the photos of a try of which nobody knows, for another one. */
export async function photosOfLastTry(step: StepName, bill: string) {
  const photos: (Photo & { object: string })[] = [];
  for (const { id, fields, codes, since } of heldFor(step)) {
    if (!codes.includes(bill)) continue;
    const copy = await fitPhoto(await outbox.addressOf(id), { quality: 0.8 });
    takenAt.set(copy.uri, since);
    photos.push({ ...copy, object: (fields.texts as UploadFileForm | undefined)?.object ?? '' });
  }
  return photos;
}

/**
 * Photos whose step nobody waits for any more go out if the service has it. While it refuses the bill in other words,
 * the user reads them, and decides.
 */
export async function settleSteps() {
  for (const step of Object.keys(steps) as StepName[]) {
    if (running > 0) return;
    const findings = await Promise.all(billsOf(heldFor(step)).map((bill) => findOut(step, bill, true)));
    for (const entry of heldFor(step)) {
      if (running > 0) return;
      await settle(step, entry, findings);
      const refusal = findings.find(({ bill, isDone, says }) => entry.codes.includes(bill) && !isDone && says);
      if (refusal?.says !== entry.reason) outbox.explain(entry.id, refusal?.says);
    }
    forgetTries(step, findings);
    doneOf(findings).forEach(endDrafts);
  }
}

/** Called once, at the start of the app. */
export function startSettling() {
  outbox.onRetry(settleSteps);
  void settleSteps();
}
