/*
 * Lists the notices of the ticket service under three tabs and opens the record that a notice is
 * about. The active tab's entry is spread into `Notices`, so its `type` picks the notices to load,
 * its `statuses` name the state of the record and its `open` says where a tap leads. A tap marks
 * the notice as read and opens the record at once, without waiting for the service.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { noteChange } from '@/api/client/engine';
import { ticketNoticePages, updateNotificationTicket, type TicketNotification } from '@/api/tickets/ticketNotices';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Card } from '@/components/rows/Card';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { STATUS_TASK, TICKET_STATUS } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { parseObject } from '@/utils/json';
import { showFailure } from '@/utils/messages';
import { RecordHead } from '../shared/RecordHead';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

type Tab = {
  name: string;
  type: 'ticket' | 'task' | 'general';
  /** The statuses of the records that its notices are about. Notices of the system are about none. */
  statuses?: typeof TICKET_STATUS;
  /**
   * Without it, a tap only marks the notice as read.
   */
  open?: (notice: TicketNotification) => void;
};

const tabs: Tab[] = [
  {
    name: 'Ticket',
    type: 'ticket',
    statuses: TICKET_STATUS,
    // A notice of type 'APPROVE' opens the ticket with `monitorType` 2, as the tab "Chờ duyệt" of
    // the ticket list does. Other types, such as 'UPDATE', open it with 1.
    open: ({ ref_id, type }) => navigate('DetailedTicket', { id: ref_id, monitorType: type === 'APPROVE' ? 2 : 1 }),
  },
  { name: 'Task', type: 'task', statuses: STATUS_TASK, open: ({ ref_id }) => navigate('DetailedTask', { id: ref_id }) },
  { name: 'Hệ thống', type: 'general' },
];

/** What the ticket service has told the user. */
export default function NotiTicket() {
  const [active, setActive] = useState(0);
  return (
    <Screen title="Thông báo" background={ColorPalette.background}>
      <SwipeTabs tabs={tabs} active={active} onChange={setActive}>
        <Notices {...tabs[active]!} />
      </SwipeTabs>
    </Screen>
  );
}

function Notices({ type, statuses, open }: Tab) {
  // `Notices` stays mounted when the tab changes, and the new `type` is what makes the list ask
  // for other notices.
  const list = usePagedList(ticketNoticePages, { type });

  function read(notice: TicketNotification) {
    // `noteChange` runs whether the update succeeds or fails, and `finally` passes the outcome on.
    // Only a success reloads the list, which then shows the notice as read, while a failure is
    // shown as a message.
    updateNotificationTicket(notice.id, { ...notice, read: 1 })
      .finally(noteChange)
      .then(list.reload, showFailure);
    open?.(notice);
  }

  // The overlay is for a list with no rows yet. A reload while notices are on show does not cover
  // them.
  return (
    <>
      <PagedList
        list={list}
        empty="Không có thông báo"
        renderItem={(notice) => <Notice notice={notice} statuses={statuses} onPress={() => read(notice)} />}
      />
      <LoadingOverlay isLoading={list.isLoading && list.items.length === 0} textcustom="Đang tải..." />
    </>
  );
}

type NoticeProps = Pick<Tab, 'statuses'> & { notice: TicketNotification; onPress: () => void };

function Notice({ notice, statuses, onPress }: NoticeProps) {
  // `data` is text from the service and may not be readable. The fallback to an empty object keeps
  // such a notice in the list, just without a priority or status.
  const { priority, status_id } = parseObject<{ priority?: string; status_id?: number }>(notice.data) ?? {};
  // Only a `read` of exactly 0 gives the look of an unread notice. The number, such as #1004, is
  // left out on the tab without `statuses`, whose notices belong to no record.
  return (
    <Card style={[styles.card, notice.read === 0 && styles.unread]} onPress={onPress}>
      <RecordHead
        priority={priority}
        number={statuses && `#${notice.ref_id ?? ''}`}
        kind={dayText(notice.created_at, 'DD/MM/YYYY HH:mm:ss')}
        status={statuses?.[status_id ?? '']}
        isStatusBelow
      />
      <Text style={TicketDetailStyles.text}>{notice.content}</Text>
    </Card>
  );
}

/**
 * `unread` comes after `card` in the style array, so its border colour wins.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: ColorPalette.hairline },
  unread: { borderColor: ColorPalette.attention, backgroundColor: ColorPalette.bgBook },
});
