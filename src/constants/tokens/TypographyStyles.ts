import { StyleSheet } from 'react-native';

import { layoutHelpers, sized, text, widths } from './layoutHelpers';

/** Texts and layout of the warehouse screens. */
export const TypographyStyles = StyleSheet.create({
  text_1_1_1_1: text('600', 17, 'primary_1_1'),
  text_1_1_1_2: text('600', 18, 'neutral_1_1'),
  text_2_1_1_2: text('400', 13, 'neutral_1_1'),
  text_2_1_1_3: text('600', 13, 'neutral_1_1'),
  text_2_1_2_1: text('500', 15, 'neutral_1_2'),
  text_2_1_3_1: text('400', 15, 'neutral_1_3'),
  text_2_2_1_1: text('600', 17, 'neutral_2_1'),
  text_2_2_1_2: text('700', 24, 'neutral_2_1'),
  text_2_2_1_3: text('400', 13, 'neutral_2_1'),
  text_2_2_1_4: text('700', 17, 'neutral_2_1'),
  text_2_2_1_5: text('600', 15, 'neutral_2_1'),
  text_2_2_1_6: text('500', 17, 'neutral_2_1'),
  text_2_2_1_7: text('700', 14, 'neutral_2_1'),
  text_2_2_1_8: text('400', 14, 'neutral_2_1'),
  text_2_2_2_1: text('600', 13, 'neutral_2_2'),
  text_3_2_2_1: text('600', 17, 'accent_2_2'),
  text_3_4_2_1: text('600', 17, 'accent_4_2'),
  text_3_4_1_2: text('500', 17, 'accent_4_2'),
  textWhite_1: text('600', 17, 'white'),
  textCustom_2_1: text('600', 17, 'custom2_s'),
  textCustom_2_2: text('600', 15, 'custom2_s'),
  text_placeHolder_1: text('600', 13, 'placeholder'),
  text_placeHolder_2: text('300', 15, 'placeholder'),
  textVersion: text('bold', 12, 'blackDeep'),

  ...layoutHelpers,
  alignItemCenter: { alignItems: 'center' },
  ...sized('mV', 'marginVertical', [5, 10]),
  ...sized('mt', 'marginTop', [16, 30, 40]),
  ...sized('ml', 'marginLeft', [7]),
  ...sized('mr', 'marginRight', [0, 5, 7, 10, 16, 20]),
  ...sized('pr', 'paddingRight', [5]),
  ...sized('pl', 'paddingLeft', [5]),
  ...widths([11, 12, 30, 38, 68, 96]),
});
