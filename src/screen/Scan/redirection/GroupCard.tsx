/*
 * Draws the orders of one phone group on a card, with the phone number on a band at the top and
 * each order as a checkbox. The selection belongs to the caller: the card asks it whether an order
 * is selected and tells it which one was pressed. Several cards can so share one selection.
 */
import { StyleSheet } from 'react-native';

import type { RedirectableOrder } from '@/api/courier/redirections';
import { PressBase } from '@/components/buttons/PressBase';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { BrandColors } from '@/constants/tokens';
import { dateFormatDMY_hms24h, dayText } from '@/utils/dateTexts';
import { ScanText } from '../shared/ScanText';
import type { SenderPhoneGroup } from './orderGroups';

/**
 * Each value is worked out from the order being drawn, so one constant list serves all cards.
 */
const rows: InfoRow<RedirectableOrder>[] = [
  { label: 'Mã:', value: (order) => order.doCode },
  { label: 'Thời gian:', value: (order) => dayText(order.sendDate, dateFormatDMY_hms24h) },
  { label: 'Địa chỉ gửi:', value: (order) => order.senderAddress },
];

type Props = {
  group: SenderPhoneGroup;
  /**
   * A card gets no more of the selection than this: it can switch single orders but not clear the
   * rest.
   */
  selection: { isSelected: (order: RedirectableOrder) => boolean; toggle: (order: RedirectableOrder) => void };
};

/**
 * A group without a phone number has null here and gets a text in its place.
 */
export function GroupCard({ group, selection: { isSelected, toggle } }: Props) {
  return (
    <Card style={styles.card}>
      <ScanText look="heading" style={styles.band}>
        {group.numberPhone ?? 'Không có số'}
      </ScanText>
      {group.data.map((order) => (
        <PressBase
          key={order.doCode}
          role="checkbox"
          checked={isSelected(order)}
          style={[styles.order, isSelected(order) && styles.selected]}
          onPress={() => toggle(order)}
        >
          <InfoRows item={order} rows={rows} />
        </PressBase>
      ))}
    </Card>
  );
}

/**
 * The card has no padding at the top and sides, so the band reaches its edges, and the orders
 * bring their own margin. The border of an order has the same width in both states, so selecting
 * it does not shift the layout.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 0, paddingBottom: 8, overflow: 'hidden' },
  band: { padding: 10, backgroundColor: BrandColors.neutral_2_4 },
  order: { marginHorizontal: 8, padding: 8, borderWidth: 1, borderRadius: 8, borderColor: BrandColors.neutral_2_3 },
  selected: { borderColor: BrandColors.custom3_s, backgroundColor: BrandColors.custom3_s },
});
