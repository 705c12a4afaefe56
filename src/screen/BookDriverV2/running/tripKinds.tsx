/*
 * Gives two rule sets of one shape, one for trips between areas and one for trips inside an area.
 * The caller picks `regular` or `inner` and asks it for a stop's texts, weights and buttons, for
 * the colour of a duration and for why a trip does not run. The functions work from their
 * arguments alone, and undefined means that there is nothing to show.
 */
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { INCURRED_DELIVERY_TYPE } from '../addedStops/stopDraft';
import { Loads, type Fact } from './Facts';
import { weightText } from '../shared/loads';
import { green, red, type Timing } from './figures';
import { innerButtons, regularButtons, type StopButtons } from './stopButtons';

/** All in which the two kinds of trips look and count differently. */
export type TripKind = Timing & {
  /**
   * Both numbers must be in the same unit, because `inner` compares them directly.
   */
  durationColour: (actual: number, planned: number) => string;
  /** Why the trip does not run. */
  objection: (trip: TransportTripRecord) => string | undefined;
  remark: (stop: TripStop) => string | undefined;
  address: (stop: TripStop) => string | undefined;
  weights: (stop: TripStop) => Fact[];
  buttons: (trip: TransportTripRecord, stop: TripStop) => StopButtons;
};

/** Between areas: from leaving the first stop to reaching the last. */
export const regular: TripKind = {
  starts: 'checkout',
  ends: 'checkin',
  judgedIn: ['F', 'C'],
  // Takes no account of either number: a trip that lasted longer than planned is green too.
  durationColour: () => green,
  objection: ({ status, cancel_reason }) => (status === 'H' ? `Lý do hủy: ${cancel_reason ?? ''}` : undefined),
  remark: ({ is_incurred }) => (is_incurred ? 'phát sinh' : undefined),
  address: (stop) => stop.address_bill,
  weights: (stop) => [
    {
      label: 'Dự kiến (Kg)',
      value: <Loads on={weightText(stop.receive_amt)} off={weightText(stop.deliver_amt, stop.deliver_incurred_amt)} />,
    },
    {
      label: 'Thực tế (Kg)',
      value: <Loads on={weightText(stop.export_total_weight)} off={weightText(stop.import_total_weight)} />,
    },
  ],
  buttons: regularButtons,
};

/** Inside one area: from reaching the first stop to leaving the last. */
export const inner: TripKind = {
  starts: 'checkin',
  ends: 'checkout',
  judgedIn: ['C'],
  // Exactly as long as planned is already red: 59 of 60 is green, 60 of 60 is not.
  durationColour: (actual, planned) => (actual < planned ? green : red),
  // Status 'H' goes first, so a trip that is also marked 'R' reads as cancelled, not as refused.
  objection: ({ status, approved_status, cancel_reason }) =>
    status === 'H' || approved_status === 'R'
      ? `Lý do ${status === 'H' ? 'hủy: ' : 'từ chối: '}${cancel_reason ?? ''}`
      : undefined,
  // Only 1 looks at the delivery type, where a missing one counts as 0. `regular` marks any truthy
  // value alike.
  remark: ({ is_incurred, delivery_type }) =>
    is_incurred === 1 ? INCURRED_DELIVERY_TYPE[delivery_type ?? 0] : is_incurred === 2 ? 'phát sinh' : undefined,
  address: (stop) => (stop.warehouses?.warehouse_code ? undefined : stop.address_bill),
  weights: (stop) => [
    { label: 'Xuống hàng (Kg)', value: weightText(stop.import_total_weight) },
    { label: 'Lên hàng (Kg)', value: weightText(stop.export_total_weight) },
  ],
  buttons: innerButtons,
};
