import type { Id } from '@/api/client/engine';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';

/** What is known of one code. `isStored` is missing while nobody knows; `says` are the service's own words. */
export type Finding = { code: string; isStored?: boolean; says?: string };

/** A kind of record that uploads wait for. */
export type RecordKind = {
  name: string;
  /** Asks the service whether it has the record. Without it, the user decides on what a lost answer has left. */
  findOut?: (code: string) => Promise<Omit<Finding, 'code'>>;
  /** The same upload for some of its codes. */
  narrow?: (upload: Entry, codes: string[]) => Pick<Entry, 'fields' | 'codes'>;
};

/** A function where they need something of the reply, such as the record's id: it is first called without one. */
type Uploads<Reply> = Upload[] | ((reply?: Reply) => Upload[]);

export type Submission<Reply> = {
  kind: RecordKind;
  /** Those of the uploads, unless they are given. */
  codes?: string[];
  uploads: Uploads<Reply>;
  /** What is asked first. When it fails, nothing has been submitted. */
  before?: () => Promise<unknown>;
  submit: () => Promise<Reply>;
  /** The codes that the service has taken, where it may refuse some of them. */
  taken?: (reply: Reply) => string[];
  /** False: the caller sends the uploads, one after another. */
  sendsUploads?: boolean;
};

export const mayBeStored = (says = '') =>
  `${says || commonFailure}\nHệ thống có thể đã ghi nhận, hãy kiểm tra trước khi gửi lại.`;

export const heldFor = ({ name }: RecordKind) => outbox.held().filter(({ record }) => record === name);

/** Lets a held `sectionUpload` go, now that the id of its record is known. */
export const releaseFor = ({ id, codes, fields }: Entry, object_id: Id) =>
  void outbox.release(id, { codes, fields: { ...fields, data: { ...(fields.data as object), object_id } } });

const codesOf = (uploads: Pick<Upload, 'codes'>[]) => [...new Set(uploads.flatMap(({ codes }) => codes))];
const storedOf = (findings: Finding[]) => findings.filter(({ isStored }) => isStored).map(({ code }) => code);
const narrowed = ({ narrow }: RecordKind, upload: Entry, codes: string[]) =>
  narrow?.(upload, codes) ?? { fields: upload.fields, codes };

/** A try without an answer may still be on its way: that the service lacks the record then proves nothing. */
async function findOut(kind: RecordKind, code: string, mayStillCome: boolean): Promise<Finding> {
  const found = kind.findOut ? await kind.findOut(code).catch(() => undefined) : { isStored: false };
  return found?.isStored === false && mayStillCome ? { code } : { code, ...found };
}

/** Lets an upload go for the codes that the service has, and keeps it for those of which nobody knows. */
async function settle(kind: RecordKind, entry: Entry, findings: Finding[]) {
  const stored = storedOf(findings).filter((code) => entry.codes.includes(code));
  const open = entry.codes.filter((code) => findings.find((one) => one.code === code)?.isStored === undefined);
  if (open.length === entry.codes.length) return;
  await holdFor(kind, entry, open);
  if (stored.length > 0) void outbox.release(entry.id, narrowed(kind, entry, stored));
  else await outbox.remove(entry.id);
}

/** Holds an upload once more, for some of its codes. */
async function holdFor(kind: RecordKind, entry: Entry, codes: string[]) {
  if (codes.length === 0) return;
  try {
    const photo = entry.photo && { ...entry.photo, uri: await outbox.addressOf(entry.id) };
    await outbox.hold({ ...entry, ...narrowed(kind, entry, codes), photo }, kind.name);
  } catch (error) {
    console.warn(error); // one that cannot be read any more holds up nothing
  }
}

async function run<Reply>({ kind, uploads, before, submit, taken, sendsUploads = true, ...given }: Submission<Reply>) {
  const uploadsOf = (reply?: Reply) => (Array.isArray(uploads) ? uploads : uploads(reply));
  const first = uploadsOf();
  const codes = given.codes ?? codesOf(first);
  const earlier = heldFor(kind);
  const triedBefore = codesOf(earlier);
  const ids = await Promise.all(first.map((upload) => outbox.hold(upload, kind.name)));
  // What an earlier try has left counts no more for these codes. Where a code may have many records, and none can be
  // looked up, only the same photo tells of the same record.
  const isRepeated = ({ photo }: Entry) =>
    kind.findOut ?? first.some((upload) => photo && upload.photo?.uri === photo.uri);
  for (const entry of earlier.filter(isRepeated)) {
    const others = entry.codes.filter((code) => !codes.includes(code));
    if (ids.includes(entry.id) || others.length === entry.codes.length) continue;
    await holdFor(kind, entry, others);
    await outbox.remove(entry.id);
  }

  let isSubmitted = false;
  let reply: Reply | undefined;
  let failure: unknown;
  try {
    await before?.();
    isSubmitted = true;
    reply = await submit();
  } catch (error) {
    failure = error;
  }
  const isLost = isSubmitted && !!failure && !(failure instanceof Refusal);
  const accepted = failure ? [] : (taken?.(reply!) ?? codes);
  const findings = await Promise.all(
    codes.map((code): Finding | Promise<Finding> => {
      if (accepted.includes(code)) return { code, isStored: true };
      if (!isSubmitted && !triedBefore.includes(code)) return { code, isStored: false };
      // Also after a refusal: it may be that of a repeat, which a gateway has sent by itself.
      return findOut(kind, code, isLost || triedBefore.includes(code));
    }),
  );
  const stored = storedOf(findings);

  const last = reply ? uploadsOf(reply) : first;
  for (const entry of outbox.all()) {
    if (!ids.includes(entry.id) || entry.state !== 'held' || (!sendsUploads && stored.length > 0)) continue;
    const { fields } = last[ids.indexOf(entry.id)] ?? entry;
    await settle(kind, { ...entry, fields }, findings);
  }

  if (failure && stored.length === 0) {
    if (!isLost) throw failure;
    const says = findings.find((finding) => finding.says)?.says;
    if (says) throw new Refusal(says, {});
    throw kind.findOut || !(failure instanceof NoAnswer)
      ? failure
      : new NoAnswer(failure.reply, mayBeStored(failure.message));
  }
  return { reply, stored, findings };
}

let running = 0;

/**
 * Submits a record and lets its uploads follow. They are kept before: whatever happens meanwhile, they go out once the
 * service has the record, and none is dropped while that is in doubt.
 *
 * Answers which codes are stored, and the reply, or in its place what a lookup has found. Throws when none is.
 */
export async function submitRecord<Reply>(submission: Submission<Reply>) {
  running++;
  try {
    return await run(submission);
  } finally {
    running--;
  }
}

/** `submitRecord` for a record that cannot be looked up. `name` tells it from other kinds with the same code. */
export const submitWithUploads = async <Reply>(name: string, submit: () => Promise<Reply>, uploads: Uploads<Reply>) =>
  (await submitRecord({ kind: { name }, submit, uploads })).reply as Reply;

/** Uploads whose submission nobody waits for any more go out if the service has their record. */
export async function settleHeld(kind: RecordKind) {
  if (running > 0) return;
  const findings = await Promise.all(codesOf(heldFor(kind)).map((code) => findOut(kind, code, true)));
  for (const entry of heldFor(kind)) if (running === 0) await settle(kind, entry, findings);
}
