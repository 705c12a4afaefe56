/*
 * Maps the waiting-book routes to their screens and merges params for three of the four.
 */
import type { Id } from '@/api/client/engine';
import DetailTripWaitingBook from '@/screen/BookDriverV2/loadReports/DetailTripWaitingBook';
import UpdateWaitingBook from '@/screen/BookDriverV2/loadReports/UpdateWaitingBook';
import WaitingBookDetial from '@/screen/BookDriverV2/loadReports/WaitingBookDetial';
import WaitingBookManagement from '@/screen/BookDriverV2/loadReports/WaitingBookManagement';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailTripWaitingBook: { id?: Id } | undefined;
    /**
     * `id` and `isEdit` are independent for the compiler: `isEdit` without an `id` is accepted
     * too.
     */
    UpdateWaitingBook: { id?: Id; isEdit?: boolean } | undefined;
    /**
     * The spelling `Detial` is the same in the route key, the import and this type, and must
     * change in all of them together.
     */
    WaitingBookDetial: { id: Id };
  }
}

export const loadReports: Screens = {
  DetailTripWaitingBook: () => DetailTripWaitingBook,
  UpdateWaitingBook: () => UpdateWaitingBook,
  WaitingBookDetial: ['id', () => WaitingBookDetial],
  WaitingBookManagement: () => WaitingBookManagement,
};
