/*
 * Lays out a coloured bar on PressBase, with an icon and title at the start and a second icon at
 * the far end. The title is also the accessible name. `style` comes after `color`, so a background
 * given there wins.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress' | 'disabled' | 'busy' | 'style'> & {
  title?: string;
  color: string;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
};

/** A bar at the foot of a form. Several in a row share its width. */
export function ButtonRow({ title, color, leftIcon, rightIcon, textStyle: ownTextStyle, style, ...press }: Props) {
  return (
    <PressBase label={title} {...press} style={[styles.bar, { backgroundColor: color }, style]}>
      <View style={styles.start}>
        {leftIcon}
        <Text style={[styles.text, ownTextStyle]}>{title}</Text>
      </View>
      {rightIcon}
    </PressBase>
  );
}

/**
 * `flex: 1` makes bars in a row equally wide. `flexShrink` on both the start and its text lets a
 * long title wrap, where it would otherwise push the right icon out of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginVertical: 5,
    padding: 10,
    borderRadius: 11,
  },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...textStyle(14, 'regular', 400, ColorPalette.black), flexShrink: 1 },
});
