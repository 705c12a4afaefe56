/*
 * Stacks a marked month, a legend for its colours and an optional card for details. It holds no
 * state: the month's props pass through to the calendar, and the caller supplies the marks, the
 * legend and the card's content, so it must keep their colours in agreement.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, Spacings, SpacingsRW } from '@/constants/tokens';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';

/**
 * Only these calendar props are offered. A caller that sets `shown` must update it from
 * `onMonthChange`, or the arrows seem to do nothing, since `shown` wins over the calendar's own
 * month.
 */
type Props = Pick<MonthCalendarProps, 'shown' | 'marks' | 'onDay' | 'onMonthChange'> & {
  /** What the colours of the marks mean. */
  legend: { text: string; color: string }[];
  /** What there is to say about the chosen day. */
  children?: ReactNode;
};

/** A month whose days are marked by their state, above a card about one day. */
export function MonthOverview({ legend, children, ...calendar }: Props) {
  // Legend entries are keyed by their text, so no two may share one. Without children the card is
  // left out together with its dividing line.
  return (
    <View style={styles.box}>
      <MonthCalendar {...calendar} />
      <View style={styles.legend}>
        {legend.map(({ text, color }) => (
          <View key={text} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </View>
      {children && <View style={styles.card}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingBottom: Spacings.x12, backgroundColor: ColorPalette.white },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 20,
    rowGap: 6,
    paddingHorizontal: SpacingsRW.x8,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  text: { fontSize: 13, color: ColorPalette.title },
  card: {
    marginTop: Spacings.x12,
    marginHorizontal: SpacingsRW.x8,
    paddingTop: Spacings.x12,
    paddingHorizontal: SpacingsRW.x8,
    gap: Spacings.x6,
    borderTopWidth: 1,
    borderColor: ColorPalette.divider,
  },
});
