/*
 * Draws a month in which each given day is coloured by its punches, with the times of the chosen
 * day below. It holds no state: the days, the chosen day and its times come in as props, and
 * presses go back out through `onDay` and `onMonth`. The caller, such as `MonthLog`, loads the
 * data and decides which days to pass.
 */
import dayjs from 'dayjs';
import { ScrollView, StyleSheet } from 'react-native';

import type { DayMark } from '@/components/calendar/MonthCalendar';
import { MonthOverview } from '@/components/calendar/MonthOverview';
import { MissingFigures } from '@/components/data/figures';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import type { DayTimes } from './punches';
import { TimeRows } from './TimeRows';

const closed = { fill: BrandColors.checkinxanh, text: ColorPalette.black, label: 'Đã checkout' };
const open = { fill: BrandColors.cam, text: ColorPalette.black, label: 'Chưa checkout' };
const absent = { fill: BrandColors.accent_4_2, text: ColorPalette.white, label: 'Không chấm công' };
/**
 * `absent` has a label but is left out of the legend.
 */
const legend = [closed, open].map(({ fill, label }) => ({ text: label, color: fill }));

/**
 * Check-out is looked at first, so a day with a check-out counts as closed even without a
 * check-in. Only a day with neither is absent.
 */
const markOf = ({ checkIn, checkOut }: DayTimes): DayMark =>
  checkOut !== undefined ? closed : checkIn !== undefined ? open : absent;

type Props = {
  /** The days to paint, by "YYYY-MM-DD". */
  days: Record<string, DayTimes>;
  /** The chosen day, and its times once they have come. */
  day: string;
  /**
   * While this is undefined, the rows of times are left out and the date stands alone.
   */
  times?: DayTimes;
  /**
   * One entry for each request behind the page. A single one still loading makes the whole screen
   * busy.
   */
  loads: { isLoading: boolean; askAgain?: () => void }[];
  onDay: (day: string) => void;
  /** With the first day of the month. */
  onMonth: (day: string) => void;
};

/** The page of a log: a month painted by attendance, above the times of one day. */
export function CheckInCalendar({ days, day, times, loads, onDay, onMonth }: Props) {
  // Only days that have an entry are painted. `MonthLog` passes none after today, so those days do
  // not look like absences.
  const marks = Object.fromEntries(Object.entries(days).map(([key, ofDay]) => [key, markOf(ofDay)]));

  // The chosen day gets its bar on top of its own mark, or the bar alone if it has none, since
  // spreading undefined adds nothing. The calendar counts months from 1 and `Date` from 0: year
  // 2024 and month 3 become `new Date(2024, 2)`, and `onMonth` gets "2024-03-01".
  return (
    <Screen header={<MyHeader title={localize('lichsuchamcong')} />} busy={loads.some(({ isLoading }) => isLoading)}>
      <ScrollView>
        <MonthOverview
          legend={legend}
          marks={{ ...marks, [day]: { ...marks[day], bar: BrandColors.qox } }}
          onDay={onDay}
          onMonthChange={({ year, month }) => onMonth(dayjs(new Date(year, month - 1)).format('YYYY-MM-DD'))}
        >
          <Text style={styles.day}>{day}</Text>
          {times && <TimeRows {...times} />}
          <MissingFigures loads={loads} />
        </MonthOverview>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  day: textStyle(17, 'semibold', 600, ColorPalette.black),
});
