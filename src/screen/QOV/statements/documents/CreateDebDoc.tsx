import { useState } from 'react';

import {
  createDocHandover,
  fetchDocumentHandoverQOV,
  loadDetailsHandoverDoc,
  type OwedDocuments,
} from '@/api/courier/documentHandovers';
import { useSendOnce } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { InfoRows } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dataFilterBK } from '@/utils/days';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { senderOf } from '../branch';
import { spanOf, whole } from '../figures';
import { ActionButton, Fact } from '../parts';
import { StatementEditor, type EditorKind } from '../StatementEditor';
import { DocumentSummaryCard } from '../SummaryCard';
import { checkCounts, totalOf, type Counted } from './documents';
import { deliveryRows } from './OwedDocumentBills';

type Line = OwedDocuments & Counted;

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
  const [lines, setLines] = useState<Line[]>(
    route.params.data.map((bill) => ({ ...bill, count: bill.QtyBillDocument })),
  );
  const sendOnce = useSendOnce();

  const [create, isCreating] = useAction(async ({ leave }) => {
    const { androidKey, OrgCode } = senderOf(courier);
    checkCounts(lines);
    const send = () =>
      createDocHandover({
        AndroidKey: androidKey,
        OrgCode,
        HandoverTime: Date.now(),
        DocQuantity: totalOf(lines),
        BillDochandover: lines.map(({ Bill, count }) => ({ Bill, Quantity: whole(count) })),
        BillQuantity: lines.length,
      });
    await sendOnce(send, () => isInNewStatement(lines[0]?.Bill, androidKey));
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

/** Whether a new statement of yesterday or today holds this bill. */
async function isInNewStatement(bill: string | undefined, AndroidKey: string) {
  const { fromDate: StartDate, toDate: EndDate } = spanOf(dataFilterBK()[0]!);
  const { Data = [] } = await fetchDocumentHandoverQOV({
    PageNum: 1,
    PageSize: 20,
    AndroidKey,
    StartDate,
    EndDate,
    StatusDochandover: '01',
  });
  const details = await Promise.all(
    Data.map(({ dochandoverCode }) => loadDetailsHandoverDoc({ dochandoverCode, AndroidKey, pageSize: 999 })),
  );
  return details.some((lines) => lines.Data?.some(({ Bill }) => Bill === bill));
}
