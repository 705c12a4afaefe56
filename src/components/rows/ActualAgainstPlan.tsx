/*
 * Sets an actual figure against its plan on two labelled lines and, when a rate is given, puts a
 * progress bar with its percentage beside them. The figures are text from the caller, and the rate
 * is passed in as well, not worked out from them.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { ProgressBar } from './ProgressBar';

type Props = {
  title?: string;
  /**
   * Printed as it comes, so grouped digits and a unit must already be in it.
   */
  actual: string;
  plan: string;
  /** Per cent of the plan: the bar is full at 100. Without it there is no bar. */
  rate?: number;
  /**
   * Stands above the bar and is also the label handed to it.
   */
  rateLabel?: string;
  colour?: string;
};

export function ActualAgainstPlan({
  title,
  actual,
  plan,
  rate,
  rateLabel = 'Tỷ lệ',
  colour = ColorPalette.primary,
}: Props) {
  // A rate of 0 still draws an empty bar, since the test is for undefined. With a rate the figures
  // get two parts of the width to the bar's one.
  return (
    <View style={styles.box}>
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.columns}>
        <View style={styles.figures}>
          <Figure label="Thực hiện:" value={actual} />
          <Figure label="Kế hoạch:" value={plan} />
        </View>
        {rate !== undefined && (
          <View style={styles.rate}>
            <Text style={styles.rateLabel}>{rateLabel}</Text>
            <View style={styles.progress}>
              <View style={styles.bar}>
                <ProgressBar done={rate} total={100} label={rateLabel} colour={colour} />
              </View>
              <Text style={[styles.value, { color: colour }]}>{rate}%</Text>
            </View>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * A value too long to stand beside its label wraps below it.
 */
function Figure({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4 },
  title: { fontSize: 15, fontWeight: '600', color: ColorPalette.black },
  columns: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  figures: { flex: 2, gap: 2 },
  rate: { flex: 1, gap: 2 },
  rateLabel: { fontSize: 12, color: ColorPalette.secondaryText },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bar: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap', columnGap: 8 },
  label: { fontSize: 13, color: ColorPalette.secondaryText },
  value: { fontSize: 14, fontWeight: '600', color: ColorPalette.black },
});
