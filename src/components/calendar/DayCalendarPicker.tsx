/*
 * Shows a month with today and the chosen day marked, and hands a pressed day straight to the
 * caller as "YYYY-MM-DD". It keeps no choice of its own: the mark moves only when `dateChoose`
 * changes.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { ColorPalette, responsiveWidth } from '@/constants/tokens';
import { dayOf } from '@/utils/days';
import { MonthCalendar, type Marks } from './MonthCalendar';

type Props = { dateChoose?: Date | string; setDateChoose: (day: string) => void };

/** Opens on the current month, with today and the chosen day marked. */
export function DayCalendarPicker({ dateChoose, setDateChoose }: Props) {
  const today = dayjs().format('YYYY-MM-DD');
  const chosen = dateChoose ? dayOf(dateChoose) : today;

  const marks: Marks = { [today]: { fill: ColorPalette.primary, text: 'black' } };
  // Written after today's mark, so that it replaces it when both are the same day, as when
  // `dateChoose` is empty.
  if (chosen) marks[chosen] = { fill: ColorPalette.primary, text: 'white', isChosen: true };

  return (
    <View style={styles.box}>
      <MonthCalendar marks={marks} onDay={setDateChoose} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { zIndex: 100, paddingBottom: responsiveWidth(20) },
});
