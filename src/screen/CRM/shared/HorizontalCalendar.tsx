/*
 * Shows a month as a row of days that scrolls sideways and reports a tapped day to its owner,
 * which holds the selection. The cell width follows the measured width of the strip. A change of
 * that width changes the content size, and this in turn scrolls to the selected day.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dateFormatYMD, dayText } from '@/utils/dateTexts';

type Props = {
  /** Any day of the month to show. Days are written YYYY-MM-DD. */
  day: string;
  /**
   * Compared as text with the generated days, so it must be written in exactly the same form.
   */
  selected: string;
  onSelectDate: (day: string) => void;
};

const daysInSight = 7;

/** The days of one month in a row. It opens with the selected one at the left edge. */
export function HorizontalCalendar({ day, selected, onSelectDate }: Props) {
  // Scrolling needs the native view, so this is empty until the strip is mounted; `showSelected`
  // allows for that.
  const strip = useRef<ScrollView>(null);
  const [cellWidth, setCellWidth] = useState(48);
  const first = dayjs(day).startOf('month');
  const days = Array.from({ length: first.daysInMonth() }, (_, n) => first.add(n, 'day').format(dateFormatYMD));
  // With cells 50 wide, the 10th has index 9 and the strip moves to 450. A selected day outside
  // this month gives index -1, which is raised to 0, so the strip starts at the first.
  const showSelected = () =>
    strip.current?.scrollTo({
      x: Math.max(0, days.indexOf(selected)) * cellWidth,
      animated: false,
    });

  // The first day serves as key, so another month mounts a new strip, which reports its content
  // size and is positioned afresh. A tap within the month leaves the size alone, so the strip does
  // not jump. A width of 350 gives cells of 50; 280 would give 40, which is raised to 44, so fewer
  // than seven fit.
  return (
    <ScrollView
      key={days[0]}
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setCellWidth(Math.max(44, nativeEvent.layout.width / daysInSight))}
      onContentSizeChange={showSelected}
    >
      {days.map((date) => (
        <PressBase
          key={date}
          role="radio"
          label={dayText(date)}
          checked={date === selected}
          style={[styles.cell, { width: cellWidth }]}
          onPress={() => onSelectDate(date)}
        >
          <Text style={styles.weekday}>{dayText(date, 'ddd')}</Text>
          <Text style={[styles.number, date === selected && styles.selected]}>{dayText(date, 'D')}</Text>
        </PressBase>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cell: { height: 70, alignItems: 'center', justifyContent: 'center', gap: 4 },
  weekday: textStyle(13, 'semibold', 600, ColorPalette.secondaryText),
  number: { width: 36, lineHeight: 36, borderRadius: 18, overflow: 'hidden', fontSize: 18, textAlign: 'center' },
  selected: { color: '#FFD900', backgroundColor: ColorPalette.ink },
});
