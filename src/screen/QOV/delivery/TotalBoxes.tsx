/*
 * Shows three sums side by side in boxes of equal width, the grand total on a dark ground. It adds
 * nothing up itself: the props are typed as the result of `totalsOf`, so a renamed sum there fails
 * to compile here.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, COLORS, FONTS } from '@/constants/tokens';
import { numberWithDot } from '@/utils/numbers';
import type { totalsOf } from './manyBills';

/** What is to be collected for all bills. */
export function TotalBoxes({ zephra, cod, all }: ReturnType<typeof totalsOf>) {
  // The labels are also the React keys, so no two may be alike. Where `isDark` is absent, the
  // style arrays get a falsy entry, which React Native ignores.
  const boxes = [
    { label: 'Tổng Zephra', amount: zephra },
    { label: 'COD+phí COD', amount: cod },
    { label: 'Tổng cộng', amount: all, isDark: true },
  ];
  return (
    <View style={styles.row}>
      {boxes.map(({ label, amount, isDark }) => (
        <View key={label} style={[styles.box, isDark && styles.dark]}>
          <Text style={[styles.label, isDark && styles.light]}>{label}</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.amount, isDark && styles.light]}>
            {numberWithDot(amount)}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 15, paddingVertical: 6 },
  box: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 2,
    borderRadius: 8,
    backgroundColor: ColorPalette.white,
  },
  dark: { backgroundColor: COLORS.dark },
  label: { ...FONTS.fontXs, color: ColorPalette.secondaryText },
  amount: { ...FONTS.h6, fontSize: 14 }, // tens of millions fit a narrow phone
  light: { color: COLORS.white },
});
