import { AppState } from 'react-native';

import { subApps, type SubAppName } from '@/constants/subApps';
import { onStored } from '@/platform/keyValue';
import { inTurn } from '@/utils/inTurn';
import { Refusal, type NoAnswer } from '@/utils/refusal';
import { uuid } from '@/utils/uuid';
import { isNamed } from './drafts';
import { isOwn, read, userOf, withoutSecrets, write, type Entry, type Upload } from './entries';
import { canRead, copyPhoto, deletePhoto, listPhotos, photoAddress } from './photos';

export { useOutbox, type Entry, type Upload, type Ways } from './entries';

type Reply = Record<string, unknown>;

/** Answers when the service has the photo. Throws a Refusal when it does not want it; any other error is no answer. */
type Send = (upload: Entry) => Promise<Reply>;

/** How a try ended, and what the service said. */
export type Outcome = { end: 'sent' | 'refused'; reply: Reply } | { end: 'no answer'; reply?: undefined };

const find = (id: string) => read().find((entry) => entry.id === id);
const change = (id: string, changes: Partial<Entry>) =>
  write(read().map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));

let send: Send | undefined;
let visits = 0; // how often the app has come to the front
const retries = new Set<() => Promise<void>>();
const turn = inTurn(3);
const queued = new Set<string>(); // their turn comes after others of the same run

/** Whoever asks for work that is under way waits for its end. */
function onePerEntry<Result>(work: (id: string) => Promise<Result>) {
  const running = new Map<string, Promise<Result>>();
  return (id: string) => {
    const result = running.get(id) ?? work(id).finally(() => running.delete(id));
    running.set(id, result);
    return result;
  };
}

const copy = onePerEntry(async (id) => {
  const entry = find(id);
  if (!entry?.photo || entry.isCopied) return;
  await copyPhoto(id, entry.photo.uri);
  change(id, { isCopied: true });
});

/** Where a photo can be read. On a full phone that is where it was taken. */
async function addressOf(id: string) {
  try {
    await copy(id);
  } catch (error) {
    const source = find(id)?.photo?.uri;
    if (source && (await canRead(source))) return source;
    throw error;
  }
  return photoAddress(id);
}

const deliver = onePerEntry((id) =>
  turn(async () => {
    // A request that the phone cut off in the background may fail only after the app has come back.
    for (;;) {
      const visit = visits;
      const outcome = await attempt(id);
      if (outcome.end !== 'no answer' || visit === visits) return outcome;
    }
  }),
);

async function attempt(id: string): Promise<Outcome> {
  const uri = find(id)?.photo && (await addressOf(id).catch(() => undefined));
  const entry = find(id);
  if (!entry || !send || !isOwn(entry)) return { end: 'no answer' };
  if (entry.photo && !uri) return refuse(id, new Refusal('Không đọc được ảnh trên máy.'));

  let reply: Reply;
  try {
    reply = await send({ ...entry, photo: entry.photo && { ...entry.photo, uri: uri! } });
  } catch (error) {
    if (error instanceof Refusal) return refuse(id, error);
    if ((error as Partial<NoAnswer>).reply?.status) change(id, { faults: (entry.faults ?? 0) + 1 });
    return { end: 'no answer' };
  }
  await remove(id);
  retry(); // the line is back
  return { end: 'sent', reply };
}

async function refuse(id: string, { message, reply }: Refusal): Promise<Outcome> {
  if (find(id)?.isNotice) await remove(id);
  else change(id, { state: 'refused', reason: message });
  return { end: 'refused', reply };
}

/** The entry goes before its photo: an entry without a photo could not be sent. */
async function remove(id: string) {
  write(read().filter((entry) => entry.id !== id));
  await deletePhoto(id).catch(console.warn); // the next start deletes it
}

const own = () => read().filter(isOwn);

/** One round at a time, and one more if it was asked for meanwhile: each photo that gets through asks. */
function inRounds(work: () => Promise<void>) {
  let asked = 0;
  return async () => {
    if (asked++) return;
    for (let done = 0; done < asked;) {
      done = asked;
      await work().catch(console.warn);
    }
    asked = 0;
  };
}

/** Photos on which a server has failed more than `mostFaults` times wait until the app next comes to the front. */
function retry(mostFaults = 2) {
  for (const { id, state, faults = 0 } of own()) {
    if (state === 'waiting' && faults <= mostFaults && !queued.has(id)) deliver(id).catch(console.warn);
  }
  for (const askAgain of retries) void askAgain();
}

/** What has waited for its owner goes out with that login. */
function retryAtLogin() {
  const users = () => (Object.keys(subApps) as SubAppName[]).map(userOf).join('\n');
  let before = users();
  onStored(() => {
    const now = users();
    if (now !== before) setTimeout(() => retry(Infinity)); // the login stores the rest of its session first
    before = now;
  });
}

async function deleteForgottenPhotos() {
  for (const id of await listPhotos()) if (!isNamed(id)) await deletePhoto(id);
}

const identity = ({ operation, fields, photo, codes }: Pick<Entry, 'operation' | 'fields' | 'photo' | 'codes'>) =>
  JSON.stringify([operation, fields, photo?.uri, codes]);

function keep(given: Upload | Entry, state: Entry['state'], record?: string) {
  const { subApp, operation, fields, photo, codes, amount, isNotice } = given;
  const upload = { subApp, operation, fields: withoutSecrets(fields), photo, codes, amount, isNotice };
  const isHeldForAnother = (entry: Entry) => state === 'held' && entry.record !== record;
  const known = own().find((entry) => identity(entry) === identity(upload) && !isHeldForAnother(entry));
  if (known) return known.id;

  const id = uuid();
  // The entry is there before the copy of its photo, which the next start makes up for.
  const owner = 'owner' in given ? given.owner : userOf(subApp); // who may have logged out since
  write([...read(), { ...upload, id, owner, state, record, since: Date.now(), isCopied: false }]);
  copy(id).catch(console.warn);
  return id;
}

/** A photo that was held for its record, or refused, may go. */
function admit(id: string, news?: Pick<Entry, 'fields' | 'codes'>) {
  if (find(id)?.state === 'waiting') return;
  const known = news && { codes: news.codes, fields: withoutSecrets(news.fields) };
  change(id, { ...known, state: 'waiting', reason: undefined });
}

/**
 * Photos and records that follow a record: each is kept, through restarts and logouts, until its service has it or the
 * user deletes it. One that gets no answer goes out again, under the same name and only under its owner's login.
 */
export const outbox = {
  /** Called once, at the start of the app. */
  start(how: Send) {
    send = how;
    AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      visits++;
      retry(Infinity);
    });
    retryAtLogin();
    deleteForgottenPhotos().catch(console.warn);
    retry(Infinity);
  },

  /** The line may be back. */
  retry: () => retry(),
  /** For whoever can find out about held ones. */
  onRetry: (listener: () => Promise<void>) => void retries.add(inRounds(listener)),

  /** Answers how the first try ended. The same photo for the same record is kept once. */
  add: (upload: Upload) => outbox.release(keep(upload, 'waiting')),

  /**
   * Sends photos one after another, and tells how many have had their turn. All of them are kept before the first one
   * goes. Answers which ones the service has at the end.
   */
  async addInOrder(uploads: Upload[], onTurn: (count: number) => void) {
    const ids = uploads.map((upload) => keep(upload, 'waiting'));
    for (const id of ids) {
      queued.add(id);
      admit(id);
    }
    for (const [index, id] of ids.entries()) {
      queued.delete(id);
      if (find(id)) await outbox.release(id).catch(console.warn);
      onTurn(index + 1);
    }
    return ids.map((id) => !find(id));
  },

  /** Keeps the photo of a record that is still to be confirmed, until `release` or `remove`. Answers once it is safe. */
  async hold(upload: Upload | Entry, record?: string) {
    const id = keep(upload, 'held', record);
    try {
      if (upload.photo) await addressOf(id);
    } catch {
      await remove(id);
      throw new Refusal('Không đọc được ảnh đã chụp. Vui lòng chụp lại.');
    }
    return id;
  },
  /** Another record is to bring a held one along. */
  holdFor: (id: string, record: string) => change(id, { record }),
  all: read,
  /** The photos held for users who are logged in. */
  held: () => own().filter(({ state }) => state === 'held'),

  /** Lets a held photo go out, with what has become known meanwhile, or a refused one once more. */
  release(id: string, news?: Pick<Entry, 'fields' | 'codes'>) {
    admit(id, news);
    return deliver(id);
  },

  /** Says why a held one can only be sent as it is. */
  explain: (id: string, reason?: string) => change(id, { reason }),
  remove,
  addressOf,
};
