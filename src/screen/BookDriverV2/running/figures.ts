import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { ColorPalette } from '@/constants/tokens';
import { momentOf } from '@/utils/dateTexts';
import { numberWithCommasDot, type Amount } from '@/utils/numbers';
import { kilograms } from '../shared/loads';
import { stopsAfter } from './stopButtons';

export const green = ColorPalette.good;
export const red = ColorPalette.bad;

export const TRIP_PUNCTUALITY = {
  1: { name: 'Đúng giờ', backgroundColor: ColorPalette.goodDeep },
  2: { name: 'Trễ giờ', backgroundColor: red },
};

/** An odometer in whole kilometres, or a seal. */
export const countText = (count?: Amount) => numberWithCommasDot(String(count || 0).split('.')[0]);

/** Which moments of its first and last stop bound a trip, and in which statuses it is judged. */
export type Timing = { starts: 'checkin' | 'checkout'; ends: 'checkin' | 'checkout'; judgedIn: string[] };

export function tripFigures(trip: TransportTripRecord, { starts, ends, judgedIn }: Timing) {
  const { details: stops = [], problem = [], total_operation_time: actual, routing_road } = trip;
  const problemMinutes = problem.reduce((sum, one) => sum + (one.status === 'C' ? (one.total_time ?? 0) : 0), 0);
  const progress = {
    done: stops.filter((stop) => stop.checkout_time).length,
    load: kilograms(...stops.map((stop) => stop.export_total_weight)),
    problemMinutes,
  };
  if (stops.length === 0 || !judgedIn.includes(trip.status ?? '')) return { ...progress, times: undefined };

  const [from, to] = [stops[0]![`${starts}_expected`], stops.at(-1)![`${ends}_expected`]];
  const planned = from && to ? momentOf(to).diff(momentOf(from), 'minute') : NaN;
  // Where a figure is missing, nothing proves it late.
  const isLate = (actual ?? NaN) > planned + problemMinutes + (routing_road?.margin_time ?? NaN);
  return { ...progress, times: { actual, planned, punctuality: isLate ? 2 : 1 } };
}

/** What the screens that take codes are told of a stop. Goods go on to later stops at other places. */
export function intakeParams(trip: TransportTripRecord, stop: TripStop, { toCustomers = false } = {}) {
  const from_wh_code = stop.warehouses?.warehouse_code;
  const isDestination = ({ warehouses }: TripStop) =>
    warehouses?.warehouse_code !== from_wh_code && (toCustomers || !!warehouses?.warehouse_code);
  return {
    id: stop.id,
    from_wh_code,
    free_weight:
      trip.free_weight == null ? undefined : kilograms(trip.free_weight, -kilograms(stop.export_total_weight)),
    list_to_wh: stopsAfter(trip, stop).filter(isDestination),
    details: trip,
  };
}
