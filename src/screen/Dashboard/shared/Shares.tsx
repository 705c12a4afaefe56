/*
 * Draws the parts of a whole as coloured dots with labels and as a single bar. Shares turns each
 * part into a legend text and a bar segment of the same colour, and passes the remaining options
 * on to Legend, which also works by itself.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { DashboardStyles } from './DashboardStyles';

export const Dot = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />;

type LegendProps = {
  entries: { color: string; label: string }[];
  /**
   * Placed before each entry except the first.
   */
  separator?: string;
  /**
   * Entries get 47% of the width, so two fit on a line with the gap between them.
   */
  inTwoColumns?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const Legend = ({ entries, separator, inTwoColumns, style }: LegendProps) => (
  <View style={[styles.legend, style]}>
    {entries.map(({ color, label }, index) => (
      <View key={index} style={[DashboardStyles.inline, inTwoColumns && styles.half]}>
        {separator && index > 0 && <Text style={DashboardStyles.note}>{separator}</Text>}
        <Dot color={color} />
        <Text style={DashboardStyles.note}>{label}</Text>
      </View>
    ))}
  </View>
);

type SharesProps = {
  /**
   * The percentage is used twice: as given in the label, and as the segment's width, where a
   * negative one counts as 0. So -5 is still written out but takes no room.
   */
  shares: { color: string; value: number | string; percent: number }[];
  separator?: string;
  inTwoColumns?: boolean;
  /**
   * Reverses only the drawn order, through the column direction; the legend stays first in the
   * tree.
   */
  isBarFirst?: boolean;
};

/** Parts of a whole, in figures and as one bar. What they leave of it stays grey; what goes beyond is cut off. */
export const Shares = ({ shares, isBarFirst, ...legend }: SharesProps) => (
  <View style={[styles.shares, isBarFirst && styles.reversed]}>
    <Legend
      {...legend}
      entries={shares.map(({ color, value, percent }) => ({ color, label: `${value} (${percent}%)` }))}
    />
    <View style={styles.track}>
      {shares.map(({ color, percent }, index) => (
        <View key={index} style={{ width: `${Math.max(0, percent)}%`, backgroundColor: color }} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 2 },
  half: { width: '47%' },
  shares: { gap: 4 },
  reversed: { flexDirection: 'column-reverse' },
  track: { flexDirection: 'row', height: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: '#ECEBE9' },
});
