import { GetProductivityDataWeight } from '../../src/api/courier/productivity';
import type { Answers } from '../frame';
import { timeText, type Bill } from './bills';

const dayOf = (time: number) => timeText(time).slice(0, 10);

/** What a delivered bill brings, by the kilograms of all its packages. */
const wages = [
  { weightLever: '0-5kg', upTo: 5, each: 12_500 },
  { weightLever: '5-10kg', upTo: Infinity, each: 21_000 },
];

/** The part of a day's wage that the quota takes. */
const quota = 20_000;

export function answerProductivity({ answer }: Answers, data: { bills: Bill[] }) {
  answer(GetProductivityDataWeight, ({ StartDate, EndDate }) => {
    const delivered = data.bills.filter(
      ({ deliveredAt }) =>
        deliveredAt && dayOf(deliveredAt) >= dayOf(StartDate) && dayOf(deliveredAt) <= dayOf(EndDate),
    );
    const classOf = ({ goods }: Bill) => wages.find(({ upTo }) => goods.weight * goods.packages <= upTo);
    const rows = wages.map((wage) => {
      const qtyBill = delivered.filter((bill) => classOf(bill) === wage).length;
      return {
        service: 'Chuyển phát nhanh',
        weightLever: wage.weightLever,
        qtyBill,
        totalAmt: qtyBill * wage.each,
        contractNoNew: quota,
      };
    });
    return {
      success: true,
      data: rows,
      paging: { TotalAmt: rows.reduce((sum, { totalAmt }) => sum + totalAmt, 0), ContractNoNew: quota },
    };
  });
}
