import { StyleSheet } from 'react-native';

import { fetchBillAssignEmp } from '@/api/courier/bookings';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';
import { orderRowsOf } from './orders';

/** The orders that are the courier's, and whose goods are still with their senders. */
export default function BillNotReceiverQOX() {
  const courier = useCourier();
  const { data, retry } = useLoad(fetchBillAssignEmp, courier && [{ emp_value: courier.partnerId }], {
    silent: true,
    asksOnReturn: 'toApp',
  });
  const items = data?.data ?? [];
  // The title may take two lines, so that the number at its end is not cut off.
  const title = (
    <Text role="heading" style={styles.title}>
      {`${localize('danhsachvdchuanhan')} (${figureOf(data, () => items.length)})`}
    </Text>
  );

  return (
    <Screen header={<MyHeader middle={title} />}>
      <PagedList
        list={{ items, isLoading: false, retry }}
        renderItem={(order) => <BillCard code={order.do_code} rows={orderRowsOf(order)} />}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ title: { ...FONTS.h6, fontSize: 14, flex: 1, textAlign: 'center' } });
