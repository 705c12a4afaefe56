import type { Id } from '@/api/client/engine';
import { mayBeStored } from '@/components/data/records/make';
import { dropUploads } from '@/components/data/records/uploads';
import { outbox, type Entry, type Upload } from '@/platform/outbox';
import { NoAnswer, Refusal } from '@/utils/refusal';

/** A function where they need something of the reply, such as the record's id: it is first called without one. */
type Uploads<Reply> = Upload[] | ((reply?: Reply) => Upload[]);

export const heldFor = ({ name }: { name: string }) => outbox.held().filter(({ record }) => record === name);

/** Lets a held `sectionUpload` go, now that the id of its record is known. */
export const releaseFor = ({ id, codes, fields }: Entry, object_id: Id) =>
  void outbox.release(id, { codes, fields: { ...fields, data: { ...(fields.data as object), object_id } } });

/**
 * Submits a record that cannot be looked up, and lets its uploads follow. `name` tells it from other kinds with the same
 * code. They are kept before, and none is dropped while the record may be stored.
 */
export async function submitWithUploads<Reply>(name: string, submit: () => Promise<Reply>, uploads: Uploads<Reply>) {
  const uploadsOf = (reply?: Reply) => (Array.isArray(uploads) ? uploads : uploads(reply));
  const first = uploadsOf();
  const earlier = heldFor({ name });
  const ids = await Promise.all(first.map((upload) => outbox.hold(upload, name)));
  const isOurs = ({ id }: Entry) => ids.includes(id);
  // The same photo tells of the same record, whatever an earlier try has left.
  const isRepeated = ({ photo }: Entry) => first.some((upload) => photo && upload.photo?.uri === photo.uri);
  await dropUploads(earlier.filter((entry) => isRepeated(entry) && !isOurs(entry)));

  try {
    const reply = await submit();
    const last = uploadsOf(reply);
    for (const entry of heldFor({ name }).filter(isOurs))
      void outbox.release(entry.id, { ...entry, fields: (last[ids.indexOf(entry.id)] ?? entry).fields });
    return reply;
  } catch (error) {
    if (error instanceof Refusal) await dropUploads(heldFor({ name }).filter(isOurs));
    throw error instanceof NoAnswer ? new NoAnswer(error.reply, mayBeStored(error.message)) : error;
  }
}
