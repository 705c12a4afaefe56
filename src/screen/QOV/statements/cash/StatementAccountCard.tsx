/*
 * Shows the account, the transfer text and the total of one statement, and opens the QR payment
 * when it is due. The account and the total come from the loaded record, the code and the due
 * status from the listed one. Paying first has `decide` read the statement again through
 * `current`.
 */
import { StyleSheet, View } from 'react-native';

import type { DebtStatementRecord } from '@/api/courier/statements';
import { useAsk } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { TransferDetails } from '../../payment/QrCards';
import { wholeText } from '../figures';
import { Ends, QrAction } from '../parts';
import { StatementScreenStyles as shared } from '../StatementScreenStyles';
import { isDue, isPaid, statementPayment } from './cash';
import { cashStatements } from './cashStatements';

type Props = {
  /** The statement as the list had it, and below as the service has told it since. */
  listed: DebtStatementRecord;
  /**
   * Undefined until the service has answered: the total then shows '-' and the QR button is
   * disabled.
   */
  loaded?: DebtStatementRecord;
  /** Whether `loaded` is the service's newest word: else the statement may have been paid meanwhile. */
  isFresh: boolean;
  /** The statement as it is now. */
  current: () => Promise<DebtStatementRecord | undefined>;
  onRefresh: () => void;
};

/** Where a statement is paid to, and how much. */
export function StatementAccountCard({ listed, loaded, isFresh, current, onRefresh }: Props) {
  const { value, created } = listed;
  // The same rows as in the list, total and amount transferred, so a change in either is what the
  // user is asked about.
  const { decide } = useChange<DebtStatementRecord>({
    read: current,
    rows: cashStatements.amounts,
  });
  const [pay, isChecking] = useAsk(async ({ leave }) => {
    if (!loaded) return;
    // The amount is the loaded total, since the one in the list may be older or, after adding
    // bills, date from the first opening.
    const payment = statementPayment({ value, totalamt: loaded.totalamt });
    // The QR screen opens from inside the callback, so not before `decide` has run it.
    await decide(loaded, async () => leave(() => navigate('QrPayment', payment)));
  });

  // The button needs a listed status of '03' and no transferred amount in either record. If the
  // list had `tranAmt` 0 but the loaded record has 500, the button disappears.
  return (
    <Card>
      <TransferDetails
        bankCode={loaded?.bankcode}
        accountNumber={loaded?.bankaccount}
        description={PAYMENT_TEXT_FORMATS.statement.description(value)}
      />
      <Ends>
        <View style={styles.total}>
          <Text>Tổng tiền: </Text>
          <HeaderButton icon="refresh-cw" size={18} color={ColorPalette.info} onPress={onRefresh} />
        </View>
        <Text style={shared.title}>{loaded ? wholeText(loaded.totalamt) : '-'}</Text>
      </Ends>
      <Ends>
        <Text>Ngày lập: </Text>
        <Text style={shared.value}>{dayText(created ?? loaded?.created)}</Text>
      </Ends>
      {isDue(listed) && !(loaded && isPaid(loaded)) && <QrAction disabled={!loaded || !isFresh} onPress={pay} />}
      <LoadingOverlay isLoading={isChecking} />
    </Card>
  );
}

const styles = StyleSheet.create({ total: { flexDirection: 'row', alignItems: 'center' } });
