/*
 * Joins the two sides of document handovers in one hub: the statements already made, and the bills
 * whose documents are still owed. The hub passes the chosen days, the status and the receiver down
 * to its pages. `Statements` turns them into a paged query and leaves the look and the steps of a
 * statement to `documentStatements`.
 */
import { documentHandoverPages } from '@/api/courier/documentHandovers';
import { usePagedList } from '@/components/data/usePagedList';
import { dataStatusListDOC } from '@/constants/courierStatuses';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { dataFilterlast7day } from '@/utils/days';
import { localize } from '@/utils/localize';
import { allStatuses, StatementHub, type Hub, type PageProps } from '../StatementHub';
import { StatementList } from '../StatementList';
import { documentStatements } from './documentStatements';
import { OwedDocumentBills } from './OwedDocumentBills';

/**
 * The editors for new and existing statements both leave for this screen with tab 0, so the order
 * of `pages` matters to them as well.
 */
const hub: Hub = {
  titles: [localize('bangkechungtu'), localize('bangkechungtu')],
  statuses: dataStatusListDOC,
  firstPeriod: dataFilterlast7day,
  pages: [Statements, OwedDocumentBills],
};

/** The signed documents of delivered bills, on their way from the courier to the office. */
export default function ListLicencse({ route }: ScreenProps<'ListLicencse'>) {
  return <StatementHub hub={hub} params={route.params} />;
}

function Statements({ fromDate, toDate, status, showAll, receiver }: PageProps) {
  const courier = useCourier();
  // "All statuses" is a choice of the screen and no code of the service, so it goes out as
  // undefined.
  const list = usePagedList(
    documentHandoverPages,
    courier && {
      PageNum: 1,
      PageSize: 20,
      AndroidKey: courier.androidKey,
      StartDate: fromDate,
      EndDate: toDate,
      StatusDochandover: status === allStatuses ? undefined : status,
    },
    { keyOf: documentStatements.codeOf },
  );

  return (
    <StatementList
      kind={documentStatements}
      list={list}
      receiver={receiver}
      onMoved={status === allStatuses ? undefined : showAll} // the statement stays in sight in its new state
    />
  );
}
