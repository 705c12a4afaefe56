import { createTicket, getTicketList } from '@/api/tickets/resignations';
import { recordKind } from '@/components/data/records/kinds';
import { TICKET_KIND } from '@/constants/tickets';
import { dayText } from '@/utils/dateTexts';

/** Refused and cancelled: whoever files again wants another one. */
const ended = [3, 6];

export const newResignation = recordKind(
  {
    name: 'resignation',
    subApp: 'QOV',
    make: createTicket,
    about: ({ request_user_erp_code }) => request_user_erp_code,
  },
  async ({ user_erp_code }) =>
    (await getTicketList({ user_erp_code, ticket_type_id: TICKET_KIND.resignation })).data?.filter(
      ({ status_id = 0 }) => !ended.includes(status_id),
    ),
  {
    newBy: 'list',
    // The last working day is a day, whatever time was sent with it.
    shown: (row, { due_date_at }) => ({
      summary: row.summary,
      due_date_at: dayText(row.due_date_at) === dayText(due_date_at) ? due_date_at : row.due_date_at,
    }),
    tell: ({ summary = '' }) => summary,
  },
);
