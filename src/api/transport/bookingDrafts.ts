import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { TransportUser } from './drivers';
import { rowPages, type PageQuery, type Rows } from './lists';
import { unlessRefused, type TripDraft, type TripPlace } from './newTrips';
import type { Warehouse } from './roads';
import type { TransportTripRecord, TripStop } from './trips';

/** A stop that a load report asks for: at a warehouse, or at an address. Weights are kilograms. */
export type BookingDraftPlace = {
  id: Id;
  /** Its number when it was entered, which later changes of the order leave alone. */
  sequen_no?: number;
  /** 0 or missing: an address. */
  to_wh_id?: Id;
  to_wh_name?: string;
  warehouses?: Partial<Warehouse> | null;
  address?: string;
  province_id?: Id;
  province?: { province_name?: string };
  district?: { district_name?: string };
  ward?: { ward_name?: string };
  weight_pickup?: Amount;
  weight_ship?: Amount;
  expected_km?: Amount;
  expected_at?: string;
};

/** A load report that came up outside the plan. */
export type BookingDraft = {
  id: Id;
  booking_draft_code?: string;
  booking_draft_status?: string;
  booking_draft_status_name?: string;
  booking_draft_status_color?: string;
  total_weight_pickup?: Amount;
  total_weight_ship?: Amount;
  from_wh_id?: Id;
  warehouses?: Partial<Warehouse>;
  createdAt?: string;
  created_by?: string;
  user_id?: Id;
  user_created?: { phone?: string };
  user_coordinator?: Pick<TransportUser, 'profile'>;
  reject_reason?: string;
  transport_trip_id?: Id;
  trip?: TransportTripRecord | null;
  details?: BookingDraftPlace[];
};

/** The texts of what was chosen travel with it. Days are milliseconds. */
export type BookingDraftFilter = { status?: string; status_name?: string; date?: string; startDate?: number };

export const getTransportIncurred = transport<[query: BookingDraftFilter & PageQuery], Rows<BookingDraft>>(
  'GET v1/transport-booking-drafts',
);

export const bookingDraftPages = rowPages(getTransportIncurred);

export const getTransportBookingsDrafsByID = transport<[id: Id], { data: BookingDraft }>(
  'GET v1/transport-booking-drafts/:id',
  having(success, 'data', { id: 1, booking_draft_status: 'O', details: [] }),
);

/** A stop as it is entered, with the branch that it was looked for in. */
export type EnteredPlace = {
  sequen_no: number;
  to_wh_id?: Id;
  to_wh_name: string;
  wh_to_name: string;
  province_id?: Id;
  province_name?: string;
  district_id?: Id;
  district_name?: string;
  ward_id?: Id;
  ward_name?: string;
  address?: string;
  expected_km: number;
  /** Milliseconds. */
  expected_at: number;
  weight_pickup: number;
  weight_ship: number;
  org_code?: string;
  org_name?: string;
};

export const createTransportBookIncurredAPI = making(
  transport<[{ detailData: EnteredPlace[]; org_code: string; org_name: string; from_wh_id: Id; from_wh_name: string }]>(
    'POST v1/transport-booking-drafts',
  ),
);

/** A stop of the trip that takes the goods along: one of its own, or one that the report adds. */
export type AssignedStop =
  | TripStop
  | (Omit<TripStop, 'id'> & {
      booking_draft_details_id: Id;
      transport_trip_id: Id;
      isArise: true;
      /** Minutes until the vehicle arrives, and for which it stays. */
      estimate_ready_ship: number;
      estimate_ready_ship_name?: string;
      estimate_pickup: number;
      estimate_pickup_name?: string;
    });

const sendDraft = transport<
  [
    id: Id,
    (
      | { booking_draft_status: string; reject_reason?: string }
      | { isChangeTrip: true }
      | { transport_trip_id: Id; tripDetails: AssignedStop[]; booking_draft_status: 'W' }
    ),
  ]
>('PUT v1/transport-booking-drafts/:id');

/** Moves a report on, frees it for another trip, or puts the stops of its trip in order. */
export const updateTransportBookingsDrafsAPI = changing(sendDraft);

/** What puts it on a trip: sent twice, its goods would be there twice. */
export const assignTransportBookingDraf = making(sendDraft);

export type PlaceOfDraft = Omit<TripPlace, 'address' | 'province' | 'district' | 'ward'> & {
  [Field in 'address' | 'province' | 'district' | 'ward']?: BookingDraftPlace[Field] | null;
} & { booking_draft_detail_id?: Id };

/** Makes a trip of its own for a report. */
export const createTransportTripIncured = making(
  transport<[Omit<TripDraft, 'places'> & { places: PlaceOfDraft[]; booking_draft_id: Id }]>(
    'POST v1/transport-booking-drafts/create-trip',
    unlessRefused,
  ),
);
