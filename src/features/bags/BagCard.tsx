/*
 * Draws one bag as a pressable card, for lists whose records differ in type. The caller passes
 * code and status as finished strings, so the card needs no field names of the record; the
 * remaining rows are descriptions that `InfoRows` applies to the bag.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';

/**
 * The type parameter ties `rows` to `bag`: descriptions made for another record type do not
 * compile.
 */
type Props<Bag> = {
  bag: Bag;
  code: string;
  status: string;
  rows: InfoRow<Bag>[];
  hasChip: boolean;
  onPress: () => void;
};

/** A bag of a list: its code and status as a heading with a chip, or as rows like the others. */
export function BagCard<Bag>({ bag, code, status, rows, hasChip, onPress }: Props<Bag>) {
  return (
    <Card onPress={onPress}>
      {hasChip ? (
        <View style={styles.head}>
          <Text style={styles.code}>{code}</Text>
          <Tag value={status} bg={ColorPalette.primaryBackground} leftTextStyle={styles.status} />
        </View>
      ) : (
        <>
          <RowContent leftValue={`${localize('matuikien')}:`} rightValue={code} rightTextStyle={styles.code} />
          <RowContent leftValue={`${localize('trangthai')}:`} rightValue={status} />
        </>
      )}
      <InfoRows item={bag} rows={rows} />
    </Card>
  );
}

/**
 * `flexShrink` lets a long code give way, leaving room for the chip beside it. The code's size of
 * 15 follows the screen through `textStyle`, while the status stays at 12.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  code: { ...textStyle(15, 'semibold', 700, ColorPalette.black), flexShrink: 1 },
  status: { fontSize: 12, color: ColorPalette.primary2 },
});
