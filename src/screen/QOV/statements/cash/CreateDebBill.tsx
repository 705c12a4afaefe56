/*
 * Turns the picked bills into a new statement, after the courier has had the chance to correct
 * their amounts. The bills and the corrections are kept apart in state and merged on each render,
 * so the bills can be replaced without losing what was typed. Creating checks the picks and the
 * sender first, then sends the merged bills with their totals and goes back to the first tab of
 * the list.
 */
import { useState } from 'react';

import type { OwedBillRecord } from '@/api/courier/statements';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { senderOf } from '../branch';
import { ActionButton } from '../parts';
import { nothingPicked } from '../picking';
import { StatementEditor, type EditorKind } from '../StatementEditor';
import { StatementSummaryCard } from '../SummaryCard';
import { Amounts } from './Amounts';
import { amountFields, dateOf, totalsOf, typedAnew, type AmountName, type Corrections } from './cash';
import { newStatement } from './records';
import { useFreshBills } from './useOwedBills';

const kind: EditorKind<OwedBillRecord, AmountName> = {
  title: localize('taomoibangke'),
  // The editor hands this code back to `onChange`, where it becomes the key of the corrections.
  billOf: ({ BillNo }) => BillNo,
  Facts: ({ line }) => <Amounts bill={line} day={dayText(dateOf(line))} />,
  sheetTitle: localize('capnhat'),
  fields: amountFields,
};

/** Corrected amounts travel as text, unlike those that a stored statement gets. */
const inText = (typed: Corrections) =>
  Object.fromEntries(Object.entries(typed).map(([name, amount]) => [name, String(amount)]));

/** Makes a statement of the picked bills, whose amounts may be corrected first. */
export default function CreateDebBill({ route }: ScreenProps<'CreateDebBill'>) {
  const courier = useCourier();
  // A copy in state, because `useFreshBills` needs a setter for the bills it works on.
  const [owed, setOwed] = useState(route.params.data);
  // By bill number, then by amount. New texts are compared with the bill as already corrected and
  // merged over earlier ones, so typing the original amount back is stored as a correction too.
  const [corrections, setCorrections] = useState<Record<string, Partial<Record<AmountName, string>>>>({});
  // The correction is spread last and wins: COD 50000 with a stored '45000' gives '45000'. A bill
  // without corrections spreads `undefined`, which changes nothing.
  const corrected = (given: OwedBillRecord[]) => given.map((bill) => ({ ...bill, ...corrections[bill.BillNo] }));
  const bills = corrected(owed);
  const { totalBillAmt, totalBill } = totalsOf(bills);
  const make = useMake(newStatement);
  const fresh = useFreshBills(owed, setOwed, corrected);

  const [create, isCreating] = useAction(async ({ leave }) => {
    if (owed.length === 0) return showErrorMessage(nothingPicked);
    // Throws a `Refusal` when the courier has no branch, so nothing is sent in that case.
    const { androidKey, partnerId, OrgCode } = senderOf(courier);
    await fresh.make(make, owed, (now) => {
      // The corrections are laid over the bills handed in here, so the totals below and the lines
      // sent come from the same amounts.
      const info = corrected(now);
      const sender = { androidKey, partnerCode: partnerId, OrgCode };
      // `totalsOf` adds five fields. Bills of COD 100, COP 20, Zefra 0 and COD 50, COP 0, Zefra 0
      // give COD 150, COP 20, Zefra 0, `totalBillAmt` 170 and `totalBill` 2.
      return [{ ...sender, dateTRX: Date.now(), ...totalsOf(info), status: '01' as const, info }];
    });
    showSuccessMessage('Tạo bảng kê thành công');
    leave(() => leaveFor('ListBill', { tab: 0 }));
  });

  return (
    <StatementEditor
      kind={kind}
      head={<StatementSummaryCard totlabill={totalBill} total={totalBillAmt} />}
      lines={bills}
      onChange={(code, texts, bill) =>
        setCorrections({ ...corrections, [code]: { ...corrections[code], ...inText(typedAnew(texts, bill)) } })
      }
      footer={<ActionButton title={localize('taobangke')} onPress={create} />}
      busy={isCreating}
    />
  );
}
