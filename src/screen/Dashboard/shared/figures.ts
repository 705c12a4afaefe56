import dayjs, { type Dayjs } from 'dayjs';

import { numberWithCommas } from '@/utils/numbers';

/** Whole per cent, rounded. Without a whole it is 0. */
export const percentOf = (part: number, whole: number) => (whole ? Math.round((part * 100) / whole) || 0 : 0);

const vietnamese = new Intl.NumberFormat('vi-VN');

/** 1234.5678 becomes "1.234,568". */
export const formatNumber = (value: number) => vietnamese.format(value || 0);

/** Bills and kilograms: 1234.567 becomes "1,234.57". */
export const formatGoods = (value = 0) => numberWithCommas(Math.round(value * 100) / 100);

export const daysAfter = (day: string, days: number) => dayjs(day).add(days, 'day').format('YYYY-MM-DD');

/** From the first of a day's month to that day. */
export const monthUpTo = (day: Dayjs) => ({ startDate: day.startOf('month').valueOf(), endDate: day.valueOf() });

/** It ends at this time of the day. On the first of a month it is the month before. */
export const monthUpToYesterday = () => monthUpTo(dayjs().subtract(1, 'day'));

/** A copy in the order of a figure. Equal rows keep their order. */
export const sortedBy = <Row>(rows: Row[], figureOf: (row: Row) => number, direction: 'asc' | 'desc') =>
  [...rows].sort((one, other) => (figureOf(one) - figureOf(other)) * (direction === 'asc' ? 1 : -1));
