/*
 * Turns what was filled in at the door into the amounts and the confirmation that are sent.
 * `payAmount` adds the COD fee only when `SenderPayCod` is 'N': 20000 and a fee of 5000 make
 * 25000, otherwise 20000. `confirmationAtDoor` does no checking, so rules such as `complaintRule`
 * have to run before it.
 */
import type { BillAmounts, DeliveryConfirmation } from '@/api/courier/deliveries';
import type { ComplaintType } from '@/api/courier/incidents';
import type { Places } from '@/components/fields/PlaceFields';
import { appVersion } from '@/constants/settings';
import { amountOf, type Amount } from '@/utils/numbers';
import { required } from '@/utils/rules';

/** What is no number counts as missing. */
export const money = (amount?: Amount) => amountOf(amount) || 0;

/** What the receiver pays besides the COD amount. */
export const payAmount = ({ ZephraAmt, CODFee, SenderPayCod }: BillAmounts) =>
  money(ZephraAmt) + (SenderPayCod === 'N' ? money(CODFee) : 0);

export type ComplaintForm = { isComplaint: boolean; complaint: ComplaintType | undefined };

/**
 * The type is required only while the switch is on. One left over from before is ignored, and goes
 * out as null.
 */
export const complaintRule = (complaint: ComplaintType | undefined, { isComplaint }: ComplaintForm) =>
  isComplaint ? required(complaint) : undefined;

type Handover = ComplaintForm & {
  code: string;
  /**
   * Only `CODAmt` is read from it. The fees arrive through `pay`, already added up.
   */
  bill: BillAmounts;
  receiver: string;
  /** What the receiver pays besides the COD amount. */
  pay: string;
  /**
   * Decides on `receiverCode`: the trimmed `customer` when on, null when off, even if a code is
   * still filled in.
   */
  paysLater: boolean;
  /** Who pays then. */
  customer: string;
  places: Places;
  androidKey: string;
  /**
   * Without a position the confirmation has neither key, since spreading `undefined` adds nothing.
   */
  position?: { latitude: number; longitude: number };
};

/**
 * A place not chosen gives an empty text, while an id of 0 is kept as '0'.
 */
export const placeCode = (place?: { id: string | number }) => String(place?.id ?? '');

/** What the confirmation of a delivery says in either brand. */
export const confirmationAtDoor = ({
  isComplaint,
  complaint,
  places,
  ...handover
}: Handover): DeliveryConfirmation => ({
  bill: handover.code,
  receiverCode: handover.paysLater ? handover.customer.trim() : null,
  receiverName: handover.receiver,
  payAmt: handover.pay,
  codAmt: String(handover.bill.CODAmt),
  cityCode: placeCode(places.province),
  districtCode: placeCode(places.district),
  androidKey: handover.androidKey,
  isComplaint: isComplaint ? 'Y' : 'N',
  complaintTypeID: isComplaint ? (complaint?.typeID ?? complaint?.id ?? null) : null,
  appVersion,
  ...handover.position,
});
