import { useMemo } from 'react';
import { AppState } from 'react-native';

import { OUTBOX_KEY } from '@/constants/storageKeys';
import { storage, useStoredString } from '@/platform/keyValue';
import { parseList } from '@/utils/json';
import { Refusal } from '@/utils/refusal';
import { inTurn } from '@/utils/inTurn';
import { copyPhoto, deletePhoto, listPhotos, photoAddress } from './photos';

/** One photo on its way to a service. `codes` are what the user knows its records by, such as the codes of bills. */
export type Upload = {
  operation: string;
  fields: Record<string, unknown>;
  photo: { uri: string; name: string; type: string };
  codes: string[];
};

export type Entry = Upload & {
  id: string;
  /** "held": nobody knows yet whether the service took its record. "refused": the service does not want it. */
  state: 'held' | 'waiting' | 'refused';
  reason?: string;
  isCopied: boolean;
  /** What kind of record a held photo waits for. */
  record?: string;
  since: number;
};

type Reply = Record<string, unknown>;

/** Answers when the service has the photo. Throws a Refusal when it does not want it; any other error is no answer. */
type Send = (upload: Upload) => Promise<Reply>;

/** How a try ended, and what the service said. */
export type Outcome = { end: 'sent' | 'refused'; reply: Reply } | { end: 'no answer'; reply?: undefined };

const read = () => parseList<Entry>(storage.getString(OUTBOX_KEY));
const write = (entries: Entry[]) => storage.set(OUTBOX_KEY, JSON.stringify(entries));
const find = (id: string) => read().find((entry) => entry.id === id);
const change = (id: string, changes: Partial<Entry>) =>
  write(read().map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));

let send: Send | undefined;
let visits = 0; // how often the app has come to the front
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
  if (!entry || entry.isCopied) return;
  await copyPhoto(id, entry.photo.uri);
  change(id, { isCopied: true });
});

/** Where a photo can be read. */
async function addressOf(id: string) {
  await copy(id);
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
  const uri = await addressOf(id).catch(() => undefined);
  const entry = find(id);
  if (!entry || !send) return { end: 'no answer' };
  if (!uri) return refuse(id, new Refusal('Không đọc được ảnh trên máy.', {}));

  let reply: Reply;
  try {
    reply = await send({ ...entry, photo: { ...entry.photo, uri } });
  } catch (error) {
    return error instanceof Refusal ? refuse(id, error) : { end: 'no answer' };
  }
  await remove(id);
  deliverWaiting(); // the line is back
  return { end: 'sent', reply };
}

function refuse(id: string, { message, reply }: Refusal): Outcome {
  change(id, { state: 'refused', reason: message });
  return { end: 'refused', reply };
}

/** The entry goes before its photo: an entry without a photo could not be sent. */
async function remove(id: string) {
  write(read().filter((entry) => entry.id !== id));
  await deletePhoto(id);
}

function deliverWaiting() {
  for (const { id, state } of read()) if (state === 'waiting' && !queued.has(id)) deliver(id).catch(console.warn);
}

async function deleteForgottenPhotos() {
  for (const id of await listPhotos()) if (!find(id)) await deletePhoto(id);
}

const identity = ({ operation, fields, photo }: Upload) => JSON.stringify([operation, fields, photo.uri]);

function keep(upload: Upload, state: Entry['state'], record?: string) {
  const known = read().find((entry) => identity(entry) === identity(upload));
  if (known) return known.id;

  const id = `${Date.now()}-${Math.random().toString(36).slice(2)}`;
  // The entry is there before the copy of its photo, which the next start makes up for.
  write([...read(), { ...upload, id, state, record, since: Date.now(), isCopied: false }]);
  copy(id).catch(console.warn);
  return id;
}

/** A photo that was held for its record, or refused, may go. */
function admit(id: string, news?: Pick<Upload, 'fields' | 'codes'>) {
  if (find(id)?.state !== 'waiting') change(id, { ...news, state: 'waiting', reason: undefined });
}

/**
 * Photos that belong to a record: each is kept, through restarts and logouts, until its service has it or the user
 * deletes it. One that gets no answer goes out again, under the same name, when the app comes to the front.
 */
export const outbox = {
  /** Called once, at the start of the app. */
  start(how: Send) {
    send = how;
    AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      visits++;
      deliverWaiting();
    });
    deleteForgottenPhotos().catch(console.warn);
    deliverWaiting();
  },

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
  async hold(upload: Upload, record?: string) {
    const id = keep(upload, 'held', record);
    try {
      await copy(id);
    } catch {
      await remove(id);
      throw new Refusal('Không đọc được ảnh đã chụp. Vui lòng chụp lại.', {});
    }
    return id;
  },
  held: () => read().filter(({ state }) => state === 'held'),

  /** Lets a held photo go out, with what has become known meanwhile, or a refused one once more. */
  release(id: string, news?: Pick<Upload, 'fields' | 'codes'>) {
    admit(id, news);
    return deliver(id);
  },

  remove,
  addressOf,
};

/** What has not reached its service yet. */
export function useOutbox() {
  const [text] = useStoredString(OUTBOX_KEY);
  return useMemo(() => parseList<Entry>(text), [text]);
}
