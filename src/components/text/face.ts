import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { face } from '@/platform/fonts';

/** The faces that styles name stand for a weight too: a text in "Poppins-SemiBold" is never lighter than that. */
const weights: Record<string, TextStyle['fontWeight']> = {
  'Poppins-Medium': '500',
  'Poppins-SemiBold': '600',
  'Roboto-Medium': '500',
  'Roboto-Bold': '700',
  'SFProText-Medium': '500',
  'SFProText-Semibold': '600',
};

/** What draws a text of this style in the one face that has all Vietnamese letters. */
export function drawnFace(style: StyleProp<TextStyle>): TextStyle {
  const { fontFamily = '', fontWeight, flex, minWidth } = StyleSheet.flatten(style) ?? {};
  const least = weights[fontFamily];
  const isHeavier = fontWeight === 'bold' || Number(fontWeight) > Number(least);
  return {
    fontFamily: face,
    ...(least && !isHeavier && { fontWeight: least }),
    // In a browser, a word longer than the room that is left would run out of its card.
    ...(flex && minWidth === undefined && { minWidth: 0 }),
  };
}
