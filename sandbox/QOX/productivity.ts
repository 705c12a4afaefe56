/*
 * Works out the courier's figures from the shared orders and bills: counts, money, completion
 * rate, the work behind them and what is owed. All work is taken as done today, so a period that
 * includes today gets all of it and another period gets none. Nothing is cached, so a delivery
 * confirmed a moment ago is counted in the next answer.
 */
import dayjs from 'dayjs';

import {
  fetchDebbyEmpDetailsQOX,
  getListBillProductivityQOX,
  getProductivityQOX,
  getTotalbillQox,
} from '../../src/api/courier/expressProductivity';
import type { Answers } from '../frame';
import type { Bill } from './deliveries';
import type { Order } from './orders';

type Period = { fromDate: string; toDate: string };

/**
 * Reversing the parts turns DD/MM/YYYY into YYYY-MM-DD, which dayjs reads without a format.
 */
const timeOf = (day: string) => dayjs(day.split('/').reverse().join('-'));
/**
 * Compares whole days and includes both ends, so a period from today to today counts.
 */
const hasToday = ({ fromDate, toDate }: Period) =>
  !dayjs().isBefore(timeOf(fromDate), 'day') && !dayjs().isAfter(timeOf(toDate), 'day');

/** The express courier's figures: all of the work is today's. */
export function answerProductivity({ answer }: Answers, { orders, bills }: { orders: Order[]; bills: Bill[] }) {
  const pickedUp = (period: Period) => orders.filter(({ stage }) => hasToday(period) && stage === 'pickedUp');
  const delivered = (period: Period) => bills.filter(({ deliveredAt }) => hasToday(period) && deliveredAt);

  answer(getProductivityQOX, (period) => {
    // The four bills delivered from the start give 89,000 + 420,000 + 0 + 1,180,000 = 1,689,000 of
    // cod and 122,000 of postage, so tongtien is 1,811,000.
    const sum = (field: 'cod' | 'postage') => delivered(period).reduce((total, bill) => total + bill[field], 0);
    return {
      data: [
        {
          slnhan: pickedUp(period).length,
          sltra: delivered(period).length,
          tongtiencod: sum('cod'),
          tongtienzephra: sum('postage'),
          tongtien: sum('cod') + sum('postage'),
        },
      ],
    };
  });

  answer(getTotalbillQox, (period) => ({
    data: { total_billComplete: [{ hieusuat: (100 * delivered(period).length) / bills.length }] },
  }));

  // 'N' lists pickups, whose amounts are '0'; other values list deliveries. A non-zero debt flag
  // keeps bills with that amount above zero, and with both set a bill needs both.
  answer(getListBillProductivityQOX, (question) => ({
    success: true,
    data:
      question.loaivandon === 'N'
        ? pickedUp(question).map((order) => ({
            sodocode: order.do_code,
            do_code: order.do_code,
            diachigui: order.s_address,
            zephraamt: '0',
            codamt: '0',
          }))
        : delivered(question)
            .filter(
              ({ cod, postage }) =>
                (!Number(question.debt_cod) || cod > 0) && (!Number(question.debt_zph) || postage > 0),
            )
            .map(({ doCode, code, cod, postage }) => ({
              sodocode: doCode,
              do_code: doCode,
              svd: code,
              diachigui: orders[0]?.s_address,
              zephraamt: String(postage),
              codamt: String(cod),
            })),
  }));

  answer(fetchDebbyEmpDetailsQOX, ({ Type }) => {
    // The type picks which amount is owed, with codFee for types other than the two named. No
    // period applies here, and bills owing nothing are left out.
    const field = Type === 'COD' ? 'cod' : Type === 'ZPH' ? 'postage' : 'codFee';
    const owed = bills.filter((bill) => bill.deliveredAt && bill[field] > 0);
    return { ReturnCode: '200', Data: { Data: owed.map((bill) => ({ DoCode: bill.doCode, DebtAmt: bill[field] })) } };
  });
}
