/*
 * Turns the range chosen in the history form into a start and an end, or into the message to show.
 * Callers tell the two apart by type: a text is a message, a pair is a window.
 */
import dayjs, { type Dayjs } from 'dayjs';

/** `value` is the code of a preset. The two ends, in milliseconds, count with "Khác" alone. */
export type HistoryRange = { value?: number; start_at?: number; end_at?: number };

type Preset = { value: number; label: string; window: (now: Dayjs, range: HistoryRange) => [Dayjs, Dayjs] };

/**
 * Shares one set of codes with the hours 8, 12 and 24 and the days 1 and 2, so a new preset needs
 * a number of its own.
 */
export const OTHER = 3;

const wholeDay = (day: Dayjs): [Dayjs, Dayjs] => [day.startOf('day'), day.endOf('day')];

export const HISTORY_RANGE_PRESETS: Preset[] = [
  ...[8, 12, 24].map((hours): Preset => ({
    value: hours,
    label: `${hours} giờ`,
    window: (now) => [now.subtract(hours, 'hour'), now],
  })),
  { value: 1, label: 'Hôm qua', window: (now) => wholeDay(now.subtract(1, 'day')) },
  { value: 2, label: 'Hôm nay', window: wholeDay },
  { value: OTHER, label: 'Khác', window: (_, { start_at, end_at }) => [dayjs(start_at), dayjs(end_at)] },
];

export const presetOf = (range: HistoryRange) => HISTORY_RANGE_PRESETS.find(({ value }) => value === range.value);

/** The times to ask for, or what the user has still to choose. */
export function windowOf(range: HistoryRange, now = dayjs()) {
  // Checked before the preset is used, since dayjs(undefined) means the present moment and would
  // pass for a choice.
  if (range.value === OTHER && !range.start_at) return 'Vui lòng chọn từ ngày';
  if (range.value === OTHER && !range.end_at) return 'Vui lòng chọn đến ngày';
  return presetOf(range)?.window(now, range) ?? 'Vui lòng chọn khoảng thời gian';
}

export const ends = [
  { key: 'start_at', label: 'Từ ngày', reversed: 'Thời gian từ ngày phải nhỏ hơn thời gian đến ngày!' },
  { key: 'end_at', label: 'Đến ngày', reversed: 'Thời gian đến ngày phải lớn hơn thời gian từ ngày!' },
] as const;

/**
 * Equal ends are in order, and a missing end is never reversed.
 */
export const isReversed = ({ start_at, end_at }: HistoryRange) => !!start_at && !!end_at && start_at > end_at;
