import type { FilePart } from '@/api/client/form';
import type { VehicleRecord } from '@/api/transport/vehicles';
import type { Photo } from '@/platform/images';

export type StoredDocument = NonNullable<VehicleRecord['imgs']>[number];
type NewDocument = Photo & { number: number };

/**
 * What a form has done to the documents of a vehicle. `tried` are new ones of an earlier try, which may have stored them
 * although its answer was lost.
 */
export type DocumentChanges = { added: NewDocument[]; removed: StoredDocument[]; tried: NewDocument[] };

export const noChanges: DocumentChanges = { added: [], removed: [], tried: [] };

/** A stored document keeps its own name at the end of its path. */
export const nameOf = ({ image_url }: StoredDocument) => image_url.split('systms_').at(-1);

const numberOf = ({ object_type }: StoredDocument) => Number(object_type.split('_').at(-1));

/** Whether a stored document comes from an earlier try of this form. */
const isOwn = (one: StoredDocument, own: NewDocument[]) =>
  own.some(({ number, fileName }) => numberOf(one) === number && nameOf(one) === fileName);

/** The stored documents that the form leaves alone: neither removed by it nor its own. */
export const stillStored = (stored: StoredDocument[] = [], { added, removed, tried }: DocumentChanges) =>
  stored.filter(
    (one) => !removed.some(({ image_url }) => image_url === one.image_url) && !isOwn(one, [...added, ...tried]),
  );

/** The service tells a vehicle's documents apart by their numbers. */
export function nextNumber(stored: StoredDocument[], added: NewDocument[]) {
  const numbers = added.length ? added.map(({ number }) => number) : stored.map(numberOf).filter(Number.isFinite);
  return Math.max(0, ...numbers) + 1;
}

/** What is left to do, given the vehicle's documents as they now are: others may have added some, too. */
export function unsent(changes: DocumentChanges, stored: StoredDocument[] = []) {
  const { added } = changes;
  const others = stillStored(stored, changes);
  const arrived = stored.filter((one) => isOwn(one, added));
  let last = Math.max(...[...stored.map(numberOf), ...added.map(({ number }) => number)].filter(Number.isFinite));
  const isTaken = ({ number }: NewDocument) => others.some((one) => numberOf(one) === number);
  return {
    added: added
      .filter((one) => !arrived.some((other) => isOwn(other, [one])))
      .map((one) => (isTaken(one) ? { ...one, number: ++last } : one)),
    removed: stored.filter((one) => !others.includes(one) && !arrived.includes(one)),
  };
}

/** The documents as an upload. A new vehicle's are numbered by their place. */
export function documentParts({ added, removed }: Omit<DocumentChanges, 'tried'>, isNewVehicle: boolean) {
  const files = added.map(({ uri, type, fileName, number }, place): FilePart => ({
    uri,
    type,
    name: `VEHICLE_DOCUMENT_${isNewVehicle ? place : number}_systms_${fileName}`,
  }));
  const delete_files = removed.map(({ object_type }) => object_type).join(',');
  return { files, ...(delete_files && { delete_files }) };
}
