import dayjs, { type Dayjs } from 'dayjs';

import { amountOf, numberWithCommas, type Amount } from '@/utils/numbers';

/** What is missing or no number counts as 0. */
export const sumOf = <Row>(rows: Row[], figureOf: (row: Row) => Amount | undefined) =>
  rows.reduce((sum, row) => sum + (amountOf(figureOf(row)) || 0), 0);

/** In whole per cent; a half goes up. Of nothing it is 0. */
export const percentOf = (part: number, whole: number) => (whole ? Math.round((part * 100) / whole) || 0 : 0);

const vietnamese = new Intl.NumberFormat('vi-VN');

/** 1234.5678 becomes "1.234,568". */
export const formatNumber = (value: number) => vietnamese.format(value || 0);

/** Bills and kilograms: 1234.567 becomes "1,234.57". */
export const formatGoods = (value = 0) => numberWithCommas(Math.round(value * 100) / 100);

export const dayText = (day: Dayjs | string | number) => dayjs(day).format('DD/MM/YYYY');

export const yesterday = () => dayjs().subtract(1, 'day');

/** From the first of a day's month to that day. */
export const monthUpTo = (day: Dayjs) => ({ startDate: day.startOf('month').valueOf(), endDate: day.valueOf() });

/** A copy in the order of a figure. Equal rows keep their order. */
export const sortedBy = <Row>(rows: Row[], figureOf: (row: Row) => number, direction: 'asc' | 'desc') =>
  [...rows].sort((one, other) => (figureOf(one) - figureOf(other)) * (direction === 'asc' ? 1 : -1));
