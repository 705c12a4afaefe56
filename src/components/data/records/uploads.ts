import type { Id } from '@/api/client/engine';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import { withoutSecrets } from '@/platform/outbox/entries';
import { changeDoubt, findDoubt, type Doubt } from './doubts';

/** Stands in the fields of an upload for the id that its record is still to get. */
export const recordId = '{recordId}';

/** Also when its user has logged out meanwhile: the outbox sends each under its own login. */
export const heldOf = (doubt: { id: string }) =>
  outbox.all().filter(({ record, state }) => record === doubt.id && state === 'held');

/** What tells an upload from the others of its record, at each press. The fields of a photo may hold the time. */
export const markOf = ({ photo, operation, fields }: Pick<Entry, 'photo' | 'operation' | 'fields'>) =>
  photo?.uri ?? JSON.stringify([operation, withoutSecrets(fields)]);

/** One that names a record needs its id. */
export const needsRecord = ({ fields }: { fields: object }) => JSON.stringify(fields).includes(`"${recordId}"`);

/** Lets the uploads of a record go, now that the service has it. Those that need an id stay held without one. */
export function releaseUploads(entries: Entry[], id?: Id) {
  for (const { id: entry, codes, fields } of entries) {
    if (id === undefined && needsRecord({ fields })) continue;
    const filled = JSON.parse(JSON.stringify(fields), (_, value: unknown) => (value === recordId ? id : value));
    void outbox.release(entry, { codes, fields: filled as Upload['fields'] });
  }
}

export const dropUploads = (entries: Entry[]) => Promise.all(entries.map(({ id }) => outbox.remove(id)));

/**
 * What stands on the form is what is sent: the uploads of this press take the place of those that a doubt holds. Those
 * that have gone out meanwhile do not go again.
 */
export async function takeUploads(doubt: Doubt, press: Doubt) {
  const { sent = [] } = findDoubt(doubt.id) ?? doubt;
  const before = heldOf(doubt);
  const own = heldOf(press);
  const gone = own.filter((entry) => sent.includes(markOf(entry)));
  for (const { id } of own) outbox.holdFor(id, doubt.id);
  await dropUploads([...before, ...gone]);
}

/** For a user who waits no longer for its record. The next try of that one sends it no more. */
export function sendAlone(entry: Entry) {
  const { id, sent = [] } = findDoubt(entry.record) ?? {};
  if (id) changeDoubt(id, { at: Date.now(), sent: [...sent, markOf(entry)] });
  return outbox.release(entry.id);
}

/** For a user who gives it up, perhaps after the service has refused it. The next try of its record sends it again. */
export function deleteAlone(entry: Entry) {
  const { id, sent } = findDoubt(entry.record) ?? {};
  if (id) changeDoubt(id, { sent: sent?.filter((mark) => mark !== markOf(entry)) });
  return outbox.remove(entry.id);
}
