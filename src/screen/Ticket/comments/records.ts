/*
 * Describes comments on tickets and on tasks as two kinds of record, each pairing the call that
 * sends one with a way to read back the user's own.
 */
import { getDetailedTask, sendLogsTaskAPI } from '@/api/tickets/tasks';
import { getDetailedTicket, sendLogsTicketAPI, type CommentEntry } from '@/api/tickets/tickets';
import { recordKind } from '@/components/data/records/kinds';
import { storedUser } from '@/store/users';

const own = (notes: CommentEntry[] = []) =>
  notes.filter(({ full_name }) => full_name === storedUser('Ticket')?.full_name);

/** How a note begins, as it was typed: a message has no room for a whole one. */
function beginningOf({ note = '' }: CommentEntry) {
  // Tags go before `&lt;` is turned back, or a typed "<b>" would be dropped as one: "<p>a
  // &lt;b></p>" becomes "a <b>".
  const text = note
    .replace(/<[^>]*>/g, '')
    .replaceAll('&lt;', '<')
    .trim();
  return text.length > 80 ? `${text.slice(0, 80)}…` : text;
}

/**
 * Shared by both kinds, so a change here applies to tickets and tasks alike.
 */
const marks = {
  newBy: ({ created_at }: CommentEntry) => created_at,
  shown: ({ note }: CommentEntry) => ({ note }),
  tell: beginningOf,
};

/**
 * A ticket without `include` counts as one without comments.
 */
export const ticketComment = recordKind(
  { name: 'ticketComment', subApp: 'Ticket', make: sendLogsTicketAPI, about: ({ ticket_id }) => ticket_id },
  async ({ ticket_id }) => own((await getDetailedTicket({ id: ticket_id })).data.include?.ticket_note),
  marks,
);

export const taskComment = recordKind(
  { name: 'taskComment', subApp: 'Ticket', make: sendLogsTaskAPI, about: ({ task_id }) => task_id },
  async ({ task_id }) => own((await getDetailedTask({ id: task_id })).data.list_comment),
  marks,
);
