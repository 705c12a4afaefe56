import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { RowContent } from '@/components/rows/RowContent';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { codeOf, sendReport } from './report';
import { ReportScreen } from './ReportScreen';
import { useReport } from './useReport';

/** Reports an incident on one bill; without a bill at first, on one after another. */
export default function ReportBill({ route: { params = {} } }: ScreenProps<'ReportBill'>) {
  const courier = useCourier();
  const given = codeOf(params);
  const [typed, setTyped] = useState('');
  const bill = given ?? typed.trim();
  const form = useReport(params.params?.type ?? params.type ?? '01', bill);

  const [send, isSending] = useAction(async ({ leave }) => {
    if (!courier) return;
    form.changeOwn({}); // from now on it belongs to this bill
    try {
      await sendReport(form.report, bill, courier);
    } catch (error) {
      void playSound('error');
      throw error;
    }
    void playSound('success');
    showSuccessMessage('Thành công');
    if (given !== undefined) return leave(undefined, 1000);
    setTyped('');
    form.startNext();
  });

  return (
    <ReportScreen
      title={localize('baocaosuco')}
      bill={
        given === undefined ? (
          <CodeField lookup={{ code: typed, change: setTyped }} />
        ) : (
          <View style={styles.bill}>
            <RowContent leftValue={`${localize('mavandon')}:`} rightValue={given || localize('mavandon')} />
          </View>
        )
      }
      form={form}
      isSending={isSending}
      onSend={send}
    />
  );
}

const styles = StyleSheet.create({
  bill: { flexDirection: 'row', padding: 12, backgroundColor: ColorPalette.white },
});
