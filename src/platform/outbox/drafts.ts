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
  /** Where it is only being entered: Back ends it, and so do twelve hours. Without one it waits for its work to be done. */
  screen?: string;
  at: number;
  fields: Fields;
};

const userFor = (name: DraftName) => userOf(name.split(' ')[0] as SubAppName);
const isOwn = ({ name, owner }: Draft) => owner === userFor(name);

const halfADay = 12 * 60 * 60_000;
const isOpen = (draft: Draft) => (draft.screen ? Date.now() - draft.at < halfADay : isLasting(draft));

const parse = (stored?: string) => parseList<Draft>(stored).filter(isOpen);
const read = () => parse(storage.getString(DRAFTS_KEY));
const findIn = (drafts: Draft[], name: DraftName) => drafts.find((draft) => draft.name === name && isOwn(draft));

/** Ends drafts, or changes them. Answers what they were. The next start deletes photos that nothing needs. */
function settle(isMeant: (draft: Draft) => boolean, now?: Pick<Draft, 'screen'>) {
  const drafts = read();
  const meant = drafts.filter((draft) => isMeant(draft) && isOwn(draft));
  const changed = now ? meant.map((draft) => ({ ...draft, ...now })) : [];
  if (meant.length > 0) storage.keep(DRAFTS_KEY, [...drafts.filter((draft) => !meant.includes(draft)), ...changed]);
  return meant;
}

/** Lays changes over what is kept. */
export function keepDraft(name: DraftName, changes: object, screen?: string) {
  const owner = userFor(name);
  if (owner === undefined) return; // nobody could find it again
  const drafts = read();
  const old = findIn(drafts, name);
  const fields = withoutSecrets({ ...old?.fields, ...(pack(changes) as Fields) });
  const draft: Draft = { ...(old ?? { name, owner, screen }), at: Date.now(), fields };
  storage.keep(DRAFTS_KEY, [...drafts.filter((one) => one !== old), draft]);
}

/** "QOV pickup DO1" is about the bill "DO1", about its whole name, and about the screen where it is entered. */
const isAbout = (what?: string) => (draft: Draft) =>
  !!what && (draft.screen === what || ` ${draft.name} `.includes(` ${what} `));

/** What it was entered for is done, put off or given up. */
export const endDrafts = (what?: string) => settle(isAbout(what));

/** Its user has confirmed it: without a signal it waits for the next try. */
export const holdDrafts = (what: string) => settle(isAbout(what), { screen: undefined });

/** Its user goes on with it on this screen. */
export const moveDraft = (name: DraftName, screen?: string) =>
  settle((draft) => draft.name === name && !!draft.screen, { screen });

export const hasDraft = (name: DraftName) => !!findIn(read(), name);

/** When something was last entered for it. */
export const draftTime = (name: DraftName) => findIn(read(), name)?.at ?? 0;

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
type Copied = { uri: string; copy: string; takenAt?: number };
type Moment = { draftTime: number };

const isPhoto = (value: object): value is { uri: string } =>
  'uri' in value && /^(file|content|blob|data):/.test(String(value.uri));

const copies = new Map<string, string>();
/** When photos that are kept were taken, by their addresses. */
export const takenAt = new Map<string, number>();

function copyOf(uri: string) {
  const known = copies.get(uri);
  if (known) return known;
  const copy = uuid();
  copies.set(uri, copy);
  takenAt.set(uri, takenAt.get(uri) ?? Date.now());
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
  return isPhoto(value)
    ? { ...value, copy: copyOf(value.uri), takenAt: takenAt.get(value.uri) }
    : withEach(value, pack);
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
async function found({ copy, takenAt: time, ...photo }: Copied) {
  const uri = (await canRead(photo.uri)) ? photo.uri : await photoAddress(copy).catch(() => undefined);
  if (uri && time) takenAt.set(uri, time);
  return uri && withEach(photo, (part) => (part === photo.uri ? uri : part));
}
