import { Dimensions, Platform, type TextStyle } from 'react-native';

import { ColorPalette } from './ColorPalette';
import { FontFamilies } from './FontFamilies';

/** Screens are drawn for this frame and scaled to the phone. */
const design = { width: 375, height: 812 };

const widestPhone = 430;

/** In a browser the app stands in a frame as wide as a phone. */
export const frameWidth = (width: number) => (Platform.OS === 'web' ? Math.min(width, widestPhone) : width);

const { width, height } = Dimensions.get('window');

export const deviceWidth = () => frameWidth(width);
export const deviceHeight = () => height;
export const isIOS = () => Platform.OS === 'ios';

/** On a tablet the growing ends with the widest phone: line heights and icons do not grow. */
export const responsiveWidth = (value = 0) => (Math.min(width, widestPhone) * value) / design.width;
export const responsiveHeight = (value = 0) => (height * value) / design.height;
/** Text follows the width of the screen. */
export const responsiveFont = responsiveWidth;

export const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 };

export const shadow = {
  shadowColor: '#000',
  shadowRadius: 5,
  elevation: 5,
  shadowOpacity: 0.1,
  shadowOffset: { width: 0, height: 3 },
};

const textColours = {
  ...ColorPalette,
  primary: ColorPalette.primaryText,
  secondary: ColorPalette.secondaryText,
};

export type TextColour =
  keyof typeof textColours | `#${string}` | `rgb${string}` | 'red' | 'green' | 'gray' | 'transparent';

/** The colour is a key of ColorPalette or a colour itself; "primary" and "secondary" are those of texts. */
export function textStyle(
  size?: number,
  weightName?: keyof typeof FontFamilies,
  weight?: TextStyle['fontWeight'],
  colour?: TextColour,
): TextStyle {
  return {
    fontSize: responsiveFont(size),
    fontFamily: FontFamilies[weightName ?? 'regular'],
    fontWeight: weight === undefined ? undefined : (String(weight) as TextStyle['fontWeight']),
    color: colour
      ? ((textColours[colour as keyof typeof textColours] as string | undefined) ?? colour)
      : ColorPalette.blackText,
  };
}

/** "#FF8000" at 0.5 becomes "rgba(255, 128, 0, 0.5)". */
export function applyOpacity(colour: string, alpha: number) {
  const [red, green, blue] = [1, 3, 5].map((start) => parseInt(colour.slice(start, start + 2), 16));
  return `rgba(${red}, ${green}, ${blue}, ${alpha})` as const;
}
