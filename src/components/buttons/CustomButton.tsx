/*
 * Dresses TextButton in a gradient, or in a plain `color` when one is given. The small and rounded
 * variants come after `style`, so they override a height or radius set by the caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { COLORS, FONTS, SIZES } from '@/constants/tokens';
import { TextButton, type TextButtonProps } from './TextButton';

/** `color` takes the place of the gradient. */
type Props = TextButtonProps & { textColor?: string; isSmall?: boolean; isRounded?: boolean };

/**
 * Built once and shared by the buttons, as nothing in it depends on props. It fills the button
 * from behind the text, and the button's `overflow: 'hidden'` cuts it to the round corners.
 */
const gradient = (
  <LinearGradient
    colors={[COLORS.primary, '#2ED2A5']}
    start={{ x: 0, y: 0.5 }}
    end={{ x: 1, y: 0.5 }}
    style={StyleSheet.absoluteFill}
  />
);

/** The green button of the courier's screens. */
export const CustomButton = ({
  color,
  textColor = COLORS.white,
  isSmall,
  isRounded,
  style,
  textStyle,
  ...button
}: Props) => (
  <TextButton
    {...button}
    ground={!color && gradient}
    style={[styles.button, { backgroundColor: color }, style, isSmall && styles.small, isRounded && styles.rounded]}
    textStyle={[styles.title, { color: textColor }, textStyle]}
  />
);

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    padding: 8,
    borderRadius: SIZES.radius,
  },
  small: { height: 'auto', minHeight: 44 },
  rounded: { borderRadius: 30 },
  title: { ...FONTS.h6, ...FONTS.fontMedium, textAlign: 'center' },
});
