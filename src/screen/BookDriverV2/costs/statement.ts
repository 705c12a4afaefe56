import type { Id } from '@/api/client/engine';
import {
  getTransportTripCosts,
  getTransportTripExpense,
  updateTransportTripExpense,
  type TripCostRecord,
  type TripExpenseRecord,
} from '@/api/transport/tripCosts';
import { DUE_TOTALS_KEY } from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { userOf } from '@/platform/outbox/entries';
import { parseList } from '@/utils/json';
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

/** A trip whose statement lacks its newest sum, and the driver who has changed that. */
type Due = { trip: string; owner?: string };
const allDue = () => parseList<Due>(storage.getString(DUE_TOTALS_KEY));

function setDue(trip: string, ...due: Due[]) {
  try {
    storage.set(DUE_TOTALS_KEY, JSON.stringify([...allDue().filter((one) => one.trip !== trip), ...due]));
  } catch (error) {
    console.warn(error); // a full phone still shows the costs
  }
}

let loads = 0;
/** By trip, the last load that has come. An older one that comes later tells an old sum. */
const newest = new Map<string, number>();
/** By trip, the last load since a change. */
const changed = new Map<string, number>();
/** Of these, the trips that got no answer. */
const unanswered = new Set<string>();
/** Trips whose costs are being changed: no list that comes meanwhile tells their new sum. */
const changing = new Set<string>();
let lastWrite = Promise.resolve();

/** One after another: a late sum would replace a newer one. */
function bringTotal(trip: string, load: number, total: number) {
  if (load < (newest.get(trip) ?? 0)) return;
  newest.set(trip, load);
  const write = async () => {
    if (newest.get(trip) !== load) return;
    await writeTotal(trip, total).catch(noneIfRefused);
    if (!changing.has(trip) && (changed.get(trip) ?? 0) <= load) setDue(trip);
  };
  lastWrite = lastWrite.then(write).catch(() => void unanswered.add(trip));
}

/** Sends costs. Their sum is due before: the app may end as soon as they are stored. */
export async function changingCosts<Result>(transport_trip_id: Id, send: () => Promise<Result>) {
  const trip = String(transport_trip_id);
  changed.set(trip, ++loads);
  setDue(trip, { trip, owner: userOf('Driver') });
  changing.add(trip);
  return send().finally(() => changing.delete(trip));
}

/** The costs of a trip. Once they have been changed, each list that comes writes its sum into the statement. */
export const loadCosts = Object.assign(
  async (transport_trip_id: Id, haveChanged: boolean) => {
    const trip = String(transport_trip_id);
    const load = ++loads;
    if (haveChanged) {
      changed.set(trip, load);
      setDue(trip, { trip, owner: userOf('Driver') });
    }
    const isDue = () => haveChanged || allDue().some((one) => one.trip === trip);
    const { data } = await getTransportTripCosts({ transport_trip_id }).catch((error: unknown) => {
      if (error instanceof NoAnswer && isDue()) unanswered.add(trip);
      throw error;
    });
    if (data?.data && isDue()) bringTotal(trip, load, totalOf(data.data));
    return data?.data ?? [];
  },
  { address: getTransportTripCosts.address },
);

/**
 * Nobody may open the list again: like a photo, a sum goes once the line is back, and under its driver's login. Not
 * while they work in another sub-app: a session that has run out would end that work in a login.
 */
export async function bringLostTotals() {
  const inFront = navigationRef.isReady() && navigationRef.getRootState()?.routes.at(-1)?.name;
  if (inFront !== subApps.Driver.drawer) return;
  const driver = userOf('Driver');
  const own = allDue().filter(({ owner }) => driver && owner === driver);
  const isLost = ({ trip }: Due) => unanswered.delete(trip) || !changed.has(trip); // or from before a restart
  await Promise.allSettled(own.filter(isLost).map(({ trip }) => loadCosts(trip, false)));
}
