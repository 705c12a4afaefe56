import type { Amount } from '@/utils/numbers';
import { making, type Id } from '../client/engine';
import { when } from '../client/rules';
import { transport } from '../client/services';
import type { TripStop } from './trips';

/** A stop of a planned trip. Its other fields travel as they came. */
export type TripPlace = Omit<Partial<TripStop>, 'checkin_expected' | 'checkout_expected'> & {
  seq_no: number;
  /** Milliseconds. */
  checkin_expected?: number;
  checkout_expected?: number;
  checkin?: string;
  checkout?: string;
};

/** A new trip as its form holds it. What was emptied travels as an empty text. */
export type TripDraft = {
  org_code?: string;
  org_name?: string;
  routing_group_id: Id;
  routing_group_name?: string;
  routing_road_id: Id;
  routing_road_name?: string;
  routing_price?: Amount;
  vehicle_id: Id;
  license_plate_short?: string;
  vehicle_number?: string;
  vehicle_type_id: Id;
  vehicle_type_name?: string;
  vehicle_group_id: Id;
  vehicle_group_name?: string;
  vehicle_group_code?: string;
  romooc_id?: Id;
  romooc_number?: string | null;
  start_date: string;
  /** Milliseconds. */
  start_at: number;
  places: TripPlace[];
  user_id: Id;
  user_code?: string;
  user_name?: string;
  main_user_id: Id;
  sub_user_id: Id;
  sub_user_code?: string;
  sub_user_name?: string;
};

/** Some good replies come without `success`. */
export const unlessRefused = when({ success: true }, ({ success }) => success !== false, 'message');

export const createTransportTripInner = making(transport<[TripDraft]>('POST v1/transport-trips/create-inner'));
export const createTransportTripByApp = making(
  transport<[TripDraft]>('POST v1/transport-trips/create-trip-by-app', unlessRefused),
);

/** The stops of a route, and when a trip that starts then comes to them. */
export const getTimeExpectedOfPlaces = transport<
  [query: { routing_road_id: Id; start_at: number }],
  { data?: TripStop[] }
>('GET v1/transport-trips/time-expected-of-places');
