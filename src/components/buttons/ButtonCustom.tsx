/*
 * Turns a look, a size and an accent colour into styles for TextButton, which draws the title and
 * hands the press to PressBase. Styles are laid from general to special: base, size, look,
 * disabled, then the caller's own, which wins.
 */
import { StyleSheet } from 'react-native';

import { ColorPalette, responsiveHeight, textStyle as face } from '@/constants/tokens';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';
import { TextButton, type TextButtonProps } from './TextButton';

type Props = TextButtonProps & {
  /**
   * Taken from what `looks` returns, so a look added there is at once a valid `type`.
   */
  type?: keyof ReturnType<typeof looks>;
  size?: 'small' | 'medium' | 'large';
};

const { white, neutral, grayBackground, primaryBackground, primary } = ColorPalette;

/**
 * `ghost` ignores the accent. A look without a border also goes without the shadow, since both
 * hang on `border`.
 */
const looks = (accent: string) => ({
  primary: { fill: accent, border: accent, text: white },
  secondary: { fill: white, border: accent, text: accent },
  ghost: { fill: white, border: neutral, text: neutral },
  textAction: { fill: ColorPalette.whiteOpacityx00, border: undefined, text: accent },
  others: { fill: primaryBackground, border: undefined, text: accent },
});

/** The button beside the main one, in several looks. */
export function ButtonCustom({
  type = 'primary',
  size = 'medium',
  color = primary,
  style,
  textStyle,
  ...button
}: Props) {
  const look = looks(color)[type];
  // Read here but left in `button`, because PressBase needs it too, to stop the press.
  const { disabled } = button;

  return (
    <TextButton
      wait={100}
      {...button}
      style={[
        styles.button,
        styles[size],
        { backgroundColor: look.fill },
        !!look.border && [GlobalStyles.shadow, { borderWidth: 1, borderColor: look.border }],
        disabled && styles.disabled,
        style,
      ]}
      textStyle={[styles.text, { color: disabled ? white : look.text }, textStyle]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    minWidth: 44,
    minHeight: 44,
    borderRadius: responsiveHeight(8),
  },
  small: { padding: 6 },
  medium: { paddingVertical: 8, paddingHorizontal: 12 },
  large: { padding: 12 },
  disabled: { backgroundColor: grayBackground, borderColor: grayBackground },
  text: { ...face(17, 'semibold', 600), textAlign: 'center' },
});
