/*
 * Shows two figures side by side, the number of bills and a total. The two exported cards differ
 * only in the caption of that total and share one layout, in which both figures are scaled by the
 * same share.
 */
import { StyleSheet, View } from 'react-native';

import { useFirstSecond } from '@/components/motion/useFirstSecond';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { numberWithCommasDot } from '@/utils/numbers';

type Props = { totlabill: number; total: number };

export const StatementSummaryCard = (figures: Props) => <SummaryCard caption={localize('tongtien')} {...figures} />;
export const DocumentSummaryCard = (figures: Props) => <SummaryCard caption={localize('tongsoluongct')} {...figures} />;

/** How many bills a statement has, and what they add up to. */
function SummaryCard({ totlabill, caption, total }: Props & { caption: string }) {
  const share = useFirstSecond(); // a correction shows at once
  // The captions also serve as React keys below, so the two must differ.
  const boxes = [
    { caption: localize('tongsobill'), value: totlabill, fill: ColorPalette.Accent_3_4, color: ColorPalette.black },
    { caption, value: total, fill: ColorPalette.black, color: ColorPalette.kavora },
  ];

  // Rounding follows the scaling, so no fractions show on the way: 7 at a share of 0.5 is 3.5 and
  // shows as 4. A total with a fraction is rounded even at a full share.
  return (
    <View style={styles.card}>
      {boxes.map(({ caption, value, fill, color }) => (
        <View key={caption} style={[styles.box, { backgroundColor: fill }]}>
          <Text style={[styles.caption, { color }]}>{caption}</Text>
          <Text style={[styles.figure, { color }]}>{numberWithCommasDot(Math.round(value * share))}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Digits of equal width keep a figure steady while it changes, and the hidden overflow cuts the
 * boxes to the card's round corners.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', overflow: 'hidden', borderRadius: 8 },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingVertical: 14, paddingHorizontal: 6 },
  caption: { ...textStyle(13, 'regular', 400), textAlign: 'center' },
  figure: { ...textStyle(18, 'semibold', 700), fontVariant: ['tabular-nums'] },
});
