import type { Id } from '@/api/client/engine';
import {
  getTransportTripCosts,
  getTransportTripExpense,
  updateTransportTripExpense,
  type TripCostRecord,
  type TripExpenseRecord,
} from '@/api/transport/tripCosts';
import { showErrorMessage } from '@/utils/messages';
import { amountOf } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';

/** Costs may change while the statement is open, or when the accountants have sent a paid one back. */
export function allowsChanges({ status, transport_trip }: TripExpenseRecord = {}) {
  const isSentBack = transport_trip?.statementTripCostDetail?.[0]?.StatementTripCost?.status === 'R';
  return !status || status === 'O' || (status === 'P' && isSentBack);
}

export const totalOf = (costs: Pick<TripCostRecord, 'amount'>[]) =>
  costs.reduce((sum, { amount }) => sum + Math.round((amountOf(amount) || 0) * 100), 0) / 100;

async function writeTotal(transport_trip_id: Id, costs_incurred: number) {
  const reply = await getTransportTripExpense({ transport_trip_id }).catch(() => undefined);
  const expense = reply?.data?.data?.[0];
  if (!expense) return;
  await updateTransportTripExpense(expense.id, { costs_incurred }).catch((error: unknown) => {
    if (isDeclined(error)) showErrorMessage(error.message);
  });
}

/** The costs of a trip. Once they have been changed, each list that comes writes its sum into the statement. */
export const loadCosts = Object.assign(
  async (transport_trip_id: Id, haveChanged: boolean) => {
    const costs = (await getTransportTripCosts({ transport_trip_id })).data?.data;
    if (haveChanged && costs) void writeTotal(transport_trip_id, totalOf(costs));
    return costs ?? [];
  },
  { address: getTransportTripCosts.address },
);
