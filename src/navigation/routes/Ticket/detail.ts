/*
 * Registers seven ticket-detail routes and merges their params into the shared `RouteParams`. Two
 * entries name a required key. The other five can open without params, so their screens have to
 * allow for a missing ticket or id.
 */
import type { Id } from '@/api/client/engine';
import type { TicketOf, TicketRecord } from '@/api/tickets/tickets';
import type { ClearingDepartmentId } from '@/constants/tickets';
import EditApproval from '@/screen/Ticket/approvers/EditApproval';
import AdditionalResignationInfo from '@/screen/Ticket/clearance/AdditionalResignationInfo';
import DetailedTicket from '@/screen/Ticket/detail/DetailedTicket';
import AdditionalCompensationInfo from '@/screen/Ticket/extraInfo/AdditionalCompensationInfo';
import AdditionalPaymentInfo from '@/screen/Ticket/extraInfo/AdditionalPaymentInfo';
import AdditionalShoppingInfo from '@/screen/Ticket/extraInfo/AdditionalShoppingInfo';
import ListBillOfLading from '@/screen/Ticket/extraInfo/ListBillOfLading';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `monitorType` is the list that it is opened from: 2 to approve, 1 managed, 3 approved. */
    DetailedTicket: { id?: Id; monitorType?: number; ticket_type_id?: number } | undefined;
    /**
     * A function is lost when params are serialized, as in a link or a saved navigation state, so
     * the screen has to work without `onRefresh`.
     */
    editApproval: { ticketData: TicketRecord; onRefresh?: (id: Id) => void };
    /**
     * The key is `ticket` here, but `ticketData` in the routes for payment, resignation and
     * deduction.
     */
    AdditionalCompensationInfo: { ticket?: TicketOf<'compensation'> } | undefined;
    AdditionalPaymentInfo: { ticketData?: TicketOf<'payment'> } | undefined;
    /**
     * The ticket may be missing but the department may not, which is why the table pairs this
     * route with `departmentType`.
     */
    AdditionalResignationInfo: { ticketData?: TicketOf<'resignation'>; departmentType: ClearingDepartmentId };
    /**
     * Takes an id alone, where its neighbours take a whole ticket.
     */
    AdditionalShoppingInfo: { ticketId?: Id } | undefined;
    ListBillOfLading: { ticketData?: TicketOf<'deduction'> } | undefined;
  }
}

export const detail: Screens = {
  DetailedTicket: () => DetailedTicket,
  editApproval: ['ticketData', () => EditApproval],
  AdditionalCompensationInfo: () => AdditionalCompensationInfo,
  AdditionalPaymentInfo: () => AdditionalPaymentInfo,
  AdditionalResignationInfo: ['departmentType', () => AdditionalResignationInfo],
  AdditionalShoppingInfo: () => AdditionalShoppingInfo,
  ListBillOfLading: () => ListBillOfLading,
};
