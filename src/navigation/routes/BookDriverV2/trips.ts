/*
 * Registers the two trip lists; `TripList` may be opened with or without params, and
 * `TripInnerList` declares none here.
 */
import TripInnerList from '@/screen/BookDriverV2/trips/TripInnerList';
import TripList from '@/screen/BookDriverV2/trips/TripList';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    TripList: { isAllTrip?: boolean } | undefined;
  }
}

export const trips: Screens = {
  TripInnerList: () => TripInnerList,
  TripList: () => TripList,
};
