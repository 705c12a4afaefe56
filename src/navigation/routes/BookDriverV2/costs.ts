import type { Id } from '@/api/client/engine';
import AddTripCostDriver from '@/screen/BookDriverV2/costs/AddTripCostDriver';
import TripCostDriver from '@/screen/BookDriverV2/costs/TripCostDriver';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `id` is the trip; with `isEdit` it is the cost, and `idTransport` the trip. */
    AddTripCostDriver: { id: Id; isEdit?: boolean; idTransport?: Id };
    TripCostDriver: { id: Id; isCreated?: boolean };
  }
}

export const costs: Screens = {
  AddTripCostDriver: ['id', () => AddTripCostDriver],
  TripCostDriver: ['id', () => TripCostDriver],
};
