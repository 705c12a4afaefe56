import type { BookingDraft } from '@/api/transport/bookingDrafts';
import { goneMeanwhile } from '@/components/data/useChange';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TMS_ROLE_CODES } from '@/constants/fleet';
import type { DriverUserRecord } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { Refusal } from '@/utils/refusal';

type User = Pick<DriverUserRecord, 'user_id' | 'roleCode'> | null | undefined;

export type DraftAction = 'cancel' | 'missed' | 'pickedUp' | 'reject' | 'continue' | 'changeTrip';

export const cancelled = 'D';

/**
 * What every step for a booking rests on: a trip that it has got meanwhile would be undone, and a cancelled one would
 * come along.
 */
export const standing: InfoRow<BookingDraft>[] = [
  { label: 'Trạng thái', value: (draft) => draft.booking_draft_status_name },
  { label: 'Chuyến xe', value: ({ trip }) => trip?.transport_trip_code },
];

/** Whether a booking waits for a trip: it is new, confirmed, or was left behind by a vehicle. */
const isOpen = ({ booking_draft_status: status = '' }: BookingDraft) => ['O', 'C', 'N'].includes(status);

/** Refuses to plan a booking that has a trip by now, or was cancelled. */
export function refuseUnlessOpen(draft: BookingDraft) {
  if (!isOpen(draft)) throw new Refusal(goneMeanwhile);
}

/** The coordinator may look for a trip, or make one. */
export const canPlan = (draft: BookingDraft, user: User) =>
  user?.roleCode === TMS_ROLE_CODES.coordinator && isOpen(draft);

/** The footer of a booking. Whoever raised it has the creator's, whatever their role. */
export function actionsOf(draft: BookingDraft, user: User): DraftAction[] {
  if (isSameId(draft.user_id, user?.user_id)) {
    if (isOpen(draft)) return ['cancel'];
    return draft.booking_draft_status === 'W' ? ['missed', 'pickedUp'] : [];
  }
  return canPlan(draft, user) ? ['reject', draft.trip?.id ? 'changeTrip' : 'continue'] : [];
}

/** Frees a booking from the trip that it has. */
export const releaseOf = (draft: BookingDraft) => (draft.trip?.id ? ({ isChangeTrip: true } as const) : undefined);

/** What the service is told on the way to another trip's stops. */
export const continuationOf = (draft: BookingDraft) =>
  draft.booking_draft_status === 'O' ? { booking_draft_status: 'C' } : releaseOf(draft);

/** The statuses that come with a reason. Older bookings were cancelled with "H". */
export const reasonWords: Record<string, string> = {
  R: 'từ chối',
  N: 'xe không lấy hàng',
  [cancelled]: 'huỷ',
  H: 'huỷ',
};

export const NO_PICKUP_REASONS = [
  { id: 1, text: 'Tài xế không ghé trạm' },
  { id: 2, text: 'Tài xế ghé trạm nhưng từ chối lấy hàng' },
  { id: 3, text: 'Hàng vượt quá tải trọng xe' },
  { id: 4, text: 'Khác' },
];
