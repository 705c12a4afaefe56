import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';
import type { Amount } from '@/utils/numbers';

export type Figure = [label: string, value: Amount | null | undefined];

/** Facts of a bill or of its packages, two in a row; a long one has a row of its own. */
export function Figures({ figures }: { figures: Figure[] }) {
  const isDark = useDarkTheme();
  return (
    <View style={styles.rows}>
      {figures.map(([label, value]) => (
        <Text key={label} style={styles.figure}>
          {label}: <Text style={[styles.value, isDark && styles.darkValue]}>{value ?? '-'}</Text>
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  figure: { ...textStyle(14, 'regular', 400, ColorPalette.border), flexGrow: 1, minWidth: '50%', paddingRight: 8 },
  value: textStyle(14, 'regular', 500, ColorPalette.black),
  darkValue: { color: ColorPalette.white },
});
