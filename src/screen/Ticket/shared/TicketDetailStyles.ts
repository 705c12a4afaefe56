import { StyleSheet } from 'react-native';

import { ColorPalette, textStyle } from '@/constants/tokens';

/** What the screens of tickets and tasks have in common. */
export const TicketDetailStyles = StyleSheet.create({
  title: textStyle(14, 'medium', 500, ColorPalette.black),
  text: textStyle(14, 'regular', 400, ColorPalette.black),
  link: textStyle(14, 'regular', 400, ColorPalette.linkBlue),
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
});
