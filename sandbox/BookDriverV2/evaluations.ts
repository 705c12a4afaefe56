/*
 * Seeds and answers the ratings of trips that have ended. Ratings are kept apart from the trips
 * and point to them by id, so whether a trip is still to be rated is worked out anew for each
 * request from the ratings of type 1. A new rating goes to the front of the shared list and
 * thereby moves its trip from the open list to the rated one.
 */
import type { Id } from '../../src/api/client/engine';
import {
  addEvaluation,
  createEvaluation,
  getEvaluationConfigs,
  getEveluation,
  getListTripEval,
  getTripNotEval,
  type RatingTripQuery,
} from '../../src/api/transport/evaluations';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, fits, isSame, isWithin, rowsOf } from './replies';
import { tripRecord, type Trip } from './trips';

/**
 * Numbers the questions from 1 in the order given, separately for each of the two lists.
 */
const questions = (...texts: string[]) => texts.map((short_name, n) => ({ id: n + 1, short_name }));

const aboutDrivers = questions(
  'Tài xế có đến đúng giờ không?',
  'Tài xế có mặc đồng phục không?',
  'Hàng hoá có được chằng buộc an toàn không?',
  'Góp ý thêm cho tài xế',
);

const aboutWarehouses = questions(
  'Hàng có sẵn sàng khi xe đến không?',
  'Nhân viên kho có hỗ trợ bốc xếp không?',
  'Bạn có góp ý gì cho kho không?',
);

/** Type 1 is of a driver, type 2 of a warehouse. */
type Evaluation = { eval_type: 1 | 2; transport_trip_id: Id; evaluated_by: string; eval_data: string };

/**
 * Only F and C count as ended; the seeds and the list of trips to rate both rely on this.
 */
const hasEnded = ({ status }: Trip) => status === 'F' || status === 'C';

/** Each third trip that has ended is rated. */
export const createEvaluations = ({ trips }: Fleet): Evaluation[] =>
  trips
    .filter(hasEnded)
    .filter((_, n) => n % 3 === 2)
    .map(({ id, main_user }) => ({
      eval_type: 1,
      transport_trip_id: id,
      evaluated_by: JSON.stringify({ code: main_user?.profile?.user_code, name: main_user?.profile?.full_name }),
      eval_data: JSON.stringify(
        aboutDrivers.map(({ short_name: name }, n) => ({ name, value: [1, 0, 1, 'Chạy cẩn thận, giao đủ hàng'][n] })),
      ),
    }));

/**
 * The fields are compared with those of the trip, and the dates with its end, not with the time of
 * the rating.
 */
const isAsked = (trip: Trip, query: RatingTripQuery) =>
  (['org_code', 'routing_group_id', 'routing_road_id', 'vehicle_id', 'status'] as const).every((key) =>
    fits(trip[key], query[key]),
  ) && isWithin(trip.end_at, query.created_from, query.created_to);

export function answerEvaluations({ answer }: Answers, { trips, evaluations }: Fleet & { evaluations: Evaluation[] }) {
  // A function rather than a fixed list, so ratings added since the start are seen.
  const ofDrivers = () => evaluations.filter(({ eval_type }) => eval_type === 1);
  const isRated = (trip: Trip) => ofDrivers().some((one) => isSame(one.transport_trip_id, trip.id));

  answer(getEveluation, () => rowsOf(aboutDrivers));
  answer(getEvaluationConfigs, () => rowsOf(aboutWarehouses));

  answer(getTripNotEval, (query) =>
    rowsOf(trips.filter((trip) => hasEnded(trip) && !isRated(trip) && isAsked(trip, query)).map(tripRecord), query),
  );

  answer(getListTripEval, (query) => {
    const rows = ofDrivers().flatMap((one) => {
      // Relies on each driver rating naming a trip that exists; the trip is needed both for the
      // filter and for the row.
      const trip = byId(trips, one.transport_trip_id)!;
      return isAsked(trip, query) ? { ...one, transport_trip_code: trip.transport_trip_code, trips: trip } : [];
    });
    return rowsOf(rows, query);
  });

  answer(addEvaluation, (sent) => {
    // One request may name several drivers, and each gets a rating of their own with the same
    // answers: two drivers add two records. The driver is stored as JSON text, as in the seeded
    // ratings.
    evaluations.unshift(...sent.evaluated_by.map((driver) => ({ ...sent, evaluated_by: JSON.stringify(driver) })));
    return { success: true };
  });

  answer(createEvaluation, (sent) => {
    // Stored as sent, without the split by driver.
    evaluations.unshift(sent);
    return { success: true };
  });
}
