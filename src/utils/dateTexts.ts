import dayjs, { type Dayjs } from 'dayjs';
import vi from 'dayjs/locale/vi';
import isoWeek from 'dayjs/plugin/isoWeek';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(isoWeek);
dayjs.extend(relativeTime);

export const dateFormatYMD = 'YYYY-MM-DD';
export const dateFormatDMY = 'DD-MM-YYYY';
export const YYYY_MM_DD_FORMAT = dateFormatYMD;
export const DD_MM_YYYY_FORMAT = dateFormatDMY;
export const dateFormatDMY_hms24h = 'DD-MM-YYYY HH:mm:ss';
export const dateFormatYMD_hms24h = 'YYYY-MM-DD HH:mm:ss';
export const dateFormatDMY_hm = 'DD-MM-YYYY HH:mm';
export const dateFormatDM_hm = 'DD/MM HH:mm';
export const dateFormat_hms24h = 'HH:mm:ss';
// With hours from 1 to 12
export const dateFormatYMD_hms = 'YYYY-MM-DD hh:mm:ss';
export const dateFormatYMD_hmsA = 'YYYY-MM-DD hh:mm:ss a';
export const dateFormatDM_hms = 'DD/MM hh:mm:ss';

/** A day as seen from the moment of the call, written in a format. */
const seenFromNow =
  (find: (now: Dayjs) => Dayjs) =>
  (format = dateFormatYMD) =>
    find(dayjs()).format(format);
const daysAgo = (days: number) => seenFromNow((now) => now.subtract(days, 'day'));

export const nowDate = daysAgo(0);
export const yesterday = daysAgo(1);
export const start7Day = daysAgo(7);
export const start14Day = daysAgo(14);
export const beforeThirtyDays = daysAgo(30);
export const startOfWeek = seenFromNow((now) => now.startOf('isoWeek'));
export const endOfWeek = seenFromNow((now) => now.endOf('isoWeek'));
export const startOfMonth = seenFromNow((now) => now.startOf('month'));
export const endOfMonth = seenFromNow((now) => now.endOf('month'));
export const startOfLastMonth = seenFromNow((now) => now.subtract(1, 'month').startOf('month'));
export const endOfLastMonth = seenFromNow((now) => now.subtract(1, 'month').endOf('month'));

/** Milliseconds may come as text, which would be read as a year and a month. */
export const momentOf = (date: string | number | Date | null | undefined) =>
  dayjs(typeof date === 'string' && /^\d{13}$/.test(date) ? Number(date) : date);

/** When something happened: "5 phút trước" or "Hôm qua" in this week, the date before. */
export function displayDateStringVer2(date: string | number | Date | null | undefined) {
  const moment = momentOf(date);
  if (!date || !moment.isValid()) return '';
  if (!moment.isSame(dayjs(), 'isoWeek')) return moment.format(dateFormatDMY);

  const text = moment.locale(vi).fromNow().replace('một ngày trước', 'Hôm qua');
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** "31/12/2026", or nothing for a missing date. */
export function dayText(date: string | number | null | undefined, format = 'DD/MM/YYYY') {
  const day = momentOf(date);
  return date && day.isValid() ? day.format(format) : '';
}

/** "Thứ Hai", "Chủ Nhật". */
export const weekdayText = (date: string | number) =>
  dayjs(date)
    .locale(vi)
    .format('dddd')
    .replace(/(^| )./g, (start) => start.toUpperCase());

/** A month as services are asked for it: "04" and "2026". */
export const monthAndYear = (day: string) => ({ month: dayText(day, 'MM'), year: dayText(day, 'YYYY') });
