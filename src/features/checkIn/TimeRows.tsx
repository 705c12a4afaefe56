/*
 * Shows a day's check-in and check-out as two rows of a label and a time. A missing time and the
 * empty text of an unreadable punch both fall through `||` to the dashes of `noTime`, so
 * `DayTimes` can be passed on as it comes.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { noTime, type DayTimes } from './punches';

export const TimeRow = ({ label, time }: { label: string; time?: string }) => (
  <View accessible style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.time}>{time || noTime}</Text>
  </View>
);

export const TimeRows = ({ checkIn, checkOut }: DayTimes) => (
  <>
    <TimeRow label="Thời gian check in:" time={checkIn} />
    <TimeRow label="Thời gian check out:" time={checkOut} />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  label: { flexShrink: 1, ...textStyle(15, 'regular', 400, ColorPalette.black) },
  time: textStyle(17, 'semibold', 600, BrandColors.checkinxanh),
});
