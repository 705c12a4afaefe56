/*
 * Sends one shared incident report for a list of bills. Codes go from the field into kept rows;
 * sending takes the rows that are not reported yet, up to three at a time, and writes each outcome
 * into its row as it comes in. If any bill fails, the list and the report stay, so another press
 * sends only what is still open. Otherwise both are emptied, even when a stored report still lacks
 * its photo.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useKeptList } from '@/components/data/useKeptForm';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { ReportScreen } from '@/features/incidents/ReportScreen';
import { useReport } from '@/features/incidents/useReport';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { inTurn } from '@/utils/inTurn';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { BillRow } from './BillRow';
import { useSendReport } from './report';
import {
  asyncUppercase,
  isReported,
  lacksPhoto,
  noAnswer,
  withCode,
  withOutcome,
  type MultiReportRow,
} from './multiReport';

const turn = inTurn(3); // more at a time would only slow each other down on a bad line

/** Reports the same incident on several bills. */
export default function ReportMulti() {
  const courier = useCourier();
  const form = useReport('QOV incidents', '02');
  const [typed, setTyped] = useState('');
  const [rows, setRows] = useKeptList<MultiReportRow>('QOV bills with incidents', []);

  const sendReport = useSendReport();

  // Starts from the latest rows, not those of this render, since outcomes of other bills may have
  // come in meanwhile.
  const changeRow = (docode: string, changes: Partial<MultiReportRow>) =>
    setRows((latest) => latest.map((row) => (row.docode === docode ? { ...row, ...changes } : row)));

  function add(code: string, isRead = false) {
    const longer = withCode(rows, code);
    // withCode returns the very same array for an empty or listed code, so comparing references
    // tells whether anything was added.
    const isNew = longer !== rows;
    // A typed duplicate stays visible in the field, while a scan clears the field either way.
    if (isNew || isRead) setTyped('');
    if (!isNew) return;
    setRows(() => longer);
    if (!isRead) return;
    showSuccessMessage('Quét thành công');
    void playSound('success');
  }

  const [send, isSending] = useAction(async () => {
    // Includes the typed code at once, because rows does not change within this call: with A
    // reported, B open and "C" typed, B and C are sent. If the typed code is already reported and
    // nothing else is open, the list is empty.
    const open = withCode(rows, typed).filter((row) => !isReported(row));
    if (open.length === 0) return showErrorMessage('Vui lòng nhập mã vận đơn trước');
    if (!courier) return;
    // The row has to exist before its outcome arrives, as withOutcome only changes rows that are
    // listed.
    add(typed); // it may stand in the field still

    const outcomes = await Promise.all(
      open.map((row) =>
        turn(async () => {
          // Turning a missing answer into an outcome keeps Promise.all from rejecting, so one
          // failure does not hide the results of the others.
          const outcome = await asyncUppercase(sendReport, row, form.report, courier).catch(() => noAnswer(row.docode));
          // Written bill by bill rather than at the end, so what is reported stays marked even if
          // the rest never finishes.
          setRows((latest) => withOutcome(latest, outcome));
          form.change({}); // the other bills still need it
          return outcome;
        }),
      ),
    );
    const failed = outcomes.filter(({ error }) => error);
    const left = failed.map(({ docode }) => docode);
    // Without duplicates, so a reason is shown only when all failures share it. With one bill
    // unanswered and another refused there are two, and the message just lists the bills.
    const reasons = [...new Set(failed.map(({ message }) => message))];
    const bare = outcomes.filter(lacksPhoto).map(({ docode }) => docode);
    const without =
      bare.length > 0 &&
      `Báo cáo đã được ghi nhận, nhưng chưa có ảnh: ${bare.join(', ')}. Ảnh được giữ ở mục "Ảnh chưa gửi".`;
    void playSound(left.length > 0 ? 'error' : 'success');
    if (left.length > 0) {
      const rest = `Còn ${left.length} vận đơn chưa báo cáo được: ${left.join(', ')}`;
      return showErrorMessage([reasons.length === 1 && reasons[0], rest, without].filter(Boolean).join('\n'));
    }
    if (without) showWarningMessage(without);
    else showSuccessMessage('Thành công');
    // Also reached after the warning: those reports are stored, and sending the bills again would
    // only repeat them.
    setRows(() => []);
    form.startNext();
  });

  return (
    <ReportScreen
      title={localize('baocaosuconhieudon')}
      bill={<CodeField lookup={{ code: typed, change: setTyped, look: add }} />}
      form={form}
      photoTitle="Ảnh chung cho các vận đơn"
      isSending={isSending}
      onSend={send}
    >
      <View style={styles.heading}>
        <Text style={styles.title}>Mã VĐ ({rows.length})</Text>
        <Text style={styles.title}>Thao tác</Text>
      </View>
      {rows.map((row) => (
        <BillRow
          key={row.docode}
          row={row}
          hasCommonPhoto={!!form.report.photo}
          onPhoto={(imagedata) => changeRow(row.docode, { imagedata })}
          onRemove={() => setRows((latest) => latest.filter(({ docode }) => docode !== row.docode))}
        />
      ))}
    </ReportScreen>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 10,
    backgroundColor: ColorPalette.grayLight,
  },
  title: { ...FONTS.font, ...FONTS.fontMedium },
});
