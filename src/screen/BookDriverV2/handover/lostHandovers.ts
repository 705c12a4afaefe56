import type { Id } from '@/api/client/engine';
import { getVehicleHandoverId, type VehicleHandover } from '@/api/transport/vehicleHandovers';
import { allDoubts, forgetDoubt, type Doubt } from '@/components/data/records/doubts';
import { followUp } from '@/components/data/records/make';
import { heldOf, recordId } from '@/components/data/records/uploads';
import { isSameId } from '@/utils/ids';
import { duePhotos, isInTime, keyOf, sideOf } from './duePhotos';
import { handoverAnswer, isCalledOff, newHandover } from './records';

// Photos come after a handover. When its answer is lost or slow, its user may never have got to them.

const find = (doubt: Doubt) =>
  doubt.kind === newHandover.name ? followUp(newHandover, doubt) : followUp(handoverAnswer, doubt);

/** Once its photos are on their way, nothing of it is left to be done. */
export async function followHandover(doubt: Doubt) {
  if (await find(doubt)) forgetDoubt(doubt);
}

const kinds: string[] = [newHandover.name, handoverAnswer.name];

/** Silence says neither that the service lacks it, nor that it was called off. */
async function needsPhotos(handover: Promise<VehicleHandover | undefined>, side: 1 | 2) {
  const known = await handover.catch(() => 'maybe' as const);
  return known === 'maybe' || (!!known && !isCalledOff(known) && !known.imgs?.some(({ type }) => type === side));
}

/** The handovers of a user that the service has, or may have, without their photos. */
export const findLostHandovers = Object.assign(
  async (userId: Id) => {
    const isOwn = (one: { owner?: string; at: number }) => isSameId(one.owner, userId) && isInTime(one);
    const inDoubt = allDoubts().flatMap((doubt) => {
      const type = kinds.includes(doubt.kind) && sideOf(doubt.args);
      if (!type || !isOwn(doubt) || heldOf(doubt).length > 0) return [];
      const handover = find(doubt).then((made) => made?.row);
      return [{ key: doubt.id, at: doubt.at, photos: { id: recordId, type, doubt: doubt.id }, handover }];
    });
    const stored = duePhotos()
      .filter(isOwn)
      .map(({ id, type, at }) => {
        const handover = getVehicleHandoverId(id).then(({ data }) => data);
        return { key: keyOf({ id, type }), at, photos: { id, type, doubt: undefined }, handover };
      });
    const found = [...inDoubt, ...stored];
    const needed = await Promise.all(found.map(({ handover, photos }) => needsPhotos(handover, photos.type)));
    return found.filter((_, index) => needed[index]);
  },
  { address: 'handovers without photos' },
);

/** The keys of those that are still open: an answer may have come meanwhile. */
export const openHandovers = () => [...allDoubts().map(({ id }) => id), ...duePhotos().map(keyOf)].join(' ');
