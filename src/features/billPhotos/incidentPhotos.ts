import type { UploadFileForm } from '@/api/common/uploads';
import { UPLOAD_SECTIONS } from '@/api/courier/billPhotos';
import { dropUploads } from '@/components/data/records/uploads';
import { fitPhoto, type Photo } from '@/platform/images';
import { outbox, type Entry } from '@/platform/outbox';

// Photos of incidents whose reports were stored without a word of their ids. Another report may take them along.

export const isOfIncident = ({ fields }: Pick<Entry, 'fields'>) =>
  (fields.texts as Partial<UploadFileForm> | undefined)?.section === UPLOAD_SECTIONS.incident.section;

const heldFor = (bill: string) => outbox.held().filter((entry) => isOfIncident(entry) && entry.codes.includes(bill));

/** The entries whose photos stand in a form, by the addresses of the copies there. */
const copies = new Map<string, string>();

/** A copy of the photo that still has no report. */
export async function photoWithoutReport(bill: string): Promise<Photo | undefined> {
  const entry = heldFor(bill).at(-1);
  if (!entry) return undefined;
  const copy = await fitPhoto(await outbox.addressOf(entry.id), { quality: 0.8 });
  copies.set(copy.uri, entry.id);
  return copy;
}

/** A photo has its report now: nothing else waits with it. */
export const endWaiting = (bill: string, { uri }: Photo) =>
  dropUploads(heldFor(bill).filter(({ id, photo }) => id === copies.get(uri) || photo?.uri === uri));
