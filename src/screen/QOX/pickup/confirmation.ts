/*
 * Works out who pays how much for a priced bill and builds the body of the pickup confirmation.
 * pickupAmount and labelAmount share chargeOf, so the charge falls to either the sender or the
 * receiver, not to both.
 */
import { draftOf, flagOf, isYes, pickupOf, type Draft } from '@/features/pickup/draft';
import { whole } from '@/features/pricing/parcels';
import { PAY } from '@/features/pricing/shipment';
import { amountOf, type Amount } from '@/utils/numbers';
import type { ExpressPickupParams } from './calculation';

/**
 * Goods go before documents when a bill is marked as both; when it is marked as neither, the
 * choice is left to draftOf.
 */
export const startOf = (bill: ExpressPickupParams): Draft => ({
  ...draftOf(bill, isYes(bill.isPro) ? 'hanghoa' : isYes(bill.isDocument) ? 'chungtu' : undefined),
  deductsFromCod: isYes(bill.is_deduct_cod),
});

/** A discount takes nothing off the extra amount. */
function chargeOf({ resultCal, SenderPayCod, discountAmt }: ExpressPickupParams, otherAmount: string) {
  // 30,000 with a COD fee of 5,000 and 40,000 off gives -5,000.
  const charge =
    amountOf(resultCal.ControlAmt) + (SenderPayCod === 1 ? amountOf(resultCal.Cod) : 0) - amountOf(discountAmt);
  // The floor of 0 comes before the extra amount is added: -5,000 becomes 0, and 2,000 more makes
  // 2,000, not -3,000.
  return Math.trunc((charge > 0 ? charge : 0) + amountOf(otherAmount));
}

/** What the sender pays at the pickup. */
export const pickupAmount = (bill: ExpressPickupParams, otherAmount: string) =>
  bill.PayMethod === PAY.bySender ? chargeOf(bill, otherAmount) : 0;

/** What the receiver pays at the delivery. */
export function labelAmount(bill: ExpressPickupParams, otherAmount: string) {
  // An amount that cannot be read counts as 0, so the sum does not become NaN.
  const cod = whole(bill.CODAmt) || 0;
  if (bill.PayMethod === PAY.byReceiver) return chargeOf(bill, otherAmount) + cod;
  // A pay method that is none of the three prints 0, even with a COD amount.
  return bill.PayMethod === PAY.bySender || bill.PayMethod === PAY.later ? cod : 0;
}

/**
 * Keeps the fraction, unlike whole: '3.5' gives 3.5. A missing value gives NaN, which JSON writes
 * as null.
 */
const decimal = (value?: Amount) => parseFloat(String(value));

/** A number that cannot be read travels as null. */
export const confirmationOf = (
  { resultCal: quote, ...bill }: ExpressPickupParams,
  draft: Draft,
  position?: { latitude: number; longitude: number },
) => ({
  ...pickupOf({ ...bill, resultCal: quote }, draft, bill.sendercode),
  weight: decimal(bill.Weight),
  packageNo: whole(bill.PackageNo),
  dimensionWeight: decimal(quote.PriceWeight),
  length: decimal(bill.Long),
  wide: decimal(bill.Wide),
  high: decimal(bill.High),
  itemQty: 0,
  cod: bill.SenderPayCod === 1 ? whole(quote.Cod) : undefined,
  codAmt: whole(bill.CODAmt),
  postage: whole(quote.CtrlPostage),
  suburbsFee: whole(quote.SuburbsFee),
  insuranceFee: whole(quote.InsuranceFee),
  packingFee: whole(quote.PackingFee),
  liftingFee: whole(quote.LiftingFee),
  deliveryFee: whole(quote.DeliveryFee),
  otherAmt: draft.otherFee || 0,
  ...position,
  couponCode: bill.couponCode,
  discountAmt: bill.discountAmt,
  isDeductCOD: flagOf(draft.deductsFromCod),
});
