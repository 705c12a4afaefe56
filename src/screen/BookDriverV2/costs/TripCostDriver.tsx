/*
 * Lists the costs of a trip with their total, and offers adding and editing while the trip's
 * statement allows it. Two loads run side by side: the costs fill the list and the total, the
 * statement decides about the buttons. Both buttons open AddTripCostDriver, which gets the trip as
 * id for a new cost, but as idTransport beside the cost's own id for a change.
 */
import Pencil from 'lucide-react-native/icons/pencil';
import { StyleSheet, View } from 'react-native';

import { getStatementsExpense, type TripCostRecord } from '@/api/transport/tripCosts';
import { IconPress } from '@/components/buttons/IconPress';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { amountOf, numberWithCommas } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { allowsChanges, loadCosts, totalOf } from './statement';

/**
 * An amount that is missing or cannot be read is shown as 0, while the other values are passed on
 * as they are.
 */
const rows: InfoRow<TripCostRecord>[] = [
  { label: 'Nhóm phí:', value: (cost) => cost.cost_category_name },
  { label: 'Loại phí:', value: (cost) => cost.Cost_Type?.cost_type_name },
  { label: 'MST/NCC:', value: (cost) => cost.tax_code },
  { label: 'Số hóa đơn:', value: (cost) => cost.invoice_number },
  { label: 'Chi phí bao gồm VAT (Vnđ):', value: (cost) => numberWithCommas(amountOf(cost.amount) || 0) },
];

/** What the driver has paid on a trip. */
export default function TripCostDriver({ route }: ScreenProps<'TripCostDriver'>) {
  const { id, isCreated = false } = route.params;
  // isCreated is one of the arguments, so coming back from the form with it set is a different
  // request from the first opening.
  const costs = useLoad(loadCosts, [id, isCreated]);
  const statement = useLoad(getStatementsExpense, [{ transport_trip_id: id }], {
    // Only a declined request is announced. After any other error the buttons stay away, and the
    // list's retry covers this load too.
    silent: (error) => !isDeclined(error),
  });
  // The empty list serves the rows only. The footer looks at costs.data itself and shows '-' until
  // it is there, so that an unknown total does not read as 0.
  const items = costs.data ?? [];
  // Nothing can be changed before the statement has been answered. An answer whose data is null
  // still counts, and is judged as undefined.
  const canChange = !!statement.data && allowsChanges(statement.data.data ?? undefined);

  // Both are asked again together, whichever of them failed, so that the buttons fit the costs on
  // show.
  function reload() {
    costs.reload();
    statement.reload();
  }

  return (
    <Screen
      title="Chi phí chuyến xe"
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <View style={styles.total}>
            <Text style={styles.totalLabel}>Tổng chi phí (Vnđ):</Text>
            <Text style={styles.totalFigure}>{costs.data ? numberWithCommas(totalOf(items)) : '-'}</Text>
          </View>
          {canChange && <ActionButton title="Thêm" icon="plus" onPress={() => navigate('AddTripCostDriver', { id })} />}
        </>
      }
    >
      <PagedList
        list={{ ...costs, items, reload, retry: (costs.retry ?? statement.retry) && reload }}
        empty="Không có dữ liệu"
        renderItem={(cost) => (
          <Card>
            <CardHead title="Số hợp đồng, phiếu thu">
              {canChange && (
                <IconPress
                  label="Sửa chi phí"
                  onPress={() => navigate('AddTripCostDriver', { id: cost.id, isEdit: true, idTransport: id })}
                >
                  <Pencil size={20} color={ColorPalette.black} />
                </IconPress>
              )}
            </CardHead>
            <InfoRows item={cost} rows={rows} />
          </Card>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  total: { flex: 2, justifyContent: 'center', minHeight: 58 },
  totalLabel: { color: ColorPalette.white },
  totalFigure: textStyle(18, 'semibold', 700, ColorPalette.white),
});
