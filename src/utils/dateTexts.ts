import dayjs from 'dayjs';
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

export const nowDate = (format = dateFormatYMD) => dayjs().format(format);
export const start7Day = (format = dateFormatYMD) => dayjs().subtract(7, 'day').format(format);

/** Milliseconds may come as text, which would be read as a year and a month. */
const momentOf = (date: string | number | Date | null | undefined) =>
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
