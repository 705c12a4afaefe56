/*
 * Shows the tickets of one tab, narrowed by a filter or a keyword. The single state is `filter`:
 * the active tab is worked out from it, and the query is the same filter with the days of its
 * period renewed. The header search, a change of tab and the filter screen all end in `onFilter`,
 * which sets the filter and reloads.
 */
import { useState } from 'react';

import { ticketPages, type TicketFilter, type TicketListItem } from '@/api/tickets/tickets';
import { useToday } from '@/components/data/useDay';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Card } from '@/components/rows/Card';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { LIMIT_PER_PAGE } from '@/constants/fleet';
import { TICKET_STATUS, TICKET_TYPE } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { DD_MM_YYYY_FORMAT, dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { dated } from '../filter/choices';
import { Fact, IconDueDate, IconPerson } from '../shared/Fact';
import { aboveFilterButton, FilterButton } from '../shared/FilterButton';
import { HeaderWithPeopleInfoTicket } from '../shared/HeaderWithPeopleInfoTicket';
import { RecordHead } from '../shared/RecordHead';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

const tabs = [
  { name: 'Chờ duyệt', monitorType: 2 },
  { name: 'Quản lý', monitorType: 1 },
  { name: 'Đã phê duyệt', monitorType: 3 },
];

/**
 * The bare query of a tab, with no filter or keyword. Starting from it is how a search or a change
 * of tab drops what was set before.
 */
const allOf = (tab: number): TicketFilter => ({ page: 1, limit: LIMIT_PER_PAGE, monitor_type: tabs[tab]!.monitorType });

/** The tickets that wait for the user, that the user manages, and that the user has approved. */
export default function TicketList() {
  const [filter, setFilter] = useState(allOf(0));
  const asked = useToday(() => dated(filter));
  // `keepsRows: false` takes the old rows away when the query changes. Otherwise tickets that wait
  // for approval could stay under another tab whose load has failed.
  const list = usePagedList(ticketPages, asked, { keepsRows: false });
  // Derived from the filter, so the two cannot disagree: `monitor_type` 3 gives index 2. A value
  // that no tab has gives -1, which becomes the first tab.
  const tab = Math.max(
    0,
    tabs.findIndex(({ monitorType }) => monitorType === filter.monitor_type),
  );

  function onFilter(wanted: TicketFilter) {
    setFilter(wanted);
    list.reload();
  }

  const search = useHeaderSearch('Tìm theo từ khóa', (q) => onFilter({ ...allOf(tab), q }));

  function changeTab(index: number) {
    // Pressing the tab that is already open keeps its filter and keyword.
    if (index === tab) return;
    // The search is closed along with its keyword, because the new tab starts from its bare query.
    search.close();
    onFilter(allOf(index));
  }

  function openFilter() {
    // `finish` gives the keyword of a search still under way, or undefined if there is none. With
    // a keyword, the form starts from the bare tab and that keyword, as a search drops the filter.
    // Otherwise it starts from the current filter.
    const q = search.finish();
    navigate('TicketFilter', {
      ticketListParams: q === undefined ? filter : { ...allOf(tab), q },
      // A method in an object literal does not bind its own name, so the call inside reaches the
      // component's `onFilter` and does not recurse. The header is given the keyword from the form
      // first, so that it matches the list.
      onFilter(wanted) {
        search.show(wanted.q);
        onFilter(wanted);
      },
    });
  }

  return (
    <Screen
      header={<HeaderWithPeopleInfoTicket {...search.header} />}
      background={ColorPalette.background}
      busy={list.isLoading}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={changeTab}>
        <PagedList
          list={list}
          empty="Không tìm thấy đề nghị"
          contentContainerStyle={aboveFilterButton}
          renderItem={(ticket) => <TicketCard ticket={ticket} monitorType={filter.monitor_type} />}
        />
      </SwipeTabs>
      <FilterButton onPress={openFilter} />
    </Screen>
  );
}

/**
 * `monitorType` travels on to the detail screen, so a ticket opened from "Chờ duyệt" arrives there
 * with 2.
 */
function TicketCard({ ticket, monitorType }: { ticket: TicketListItem; monitorType: number }) {
  const { id, ticket_type_id } = ticket;
  return (
    <Card onPress={() => navigate('DetailedTicket', { id, ticket_type_id, monitorType })}>
      <RecordHead
        priority={ticket.priority}
        number={`#${id}`}
        kind={TICKET_TYPE[ticket_type_id ?? '']?.name}
        status={TICKET_STATUS[ticket.status_id ?? '']}
      />
      <Text style={TicketDetailStyles.title}>{ticket.summary}</Text>
      <Fact Icon={IconPerson} label="Người đề nghị" value={ticket.request_user_name} />
      <Fact Icon={IconDueDate} label={localize('hanxuly')} value={dayText(ticket.due_date_at, DD_MM_YYYY_FORMAT)} />
    </Card>
  );
}
