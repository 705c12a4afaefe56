/*
 * Shared layout and text styles for the dashboard screens, so a change here shows on several of
 * them at once.
 */
import { StyleSheet } from 'react-native';

import { ColorPalette } from '@/constants/tokens';

export const navy = ColorPalette.Neutral_2_1;

/**
 * The text styles may shrink, so a long name in a row wraps instead of pushing its neighbour out.
 */
export const DashboardStyles = StyleSheet.create({
  page: { gap: 12, padding: 12 },
  boxcontent: { gap: 8, borderRadius: 13 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  inline: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  col: { flex: 1 },
  heading: { flexShrink: 1, fontSize: 16, fontWeight: '700', color: navy },
  title: { flexShrink: 1, fontSize: 15, fontWeight: '500', color: ColorPalette.black },
  subtitle: { flexShrink: 1, fontSize: 14, color: ColorPalette.secondaryText },
  note: { flexShrink: 1, fontSize: 12, color: ColorPalette.secondaryText },
  strong: { fontWeight: '700', color: ColorPalette.black },
});
