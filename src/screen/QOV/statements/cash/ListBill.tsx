/*
 * Sets up the hub with two pages, the cash statements and the owed bills, and loads the statements
 * for the filters that the hub hands down. The paged records are grouped into families before they
 * reach the list.
 */
import { statementPages } from '@/api/courier/statements';
import { usePagedList } from '@/components/data/usePagedList';
import { dataStatusListBill } from '@/constants/courierStatuses';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { dataFilterBK } from '@/utils/days';
import { localize } from '@/utils/localize';
import { allStatuses, StatementHub, type Hub, type PageProps } from '../StatementHub';
import { StatementList } from '../StatementList';
import { inFamilies } from './cash';
import { cashStatements } from './cashStatements';
import { OwedBills } from './OwedBills';

/**
 * Titles and pages go in the same order. `CreateDebBill` returns with tab 0, so moving the
 * statements page would change where it lands.
 */
const hub: Hub = {
  titles: [localize('bangkevandon'), 'Danh sách vận đơn'],
  statuses: dataStatusListBill,
  firstPeriod: dataFilterBK,
  pages: [Statements, OwedBills],
};

/** The cash that the courier has collected, on its way to the company's account. */
export default function ListBill({ route }: ScreenProps<'ListBill'>) {
  return <StatementHub hub={hub} params={route.params} />;
}

function Statements({ fromDate, toDate, status, receiver }: PageProps) {
  const courier = useCourier();
  // Without a courier no query is passed. The choice of all statuses is spelled out as the four
  // codes.
  const list = usePagedList(
    statementPages,
    courier && {
      page: 1,
      limit: 20,
      androidKey: courier.androidKey,
      fromDate,
      toDate,
      status: status === allStatuses ? '01,02,03,04' : status,
    },
  );

  // Grouping runs over all items loaded so far, so a child from a later page still moves below its
  // parent.
  return <StatementList kind={cashStatements} list={{ ...list, items: inFamilies(list.items) }} receiver={receiver} />;
}
