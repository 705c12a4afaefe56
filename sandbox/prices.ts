/*
 * Prices a shipment without any service behind it. A quote refuses an unknown service or weight
 * first, then finds the weight that counts and the distance zone, and derives the postage and the
 * other fees from them. A filled-in form takes the same path through pricedOf, so screens that
 * start from a priced form show the same amounts as the calculator.
 */
import dayjs from 'dayjs';

import type { calculatorQOV } from '../src/api/courier/prices';
import { districtName } from '../src/constants/places/lookup';
import type { Priced, ShipmentForm } from '../src/features/pricing/shipment';

type Shipment = Parameters<typeof calculatorQOV>[0];

/** What a service costs beside the ordinary one, and how many days it takes between provinces. */
const services: Record<string, [factor: number, days: number]> = {
  10: [1, 2],
  11: [2.2, 1],
  20: [0.7, 5],
  21: [0.85, 3],
  NH: [1.1, 2],
  CH: [0.8, 4],
  HG: [1.8, 1],
};

/** North, centre and south, by the area codes. */
const regionOf = (areacode: string) =>
  Number(areacode) <= 38 || Number(areacode) >= 88 ? 0 : Number(areacode) < 50 ? 1 : 2;

/**
 * To the nearest 500, halves upwards: 10240 gives 10000 and 10250 gives 10500.
 */
const rounded = (amount: number) => Math.round(amount / 500) * 500;

/** The price list of both brands: the heavier of weight and volume counts, and the farther, the dearer. */
export function quoteOf(shipment: Shipment) {
  const { SenderProvince, ReceiverProvince, ReceiverDistrict, Long, Wide, High, PackageNo } = shipment;
  const service = services[shipment.Service];
  const weight = Number(shipment.Weight);
  if (!service) return { ReturnCode: '1', ReturnMessage: 'Dịch vụ không hợp lệ' };
  // Negated as a whole so that NaN, from a weight that is no number, is refused too.
  if (!(weight > 0 && weight <= 2000)) return { ReturnCode: '1', ReturnMessage: 'Trọng lượng nằm ngoài bảng giá' };

  // Without a list of parcels, the shipment's own measures count as PackageNo equal parcels.
  const parcels = shipment.parcels ?? [{ long: Long, wide: Wide, high: High, qty: PackageNo }];
  const volume = parcels.reduce(
    (sum, { long, wide, high, qty }) => sum + (Number(long) * Number(wide) * Number(high) * Number(qty) || 0),
    0,
  );
  // Volume divided by 5000, to two decimals: 40 × 30 × 20 gives 4.8. The stated DimensionWeight
  // counts only where the measures give 0.
  const VolumetricWeight = Math.round(volume / 50) / 100 || Number(shipment.DimensionWeight) || 0;
  const PriceWeight = Math.max(weight, VolumetricWeight);
  // 0 within a province, 1 within a region, 2 between neighbouring regions, 3 between north and
  // south.
  const zone =
    SenderProvince === ReceiverProvince ? 0 : 1 + Math.abs(regionOf(SenderProvince) - regionOf(ReceiverProvince));
  const [factor, days] = service;
  // Weight counts in started halves. Weight 2 in zone 3 by service 11: (16000 + 18000 + 4 × 4250)
  // × 2.2 = 112200, rounded to 112000.
  const CtrlPostage = rounded((16_000 + 6000 * zone + Math.ceil(PriceWeight * 2) * (1250 + 1000 * zone)) * factor);
  const cod = Number(shipment.CODAmt) || 0;

  // ControlAmt adds up whatever this object holds, so only fees belong in it. Lifting goes by the
  // real weight, not by PriceWeight.
  const fees = {
    CtrlPostage,
    SuburbsFee: districtName(ReceiverDistrict)?.startsWith('Huyện') ? rounded(CtrlPostage * 0.2) : 0,
    DeliveryFee: 0,
    InsuranceFee: rounded(Number(shipment.CargoValue) * 0.005),
    CountingFee: Number(shipment.CountingFee) || 0,
    PackingFee: Number(shipment.PackingFee) || 0,
    LiftingFee: weight > 200 ? 150_000 : 0,
  };
  // Cod stays outside ControlAmt. It is 0 without cash to collect and otherwise at least 12000:
  // 1000000 would give 8000, so 12000 is charged. Within a province delivery takes a day, whatever
  // the service.
  return {
    ReturnCode: '0',
    ...fees,
    ControlAmt: Object.values(fees).reduce((sum, fee) => sum + fee),
    Cod: cod && Math.max(12_000, rounded(cod * 0.008)),
    PriceWeight,
    VolumetricWeight,
    DateExpected: dayjs()
      .add(zone ? days : 1, 'day')
      .format('DD/MM/YYYY'),
  };
}

/** A form as the calculator leaves it, for the screens that follow it. */
export function pricedOf(form: ShipmentForm, requestOf: (shipment: Priced['shipment']) => Shipment): Priced {
  const shipment = { ...form, service: form.service!, customerCode: '', customerValue: '' };
  // The form needs a listed service and a weight above 0 and up to 2000. Otherwise quoteOf gives a
  // refusal, which the cast would pass on as a quote.
  return { shipment, quote: quoteOf(requestOf(shipment)) as Priced['quote'] };
}
