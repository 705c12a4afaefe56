import type { Id } from '../client/engine';
import { having, saying, success, when, withRows, type Rule } from '../client/rules';
import { transport, transportHook } from '../client/services';

/** Only a reply can say that there is nothing: a request that fails has not looked. */
const orNotFound = (rule: Rule, text = 'Không tìm thấy vị trí xe') => saying(rule, text, '');

export type VehicleLocationRecord = {
  lat?: number;
  lng?: number;
  address?: string;
  /** A DSS vehicle counts it from its last reading. */
  odo?: number;
  /** The number by which the makers of its tracker know the vehicle. */
  vehicleNo?: string;
  direction?: number;
  CarStatus?: number;
};

/** Where a vehicle is, or was last seen between two times, written DD/MM/YYYY HH:mm:ss. */
export const checkOutEUP = transport<
  [query: { id: Id; is_get_odo?: 1; from?: string; to?: string }],
  { data: VehicleLocationRecord }
>(
  'GET v1/vehicles/get-location/:id',
  orNotFound(having(success, 'data', { lat: 21.0285, lng: 105.8542, address: 'Hoàn Kiếm, Hà Nội', odo: 1000 })),
);

/** What transport management adds to a position: the vehicle and its trips, the current one first. */
type VehicleOnTrip = {
  vehicle?: { type?: { type_name?: string } }[];
  transport?: {
    transport_trip_code?: string;
    romooc_number?: string;
    routing_road?: { routing_road_name?: string };
    details?: {
      seq_no?: number;
      checkin_time?: string | null;
      warehouse_name?: string;
      warehouses?: { warehouse_code?: string; warehouse_name?: string } | null;
    }[];
  }[];
};

export type VehiclePositionRecord = VehicleOnTrip & {
  VehicleId?: Id;
  VehicleNo?: string;
  Latitude?: number;
  Longitude?: number;
  CarStatus?: number;
  Direction?: number;
  Speed?: Id;
  Address?: string;
  TotalMile?: number;
  OperateDate?: string;
};

/** A position as DSS writes it: plate, latitude, longitude, speed or "Dừng" or "Đỗ", direction, address, distance, time. */
export type DssPosition = VehicleOnTrip & {
  BS?: string;
  La?: number;
  Lo?: number;
  V?: Id;
  /** The speed, in a log. */
  SS?: Id;
  R?: number;
  L?: string;
  K?: number;
  T?: string;
};

const eupPosition = { VehicleNo: '29H12345', Latitude: 21.0285, Longitude: 105.8542, CarStatus: 0 };
const dssPosition = { BS: '29H12345', La: 21.0285, Lo: 105.8542, V: 45, T: '/Date(1750000000000)/' };
const fromEUP = orNotFound(withRows(success, 'data', eupPosition));
const fromDSS = orNotFound(having(success, 'data', dssPosition));

type EupAnswer = { data: [VehiclePositionRecord, ...VehiclePositionRecord[]] };

export const getDetailVehicleRealtimeEUP = transport<[query: { vehicleNo: string }], EupAnswer>(
  'GET v1/eup/get-detail-vehicles-realtime',
  fromEUP,
);
export const getDetailVehicleRealtimeDSS = transport<[query: { trackName: string }], { data: DssPosition }>(
  'GET v1/dss/get-detail-vehicles-realtime',
  fromDSS,
);

// Both positions, for users without a session at transport management.
export const getDetailVehicleRealtimeEUPHook = transportHook<[{ vehicleNo: string }], EupAnswer>(
  'getDetailVehicleRealtimeEUPHook',
  fromEUP,
);
export const getDetailVehicleRealtimeDSSHook = transportHook<[{ trackName: string }], { data: DssPosition }>(
  'getDetailVehicleRealtimeDSSHook',
  fromDSS,
);

/** An empty list is an answer too: nothing was logged in that time. */
const journey = (list: string, position: object): Rule =>
  orNotFound(
    when({ success: true, data: { [list]: [position] } }, (reply) => {
      const positions = (reply.data as Record<string, unknown[] | undefined> | undefined)?.[list];
      return success.accepts(reply) && Array.isArray(positions);
    }),
    'Không tìm thấy dữ liệu',
  );

/** Where a vehicle has been. Times are written YYYY-MM-DD HH:mm:ss. */
export const getLogVehicleEUP = transport<
  [query: { vehicleNo: string; startTime: string; endTime: string }],
  { data: { Details: VehiclePositionRecord[] } }
>('GET v1/eup/get-log-vehicle', journey('Details', eupPosition));

/** Times are written DD/MM/YYYY HH:mm:ss. */
export const getLogVehicleDSS = transport<
  [query: { TrackName: string; startDate: string; endDate: string }],
  { data: { items: DssPosition[] } }
>('GET v1/dss/get-log-vehicles', journey('items', dssPosition));
