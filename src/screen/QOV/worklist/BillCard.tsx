/*
 * Draws one bill as a pressable surface with its content laid over it as a sibling. Presses on
 * plain content fall through to the surface and open the bill, while the marks and the copy button
 * handle their own. The card keeps no state: lateness and selection are given to it, and it
 * reports presses through two callbacks.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { InfoRows } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { copyText } from '@/platform/clipboard';
import { localize } from '@/utils/localize';
import { BillMarks } from './BillMarks';
import { worklistRows } from './billRows';
import { DeliveryListStyles as common } from './DeliveryListStyles';
import { addressOf } from './worklist';

type Props = {
  bill: DeliveryWorkItem;
  isLate: boolean;
  isSelected: boolean;
  /**
   * Both callbacks receive the whole bill, so the list can hand the same two functions to each
   * row.
   */
  onOpen: (bill: DeliveryWorkItem) => void;
  onIssues: (bill: DeliveryWorkItem) => void;
};

/** A bill of the worklist. Its buttons lie above the surface that opens it, so that each can be reached by itself. */
export const BillCard = memo(function BillCard({ bill, isLate, isSelected, onOpen, onIssues }: Props) {
  // The default covers an undefined number only. The label, the visible code and the copied text
  // all use this one value.
  const { sobill = '' } = bill;

  // The surface has to come first, because later siblings are drawn on top and get the press
  // first. Each container between the content and a button needs 'box-none'; one without it would
  // catch presses meant for the surface. The facts hold nothing to press and use 'none', which
  // lets presses through their texts as well.
  return (
    <View>
      <PressBase
        label={`Vận đơn ${sobill}`}
        style={[StyleSheet.absoluteFill, styles.card, isLate && styles.late, isSelected && styles.selected]}
        onPress={() => onOpen(bill)}
      />
      <View style={styles.content}>
        <View style={[common.row, styles.passes]}>
          <Text style={common.label}>Số vận đơn:</Text>
          <View style={[common.value, styles.passes]}>
            <BillMarks bill={bill} onIssues={() => onIssues(bill)} />
            <Text style={common.code}>{sobill}</Text>
          </View>
          <IconPress
            label="Sao chép"
            style={[common.inRow, styles.copy]}
            onPress={() => copyText(sobill, `Đã sao chép ${sobill}`)}
          >
            <Feather name="copy" size={16} color={ColorPalette.secondaryText} />
          </IconPress>
        </View>
        <View style={styles.facts}>
          <InfoRows item={bill} rows={worklistRows(isLate)} missing="" />
          <Text style={common.label}>{localize('diachi')}:</Text>
          <Text>{addressOf(bill)}</Text>
        </View>
      </View>
    </View>
  );
});

/**
 * The order in which the card applies these matters, as later styles win. A bill that is both late
 * and selected takes the background of `selected` but keeps the border of `late`, since `selected`
 * sets no border.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, borderColor: ColorPalette.white, backgroundColor: ColorPalette.white },
  late: { borderColor: ColorPalette.badSoft, backgroundColor: '#FFF9F9' },
  selected: { backgroundColor: ColorPalette.Accent_3_4 },
  /** Presses go through to the surface beneath, except on buttons. */
  content: { gap: 4, padding: 12, pointerEvents: 'box-none' },
  passes: { pointerEvents: 'box-none' },
  facts: { gap: 4, pointerEvents: 'none' },
  copy: { marginHorizontal: -12 },
});
