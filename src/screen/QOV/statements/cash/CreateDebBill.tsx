import { useState } from 'react';

import type { OwedBillRecord } from '@/api/courier/statements';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { senderOf } from '../branch';
import { ActionButton } from '../parts';
import { StatementEditor, type EditorKind } from '../StatementEditor';
import { StatementSummaryCard } from '../SummaryCard';
import { Amounts } from './Amounts';
import { amountFields, dateOf, totalsOf, type AmountName } from './cash';
import { newStatement } from './records';

const kind: EditorKind<OwedBillRecord, AmountName> = {
  title: localize('taomoibangke'),
  billOf: ({ BillNo }) => BillNo,
  Facts: ({ line }) => <Amounts bill={line} day={dayText(dateOf(line))} />,
  sheetTitle: localize('capnhat'),
  fields: amountFields,
};

/** Makes a statement of the picked bills, whose amounts may be corrected first. */
export default function CreateDebBill({ route }: ScreenProps<'CreateDebBill'>) {
  const courier = useCourier();
  const [bills, setBills] = useState(route.params.data);
  const { totalBillAmt, totalBill, ...kinds } = totalsOf(bills);
  const make = useMake(newStatement);

  const [create, isCreating] = useAction(async ({ leave }) => {
    const { androidKey, partnerId, OrgCode } = senderOf(courier);
    await make([
      {
        androidKey,
        partnerCode: partnerId,
        OrgCode,
        dateTRX: Date.now(),
        totalBillAmt,
        totalBill,
        status: '01',
        ...kinds,
        info: bills,
      },
    ]);
    showSuccessMessage('Tạo bảng kê thành công');
    leave(() => leaveFor('ListBill', { tab: 0 }));
  });

  return (
    <StatementEditor
      kind={kind}
      head={<StatementSummaryCard totlabill={totalBill} total={totalBillAmt} />}
      lines={bills}
      onChange={(code, amounts) =>
        setBills(bills.map((bill) => (bill.BillNo === code ? { ...bill, ...amounts } : bill)))
      }
      footer={<ActionButton title={localize('taobangke')} onPress={create} />}
      busy={isCreating}
    />
  );
}
