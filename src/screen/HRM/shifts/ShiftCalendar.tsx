/*
 * Puts a title above a MonthOverview and passes the other props through unchanged. The legend
 * comes from `shiftStates`, the same table that colours the days, so a state added there appears
 * in the legend too.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { MonthOverview } from '@/components/calendar/MonthOverview';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { shiftStates } from './shiftMonth';

/**
 * Without `legend`, a caller that tries to pass its own gets a type error.
 */
type Props = Omit<ComponentProps<typeof MonthOverview>, 'legend'> & { title: string };

/** The registered days of a month, in the colours of their states. */
export const ShiftCalendar = ({ title, ...overview }: Props) => (
  <View>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <MonthOverview {...overview} legend={Object.values(shiftStates)} />
  </View>
);

const styles = StyleSheet.create({
  title: textStyle(17, 'semibold', 600, ColorPalette.black),
});
