/*
 * Carries an order through pricing: formOf fills the calculator's form from it, priceRequestOf
 * turns the shipment into the question for a price, and once a quote is there pricedOrderOf builds
 * what the confirmation opens with. A paper bill takes senderCopyOf instead, which needs no order.
 * areaOf stands apart and derives a starting place from the courier's own codes. Each function
 * builds a new object from its arguments and stores nothing.
 */
import type { DeliveryOrderRecord } from '@/api/courier/bills';
import type { PriceQuote } from '@/api/courier/prices';
import type { Places } from '@/components/fields/PlaceFields';
import { districtsOf, wardsOf } from '@/constants/places/lookup';
import { ProvinceAreaCodes } from '@/constants/places/ProvinceAreaCodes';
import { typedLines } from '@/features/pricing/parcels';
import {
  emptyShipment,
  handOverOf,
  measuresOf,
  namesOf,
  optionOf,
  PAY,
  payMethods,
  placesFrom,
  pointed,
  routeOf,
  type Option,
  type Priced,
  type Shipment,
  type ShipmentForm,
} from '@/features/pricing/shipment';
import type { CourierUserRecord } from '@/store/useCourier';
import { amountOf, wholeOf } from '@/utils/numbers';
import { textOf } from '@/utils/texts';
import { isOnline, ownFieldsOf, type PickupRouteParams } from './order';

export const services: Option[] = [
  { label: 'CPN', value: '10' },
  { label: 'Hỏa tốc', value: '11' },
  { label: 'DB', value: '20' },
  { label: 'MES', value: '21' },
];

/** Where a courier picks up: the employee code begins with the province, the post office's with the district. */
export function areaOf(courier?: Pick<CourierUserRecord, 'partnerId' | 'PostCode' | 'OrgCode'>): Places {
  // Without a courier the comparison is with undefined, so no province is found.
  const province = ProvinceAreaCodes.find(({ areacode }) => areacode === courier?.partnerId.slice(0, 2));
  // A courier without an OrgCode gets no place even when the province is known; callers must
  // expect an empty object.
  if (!courier?.OrgCode || !province) return {};
  const districts = districtsOf(province.areacode);
  const [prefix = ''] = textOf(courier.PostCode).split('-');
  // The prefix may stand anywhere in the id: "768-01" gives "768". An empty prefix is contained in
  // every id and so picks the first district, which is also the fallback when nothing matches.
  const district = districts.find(({ id }) => id.includes(prefix)) ?? districts[0];
  const ward = district && wardsOf(district.id)[0];
  return placesFrom([province.areacode, province.name], [district?.id, district?.name], [ward?.post_code, ward?.name]);
}

/**
 * Lines are taken from online orders only; any other order gets an empty list, even if it carries
 * parcels. An unknown pay method falls back to that of the empty shipment.
 */
export const formOf = (order: DeliveryOrderRecord): ShipmentForm => ({
  service: optionOf(services, order.ServiceCode, order.Service),
  payMethod: optionOf(payMethods, textOf(order.PayMethodCode), order.PayMethod) ?? emptyShipment.payMethod,
  Weight: pointed(order.packageWeight),
  DimensionWeight: pointed(order.dimWeight),
  PackageNo: wholeOf(order.noPacks),
  ItemQty: wholeOf(order.itemQty),
  CargoValue: wholeOf(order.Value_Of_Goods),
  CODAmt: wholeOf(order.CODAmt),
  Long: pointed(order.length),
  Wide: pointed(order.wide),
  High: pointed(order.high),
  parcels: (isOnline(order) && order.parcels) || [],
  sender: placesFrom(
    [order.SenderCityCode, order.SenderCity],
    [order.SenderDistrictCode, order.SenderDistrict],
    [order.SenderWardID, order.SenderWardCode],
  ),
  receiver: placesFrom(
    [order.ReceiveCityCode, order.ReceiveCity],
    [order.ReceiveDistrictCode, order.ReceiveDistrict],
    [order.ReceiverWardID, order.ReceiverWardCode],
  ),
});

export function priceRequestOf(shipment: Shipment, order?: DeliveryOrderRecord) {
  // The sizes are taken out of the measures so that they go into the request only when no lines
  // do. A call without an order counts as not online and sends sizes.
  const { Wide, High, Long, ...measures } = measuresOf(shipment);
  return {
    CountingFee: order?.countingFee ?? 0,
    PackingFee: order?.packingFee ?? 0,
    ...routeOf(shipment),
    Sender: measures.PayMethod === PAY.later ? shipment.customerCode : textOf(order?.SenderCode),
    Receiver: '' as const,
    DimensionWeight: shipment.DimensionWeight,
    ...measures,
    ...(isOnline(order) ? { parcels: typedLines(shipment.parcels) } : { Wide, High, Long }),
    product_value: order?.product,
  };
}

/** A price as an order holds it. */
export const priceOf = (quote: PriceQuote) => ({
  resultCal: quote,
  countingFee: amountOf(quote.CountingFee),
  packingFee: amountOf(quote.PackingFee),
});

/**
 * Later spreads win over earlier ones, so the order of these lines matters: the fees come from the
 * quote, and the parcels from the shipment as the courier left it.
 */
export const pricedOrderOf = ({ shipment, quote }: Priced, order: DeliveryOrderRecord): PickupRouteParams => ({
  ...ownFieldsOf(order),
  ...handOverOf(shipment),
  ...priceOf(quote),
  asked: priceRequestOf(shipment, order),
  otherFee: order.otherFee,
  product: order.product,
  parcels: shipment.parcels,
});

/** What the entry of a paper bill is opened with. */
export const senderCopyOf = ({ shipment, quote }: Priced) => ({
  resultCal: quote,
  ...routeOf(shipment),
  ...namesOf(shipment),
  ...measuresOf(shipment),
  Sender: shipment.customerValue,
  Receiver: '',
  DimensionWeight: shipment.DimensionWeight,
  parcels: shipment.parcels,
});

export type SenderCopyParams = ReturnType<typeof senderCopyOf>;
