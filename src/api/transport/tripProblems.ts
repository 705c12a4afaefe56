import { making, type Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { Rows } from './lists';

/** Something that holds a trip up: "O" while it lasts, "C" once it is over. `total_time` is in minutes. */
export type TripProblemRecord = {
  id: Id;
  /** The reason, in the driver's words. */
  problem?: string;
  status?: string;
  start_at?: string;
  total_time?: number;
};

/** Photos of the problem go to its id. */
export const createTransportTripProblem = making(
  transport<
    [
      {
        longitude: number;
        latitude: number;
        transport_trip_id: Id;
        location: string;
        problem: string;
        start_at: number;
        org_code?: string;
      },
    ],
    { data: { id: Id } }
  >('POST v1/transport_trips_problem', having(success, 'data', { id: 1 }), { asForm: true }),
);

export const updateTransportTripProblem = transport<[id: Id, { status: 'C'; end_at: number; total_time: number }]>(
  'PUT v1/transport_trips_problem/:id',
);

export const getTransportTripProblem = transport<[query?: object], Rows<TripProblemRecord>>(
  'GET v1/transport_trips_problem',
);

/** What may hold a trip up. */
export const getListReason = transport<
  [query: { reason_type_code: 'RT007' }],
  Rows<{ reason_code: string; reason_name: string }>
>('GET v1/reason');
