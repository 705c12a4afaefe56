import { changing, making, type Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { ActiveStatus, TransportUser } from './drivers';
import { rowPages, type PageQuery, type Rows } from './lists';

export type VehicleGroup = { id: Id; group_name?: string; group_code?: string };
export type VehicleType = { id: Id; type_name?: string };

/** A driver of a vehicle: 1 marks the main one. */
export type VehicleDriver = TransportUser & { Driver?: { is_main?: number } };

/** What has been done to a record, and by whom. */
export type SystemActivity = { createdAt?: string; status?: string; content?: string; created_by?: string };

export type VehicleRecord = {
  id: Id;
  status?: string;
  /** "A" while the vehicle is on a trip. */
  status_vehicle?: string;
  /** Who looks after the vehicle now. */
  user_handle_id?: Id;
  vehicle_name?: string;
  license_plate?: string;
  license_plate_short?: string;
  org_code?: string;
  org_name?: string;
  group_id?: Id;
  group?: VehicleGroup;
  type_id?: Id;
  type?: VehicleType;
  service_type?: string;
  manufacturer?: string;
  origin?: string;
  make_year?: Id;
  color?: string;
  partner_gps?: string;
  odo_number?: number;
  transmission?: string;
  fuel?: string;
  fuel_provider_sys?: string;
  fuel_capacity?: number;
  wheel_drive?: string;
  cylinder_capacity?: Id;
  /** Kilograms: of the vehicle itself, and of what it may carry. */
  real_weight?: number;
  weight?: number;
  /** Length, width and height: "420x180x190". */
  base_size?: string;
  body_size?: string;
  exp_registration_at?: string;
  exp_maintenance_at?: string;
  exp_insurance_at?: string;
  users?: VehicleDriver[];
  /** Its documents. The last number in the type tells them apart. */
  imgs?: { type?: string; image_url: string; object_type: string }[];
  created_by?: string;
  createdAt?: string;
  updatedAt?: string;
  system_activities?: SystemActivity[];
};

/** The names of what was chosen travel with the ids. */
export type VehicleFilter = {
  search?: string;
  search_vehile_number?: string;
  org_code?: string;
  orgName?: string;
  org_name?: string;
  group_id?: Id;
  groupName?: string;
  type_id?: Id;
  typeName?: string;
  vehicle_type_id?: Id;
  vehicle_id?: Id;
  vehicle_name?: string;
  partner_gps?: string;
  gps_code?: Id;
  serviceId?: Id;
  service_type?: string;
  status?: string;
  statusName?: string;
  /** The expiry that `startDate` and `endDate`, in milliseconds, are about. */
  type_date?: string;
  typeDateName?: string;
  startDate?: number;
  endDate?: number;
  isAll?: boolean;
};

export const getVehicles = transport<
  [query: VehicleFilter & PageQuery],
  Rows<VehicleRecord, { total_vehicle?: number; total_own?: number; total_rent?: number }>
>('GET v1/vehicles');
export const getVehicleAPI = getVehicles;

export const vehiclePages = rowPages(getVehicles);

export const getVehiclesId = transport<[id: Id], { data: VehicleRecord }>(
  'GET v1/vehicles/:id',
  having(success, 'data', { id: 1, license_plate_short: '29H-123.45' }),
);

/** The vehicle with this plate, written without blanks and signs. Its drivers stand one level deeper. */
export const getVehiclesLicensePlate = transport<
  [query: { license_plate: string }],
  { data: VehicleRecord & { vehicle?: { users?: VehicleDriver[] } } }
>('GET v1/vehicles/license-plate', having(success, 'data', { id: 1, license_plate_short: '29H-123.45' }));

/** Trailers. */
export const getRomoocAPI = transport<
  [query: { group_id: 3; status: 'A' }],
  Rows<{ id: Id; license_plate_short: string }>
>('GET v1/vehicles/romooc');

/** The filled fields of the vehicle as texts and numbers, its new documents, and the types of those that go. */
type VehicleForm = Record<string, string | number | boolean | FilePart[]> & {
  files?: FilePart[];
  delete_files?: string;
};

export const createVehicleAPI = making(transport<[VehicleForm]>('POST v1/vehicles', undefined, { asForm: true }));
export const updateVehicleAPI = changing(
  transport<[id: Id, VehicleForm | { status: ActiveStatus }]>('PUT v1/vehicles/:id', undefined, { asForm: true }),
);

type VehicleDrivers = {
  vehicle_id: Id;
  is_allow_update?: 1;
  main_driver_id?: Id | null;
  support_driver_id?: Id | null;
};

/** Sets the drivers of a vehicle. Who is left out drives it no more. */
export const addDriverInVehicleAPI = changing(transport<[VehicleDrivers]>('POST v1/vehicles/add-driver-in-vehicle'));
export const addDriverInVehicleAppAPI = changing(
  transport<[VehicleDrivers]>('POST v1/vehicles/add-driver-in-vehicle-app'),
);
export const configDriverInTrip = changing(transport<[VehicleDrivers]>('PUT v1/dashboard-vehicles/config-driver'));

export const getVehicleGroupAPI = transport<[query?: { status?: 'A' }], Rows<VehicleGroup>>('GET v1/vehicle-group');
export const getVehicleTypeAPI = transport<[query?: { status?: 'A'; vehicle_group_id?: Id }], Rows<VehicleType>>(
  'GET v1/vehicle-type',
);
