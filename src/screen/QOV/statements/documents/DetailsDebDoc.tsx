/*
 * Shows the bills of one document statement and, while it is new, collects corrections to them.
 * The loaded data is never changed: corrections are kept by bill code and laid over whatever was
 * loaded, for the screen, the comparison and the request. On update, `useChange` has a way to read
 * the statement again, and the body is built from the statement it hands over rather than from the
 * lines on screen. After a successful update the screen leaves for the list.
 */
import { useState } from 'react';

import {
  loadDetailsHandoverDoc,
  updateDocHandover,
  type DocumentHandover,
  type HandoverLine,
} from '@/api/courier/documentHandovers';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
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

/**
 * Holds just what the user altered in one bill. An absent field means that the loaded value
 * stands.
 */
type Correction = { count?: string; Isdelete?: true };

const kind: EditorKind<HandoverLine & Counted, 'count'> = {
  title: localize('chitietbangke'),
  billOf: ({ Bill }) => Bill,
  prefix: 'Số VĐ: ',
  Facts: ({ line }) => (
    <>
      <Fact label="Số DO" value={line.DoCode} />
      <Fact label={localize('soluongchungtu')} value={whole(line.count)} />
      <Fact label="Địa chỉ" value={line.Address} />
    </>
  ),
  sheetTitle: localize('capnhatsoluongchungtu'),
  fields: [{ name: 'count', label: 'Số lượng kiểm đếm', placeholder: 'Nhập số lượng kiểm dếm', isCount: true }],
};

export default function DetailsDebDoc({ route: { params } }: ScreenProps<'DetailsDebDoc'>) {
  // The key mounts `Statement` anew for another code. Without it, corrections made to one
  // statement would be carried over to the next.
  return <Statement key={params.data.dochandoverCode} {...params.data} />;
}

/** One statement of documents. While it is new its bills can be corrected; the corrections are sent together. */
function Statement({ dochandoverCode, statusCode }: DocumentHandover) {
  const courier = useCourier();
  const { data, error, askAgain, current } = useLoad(
    loadDetailsHandoverDoc,
    courier && [{ dochandoverCode, AndroidKey: courier.androidKey, pageSize: 999 }],
    { asksOnReturn: false },
  );
  const [corrections, setCorrections] = useState<Record<string, Correction>>({});
  // Merges with what is already noted for the bill, so a count typed earlier survives when the
  // bill is then removed.
  const correct = (bill: string, correction: Correction) =>
    setCorrections({ ...corrections, [bill]: { ...corrections[bill], ...correction } });

  /** All lines as they are to stand, and those that stay. */
  function correctedIn(loaded?: typeof data) {
    // The order of the spreads matters: the service's count comes first and a correction overrides
    // it. With qtyDocument 3 and a typed '5', count is '5' while qtyDocument stays 3, which is
    // what `isDecided` compares. Corrections for a bill that is no longer loaded have no effect.
    const all = (loaded?.Data ?? []).map((line) => ({ ...line, count: line.qtyDocument, ...corrections[line.Bill] }));
    return { all, lines: all.filter(({ Isdelete }) => !Isdelete) };
  }
  const { lines } = correctedIn(data);
  // Status '01' alone is not enough. Until data has come without an error there is nothing to lay
  // corrections over, so the editor gets neither its handlers nor its button.
  const isOpen = statusCode === '01' && !!data && !error;

  // `isDecided` holds when the statement as read already has the wanted outcome: no line present
  // is marked for removal, and the counts agree as whole numbers. A correction to '5' is undecided
  // while the service says 3, and decided once it says 5.
  const { change } = useChange<NonNullable<typeof data>>({
    read: current,
    // Another line may have been corrected elsewhere.
    isDecided: (now) =>
      correctedIn(now).all.every(
        ({ Isdelete, count, qtyDocument }) => !Isdelete && whole(count) === whole(qtyDocument),
      ),
    rows: Object.keys(corrections).map((code) => ({
      label: code,
      value: (now) => now.Data?.find(({ Bill }) => Bill === code)?.qtyDocument,
    })),
  });
  function bodyOf(now: NonNullable<typeof data>) {
    // Removed bills are still sent, marked by Isdelete, but left out of the check and the totals.
    // Of three bills with 2 documents each, one removed, all three are listed, with DocQuantity 4
    // and BillQuantity 2.
    const { all, lines } = correctedIn(now);
    checkCounts(lines);
    return {
      AndroidKey: senderOf(courier).androidKey,
      dochandoverCode,
      Status: '01' as const,
      DocQuantity: totalOf(lines),
      BillDochandover: all.map(({ Bill, count, dochandoverdetailsID, Isdelete }) => ({
        Bill,
        Quantity: whole(count),
        BillDochandoverID: dochandoverdetailsID,
        Isdelete: !!Isdelete,
      })),
      BillQuantity: lines.length,
    };
  }
  const [update, isUpdating] = useAction(async ({ leave }) => {
    if (!data) return;
    await change(updateDocHandover, (now) => [bodyOf(now)], data);
    showSuccessMessage('Cập nhật bảng kê thành công');
    leave(() => leaveFor('ListLicencse', { tab: 0 }));
  });

  return (
    <StatementEditor
      kind={kind}
      head={data && <DocumentSummaryCard totlabill={lines.length} total={totalOf(lines)} />}
      lines={lines}
      retry={askAgain}
      busy={isUpdating}
      {...(isOpen && {
        onChange: correct,
        // The line is marked rather than dropped. It vanishes from `lines` at once but stays in
        // `all`, so the request can name it.
        onRemove: (bill) => correct(bill, { Isdelete: true }),
        footer: <ActionButton title={localize('capnhatbangke')} onPress={update} />,
      })}
    />
  );
}
