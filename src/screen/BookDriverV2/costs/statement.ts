import type { Id } from '@/api/client/engine';
import {
  getTransportTripCosts,
  getTransportTripExpense,
  updateTransportTripExpense,
  type TripCostRecord,
  type TripExpenseRecord,
} from '@/api/transport/tripCosts';
import { outbox } from '@/platform/outbox';
import { showErrorMessage } from '@/utils/messages';
import { amountOf } from '@/utils/numbers';
import { isDeclined, NoAnswer, noneIfRefused } from '@/utils/refusal';

/** Costs may change while the statement is open, or when the accountants have sent a paid one back. */
export function allowsChanges({ status, transport_trip }: TripExpenseRecord = {}) {
  const isSentBack = transport_trip?.statementTripCostDetail?.[0]?.StatementTripCost?.status === 'R';
  return !status || status === 'O' || (status === 'P' && isSentBack);
}

export const totalOf = (costs: Pick<TripCostRecord, 'amount'>[]) =>
  costs.reduce((sum, { amount }) => sum + Math.round((amountOf(amount) || 0) * 100), 0) / 100;

async function writeTotal(transport_trip_id: Id, costs_incurred: number) {
  const expense = (await getTransportTripExpense({ transport_trip_id })).data?.data?.[0];
  if (!expense) return;
  await updateTransportTripExpense(expense.id, { costs_incurred }).catch((error: unknown) => {
    if (!isDeclined(error)) throw error;
    showErrorMessage(error.message);
  });
}

let loads = 0;
/** By trip, the last load that has come. An older one that comes later tells an old sum. */
const newest = new Map<string, number>();
/** By trip, the last load since a change. It stays until the statement has the sum. */
const due = new Map<string, number>();
/** Of these, the trips that got no answer. */
const unanswered = new Set<Id>();
let lastWrite = Promise.resolve();

/** One after another: a late sum would replace a newer one. */
function bringTotal(tripId: Id, load: number, total: number) {
  const trip = String(tripId);
  if (load < (newest.get(trip) ?? 0)) return;
  newest.set(trip, load);
  const write = async () => {
    if (newest.get(trip) !== load) return;
    await writeTotal(tripId, total).catch(noneIfRefused);
    if (due.get(trip)! <= load) due.delete(trip);
  };
  lastWrite = lastWrite.then(write).catch(() => void unanswered.add(tripId));
}

/** The costs of a trip. Once they have been changed, each list that comes writes its sum into the statement. */
export const loadCosts = Object.assign(
  async (transport_trip_id: Id, haveChanged: boolean) => {
    const trip = String(transport_trip_id);
    const load = ++loads;
    if (haveChanged) due.set(trip, load);
    const { data } = await getTransportTripCosts({ transport_trip_id }).catch((error: unknown) => {
      if (error instanceof NoAnswer && due.has(trip)) unanswered.add(transport_trip_id);
      throw error;
    });
    if (data?.data && due.has(trip)) bringTotal(transport_trip_id, load, totalOf(data.data));
    return data?.data ?? [];
  },
  { address: getTransportTripCosts.address },
);

// Nobody may open the list again: like a photo, a sum goes once the line is back.
outbox.onRetry(async () => {
  const trips = [...unanswered];
  unanswered.clear();
  await Promise.allSettled(trips.map((id) => loadCosts(id, false)));
});
