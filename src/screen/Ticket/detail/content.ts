import type { TicketRecord } from '@/api/tickets/tickets';
import type { PaymentValues } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TICKET_KIND } from '@/constants/tickets';
import { dayText } from '@/utils/dateTexts';
import { paymentRows } from './bodies/DetailedPaymentTicket';

/** What a decision about a ticket rests on. Comments and other approvals do not hold it up: the service judges those. */
export const contentOf = ({ summary, description, due_date_at, include }: TicketRecord) => [
  summary,
  description,
  due_date_at,
  include?.ticket_values,
];

const paymentOf = (ticket: TicketRecord): PaymentValues =>
  (ticket.ticket_type_id === TICKET_KIND.payment && ticket.include?.ticket_values?.[0]) || {};

/** What is told of it when it has changed. */
export const contentRows: InfoRow<TicketRecord>[] = [
  { label: 'Đề nghị', value: ({ summary }) => summary },
  { label: 'Hạn duyệt', value: ({ due_date_at }) => dayText(due_date_at) },
  ...paymentRows.map(({ label, value }) => ({ label, value: (ticket: TicketRecord) => value(paymentOf(ticket)) })),
];
