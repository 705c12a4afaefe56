/*
 * Keeps the chosen day and the months asked for so far, with one query for each month. `choose`
 * adds a month or repeats its failed query, and then moves the day. The answer for the current
 * month becomes a sorted list of days that have tasks, and `retry` exists only after an error
 * while no request is running.
 */
import { useQueries } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';

import { getCalendarTasks } from '@/api/tickets/tasks';
import { queries } from '@/components/data/queries';
import { nowDate } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';

const monthOf = (day: string) => day.slice(0, 7);

/** The open tasks of the chosen day's month, by day. A month that has come is kept; one that failed is asked again. */
export function useAgenda() {
  const [day, setDay] = useState(() => nowDate());
  const [months, setMonths] = useState([monthOf(day)]);

  const ask = (text: string) => {
    // dayjs counts months from 0, so '2024-07-15' asks for month 7 of 2024.
    const month = { month: dayjs(text).month() + 1, year: dayjs(text).year(), notYetCompleted: true } as const;
    return { queryKey: [getCalendarTasks.address, month], queryFn: () => getCalendarTasks(month) };
  };
  const loads = useQueries({ queries: months.map(ask) }, queries);
  // `loads` has the order of `months`, and the chosen day's month is in there: the state starts
  // with it, and `choose` adds a new month along with the day.
  const { data, error, isLoading, isFetching, refetch } = loads[months.indexOf(monthOf(day))]!;

  useEffect(() => {
    if (error) showErrorMessage(error.message);
  }, [error]);

  function choose(next: string) {
    // A month not yet asked for has index -1, which gives undefined here.
    const known = loads[months.indexOf(monthOf(next))];
    if (!known) setMonths([...months, monthOf(next)]);
    else if (known.isError) void known.refetch();
    setDay(next);
  }

  // In July 2024 the keys '7' and '07' both become '2024-07-07'. The padding makes the order of
  // the texts the order of the days.
  const days = Object.entries(data?.data ?? {})
    // What stands under the days arrives as it was sent.
    .map(([number, tasks]) => [number, Array.isArray(tasks) ? tasks.filter((task) => task?.id) : []] as const)
    .filter(([number, tasks]) => Number(number) > 0 && tasks.length > 0)
    .map(([number, tasks]) => ({ day: `${monthOf(day)}-${String(Number(number)).padStart(2, '0')}`, tasks }))
    .sort((one, other) => one.day.localeCompare(other.day));

  return { day, choose, days, isLoading, retry: error && !isFetching ? () => void refetch() : undefined };
}
