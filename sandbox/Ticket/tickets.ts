/*
 * Answers the calls that open, approve, refuse, edit and discuss a ticket. Whose turn it is gets
 * derived afresh by currentApprovals from the approval entries and the status, so a decision marks
 * an entry and lets log write the status, the time and the history.
 */
import { TICKET_KIND } from '../../src/constants/tickets';
import type { Id } from '../../src/api/client/engine';
import {
  approveTicket,
  deleteLogsTicketAPI,
  getDetailedTicket,
  rejectOrPendingTicket,
  sendLogsTicketAPI,
  updateTicket,
} from '../../src/api/tickets/tickets';
import type { Person } from '../cast';
import { asker, type Answers } from '../frame';
import type { TicketData } from '.';
import { commentBy, daysAgo, logBy } from './notes';
import type { StoredTicket } from './records';

export const ticketOf = ({ tickets }: TicketData, id?: Id) => tickets.find((ticket) => ticket.id === Number(id));

/** The entries of the first step that is not through. A postponed ticket waits for the one who postponed it. */
export function currentApprovals({ status_id = 0, include }: StoredTicket) {
  // Ticket 1003 starts with its first step approved: entries of steps 2, 2 and 3 are left, and
  // both of step 2 are returned. An entry marked 2 stays open, which keeps a postponed ticket with
  // its approver. The entries must be in step order, as the first open one sets the step.
  const open = [1, 2, 4].includes(status_id) ? include.ticket_approval.filter((entry) => entry.is_approved !== 1) : [];
  return open.filter(({ ordered }) => ordered === open[0]?.ordered);
}

const turnOf = (ticket: StoredTicket, { id }: Person) =>
  currentApprovals(ticket).find(({ user_info }) => Number(user_info.id) === id);

/** Whether a ticket stands in somebody's list, by `monitor_type`. */
export const isListed: Record<number, (ticket: StoredTicket, person: Person) => boolean> = {
  1: (ticket, { id }) => ticket.request_user_id === id,
  2: (ticket, person) => !!turnOf(ticket, person),
  3: ({ include }, { id }) =>
    include.ticket_approval.some((entry) => entry.user_info.id === id && entry.is_approved === 1),
};

/** Writes what the asker has done into the history. */
export function log(ticket: StoredTicket, note: string, status_id = ticket.status_id ?? 0) {
  ticket.include.ticket_logs.push(logBy(asker(), status_id, note));
  Object.assign(ticket, { status_id, updated_at: daysAgo(0) });
}

const missing = { success: false, message: 'Không tìm thấy đề nghị' };
const notYours = { success: false, message: 'Đề nghị này không chờ bạn phê duyệt' };

export function answerTickets({ answer }: Answers, data: TicketData) {
  answer(getDetailedTicket, (_, id) => {
    const ticket = ticketOf(data, id);
    return ticket ? { success: true, data: ticket } : missing;
  });

  answer(approveTicket, ({ id }) => {
    const ticket = ticketOf(data, id);
    const turn = ticket && turnOf(ticket, asker());
    if (!turn) return notYours;
    turn.is_approved = 1;
    const afterLast = ticket.ticket_type_id === TICKET_KIND.resignation ? 11 : 5; // a resignation is then cleared
    // The entry has to be marked before this line, since currentApprovals must no longer find it.
    // While a fellow approver or a later step is open, the status is 2.
    log(ticket, 'đã phê duyệt', currentApprovals(ticket).length > 0 ? 2 : afterLast);
    return { success: true, data: { id } };
  });

  answer(rejectOrPendingTicket, ({ id, status_id, reason }) => {
    const ticket = ticketOf(data, id);
    const turn = ticket && turnOf(ticket, asker());
    if (!turn) return notYours;
    // Status 3 closes the ticket to further approvals, whereas 4 leaves the turn with the same
    // person, who can still approve.
    turn.is_approved = 2;
    log(ticket, `đã ${status_id === 3 ? 'từ chối' : 'hoãn'} với lý do: ${reason}`, status_id);
    return { success: true, data: { id } };
  });

  answer(updateTicket, ({ ticket_values, ticket_approval, sub_approved_user, status_id, note }, id) => {
    const ticket = ticketOf(data, id);
    if (!ticket) return missing;
    // Object.assign skips undefined sources, so parts that were not sent stay as they are.
    Object.assign(ticket.include, ticket_values && { ticket_values }, ticket_approval && { ticket_approval });
    // Kept as JSON text, the form createTicketRecord gives it.
    if (sub_approved_user) ticket.sub_approved_user = JSON.stringify(sub_approved_user);
    log(ticket, note?.trim() ?? 'đã cập nhật đề nghị', status_id);
    return { success: true };
  });

  answer(sendLogsTicketAPI, ({ ticket_id, note }) => {
    const ticket = ticketOf(data, ticket_id);
    ticket?.include.ticket_note.unshift(commentBy(asker(), data.nextId(), note));
    return ticket ? { success: true } : missing;
  });

  answer(deleteLogsTicketAPI, (_, id) => {
    for (const { include } of data.tickets) {
      const place = include.ticket_note.findIndex((comment) => String(comment.id) === id);
      if (place < 0) continue;
      // The comment was found but bears another name, so the search ends and the refusal below is
      // sent.
      if (include.ticket_note[place]?.full_name !== asker().name) break;
      include.ticket_note.splice(place, 1);
      return { success: true };
    }
    return { success: false, message: 'Bạn chỉ có thể xóa bình luận của mình' };
  });
}
