/*
 * Makes up 18 money bags and answers two calls from them: the list of bags in a period, and the
 * bills in one bag. The list leaves the bills out, and the bag's code from the list leads to them
 * in the second call. Neither answer changes the bags.
 */
import {
  fetchBkPackageBillQOV,
  loadDetailsPackageBillQov,
  type CollectionBagBill,
  type CollectionBagRecord,
} from '../../src/api/courier/moneyBags';
import type { Answers } from '../frame';

type Bag = CollectionBagRecord & { createTime: number; bills: (CollectionBagBill & { cod: number })[] };

const day = 86_400_000;
const amounts = [350_000, 1_250_000, 185_000, 99_000, 2_790_000, 640_000, 45_000];

/** One bag every third day, the newest still open for more. */
export const createMoneyBags = (billPrefix = 'KV'): Bag[] =>
  Array.from({ length: 18 }, (_, n) => {
    const createTime = Date.now() - n * 3 * day - 3_600_000;
    // Bags hold 3 to 11 bills: 3 for n = 0, 8 for n = 1, 4 for n = 2. Numbers within a bag span at
    // most 30 and bags lie 200 apart, so no bill number repeats.
    const bills = Array.from({ length: 3 + ((n * 5) % 9) }, (_, m) => ({
      bill: `${billPrefix}${9_990_000 - n * 200 + m * 3}`,
      cod: amounts[(n + m) % amounts.length]!,
      createTime: createTime - m * 600_000,
    }));
    return {
      billPackage: `TK${new Date(createTime).toISOString().slice(2, 10).replaceAll('-', '')}${String(n + 1).padStart(3, '0')}`,
      statusBillPackage: ['01', '02', '02', '03'][Math.min(n, 3)],
      countBill: bills.length,
      cod: bills.reduce((sum, { cod }) => sum + cod, 0),
      createTime,
      bills,
    };
  });

export function answerMoneyBags({ answer }: Answers, data: { moneyBags: Bag[] }) {
  // Both ends of the period count, in milliseconds.
  answer(fetchBkPackageBillQOV, ({ StartDate, EndDate }) => ({
    ReturnCode: '200',
    data: data.moneyBags
      .filter(({ createTime }) => createTime >= StartDate && createTime <= EndDate)
      .map(({ bills, ...bag }) => bag),
  }));

  answer(loadDetailsPackageBillQov, ({ OLB_Billpackage_Value }) => billsOfBag(data.moneyBags, OLB_Billpackage_Value));
}

export function billsOfBag(bags: Bag[], code: string) {
  const bag = bags.find(({ billPackage }) => billPackage === code);
  return bag ? { ReturnCode: '200', data: bag.bills } : { ReturnCode: '1', ReturnMessage: 'Không tìm thấy túi kiện' };
}
