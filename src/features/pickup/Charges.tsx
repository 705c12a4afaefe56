/*
 * Lists the costs of a priced pickup, from total postage to the amount the courier collects. The
 * caller passes the order, the quote, the other fee and the sum to collect; nothing is added up
 * here, only formatted. The postage row opens a popover that splits the total into its parts,
 * using a second set of rows over the same quote.
 */
import { StyleSheet, View } from 'react-native';

import type { PriceQuote } from '@/api/courier/prices';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { amountRow } from '@/features/pricing/ResultSheet';
import { formatCurrency } from '@/utils/numbers';
import type { PickupOrder } from './draft';

/**
 * `toCollect` arrives ready-made, so the caller has to keep it in step with the quote, the
 * discount and `otherFee`.
 */
type Charged = { order: Partial<PickupOrder>; quote: PriceQuote; otherFee: string; toCollect: number };

/** What a priced pickup costs, and what the courier takes for it. */
export function Charges(charged: Charged) {
  return <InfoRows item={charged} rows={rows} />;
}

function Postage({ quote }: { quote: PriceQuote }) {
  // Serves as the popover's anchor: the icon and the sum together open the breakdown.
  const total = (
    <>
      <Feather name="alert-circle" size={20} color={ColorPalette.attention} />
      <Text>{formatCurrency(quote.ControlAmt)}</Text>
    </>
  );
  return (
    <View>
      <Popover label="Chi tiết cước" anchor={total} anchorStyle={styles.postage} style={styles.bubble}>
        <InfoRows item={{ quote }} rows={postageRows} />
      </Popover>
    </View>
  );
}

/**
 * These rows are given an item that holds just `quote`, so a row added here cannot read the order
 * or the sum to collect.
 */
const postageRows = [
  amountRow('Cước chính:', 'CtrlPostage'),
  amountRow('Phụ phí vùng xa:', 'SuburbsFee'),
  amountRow('Phụ phí COVID:', 'DeliveryFee'),
  amountRow('Phí bảo hiểm:', 'InsuranceFee'),
  amountRow('Phí kiểm đếm:', 'CountingFee'),
  amountRow('Phí đóng gói:', 'PackingFee'),
];

/**
 * Typed for an item with just an `order`, so it can also be used where no quote exists yet.
 */
export const codRow: InfoRow<Pick<Charged, 'order'>> = {
  label: 'Tiền thu hộ (Vnđ):',
  value: ({ order }) => formatCurrency(order.CODAmt),
};

const rows: InfoRow<Charged>[] = [
  { label: 'Tổng cước (Vnđ):', value: ({ quote }) => <Postage quote={quote} /> },
  codRow,
  amountRow('Phí COD (Vnđ):', 'Cod'),
  { label: 'Phí khác (Vnđ):', value: ({ otherFee }) => formatCurrency(otherFee) },
  { label: 'Mã giảm giá:', value: ({ order }) => order.couponCode, when: ({ order }) => order.couponCode },
  {
    label: 'Tiền khuyến mãi (Vnđ):',
    value: ({ order }) => formatCurrency(order.discountAmt),
    // The amount itself is the condition, so it is falsy for a missing discount as well as for 0.
    when: ({ order }) => order.discountAmt,
  },
  {
    label: 'Tổng tiền (Vnđ):',
    value: ({ toCollect }) => formatCurrency(toCollect),
    style: { ...FONTS.h5, color: ColorPalette.redDiscount },
  },
  {
    label: 'Ngày giao hàng dự kiến:',
    value: ({ quote }) => quote.DateExpected,
    when: ({ quote }) => quote.DateExpected,
  },
];

/**
 * With a height of 44 and a margin of -10 above and below, the postage takes up 44 - 20 = 24 in
 * its line.
 */
const styles = StyleSheet.create({
  // As high as a thumb needs, without moving the line.
  postage: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginVertical: -10 },
  bubble: { width: 260, gap: 4, padding: 12 },
});
