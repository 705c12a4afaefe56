/*
 * Lists the bills of one courier for the period and type in the route. The type picks the title,
 * the request and the list that is read from the answer, and a searched code goes to the service
 * as part of the request. Pressing a bill opens it in the search screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getBillDReceiverDelivery } from '@/api/courier/productivity';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { BillList } from '@/features/productivity/BillList';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';

/** The bills that a courier has picked up, or delivered, in a period. The service does the searching. */
export default function ListBillGetPay({ route }: ScreenProps<'ListBillGetPay'>) {
  const { type, fromDate, toDate } = route.params;
  const courier = useCourier();
  const [bill, setBill] = useState('');
  // The route's dates are rewritten as year, month and day for the request.
  const days = { fromDate: dayText(fromDate, 'YYYY-MM-DD'), toDate: dayText(toDate, 'YYYY-MM-DD') };
  // Without a courier there are no arguments, so no request can be put together.
  const load = useLoad(getBillDReceiverDelivery, courier && [{ androidkey: courier.androidKey, ...days, type, bill }], {
    asksOnReturn: 'toApp',
  });

  // Searching for the code already in state would change nothing, so that case reloads explicitly.
  // Another code goes into the state and thereby into the arguments of the load. The amounts of a
  // row fall back on 0.
  return (
    <BillList
      title={type === 'PIC' ? 'Danh sách vận đơn nhận' : 'Danh sách vận đơn trả'}
      load={load}
      bills={load.data?.data?.[type === 'PIC' ? 'list_pick' : 'list_delivery']}
      searchesOnClear
      onSearch={(code) => (code === bill ? courier && load.reload() : setBill(code))}
      renderBill={(row) => (
        <Card onPress={() => navigate('FindBill', { barcodes: row.bill })}>
          <LabelValueRow title={localize('sobill')} value={row.bill} />
          <LabelValueRow title={localize('sodo')} value={row.do_code} />
          <View style={styles.amounts}>
            <LabelValueRow title="Phí" style={styles.half} value={numberWithDot(row.total_fee || 0)} />
            <LabelValueRow title="COD" style={styles.half} value={numberWithDot(row.cod_amount || 0)} />
          </View>
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({ amounts: { flexDirection: 'row' }, half: { flex: 1 } });
