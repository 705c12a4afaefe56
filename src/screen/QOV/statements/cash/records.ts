/*
 * Describes two cash requests, making a statement and adding bills to one, in terms of what the
 * service holds afterwards. The loader fetches stored statements, and `shown` puts such a
 * statement into the shape of the request. A new statement has no code to ask by, so its loader
 * goes through a list first; added bills already name theirs.
 */
import {
  addToStatement,
  fetchGenerateBillVaPayment,
  fetchGetVaPaymentNew,
  statementPages,
} from '@/api/courier/statements';
import { recordKind } from '@/components/data/records/kinds';
import { dataFilterBK } from '@/utils/days';
import type { Amount } from '@/utils/numbers';
import { spanOf, whole } from '../figures';
import { amountsBy } from './cash';

/**
 * Hands back the sent amount when both agree as whole đồng, so that a mere difference in form does
 * not count: stored 7000 and sent 7000.4 both give 7000, and 7000.4 is returned.
 */
const asSent = (stored?: Amount, sent?: Amount) => (whole(stored) === whole(sent) ? sent : stored);

/** A bill can be in one statement only. The bills are loaded of those with the same sum. */
export const newStatement = recordKind(
  {
    name: 'cashStatement',
    subApp: 'QOV',
    make: fetchGenerateBillVaPayment,
    // Sorted, so the same bills picked in another order come out the same. `map` has made a new
    // array, and the request keeps its own order.
    about: ({ info }) => info.map(({ BillNo }) => BillNo).sort(),
    stamps: ['dateTRX'],
  },
  async ({ androidKey, totalBillAmt }) => {
    const { items } = await statementPages({ androidKey, status: '01', ...spanOf(dataFilterBK()[0]!) }, 1);
    const alike = items.filter(({ totalamt }) => whole(totalamt) === totalBillAmt);
    const statements = await Promise.all(alike.map(({ value }) => fetchGetVaPaymentNew({ value })));
    return statements.flatMap(({ data }) => data ?? []);
  },
  {
    newBy: 'content',
    keyOf: ({ value }) => value,
    shown: ({ totalamt, detail = [] }, { info }) => ({
      totalBillAmt: totalamt,
      totalBill: detail.length,
      info: info.map((sent) => {
        // A bill that the statement lacks leaves `line` undefined, and its BillNo then differs
        // from the one sent.
        const line = detail.find(({ bill }) => bill === sent.BillNo);
        return { BillNo: line?.bill, ...amountsBy(({ name, stored }) => asSent(line?.[stored], sent[name])) };
      }),
    }),
    tell: ({ value }) => value,
  },
);

export const addedBills = recordKind(
  { name: 'billsOfCashStatement', subApp: 'QOV', make: addToStatement, about: ({ value }) => value },
  async ({ value }) => (await fetchGetVaPaymentNew({ value })).data,
  {
    newBy: 'content',
    keyOf: ({ value }) => value,
    shown: ({ detail }, { info }) => ({
      info: info.map(({ BillNo }) => ({ BillNo: detail?.find(({ bill }) => bill === BillNo)?.bill })),
    }),
    tell: ({ value }) => value,
  },
);
