/*
 * Works out the courier's output, wages and debt from the bills and the recorded pickups. Most
 * answers first gather the pieces of work between two days, part of them made up for the past and
 * part taken from what was done in the app, and then count or list them by type. Nothing is
 * stored, so each call reflects the current state of the shared data.
 */
import {
  getBillDReceiverDelivery,
  getDataDebtLimit,
  getDataTHNS,
  getProductivity,
  GetProductivityDataWeight,
} from '../../src/api/courier/productivity';
import type { Answers } from '../frame';
import { timeText, type Bill } from './bills';
import type { Pickup } from './pickups';

/**
 * Days are compared as strings, so the text must sort in the order of time.
 */
const dayOf = (time: number) => timeText(time).slice(0, 10);

/** What a delivered bill brings, by the kilograms of all its packages. */
const wages = [
  { weightLever: '0-5kg', upTo: 5, each: 12_500 },
  { weightLever: '5-10kg', upTo: Infinity, each: 21_000 },
];

/** The part of a day's wage that the quota takes. */
const quota = 20_000;

/**
 * The record is absent for pickups made in the app, of which only the bill number is used.
 */
type Work = { type: 'PIC' | 'DEL'; day: string; bill: string; record?: Bill };

export function answerProductivity({ answer }: Answers, data: { bills: Bill[]; pickups: Pickup[] }) {
  /** Today's work is what has been done in the app. The 45 days before had rounds like today's. */
  function workBetween(first: string, last: string) {
    const work = (type: Work['type'], time: number, record: Bill): Work => ({
      type,
      day: dayOf(time),
      bill: record.code,
      record,
    });
    // n = 0 lies 45 days back and n = 44 is yesterday. Each day takes a different slice of the
    // same bills, positions 0 to 13 for n = 0 and 1 to 20 for n = 1 if there are so many. Every
    // third one, starting with the first, counts as a pickup and the others as deliveries.
    const past = Array.from({ length: 45 }, (_, n) =>
      data.bills
        .slice(n % 5, 14 + ((n * 7) % 11))
        .map((bill, index) => work(index % 3 ? 'DEL' : 'PIC', Date.now() - (45 - n) * 86_400_000, bill)),
    );
    // Pickups from the app are dated with the day of the call, while deliveries keep their own
    // time.
    return [
      ...past.flat(),
      ...data.bills.flatMap((bill) => (bill.deliveredAt ? work('DEL', bill.deliveredAt, bill) : [])),
      ...data.pickups.map(({ bill }): Work => ({ type: 'PIC', day: dayOf(Date.now()), bill })),
    ].filter(({ day }) => day >= first && day <= last);
  }
  const ofType = (work: Work[], wanted: string) => work.filter(({ type }) => type === wanted);

  answer(GetProductivityDataWeight, ({ StartDate, EndDate }) => {
    const delivered = ofType(workBetween(dayOf(StartDate), dayOf(EndDate)), 'DEL');
    // The first class that fits wins, so the classes must stay in ascending order. Two packages of
    // 3 kg make 6 kg and fall in the second; exactly 5 kg stays in the first.
    const classOf = ({ goods }: Bill) => wages.find(({ upTo }) => goods.weight * goods.packages <= upTo);
    const rows = wages.map((wage) => {
      const qtyBill = delivered.filter(({ record }) => classOf(record!) === wage).length;
      return {
        service: 'Chuyển phát nhanh',
        weightLever: wage.weightLever,
        qtyBill,
        totalAmt: qtyBill * wage.each,
        contractNoNew: quota,
      };
    });
    // Counts days with at least one delivery, and no fewer than one, so the quota is not zero in
    // an empty period.
    const days = Math.max(1, new Set(delivered.map(({ day }) => day)).size);
    // Each full seven days worked add 10,000: 15 days give 20,000, and a Total_Sub of 60,000 that
    // splits into 40,000, 20,000 and 0. Below seven days the fields are left out.
    const fines = Math.floor(days / 7) * 10_000;
    return {
      success: true,
      data: rows,
      paging: {
        TotalAmt: rows.reduce((sum, { totalAmt }) => sum + totalAmt, 0),
        ContractNo: 26 * quota,
        ContractNoNew: days * quota,
        ...(fines > 0 && { Total_Sub: 3 * fines, Total_Sub_LH: 2 * fines, Total_Sub_CT: fines, Total_Sub_LT: 0 }),
      },
    };
  });

  answer(getProductivity, () => ({ data: [{ productivity: 40 }] }));

  // The detail has one row for each piece of work, not for each day, with a 1 in the column of its
  // type.
  answer(getDataTHNS, ({ startDate, endDate }) => {
    const work = workBetween(dayOf(startDate), dayOf(endDate));
    const detail = work.map(({ day, type }) => ({
      ngay: day,
      countBillDelivery: Number(type === 'DEL'),
      countBillPickup: Number(type === 'PIC'),
    }));
    return { data: [{ Totaltra: ofType(work, 'DEL').length, Totalnhan: ofType(work, 'PIC').length, detail }] };
  });

  // Counts delivered bills only, less what customers have already paid. The made-up past days add
  // nothing.
  answer(getDataDebtLimit, () => ({
    data: [
      {
        han_muc: 30_000_000,
        total_amt: data.bills.reduce(
          (sum, { deliveredAt, cod, postage, paid }) => sum + (deliveredAt ? cod + postage - paid : 0),
          0,
        ),
      },
    ],
  }));

  // These dates are used as they come, so they must have the form that dayOf gives. Without a bill
  // number every row matches. Pickups from the app have no record, which leaves their fee and
  // amounts undefined.
  answer(getBillDReceiverDelivery, ({ fromDate, toDate, type, bill: wanted = '' }) => {
    const rows = ofType(workBetween(fromDate, toDate), type)
      .filter(({ bill }) => bill.includes(wanted))
      .map(({ bill, record }) => ({
        bill,
        do_code: record?.doCode,
        total_fee: record?.postage,
        cod_amount: record?.cod,
      }));
    return { success: true, data: type === 'PIC' ? { list_pick: rows } : { list_delivery: rows } };
  });
}
