/*
 * Reads what one user has rated on a trip, and describes two kinds of record: ratings of a trip's
 * drivers and ratings of a warehouse. The driver kind uses the stored ratings to tell which
 * drivers of a rating are already on record.
 */
import type { Id } from '@/api/client/engine';
import {
  addEvaluation,
  createdWithin,
  createEvaluation,
  getListTripEval,
  type TripToRate,
} from '@/api/transport/evaluations';
import { recordKind } from '@/components/data/records/kinds';
import { isSameValue } from '@/components/data/records/sameValues';
import { dayStart, today } from '@/utils/days';
import { parseJson } from '@/utils/json';
import { ratedNames } from './drivers';

/** What one user has said about the drivers of a trip. */
export async function ratingsOf(trip: TripToRate, user_code?: Id) {
  const anyDay = createdWithin(dayStart('2000-01-01'), today());
  const { data } = await getListTripEval({ ...anyDay, user_code, vehicle_id: trip.vehicle?.id, page: 1, limit: 100 });
  // The request narrows by vehicle and user, so the trip itself is matched here by its code. A
  // reply without data gives an empty list.
  return data?.data?.filter((one) => one.transport_trip_code === trip.transport_trip_code) ?? [];
}

/** The drivers are rated together, and listed one by one. */
export const newDriverRating = (trip: TripToRate) =>
  recordKind(
    {
      name: 'driverRating',
      subApp: 'QOV',
      make: addEvaluation,
      about: ({ transport_trip_id }) => transport_trip_id,
    },
    async ({ user_code }) => [await ratingsOf(trip, user_code)],
    {
      newBy: 'content',
      shown(ratings, { evaluated_by, eval_data }) {
        // Both sides are parsed first, so texts that differ only in spacing can still match.
        const alike = ratings.filter((one) => isSameValue(parseJson(one.eval_data), parseJson(eval_data)));
        // A rating of several drivers comes as one text: 'An, Binh' becomes 'An' and 'Binh', and
        // each name is then looked up by itself.
        const names = alike.flatMap((one) => ratedNames(one).split(', '));
        return { evaluated_by: evaluated_by.filter(({ name }) => names.includes(name)) };
      },
      tell: (ratings) => ratings.map(ratedNames).join(', '),
    },
  );

/** Nothing lists it. */
export const newWarehouseRating = recordKind({
  name: 'warehouseRating',
  subApp: 'Driver',
  make: createEvaluation,
  about: ({ transport_trip_dt_id }) => transport_trip_dt_id,
});
