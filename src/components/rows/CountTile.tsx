/*
 * Shows one count as a card: an optional icon and a title on top, the figure large below. The tile
 * takes an equal share of a row with others like it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, responsiveFont } from '@/constants/tokens';
import { Card } from './Card';

type Props = {
  title: string;
  /**
   * A 0 is printed like any other number, while a missing count leaves its line empty.
   */
  count?: number | string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** "Đã giao" over a large 12. */
export function CountTile({ title, count, icon, style }: Props) {
  return (
    <Card style={[styles.tile, style]}>
      <View style={styles.head}>
        {icon}
        <Text style={styles.title}>{title}</Text>
      </View>
      <Text style={styles.count}>{count}</Text>
    </Card>
  );
}

/**
 * When a taller neighbour stretches the tile, the spare height goes between title and count.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, justifyContent: 'space-between', gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 13, color: ColorPalette.secondaryText },
  count: { fontSize: responsiveFont(22), fontWeight: '700', color: ColorPalette.black },
});
