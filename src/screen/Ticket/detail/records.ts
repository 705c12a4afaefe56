import {
  approveTicket,
  rejectOrPendingTicket,
  type TicketApprovalEntry,
  type TicketRecord,
} from '@/api/tickets/tickets';
import { sysnERP } from '@/api/tickets/ticketDetails';
import type { Id } from '@/api/client/engine';
import { recordKind } from '@/components/data/records/kinds';
import { APPROVE_STATUS, PENDING_OR_REJECT_STATUS, TICKET_STATUS } from '@/constants/tickets';
import { storedUser } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { storedTicket } from './useTicket';

// What is decided about a ticket. Whoever stands at two levels would pass the second one with a repeated request.

const about = ({ id }: { id: Id }) => id;

type Decision = TicketApprovalEntry & { ticket: Id; status_id?: number };

/** The user's own decisions that a ticket holds: approvals, or refusals and postponements. */
export const ownDecisions = ({ id, status_id, include }: TicketRecord, outcome = APPROVE_STATUS): Decision[] =>
  (include?.ticket_approval ?? [])
    .filter(
      ({ is_approved, user_info }) => is_approved === outcome && isSameId(user_info?.id, storedUser('Ticket')?.id),
    )
    .map((entry) => ({ ...entry, ticket: id, status_id }));

export const approval = recordKind(
  { name: 'ticketApproval', subApp: 'Ticket', make: approveTicket, about },
  async ({ id }) => ownDecisions(await storedTicket(id)),
  {
    newBy: 'list',
    shown: () => ({}),
    keyOf: ({ ticket, ordered, approval_level_id }) => `${ticket} ${ordered} ${approval_level_id}`,
    tell: ({ approval_level }) => `Duyệt, ${approval_level}`,
  },
);

export const refusal = recordKind(
  {
    name: 'ticketRefusal',
    subApp: 'Ticket',
    make: rejectOrPendingTicket,
    about: ({ id, status_id }) => [id, status_id], // a postponed ticket may be refused next
  },
  async ({ id }) => ownDecisions(await storedTicket(id), PENDING_OR_REJECT_STATUS),
  {
    newBy: 'list',
    shown: ({ status_id }) => ({ status_id }),
    keyOf: ({ ticket, ordered, approval_level_id, status_id }) =>
      `${ticket} ${ordered} ${approval_level_id} ${status_id}`,
    tell: ({ status_id = 0 }) => TICKET_STATUS[status_id]?.name ?? '',
  },
);

/** No service tells whether a payment has reached the ERP. */
export const erpTransfer = recordKind({ name: 'erpTransfer', subApp: 'Ticket', make: sysnERP, about: (id) => id });
