import dayjs from 'dayjs';
import { useState } from 'react';

import type { TimekeepingMonthRecord } from '@/api/hr/timekeeping';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { nowDate } from '@/utils/dateTexts';
import { CheckInCalendar } from './CheckInCalendar';
import { timesInMonth, type DayTimes } from './punches';

type Props<Args extends unknown[]> = {
  load: Parameters<typeof useLoad<Args, { data?: { data?: TimekeepingMonthRecord } }>>[0];
  /** What to ask for a month. Nothing while nobody is logged in. */
  argsOf: (month: { year: string; month: string }) => Args | undefined;
};

/** A log from one record per month. Every day up to today is painted, those without punches too. */
export function MonthLog<Args extends unknown[]>({ load, argsOf }: Props<Args>) {
  const today = dayjs(useNow()).format('YYYY-MM-DD');
  const [month, setMonth] = useFromToday(() => nowDate('YYYY-MM'));
  const [day, setDay] = useFromToday(nowDate);
  /** The times of the chosen day, while the calendar shows another month than its own. */
  const [keptTimes, setKeptTimes] = useState<DayTimes>();

  const args = argsOf({ year: month.slice(0, 4), month: month.slice(5) });
  const log = useLoad(load, args, { silent: true, asksOnReturn: 'toApp' });
  const record = log.data?.data?.data;
  const times = day.startsWith(month) ? log.data && timesInMonth(record, day) : keptTimes;
  const painted = record ? daysOf(month).filter((one) => one <= today) : [];

  return (
    <CheckInCalendar
      days={Object.fromEntries(painted.map((one) => [one, timesInMonth(record, one)]))}
      day={day}
      times={times}
      loads={[log]}
      onDay={setDay}
      onMonth={(first) => {
        setKeptTimes(times);
        setMonth(first.slice(0, 7));
      }}
    />
  );
}

const daysOf = (month: string) =>
  Array.from({ length: dayjs(month).daysInMonth() }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`);
