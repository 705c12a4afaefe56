/*
 * Draws a label and its value side by side, with an optional icon before them. The store's theme
 * flag picks the dark background and the dark value colour, while the label keeps one colour in
 * both themes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, FONTS, responsiveWidth, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

type Props = {
  /** The label; the row adds the colon. */
  title?: string;
  /**
   * Drawn inside a Text of at most two lines, so longer text is cut. Without a value the label and
   * its colon still show.
   */
  value?: ReactNode;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  stylevalue?: StyleProp<TextStyle>;
};

/** A fact on one line: "Km: 12". */
export function LabelValueRow({ title, value, icon, style, stylevalue }: Props) {
  const dark = useDarkTheme();

  // The caller's `style` and `stylevalue` come last in their arrays, so they win over the theme's
  // colours.
  return (
    <View style={[styles.row, dark && styles.darkRow, style]}>
      {icon}
      <Text numberOfLines={2} style={[styles.label, icon != null && styles.afterIcon]}>
        {title}:
      </Text>
      <Text numberOfLines={2} style={[styles.value, dark && styles.darkValue, stylevalue]}>
        {value}
      </Text>
    </View>
  );
}

/**
 * The label never shrinks but stops at 60% of the row; the value shrinks into what is left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: ColorPalette.white },
  darkRow: { backgroundColor: ColorPalette.darkmode },
  label: { flexShrink: 0, maxWidth: '60%', ...textStyle(14, 'regular', 400, ColorPalette.border), ...FONTS.font },
  afterIcon: { marginLeft: responsiveWidth(5) },
  value: {
    flexShrink: 1,
    marginLeft: responsiveWidth(5),
    ...textStyle(14, 'regular', 500, ColorPalette.black),
    ...FONTS.fontMedium,
  },
  darkValue: { color: ColorPalette.white },
});
