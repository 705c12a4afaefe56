import type { PinkBillRecord, postPinkBill } from '@/api/courier/deliveries';
import type { ComplaintType } from '@/api/courier/incidents';
import type { Places } from '@/components/fields/PlaceFields';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { districtName, isAreaCode, provinceName, provinceOf, wardName } from '@/constants/places/lookup';
import { complaintRule, confirmationAtDoor, money, payAmount, placeCode } from '@/features/delivery/atTheDoor';
import { positive, required, type Rules } from '@/utils/rules';

/** All that the courier says of a bill's delivery. */
export const emptyDelivery = {
  receiver: '',
  keepsReceiver: false,
  /** More than the bill itself asks for. */
  returnsDocuments: false,
  documentCount: '',
  receiverPlaces: {} as Places,
  senderPlaces: {} as Places,
  /** What the courier corrects in the sender's address. */
  ownSenderPlaces: undefined as Places | undefined,
  isComplaint: false,
  complaint: undefined as ComplaintType | undefined,
  paysLater: false,
  customer: '',
  keepsCustomer: false,
};

type DeliveryForm = typeof emptyDelivery;

/** What the next bill begins with: the places, the documents' number, the complaint, and what the courier keeps. */
export const nextAfter = (form: DeliveryForm): DeliveryForm => ({
  ...form,
  returnsDocuments: false,
  ownSenderPlaces: undefined,
  ...(!form.keepsReceiver && { receiver: '' }),
  ...(!form.keepsCustomer && { paysLater: false, customer: '' }),
});

/** Kinds of bills that are delivered by rules of their own. */
const namesSender = '1000292';
const needsNoDistrict = '1000467';
const needsNoPhoto = '1000290';

const isOfType = (bill: PinkBillRecord | undefined, type: string) => String(bill?.TypeID) === type;

export const sendsSender = (bill?: PinkBillRecord) => isOfType(bill, namesSender);
export const needsDistrict = (bill?: PinkBillRecord) => !isOfType(bill, needsNoDistrict);
export const needsPhoto = (bill?: PinkBillRecord) => !isOfType(bill, needsNoPhoto);

/** What has to be filled in for a bill. */
export const deliveryRules = (bill: PinkBillRecord | undefined, returnsDocuments: boolean): Rules<DeliveryForm> => ({
  receiver: required,
  documentCount: (count) => (returnsDocuments ? (required(count) ?? positive(count)) : undefined),
  receiverPlaces: (chosen) => {
    const { province, district } = placesOf(receiverCodesOf(bill), chosen);
    return required(province?.id) ?? (needsDistrict(bill) ? required(district?.id) : undefined);
  },
  complaint: complaintRule,
});

export const amountDue = (bill: PinkBillRecord) => payAmount(bill) + money(bill.CODAmt) - money(bill.TranAmt);

type PlaceCodes = [city?: string, district?: string, ward?: string];

/** What a bill settles of its receiver's address. The courier chooses the rest. */
export function receiverCodesOf(bill?: PinkBillRecord): PlaceCodes {
  const { ReceiverCity: city, ReceiverDistrict: district, ReceiverWard: ward } = bill ?? {};
  if (district) return [city || provinceOf(district), district, ward];
  // A province that the table lacks has no districts to choose from.
  const isDeadEnd = !!city && needsDistrict(bill) && !isAreaCode(city);
  return [isDeadEnd ? undefined : city, undefined, ward];
}

/** The address of a bill. What the bill does not name stays as it was, if it lies in the same place. */
export function placesOf(
  [city, district, ward]: PlaceCodes,
  { province: oldProvince, district: oldDistrict, ward: oldWard }: Places,
): Places {
  const place = (id: string, name?: string) => ({ id, name: name ?? id });
  const province = city ? place(city, provinceName(city)) : oldProvince;
  const isSameProvince = province?.id === oldProvince?.id;
  const newDistrict = district ? place(district, districtName(district)) : isSameProvince ? oldDistrict : undefined;
  const isSameDistrict = newDistrict !== undefined && newDistrict.id === oldDistrict?.id;
  return {
    province,
    district: newDistrict,
    ward: ward ? place(ward, wardName(ward)) : isSameDistrict ? oldWard : undefined,
  };
}

/** What the payment by bank transfer needs to know of a bill that was found by this code. */
export function paymentOf(code: string, bill: PinkBillRecord) {
  const paidBill = (bill.IsReverted || code.includes('-') ? bill.Bill : undefined) ?? code;
  return {
    screen: 'PinkBillIndex',
    Description: PAYMENT_TEXT_FORMATS.bill.description(bill.ReceiverPhone ?? '', paidBill),
    Amount: amountDue(bill),
    docode: code,
    IsReverted: bill.IsReverted,
    bill: paidBill,
    COD: money(bill.CODAmt),
    payAmt: payAmount(bill),
  } as const;
}

type Confirmation = {
  code: string;
  bill: PinkBillRecord;
  form: DeliveryForm;
  returnsDocuments: boolean;
  km: string;
  /** For the distance. */
  fee: string;
  androidKey: string;
  position?: { latitude: number; longitude: number };
};

export function confirmationOf({
  code,
  bill,
  form,
  returnsDocuments,
  km,
  fee,
  androidKey,
  position,
}: Confirmation): Parameters<typeof postPinkBill>[0] {
  const { province, district, ward } = form.receiverPlaces;
  const { province: senderCity, district: senderDistrict } = form.senderPlaces;
  const places = { province, district: needsDistrict(bill) ? district : undefined };

  return {
    ...confirmationAtDoor({
      ...form,
      code,
      bill,
      pay: String(payAmount(bill)),
      places,
      androidKey,
      position,
    }),
    DocQty: returnsDocuments ? form.documentCount : null,
    ...(sendsSender(bill) && { senderCityCode: placeCode(senderCity), senderDistrictCode: placeCode(senderDistrict) }),
    incurredAmt: fee,
    km,
    wardCode: ward && placeCode(ward),
  };
}
