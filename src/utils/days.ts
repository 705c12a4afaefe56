import dayjs, { type Dayjs } from 'dayjs';

/** A span of days as the services take it: local times, the last day included to its end. */
export type Period = { label: string; value: string; readonly fromdate: string; readonly todate: string };

/** Has no dates of its own: the user picks them on a calendar. */
export const otherPeriod: Period = { label: 'Thời gian khác', value: '7', fromdate: '', todate: '' };

const iso = /^\d{4}-\d{2}-\d{2}/;

/** The local day, "YYYY-MM-DD", of a date or of an ISO text. Anything else has none. */
export function dayOf(date: Date | string | null | undefined) {
  if (!date || (typeof date === 'string' && !iso.test(date))) return undefined;
  const day = dayjs(date);
  return day.isValid() ? day.format('YYYY-MM-DD') : undefined;
}

type Day = Dayjs | string;

/** The presets begin at midnight. Every other span begins a second later, which some services tell apart. */
const midnight = (day: Day) => dayjs(day).format('YYYY-MM-DD 00:00:00');
export const dayStart = (day: Day) => dayjs(day).format('YYYY-MM-DD 00:00:01');
export const dayEnd = (day: Day) => dayjs(day).format('YYYY-MM-DD 23:59:59');

// An app runs for days, so these are functions.

export const today = () => dayEnd(dayjs());
/** The first day of this month, whatever the name says. */
export const start30Day = () => dayStart(dayjs().startOf('month'));
export const endOfMonth = () => dayEnd(dayjs().endOf('month'));

/** "Hôm nay" is a name: its days are those of the moment in which they are read, however long a screen keeps it. */
const named = (value: string, label: string, first: (now: Dayjs) => string, last: (now: Dayjs) => string): Period => ({
  label,
  value,
  get fromdate() {
    return first(dayjs());
  },
  get todate() {
    return last(dayjs());
  },
});

const sinceDays = (label: string, days: number) => [
  named('1', label, (now) => dayStart(now.subtract(days, 'day')), dayEnd),
];
export const dataFilterBK = () => sinceDays('2 ngày', 1);
export const dataFilterlast7day = () => sinceDays('7 ngày', 7);

/** This month up to today, or up to its end: `thisMonth(lastOfMonth)`. */
export const thisMonth = (last: () => string = today) => named('4', 'Tháng này', start30Day, last);

const monday = (day: Dayjs) => day.subtract((day.day() + 6) % 7, 'day');
const lastWeek = (now: Dayjs) => monday(now).subtract(7, 'day');
const lastMonth = (now: Dayjs) => now.startOf('month').subtract(1, 'month');
const yesterday = (now: Dayjs) => now.subtract(1, 'day');

const presets = [
  named('1', 'Hôm nay', midnight, dayEnd),
  named(
    '2',
    'Hôm qua',
    (now) => midnight(yesterday(now)),
    (now) => dayEnd(yesterday(now)),
  ),
  named(
    '3',
    'Tuần này',
    (now) => midnight(monday(now)),
    (now) => dayEnd(monday(now).add(6, 'day')),
  ),
  named(
    '4',
    'Tháng này',
    (now) => midnight(now.startOf('month')),
    (now) => dayEnd(now.endOf('month')),
  ),
  named(
    '5',
    'Tuần trước',
    (now) => midnight(lastWeek(now)),
    (now) => dayEnd(lastWeek(now).add(6, 'day')),
  ),
  named(
    '6',
    'Tháng trước',
    (now) => midnight(lastMonth(now)),
    (now) => dayEnd(lastMonth(now).endOf('month')),
  ),
  otherPeriod,
];

/** The periods that lists are filtered by. */
export const dataFilter = () => presets;

/** Days from a calendar. The last one is missing until it is picked. */
export const pickedPeriod = (first: string, last?: string): Period => ({
  label: [first, ...(last ? [last] : [])].map((day) => dayjs(day).format('DD/MM/YYYY')).join('-'),
  value: otherPeriod.value,
  fromdate: dayStart(first),
  todate: last ? dayEnd(last) : '',
});

/** "2026-04-10" of "10-04-2026", which by itself would be read as the 4th of October. */
export const dayOfDMY = (text?: string) => dayOf(text?.split('-').reverse().join('-'));
