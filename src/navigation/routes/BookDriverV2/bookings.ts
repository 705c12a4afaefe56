/*
 * Maps four booking routes to their screens and merges the params of the two detail routes into
 * `RouteParams`. Those two need params, and their entries name `id`; the other two declare none
 * here.
 */
import type { Id } from '@/api/client/engine';
import DetailTripWaitingBookIncurred from '@/screen/BookDriverV2/bookings/DetailTripWaitingBookIncurred';
import UpdateWaitingBookIncurred from '@/screen/BookDriverV2/bookings/UpdateWaitingBookIncurred';
import WaitingBookIncurred from '@/screen/BookDriverV2/bookings/WaitingBookIncurred';
import WaitingBookIncurredDetail from '@/screen/BookDriverV2/bookings/WaitingBookIncurredDetail';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `id` is the booking, `idTrip` the trip that takes it along. */
    DetailTripWaitingBookIncurred: { id: Id; idTrip: Id };
    WaitingBookIncurredDetail: { id: Id };
  }
}

/**
 * `DetailTripWaitingBookIncurred` needs `idTrip` as well, but its entry names just `id`; the type
 * alone asks for the second field.
 */
export const bookings: Screens = {
  DetailTripWaitingBookIncurred: ['id', () => DetailTripWaitingBookIncurred],
  UpdateWaitingBookIncurred: () => UpdateWaitingBookIncurred,
  WaitingBookIncurred: () => WaitingBookIncurred,
  WaitingBookIncurredDetail: ['id', () => WaitingBookIncurredDetail],
};
