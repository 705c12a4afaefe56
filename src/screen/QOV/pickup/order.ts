/*
 * Defines what a confirmation is opened with and builds it directly from an order. unpricedOf lays
 * places, payment, measures and fees over ownFieldsOf and sets resultCal to null; the calculator's
 * path starts from the same own fields but takes its fees from a quote. Both keep the order itself
 * in `ordered`, and isOnline tells which kind of order it is.
 */
import type { DeliveryOrderRecord } from '@/api/courier/bills';
import type { calculatorQOV } from '@/api/courier/prices';
import type { PickupOrder } from '@/features/pickup/draft';
import { pointed, sizeOf } from '@/features/pricing/shipment';
import type { Amount } from '@/utils/numbers';
import { textOf } from '@/utils/texts';

/**
 * Derived from the call itself, so `asked` follows any change to its first parameter.
 */
type PriceQuestion = Parameters<typeof calculatorQOV>[0];

/** What the confirmation of an order is opened with. */
export type PickupRouteParams = PickupOrder & {
  /** The order as it was when it was opened. */
  ordered: DeliveryOrderRecord;
  /** What the price was asked with. */
  asked?: PriceQuestion;
  /** "new": the order came in by its code, not from a list. */
  type?: 'new';
  SenderCode?: string;
  /**
   * "Y" makes goodsOf choose "sinhpham", whatever isPro says.
   */
  isbiosample?: string;
  /**
   * confirmationOf sends this and countingFee only when there is no quote; shownQuoteOf shows them
   * where they exceed the quoted fees.
   */
  packingFee?: Amount;
  countingFee?: Amount;
  /**
   * Only carried along, hence unknown: confirmationOf passes it on as product_value.
   */
  product?: unknown;
};

/**
 * An empty DOCode falls through to Bill, which ?? would not do.
 */
export const codeOf = ({ DOCode, Bill }: DeliveryOrderRecord) => DOCode || Bill || '';

/**
 * False for a missing order, too.
 */
export const isOnline = (order?: DeliveryOrderRecord) => order?.doc_type === 'BillWebOnline';

/** What no calculation changes. */
export const ownFieldsOf = (order: DeliveryOrderRecord) => ({
  ordered: order,
  billcode: codeOf(order),
  Sender: order.Sender,
  SenderCode: order.SenderCode,
  SenderAddress: order.SenderAddress,
  SenderContactTel: order.SenderContactTel,
  Receive: order.Receive,
  ReceiveAddress: order.ReceiveAddress,
  ReceiveContactTel: order.ReceiveContactTel,
  Note: order.Note,
  Description: order.Description,
  isPro: order.isPro,
  isbiosample: order.isbiosample,
  isReturnDoc: order.isReturnDoc,
  couponCode: order.couponCode,
  discountAmt: order.discountAmt,
});

/** An order that goes to its confirmation without the calculator. */
export const unpricedOf = (order: DeliveryOrderRecord): PickupRouteParams => ({
  ...ownFieldsOf(order),
  resultCal: null,
  senderCityCode: order.SenderCityCode,
  senderCity: order.SenderCity,
  senderDistrictCode: order.SenderDistrictCode,
  senderDistrictName: order.SenderDistrict,
  senderWardCode: order.SenderWardID,
  senderWard: order.SenderWardCode,
  receiveCityCode: order.ReceiveCityCode,
  receiveCity: order.ReceiveCity,
  receiveDistrictCode: order.ReceiveDistrictCode,
  receiveDistrictName: order.ReceiveDistrict,
  receiveWardCode: order.ReceiverWardID,
  receiveWard: order.ReceiverWardCode,
  CargoValue: order.Value_Of_Goods,
  PayMethod: textOf(order.PayMethodCode),
  payMethodName: order.PayMethod,
  Service: order.ServiceCode,
  serviceName: order.Service,
  PackageNo: order.noPacks,
  ItemQty: order.itemQty,
  Weight: pointed(order.packageWeight),
  dimWeight: order.dimWeight,
  Wide: sizeOf(order.wide),
  High: sizeOf(order.high),
  Long: sizeOf(order.length),
  CODAmt: order.CODAmt,
  packingFee: order.packingFee,
  countingFee: order.countingFee,
  parcels: order.parcels,
});
