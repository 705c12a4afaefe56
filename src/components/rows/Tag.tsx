/*
 * Draws a short text on a coloured, rounded box, with an optional icon before it. `StatusBadge`
 * builds on it and replaces the corners and the text style through the two style props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, responsiveHeight, textStyle } from '@/constants/tokens';

type Props = {
  value?: string;
  bg?: string;
  /** Stands before the text. */
  icon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
};

/** A coloured label as wide as its text. */
export function Tag({ value, bg, icon, containerStyle, leftTextStyle }: Props) {
  // `bg` comes after `containerStyle`, so it wins over a background colour given there.
  return (
    <View style={[styles.box, containerStyle, { backgroundColor: bg }]}>
      {icon}
      <Text style={[styles.text, leftTextStyle]}>{value}</Text>
    </View>
  );
}

/**
 * The padding belongs to the text and not to the box, so an icon gets none from here.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: responsiveHeight(7) },
  text: { paddingVertical: 3, paddingHorizontal: 10, ...textStyle(14, 'regular', 600, ColorPalette.white) },
});
