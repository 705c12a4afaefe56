import type { Id } from '@/api/client/engine';
import { StoredEarlier } from '@/components/data/records/make';
import type { Follow } from '@/components/data/useAction';
import { DUE_PHOTOS_KEY } from '@/constants/storageKeys';
import type { Routes } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { read, userOf } from '@/platform/outbox/entries';
import { parseList } from '@/utils/json';

/** A stored handover without the photos of its sender (1) or its receiver (2). */
type Due = { id: Id; type: 1 | 2; owner?: string; at: number };

/** Photos of a later day prove nothing. */
export const isInTime = ({ at }: { at: number }) => Date.now() - at < 24 * 60 * 60_000;

export const keyOf = ({ id, type }: Pick<Due, 'id' | 'type'>) => `${type}/${id}`;

/** Nothing can be sent for a handover to which the service gave no id. */
export const duePhotos = () => parseList<Due>(storage.getString(DUE_PHOTOS_KEY)).filter(({ id }) => id !== undefined);

function replace(photos: Pick<Due, 'id' | 'type'>, ...due: Due[]) {
  const others = duePhotos().filter((one) => isInTime(one) && keyOf(one) !== keyOf(photos));
  storage.keep(DUE_PHOTOS_KEY, [...others, ...due]);
}

/** To be called once the photos are on their way. */
export const forgetDuePhotos = (id: Id, type: 1 | 2) => replace({ id, type });

/** Whose photos a request asks for: the sender's (1) or the receiver's (2). Whoever refuses or takes back needs none. */
export function sideOf(args: unknown[]): Due['type'] | undefined {
  const [order, answer] = args as [{ from_user_id?: Id }, { status: string }?];
  if (answer) return answer.status === 'C' ? 2 : undefined;
  return order.from_user_id ? 1 : 2;
}

/** Whether photos that were taken while the handover was in doubt are on their way. */
const areOnTheirWay = (photos: Pick<Due, 'id' | 'type'>) =>
  read().some(({ fields: { section, data } }) => {
    const { object_id, type } = (data ?? {}) as { object_id?: Id; type?: number };
    return section === 'section_img_vehicle_handover' && object_id === photos.id && type === photos.type;
  });

/** For the `catch` of a handover: who hears instead that an earlier one is stored may not have come to its photos. */
export function keepEarlierDue(error: unknown): never {
  const earlier = error instanceof StoredEarlier ? error : undefined;
  const type = earlier && sideOf(earlier.args);
  const id = (earlier?.row as { id: Id } | undefined)?.id;
  if (earlier && type && id !== undefined && !areOnTheirWay({ id, type })) {
    replace({ id, type }, { id, type, owner: userOf('Driver'), at: earlier.at });
  }
  throw error;
}

/** Leads on from a stored handover. Whoever has left meanwhile, or leaves the photos, finds them on the home. */
export function goOnToPhotos(leave: Follow['leave'], photos: Routes['ImageVehicle']) {
  const { id, type } = photos;
  replace(photos, { id, type, owner: userOf('Driver'), at: Date.now() });
  leave(() => navigate('ImageVehicle', photos));
}
