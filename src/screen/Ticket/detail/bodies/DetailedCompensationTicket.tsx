/*
 * Shows the first complaint case of a compensation ticket as labelled rows, with a link to a
 * screen that gets the whole ticket.
 */
import type { Id } from '@/api/client/engine';
import type { TicketOf } from '@/api/tickets/tickets';
import type { CompensationValues } from '@/api/tickets/ticketValues';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { navigate } from '@/navigation/ref';
import { LinkRow } from '../../shared/links';

type Complaint = NonNullable<CompensationValues['ComplaintCaseInfo']>[number] & { code?: Id };

const rows: InfoRow<Complaint>[] = [
  { label: 'Mã KNĐB:', value: (complaint) => complaint.code },
  { label: 'Trạng thái:', value: (complaint) => complaint.status },
  { label: 'Vận đơn:', value: (complaint) => complaint.bill },
  { label: 'Loại KNĐB:', value: (complaint) => complaint.complaintCaseType },
  { label: 'Tên khách hàng:', value: (complaint) => complaint.customer_name },
  { label: 'SĐT:', value: (complaint) => complaint.customerPhone },
];

export function DetailedCompensationTicket({ ticketData }: { ticketData: TicketOf<'compensation'> }) {
  // The code comes from the ticket itself, not from the complaint, and is spread last so that it
  // replaces any code the complaint might carry. Without a complaint the spread adds nothing, and
  // the rows still get an object holding just the code.
  const complaint = { ...ticketData.include?.ticket_values?.ComplaintCaseInfo?.[0], code: ticketData.compensation_id };

  return (
    <>
      <InfoRows item={complaint} rows={rows} missing="" />
      <LinkRow text="Thông tin thêm" onPress={() => navigate('AdditionalCompensationInfo', { ticket: ticketData })} />
    </>
  );
}
