/*
 * Maps the rating routes to their screens and merges the params of four of them into
 * `RouteParams`. `EndingTrip` is the part that the stop rating and the list of unrated stops have
 * in common, so trip data can go from one to the other unchanged.
 */
import type { Id } from '@/api/client/engine';
import type { TripEvaluation, TripToRate } from '@/api/transport/evaluations';
import DetailsRating from '@/screen/BookDriverV2/rating/DetailsRating';
import DetailsRatings from '@/screen/BookDriverV2/rating/DetailsRatings';
import EvaluateWarehoure from '@/screen/BookDriverV2/rating/EvaluateWarehoure';
import RatingDriver from '@/screen/BookDriverV2/rating/RatingDriver';
import WarehoureNotEval from '@/screen/BookDriverV2/rating/WarehoureNotEval';
import type { Screens } from '../../params';

/** A trip, with what its final check-in will send. */
type EndingTrip = {
  /**
   * The sole required field; code that reads any other one must cope with `undefined`.
   */
  trip_id: Id;
  transport_trip_code?: string;
  org_code?: string;
  org_name?: string;
  lat?: number;
  lng?: number;
  reason?: string;
  odo_number?: number;
};

declare module '../../params' {
  interface RouteParams {
    /**
     * The names differ by one letter but the records do not match: this route takes a trip still
     * to rate, the next an evaluation.
     */
    DetailsRating: { data: TripToRate };
    DetailsRatings: { data: TripEvaluation };
    /** `id` is the stop. With `isFinal` the vehicle is checked in there afterwards. */
    EvaluateWarehoure: EndingTrip & { id: Id; warehoure_code?: string; warehoure_name?: string; isFinal?: boolean };
    WarehoureNotEval: EndingTrip & { isInner?: boolean };
  }
}

export const rating: Screens = {
  DetailsRating: ['data', () => DetailsRating],
  DetailsRatings: ['data', () => DetailsRatings],
  EvaluateWarehoure: ['id', () => EvaluateWarehoure],
  RatingDriver: () => RatingDriver,
  WarehoureNotEval: ['trip_id', () => WarehoureNotEval],
};
