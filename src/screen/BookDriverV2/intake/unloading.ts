import type { TripStop } from '@/api/transport/trips';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { Refusal } from '@/utils/refusal';
import { kilograms } from '../shared/loads';

export type PickupTotals = { export_total_weight: number; total_dimension_weight: number; export_total_bill: number };

/**
 * For each pickup the stop that may have its goods already, as it stood without them. The screen cannot keep this:
 * the driver may go back, take more bills and open it anew.
 */
const tried = new Map<string, TripStop>();

const write = (stop: TripStop, goods?: PickupTotals) =>
  updateTransportTripInner(stop.id, {
    import_total_weight: kilograms(goods?.export_total_weight, stop.import_total_weight),
    imp_total_dimension_weight: kilograms(goods?.total_dimension_weight, stop.imp_total_dimension_weight),
    import_total_bill: kilograms(goods?.export_total_bill, stop.import_total_bill),
  });

/** Adds a pickup to what a stop unloads. However often that is tried, the goods count once, at the stop chosen last. */
export async function unloadAt(stop: TripStop, goods: PickupTotals, pickup: string) {
  const earlier = tried.get(pickup);
  if (earlier?.id === stop.id) return write(earlier, goods);
  if (earlier) await write(earlier);

  tried.set(pickup, stop);
  return write(stop, goods).catch((error: unknown) => {
    if (error instanceof Refusal) tried.delete(pickup);
    throw error;
  });
}
