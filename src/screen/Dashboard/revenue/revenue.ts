import type { RevenueRow } from '@/api/courier/dashboards';
import { ColorPalette } from '@/constants/tokens';

const red = ColorPalette.badSoft;
const green = ColorPalette.good;

export const isNationwide = ({ macn }: RevenueRow) => macn == null;

/** Changes are in per cent, ratios are parts of 1. */
export function trendsOf(row: RevenueRow) {
  // A branch that has earned nothing has lost all; the whole country has no figures yet.
  const change = (now = 0, before = 0) =>
    !before || (!now && isNationwide(row)) ? 0 : ((now - before) * 100) / before;
  const ratio = (actual = 0, plan = 0) => (plan ? actual / plan : 0);
  return {
    newCustomerChange: change(row.revenue_new, row.revenue_new_m1),
    completion: ratio(row.revenue_acc, row.budget_revenue),
    dayChange: change(row.revenue_d, row.revenue_d1),
    dayRatio: ratio(row.revenue_d, row.budget_perday),
  };
}

export const changeColour = (change: number, marksLeaps = false) =>
  change < 0 ? red : marksLeaps && change > 30 ? ColorPalette.postponed : green;

export const ratioColour = (ratio: number) => (ratio <= 0.3 ? red : ratio < 0.9 ? ColorPalette.link : green);
