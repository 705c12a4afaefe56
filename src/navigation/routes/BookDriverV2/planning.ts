/*
 * Maps three trip-planning routes to their screens; two open without params, and `AddTripIncurred`
 * needs a draft.
 */
import type { Id } from '@/api/client/engine';
import type { BookingDraftPlace } from '@/api/transport/bookingDrafts';
import AddTrip from '@/screen/BookDriverV2/planning/AddTrip';
import AddTripIncurred from '@/screen/BookDriverV2/planning/AddTripIncurred';
import AddTripInner from '@/screen/BookDriverV2/planning/AddTripInner';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    AddTrip: { isAll?: boolean; id?: Id; isEdit?: boolean } | undefined;
    /**
     * `details` may be left out but `booking_draft_id` may not, which is why the entry below names
     * that field and not the places.
     */
    AddTripIncurred: { details?: BookingDraftPlace[]; booking_draft_id: Id };
    AddTripInner: { id?: Id; isEdit?: boolean } | undefined;
  }
}

export const planning: Screens = {
  AddTrip: () => AddTrip,
  AddTripIncurred: ['booking_draft_id', () => AddTripIncurred],
  AddTripInner: () => AddTripInner,
};
