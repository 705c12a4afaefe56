import type { ReactNode } from 'react';
import { Platform, StyleSheet, type TextStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth, FONTS, responsiveHeight, responsiveWidth } from '@/constants/tokens';

type Props = {
  title?: string;
  picture: ReactNode;
  background?: string;
  titleColour?: string;
  onPress: () => void;
};

/** A feature of a menu, three to a row: a picture over a short title. */
export function TileBase({ title, picture, background = ColorPalette.white, titleColour, onPress }: Props) {
  return (
    <PressBase label={title} style={[styles.tile, { backgroundColor: background }]} onPress={onPress}>
      {picture}
      <Text
        numberOfLines={3} // the third is for enlarged text
        textBreakStrategy="balanced"
        style={[styles.title, titleColour ? { color: titleColour } : undefined]}
      >
        {title}
      </Text>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  // Two lines of large text make it higher.
  tile: {
    width: deviceWidth() / 3 - responsiveWidth(14),
    minHeight: responsiveHeight(100),
    marginLeft: responsiveWidth(2),
    borderRadius: responsiveHeight(5),
    alignItems: 'center',
    paddingVertical: responsiveWidth(8),
  },
  title: {
    ...FONTS.font,
    ...(Platform.OS === 'web' && ({ textWrap: 'balance' } as TextStyle)),
    paddingTop: responsiveWidth(5),
    paddingHorizontal: 4,
    textAlign: 'center',
    color: ColorPalette.black,
  },
});
