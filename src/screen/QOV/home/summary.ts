import { GetProductivityDataWeight, weightFigures } from '@/api/courier/productivity';
import { Refusal } from '@/utils/refusal';

type Reply = Parameters<typeof weightFigures>[0];

/** How many bills a courier has completed on a day, given by its midnight, and what they earned. */
export const loadSummary = Object.assign(
  async (partner: number | string | undefined, day: number) => {
    const reply = await GetProductivityDataWeight({
      page: 1,
      limit: 999,
      BPartnerCode: partner,
      StartDate: day,
      EndDate: day,
    });
    if (!reply.success) throw new Refusal('', reply);
    return summaryOf(reply);
  },
  { address: GetProductivityDataWeight.address },
);

/** The last row tells how much of the wage the quota takes. What cannot be reckoned is 0. */
export function summaryOf(reply: Reply) {
  const { rows, summary } = weightFigures(reply);
  const bills = (rows ?? []).reduce((sum, { qtyBill }) => sum + numberOrNaN(qtyBill), 0);
  const wage = numberOrNaN(summary.TotalAmt) - numberOrNaN(rows?.at(-1)?.contractNoNew);
  return { bills: bills || 0, wage: Math.max(0, Math.round(wage)) || 0 };
}

/** Unlike an amount, a missing figure spoils what is reckoned with it. */
const numberOrNaN = (value?: number | string | null) => Number(value ?? NaN);
