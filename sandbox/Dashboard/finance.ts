/*
 * Computes revenue, cost, debt and operations figures for the branches and registers them as
 * answers to the dashboard requests. A query picks its branches through `scopeOf` and its days
 * mostly through `since`; `planned` then gives the budget and `earned` the actual amount. Both
 * round within a single branch before they add, so the branch rows sum to the total exactly.
 * Nothing is stored: results depend on the query, the seeds and today's date.
 */
import dayjs, { type Dayjs } from 'dayjs';

import {
  DebtDataWh,
  FinanceDataWh,
  getRevenueDataWh,
  OpsDataWh,
  type DashboardQuery,
} from '../../src/api/courier/dashboards';
import { branches, type Branch } from '../cast';
import type { Answers } from '../frame';
import { chance, sizeOf, sum } from './company';

const dayLength = 86_400_000;
/**
 * Local calendar fields are read as UTC, so a day is a whole number and a clock change cannot bend
 * the count; 2 January 1970 gives 1.
 */
const numberOf = (day: Dayjs) => Date.UTC(day.year(), day.month(), day.date()) / dayLength;

/**
 * Both ends count: from the 1st to the 5th gives five numbers.
 */
function daysOf(first: Dayjs, last: Dayjs) {
  const start = numberOf(first);
  return Array.from({ length: numberOf(last) - start + 1 }, (_, n) => start + n);
}

const since = (unit: 'day' | 'month' | 'year', last: Dayjs) => daysOf(last.startOf(unit), last);

/**
 * Branch 1 has size 1 and so plans 420 million a day; branch 2 has about 0.536 and plans 225
 * million.
 */
const dailyPlan = (branch: Branch) => Math.round(420 * sizeOf(branch)) * 1_000_000;

/** Each figure as a part of the revenue. */
const parts = { revenue: 1, payroll: 0.38, outsourcing: 0.21, fuel: 0.14, commission: 0.05, comp: 0.008 };

function planned(scope: Branch[], days: number[], part = 1) {
  return sum(scope, (branch) => Math.round(dailyPlan(branch) * part) * days.length);
}

/**
 * Days after today bring in nothing. A branch and part get a steady level of 0.8 to 1.1 of the
 * plan, and each day is then 0.8 to 1.2 of that level.
 */
function earned(scope: Branch[], days: number[], part = 1) {
  const today = numberOf(dayjs());
  const past = days.filter((day) => day <= today);
  return sum(scope, (branch) => {
    const usual = dailyPlan(branch) * part * (0.8 + 0.3 * chance(branch.id, part));
    return sum(past, (day) => Math.round(usual * (0.8 + 0.4 * chance(branch.id, day))));
  });
}

const newCustomers = 0.07;

const scopeOf = ({ orgid }: DashboardQuery) => branches.filter(({ id }) => !orgid || id === Number(orgid));

/**
 * The budget runs to the end of the month while the earnings stop at `day`. `revenue_d1` looks a
 * week back, so it compares the same weekday.
 */
const revenueOf = (scope: Branch[], day: Dayjs) => ({
  revenue_new: earned(scope, since('month', day), newCustomers),
  revenue_new_m1: earned(scope, since('month', day.subtract(1, 'month')), newCustomers),
  revenue_acc: earned(scope, since('month', day)),
  budget_revenue: planned(scope, since('month', day.endOf('month'))),
  budget_perday: sum(scope, dailyPlan),
  revenue_d: earned(scope, since('day', day)),
  revenue_d1: earned(scope, since('day', day.subtract(7, 'day'))),
});

const orders: Record<string, (row: ReturnType<typeof revenueOf>) => number> = {
  revnew: (row) => row.revenue_new,
  rev: (row) => row.revenue_acc,
  rsr: (row) => row.revenue_acc / row.budget_revenue,
};

export function answerFinance({ answer }: Answers) {
  answer(getRevenueDataWh, (query) => {
    const day = dayjs(query.endDate);
    // 'rsr_x' sorts by `rsr`, descending because something follows the underscore; without an
    // order it is `rev`, ascending. The first part must be a key of `orders`.
    const [order = 'rev', descends] = query.order?.split('_') ?? [];
    const figureOf = orders[order]!;
    const rows = scopeOf(query)
      .map((branch) => ({ macn: branch.code, tencn: branch.city, ...revenueOf([branch], day) }))
      .sort((one, other) => (figureOf(one) - figureOf(other)) * (descends ? -1 : 1));
    // The total is put in after sorting, so it stays on top.
    return { success: true, data: [{ macn: null, ...revenueOf(scopeOf(query), day) }, ...rows] };
  });

  answer(FinanceDataWh, (query) => {
    const day = dayjs(query.endDate);
    const periods = { _d: since('day', day), _m: since('month', day), '': since('year', day) };
    const figures = Object.entries({ ...parts, compensation: parts.comp }).flatMap(([name, part]) =>
      Object.entries(periods).flatMap(([ending, days]) => [
        [name + ending, earned(scopeOf(query), days, part)],
        [`${name}_budget${ending}`, planned(scopeOf(query), days, part)],
      ]),
    );
    return { success: true, data: [Object.fromEntries(figures)] };
  });

  /** About this much in the largest branch, on the day asked for. */
  const about = (most: number, branch: Branch, { endDate }: DashboardQuery) =>
    Math.round(most * sizeOf(branch) * (0.7 + 0.6 * chance(branch.id, numberOf(dayjs(endDate)), most)));

  answer(DebtDataWh, (query) => ({
    success: true,
    data: scopeOf(query).map((branch) => ({ cus_deb: about(9e8, branch, query), emp_deb: about(12e7, branch, query) })),
  }));

  answer(OpsDataWh, (query) => {
    const day = dayjs(query.endDate);
    const data = scopeOf(query).map((branch) => ({
      import_total: String(about(340, branch, query)),
      debtdocument_total: String(about(95, branch, query)),
      avr_price: 8200 + 120 * branch.id,
      delivery_rate: 3 + branch.id / 4,
      new_customer: about(9, branch, query),
      new_customer_m: about(9, branch, query) * day.date(),
      new_customer_rev: earned([branch], since('day', day), newCustomers),
      new_customer_rev_m: earned([branch], since('month', day), newCustomers),
    }));
    return { success: true, data };
  });
}
