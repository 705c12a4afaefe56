/*
 * Shows the deduction sheet of a ticket as labelled rows, with a link that opens its list of
 * bills. The approvals of the ticket are first reduced to one flag, which is merged into the sheet
 * so that the status row can read both from a single item.
 */
import type { TicketOf } from '@/api/tickets/tickets';
import type { DeductionValues } from '@/api/tickets/ticketValues';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { APPROVE_STATUS } from '@/constants/tickets';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { LinkRow } from '../../shared/links';

type Sheet = DeductionValues & { isApproved: boolean };

/**
 * The keys are text with a leading zero, so a numeric 5 would not find "05". A code outside the
 * table gives undefined.
 */
const statuses: Record<string, string | undefined> = {
  '01': 'Đã tạo ticket',
  '02': 'Chờ duyệt Ticket',
  '03': 'Đã từ chối',
  '04': 'Đã hoãn',
  '05': 'Đang duyệt',
  '06': 'Đã giảm trừ',
};

/** The sheet stays at "05" after its last approval, until the amounts are deducted. */
const statusOf = ({ ticket_status = '', isApproved }: Sheet) =>
  ticket_status === '05' && isApproved ? 'Đã duyệt' : statuses[ticket_status];

const rows: InfoRow<Sheet>[] = [
  { label: 'Mã bảng kê:', value: (sheet) => sheet.bill_deduct_code },
  { label: 'Trạng thái bảng kê:', value: statusOf },
  { label: 'Tổng tiền giảm trừ:', value: (sheet) => formatCurrency(sheet.deduct_total_amt) },
  { label: 'Ngày giao dịch:', value: (sheet) => dayText(sheet.datetrx) },
  { label: 'Diễn giải:', value: (sheet) => sheet.bill_deduct_note, isLong: true, missing: '' },
];

export function DetailedBillOfLading({ ticketData }: { ticketData: TicketOf<'deduction'> }) {
  const { ticket_values, ticket_approval } = ticketData.include ?? {};
  // One approval that is not yet given makes this false, while an empty or absent list makes it
  // true. The flag changes the status text only at "05": there true gives "Đã duyệt" and false
  // gives "Đang duyệt".
  const isApproved = (ticket_approval ?? []).every(({ is_approved }) => is_approved === APPROVE_STATUS);

  return (
    <>
      <InfoRows item={{ ...ticket_values, isApproved }} rows={rows} />
      <LinkRow text="Danh sách vận đơn" onPress={() => navigate('ListBillOfLading', { ticketData })} />
    </>
  );
}
