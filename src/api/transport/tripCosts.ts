import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { Rows } from './lists';

/** What a driver has paid on a trip, with the photos of the invoice. */
export type TripCostRecord = {
  id: Id;
  cost_type_id: number;
  Cost_Type?: { cost_type_name?: string };
  cost_category_id: number;
  cost_category_name?: string;
  tax_code?: string;
  invoice_number?: string;
  amount?: Amount;
  imgs?: { id: Id; image_url: string }[];
};

type OfTrip = { transport_trip_id: Id };

export const getTransportTripCosts = transport<[query: OfTrip], Rows<TripCostRecord>>('GET v1/transport-trip-costs');
export const getTransportTripCostByID = transport<[id: Id], { data: TripCostRecord }>(
  'GET v1/transport-trip-costs/:id',
  having(success, 'data', { id: 1, cost_type_id: 1, cost_category_id: 1, cost_category_name: 'Phí cầu đường' }),
);

type TripCostForm = OfTrip & {
  cost_type_id: number;
  cost_category_id: number;
  cost_category_name: string;
  tax_code: string;
  invoice_number: string;
  amount: number;
};

/** New photos of the invoice go to its id. */
export const createTransportTripCost = making(
  transport<[TripCostForm], { data: { id: Id } }>('POST v1/transport-trip-costs', having(success, 'data', { id: 1 }), {
    asForm: true,
  }),
);

/** `img_delete` names the photos that go: their ids, with commas between them. */
export const updateTransportTripCost = changing(
  transport<[id: Id, TripCostForm & { img_delete: string }]>('PUT v1/transport-trip-costs/:id', undefined, {
    asForm: true,
  }),
);

export const getCostTypes = transport<[], Rows<{ id: number; cost_type_name: string }>>('GET v1/cost-types');
export const getPriceOffCategory = transport<
  [query: { cost_type_id: number }],
  Rows<{ id: number; cost_name: string }>
>('GET v1/price-off-category');

/** How far the costs of a trip have been settled: "O" is open, "P" paid. */
export type TripExpenseRecord = {
  status?: string;
  /** The first one tells whether the accountants have sent the costs back: "R". */
  transport_trip?: { statementTripCostDetail?: { StatementTripCost?: { status?: string } }[] };
};

export const getStatementsExpense = transport<[query: OfTrip], { data?: TripExpenseRecord }>(
  'GET v1/transport_trips_expense/findByTransportId',
);

export const getTransportTripExpense = transport<[query: OfTrip], Rows<{ id: Id }>>('GET v1/transport_trips_expense');
export const updateTransportTripExpense = transport<[id: Id, { costs_incurred: number }]>(
  'PUT v1/transport_trips_expense/:id',
);
