import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { ProgressBar } from './ProgressBar';

type Props = {
  title?: string;
  actual: string;
  plan: string;
  /** In percent. The bar is full at 100. */
  rate: number;
  colour?: string;
};

export function ActualAgainstPlan({ title, actual, plan, rate, colour = ColorPalette.primary }: Props) {
  return (
    <View style={styles.box}>
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.columns}>
        <View style={styles.figures}>
          <Figure label="Thực hiện:" value={actual} />
          <Figure label="Kế hoạch:" value={plan} />
        </View>
        <View style={styles.rate}>
          <View style={styles.line}>
            <Text style={styles.label}>Tỷ lệ</Text>
            <Text style={[styles.value, { color: colour }]}>{rate}%</Text>
          </View>
          <ProgressBar done={rate} total={100} label="Tỷ lệ" colour={colour} />
        </View>
      </View>
    </View>
  );
}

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
  columns: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  figures: { flex: 2, gap: 2 },
  rate: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap', columnGap: 8 },
  label: { fontSize: 13, color: ColorPalette.secondaryText },
  value: { fontSize: 14, fontWeight: '600', color: ColorPalette.black },
});
