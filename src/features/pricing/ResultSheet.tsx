/*
 * Shows a finished price in a modal sheet and offers the ways on from it. The caller supplies the
 * rows, which read the priced shipment and its quote; amountRow builds such a row from one amount
 * of the quote. The sheet keeps no state and is visible for as long as it is rendered, so its
 * owner has to stop rendering it when onClose is called.
 */
import { StyleSheet, View } from 'react-native';

import type { PriceQuote } from '@/api/courier/prices';
import { CustomButton } from '@/components/buttons/CustomButton';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { PAY, type Priced } from './shipment';

/** A line of a price that shows one of its amounts. */
export const amountRow = (label: string, name: keyof PriceQuote): InfoRow<{ quote: PriceQuote }> => ({
  label,
  value: ({ quote }) => formatCurrency(quote[name]),
  style: name === 'ControlAmt' && FONTS.h6,
});

type Props = {
  priced: Priced;
  rows: InfoRow<Priced>[];
  /** The colours of "Tính lại". */
  again: { color: string; textColor: string };
  /**
   * Without it the recalculation button stands alone and, with flex 1, fills the row.
   */
  next?: { title: string; open: (priced: Priced) => void };
  onClose: () => void;
};

export function ResultSheet({ priced, rows, again, next, onClose }: Props) {
  // With code '11' the customer's name and a note replace the rows, and row-reverse puts the next
  // step on the left. The quote still travels on inside priced.
  const hidesPrice = priced.shipment.payMethod.value === PAY.later;

  // Closes before it opens the next step. The priced object comes from this render's props, so it
  // is still at hand when onClose clears the owner's copy.
  function goOn() {
    onClose();
    next?.open(priced);
  }

  return (
    <ModalListLocation visible title={localize('ketquatinhgia')} style={styles.sheet} onClose={onClose}>
      {hidesPrice ? (
        <View style={styles.hint}>
          <Text style={FONTS.h6}>{priced.shipment.customerName}</Text>
          <Text>NGTTS sẽ không hiển thị giá</Text>
        </View>
      ) : (
        <InfoRows item={priced} rows={rows} />
      )}
      <View style={[styles.buttons, hidesPrice && styles.reversed]}>
        <CustomButton title={localize('tinhlai')} {...again} style={styles.button} onPress={onClose} />
        {next && (
          <CustomButton
            title={next.title}
            color={ColorPalette.kavora}
            textColor={ColorPalette.black}
            style={styles.button}
            onPress={goOn}
          />
        )}
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  hint: { alignItems: 'center', gap: 4, paddingVertical: 12 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 8 },
  reversed: { flexDirection: 'row-reverse' },
  button: { flex: 1 },
});
