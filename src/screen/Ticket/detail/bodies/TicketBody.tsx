/*
 * Picks the body of a ticket by its kind and puts it into a titled block. Two lookups take part:
 * the table of types decides whether there is a block at all, and the switch decides what goes
 * inside. A new kind therefore needs an entry in both.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import { TICKET_KIND, TICKET_TYPE } from '@/constants/tickets';
import { Block } from '../../shared/Block';
import { DetailedBillOfLading } from './DetailedBillOfLading';
import { DetailedCompensationTicket } from './DetailedCompensationTicket';
import { DetailedPaymentTicket } from './DetailedPaymentTicket';
import { DetailedRecruitment } from './DetailedRecruitment';
import { DetailedResignationTicket } from './DetailedResignationTicket';
import { DetailedShoppingTicket } from './DetailedShoppingTicket';
import { DetailedSystemAccount } from './DetailedSystemAccount';

/**
 * The callback takes the ticket that was just saved, or nothing.
 */
type Props = { ticketData: TicketRecord; fetchDetailedTicket: (justSaved?: TicketRecord) => void };

/** What a ticket is about. A kind that the app does not know has no body. */
export const TicketBody = (props: Props) =>
  TICKET_TYPE[props.ticketData.ticket_type_id] && (
    <Block title="Nội dung đề nghị">
      <Content {...props} />
    </Block>
  );

/**
 * Each case narrows the ticket to the type its body expects, so no casts are needed. A kind
 * without a case falls through and returns nothing, which leaves the block with its title alone.
 */
function Content({ ticketData, fetchDetailedTicket }: Props) {
  switch (ticketData.ticket_type_id) {
    case TICKET_KIND.recruitment:
      return <DetailedRecruitment ticketData={ticketData} />;
    case TICKET_KIND.shopping:
      return <DetailedShoppingTicket ticketData={ticketData} />;
    case TICKET_KIND.payment:
      return <DetailedPaymentTicket ticketData={ticketData} />;
    case TICKET_KIND.compensation:
      return <DetailedCompensationTicket ticketData={ticketData} />;
    case TICKET_KIND.resignation:
      return <DetailedResignationTicket ticketData={ticketData} />;
    case TICKET_KIND.deduction:
      return <DetailedBillOfLading ticketData={ticketData} />;
    // Of these bodies only the accounts get the callback, because decisions are saved from within
    // the body itself.
    case TICKET_KIND.accounts:
      return <DetailedSystemAccount ticketData={ticketData} fetchDetailedTicket={fetchDetailedTicket} />;
  }
}
