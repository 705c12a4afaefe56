import type { Id } from '@/api/client/engine';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { allDoubts, forgetDoubt } from '@/components/data/records/doubts';
import { isSameValue } from '@/components/data/records/sameValues';
import { changedSince } from '@/components/data/useChange';
import { keepDraft, readDraft, useDraftFields } from '@/platform/outbox/drafts';
import { Refusal } from '@/utils/refusal';
import { kilograms, weightText } from '../shared/loads';
import { goodsIn, newCustomerBills } from './records';
import { isAmong, totalsOf, type Goods } from './useIntake';

export function figuresOf(goods: Goods[]) {
  const { weight, converted, packages } = totalsOf(goods);
  return { export_total_weight: weight, total_dimension_weight: converted, export_total_bill: packages };
}

type Figures = ReturnType<typeof figuresOf>;

/** What was taken at a customer, on the trip `id`. `pickup` is its own. */
export type Pickup = Figures & { id: Id; pickup: string; codes: Id[] };

export const pickupOf = (id: Id, pickup: string, goods: Goods[]): Pickup => ({
  ...figuresOf(goods),
  ...{ id, pickup, codes: goods.map(({ export_code }) => export_code) },
});

/** The list that is being taken at a customer, until it is sent. */
export const beingTaken = (trip: Id) => `Driver bills taken at customers ${trip}` as const;

// The driver may go back, take more bills, or find the app closed: both last until the goods have their stop.
const waiting = (trip: Id) => `Driver pickups without a stop ${trip}` as const;
/** For each pickup the stop that may have its goods already, as it stood without them, and what was put down there. */
type Tried = { stop: TripStop; goods: Figures };
const tried = (trip: Id) => `Driver tried stops of pickups ${trip}` as const;

/**
 * Before it is sent: the app may end as soon as it is stored. An earlier try that never arrived leaves its goods to this
 * one, or they would be put down twice.
 */
export async function keepPickup(trip: Id, pickup: string, goods: Goods[]) {
  const earlier = Object.entries((await readDraft(waiting(trip))) ?? {}) as [pickup: string, Goods[]][];
  const left = earlier.map(([name, one]) => [name, one.filter(({ export_code }) => !isAmong(goods, export_code))]);
  const own = goods.map(({ export_code, total_weight, total_dimension_weight, total_bill }): Goods => ({
    export_code,
    total_weight,
    total_dimension_weight,
    total_bill,
  }));
  keepDraft(waiting(trip), { ...Object.fromEntries(left), [pickup]: own });
}

/** A pickup that has come onto the trip, and still needs a stop. */
export function useWaitingPickup({ id, details = [] }: TransportTripRecord): Pickup | undefined {
  const kept = Object.entries(useDraftFields(waiting(id)) ?? {}) as [pickup: string, Goods[]][];
  const loaded = details.flatMap(({ exports = [] }) => exports);
  const isLoaded = ({ export_code }: Goods) => isAmong(loaded, export_code);
  const [pickup, goods = []] = kept.find(([, one]) => one.some(isLoaded)) ?? [];
  return pickup ? pickupOf(id, pickup, goods.filter(isLoaded)) : undefined;
}

/** What a stop unloads, with goods that are added there. */
const totalsAt = (stop: TripStop, goods?: Figures) => ({
  import_total_weight: kilograms(goods?.export_total_weight, stop.import_total_weight),
  imp_total_dimension_weight: kilograms(goods?.total_dimension_weight, stop.imp_total_dimension_weight),
  import_total_bill: kilograms(goods?.export_total_bill, stop.import_total_bill),
});

/**
 * Adds a pickup to what a stop unloads. However often that is tried, the goods count once, at the stop chosen last. If
 * others have changed the load since a lost try, nobody can tell whether it holds the goods: the driver is asked to look.
 */
export async function unloadAt(
  chosen: TripStop,
  { id, pickup, codes, ...goods }: Pickup,
  read: () => Promise<TripStop[] | undefined>,
) {
  const note = (one?: Tried) => keepDraft(tried(id), { [pickup]: one });

  const last = (await readDraft(tried(id)))?.[pickup] as Tried | undefined;
  const stops = (last && (await read())) ?? [];
  const now = stops.find((stop) => stop.id === last?.stop.id);
  const stands = (added?: Figures) => !!now && isSameValue(totalsAt(now), totalsAt(last!.stop, added));
  const hasGoods = stands(last?.goods);
  if (now && !hasGoods && !stands()) {
    note();
    const weights = [last!.stop, now].map((stop) => weightText(stop.import_total_weight)).join(' → ');
    throw changedSince(`${now.warehouse_name} - Xuống hàng (Kg): ${weights}\n`);
  }

  // More may have been taken since, too.
  const isDone = hasGoods && now?.id === chosen.id && isSameValue(last?.goods, goods);
  if (hasGoods && !isDone) await updateTransportTripInner(now!.id, totalsAt(last!.stop));
  if (!isDone) {
    const stop = [last?.stop, ...stops, chosen].find((one) => one?.id === chosen.id)!;
    note({ stop, goods });
    await updateTransportTripInner(stop.id, totalsAt(stop, goods)).catch((error: unknown) => {
      if (error instanceof Refusal) note();
      throw error;
    });
  }
  await endPickup(id, pickup, codes);
}

/**
 * Whoever came from the trip may have lost the answer to their list: the next customer's would bring it up again. What
 * was taken since, and is not sent yet, stays in it.
 */
async function endPickup(trip: Id, pickup: string, codes: Id[]) {
  const isPutDown = ({ export_code }: Goods) => codes.includes(export_code);
  allDoubts()
    .filter(({ kind, args }) => kind === newCustomerBills().name && goodsIn(args).every(isPutDown))
    .forEach(forgetDoubt);
  const { list = [] } = ((await readDraft(beingTaken(trip))) ?? {}) as { list?: Goods[] };
  keepDraft(beingTaken(trip), { list: list.filter((goods) => !isPutDown(goods)) }, pickup);
  keepDraft(waiting(trip), { [pickup]: undefined });
}
