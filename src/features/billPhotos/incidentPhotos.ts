import type { UploadFileForm } from '@/api/common/uploads';
import { UPLOAD_SECTIONS } from '@/api/courier/billPhotos';
import { dropUploads } from '@/components/data/records/uploads';
import { fitPhoto, type Photo } from '@/platform/images';
import { outbox, type Entry } from '@/platform/outbox';
import { takenAt } from '@/platform/outbox/drafts';

// Photos of incidents whose reports were stored without a word of their ids. Another report may take them along.

export const isOfIncident = ({ fields }: Pick<Entry, 'fields'>) =>
  (fields.texts as Partial<UploadFileForm> | undefined)?.section === UPLOAD_SECTIONS.incident.section;

const heldFor = (bill: string) => outbox.held().filter((entry) => isOfIncident(entry) && entry.codes.includes(bill));

/** A copy says in a form which entry it stands for, also after a restart. */
type Copy = Photo & { entry?: string };

/** A copy of the photo that still has no report. */
export async function photoWithoutReport(bill: string): Promise<Copy | undefined> {
  const entry = heldFor(bill).at(-1);
  if (!entry) return undefined;
  const copy = await fitPhoto(await outbox.addressOf(entry.id), { quality: 0.8 });
  takenAt.set(copy.uri, entry.since);
  return { ...copy, entry: entry.id };
}

/** A photo has its report now: nothing else waits with it. */
export const endWaiting = (bill: string, { uri, entry }: Copy) =>
  dropUploads(heldFor(bill).filter(({ id, photo }) => id === entry || photo?.uri === uri));
