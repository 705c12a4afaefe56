import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { SystemActivity } from './vehicles';

/** A drive of a vehicle outside the planned trips. */
export type VehicleDiaryEntry = {
  id: Id;
  status?: string;
  payment_status?: string;
  org_code?: string;
  org_name?: string;
  vehicle_id?: Id;
  vehicle?: { license_plate_short?: string };
  driver_id?: Id;
  sub_driver_id?: Id;
  start_at?: string;
  end_at?: string;
  odo_start?: number;
  odo_end?: number;
  routing_road_id?: Id;
  routing_road?: { routing_road_name?: string; price?: Amount };
  /** 1 when the driver earns what the route pays. */
  is_routing_road?: number;
  cost?: Amount;
  desc?: string;
  imgs?: { object_type: string; image_url: string }[];
  system_activities?: SystemActivity[];
};

export type VehicleDiaryQuery = {
  /** What the days, in milliseconds, are about. */
  dateType?: 'created' | 'moved';
  startDate?: number;
  endDate?: number;
  status?: string;
  payment_status?: string;
  org_code?: string;
  vehicle_id?: Id;
  routing_road_id?: Id;
  is_routing_road?: '0' | '1';
};

export const getVehicleDiaryListAPI = transport<[query: VehicleDiaryQuery & PageQuery], Rows<VehicleDiaryEntry>>(
  'GET v1/vehicle-diary',
);

export const vehicleDiaryPages = rowPages(getVehicleDiaryListAPI, 20);

/** How many entries there are, paid and not, and what they come to. */
export type VehicleDiaryOverview = {
  total_count?: number;
  total_not_paid?: number;
  total_paid?: number;
  total_cost?: Amount;
  total_price?: Amount;
};

export const getOverviewDriverDiaryAPI = transport<[], { data?: VehicleDiaryOverview }>(
  'GET v1/vehicle-diary/overview-driver',
);

export const getDetailedVehicleDiaryAPI = transport<[id: Id], { data: VehicleDiaryEntry }>(
  'GET v1/vehicle-diary/:id',
  having(success, 'data', { id: 1, status: 'O' }),
);

/** Times are milliseconds, and empty while they are open. */
export type VehicleDiaryForm = {
  org_code: string;
  vehicle_id: Id;
  driver_id: Id;
  sub_driver_id: Id;
  start_at: number;
  end_at: number | '';
  odo_start: Id;
  odo_end: Id;
  odo_km: number;
  cost: number;
  routing_road_id: Id;
  /** What the route pays. Left out, it stays as it is. */
  price?: Amount;
  is_routing_road: number;
  desc: string;
  org_name: string;
  status: string;
  /** New photos of the odometer. Their names tell the start from the end. */
  files?: FilePart[];
};

export const createDetailedVehicleDiaryAPI = making(
  transport<[VehicleDiaryForm]>('POST v1/vehicle-diary', undefined, {
    asForm: true,
  }),
);

/** Saves an entry, or moves it on. */
export const updateDetailedVehicleDiaryAPI = changing(
  transport<[id: Id, VehicleDiaryForm | { status: string; oldStatus: string; payment_reason?: string }]>(
    'PUT v1/vehicle-diary/:id',
    undefined,
    { asForm: true },
  ),
);
