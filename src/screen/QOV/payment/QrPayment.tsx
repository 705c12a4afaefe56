import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HeaderBar } from '@/components/headers/HeaderBar';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { useBankQr } from '@/features/bankQr/useBankQr';
import type { Routes, ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { PaidCard } from './PaidCard';
import { QrPicture, TransferDetails } from './QrCards';

/** The courier pays a closed statement into the company's account. */
export default function QrPayment({ route: { params } }: ScreenProps<'QrPayment'>) {
  return <StatementPayment key={`${params.Description} ${params.Amount}`} {...params} />;
}

function StatementPayment(payment: Routes['QrPayment']) {
  const { qr, ask, isAsking, isPaid } = useBankQr(payment, PAYMENT_TEXT_FORMATS.statement.paidEvent(payment.value));
  const begin = useEffectEvent(() => void ask());
  useEffect(() => begin(), []);

  return (
    <Screen
      header={<HeaderBar title={localize('maqrthanhtoan')} leftIcon="back" />}
      background={ColorPalette.background}
      busy={isAsking}
    >
      <ScrollView tabIndex={0} contentContainerStyle={styles.body}>
        {isPaid && <PaidCard />}
        {!isPaid && !!qr?.qrCode && (
          <Card style={styles.card}>
            <QrPicture qr={qr} />
            <TransferDetails {...qr} description={qr.description ?? payment.Description} />
            <Text style={FONTS.h6}>Số tiền: {formatCurrency(qr.amount ?? payment.Amount)}</Text>
          </Card>
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { padding: 20 },
  card: { gap: 8, padding: 14, borderRadius: 13, backgroundColor: ColorPalette.Primary_Color_2_4 },
});
