import type { Id } from '../client/engine';
import { anything, having, saying, success } from '../client/rules';
import { transportHook } from '../client/services';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { Org } from './masterData';
import type { TripStop } from './trips';
import type { VehicleGroup, VehicleRecord, VehicleType } from './vehicles';

/** For lists and figures of which an empty answer is refused without a message. */
const some = (data: unknown) => having(anything, 'data', data);
const someRows = some({ data: [] });

/** Every vehicle, for those who have no session at transport management. */
export type HookVehicle = VehicleRecord & { status_vehicle_name?: string; status_vehicle_color?: string };

export const getVehicleByHook = transportHook<[], Rows<HookVehicle>>('GET v1/hooks/vehicles', saying(success), {
  ends: 'Driver',
});

export const getOrgByHook = transportHook<[], { data: Org[] }>('getOrgByHook', some([]));
export const getVehicleGroupHook = transportHook<[], Rows<VehicleGroup>>('getVehicleGroupHook', someRows);
export const getVehicleTypeHook = transportHook<[{ vehicle_group_id: Id }], Rows<VehicleType>>(
  'getVehicleTypeHook',
  someRows,
);

/** A vehicle with its trip. The first user is the main driver, the first trip the current one. */
export type VehicleStatusItem = Pick<
  VehicleRecord,
  'id' | 'vehicle_name' | 'license_plate_short' | 'odo_number' | 'org_name' | 'weight' | 'users'
> & {
  /** How far the warehouse has got with its goods. */
  percen?: { percentage?: number; billno?: number; billdone?: number };
  trips?: {
    transport_trip_code?: string;
    routing_road?: { routing_road_name?: string };
    start_at?: string;
    current_dimension_weight?: Id;
    details?: TripStop[];
  }[];
};

export type VehicleStatusCounts = {
  total_not_trip?: number;
  total_trip?: number;
  total_being_transported?: number;
  total_processing?: number;
  total_maintenances?: number;
};

/** The names of what was chosen travel with the ids. */
export type VehicleStatusFilter = {
  /** 0 all, 1 without a trip, 2 with one, 4 at a warehouse, 5 on the road. */
  status_active: number;
  org_code?: string;
  orgName?: string;
  group_id?: Id;
  groupName?: string;
  type_id?: Id;
  typeName?: string;
};

export const getVehicleStatus = transportHook<
  [VehicleStatusFilter & PageQuery],
  Rows<VehicleStatusItem, VehicleStatusCounts>
>('getVehicleStatus', someRows);

export const vehicleStatusPages = rowPages(getVehicleStatus);

/** How many vehicles and trips of the trunk fleet there are, by kind and state. */
export type TrunkDashboardCounts = Partial<
  Record<
    | 'vehicle_cont'
    | 'vehicle_mes'
    | 'vehicle_other'
    | 'vehicle_transported'
    | 'vehicle_not_trip'
    | 'vehicle_maintenances'
    | 'vehicle_processing'
    | 'trip_DT'
    | 'trip_TN'
    | 'trip_ND',
    number
  >
>;

export const getdsbHookStatus = transportHook<[], { data?: TrunkDashboardCounts }>('getdsbHookStatus', anything);
