import { making, type Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { TransportUser } from './drivers';
import type { Rows } from './lists';
import type { VehicleRecord } from './vehicles';

/** A vehicle that passes from one user to another: "P" waits, "R" was refused, "H" taken back. */
export type VehicleHandover = {
  id: Id;
  vehicle_id?: Id;
  from_user_id?: Id;
  from_user?: Pick<TransportUser, 'profile'>;
  to_user_id?: Id;
  status?: string;
  reason?: string;
  vehicle?: VehicleRecord;
  /** Photos: 1 by the sender, 2 by the receiver. */
  imgs?: { type?: number; image_url: string }[];
};

/** The receiver is a driver (1) or somebody who looks after vehicles (2). Photos of the vehicle go to its id. */
export const addVehicleHandoverAPI = making(
  transport<
    [{ vehicle_id: Id; from_user_id?: Id; to_user_id: Id; typeHandover?: 1 | 2; status: 'C' }],
    { data: { id: Id } }
  >('POST v1/vehicle_handover', having(success, 'data', { id: 1 })),
);

/** What a user has handed over, or has been handed. Newest first. */
export const getVehicleHandoverAPI = transport<
  [query: { from_user_id: Id } | { to_user_id: Id; status?: 'P' }],
  Rows<VehicleHandover>
>('GET v1/vehicle_handover');

export const getVehicleHandoverId = transport<[id: Id], { data: VehicleHandover }>(
  'GET v1/vehicle_handover/:id',
  having(success, 'data', { id: 1, status: 'P' }),
);

/** Takes the vehicle, refuses it, or takes the handover back. */
export const updateVehicleHandoverAPI = making(
  transport<[id: Id, { status: 'C'; to_user_id?: Id; vehicle_id?: Id } | { status: 'R' | 'H'; reason: string }]>(
    'PUT v1/vehicle_handover/:id',
  ),
);
