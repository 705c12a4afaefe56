import { StyleSheet } from 'react-native';

import { ColorPalette } from '@/constants/tokens';

/** What the shop's screens have in common. */
export const looks = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  wide: { flex: 1 },
  card: { gap: 10 },
  title: { fontSize: 16, fontWeight: '600' },
  bold: { fontWeight: '700' },
  note: { fontSize: 13, color: ColorPalette.Neutral_2_2 },
  link: { fontWeight: '500', color: ColorPalette.linkBlue },
  pressable: { minHeight: 44, justifyContent: 'center' },
  button: { flex: 1, width: 'auto', marginTop: 0, paddingVertical: 12 },
  yellow: { backgroundColor: ColorPalette.kavora },
  onLight: { fontSize: 15, fontWeight: '600', color: ColorPalette.Neutral_2_1 },
  sheet: { gap: 12, padding: 15 },
  middle: { alignSelf: 'center' },
});
