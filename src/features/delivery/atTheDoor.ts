import type { BillAmounts } from '@/api/courier/deliveries';
import type { ComplaintType } from '@/api/courier/incidents';
import { amountOf, type Amount } from '@/utils/numbers';
import { required } from '@/utils/rules';

/** What is no number counts as missing. */
export const money = (amount?: Amount) => amountOf(amount) || 0;

/** What the receiver pays besides the COD amount. */
export const payAmount = ({ ZephraAmt, CODFee, SenderPayCod }: BillAmounts) =>
  money(ZephraAmt) + (SenderPayCod === 'N' ? money(CODFee) : 0);

export type ComplaintForm = { isComplaint: boolean; complaint: ComplaintType | undefined };

export const complaintRule = (complaint: ComplaintType | undefined, { isComplaint }: ComplaintForm) =>
  isComplaint ? required(complaint) : undefined;

/** What the confirmation of a delivery says of a complaint. */
export const complaintFieldsOf = ({ isComplaint, complaint }: ComplaintForm) => ({
  isComplaint: isComplaint ? ('Y' as const) : ('N' as const),
  complaintTypeID: isComplaint ? (complaint?.typeID ?? complaint?.id ?? null) : null,
});
