/*
 * Sets out, screen by screen, what each is opened with: one entry, or an array of labelled
 * variants. Params are either literals or functions of the sandbox's data. The functions look
 * their tickets up by the ids fixed here, so those ids must agree with the tickets that the data
 * holds.
 */
import { TICKET_KIND } from '../../src/constants/tickets';
import type { TicketOf } from '../../src/api/tickets/tickets';
import type { TicketValues } from '../../src/api/tickets/ticketValues';
import type { Sandbox } from '..';
import type { Tour } from '../tour';
import { ticketOf } from './tickets';

/**
 * The caller names the kind and the double cast takes its word for it, so an id of another kind
 * would compile and give the wrong fields.
 */
const ticket = <Kind extends keyof TicketValues>({ tickets }: Sandbox['data'], id: number) =>
  ticketOf(tickets, id) as unknown as TicketOf<Kind>;

const kinds = {
  recruitment: 1001,
  shopping: 1003,
  payment: 1005,
  compensation: 1007,
  resignation: 1009,
  deduction: 1011,
  accounts: 1012,
};

export const tour: Tour = {
  MainTabTicket: [{ tab: 'Tickets' }, { tab: 'DashboardTask' }],
  TicketFilter: { params: { ticketListParams: { monitor_type: 2, limit: 20 } } },
  NotiTicket: {},
  TaskList: {},
  TaskFilter: [0, 1].map((tabIndex) => ({ label: tabIndex ? 'list' : 'overview', params: { tabIndex } })),
  DetailedTask: { params: { id: 501 } },
  changePassword: {},
  forgotPassword: {},

  DetailedTicket: Object.entries(kinds).map(([label, id]) => ({ label, params: { id, monitorType: 2 } })),
  editApproval: { params: (data) => ({ ticketData: ticket<'recruitment'>(data, 1001) }) },
  AdditionalCompensationInfo: { params: (data) => ({ ticket: ticket<'compensation'>(data, 1007) }) },
  AdditionalPaymentInfo: Object.entries({ assets: 1005, fares: 1006 }).map(([label, id]) => ({
    label,
    // Each entry keeps its own id: 'assets' reads ticket 1005, 'fares' reads 1006.
    params: (data) => ({ ticketData: ticket<'payment'>(data, id) }),
  })),
  AdditionalResignationInfo: (['shopping', 'it', 'cs', 'accountant', 'hr', 'final'] as const).map((departmentType) => ({
    label: departmentType,
    params(data) {
      // Ticket 1010 serves 'final' alone; the five other sections read 1009.
      const { id, user_quit_id, include } = ticket<'resignation'>(data, departmentType === 'final' ? 1010 : 1009);
      const ticket_values = include?.ticket_values;
      // Hands over these few fields, not the whole ticket.
      return {
        ticketData: { id, ticket_type_id: TICKET_KIND.resignation, user_quit_id, include: { ticket_values } },
        departmentType,
      };
    },
  })),
  AdditionalShoppingInfo: { params: { ticketId: 1003 } },
  ListBillOfLading: {
    params(data) {
      // An address has no room for all of its bills.
      const list_details = ticket<'deduction'>(data, 1011).include?.ticket_values?.list_details?.slice(0, 5);
      // With no list on the ticket, `list_details` is undefined here, not empty.
      return {
        ticketData: { id: 1011, ticket_type_id: TICKET_KIND.deduction, include: { ticket_values: { list_details } } },
      };
    },
  },
};
