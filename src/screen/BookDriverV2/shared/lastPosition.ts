import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { type Follow, useAsk } from '@/components/data/useAction';
import { navigate } from '@/navigation/ref';
import { showFailure } from '@/utils/messages';
import { isDeclined, noneIfRefused, Refusal } from '@/utils/refusal';

export const noPosition = 'Không tìm thấy vị trí xe';

/** What a tracker answers. If that is nothing the user reads `missing`, unless the service has declined the question. */
export async function fromTracker<Found>(asked: Promise<Found | undefined>, missing = noPosition): Promise<Found> {
  const found = await asked.catch((error: unknown) => {
    if (isDeclined(error) && !error.reply.success) throw new Refusal('', error.reply);
    return noneIfRefused(error);
  });
  if (!found) throw new Refusal(missing);
  return found;
}

/** Where the vehicle was last seen within a day. A coordinate of 0 is none. */
async function lastSeen(id: Id) {
  const [from, to] = [dayjs().subtract(1, 'day'), dayjs()].map((time) => time.format('DD/MM/YYYY HH:mm:ss'));
  const { data } = await checkOutEUP({ id, is_get_odo: 1, from, to });
  return data.lat && data.lng ? { ...data, lat: data.lat, lng: data.lng } : undefined;
}

export const lastPosition = Object.assign((id: Id) => fromTracker(lastSeen(id)), { address: checkOutEUP.address });

export type Location = Awaited<ReturnType<typeof lastPosition>>;

/** An action that only asks a tracker. What it did not find is said to nobody who has left. */
export const useTracker = <Args extends unknown[]>(ask: (follow: Follow, ...args: Args) => Promise<void>) =>
  useAsk((follow, ...args: Args) =>
    ask(follow, ...args).catch((error: unknown) => follow.leave(() => showFailure(error))),
  );

/** Finds a vehicle of a list, and opens its map. One without a plate goes by its name there, not by a sample's plate. */
export const useShowOnMap = () =>
  useTracker(async ({ leave }, vehicle: { id: Id; license_plate_short?: string; vehicle_name?: string }) => {
    const license = vehicle.license_plate_short || vehicle.vehicle_name;
    const location = await lastPosition(vehicle.id);
    leave(() => navigate('MapViewDetailDriver', { location, license }));
  });
