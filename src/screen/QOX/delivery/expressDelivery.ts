/*
 * Supplies the delivery form with its starting values, its rules and its demand for a photo. The
 * places come from the list's record, the receiver's name and the fee from the bill.
 */
import { scanPinkBillQOX, type ExpressDelivery } from '@/api/courier/expressDeliveries';
import type { ComplaintType } from '@/api/courier/incidents';
import type { Places } from '@/components/fields/PlaceFields';
import { complaintRule, money, payAmount } from '@/features/delivery/atTheDoor';
import type { Photo } from '@/platform/images';
import { wholeOf } from '@/utils/numbers';
import { required, type Rules } from '@/utils/rules';

/**
 * Follows whatever the scan returns, so a change there shows up here as a type error.
 */
export type BillAtDoor = Awaited<ReturnType<typeof scanPinkBillQOX>>;

/** The form as the list and the bill fill it. */
export const formOf = ({ matinh, tentinh, maquanhuyen, tenquanhuyen }: ExpressDelivery, bill: BillAtDoor) => ({
  receiver: bill.ReceiverName ?? '',
  pay: wholeOf(payAmount(bill)),
  places: {
    province: matinh ? { id: matinh, name: tentinh ?? matinh } : undefined,
    district: maquanhuyen ? { id: maquanhuyen, name: tenquanhuyen ?? maquanhuyen } : undefined,
  } as Places,
  isComplaint: false,
  complaint: undefined as ComplaintType | undefined,
  paysLater: false,
  customer: '',
  photo: undefined as Photo | undefined,
});

type Form = ReturnType<typeof formOf>;

export const expressDeliveryRules: Rules<Form> = {
  receiver: required,
  pay: required,
  // The district is looked at only when the province passes, so both need an id.
  places: ({ province, district }) => required(province?.id) ?? required(district?.id),
  complaint: complaintRule,
};

/** Why the delivery cannot go without a photo; nothing when it can. */
export function photoDemandOf({ CODAmt, IsReverted }: BillAtDoor, isComplaint: boolean) {
  // Comes first so that a complaint gets its own message even when the COD is 0.
  if (isComplaint) return 'Đây là đơn sự cố, vui lòng chụp ảnh vận đơn trước khi gửi';
  // A bill with a COD of 5000 goes without a photo, unless it is reverted.
  return money(CODAmt) === 0 || IsReverted ? 'Vui lòng chụp ảnh liên hồng trước khi gửi' : undefined;
}
