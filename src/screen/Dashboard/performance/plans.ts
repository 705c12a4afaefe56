/*
 * Turns raw finance or operations numbers into the texts, rate and colour that show a figure
 * against its plan. metricOf picks the actual and the target out of a finance row, and againstPlan
 * runs such a pair through the rules of one kind. The rules are plain functions in a table, so a
 * new kind of figure needs just another entry there. Nothing here keeps state.
 */
import type { FinanceRow } from '@/api/courier/dashboards';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { sumOf } from '@/utils/numbers';
import { formatNumber, percentOf } from '../shared/figures';

export type Metric = { actual: number; target: number };

type Rules = {
  rateLabel: string;
  actual: (value: number) => string;
  plan: (value: number) => string;
  /** Without a rate there is no bar. */
  rate: (metric: Metric) => number | undefined;
  colour: (rate: number) => string;
};

const wholeAmount = (value: number) => formatNumber(Math.round(value));
const plainCount = (value: number) => String(Math.round(value));

const overview = (format: Rules['actual'], isGood: (rate: number) => boolean): Rules => ({
  rateLabel: 'Tỷ lệ',
  actual: format,
  plan: format,
  // Without a positive target the rate is 0. The colour test then judges that 0: earning gets
  // '#FF9B9B' because 0 is below 100, while debt and backlog get '#4CAF50'.
  rate: ({ actual, target }) => (target > 0 ? percentOf(actual, target) : 0),
  colour: (rate) => (isGood(rate) ? '#4CAF50' : '#FF9B9B'),
});

const detail = (colour: string): Rules => ({
  rateLabel: 'Tỷ lệ hoàn thành',
  actual: formatNumber,
  // Plans are rounded down before formatting, so 1999.7 is shown as 1999; the actual goes to
  // formatNumber as it is.
  plan: (value) => formatNumber(Math.floor(value)),
  rate: ({ actual, target }) => percentOf(actual, target),
  colour: () => colour,
});

/** How each kind of figure is held against its plan. */
const kinds = {
  earning: overview(wholeAmount, (rate) => rate >= 100),
  debt: overview(wholeAmount, (rate) => rate <= 100),
  backlog: overview(plainCount, (rate) => rate <= 100),
  detailedEarning: detail(ColorPalette.primary),
  detailedCost: detail(ColorPalette.greenTitle1),
  indicator: {
    rateLabel: 'Tỷ lệ hoàn thành',
    actual: formatNumber,
    plan: (value) => (value > 0 ? formatNumber(value) : 'Chưa xác định'),
    // Capped at 100, so 150 against 120 still gives a full bar and no more.
    rate: ({ actual, target }) => (target > 0 ? Math.min(percentOf(actual, target), 100) : undefined),
    colour: (rate) => (rate >= 75 ? '#4CAF50' : '#FF5252'),
  },
} satisfies Record<string, Rules>;

export type Kind = keyof typeof kinds;

/**
 * A missing rate is handed on as undefined, so that the caller can leave out the bar, but the
 * colour still needs a number and is taken for 0.
 */
export function againstPlan(kind: Kind, metric: Metric) {
  const rules: Rules = kinds[kind];
  const rate = rules.rate(metric);
  return {
    actual: rules.actual(metric.actual),
    plan: rules.plan(metric.target),
    rate,
    rateLabel: rules.rateLabel,
    colour: rules.colour(rate ?? 0),
  };
}

/** The last day, its month and its year, as the finance figures end. */
export const periods = ['_d', '_m', ''] as const;

export const periodLabels = (lastDay: number) => [
  'D-1',
  `Luỹ kế tháng (${dayText(lastDay, 'M/YYYY')})`,
  `Luỹ kế năm (${dayText(lastDay, 'YYYY')})`,
];

/**
 * Profit subtracts each name in this list, so adding one widens Figure and lowers the profit as
 * well.
 */
const costs = ['payroll', 'outsourcing', 'fuel', 'commission', 'compensation'] as const;
export type Figure = 'profit' | 'revenue' | (typeof costs)[number];

/** The service has two names for compensation: `first` counts, and the other one where that is missing. */
export function metricOf(
  row: FinanceRow,
  figure: Figure,
  period: (typeof periods)[number],
  first: 'comp' | 'compensation',
) {
  function read(name: Figure, plan: '' | '_budget'): number {
    // Profit is not read from the row: it is revenue less the costs, all with the same plan suffix
    // and period.
    if (name === 'profit') return read('revenue', plan) - sumOf([...costs], (cost) => read(cost, plan));
    const names = name === 'compensation' ? ([first, 'comp', 'compensation'] as const) : [name];
    // The key is name, plan and period joined: fuel, _budget and _m read fuel_budget_m, and the
    // year adds no ending. A 0 counts as found; the next name is tried just for undefined.
    return names.map((one) => row[`${one}${plan}${period}`]).find((value) => value !== undefined) ?? 0;
  }
  return { actual: read(figure, ''), target: read(figure, '_budget') };
}
