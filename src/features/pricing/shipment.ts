import type { Parcel } from '@/api/courier/bills';
import type { PriceQuote } from '@/api/courier/prices';
import type { Places } from '@/components/fields/PlaceFields';
import { wardsOf } from '@/constants/places/lookup';
import type { Amount } from '@/utils/numbers';
import { decimal, positive, required, type Rules } from '@/utils/rules';
import { textOf } from '@/utils/texts';

export type Option = { label: string; value: string };

/** The sender pays now, the sender pays later, the receiver pays. */
export const PAY = { bySender: '10', later: '11', byReceiver: '20' } as const;

export const payMethods: Option[] = [
  { label: 'NGTTN', value: PAY.bySender },
  { label: 'NGTTS', value: PAY.later },
  { label: 'NNTTN', value: PAY.byReceiver },
];

/** The choice that a record names by its code, and mostly by a name of its own. */
export const optionOf = (options: Option[], value?: string, name?: string) =>
  value ? { value, label: name || options.find((option) => option.value === value)?.label || value } : undefined;

/** What the calculator holds: texts as they were typed. */
export const emptyShipment = {
  /** Until one is chosen, the first that is offered counts. */
  service: undefined as Option | undefined,
  payMethod: payMethods[0]!,
  Weight: '',
  DimensionWeight: '',
  PackageNo: '',
  ItemQty: '1',
  CargoValue: '',
  CODAmt: '',
  Long: '',
  Wide: '',
  High: '',
  parcels: [] as Parcel[],
  sender: {} as Places,
  receiver: {} as Places,
};

export type ShipmentForm = typeof emptyShipment;

/** What is priced: the form with its service, the customer's code as typed, and as the service knows it. */
export type Shipment = ShipmentForm & {
  service: Option;
  customerCode: string;
  customerValue: string;
  customerName?: string;
};

/** A price, with what it was asked for. */
export type Priced = { shipment: Shipment; quote: PriceQuote };

export const pointed = (value?: Amount) => textOf(value).replace(',', '.');
export const sizeOf = (value?: Amount) => pointed(value) || 0;

export const measure = (value?: Amount) => decimal(pointed(value));
export const aboveZero = (value?: Amount) => required(value) ?? measure(value) ?? positive(pointed(value));

/** Some districts have no wards. */
export const lacksWard = ({ district, ward }: Places) => !ward && !!district && wardsOf(String(district.id)).length > 0;

export function shipmentRules(neededUpTo: 'district' | 'ward', hasLines = false): Rules<ShipmentForm> {
  const complete = (places: Places) =>
    required(neededUpTo === 'ward' && lacksWard(places) ? undefined : places.province && places.district?.id);
  return {
    Weight: aboveZero,
    PackageNo: aboveZero,
    DimensionWeight: measure,
    ...(!hasLines && { Long: measure, Wide: measure, High: measure }),
    sender: complete,
    receiver: complete,
  };
}

type Coded = [id: Amount | undefined, name: string | undefined];

/** The places that a record names. One without a code is not chosen. */
export function placesFrom(...levels: [province: Coded, district: Coded, ward: Coded]): Places {
  const [province, district, ward] = levels.map(([id, name = '']) => (id ? { id: String(id), name } : undefined));
  return { province, district, ward };
}

/** What a price is asked with, and what goes on to the next screen, in both brands. */
export const measuresOf = (shipment: Shipment) => ({
  PayMethod: shipment.payMethod.value,
  Service: shipment.service.value,
  PackageNo: shipment.PackageNo,
  Weight: pointed(shipment.Weight),
  ItemQty: shipment.ItemQty,
  Wide: sizeOf(shipment.Wide),
  High: sizeOf(shipment.High),
  Long: sizeOf(shipment.Long),
  CODAmt: shipment.CODAmt,
  CargoValue: shipment.CargoValue || 0,
});

export const routeOf = ({ sender, receiver }: Shipment) => ({
  SenderProvince: textOf(sender.province?.id),
  SenderDistrict: textOf(sender.district?.id),
  ReceiverProvince: textOf(receiver.province?.id),
  ReceiverDistrict: textOf(receiver.district?.id),
});

/** What the next screen shows beside the codes. */
export const namesOf = ({ sender, receiver, service, payMethod }: Shipment) => ({
  senderCity: textOf(sender.province?.name),
  senderDistrictName: textOf(sender.district?.name),
  senderWard: textOf(sender.ward?.name),
  senderWardCode: textOf(sender.ward?.id),
  receiveCity: textOf(receiver.province?.name),
  receiveDistrictName: textOf(receiver.district?.name),
  receiveWard: textOf(receiver.ward?.name),
  receiveWardCode: textOf(receiver.ward?.id),
  serviceName: service.label,
  payMethodName: payMethod.label,
});

/** A priced shipment as the confirmation of a pickup takes it. */
export function handOverOf(shipment: Shipment) {
  const route = routeOf(shipment);
  return {
    senderCityCode: route.SenderProvince,
    senderDistrictCode: route.SenderDistrict,
    receiveCityCode: route.ReceiverProvince,
    receiveDistrictCode: route.ReceiverDistrict,
    ...namesOf(shipment),
    ...measuresOf(shipment),
  };
}
