/*
 * Lays out titled figures as cards in a row that scrolls sideways. The figures are shown as they
 * come, so the caller formats them, and each `id` must be unique because it is the key of its
 * card.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { COLORS, deviceWidth, FONTS } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

type Props = { data: { id: string; title: string; balance: number | string }[] };

/** Figures side by side, two to a phone's width. */
export function BalanceWidgets({ data }: Props) {
  const dark = useDarkTheme();
  const text = dark && styles.darkText;

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {data.map(({ id, title, balance }) => (
        <Card key={id} style={styles.card}>
          <Text style={[styles.title, text]}>{title}</Text>
          <Text style={[styles.balance, text]}>{balance}</Text>
        </Card>
      ))}
    </ScrollView>
  );
}

/**
 * The width is worked out once, when the module loads. At 390 points a card is 170 wide, so two
 * cards, the gap and the padding take 370.
 */
const styles = StyleSheet.create({
  cards: { gap: 10, paddingHorizontal: 10, paddingBottom: 4 },
  card: { width: deviceWidth() / 2 - 25 },
  title: { ...FONTS.font, color: COLORS.title },
  balance: FONTS.h6,
  darkText: { color: COLORS.white },
});
