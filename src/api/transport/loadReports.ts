import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { Warehouse } from './roads';

/** What a warehouse has for one other warehouse. Weights are kilograms: told, loaded already, and still waiting. */
export type TransportBookingDetail = {
  id: Id;
  wh_to_id?: Id;
  warehouse_id?: Id;
  warehouse?: Partial<Warehouse>;
  amount?: Amount;
  upload_amt?: Amount;
  remain_amt?: Amount;
  status_name?: string;
  status_color?: string;
  updatedAt?: string;
};

/** What a warehouse has to send along a route. */
export type TransportBooking = {
  id: Id;
  /** 2 is a special report, which expires. */
  type?: number;
  is_edit?: number;
  status_name?: string;
  status_color?: string;
  wh_from_id?: Id;
  warehouse?: Partial<Warehouse>;
  vehicle_group_id?: Id;
  vehicle_group?: { group_name?: string };
  routing_group_id?: Id;
  routing_group?: { routing_group_name?: string };
  routing_road_id?: Id;
  routing_road?: { routing_road_name?: string };
  expiration_time?: string;
  total_system_amt?: Amount;
  total_amt?: Amount;
  total_upload_amt?: Amount;
  total_remain_amt?: Amount;
  createdAt?: string;
  created_by?: string;
  details?: TransportBookingDetail[];
};

/** The names of what was chosen travel with the ids. */
export type LoadReportFilter = {
  wh_from_id?: Id;
  wh_from_name?: string;
  routing_road_id?: Id;
  routing_road_name?: string;
  vehicle_group_id?: Id;
  vehicle_group_name?: string;
  /** Milliseconds. */
  startDate?: number;
};

export const getTransportBookings = transport<[query: LoadReportFilter & PageQuery], Rows<TransportBooking>>(
  'GET v1/transport-bookings',
);

export const loadReportPages = rowPages(getTransportBookings);

export const getTransportBookingsByID = transport<[id: Id], { data: TransportBooking }>(
  'GET v1/transport-bookings/:id',
  having(success, 'data', { id: 1, type: 1, details: [] }),
);

/** Warehouse, route and vehicle group of a new report. */
export type LoadReportForm = {
  wh_from_id: Id;
  wh_from_name?: string;
  wh_from_code?: string;
  vehicle_group_id: Id;
  vehicle_group_name?: string;
  routing_group_id?: Id;
  routing_group_name?: string;
  routing_road_id: Id;
  routing_road_name?: string;
};

/** The report that is open for them already, if there is one. */
export const checkTransportBooking = transport<[query: LoadReportForm], { data?: TransportBooking | null }>(
  'GET v1/transport-bookings/check-exits-booking',
);

type Receivers = {
  to_warehouses: {
    id?: Id;
    wh_to_id?: Id;
    wh_to_code?: string;
    wh_to_name?: string;
    remain_amt: number;
    seq_no: number;
  }[];
};

export type NewLoadReport = Omit<LoadReportForm, 'vehicle_group_name' | 'routing_group_name' | 'routing_road_name'> &
  Receivers &
  ({ type: 1 } | { type: 2; expiration_time: number });

export const createTransportBookings = making(transport<[NewLoadReport]>('POST v1/transport-bookings'));
export const updateTransportBookingAPI = changing(transport<[id: Id, Receivers]>('PUT v1/transport-bookings/:id'));

/** Goods that a warehouse asks a driver on the way to take along. */
export type IncurredBookingRecord = {
  id: Id;
  warehouse?: Partial<Warehouse>;
  createdAt?: string;
  wh_from_name?: string;
  total_amt?: Amount;
  details?: { wh_to_name?: string; amount?: Amount }[];
};

export const getIncurredTransportTrip = transport<[query: { status: 'O' }], Rows<IncurredBookingRecord>>(
  'GET v1/transport-booking-incurreds',
);
export const getIncurredTransportTripById = transport<[id: Id], { data?: IncurredBookingRecord }>(
  'GET v1/transport-booking-incurreds/:id',
);

/** The driver takes them, or does not. */
export const updateIncurredTransportTrip = changing(
  transport<[id: Id, { status: 'C' } | { status: 'N'; reason_reject: string }]>(
    'PUT v1/transport-booking-incurreds/confirm/:id',
  ),
);
