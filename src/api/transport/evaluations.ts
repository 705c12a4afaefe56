import dayjs from 'dayjs';

import { making, type Id } from '../client/engine';
import { saying, showing, success } from '../client/rules';
import { openTransport, transport } from '../client/services';
import type { PageQuery, Rows } from './lists';
import type { EnumList } from './masterData';
import type { RoutingGroup, RoutingRoad } from './roads';
import type { TransportTripRecord } from './trips';

/** The questions that drivers answer about a warehouse. */
export const getEvaluationConfigs = transport<[query: { eval_type: 2; status: 'A' }], Rows<{ short_name: string }>>(
  'GET v1/evaluation_config',
);

type Evaluation = {
  org_code?: string;
  org_name?: string;
  transport_trip_id: Id;
  transport_trip_code?: string;
  /** JSON text: name and value of each answer. */
  eval_data: string;
};

/** `evaluated_by` is the warehouse, as JSON text. */
export const createEvaluation = making(
  transport<[Evaluation & { eval_type: 2; transport_trip_dt_id: Id; evaluated_by: string }]>('POST v1/evaluation'),
);

/** The questions about a trip's drivers. */
export const getEveluation = openTransport<[{ eval_type: 1 }], Rows<{ id: Id; short_name: string }>>(
  'getEveluation',
  saying(success),
);

export const addEvaluation = making(
  openTransport<
    [
      Evaluation & {
        eval_type: 1;
        evaluated_by: { code: string; name: string }[];
        trip_details_id?: Id;
        user_code?: Id;
        user_name?: string;
      },
    ]
  >('addEvaluation', showing(success, 'message', 'ErrorMessage', 'errorMessage')),
);

/** The names of what was chosen travel with the ids, and the days both as milliseconds and as texts. */
export type RatingTripQuery = {
  user_code?: Id;
  created_from: number;
  created_to: number;
  created_from_n: string;
  created_to_n: string;
  org_code?: string;
  org_name?: string;
  routing_group_id?: Id;
  routing_group_name?: string;
  routing_road_id?: Id;
  routing_road_name?: string;
  vehicle_id?: Id;
  vehicle_name?: string;
  status?: string;
  status_name?: string;
};

export const createdWithin = (from: string, to: string) => ({
  created_from: dayjs(from).valueOf(),
  created_from_n: from,
  created_to: dayjs(to).valueOf(),
  created_to_n: to,
});

export type TripToRate = Pick<
  TransportTripRecord,
  | 'id'
  | 'transport_trip_code'
  | 'status_name'
  | 'status_color'
  | 'routing_road'
  | 'vehicle'
  | 'main_user'
  | 'sub_user'
  | 'org_code'
  | 'org_name'
  | 'details'
>;

export const getTripNotEval = openTransport<[RatingTripQuery & PageQuery], Rows<TripToRate>>(
  'getTripNotEval',
  saying(success),
);

/** What was said about one driver of a trip: both as JSON texts. */
export type TripEvaluation = {
  transport_trip_code?: string;
  trips?: Pick<TransportTripRecord, 'routing_road' | 'vehicle'>;
  evaluated_by?: string;
  eval_data?: string;
};

export const getListTripEval = openTransport<[RatingTripQuery & PageQuery], Rows<TripEvaluation>>(
  'getListTripEval',
  saying(success),
);

const endsNothing = { ends: null };

/** The lists of the filter. Whoever rates may have no transport session: a refusal here throws nobody out. */
export const ratingChoices = {
  groups: transport<[{ status: 'A' }], Rows<RoutingGroup>>('GET v1/routing_groups', success, endsNothing),
  routes: transport<[{ routing_group_id?: Id; status: 'A' }], Rows<RoutingRoad>>(
    'GET v1/routing_roads',
    success,
    endsNothing,
  ),
  constants: transport<[query: object], { data?: EnumList[] }>('GET v1/enum', success, endsNothing),
};
