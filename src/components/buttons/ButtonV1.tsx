/*
 * Gives TextButton a fixed look. The order of the two style lists differs: `style` comes first and
 * yields to the look, while `textStyle` comes last and overrides the title's font and colour.
 */
import { StyleSheet } from 'react-native';

import { COLORS, FONTS, SIZES } from '@/constants/tokens';
import { TextButton, type TextButtonProps } from './TextButton';

/** A solid button. Its own look wins over `style`. */
export const ButtonV1 = ({ color = COLORS.primary, style, textStyle, ...button }: TextButtonProps) => (
  <TextButton
    {...button}
    style={[style, styles.button, { backgroundColor: color }]}
    textStyle={[styles.title, textStyle]}
  />
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', paddingHorizontal: 18, paddingVertical: 12, borderRadius: SIZES.radius },
  title: { ...FONTS.h6, color: COLORS.white },
});
