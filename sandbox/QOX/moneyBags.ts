/*
 * Answers the express list of money bags, and the details of one bag through the helper shared
 * with the other brand.
 */
import { fetchBkPackageBill, loadDetailsPackageBillQox } from '../../src/api/courier/moneyBags';
import type { Answers } from '../frame';
import { billsOfBag, type createMoneyBags } from '../QOV/moneyBags';

export function answerMoneyBags({ answer }: Answers, { moneyBags }: { moneyBags: ReturnType<typeof createMoneyBags> }) {
  // Both date bounds are inclusive and a missing status lets bags of any status through. The bills
  // are cut from each row, as details have their own request.
  answer(fetchBkPackageBill, ({ StartDate, EndDate, StatusValue, BillPackageValue = '' }) => ({
    ReturnCode: '200',
    data: moneyBags
      .filter(({ createTime }) => createTime >= StartDate && createTime <= EndDate)
      .filter(({ statusBillPackage }) => !StatusValue || statusBillPackage === StatusValue)
      .filter(({ billPackage }) => billPackage.includes(BillPackageValue.toUpperCase()))
      .map(({ bills, ...bag }) => bag),
  }));

  answer(loadDetailsPackageBillQox, ({ OLB_Billpackage_Value }) => billsOfBag(moneyBags, OLB_Billpackage_Value));
}
