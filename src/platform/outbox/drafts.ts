import { useMemo } from 'react';

import { DRAFTS_KEY, OUTBOX_KEY } from '@/constants/storageKeys';
import type { SubAppName } from '@/constants/subApps';
import { isLasting, storage, useStoredString } from '@/platform/keyValue';
import { parseList } from '@/utils/json';
import { uuid } from '@/utils/uuid';
import { userOf, withoutSecrets } from './entries';
import { canRead, copyPhoto, photoAddress } from './photos';

// What was entered for something that is still to be done: the phone may end the app before.

/** Whose user enters it, and for what: "Driver leave 7". */
export type DraftName = `${SubAppName} ${string}`;

type Fields = Record<string, unknown>;
type Draft = {
  name: DraftName;
  /** Another user of the phone neither sees nor sends it. */
  owner?: string;
  /** It ends with what is done there, or given up. */
  screen?: string;
  at: number;
  fields: Fields;
};

const userFor = (name: DraftName) => userOf(name.split(' ')[0] as SubAppName);
const isOwn = ({ name, owner }: Draft) => owner === userFor(name);

const parse = (stored?: string) => parseList<Draft>(stored).filter(isLasting);
const read = () => parse(storage.getString(DRAFTS_KEY));
const findIn = (drafts: Draft[], name: DraftName) => drafts.find((draft) => draft.name === name && isOwn(draft));

/** The next start deletes their photos. Answers what has ended. */
function end(isMeant: (draft: Draft) => boolean) {
  const drafts = read();
  const left = drafts.filter((draft) => !isMeant(draft) || !isOwn(draft));
  if (left.length < drafts.length) storage.keep(DRAFTS_KEY, left);
  return drafts.filter((draft) => !left.includes(draft));
}

/** Lays changes over what is kept. */
export function keepDraft(name: DraftName, changes: object, screen?: string) {
  const owner = userFor(name);
  if (owner === undefined) return; // nobody could find it again
  const drafts = read();
  const old = findIn(drafts, name);
  const fields = withoutSecrets({ ...old?.fields, ...(pack(changes) as Fields) });
  const others = drafts.filter((draft) => draft !== old);
  const stays = old && !old.screen;
  const draft: Draft = { name, owner, screen: stays ? undefined : screen, at: Date.now(), fields };
  storage.keep(DRAFTS_KEY, [...others, draft]);
}

/** Deletes a draft whose work is done. */
export const endDraft = (name: DraftName) => end((draft) => draft.name === name);

/** All that was entered on a screen is done, or given up. */
export const endDraftsOf = (screen?: string) => end((draft) => !!screen && draft.screen === screen);

/** "QOV pickup DO1" is for the bill "DO1". */
const isFor = ({ name }: Draft, bill: string) => name.split(' ').includes(bill);

/** Its user confirms a bill: what was entered for it outlasts Back, until the bill has taken its step. */
export const keepDraftsFor = (bill: string) =>
  storage.keep(
    DRAFTS_KEY,
    read().map((draft) => (isFor(draft, bill) && isOwn(draft) ? { ...draft, screen: undefined } : draft)),
  );

/** The bill has taken its step. */
export const endDraftsFor = (bill: string) => end((draft) => isFor(draft, bill));

/** Keeps anew what has ended too early, where nothing newer has taken its place. */
export function restoreDrafts(ended: Draft[]) {
  const drafts = read();
  const lost = ended.filter(({ name }) => !findIn(drafts, name));
  if (lost.length > 0) storage.keep(DRAFTS_KEY, [...drafts, ...lost]);
}

export const hasDraft = (name: DraftName) => !!findIn(read(), name);

/** With photos that can be shown and sent. */
export const readDraft = async (name: DraftName) => (await unpack(findIn(read(), name)?.fields)) as Fields | undefined;

/** What is kept, for whoever tells of it. Photos cannot be shown from it. */
export function useDraftFields(name: DraftName) {
  const [stored] = useStoredString(DRAFTS_KEY);
  return useMemo(() => findIn(parse(stored), name)?.fields, [stored, name]);
}

/** Whether a draft, or what was sent from one, needs this photo. */
export const isNamed = (photo: string) =>
  [DRAFTS_KEY, OUTBOX_KEY].some((key) => storage.getString(key)?.includes(photo));

/** A photo is kept as a copy: the phone may delete it where it was taken. */
type Copied = { uri: string; copy: string };
type Moment = { draftTime: number };

const isPhoto = (value: object): value is { uri: string } =>
  'uri' in value && /^(file|content|blob|data):/.test(String(value.uri));

const copies = new Map<string, string>();

function copyOf(uri: string) {
  const known = copies.get(uri);
  if (known) return known;
  const copy = uuid();
  copies.set(uri, copy);
  copyPhoto(copy, uri).catch(console.warn);
  return copy;
}

const withEach = (value: object, work: (part: unknown) => unknown) =>
  Object.fromEntries(Object.entries(value).map(([name, part]) => [name, work(part)]));

/** For JSON, which knows neither photos nor times. */
function pack(value: unknown): unknown {
  if (typeof value !== 'object' || !value) return value;
  if (Array.isArray(value)) return value.map(pack);
  if (value instanceof Date) return { draftTime: value.getTime() } satisfies Moment;
  return isPhoto(value) ? { ...value, copy: copyOf(value.uri) } : withEach(value, pack);
}

async function unpack(value: unknown): Promise<unknown> {
  if (typeof value !== 'object' || !value) return value;
  if (Array.isArray(value)) return (await Promise.all(value.map(unpack))).filter((part) => part !== undefined);
  if ('draftTime' in value) return new Date((value as Moment).draftTime);
  if (isPhoto(value) && 'copy' in value) return found(value as Copied);
  const parts = Object.entries(value).map(async ([name, part]) => [name, await unpack(part)] as const);
  return Object.fromEntries(await Promise.all(parts));
}

/** One that still lies where it was taken is known there by the outbox, too. */
async function found({ copy, ...photo }: Copied) {
  if (await canRead(photo.uri)) return photo;
  const uri = await photoAddress(copy).catch(() => undefined);
  return uri && withEach(photo, (part) => (part === photo.uri ? uri : part));
}
