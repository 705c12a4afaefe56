/*
 * Turns a ticket into label and value rows that show what is being decided. `contentRows` starts
 * with fields found on the ticket itself, then sums up its lines in one row through `linesIn`, and
 * ends with payment details and a count of attachments. The payment rows are written against
 * `PaymentValues`, so they are wrapped to go through `paymentOf` first. For a ticket of another
 * kind they read from an empty object and get undefined.
 */
import { linesOf, type TicketRecord } from '@/api/tickets/tickets';
import type { PaymentValues } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TICKET_KIND } from '@/constants/tickets';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { formatCurrency } from '@/utils/numbers';
import { paymentRows } from './bodies/DetailedPaymentTicket';

/**
 * `ticket_values` is a list for a payment, while `linesIn` reads it as a plain object for a
 * deduction or compensation, so the kind is checked before index 0 is taken. The `{}` lets callers
 * destructure without a check of their own.
 */
const paymentOf = (ticket: TicketRecord): PaymentValues =>
  (ticket.ticket_type_id === TICKET_KIND.payment && ticket.include?.ticket_values?.[0]) || {};

/** What a ticket asks for, where that is no payment. */
function linesIn(ticket: TicketRecord) {
  // Payments have no case here and fall to the empty list, which joins to an empty string; their
  // content comes from the payment rows.
  switch (ticket.ticket_type_id) {
    case TICKET_KIND.recruitment:
      return linesOf(ticket).map((job) => joined(job.job_vacancies_name, job.job_quantity));
    case TICKET_KIND.shopping:
      return linesOf(ticket).map((one) => joined(one.sp_device_name, one.sp_quantity, formatCurrency(one.sp_price)));
    case TICKET_KIND.accounts:
      return linesOf(ticket).map((account) => joined(account.user_erp_code, account.applicationName));
    case TICKET_KIND.deduction:
      return [formatCurrency(ticket.include?.ticket_values?.deduct_total_amt)];
    case TICKET_KIND.compensation: {
      // Either list may be absent: two documents and no fines give two texts.
      const { CaseDocumentInfo, CaseFineInfo } = ticket.include?.ticket_values ?? {};
      return [
        ...(CaseDocumentInfo ?? []).map(({ name, contractPay }) => joined(name, contractPay)),
        ...(CaseFineInfo ?? []).map((fine) =>
          joined(fine.bPartnerAssignCode, formatCurrency(fine.fineAmount), fine.numberOfMount),
        ),
      ];
    }
    default:
      return [];
  }
}

const payeeRows: InfoRow<PaymentValues>[] = [
  { label: 'Số tài khoản', value: ({ pm_ck_stk }) => pm_ck_stk },
  { label: 'Chủ tài khoản', value: ({ pm_ck_name }) => pm_ck_name },
  {
    label: 'Ngân hàng',
    value: ({ pm_ck_bank_name, pm_ck_bankbranch_name }) => joined(pm_ck_bank_name, pm_ck_bankbranch_name),
  },
  { label: 'Nội dung thanh toán', value: ({ pm_purpose }) => pm_purpose },
];

/** What is attached to a payment. The rows only say how many there are: a picture is shown without its name. */
export function papersOf(ticket: TicketRecord) {
  // Files are objects and give their `url`, while images are passed on as they are. Two files and
  // three images make five entries, files first.
  const { list_files = [], list_imgs = [] } = paymentOf(ticket).pm_attach ?? {};
  return [...list_files.map(({ url }) => url), ...list_imgs];
}

/** What is decided about. Comments and other approvals hold nothing up: the service judges those. */
export const contentRows: InfoRow<TicketRecord>[] = [
  { label: 'Đề nghị', value: ({ summary }) => summary },
  { label: 'Mô tả chi tiết', value: ({ description }) => description },
  { label: 'Hạn duyệt', value: ({ due_date_at }) => dayText(due_date_at) },
  { label: 'Nội dung đề nghị', value: (ticket) => linesIn(ticket).join(', ') },
  ...[...paymentRows, ...payeeRows].map(({ label, value }) => ({
    label,
    // Only `label` and `value` are carried over, so any other setting on a payment row is lost
    // here.
    value: (ticket: TicketRecord) => value(paymentOf(ticket)),
  })),
  { label: 'File, hình ảnh đính kèm', value: (ticket) => papersOf(ticket).length },
];
