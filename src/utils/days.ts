import dayjs, { type Dayjs } from 'dayjs';

/** A span of days as the services take it: local times, the last day included to its end. */
export type Period = { label: string; value: string; fromdate: string; todate: string };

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

// An app runs for days, so these are functions: "Hôm nay" is the day of the call.

export const today = () => dayEnd(dayjs());
/** The first day of this month, whatever the name says. */
export const start30Day = () => dayStart(dayjs().startOf('month'));
export const endOfMonth = () => dayEnd(dayjs().endOf('month'));

const sinceDays = (label: string, days: number): Period[] => [
  { label, value: '1', fromdate: dayStart(dayjs().subtract(days, 'day')), todate: today() },
];
export const dataFilterBK = () => sinceDays('2 ngày', 1);
export const dataFilterlast7day = () => sinceDays('7 ngày', 7);

const preset = (value: string, label: string, first: Dayjs, last = first): Period => ({
  label,
  value,
  fromdate: midnight(first),
  todate: dayEnd(last),
});

function week(value: string, label: string, day: Dayjs) {
  const monday = day.subtract((day.day() + 6) % 7, 'day');
  return preset(value, label, monday, monday.add(6, 'day'));
}

const month = (value: string, label: string, day: Dayjs) =>
  preset(value, label, day.startOf('month'), day.endOf('month'));

/** The periods that lists are filtered by. */
export function dataFilter() {
  const now = dayjs();
  return [
    preset('1', 'Hôm nay', now),
    preset('2', 'Hôm qua', now.subtract(1, 'day')),
    week('3', 'Tuần này', now),
    month('4', 'Tháng này', now),
    week('5', 'Tuần trước', now.subtract(7, 'day')),
    month('6', 'Tháng trước', now.subtract(1, 'month')),
    otherPeriod,
  ];
}

/** Days from a calendar. The last one is missing until it is picked. */
export const pickedPeriod = (first: string, last?: string): Period => ({
  label: [first, ...(last ? [last] : [])].map((day) => dayjs(day).format('DD/MM/YYYY')).join('-'),
  value: otherPeriod.value,
  fromdate: dayStart(first),
  todate: last ? dayEnd(last) : '',
});

/** "2026-04-10" of "10-04-2026", which by itself would be read as the 4th of October. */
export const dayOfDMY = (text?: string) => dayOf(text?.split('-').reverse().join('-'));
