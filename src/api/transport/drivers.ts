import { changing, making, type Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { VehicleDriver, VehicleRecord } from './vehicles';

/** Somebody who drives vehicles or looks after them. */
export type TransportUser = {
  id: Id;
  phone?: string;
  profile?: { user_code?: string; full_name?: string; avatar?: string };
};

/** "A" is active, "D" is not. */
export type ActiveStatus = 'A' | 'D';

export type DriverRow = TransportUser & {
  url?: string;
  status?: string;
  status_driver_name?: string;
  status_driver_color?: string;
  /** The vehicle in the driver's care. */
  vehicle_name?: string;
};

export type DriverFilter = { search?: string; org_code?: string; driver_status?: string; status?: string };

export const getDriverListAPI = transport<[query: DriverFilter & PageQuery], Rows<DriverRow>>('GET v1/drivers');

export const driverPages = rowPages(getDriverListAPI, 20);

export type DriverRecord = TransportUser & {
  profile?: { org_code?: string; org_name?: string };
  status?: string;
  url?: string;
  email?: string;
  role_id?: Id;
  role?: { role_name?: string };
  /** The first one is the vehicle in the driver's care. */
  vehicles?: (VehicleRecord & Pick<VehicleDriver, 'Driver'>)[];
  img?: { object_type?: string; image_url?: string }[];
  created_by?: string;
  createdAt?: string;
  updatedAt?: string;
};

export const getDetailedDriverAPI = transport<[id: Id], { data: DriverRecord }>(
  'GET v1/drivers/:id',
  having(success, 'data', { id: 1, profile: { user_code: 'TX01', full_name: 'Trần Văn Hùng' } }),
);

type DriverForm = {
  full_name: string;
  phone: string;
  user_code: string;
  email: string;
  role_id: Id;
  org_code: string;
  org_name: string;
  /** New photos of the driving licence. Their names tell its front from its back. */
  files?: FilePart[];
};

const stored = having(success, 'data', { id: 1 });

export const createDriverV2API = making(transport<[DriverForm]>('POST v1/drivers', stored, { asForm: true }));
export const updateDriverV2API = changing(
  transport<[id: Id, DriverForm | { status: ActiveStatus }]>('PUT v1/drivers/:id', stored, { asForm: true }),
);

export const getDriverByCodeAPI = transport<[code: Id], { data?: DriverRecord }>('GET v1/drivers/find-by-code/:code');
export const getMeDriverAPI = getDriverByCodeAPI;
export const getDriverFromTMSAPI = getDriverByCodeAPI;

/** An employee who may become a driver. `value` is the employee's code. */
export type ErpEmployee = {
  value: string;
  name?: string;
  phone?: string;
  email?: string;
  orgValue?: string;
  orgName?: string;
};

export const getUserDriverAPI = transport<[code: string], { data: ErpEmployee }>(
  'GET v1/erp/user-by-code/:code',
  having(success, 'data', { value: 'TX01', name: 'Trần Văn Hùng' }),
);

/** The people of a branch who have one of these roles. */
export const getUserListAPI = transport<
  [query: { org_code?: string } & ({ role_id: number } | { role_list: number[] })],
  Rows<TransportUser>
>('GET v1/users');

export const getRolesAPI = transport<[], Rows<{ id: Id; role_name: string }>>('GET v1/roles');
