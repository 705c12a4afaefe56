/*
 * Frames a bank transfer for both payment screens: header, scrolling body, and whatever the caller
 * puts below. It keeps no state and reads everything from the result of useBankQr.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { PaymentQrRecord } from '@/api/courier/payments';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen, type ScreenFrameProps } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import type { useBankQr } from './useBankQr';

/**
 * The caller passes the whole result of the hook, so that code, failure and payment belong to the
 * same transfer.
 */
type Props = Pick<ScreenFrameProps, 'onBack' | 'footer' | 'busy'> & {
  transfer: ReturnType<typeof useBankQr>;
  renderCode: (qr: PaymentQrRecord) => ReactNode;
  /** Takes the place of the code once the money has come. */
  paid: ReactNode;
  /** What follows either. */
  children?: ReactNode;
};

/** A bank transfer: its code, or why there is none, until it is paid. */
export function TransferScreen({ transfer, renderCode, paid, children, onBack, ...screen }: Props) {
  const { qr, isPaid, failure, ask, isAsking } = transfer;

  // The caller's props are spread last, so its own busy replaces isAsking, as the bill screen does
  // to let the courier leave. A failure never stands beside a code, since the hook reports one
  // only while it has none.
  return (
    <Screen
      header={<HeaderBar title={localize('maqrthanhtoan')} onBack={onBack} />}
      onBack={onBack}
      background={ColorPalette.background}
      busy={isAsking}
      {...screen}
    >
      <ScrollView tabIndex={0} contentContainerStyle={styles.body}>
        {isPaid ? paid : qr && renderCode(qr)}
        {failure && <NoAnswerView reason={failure} onRetry={ask} />}
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { gap: 15, padding: 20 } });
