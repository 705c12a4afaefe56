import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { keepDraft, readDraft, useDraftFields } from '@/platform/outbox/drafts';
import { Refusal } from '@/utils/refusal';
import { kilograms } from '../shared/loads';

export type PickupTotals = { export_total_weight: number; total_dimension_weight: number; export_total_bill: number };

/** Goods that were taken at a customer, on the trip `id`. `pickup` is theirs alone. */
export type Pickup = PickupTotals & { id: Id; pickup: string };

// The driver may go back, take more bills, or find the app closed: both last until the goods have their stop.
const waiting = (trip: Id) => `pickups without a stop ${trip}`;
/** For each pickup the stop that may have its goods already, as it stood without them. */
const tried = (trip: Id) => `tried stops of pickups ${trip}`;

export const keepPickup = (taken: Pickup) => keepDraft(waiting(taken.id), { [taken.pickup]: taken });

/** A pickup of a trip that still needs a stop. */
export const useWaitingPickup = (trip: Id) =>
  Object.values(useDraftFields(waiting(trip)) ?? {})[0] as Pickup | undefined;

const write = (stop: TripStop, goods?: PickupTotals) =>
  updateTransportTripInner(stop.id, {
    import_total_weight: kilograms(goods?.export_total_weight, stop.import_total_weight),
    imp_total_dimension_weight: kilograms(goods?.total_dimension_weight, stop.imp_total_dimension_weight),
    import_total_bill: kilograms(goods?.export_total_bill, stop.import_total_bill),
  });

/** Adds a pickup to what a stop unloads. However often that is tried, the goods count once, at the stop chosen last. */
export async function unloadAt(stop: TripStop, taken: Pickup) {
  const { id, pickup } = taken;
  const earlier = (await readDraft(tried(id)))[pickup] as TripStop | undefined;
  const isRepeated = earlier?.id === stop.id;
  if (earlier && !isRepeated) await write(earlier);

  const before = isRepeated ? earlier : stop;
  await keepDraft(tried(id), { [pickup]: before });
  await write(before, taken).catch(async (error: unknown) => {
    if (error instanceof Refusal && !isRepeated) await keepDraft(tried(id), { [pickup]: undefined });
    throw error;
  });
  await keepDraft(waiting(id), { [pickup]: undefined });
}
