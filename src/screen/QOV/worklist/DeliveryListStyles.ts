import { StyleSheet } from 'react-native';

import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';

/** What the worklist and the bills of one receiver have in common. */
export const DeliveryListStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: textStyle(14, 'regular', 400, ColorPalette.Neutral_2_3),
  /** What follows a label, up to the right edge. */
  value: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  code: { fontSize: 15, fontWeight: '700', color: ColorPalette.black },
  link: { color: BrandColors.link },
  yes: { color: ColorPalette.success },
  no: { color: ColorPalette.warning },
  /** As high as a thumb needs, in a row that is lower. */
  inRow: { marginVertical: -12 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 3, height: 22, paddingHorizontal: 8, borderRadius: 11 },
  pillText: { fontSize: 12, fontWeight: '700', color: ColorPalette.white },
  partial: { backgroundColor: ColorPalette.Accent_1_2 },
  issues: { backgroundColor: ColorPalette.red },
});
