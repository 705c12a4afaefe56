import type { TicketRecord } from '@/api/tickets/tickets';
import { TICKET_TYPE } from '@/constants/tickets';
import { Block } from '../../shared/Block';
import { DetailedBillOfLading } from './DetailedBillOfLading';
import { DetailedCompensationTicket } from './DetailedCompensationTicket';
import { DetailedPaymentTicket } from './DetailedPaymentTicket';
import { DetailedRecruitment } from './DetailedRecruitment';
import { DetailedResignationTicket } from './DetailedResignationTicket';
import { DetailedShoppingTicket } from './DetailedShoppingTicket';
import { DetailedSystemAccount } from './DetailedSystemAccount';

type Props = { ticketData: TicketRecord; fetchDetailedTicket: (justSaved?: TicketRecord) => void };

/** What a ticket is about. A kind that the app does not know has no body. */
export const TicketBody = (props: Props) =>
  TICKET_TYPE[props.ticketData.ticket_type_id] && (
    <Block title="Nội dung đề nghị">
      <Content {...props} />
    </Block>
  );

function Content({ ticketData, fetchDetailedTicket }: Props) {
  switch (ticketData.ticket_type_id) {
    case 1:
      return <DetailedRecruitment ticketData={ticketData} />;
    case 2:
      return <DetailedShoppingTicket ticketData={ticketData} />;
    case 3:
      return <DetailedPaymentTicket ticketData={ticketData} />;
    case 7:
      return <DetailedCompensationTicket ticketData={ticketData} />;
    case 9:
      return <DetailedResignationTicket ticketData={ticketData} />;
    case 10:
      return <DetailedBillOfLading ticketData={ticketData} />;
    case 11:
      return <DetailedSystemAccount ticketData={ticketData} fetchDetailedTicket={fetchDetailedTicket} />;
  }
}
