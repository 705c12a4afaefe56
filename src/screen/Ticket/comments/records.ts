import { getDetailedTask, sendLogsTaskAPI } from '@/api/tickets/tasks';
import { getDetailedTicket, sendLogsTicketAPI, type CommentEntry } from '@/api/tickets/tickets';
import { recordKind } from '@/components/data/records/kinds';
import { storedUser } from '@/store/users';

const own = (notes: CommentEntry[] = []) =>
  notes.filter(({ full_name }) => full_name === storedUser('Ticket')?.full_name);

const marks = {
  newBy: ({ created_at }: CommentEntry) => created_at,
  shown: ({ note }: CommentEntry) => ({ note }),
  tell: ({ note = '' }: CommentEntry) => note.replace(/<[^>]*>/g, '').trim(),
};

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
