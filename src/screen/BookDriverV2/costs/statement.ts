import type { Id } from '@/api/client/engine';
import {
  getStatementsExpense,
  getTransportTripCosts,
  getTransportTripExpense,
  updateTransportTripExpense,
  type TripCostRecord,
  type TripExpenseRecord,
} from '@/api/transport/tripCosts';
import { goneMeanwhile } from '@/components/data/useChange';
import { DUE_TOTALS_KEY } from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { userOf } from '@/platform/outbox/entries';
import { inTime } from '@/utils/inTime';
import { parseList } from '@/utils/json';
import { showErrorMessage } from '@/utils/messages';
import { amountOf } from '@/utils/numbers';
import { isDeclined, noneIfRefused, Refusal } from '@/utils/refusal';

/** Costs may change while the statement is open, or when the accountants have sent a paid one back. */
export function allowsChanges({ status, transport_trip }: TripExpenseRecord = {}) {
  const isSentBack = transport_trip?.statementTripCostDetail?.[0]?.StatementTripCost?.status === 'R';
  return !status || status === 'O' || (status === 'P' && isSentBack);
}

export const totalOf = (costs: Pick<TripCostRecord, 'amount'>[]) =>
  costs.reduce((sum, { amount }) => sum + Math.round((amountOf(amount) || 0) * 100), 0) / 100;

/** A trip whose statement lacks its newest sum, and the driver who has changed that. Each change has its own mark. */
type Due = { trip: string; owner?: string; mark?: number };
const allDue = () => parseList<Due>(storage.getString(DUE_TOTALS_KEY));
const dueOf = (trip: string) => allDue().find((one) => one.trip === trip);

const setDue = (trip: string, ...due: Due[]) =>
  storage.keep(DUE_TOTALS_KEY, [...allDue().filter((one) => one.trip !== trip), ...due]);

const makeDue = (trip: string) => setDue(trip, { trip, owner: userOf('Driver'), mark: Math.random() });

/** Trips whose costs are under way: the app may end as soon as they are stored. */
const changing = new Set<string>();

async function writeTotal(trip: string) {
  const due = dueOf(trip);
  const costs = (await getTransportTripCosts({ transport_trip_id: trip })).data?.data;
  if (!costs) return;
  const expense = (await getTransportTripExpense({ transport_trip_id: trip }).catch(noneIfRefused))?.data?.data?.[0];
  if (expense) {
    await updateTransportTripExpense(expense.id, { costs_incurred: totalOf(costs) }).catch((error: unknown) => {
      if (isDeclined(error)) showErrorMessage(error.message);
      else noneIfRefused(error);
    });
  }
  if (!changing.has(trip) && dueOf(trip)?.mark === due?.mark) setDue(trip);
}

let lastWrite = Promise.resolve();

/** One after another, each with the costs as they are by then. Without an answer a sum stays due. */
export const bringTotal = (trip: Id) =>
  (lastWrite = lastWrite.then(() => writeTotal(String(trip))).catch(() => undefined));

/** Sends costs, unless they have been settled while their form was open. Their sum is due from the start. */
export async function changingCosts<Result>(transport_trip_id: Id, send: () => Promise<Result>) {
  // Without a signal the costs are tried all the same: that keeps their photos.
  const statement = await inTime(getStatementsExpense({ transport_trip_id }), 5_000).catch(() => undefined);
  if (!allowsChanges(statement?.data)) throw new Refusal(goneMeanwhile);
  const trip = String(transport_trip_id);
  makeDue(trip);
  changing.add(trip);
  return send().finally(() => {
    makeDue(trip);
    changing.delete(trip);
  });
}

/** The costs of a trip. Once they have been changed, each list that comes brings their sum into the statement. */
export const loadCosts = Object.assign(
  async (transport_trip_id: Id, haveChanged: boolean) => {
    const trip = String(transport_trip_id);
    if (haveChanged) makeDue(trip);
    const { data } = await getTransportTripCosts({ transport_trip_id });
    if (haveChanged || dueOf(trip)) void bringTotal(trip);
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
  const driver = userOf('Driver');
  if (inFront !== subApps.Driver.drawer || !driver) return;
  await Promise.all(allDue().flatMap(({ trip, owner }) => (owner === driver ? bringTotal(trip) : [])));
}
