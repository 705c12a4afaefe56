/*
 * Shows one shop order in two cards, its facts and its products. The order comes whole with the
 * route and nothing is loaded here, so a status that has changed since the list was loaded does
 * not appear until the list is loaded again. The facts are described by `rows` and drawn by
 * `InfoRows`; the waybill number among them leads on to the search for the parcel.
 */
import { StyleSheet, View } from 'react-native';

import type { ShopOrderRecord } from '@/api/courier/shopOrders';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { looks } from '../shared/looks';
import { Link, ProductLine } from '../shared/parts';
import { SHOP_ORDER_STATUS } from './statuses';

const rows: InfoRow<ShopOrderRecord>[] = [
  { label: 'Mã đơn hàng:', value: (order) => order.orderValue },
  {
    label: 'Trạng thái đơn:',
    value: (order) => <StatusBadge statuses={SHOP_ORDER_STATUS} code={order.orderStatusCode} />,
  },
  { label: 'Ngày mua:', value: (order) => dayText(order.ngaygiaodich) },
  { label: 'Tổng tiền:', value: (order) => formatCurrency(order.totalPrice) },
  { label: 'Hình thức thanh toán:', value: (order) => order.paymentType },
  { label: 'Họ tên người nhận:', value: (order) => order.partnerName },
  { label: 'SĐT người nhận:', value: (order) => order.receiverPhone },
  {
    label: 'Địa chỉ nhận hàng:',
    // The parts are handed over as a list, so joining them and dealing with a missing one is left
    // to `InfoRows`.
    value: (order) => [order.receiverAddress, order.receiverDistrict, order.receiverCity],
  },
  {
    label: 'Mã vận đơn:',
    when: (order) => order.deliverOrder,
    // The number is tested again although `when` asks for it too: TypeScript does not carry that
    // condition over to this function, and the link needs a string.
    value: ({ deliverOrder }) =>
      deliverOrder && (
        <View style={styles.waybill}>
          <Link title={deliverOrder} onPress={() => navigate('FindBill', { barcodes: deliverOrder })} />
        </View>
      ),
  },
];

/** One order, as the list has loaded it. */
export default function DetailsOrderEcom({ route }: ScreenProps<'DetailsOrderEcom'>) {
  const { item } = route.params;
  // The hint about pressing the waybill number depends on the same field as its row, so keep both
  // conditions alike. An order without `details` leaves the second card with its heading only. The
  // index will do as a key, since the lines are neither sorted nor removed here.
  return (
    <FormScreen header={<MyHeader title="Chi tiết đơn hàng" />} background={ColorPalette.background}>
      <Card>
        <Text role="heading" style={looks.title}>
          Thông tin đơn hàng
        </Text>
        <InfoRows item={item} rows={rows} />
        {!!item.deliverOrder && (
          <Text style={styles.hint}>Để tra cứu vận đơn và xem hành trình đơn hàng, Vui lòng bấm vào mã vận đơn</Text>
        )}
      </Card>
      <Card style={looks.card}>
        <Text role="heading" style={looks.title}>
          Thông tin sản phẩm
        </Text>
        {item.details?.map((line, index) => (
          <ProductLine key={index} isBold {...line} />
        ))}
      </Card>
    </FormScreen>
  );
}

/**
 * The negative margin takes 12 off above and below, so a link 44 high would add only 20 to the
 * height of its row.
 */
const styles = StyleSheet.create({
  // The link is as high as a thumb needs; its text stays on the line of its label.
  waybill: { marginVertical: -12 },
  hint: { fontSize: 13, fontWeight: '500', textAlign: 'right', color: ColorPalette.bad },
});
