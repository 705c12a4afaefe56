import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, FONTS, responsiveWidth } from '@/constants/tokens';
import { useDarkTheme } from '@/store';
import { Card } from './Card';

type Props = {
  title?: string;
  /** Stands at the other end of the title's line. */
  right?: ReactNode;
  background?: string;
  /** Tiles, three to a row. */
  children: ReactNode;
};

/** One group of features of a home page. */
export function TileBox({ title, right, background, children }: Props) {
  const dark = useDarkTheme();

  return (
    <Card style={[styles.box, !dark && !!background && { backgroundColor: background }]}>
      {title && (
        <View style={styles.head}>
          <Text role="heading" style={[styles.title, dark && styles.darkTitle]}>
            {title}
          </Text>
          {right}
        </View>
      )}
      <View style={styles.tiles}>{children}</View>
    </Card>
  );
}

const styles = StyleSheet.create({
  // Leaves three tiles and their gaps just enough room.
  box: {
    marginHorizontal: 10,
    paddingHorizontal: responsiveWidth(5),
    paddingVertical: 4,
    borderRadius: 13,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 6,
  },
  title: { ...FONTS.h6, flexShrink: 1, color: ColorPalette.black },
  darkTitle: { color: ColorPalette.white },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
});
