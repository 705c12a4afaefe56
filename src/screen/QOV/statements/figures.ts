import dayjs from 'dayjs';

import { today, type Period } from '@/utils/days';
import { amountOf, numberWithCommas, type Amount } from '@/utils/numbers';

/** Đồng and documents are whole. What is shown, added up and sent all goes through here. */
export const whole = (value?: Amount | null) => Math.trunc(amountOf(value)) || 0;

export const wholeText = (value?: Amount | null) => numberWithCommas(whole(value));

export const wholeSum = <Line>(lines: Line[], valueOf: (line: Line) => Amount | undefined) =>
  lines.reduce((sum, line) => sum + whole(valueOf(line)), 0);

export type Span = { fromDate: number; toDate: number };

/** A range whose last day is still to be picked runs to the end of today. */
export const spanOf = ({ fromdate, todate }: Period): Span => ({
  fromDate: dayjs(fromdate).valueOf(),
  toDate: dayjs(todate || today()).valueOf(),
});
