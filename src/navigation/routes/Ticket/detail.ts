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
    editApproval: { ticketData: TicketRecord; onRefresh?: (id: Id) => void };
    AdditionalCompensationInfo: { ticket?: TicketOf<7> } | undefined;
    AdditionalPaymentInfo: { ticketData?: TicketOf<3> } | undefined;
    AdditionalResignationInfo: { ticketData?: TicketOf<9>; departmentType: ClearingDepartmentId };
    AdditionalShoppingInfo: { ticketId?: Id } | undefined;
    ListBillOfLading: { ticketData?: TicketOf<10> } | undefined;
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
