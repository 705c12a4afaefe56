/*
 * Gives TextButton the look of a wide bar. Without a `color` the background of the style sheet
 * stays, and `style` can override either.
 */
import { StyleSheet } from 'react-native';

import { BrandColors, ColorPalette, deviceWidth, responsiveHeight, responsiveWidth } from '@/constants/tokens';
import { TextButton, type TextButtonProps } from './TextButton';

/** The wide button of forms and sheets. */
export const PrimaryButton = ({ color, style, textStyle, ...button }: TextButtonProps) => (
  <TextButton
    {...button}
    style={[styles.button, !!color && { backgroundColor: color }, style]}
    textStyle={[styles.title, textStyle]}
  />
);

/**
 * The width is worked out once, when the module loads: a device width of 390 gives 360. The row
 * direction puts the loading spinner beside the title, 8 apart.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    width: deviceWidth() - 30,
    minHeight: 44,
    marginTop: 18,
    paddingVertical: responsiveHeight(15),
    paddingHorizontal: 8,
    borderRadius: responsiveWidth(10),
    backgroundColor: BrandColors.qox,
    boxShadow: '0 5px 10px rgba(0, 0, 0, 0.2)',
  },
  title: { flexShrink: 1, fontSize: 17, fontWeight: '500', textAlign: 'center', color: ColorPalette.kavora },
});
