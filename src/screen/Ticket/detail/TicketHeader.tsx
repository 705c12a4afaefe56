/*
 * Draws the card at the top of a ticket: a heading with priority, number, kind and status, then
 * the summary if there is one, then a table of labelled rows. The ticket may be undefined, and the
 * optional lookups let the card render all the same. Place names come from the caller and are
 * spread over the ticket, so they win where both have the same field.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { TICKET_KIND, TICKET_STATUS, TICKET_TYPE } from '@/constants/tickets';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { BlockTitle } from '../shared/Block';
import { RecordHead } from '../shared/RecordHead';

type Places = { org?: string; office?: string; department?: string };
type Facts = Partial<TicketRecord> & Places;

/**
 * One date feeds two rows whose conditions are exact opposites, so a resignation shows it as the
 * leaving day and anything else as the approval deadline.
 */
const dueDay = ({ due_date_at }: Facts) => dayText(due_date_at, dateFormatDMY);

const rows: InfoRow<Facts>[] = [
  { label: 'Mã đề nghị gốc:', value: (ticket) => ticket.parent_id || undefined },
  { label: 'Hạn duyệt: ', value: dueDay, when: (ticket) => ticket.ticket_type_id !== TICKET_KIND.resignation },
  { label: 'Ngày nghỉ việc: ', value: dueDay, when: (ticket) => ticket.ticket_type_id === TICKET_KIND.resignation },
  { label: 'Chi nhánh:', value: (ticket) => ticket.org },
  { label: 'Bưu cục:', value: (ticket) => ticket.office },
  { label: 'Phòng ban:', value: (ticket) => ticket.department },
  { label: 'Người yêu cầu:', value: (ticket) => ticket.request_user_name },
  { label: 'Mô tả chi tiết:', value: (ticket) => ticket.description, isLong: true, missing: '' },
];

/** What every ticket has, whatever its kind. */
export const TicketHeader = ({ ticket, places }: { ticket?: TicketRecord; places: Places }) => (
  <Card>
    <RecordHead
      priority={ticket?.priority}
      number={`#${ticket?.id ?? ''}`}
      kind={TICKET_TYPE[ticket?.ticket_type_id ?? '']?.name}
      status={TICKET_STATUS[ticket?.status_id ?? '']}
    />
    {!!ticket?.summary && <BlockTitle>{ticket.summary}</BlockTitle>}
    <InfoRows item={{ ...ticket, ...places }} rows={rows} />
  </Card>
);
