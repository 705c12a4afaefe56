/*
 * Registers two routes. The filter type is renamed to `TicketListParams` on import, since the
 * screen is also called `TicketFilter`.
 */
import type { TicketFilter as TicketListParams } from '@/api/tickets/tickets';
import NotiTicket from '@/screen/Ticket/lists/NotiTicket';
import TicketFilter from '@/screen/Ticket/lists/TicketFilter';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * `onFilter` hands a filter back to the opener. Being a function, it is lost if the params are
     * serialized.
     */
    TicketFilter: { ticketListParams?: TicketListParams; onFilter?: (filter: TicketListParams) => void } | undefined;
  }
}

export const lists: Screens = { NotiTicket: () => NotiTicket, TicketFilter: () => TicketFilter };
