/*
 * Gives the detail screens their titled cards and a strip of smaller cards to scroll sideways
 * within one. `CardStrip` scrolls only when there are at least two items.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

/** One card of a detail screen, under its title. */
export function Block({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card>
      <BlockTitle>{title}</BlockTitle>
      {children}
    </Card>
  );
}

/**
 * The hook stands on the left of `&&`, so it runs on each render. Behind a condition it would
 * break the rules of hooks.
 */
export const BlockTitle = ({ children }: { children: ReactNode }) => (
  <Text role="heading" style={[styles.title, useDarkTheme() && styles.darkTitle]}>
    {children}
  </Text>
);

type StripProps<Item> = { items?: Item[]; renderItem: (item: Item) => ReactNode };

/** Cards side by side in a block. The edge of the next one shows that there are more. */
export function CardStrip<Item>({ items = [], renderItem }: StripProps<Item>) {
  // With more than one item a card is narrower than the screen: on a width of 390 it gets 306. A
  // single card fills the block.
  const width = items.length > 1 ? deviceWidth() - 84 : '100%';
  const cards = items.map((item, index) => (
    <View key={index} style={[styles.card, { width }]}>
      {renderItem(item)}
    </View>
  ));

  // No items give an empty array, which draws nothing, and one item gives its card without a
  // scroll view. In the strip, "handled" lets a button in a card take a tap while the keyboard is
  // open.
  if (items.length < 2) return cards;
  return (
    <ScrollView horizontal tabIndex={0} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
      {cards}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 4, ...textStyle(15, 'semibold', 600, ColorPalette.black) },
  darkTitle: { color: ColorPalette.white },
  strip: { alignItems: 'flex-start', gap: 8, paddingBottom: 4 },
  card: {
    gap: 4,
    padding: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: ColorPalette.borderNew,
    backgroundColor: ColorPalette.modalGreyBackground,
  },
});
