import { DRAFTS_KEY } from '@/constants/storageKeys';
import type { Photo } from '@/platform/images';
import { isLasting, storage, useStoredObject } from '@/platform/keyValue';
import { uuid } from '@/utils/uuid';
import { userOf } from './entries';
import { copyPhoto, photoAddress } from './photos';

// What was entered for something that is still to be done: the phone may end the app before.

/** A photo is kept as a copy of this name. */
type Copy = { copy: string; fileName: string; type: string };
type Fields = Record<string, unknown>;
type Drafts = Record<string, { at: number; fields: Fields }>;

const isPhoto = (value: unknown): value is Photo => !!(value as Partial<Photo> | null)?.uri;
const isCopy = (value: unknown): value is Copy => !!(value as Partial<Copy> | null)?.copy;

/** Drivers alone keep drafts so far. Another one on the same phone neither sees nor sends them. */
const own = (name: string) => `${name} of ${userOf('Driver')}`;

/** The next start deletes the photos that no draft names. */
function write(name: string, change: (fields: Fields) => Fields | undefined) {
  const key = own(name);
  const { [key]: draft, ...others } = storage.getObject<Drafts>(DRAFTS_KEY) ?? {};
  const recent = Object.entries(others).filter(([, one]) => isLasting(one));
  const fields = change(draft?.fields ?? {});
  const drafts = Object.fromEntries(fields ? [...recent, [key, { at: Date.now(), fields }]] : recent);
  storage.keep(DRAFTS_KEY, drafts);
}

async function copied({ uri, fileName, type }: Photo): Promise<Copy> {
  const copy = uuid();
  await copyPhoto(copy, uri);
  return { copy, fileName, type };
}

/** Lays changes over what is kept. Texts are safe at once. */
export async function keepDraft(name: string, changes: object) {
  for (const [field, value] of Object.entries(changes)) {
    const kept: unknown = isPhoto(value) ? await copied(value) : value;
    write(name, (fields) => ({ ...fields, [field]: kept }));
  }
}

/** Deletes a draft whose work is done. */
export const endDraft = (name: string) => write(name, () => undefined);

/** With photos that can be shown and sent. */
export async function readDraft(name: string) {
  const fields = { ...storage.getObject<Drafts>(DRAFTS_KEY)?.[own(name)]?.fields };
  for (const [field, value] of Object.entries(fields)) {
    if (!isCopy(value)) continue;
    const { copy, fileName, type } = value;
    const uri = await photoAddress(copy).catch(() => undefined);
    fields[field] = uri && ({ uri, fileName, type } satisfies Photo);
  }
  return fields;
}

/** What is kept, for whoever tells of it. Photos cannot be shown from it. */
export const useDraftFields = (name: string) => useStoredObject<Drafts>(DRAFTS_KEY)[0]?.[own(name)]?.fields;

export const isInDraft = (photo: string) => !!storage.getString(DRAFTS_KEY)?.includes(photo);
