/*
 * Shows the transfer code of a statement until the money has come, then the paid card. The inner
 * component asks for a code as it mounts, useBankQr waits for the payment, and TransferScreen
 * chooses what to draw. No countdown runs here, so the code does not expire on the screen.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { fetchGetVaPaymentNew } from '@/api/courier/statements';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { ColorPalette, FONTS } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { formatCurrency } from '@/utils/numbers';
import { PaidCard } from './PaidCard';
import { QrPicture, TransferDetails } from './QrCards';
import { TransferScreen } from './TransferScreen';
import { useBankQr } from './useBankQr';

/** The courier pays a closed statement into the company's account. */
export default function QrPayment({ route: { params } }: ScreenProps<'QrPayment'>) {
  // Another description or amount mounts a new component; otherwise the former code, its events
  // and its paid state would stay on show for the new transfer.
  return <StatementPayment key={`${params.Description} ${params.Amount}`} {...params} />;
}

function StatementPayment(payment: Routes['QrPayment']) {
  const { value } = payment;
  // With no fourth argument, the sum due is the Amount of the route.
  const transfer = useBankQr(
    payment,
    PAYMENT_TEXT_FORMATS.statement.paidEvent(value),
    async () => (await fetchGetVaPaymentNew({ value })).data?.[0]?.tranAmt,
  );
  const begin = useEffectEvent(() => void transfer.ask());
  useEffect(() => begin(), []);

  return (
    <TransferScreen
      transfer={transfer}
      renderCode={(qr) => (
        <Card style={styles.card}>
          <QrPicture qr={qr} />
          <TransferDetails {...qr} />
          <Text style={FONTS.h6}>Số tiền: {formatCurrency(qr.amount)}</Text>
        </Card>
      )}
      paid={<PaidCard />}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 14, borderRadius: 13, backgroundColor: ColorPalette.Primary_Color_2_4 },
});
