/*
 * Shows one statement with its account card and its lines, and sends each added, removed or
 * corrected bill straight to the service. `useLoad` holds the loaded statement; the change helpers
 * read it again through `read`, and a change that succeeds ends with `reload`. A scanned code is
 * looked up among the owed bills before it is added. Status '01' is the only one that allows
 * changes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  correctStatement,
  deleteBillDetails,
  fetchGetTotalAmountOfPayment,
  fetchGetVaPaymentNew,
  type DebtStatementRecord,
} from '@/api/courier/statements';
import type { Changing } from '@/api/client/engine';
import scanning from '@/assets/animations/scan.json';
import { IconPress } from '@/components/buttons/IconPress';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { Animation } from '@/platform/lottie';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { commonFailure, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { whole, wholeText } from '../figures';
import { ActionButton, Fact } from '../parts';
import { StatementEditor, type EditorKind } from '../StatementEditor';
import { Amounts } from './Amounts';
import { amountFields, amountsBy, isFree, typedAnew, type AmountName, type Corrections } from './cash';
import { StatementAccountCard } from './StatementAccountCard';
import { findOwedBill } from './useOwedBills';

/**
 * Renames the stored fields to those of an owed bill, so `codAmt` becomes `COD`, and the editor
 * and `typedAnew` can treat both alike. Without a statement or its detail the result is an empty
 * list.
 */
const linesOf = (statement?: DebtStatementRecord) =>
  (statement?.detail ?? []).map((line) => ({
    BillNo: line.bill,
    doCode: line.ref_bill,
    ...amountsBy(({ stored }) => whole(line[stored])),
  }));
type Line = ReturnType<typeof linesOf>[number];

const kind: EditorKind<Line & { day: string }, AmountName> = {
  title: localize('chitietbangke'),
  billOf: ({ BillNo }) => BillNo,
  prefix: 'Số vận đơn: ',
  Facts: ({ line }) => (
    <>
      <Fact label="Số DO" value={line.doCode} />
      <Amounts bill={line} day={line.day} />
    </>
  ),
  sheetTitle: 'Cập nhật vận đơn',
  fields: amountFields,
};

export default function DetailsDebBill({ route: { params } }: ScreenProps<'DetailsDebBill'>) {
  // The key gives another statement a fresh component, so no scan, correction or first record
  // carries over. Returning with the same code keeps the state, which `first` depends on.
  return <Statement key={params.data.value} given={params.data} />;
}

/** One statement of cash. While it is new its bills can be changed; each change goes to the service at once. */
function Statement({ given }: { given: DebtStatementRecord }) {
  const courier = useCourier();
  const [first] = useState(given); // whoever has added bills comes back with the code and the status alone
  // The newer params win and the first ones fill the gaps: after bills were added `given` has only
  // `value` and `status`, while `datetrx` and `created` still come from `first`.
  const listed = { ...first, ...given };
  const { value, status } = listed;
  const { data, fresh, error, isLoading, reload, current, ensure, askAgain } = useLoad(fetchGetVaPaymentNew, [
    { value },
  ]);
  // The answer holds a list, of which the first record is used. Until it arrives this is undefined
  // and no lines are shown.
  const loaded = data?.data?.[0];
  const [isScanning, setScanning] = useState(false);

  const read = async () => (await current())?.data?.[0];
  const { change } = useChange<DebtStatementRecord>({ read, restsOn: ({ totalamt }) => totalamt, isJudged: true });

  // Colleagues may change the rest of the statement after a lost answer: only whether it has the bill tells.
  const bills = useChange<{ BillNo: string; isIn: boolean }>({
    // Reduces the whole statement to one yes or no for the bill in question, found by its number
    // among the current lines.
    read: async ({ BillNo }) => ({ BillNo, isIn: linesOf(await read()).some((line) => line.BillNo === BillNo) }),
    isJudged: true,
  });
  // Shared by adding and removing. The caller tells where the bill is now, and the opposite is the
  // wanted outcome: `isIn: false` for an add aims at true.
  async function move<Body>(operation: Changing<[Body]>, body: Body, bill: { BillNo: string; isIn: boolean }) {
    await bills.change(operation, () => [body], bill, { isIn: !bill.isIn });
    reload();
    showSuccessMessage('Cập nhật bảng kê thành công');
  }

  const [told, setTold] = useState<Line>(); // what the user of an open sheet has heard of its line
  // The corrections last sent, tied to the line object the sheet was opened on, so that they count
  // for another try on that sheet and not for another line.
  const [tried, setTried] = useState<{ opened: Line; corrections: Corrections }>();
  const lines = useChange<Line>({
    read: rowIn(
      async () => linesOf(await read()),
      ({ BillNo }) => BillNo,
    ),
    show: setTold,
    rows: amountFields.map(({ name, label }) => ({ label, value: (line) => wholeText(line[name]) })),
  });
  /** All amounts of a line are sent, whichever was corrected. */
  async function changeLine(BillNo: string, texts: Record<AmountName, string>, opened: Line) {
    // What was told counts only if it is about this bill; otherwise the line as opened is the one
    // the user has seen.
    const shown = told?.BillNo === BillNo ? told : opened;
    const bodyOf = (now: Line) => ({ value, info: [{ BillNo, ...amountsBy(({ name }) => now[name]) }] });
    // Say the line opened with COD 50000 and a try with 45000 failed. Typing 50000 again equals
    // the opened line, yet COD is in the earlier try and so is kept: the first try may have
    // reached the service.
    const corrections = typedAnew(texts, opened, tried?.opened === opened ? tried.corrections : undefined);
    // Stored before the request, so that the corrections are still known if it throws.
    setTried({ opened, corrections });
    await lines.change(correctStatement, (now) => [bodyOf(now)], shown, corrections);
    // Cleared only after success; after a failure the next try still starts from what the user was
    // told.
    setTold(undefined);
    reload();
    showSuccessMessage('Cập nhật bảng kê thành công');
  }

  const [add, isAdding] = useAction(async (_, code: string) => {
    if (!courier) return;
    const bill = await findOwedBill(code, courier.androidKey);
    // Two different refusals: the lookup found no such bill, or it found one whose `Status` is
    // already set.
    if (!bill) return showErrorMessage(`Không tồn tại vận đơn ${code}`);
    if (!isFree(bill)) return showErrorMessage(`Vận đơn ${code} đã được tạo bảng kê`);
    await move(correctStatement, { value, info: [bill] }, { BillNo: bill.BillNo, isIn: false });
  });
  // Needs only the bill number, and starts from `isIn: true` so that `move` aims at its absence.
  const [remove, isRemoving] = useAction((_, Bill: string) =>
    move(deleteBillDetails, { BillVaPaymentValue: value, Bill }, { BillNo: Bill, isIn: true }),
  );
  // Compares against the loaded record, and falls back on the listed one only when loading yields
  // none. While this runs the card is told that its data is not fresh, which disables the QR
  // button.
  const [refresh, isRefreshing] = useAction(async () => {
    // What the list knew of it is less, and would look changed.
    await change(
      fetchGetTotalAmountOfPayment,
      () => [{ BillVaPaymentCode: value }],
      (await ensure())?.data?.[0] ?? listed,
    );
    reload();
  });

  // Stored lines have no day in `linesOf`, so each shows the statement's `datetrx`. Any status but
  // '01' refuses edits and hides the footer; with '01' a load error refuses them as well.
  return (
    <>
      <StatementEditor
        kind={kind}
        head={
          <StatementAccountCard
            listed={listed}
            loaded={loaded}
            isFresh={!!fresh && !isRefreshing}
            current={read}
            onRefresh={refresh}
          />
        }
        lines={linesOf(loaded).map((line) => ({ ...line, day: dayText(listed.datetrx) }))}
        onChange={changeLine}
        onRemove={remove}
        // A line that did not load again would send its old amounts back.
        refusal={status !== '01' ? 'Không thể sửa !' : error ? commonFailure : undefined}
        retry={askAgain}
        busy={isLoading || isAdding || isRemoving}
        footer={
          status === '01' && (
            <>
              <ActionButton title={localize('themvandon')} onPress={() => navigate('AddListBill', { value, status })} />
              <AnimatedScanButton onPress={() => setScanning(true)} />
            </>
          )
        }
      />
      <CodeScanner visible={isScanning} onClose={() => setScanning(false)} onCode={add} />
    </>
  );
}

const AnimatedScanButton = ({ onPress }: { onPress: () => void }) => (
  <IconPress label={localize('quet')} style={styles.scan} onPress={onPress}>
    <Animation source={scanning} size={48} />
  </IconPress>
);

const styles = StyleSheet.create({ scan: { width: 80, borderRadius: 8, backgroundColor: ColorPalette.kavora } });
