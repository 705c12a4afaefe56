import { forBills, type UploadFileForm } from '@/api/common/uploads';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import { weightControlCheck } from '@/api/courier/weightControl';
import { allDoubts, forgetDoubt, keepDoubt, type Doubt } from '@/components/data/records/doubts';
import { allStoredEarlier } from '@/components/data/records/told';
import { uniqueId } from '@/platform/device';
import { fitPhoto, type Photo } from '@/platform/images';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import { userOf } from '@/platform/outbox/entries';
import { storedUser } from '@/store/users';
import { parseJson } from '@/utils/json';
import { Refusal } from '@/utils/refusal';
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
  /** Its code is new, and typed by hand: who reads that it exists has met another bill, unless it was sent before. */
  isNamedHere?: boolean;
};

/**
 * What a bill has gone through, in plain words alone: "đã giao cho nhân viên", "đã phát sinh" and "đã nhập không đúng"
 * say other things.
 */
const plainly = (done: string) =>
  new RegExp(
    `đã (được )?(${done})(?=\\s*($|[.,;:!()-]|thành công|cho (người nhận|khách)|bởi|lúc|ngày|vào|trước đó|rồi))`,
    'i',
  );

const delivered = plainly('(giao|phát|trả)( hàng)?|nhập liên hồng');
const pickedUp = plainly('(xác nhận )?(lấy|nhận)( hàng)?|xác nhận|nhập( liệu| liên trắng)?');
const weighed = plainly('(có phiếu )?(kiểm soát|cân)( lại)?( trọng lượng)?');

/** It may have failed, gone back to its sender, or been another courier's. */
const isOtherwise = (says: string) =>
  /chưa|không( thể)?( giao| phát| trả)?( hàng)? thành công|thất bại|huỷ|hủy|hoàn trả|người gửi|khác(?!h)/i.test(says);

export const saysDelivered = (says: string) =>
  (delivered.test(says) || /(giao|phát|trả)( hàng)? thành công/i.test(says)) && !isOtherwise(says);

export const saysPickedUp = (says: string) => pickedUp.test(says) && !isOtherwise(says);

const steps = {
  delivery: {
    ask: async (bill) =>
      fetchDetailsPink({ Bill: bill, androidKey: storedUser('QOV')?.androidKey ?? '', imKey: await uniqueId() }),
    isDone: saysDelivered,
  },
  expressDelivery: { ask: (bill) => scanPinkBillQOX({ Bill: bill }), isDone: saysDelivered },
  weightControl: {
    ask: (bill) => weightControlCheck({ Docode: bill }),
    isDone: (says) => weighed.test(says) && !isOtherwise(says),
  },
  pickup: { isDone: saysPickedUp },
  paperBill: {
    isDone: (says) => saysPickedUp(says) || /(vận đơn|vđ|bill|phiếu)[^,.;]* đã tồn tại/i.test(says),
    isNamedHere: true,
  },
} satisfies Record<string, Step>;

export type StepName = keyof typeof steps;

/** What is known of one bill. `isDone` is missing while nobody knows; `says` are the service's own words. */
type Finding = { bill: string; isDone?: boolean; says?: string };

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

const codesOf = ({ about, names = [] }: Doubt) => [about, ...names];

/** What was sent of a bill while its fate is unknown: `args` holds what had been entered, of each try that differs. */
const doubtOf = (step: StepName, ...codes: string[]) =>
  allDoubts().find(
    (doubt) =>
      doubt.kind === step && doubt.owner === userOf('QOV') && codesOf(doubt).some((one) => codes.includes(one)),
  );

/**
 * The courier's own word, whatever code the bill went by. Beside it some versions kept their number, others the transfer
 * that follows from it.
 */
const wordOf = (text: unknown) =>
  JSON.stringify(parseJson(String(text)), (name, value: unknown) =>
    ['bill', 'appVersion', 'transfer'].includes(name) ? undefined : value,
  );

function doubt(step: StepName, [bill, ...names]: Codes, entered: string) {
  const at = Date.now();
  const known = doubtOf(step, bill, ...names);
  const first = {
    id: `${step} ${bill} ${at}`,
    kind: step,
    owner: userOf('QOV'),
    about: bill,
    visit: '',
    since: at,
    at,
  };
  const args = [...new Set([...(known?.args ?? []), entered])];
  keepDoubt({ ...first, ...known, args, names: [bill, ...names] });
}

function forget(step: StepName, findings: Finding[]) {
  for (const { bill, isDone } of findings) {
    const known = isDone !== undefined && doubtOf(step, bill);
    if (known) forgetDoubt(known);
  }
}

/** The code under which a bill takes the step, and its own, if that is another one. */
type Codes = [bill: string, ...names: string[]];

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

/** How their user hears of bills that had taken the step already. */
function tell(findings: Finding[], doubtOf: (bill: string) => Doubt | undefined, textOf: (bill: string) => string) {
  const told = findings.filter(({ isDone, says }) => isDone && says);
  /** Tries for which something else had been entered. */
  const others = told.flatMap(({ bill, says }) => {
    const known = doubtOf(bill);
    const isOther = known?.args.some((text) => wordOf(text) !== wordOf(textOf(bill)));
    return isOther ? { bill, at: known!.at, args: known!.args, how: `${bill}, ${says}` } : [];
  });
  return {
    /** What the service says of them, where the same had been entered. */
    says: told
      .filter(({ bill }) => !others.some((other) => other.bill === bill))
      .map(({ bill, says }) => `${bill}: ${says}`)
      .join('\n'),
    /** The same of the others: that is no success. */
    changed: allStoredEarlier(others),
    /** What had been entered for these, in each of the tries that may be the one that counts. */
    tries: others.flatMap(({ args }) => args.map((text) => parseJson(String(text)))),
  };
}

async function run<Reply>(submission: Submission<Reply>) {
  const { step, bills, ownCodeOf, entered, photos, sendsPhotos = true, before, submit, taken } = submission;
  const { isNamedHere }: Step = steps[step];
  const textOf = (bill: string) => JSON.stringify(entered?.(bill) ?? null);
  const codes = bills.map((bill): Codes => [bill, ownCodeOf?.(bill) ?? bill]);
  const doubts = new Map(bills.map((bill, index) => [bill, doubtOf(step, ...codes[index]!)]));
  const earlier = heldFor(step);
  const triedBefore = bills.filter((bill) => doubts.get(bill) || billsOf(earlier).includes(bill));
  const ids = await Promise.all(photos.map((photo) => outbox.hold(photo, step)));
  const replaced = earlier.filter(({ id }) => !ids.includes(id));
  const names = [...doubts.values()].flatMap((known) => (known ? codesOf(known) : []));
  await takeOff(step, replaced, [...codes.flat(), ...names]);

  let isSubmitted = false;
  let reply: Reply | undefined;
  let failure: unknown;
  try {
    await before?.();
    for (const one of codes) doubt(step, one, textOf(one[0])); // the app may end before the answer comes
    isSubmitted = true;
    reply = await submit();
  } catch (error) {
    failure = error;
  }
  const isLost = isSubmitted && !!failure && !(failure instanceof Refusal);
  const accepted = failure ? [] : (taken?.(reply!) ?? bills);
  const refused = bills.length === 1 && failure instanceof Refusal ? findingOf(step, bills[0]!, failure) : undefined;
  const findings = await Promise.all(
    bills.map((bill): Finding | Promise<Finding> => {
      if (accepted.includes(bill)) return { bill, isDone: true };
      const isTriedBefore = triedBefore.includes(bill);
      const isUntouched = !isSubmitted || (!!refused && isNamedHere);
      if (isUntouched && !isTriedBefore) return { bill, isDone: false };
      if (refused?.isDone) return refused;
      // Also after a refusal: it may be that of a repeat, which a gateway has sent by itself.
      return findOut(step, bill, isLost || isTriedBefore);
    }),
  );
  const done = doneOf(findings);
  // Whoever corrects a mistyped code sends the same photo.
  if (isNamedHere && done.length > 0)
    for (const { id, photo } of heldFor(step))
      if (!ids.includes(id) && photos.some((one) => one.photo?.uri === photo?.uri)) await outbox.remove(id);

  for (const entry of outbox.all()) {
    const isOurs = ids.includes(entry.id) && entry.state === 'held';
    if (isOurs && (sendsPhotos || done.length === 0)) await settle(step, entry, findings);
  }
  forget(step, findings);

  if (failure && done.length === 0) {
    const says = isLost && findings.find((finding) => finding.says)?.says;
    throw says ? new Refusal(says) : failure;
  }

  return { reply, done, ...tell(findings, (bill) => doubts.get(bill), textOf) };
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
  for (const { id, fields, codes } of heldFor(step)) {
    if (!codes.includes(bill)) continue;
    const copy = await fitPhoto(await outbox.addressOf(id), { quality: 0.8 });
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
    forget(step, findings);
  }
}

/** Called once, at the start of the app. */
export function startSettling() {
  outbox.onRetry(settleSteps);
  void settleSteps();
}
