import dayjs from 'dayjs';
import { useState } from 'react';

import { dayOf } from '@/utils/days';
import { MonthCalendar, type Marks, type MonthCalendarProps } from './MonthCalendar';

export type RangeCalendarProps = {
  /** The first and the last day, as dates or texts; either may be missing. */
  initialRange?: (string | undefined)[];
  /** The days to mark, where the screen holds them and may refuse a pick. */
  range?: (string | undefined)[];
  shown?: MonthCalendarProps['shown'];
  theme?: { markColor: string; markTextColor: string };
  /** After each pick, with days as "YYYY-MM-DD". The end is missing until the second day is picked. */
  onSuccess: (start: string, end?: string) => void;
  markedDates?: Marks;
  onMonthChange?: MonthCalendarProps['onMonthChange'];
};

const red = { markColor: 'red', markTextColor: 'white' };

/** Two presses give a range, in either order. The next one begins anew. */
export function RangeCalendar({
  initialRange = [],
  range: held,
  shown,
  theme = red,
  onSuccess,
  markedDates,
  onMonthChange,
}: RangeCalendarProps) {
  const [own, setRange] = useState(() => initialRange.map(dayOf));
  const [start, end] = held ?? own;

  function pick(day: string) {
    const range = !start || end ? [day] : [start, day].sort();
    setRange(range);
    onSuccess(range[0]!, range[1]);
  }

  return (
    <MonthCalendar
      openOn={monthToShow(end ?? start)}
      shown={shown}
      marks={{ ...markedDates, ...rangeMarks(start, end, theme, markedDates) }}
      onDay={pick}
      onMonthChange={onMonthChange}
    />
  );
}

/** A range of years ago is marked, but nobody wants to page back from there. */
const monthToShow = (day?: string) => (day && dayjs(day).isAfter(dayjs().subtract(1, 'year')) ? day : undefined);

function rangeMarks(start = '', end = start, theme: typeof red, others: Marks = {}) {
  const marks: Marks = {};
  for (let day = start; day && day <= end; day = dayjs(day).add(1, 'day').format('YYYY-MM-DD')) {
    marks[day] = {
      ...others[day],
      fill: theme.markColor,
      text: theme.markTextColor,
      joins: [...(day > start ? ['before' as const] : []), ...(day < end ? ['after' as const] : [])],
      isChosen: true,
    };
  }
  return marks;
}

/** The other names that screens know it by. */
export {
  RangeCalendar as CalendarRangePicker,
  RangeCalendar as DateRangeCalendar,
  RangeCalendar as DateRangePicker,
  RangeCalendar as DateSpanPicker,
  RangeCalendar as DayRangePicker,
  RangeCalendar as PeriodRangePicker,
  RangeCalendar as RangeCalendarPicker,
};
