/*
 * Keeps the look that statement cards and their sheets have in common, so a change here reaches
 * them all.
 */
import { StyleSheet } from 'react-native';

import { ColorPalette, textStyle } from '@/constants/tokens';

/**
 * Items in ends wrap onto a new line when they don't fit, and flexShrink lets a long title narrow
 * inside a row.
 */
export const StatementScreenStyles = StyleSheet.create({
  body: { gap: 4 },
  ends: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  title: { ...textStyle(15, 'semibold', 700, ColorPalette.black), flexShrink: 1 },
  label: textStyle(14, 'regular', 400, ColorPalette.secondaryText),
  value: textStyle(14, 'medium', 500, ColorPalette.black),
  note: { color: ColorPalette.red },
  divider: { height: 2, marginVertical: 4, backgroundColor: ColorPalette.kavora },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 6 },
  sheet: { gap: 12, paddingTop: 12, paddingHorizontal: 16, paddingBottom: 24 },
});
