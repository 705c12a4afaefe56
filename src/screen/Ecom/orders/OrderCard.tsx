/*
 * Draws one order in the list, with its status, products, waybill and total. Most of the card
 * opens the details, while the waybill number and the link below it open the parcel search. These
 * targets are siblings, so each press has one meaning, and the areas that open the details share
 * one function.
 */
import { StyleSheet, View } from 'react-native';

import type { ShopOrderRecord } from '@/api/courier/shopOrders';
import { PressBase } from '@/components/buttons/PressBase';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { looks } from '../shared/looks';
import { Link, ProductLine } from '../shared/parts';
import { SHOP_ORDER_STATUS } from './statuses';

/** Its links stand beside what opens the order, not in it: a screen reader would not reach them there. */
export function OrderCard({ order }: { order: ShopOrderRecord }) {
  const { deliverOrder } = order;
  // The whole order goes along, because the detail screen draws what it is given and loads
  // nothing.
  const open = () => navigate('DetailsOrderEcom', { item: order });
  // `deliverOrder` may be missing, but the route is given a string in either case.
  const track = () => navigate('FindBill', { barcodes: deliverOrder ?? '' });

  // The number is shown as "-" when there is none, and then without the look of a link; the
  // separate link for tracking is left out altogether. The total and the payment text lie below
  // the waybill row, outside the first pressable area, and so need their own `open`.
  return (
    <Card style={styles.card}>
      <PressBase style={looks.card} onPress={open}>
        <Text style={looks.title}>{order.orderValue}</Text>
        <View style={looks.tags}>
          <StatusBadge statuses={SHOP_ORDER_STATUS} code={order.orderStatusCode} />
          <Tag
            value={`Ngày mua: ${dayText(order.ngaygiaodich)}`}
            bg={ColorPalette.Neutral_2_3}
            leftTextStyle={styles.chip}
          />
        </View>
        {order.details?.map((line, index) => (
          <ProductLine key={index} {...line} />
        ))}
        <HorizontalSeparator />
      </PressBase>
      <View style={looks.row}>
        <Text style={looks.wide}>Mã vận đơn:</Text>
        <PressBase style={[looks.pressable, styles.waybill]} onPress={track}>
          <Text style={!!deliverOrder && looks.link}>{deliverOrder || '-'}</Text>
        </PressBase>
      </View>
      <PressBase style={[looks.row, looks.pressable]} onPress={open}>
        <Text style={looks.wide}>Tổng tiền:</Text>
        <Text style={looks.bold}>{formatCurrency(order.totalPrice)}</Text>
      </PressBase>
      {!!deliverOrder && <Link title="Tra cứu vận đơn" onPress={track} />}
      {!!order.httt && (
        <PressBase style={looks.pressable} onPress={open}>
          <Text style={[looks.link, styles.payment]}>{order.httt}</Text>
        </PressBase>
      )}
    </Card>
  );
}

/**
 * `minWidth` keeps the waybill field wide enough to press even when it holds only the "-", and
 * `flex-end` keeps its text at the right edge.
 */
const styles = StyleSheet.create({
  card: { gap: 0 },
  chip: { fontSize: 12 },
  waybill: { minWidth: 44, alignItems: 'flex-end' },
  payment: { fontSize: 13, textAlign: 'right' },
});
