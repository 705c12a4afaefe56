import type { Amount } from '@/utils/numbers';
import { changing, type Id } from '../client/engine';
import { having, saying, success, withRows } from '../client/rules';
import { transport } from '../client/services';
import type { TransportUser } from './drivers';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { TripExportRecord } from './tripCodes';
import type { TripProblemRecord } from './tripProblems';

/** A stop of a trip. Weights are kilograms, times ISO texts. */
export type TripStop = {
  id: Id;
  /** Its place in the trip. */
  seq_no: number;
  /** 0 for a customer's place. */
  warehouse_id?: Id;
  /** At a customer's place it holds the name, address and phone number. */
  warehouse_name?: string;
  warehouses?: { warehouse_code?: string; warehouse_name?: string } | null;
  address_bill?: string;
  /** 1 and 2: added after planning. */
  is_incurred?: number;
  /** What happens at an added stop: 1 brings goods, 2 takes them. */
  delivery_type?: number;
  checkin_expected?: string;
  checkout_expected?: string;
  checkin_time?: string | null;
  checkout_time?: string | null;
  /** Minutes that it adds to the trip. */
  handling_time?: number;
  operation_time?: number;
  /** Goods to load at this stop: as planned, and for load reports that came later. */
  receive_amt?: Amount;
  receive_incurred_amt?: Amount;
  /** Goods to unload at this stop: as planned, and for load reports that came later. */
  deliver_amt?: Amount;
  deliver_incurred_amt?: Amount;
  /** The weight that was loaded. */
  export_total_weight?: Amount;
  /** The weight that was unloaded. */
  import_total_weight?: Amount;
  imp_total_dimension_weight?: Amount;
  import_total_bill?: Amount;
  weight_pickup?: Amount;
  weight_ship?: Amount;
  odo_number?: number;
  seal_number?: Id;
  exports?: TripExportRecord[];
  /** 1 when the driver has judged the warehouse. */
  is_eval?: number | null;
  /** 1 marks the last stop of the way. */
  final_point?: number;
};

export type TransportTripRecord = {
  id: Id;
  transport_trip_code?: string;
  /** "A" and "I" are under way, "F" and "C" over, "H" cancelled. */
  status?: string;
  status_name?: string;
  status_color?: string;
  /** "R": refused. */
  approved_status?: string;
  cancel_reason?: string;
  org_code?: string;
  org_name?: string;
  routing_group_id?: Id;
  /** The type "ND" marks a trip inside one area, which runs stop by stop. */
  routing_group?: { routing_group_name?: string; routing_group_code?: string; routing_type?: string };
  routing_road_id?: Id;
  /** `margin_time`: how many minutes later than planned are still on time. */
  routing_road?: { routing_road_name?: string; routing_road_code?: string; margin_time?: number };
  routing_price?: Amount;
  vehicle_id?: Id;
  vehicle?: { id: Id; partner_gps?: string; license_plate_short?: string; vehicle_name?: string };
  vehicle_group_id?: Id;
  vehicle_group?: { group_name?: string; group_code?: string };
  vehicle_type_id?: Id;
  vehicle_type?: { type_name?: string };
  romooc_id?: Id;
  romooc_number?: string;
  main_user_id?: Id;
  main_user?: TransportUser;
  sub_user_id?: Id;
  sub_user?: TransportUser | null;
  start_at?: string;
  end_at?: string;
  odo_start?: number;
  odo_sys_start?: number;
  /** Kilograms that it can still take. */
  free_weight?: Amount;
  /** Minutes that the trip took. */
  total_operation_time?: number;
  /** 1 while the driver has not seen a change of the way. */
  is_pick_ship?: number;
  details?: TripStop[];
  problem?: TripProblemRecord[];
};

/** A trip in a list, with its names beside it. */
export type TripRow = Pick<
  TransportTripRecord,
  | 'id'
  | 'transport_trip_code'
  | 'status'
  | 'status_name'
  | 'status_color'
  | 'romooc_number'
  | 'start_at'
  | 'end_at'
  | 'main_user'
  | 'sub_user'
> & {
  routing_group_type?: string;
  routing_road_name?: string;
  /** The driver's wage. */
  routing_price?: Amount;
  vehicle_number?: string;
};

/** The names of what was chosen travel with the ids. Days are milliseconds. */
export type TripFilter = {
  isInner?: true;
  isAllTrip?: boolean;
  status?: string;
  status_name?: string;
  routing_group_id?: Id;
  routing_group_name?: string;
  routing_road_id?: Id;
  routing_road_name?: string;
  vehicle_group_id?: Id;
  group_name?: string;
  vehicle_type_id?: Id;
  type_name?: string;
  vehicle_id?: Id;
  vehicle_name?: string;
  created_from?: number | '';
  created_to?: number | '';
  updated_from?: number | '';
  updated_to?: number | '';
};

export const getTransportTrips = transport<[query: TripFilter & PageQuery], Rows<TripRow>>('GET v1/transport-trips');

export const tripPages = rowPages(getTransportTrips);

const aTrip = { id: 1, transport_trip_code: 'CX0001', status: 'A', details: [] };

export const getTransportTripsByID = transport<[id: Id], { data: TransportTripRecord }>(
  'GET v1/transport-trips/:id',
  having(success, 'data', aTrip),
);

/** The trip that the driver is on. */
export const getCurrentTripV2 = transport<[], { data?: TransportTripRecord }>('GET v1/transport-trips/get-current');

/** How the vehicle came from its trip before. */
export const getLastTrip = transport<[vehicleId: Id], { data?: { end_at?: string; odo_end?: number } }>(
  'GET v1/transport-trips/lastTrip/:vehicleId',
);

/** The trips that could take goods from a warehouse on their way. `distance` is in metres. */
export const getTransportTripsOver30km = transport<
  [query: { from_wh_id: Id; idTrip?: Id }],
  { data: (TransportTripRecord & { distance?: number })[] }
>(
  'GET v1/transport-trips/get-list-over-30',
  saying(withRows(success, 'data', aTrip), 'Không tìm thấy chuyến xe phù hợp', ''),
);

/** Notes that the driver has seen the new way, or sets the trailer. */
export const updateTransportTrip =
  transport<[id: Id, { is_pick_ship: 0 } | { romooc_id?: Id; romooc_number?: string }]>('PUT v1/transport-trips/:id');
/** Sets the trailer of a trip on the screen, where a colleague may have changed it meanwhile. */
export const changeTrailer = changing(updateTransportTrip);
