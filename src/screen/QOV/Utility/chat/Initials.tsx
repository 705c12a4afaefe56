/*
 * Draws a disc with the short text that sortName makes of a name, hidden from screen readers. The
 * lettering is a third of the disc: 44 gives about 14.7.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { sortName } from '@/utils/texts';

/** Stands for a person's picture. */
export const Initials = ({ name, size = 44 }: { name?: string; size?: number }) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size }]}>
    <Text style={textStyle(size / 3, 'semibold', 600, ColorPalette.qox)}>{sortName(name)}</Text>
  </View>
);

/**
 * A radius of 99 keeps the disc round up to a size of 198.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 99, backgroundColor: ColorPalette.Accent_5_4 },
});
