import { making, type Id } from '../client/engine';
import { transport } from '../client/services';
import type { TripPlace } from './newTrips';
import type { TripStop } from './trips';

/** Where the vehicle is. 0 and 0 when nobody knows. */
type Position = { lat: number; lng: number };
type Odometer = { odo_number?: Id; odo_sys_number?: number };

/** The vehicle comes to a stop. */
export const CheckInTripAPI = making(
  transport<[stopId: Id, Position & Odometer & { note?: string; isInner?: true }]>(
    'PUT v1/transport-trip-details/check-in/:id',
  ),
);

/** The vehicle leaves a stop. */
export const CheckOutTripAPI = making(
  transport<[stopId: Id, Position & Odometer & { seal_number?: Id; note?: string; isInner?: true }]>(
    'PUT v1/transport-trip-details/check-out/:id',
  ),
);

/** The vehicle passes a stop by. */
export const CancelStationAPI = making(
  transport<[stopId: Id, Position & { reason_cancel: string }]>('PUT v1/transport-trip-details/cancel-station/:id'),
);

/** The whole stop, that its warehouse has been judged, what it has received in all, or what was entered on leaving it. */
export const updateTransportTripInner = transport<
  [
    stopId: Id,
    (
      | TripPlace
      | { is_eval: 1 }
      | Pick<TripStop, 'odo_number' | 'seal_number'>
      | { import_total_weight: number; imp_total_dimension_weight: number; import_total_bill: number }
    ),
  ]
>('PUT v1/transport-trip-details/:id');

/** A stop that is added under way, as its form holds it. */
export type AddedStop = {
  transport_trip_id: Id;
  org_code?: string;
  org_name?: string;
  warehouse_type_id?: Id;
  warehouse_type_name?: string;
  /** 0 for a customer's place, whose name holds the address and the phone number too. */
  warehouse_id: Id;
  warehouse_name: string;
  warehouse_name_temp?: string;
  customer_name?: string;
  customer_phone?: string;
  customer_address?: string;
  address?: string;
  city?: string;
  city_code?: string;
  district?: string;
  district_code?: string;
  ward?: string;
  ward_code?: string;
  /** The stop that it follows, with its times as they came. */
  seq_no_after?: Id;
  warehouse_after_name?: string;
  seq_no_after_name?: string;
  checkin_expected_after?: string;
  checkout_expected_after?: string;
  /** Milliseconds. */
  checkin_expected?: number;
  checkout_expected?: number;
};

/** Adds a warehouse (1) or a customer's place (2) to a trip between areas, which gets so many kilometres longer. */
export const createIncurredTripInner = making(
  transport<[AddedStop & { type: 1 | 2; odo_number_add: number }]>(
    'POST v1/transport-trip-details/create_incurred_inner',
  ),
);

/** Adds a warehouse to a trip inside an area, to bring goods there (1) or to take them (2). */
export const createIncurredTripInnerV2 = making(
  transport<[AddedStop & { type: number; delivery_type: 1 | 2; receive_amt?: string; deliver_amt?: string }]>(
    'POST v1/transport-trip-details/create_incurred_inner_v2',
  ),
);

/** Adds the warehouse to which the goods of a customer go. */
export const createIncurredTripInnerAfterWh = making(
  transport<[AddedStop & { delivery_type: 1; is_incurred: 1 }]>(
    'POST v1/transport-trip-details/create_incurred_inner_after_wh',
  ),
);
