/*
 * Draws one waiting order as labelled rows, and the header of the sender whose orders stand
 * together. WaitingOrder merges the order with the current time into one item, and each entry of
 * rows picks its value from that. Both parts are plain views: time, count and folding come from
 * the caller, and presses go back to it.
 */
import { StyleSheet, View } from 'react-native';

import type { WaitingOrderRecord } from '@/api/courier/pickups';
import { PressBase } from '@/components/buttons/PressBase';
import { ChevronDownIcon } from '@/components/icons/ChevronDownIcon';
import { ChevronRightSmallIcon } from '@/components/icons/ChevronRightSmallIcon';
import { Feather } from '@/components/icons/Feather';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { ChooseButton } from '../shared/ChooseButton';
import { delayColour, delayOf, delayText } from './waitingOrders';

/**
 * now is handed in instead of read here, so the delay is reckoned from the time the caller chose
 * and moves on only when a new one is passed.
 */
type Props = { order: WaitingOrderRecord; now: number };

/**
 * Kept outside the component because the rows depend on nothing but the item they are given.
 */
const rows: InfoRow<WaitingOrderRecord & Pick<Props, 'now'>>[] = [
  { label: `${localize('sodo')}:`, value: (order) => <Code {...order} /> },
  { label: `${localize('ngaytao')}:`, value: ({ SendDate }) => dayText(SendDate, 'DD/MM/YYYY HH:mm') },
  {
    label: 'Thời gian trễ:',
    // Text and colour are both derived from the same SendDate and now, so they can't disagree
    // about how late the order is.
    value: ({ SendDate, now }) => delayText(delayOf(SendDate, now)),
    style: ({ SendDate, now }) => ({ ...FONTS.fontMedium, color: delayColour(delayOf(SendDate, now)) }),
  },
  { label: 'Mã KH:', value: ({ Customer }) => Customer },
  { label: `${localize('cod')}:`, value: ({ CODAmt }) => formatCurrency(CODAmt) },
  {
    label: `${localize('diachi')}:`,
    // The defaults keep a part that is left out from being printed as the word undefined.
    value: ({ SenderAddress = '', SenderWard = '', SenderDistrict = '', SenderProvince = '' }) =>
      `${SenderAddress} ${SenderWard}  ${SenderDistrict}  ${SenderProvince}`,
  },
];

/**
 * Adds now to a copy, since the rows receive a single item and the order record itself has no
 * current time.
 */
export const WaitingOrder = ({ order, now }: Props) => <InfoRows item={{ ...order, now }} rows={rows} />;

/**
 * The warning badge shows the number from IssueTransfer and appears only above 0; a missing value
 * counts as 0. Comparing with > 0 also matters for drawing: a bare 0 before && would be rendered
 * as text outside a Text, which React Native refuses.
 */
function Code({ DOCode, IssueTransfer = 0 }: WaitingOrderRecord) {
  return (
    <View style={styles.row}>
      {IssueTransfer > 0 && (
        <View style={[styles.row, styles.badge]}>
          <Feather name="alert-triangle" size={12} color={ColorPalette.redDiscount} />
          <Text style={styles.issues}>{IssueTransfer}</Text>
        </View>
      )}
      <Text style={FONTS.h6}>{DOCode}</Text>
    </View>
  );
}

type HeaderProps = { user: string; count: number; isFolded: boolean; onFold: () => void; onChoose: () => void };

/** A sender, above their orders. */
export function SenderHeader({ user, count, isFolded, onFold, onChoose }: HeaderProps) {
  // Two separate press areas: the button chooses the sender, and the rest of the header folds the
  // list. expanded is the opposite of isFolded, so it agrees with the chevron, which points right
  // when folded and down when open.
  return (
    <View style={[styles.row, styles.header]}>
      <ChooseButton name={user} onPress={onChoose} />
      <PressBase expanded={!isFolded} style={[styles.row, styles.rest]} onPress={onFold}>
        <View style={styles.rest}>
          <Text style={FONTS.fontMedium}>{user}</Text>
          <Text>Tổng đơn: {count}</Text>
        </View>
        {isFolded ? <ChevronRightSmallIcon /> : <ChevronDownIcon />}
      </PressBase>
    </View>
  );
}

/**
 * rest serves both the press area and the text block inside it. Its flex of 1 fills the free
 * width, which pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { gap: 4, paddingHorizontal: 6, borderWidth: 1, borderRadius: 10, borderColor: ColorPalette.red },
  issues: { fontSize: 12, color: ColorPalette.redDiscount },
  header: {
    padding: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 8,
    borderColor: ColorPalette.kavora,
    backgroundColor: ColorPalette.Accent_3_4,
  },
  rest: { flex: 1, minHeight: 44, justifyContent: 'center' },
});
