/*
 * Lets the courier correct the document counts of the picked bills, or drop bills, before a
 * statement is made of them. The bills arrive as route params and are copied into local lines,
 * which feed the editor, the totals on the summary card and the request alike. Nothing reaches the
 * service until the create button is pressed. Then the counts are checked, the request goes out
 * through `useMake` with the `newHandover` record kind, and the screen leaves for the list.
 */
import { useState } from 'react';

import type { OwedDocuments } from '@/api/courier/documentHandovers';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { InfoRows } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { senderOf } from '../branch';
import { whole } from '../figures';
import { ActionButton, Fact } from '../parts';
import { StatementEditor, type EditorKind } from '../StatementEditor';
import { DocumentSummaryCard } from '../SummaryCard';
import { checkCounts, totalOf, type Counted } from './documents';
import { deliveryRows } from './OwedDocumentBills';
import { newHandover } from './records';

type Line = OwedDocuments & Counted;

/**
 * Stands outside the component, so the editor gets the same object, and the same `Facts`
 * component, at each render.
 */
const kind: EditorKind<Line, 'count'> = {
  title: localize('taomoibangke'),
  billOf: ({ Bill }) => Bill,
  prefix: 'Số VĐ: ',
  Facts: ({ line }) => (
    <>
      <Fact label="Số DO" value={line.DoCode} />
      <InfoRows item={line} rows={[...deliveryRows, { label: 'Số lượng chứng từ:', value: () => whole(line.count) }]} />
      <Fact label="Địa chỉ" value={line.Address} />
    </>
  ),
  sheetTitle: localize('capnhatsoluongchungtu'),
  fields: [{ name: 'count', label: localize('soluongchungtu'), isCount: true }],
};

/** Makes a statement of the picked bills, whose documents may be counted anew first. */
export default function CreateDebDoc({ route }: ScreenProps<'CreateDebDoc'>) {
  const courier = useCourier();
  // The state starts from the params and is not set again from them. `count` begins as the
  // service's number and becomes the typed text once edited, while QtyBillDocument keeps the
  // original.
  const [lines, setLines] = useState<Line[]>(
    route.params.data.map((bill) => ({ ...bill, count: bill.QtyBillDocument })),
  );
  const make = useMake(newHandover);

  const [create, isCreating] = useAction(async ({ leave }) => {
    const { androidKey, OrgCode } = senderOf(courier);
    // Throws a Refusal when a count is below 1, so it has to come before `make`: nothing is sent
    // then, and the lines stay as they were typed.
    checkCounts(lines);
    // The totals come from the same lines as the list of bills. Two lines with the counts 2 and 3
    // give a DocQuantity of 5 and a BillQuantity of 2.
    await make([
      {
        AndroidKey: androidKey,
        OrgCode,
        HandoverTime: Date.now(),
        DocQuantity: totalOf(lines),
        BillDochandover: lines.map(({ Bill, count }) => ({ Bill, Quantity: whole(count) })),
        BillQuantity: lines.length,
      },
    ]);
    showSuccessMessage('Tạo bảng kê thành công');
    leave(() => leaveFor('ListLicencse', { tab: 0 }));
  });

  return (
    <StatementEditor
      kind={kind}
      head={<DocumentSummaryCard totlabill={lines.length} total={totalOf(lines)} />}
      lines={lines}
      onChange={(code, { count }) => setLines(lines.map((line) => (line.Bill === code ? { ...line, count } : line)))}
      onRemove={(code) => setLines(lines.filter(({ Bill }) => Bill !== code))}
      footer={<ActionButton title={localize('taobangke')} onPress={create} />}
      busy={isCreating}
    />
  );
}
