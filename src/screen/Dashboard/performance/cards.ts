/*
 * Turns the rows of the three services into cards for Section. Results come from the first row
 * alone, read by figure and period suffix, whereas debts and operations are totals over all rows.
 */
import type { DebtRow, FinanceRow, OpsRow } from '@/api/courier/dashboards';
import { sumOf } from '@/utils/numbers';
import type { MetricCardProps } from './MetricCard';
import { metricOf, type Figure } from './plans';

/**
 * The default covers an empty list, so metricOf gets an object to read from.
 */
export function performanceCards([row = {}]: FinanceRow[]): MetricCardProps[] {
  const data = (figure: Figure) => [
    { label: 'D-1', ...metricOf(row, figure, '_d', 'compensation') },
    { label: 'Luỹ kế tháng', ...metricOf(row, figure, '_m', 'compensation') },
  ];
  return [
    { title: 'Lợi nhuận ròng ', icon: 'cash-multiple', kind: 'earning', data: data('profit') },
    { title: 'Doanh thu tuần', icon: 'wallet-outline', kind: 'earning', data: data('revenue') },
  ];
}

/**
 * A list of one, as MetricCard expects rows. Two rows with cus_deb 5 and 7 give [{ actual: 12,
 * target: 0 }].
 */
const total = <Row extends DebtRow | OpsRow>(rows: Row[], field: keyof Row) => [
  { actual: sumOf(rows, (row) => row[field] as number | string | undefined), target: 0 },
];

export const debtCards = (rows: DebtRow[]): MetricCardProps[] => [
  { title: 'Công nợ quá hạn', icon: 'credit-card-clock-outline', kind: 'debt', data: total(rows, 'cus_deb') },
  { title: 'Nợ COD', icon: 'hand-coin-outline', kind: 'debt', data: total(rows, 'emp_deb') },
];

export const operationCards = (rows: OpsRow[]): MetricCardProps[] => [
  {
    title: 'Vận đơn chưa phát (tồn >2 ngày)',
    icon: 'package-variant-closed',
    kind: 'backlog',
    data: total(rows, 'import_total'),
  },
  { title: 'Nợ chứng từ', icon: 'file-document-outline', kind: 'backlog', data: total(rows, 'debtdocument_total') },
];
