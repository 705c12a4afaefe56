/*
 * Draws a month calendar and, under it, the tasks of the marked days. `useAgenda` supplies the
 * chosen day and the days with their tasks; a press on a day and a turn of the month both go
 * through `choose`. Marks and lists are worked out anew on each render. Days are compared with
 * `>=` as texts, so their form has to sort by date, year first.
 */
import dayjs from 'dayjs';
import { Fragment } from 'react';

import { RetryButton } from '@/components/buttons/RetryButton';
import { MonthCalendar, type Marks } from '@/components/calendar/MonthCalendar';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { useDay } from '@/components/data/useDay';
import { Card } from '@/components/rows/Card';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText, weekdayText, YYYY_MM_DD_FORMAT } from '@/utils/dateTexts';
import { BlockTitle } from '../shared/Block';
import { TaskCard } from './TaskCard';
import { useAgenda } from './useAgenda';

const { kavora: yellow, black } = ColorPalette;

/** A month with a mark on each day that has open tasks, and those tasks from the chosen day on. */
export function Agenda() {
  const { day: chosen, choose, days, isLoading, retry } = useAgenda();
  const today = useDay();

  const marks: Marks = Object.fromEntries(
    days.map(({ day, tasks }) => [day, { bar: ColorPalette.red, label: `${tasks.length} công việc` }]),
  );
  // The spread keeps the bar and the label of a day with tasks; for a day without any it spreads
  // undefined, which adds nothing.
  marks[today] = { ...marks[today], fill: yellow, text: black };
  // Comes after today's mark on purpose: when today is the chosen day, the black fill has to win
  // over the yellow one.
  marks[chosen] = { ...marks[chosen], fill: black, text: yellow, isChosen: true };

  function turnTo({ month, year }: { month: number; year: number }) {
    // The calendar counts months from 1 and `Date` from 0, so month 3 is passed as 2 and gives the
    // first of March.
    const first = dayjs(new Date(year, month - 1));
    // Turning to the current month chooses today, so the lists leave out the days before it;
    // another month starts at its first day.
    choose(first.isSame(today, 'month') ? today : first.format(YYYY_MM_DD_FORMAT));
  }

  return (
    <>
      <Card style={{ padding: 0 }}>
        <MonthCalendar marks={marks} onDay={choose} onMonthChange={turnTo} />
      </Card>
      {retry && <RetryButton onPress={retry} />}
      {days
        .filter(({ day }) => day >= chosen)
        .map(({ day, tasks }) => (
          <Fragment key={day}>
            <BlockTitle>{`${day === today ? 'Hôm nay' : weekdayText(day)}, ${dayText(day)}`}</BlockTitle>
            {tasks.map((task) => (
              <TaskCard key={task.id} isShort task={task} onPress={() => navigate('DetailedTask', { id: task.id })} />
            ))}
          </Fragment>
        ))}
      <LoadingOverlay isLoading={isLoading} />
    </>
  );
}
