/*
 * Translates between a booked order, the calculator's form, the price request and the parameters
 * of the pickup confirmation. formOf fills the form from the order, priceRequestOf turns the form
 * into a question, and askPrice answers with a quote or throws. pickupParamsOf then joins the
 * form, the quote and the order, and keeps the question so that a changed order can be priced
 * again.
 */
import dayjs from 'dayjs';

import { messageOf } from '@/api/client/rules';
import type { PickupBookingRecord } from '@/api/courier/bookings';
import { CalculatorActionQOX, type PriceQuote } from '@/api/courier/prices';
import type { PickupOrder } from '@/features/pickup/draft';
import { whole } from '@/features/pricing/parcels';
import {
  emptyShipment,
  handOverOf,
  measuresOf,
  optionOf,
  PAY,
  payMethods,
  placesFrom,
  pointed,
  routeOf,
  type Priced,
  type Shipment,
} from '@/features/pricing/shipment';
import { dayText } from '@/utils/dateTexts';
import { commonFailure } from '@/utils/messages';
import { amountOf, wholeOf, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { textOf } from '@/utils/texts';

export type ExpressPickupParams = PickupOrder &
  Pick<
    PickupBookingRecord,
    'r_post_name' | 's_post_code' | 's_main_warehouse' | 'is_return_doc' | 'isDocument' | 'isOther' | 'is_deduct_cod'
  > & {
    /**
     * The amounts to collect are worked out from this quote, so it must belong to the question
     * held in asked.
     */
    resultCal: PriceQuote;
    sendercode?: string;
    /** The number 1: the sender pays the fee for collecting. */
    SenderPayCod?: Amount;
    DimensionWeight?: '';
  };

type PriceQuestion = Parameters<typeof CalculatorActionQOX>[0];

/** With the order as it was then, and what its price was asked with. */
export type PricedBooking = ExpressPickupParams & { booked: PickupBookingRecord; asked: PriceQuestion };

/**
 * Service ids of a booking and the codes that prices are asked with. formOf gives HG to any other
 * id, and to a missing one.
 */
const serviceCodes: Record<string, string> = { 1: 'NH', 2: 'CH' };

/**
 * The booked record as form values, mostly texts. A pay method that is not among the options
 * becomes an empty choice instead of undefined. ItemQty is '0' because this calculator does not
 * count items.
 */
export const formOf = (bill: PickupBookingRecord) => ({
  ...emptyShipment,
  service: { value: serviceCodes[textOf(bill.service_id)] ?? 'HG', label: textOf(bill.service_name) },
  payMethod: optionOf(payMethods, textOf(bill.payment_method_id), bill.payment_method_code) ?? { value: '', label: '' },
  customerCode: bill.sender_code,
  ItemQty: '0',
  CODAmt: wholeOf(bill.cod_amount),
  CargoValue: wholeOf(bill.cargo_value),
  PackageNo: wholeOf(bill.package_no),
  Weight: textOf(bill.weight),
  Long: textOf(bill.length),
  Wide: textOf(bill.width),
  High: textOf(bill.height),
  sender: placesFrom(
    [bill.s_province_id, bill.s_province_name],
    [bill.s_district_id, bill.s_district_name],
    [bill.s_ward_code, bill.s_ward_name],
  ),
  receiver: placesFrom(
    [bill.r_province_id, bill.r_province_name],
    [bill.r_district_id, bill.r_district_name],
    [bill.r_ward_code, bill.r_ward_name],
  ),
});

/**
 * The dayjs spelling of the pattern that DatePriceFormat declares to the service. The two must
 * change together.
 */
const priceTime = 'DDMMYYYYHHmmss';

/** A booked bill keeps the prices of the time when it was made. */
export function priceRequestOf(shipment: Shipment, bill?: PickupBookingRecord) {
  // Takes out the measures that need treatment or a fixed place; the rest are spread below, where
  // ItemQty: 0 comes last and overrides the form's. DatePrice is left undefined without a bill,
  // and falls back to the present time when the booking's time gives an empty text.
  const { PayMethod, Service, PackageNo, Weight, ...measures } = measuresOf(shipment);
  return {
    ...routeOf(shipment),
    Sender: shipment.customerCode,
    Receiver: '' as const,
    PayMethod,
    Service,
    PackageNo: whole(PackageNo),
    Weight,
    DimensionWeight: pointed(shipment.DimensionWeight),
    ...{ ...measures, ItemQty: 0 },
    DatePrice: bill && (dayText(bill.created_at, priceTime) || dayjs().format(priceTime)),
    DatePriceFormat: 'ddMMyyyyHHmmss' as const,
    utm_source: bill?.utm_source,
  };
}

/** A refusal comes without a total, or with a total of 0 and a code or a reason. Who pays later may get none. */
export function isPrice(quote: PriceQuote & { ReturnCode?: Amount }, payMethod: string) {
  const { ControlAmt, ReturnCode } = quote;
  // The total is not looked at here: an empty reply is a price, and a total of 30,000 with code
  // '1' is not.
  if (payMethod === PAY.later) return String(ReturnCode ?? 0) === '0';
  // A total above 0 is enough, whatever the code says.
  if (amountOf(ControlAmt) > 0) return true;
  // What is left is no total or one of 0. A missing total is refused even with code '0'. A total
  // of 0 passes with code 0, or with neither code nor message; without a code, a message takes its
  // place and is not '0', so it refuses.
  return textOf(ControlAmt) !== '' && String(ReturnCode ?? (messageOf(quote) || 0)) === '0';
}

/**
 * Resolves with a usable quote or rejects, so callers need not check the reply themselves. A
 * request that fails rejects with its own error.
 */
export async function askPrice(question: PriceQuestion) {
  const quote = await CalculatorActionQOX(question);
  // The refusal shows the service's own reason when there is one, and carries the whole reply
  // along.
  if (!isPrice(quote, question.PayMethod)) throw new Refusal(messageOf(quote) || commonFailure, quote);
  return quote;
}

/**
 * Laid over the quote of a bill that is paid later, so that no amount is charged or reported at
 * the pickup. PriceWeight is absent here on purpose of use: the confirmation still sends it as the
 * dimension weight.
 */
const nothingNow = {
  ControlAmt: 0,
  Cod: 0,
  publicPrice: 0,
  CtrlPostage: 0,
  InsuranceFee: 0,
  SuburbsFee: 0,
  PackingFee: 0,
  LiftingFee: 0,
  DeliveryFee: 0,
  OtherAmt: 0,
};

/** An order's receiver and amount, as the confirmation holds them. */
export const orderOf = (bill: PickupBookingRecord): Partial<PickupOrder> => ({
  CODAmt: wholeOf(bill.cod_amount),
  Receive: bill.r_name,
  ReceiveAddress: bill.r_address,
  ReceiveContactTel: bill.r_phone,
  receiveCityCode: textOf(bill.r_province_id),
  receiveCity: bill.r_province_name,
  receiveDistrictCode: textOf(bill.r_district_id),
  receiveDistrictName: bill.r_district_name,
  receiveWardCode: bill.r_ward_code,
  receiveWard: bill.r_ward_name,
});

/**
 * The form's values come first and the order's fields after them, so the latter win where both
 * have one. The measures are thus those that were priced, and the people and the notes those of
 * the booking. SenderPayCod is copied unconverted, and the number 1 is what chargeOf tests for.
 */
export const pickupParamsOf = ({ shipment, quote }: Priced, bill: PickupBookingRecord): PricedBooking => ({
  ...handOverOf(shipment),
  resultCal: shipment.payMethod.value === PAY.later ? { ...quote, ...nothingNow } : quote,
  asked: priceRequestOf(shipment, bill),
  booked: bill,
  billcode: bill.do_code,
  sendercode: shipment.customerCode,
  DimensionWeight: '',
  Sender: bill.s_name,
  SenderAddress: bill.s_address,
  SenderContactTel: bill.s_phone,
  SenderPayCod: bill.sender_pay_cod,
  s_post_code: bill.s_post_code,
  s_main_warehouse: bill.s_main_warehouse,
  Receive: bill.r_name,
  ReceiveAddress: bill.r_address,
  ReceiveContactTel: bill.r_phone,
  r_post_name: bill.r_post_name,
  Description: bill.cargo_content,
  Note: bill.note,
  isDocument: bill.isDocument,
  isOther: bill.isOther,
  isPro: bill.isPro,
  isReturnDoc: bill.is_return_doc,
  is_return_doc: bill.is_return_doc,
  couponCode: bill.couponCode,
  discountAmt: bill.discountAmt,
  is_deduct_cod: bill.is_deduct_cod,
});
