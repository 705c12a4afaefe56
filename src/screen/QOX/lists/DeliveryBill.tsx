/*
 * Lists the bills an express courier has to deliver, under their receivers. The search decides
 * what is loaded, bills already taken are left out, and the choice works on what remains. A press
 * on a bill opens its issue sheet, whose buttons lead to the next screen with the whole bill,
 * while ticked bills can be reported together for one reason.
 */
import { useState } from 'react';

import { expressDeliveryPages, type ExpressDelivery } from '@/api/courier/expressDeliveries';
import type { DelayReasonRecord } from '@/api/courier/expressIncidents';
import { useAction } from '@/components/data/useAction';
import { usePagedList } from '@/components/data/usePagedList';
import { withoutTaken } from '@/features/billPhotos/taken';
import { IssueSheet } from '@/features/issues/IssueSheet';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { quickProblemOf } from '../problems/problems';
import { useSendProblem } from '../problems/useSendProblem';
import { BillListScreen } from './BillListScreen';
import { CustomerHeader } from './CustomerHeader';
import { DeliveryCard } from './DeliveryCard';
import { QuickReport, useQuickReasons } from './QuickReport';
import { BillActions } from './sheets';
import { useBillChoice } from './useBillChoice';
import { useBillSearch } from './useBillSearch';

/**
 * The one identity of a bill here, used for list keys, the choice, the reports and the sheet, so
 * that they agree.
 */
const codeOf = ({ docode = '' }: ExpressDelivery) => docode;

/**
 * `as const` keeps the route names as literal types, which `goOn` and `navigate` rely on. The
 * order matters too, as `BillActions` draws the first entry as the primary button.
 */
const nextSteps = [
  [localize('trahang'), 'PinkBillQoxIndex'],
  [localize('baocaosuco'), 'ReportBillDeliveryQOX'],
  [localize('gh1p'), 'GH1PRequestQOX'],
] as const;

/** The bills that the express courier has to deliver. */
export default function DeliveryBill({ route: { params } }: ScreenProps<'DeliveryBill'>) {
  const courier = useCourier();
  const search = useBillSearch(params);
  const { code: mabill, isBrief } = search.wanted;
  // A brief search sends no limit, any other asks for 100 bills a page. Without a courier there
  // are no arguments to load with.
  const loaded = usePagedList(
    expressDeliveryPages,
    courier && { androidKey: courier.androidKey, PageIndex: 1, limit: isBrief ? undefined : 100, mabill },
  );
  // A bill is known by two codes here, so both are given for the comparison with what was taken; a
  // pickup order has just its `do_code`.
  const list = withoutTaken('expressDelivery', loaded, ({ docode, sobill }) => [docode, sobill]);
  const choice = useBillChoice(list.items, codeOf);
  const reasons = useQuickReasons();
  const sendProblem = useSendProblem();
  const [opened, setOpened] = useState<ExpressDelivery>();
  const count = choice.selected.length;

  const [report, isReporting] = useAction(async (_, reason: DelayReasonRecord) => {
    if (!courier) return;
    // Started but not yet awaited, so the search is cleared and the list reloaded while reports
    // are still under way. The success message sits inside the callback and so appears per
    // accepted bill: of two bills with one refused, it is shown once.
    const reported = choice.sendEach(async (code) => {
      await sendProblem({ ...quickProblemOf(reason, code, courier), uploads: [] }); // no record follows here
      showSuccessMessage('Báo cáo thành công');
    });
    search.showAll();
    list.reload();
    // Keeps the action, and with it `isReporting`, going until the reports have their answers.
    await reported;
  });

  // The sheet is closed first, so it is not still open when the courier comes back to this list.
  function goOn(route: (typeof nextSteps)[number][1], databill: ExpressDelivery) {
    setOpened(undefined);
    search.change(''); // once it is delivered, its code would find nothing
    navigate(route, { databill });
  }

  // Bills are grouped by receiver name alone, and the header takes its phone number from the first
  // bill of the group. A receiver An with `sdt` 0123 and two bills reads "An-0123 - (2)". Taking
  // `items[0]` relies on a section having at least one bill.
  return (
    <BillListScreen
      title={localize('vdtrahang')}
      list={list}
      search={search}
      onRefresh={reasons.reload}
      sectionOf={({ tennguoinhan = '' }) => tennguoinhan}
      keyOf={codeOf}
      renderHeader={({ key, items }, isFolded, fold) => (
        <CustomerHeader
          name={key}
          title={`${key}-${items[0]!.sdt ?? ''}`}
          count={items.length}
          phone={items[0]!.sdt}
          isFolded={isFolded}
          onFold={() => fold(key)}
        />
      )}
      renderItem={(bill) => (
        <DeliveryCard
          bill={bill}
          isSelected={choice.isSelected(bill)}
          failure={choice.failureOf(bill)}
          onChoose={() => choice.toggle(bill)}
          onPress={() => setOpened(bill)}
        />
      )}
      footer={count > 0 && <QuickReport reasons={reasons} count={count} onReport={report} />}
      busy={isReporting}
    >
      {opened && (
        <IssueSheet code={codeOf(opened)} title={codeOf(opened)} type="express" onClose={() => setOpened(undefined)}>
          <BillActions actions={nextSteps.map(([text, route]) => [text, () => goOn(route, opened)])} />
        </IssueSheet>
      )}
    </BillListScreen>
  );
}
