/*
 * Shows the day of the list as a button that opens a calendar, and beside it how many bills are
 * done out of those assigned. The day belongs to the parent: it comes in as day, and a pick goes
 * back through onDay. Kept here is only whether the calendar is open.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { DaySheet } from '@/components/calendar/DaySheet';
import { DropdownChevronIcon } from '@/components/icons/DropdownChevronIcon';
import { figureOf } from '@/components/data/figures';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

/**
 * What is shown as done is assigned minus left: 46 assigned and 41 left read 5/46. A missing left
 * counts as 0, while a missing assigned goes to figureOf as undefined.
 */
type Props = { day: string; onDay: (day: string) => void; assigned?: number; left?: number };

/** The day of the list, and how far the courier has come. */
export function CountBar({ day, onDay, assigned, left = 0 }: Props) {
  const [isPicking, setPicking] = useState(false);
  // For display only: '2026-03-18' becomes '18/03/2026', while DaySheet still gets day in its
  // first form.
  const date = dayjs(day).format('DD/MM/YYYY');

  return (
    <View style={styles.bar}>
      <PressBase label="Chọn ngày" value={date} style={styles.day} onPress={() => setPicking(true)}>
        <DropdownChevronIcon fill="black" />
        <Text style={styles.date}>{date}</Text>
      </PressBase>
      <View style={styles.counts}>
        <Text style={styles.right}>
          VĐ đã trả / VĐ được gán:{' '}
          <Text style={styles.count}>{figureOf(assigned, (all) => `${all - left}/${all}`)}</Text>
        </Text>
        <Text style={[styles.right, styles.note]}>(Được tính trong 7 ngày gần nhất )</Text>
      </View>
      <DaySheet visible={isPicking} value={day} onPick={onDay} onClose={() => setPicking(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: ColorPalette.Accent_3_4,
  },
  day: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  date: { fontWeight: '700' },
  counts: { flex: 1 },
  right: { fontSize: 13, textAlign: 'right' },
  count: { fontSize: 17, fontWeight: '700' },
  note: { fontSize: 12, color: ColorPalette.secondaryText },
});
