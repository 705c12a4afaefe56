/*
 * Holds the shape of a pickup order and the path from it to what is sent. `draftOf` copies the
 * editable parts into a draft, the form works on that, and `pickupOf` joins the draft with the
 * rest of the order. None of these steps changes the order itself, so it can still be shown beside
 * the draft.
 */
import type { Parcel } from '@/api/courier/bills';
import type { PriceQuote } from '@/api/courier/prices';
import type { useForm } from '@/components/fields/useForm';
import type { Photo } from '@/platform/images';
import { joined } from '@/utils/joined';
import type { Amount } from '@/utils/numbers';
import { required, type Rules } from '@/utils/rules';
import { textOf } from '@/utils/texts';

/** An order on its way to the confirmation of its pickup, in both brands. */
export type PickupOrder = {
  /**
   * `pickupOf` sends it twice, as `doCode` and as `bill`.
   */
  billcode: string;
  /** Without a price, the order is priced as it is confirmed. */
  resultCal: PriceQuote | null;
  Sender?: string;
  SenderAddress?: string;
  SenderContactTel?: string;
  /**
   * Codes and names of places belong in pairs: `pickupOf` sends the codes, while `originOf` and
   * `destinationOf` show the names. Changing one without the other makes the address on the screen
   * differ from the one sent.
   */
  senderCityCode?: string;
  senderCity?: string;
  senderDistrictCode?: string;
  senderDistrictName?: string;
  senderWardCode?: string;
  senderWard?: string;
  Receive?: string;
  ReceiveAddress?: string;
  ReceiveContactTel?: string;
  receiveCityCode?: string;
  receiveCity?: string;
  receiveDistrictCode?: string;
  receiveDistrictName?: string;
  receiveWardCode?: string;
  receiveWard?: string;
  Note?: string;
  Description?: string;
  isPro?: unknown;
  /**
   * Read through `isYes`, which copes with text, numbers and booleans alike.
   */
  isReturnDoc?: unknown;
  Service?: string;
  serviceName?: string;
  PayMethod?: string;
  payMethodName?: string;
  PackageNo?: Amount;
  ItemQty?: Amount;
  /** Kilograms and centimetres. */
  Weight?: string;
  dimWeight?: Amount;
  Long?: Amount;
  Wide?: Amount;
  High?: Amount;
  parcels?: Parcel[];
  CODAmt?: Amount;
  CargoValue?: Amount;
  otherFee?: Amount;
  couponCode?: string;
  discountAmt?: Amount;
};

/**
 * `pickupOf` turns the kind into two flags: 'hanghoa' sets `isPro` to 'Y', 'chungtu' sets
 * `isDocument`, and 'sinhpham' or no kind leaves both at 'N'.
 */
export type GoodsKind = 'hanghoa' | 'chungtu' | 'sinhpham';

/**
 * Compares as text, so 1, '1', true and 'Y' count as yes. Null, undefined, 0 and a lower-case 'y'
 * count as no.
 */
export const isYes = (flag: unknown) => ['Y', '1', 'true'].includes(String(flag));
export const flagOf = (isSo: boolean) => (isSo ? ('Y' as const) : ('N' as const));

/** What the courier may change at the sender's door. It starts as the order has it. */
export const draftOf = (order: PickupOrder, goods: GoodsKind | undefined) => ({
  senderContact: textOf(order.SenderContactTel),
  receiver: textOf(order.Receive),
  receiverContact: textOf(order.ReceiveContactTel),
  receiverAddress: textOf(order.ReceiveAddress),
  goods,
  returnsDocuments: isYes(order.isReturnDoc),
  otherFee: textOf(order.otherFee),
  otherFeeNote: '',
  description: textOf(order.Description),
  note: textOf(order.Note),
  /** The logistics brand asks for the first, the express brand for the second. */
  senderTransfers: false,
  deductsFromCod: false,
  photo: undefined as Photo | undefined,
});

/**
 * Taken from what `draftOf` returns, so a field added there enters the types of the form and its
 * rules at once.
 */
export type Draft = ReturnType<typeof draftOf>;
export type DraftForm = ReturnType<typeof useForm<Draft>>;

/** Blanks count as a text here. */
const filled = (text: string) => (text === '' ? required(text) : undefined);

/**
 * The sender's phone and the other draft fields have no rule here, so leaving them empty raises no
 * error from these rules.
 */
export const receiverRules: Rules<Draft> = { receiver: filled, receiverContact: filled, receiverAddress: filled };

/** What both brands tell their service of a pickup. */
export const pickupOf = (order: PickupOrder, draft: Draft, senderCode?: string) => ({
  doCode: order.billcode,
  bill: order.billcode,
  senderCode,
  receiverCode: '',
  sender: order.Sender,
  receiver: draft.receiver,
  senderAddress: order.SenderAddress,
  receiverAddress: draft.receiverAddress,
  senderContact: draft.senderContact,
  receiverContact: draft.receiverContact,
  senderProvince: textOf(order.senderCityCode),
  receiverProvince: textOf(order.receiveCityCode),
  receiverDistrict: textOf(order.receiveDistrictCode),
  senderDistrict: textOf(order.senderDistrictCode),
  isPro: flagOf(draft.goods === 'hanghoa'),
  isDocument: flagOf(draft.goods === 'chungtu'),
  isOther: 'N' as const,
  isReturnDoc: flagOf(draft.returnsDocuments),
  description: draft.description,
  note: draft.note,
  thProductCode: textOf(order.Service),
  thPaymentCode: textOf(order.PayMethod),
  SenderWard: order.senderWardCode,
  receiverWard: order.receiveWardCode,
});

export const originOf = (order: Partial<PickupOrder>) =>
  joined(order.SenderAddress, order.senderWard, order.senderDistrictName, order.senderCity);

/**
 * Follows the order, not the draft: a `receiverAddress` typed into the form doesn't show here.
 */
export const destinationOf = (order: Partial<PickupOrder>) =>
  joined(order.ReceiveAddress, order.receiveWard, order.receiveDistrictName, order.receiveCity);
