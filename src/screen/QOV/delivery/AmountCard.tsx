import { StyleSheet } from 'react-native';

import type { PinkBillRecord } from '@/api/courier/deliveries';
import { CustomButton } from '@/components/buttons/CustomButton';
import { RetryButton } from '@/components/buttons/RetryButton';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { payAmount } from '@/features/delivery/atTheDoor';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { required } from '@/utils/rules';
import { amountDue, placesOf, receiverCodesOf } from './delivery';

function areaOf(bill: PinkBillRecord) {
  const { province, district, ward } = placesOf(receiverCodesOf(bill), {});
  return [ward?.name, district?.name, province?.name].filter(Boolean).join(', ');
}

const rows: InfoRow<PinkBillRecord>[] = [
  { label: `${localize('sobill')}:`, value: ({ Bill }) => Bill },
  {
    label: `${localize('nguoinhan')}:`,
    value: ({ ReceiverName, ReceiverPhone }) => joined(ReceiverName, ReceiverPhone),
  },
  { label: `${localize('khuvuc')}:`, value: areaOf },
  { label: `${localize('tienzephra')}:`, value: (bill) => formatCurrency(payAmount(bill)) },
  {
    label: `${localize('cod')}:`,
    value: ({ CODAmt }) => required(CODAmt) ?? formatCurrency(CODAmt),
    style: ({ CODAmt }) => !!required(CODAmt) && { color: ColorPalette.red },
  },
  { label: 'Đã thanh toán:', value: ({ TranAmt }) => formatCurrency(TranAmt), when: ({ TranAmt }) => Number(TranAmt) },
  {
    label: 'Cần thu:',
    value: (bill) => formatCurrency(amountDue(bill)),
    style: { ...FONTS.h5, color: ColorPalette.red },
  },
];

type Props = {
  bill: PinkBillRecord;
  /** Asks again for amounts that may have changed. */
  retry?: () => unknown;
  onPay: () => unknown;
};

/** Whose bill it is and what is to be collected, in cash or by transfer. */
export function AmountCard({ bill, retry, onPay }: Props) {
  return (
    <Card style={styles.card}>
      <InfoRows item={bill} rows={rows} />
      {retry && (
        <>
          <Text style={styles.warning}>Số tiền chưa được cập nhật, khách hàng có thể đã thanh toán.</Text>
          <RetryButton onPress={retry} />
        </>
      )}
      {amountDue(bill) > 0 && !retry && (
        <CustomButton
          isSmall
          title={localize('maqrthanhtoan')}
          color={ColorPalette.info}
          style={styles.button}
          onPress={onPay}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  button: { marginTop: 6 },
  warning: { color: ColorPalette.red },
});
