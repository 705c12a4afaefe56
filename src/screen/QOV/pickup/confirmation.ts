import type { DeliveryOrderRecord, Parcel } from '@/api/courier/bills';
import type { PriceQuote } from '@/api/courier/prices';
import { flagOf, pickupOf, type Draft, type GoodsKind } from '@/features/pickup/draft';
import { countOf, plainLines, typedLines, whole } from '@/features/pricing/parcels';
import { aboveZero, measure, PAY, pointed } from '@/features/pricing/shipment';
import { amountOf, type Amount } from '@/utils/numbers';
import { required, type Rules } from '@/utils/rules';
import { textOf } from '@/utils/texts';
import type { PickupRouteParams } from './order';

export const goodsOf = ({ isbiosample, isPro }: PickupRouteParams): GoodsKind =>
  isbiosample === 'Y' ? 'sinhpham' : isPro === 'Y' ? 'hanghoa' : 'chungtu';

/** What the lines of an online order say of its packages. Only a single package has a size of its own. */
export function packagesOf(parcels: Parcel[], PackageNo?: Amount): Partial<PickupRouteParams> {
  const [first] = parcels;
  if (!first) return { parcels, PackageNo: textOf(PackageNo) || '1' };
  const count = countOf(parcels);
  const { long, wide, high } = count === 1 ? first : { long: 0, wide: 0, high: 0 };
  return { parcels, PackageNo: String(count), Long: long, Wide: wide, High: high };
}

/** An online order has lines, though there may be none; that of a project has one size. */
export const billOf = (params: PickupRouteParams, hasLines: boolean): PickupRouteParams =>
  hasLines ? { ...params, ...packagesOf(params.parcels ?? [], params.PackageNo) } : { ...params, parcels: undefined };

/** What the opening screen did not hand over is taken from the order as it stands now. */
export const missingOf = (bill: PickupRouteParams, params: PickupRouteParams, order: DeliveryOrderRecord) => ({
  dimWeight: bill.dimWeight ?? order.dimWeight,
  ...(!params.parcels && bill.parcels?.length === 0 && packagesOf(order.parcels ?? [], bill.PackageNo)),
});

const size = (value: Amount | undefined, { parcels }: PickupRouteParams) => (parcels ? undefined : measure(value));

export const unpricedRules: Rules<PickupRouteParams> = {
  Service: required,
  PackageNo: aboveZero,
  Weight: aboveZero,
  dimWeight: (value) => required(value) ?? measure(value),
  ItemQty: required,
  Long: size,
  Wide: size,
  High: size,
};

/** What the sender owes, after the discount. */
export const amountToCollect = ({ PayMethod, resultCal, discountAmt }: PickupRouteParams, otherFee: string) =>
  PayMethod === PAY.byReceiver
    ? 0
    : Math.max(0, amountOf(resultCal?.ControlAmt) + amountOf(otherFee) - amountOf(discountAmt)) || 0;

const larger = (own?: Amount, quoted?: Amount) => (Number(quoted) > Number(own) ? quoted : own);

/** The price as its details are shown: the order's own fees count where they are higher. */
export const shownQuoteOf = ({ countingFee, packingFee }: PickupRouteParams, quote: PriceQuote): PriceQuote => ({
  ...quote,
  CountingFee: larger(countingFee, quote.CountingFee),
  PackingFee: larger(packingFee, quote.PackingFee),
});

export const recalculationOf = (bill: PickupRouteParams) => ({
  SenderProvince: textOf(bill.senderCityCode),
  SenderDistrict: textOf(bill.senderDistrictCode),
  CargoValue: bill.CargoValue || 0,
  ReceiverProvince: textOf(bill.receiveCityCode),
  ReceiverDistrict: textOf(bill.receiveDistrictCode),
  Sender: textOf(bill.SenderCode),
  Receiver: '' as const,
  PayMethod: textOf(bill.PayMethod),
  Service: textOf(bill.Service),
  PackageNo: whole(bill.PackageNo),
  Weight: pointed(bill.Weight),
  DimensionWeight: bill.dimWeight ?? '',
  ItemQty: whole(bill.ItemQty),
  ...(bill.parcels
    ? { parcels: plainLines(bill.parcels) }
    : { Wide: pointed(bill.Wide), High: pointed(bill.High), Long: pointed(bill.Long) }),
  CODAmt: bill.CODAmt ?? '',
});

/** Without a price, the service reckons the fees itself. */
export function confirmationOf(bill: PickupRouteParams, draft: Draft, way: { km: string; fee: Amount }) {
  const quote = bill.resultCal;
  return {
    ...pickupOf(bill, draft, bill.SenderCode),
    incurredAmt: way.fee,
    otherFeeNote: draft.otherFeeNote,
    isbiosample: flagOf(draft.goods === 'sinhpham'),
    weight: bill.Weight,
    packageNo: bill.PackageNo,
    dimensionWeight: quote ? quote.PriceWeight : bill.dimWeight,
    length: bill.Long || 0,
    wide: bill.Wide || 0,
    high: bill.High || 0,
    itemQty: bill.ItemQty,
    cod: quote?.Cod,
    codAmt: bill.CODAmt,
    postage: quote?.CtrlPostage,
    suburbsFee: quote?.SuburbsFee,
    insuranceFee: quote?.InsuranceFee,
    packingFee: amountOf(quote ? quote.PackingFee : bill.packingFee),
    liftingFee: quote?.LiftingFee,
    deliveryFee: quote?.DeliveryFee,
    otherAmt: draft.otherFee || 0,
    countingFee: amountOf(quote ? quote.CountingFee : bill.countingFee),
    km: way.km,
    parcels: bill.parcels && typedLines(bill.parcels),
    product_value: bill.product,
  };
}

/** What the bank's QR code is made from, for a sender who pays by transfer. */
export function transferOf(bill: PickupRouteParams, draft: Draft) {
  const amount = amountToCollect(bill, draft.otherFee);
  return {
    screen: 'DoOnlineBill' as const,
    Description: `KH ${draft.senderContact} Bill ${bill.billcode}eob`,
    Amount: amount,
    docode: bill.billcode,
    COD: 0,
    payAmt: amount,
  };
}
