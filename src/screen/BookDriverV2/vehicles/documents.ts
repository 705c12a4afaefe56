import type { FilePart } from '@/api/client/form';
import type { VehicleRecord } from '@/api/transport/vehicles';
import type { Photo } from '@/platform/images';

export type StoredDocument = NonNullable<VehicleRecord['imgs']>[number];
export type NewDocument = Photo & { number: number };

/** What a form has done to the documents of a vehicle, and not sent yet. */
export type DocumentChanges = { added: NewDocument[]; removed: StoredDocument[] };

export const noChanges: DocumentChanges = { added: [], removed: [] };

/** A stored document keeps its own name at the end of its path. */
export const nameOf = ({ image_url }: StoredDocument) => image_url.split('systms_').at(-1);

const numberOf = ({ object_type }: StoredDocument) => Number(object_type.split('_').at(-1));

export const stillStored = (stored: StoredDocument[] = [], { removed }: DocumentChanges) =>
  stored.filter((one) => !removed.some(({ image_url }) => image_url === one.image_url));

/** The service tells a vehicle's documents apart by their numbers. */
export function nextNumber(stored: StoredDocument[], added: NewDocument[]) {
  const numbers = added.length ? added.map(({ number }) => number) : stored.map(numberOf).filter(Number.isFinite);
  return Math.max(0, ...numbers) + 1;
}

/**
 * What is left to do, given the vehicle's documents as they now are. Earlier tries, `tried`, may have stored some although
 * their answers were lost: whatever the user has taken out since goes, and no new one shares a number with another.
 */
export function unsent({ added, removed }: DocumentChanges, stored: StoredDocument[], tried: NewDocument[]) {
  const triedAs = (one: StoredDocument) =>
    tried.find(({ number, fileName }) => numberOf(one) === number && nameOf(one) === fileName);
  const isListed = ({ uri }: NewDocument) => added.some((one) => one.uri === uri);
  const kept = stillStored(stored, { added, removed });
  const arrived = kept.flatMap((one) => triedAs(one) ?? []);

  let last = Math.max(...[...kept.map(numberOf), ...added.map(({ number }) => number)].filter(Number.isFinite));
  const isTaken = ({ number }: NewDocument) => kept.some((one) => numberOf(one) === number);
  const due = added
    .filter(({ uri }) => !arrived.some((one) => one.uri === uri))
    .map((one) => (isTaken(one) ? { ...one, number: ++last } : one));
  const withdrawn = kept.filter((one) => {
    const photo = triedAs(one);
    return photo && !isListed(photo);
  });
  return { added: due, removed: [...stored.filter((one) => !kept.includes(one)), ...withdrawn] };
}

/** Those of a new vehicle are numbered by their place. */
export function documentParts({ added, removed }: DocumentChanges, isNewVehicle: boolean) {
  const files = added.map(({ uri, type, fileName, number }, place): FilePart => ({
    uri,
    type,
    name: `VEHICLE_DOCUMENT_${isNewVehicle ? place : number}_systms_${fileName}`,
  }));
  const delete_files = removed.map(({ object_type }) => object_type).join(',');
  return { files, ...(delete_files && { delete_files }) };
}
