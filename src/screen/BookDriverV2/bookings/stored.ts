import type { Id } from '@/api/client/engine';
import {
  getTransportBookingsDrafsByID,
  getTransportIncurred,
  type BookingDraft,
  type EnteredPlace,
} from '@/api/transport/bookingDrafts';
import { isSameSecond } from '@/components/data/recognise';
import { isSameId } from '@/utils/ids';
import { amountOf } from '@/utils/numbers';
import { reasonWords } from './actions';

// Whether the service has stored what it did not answer.

/** A booking is known by its warehouse, its kilograms and the times of its stops. The list tells no stops. */
export async function isRaised(from_wh_id: Id, places: EnteredPlace[]) {
  const total = (field: 'weight_pickup' | 'weight_ship') => places.reduce((sum, place) => sum + place[field], 0);
  const isAlike = (draft: BookingDraft) =>
    !reasonWords[draft.booking_draft_status ?? ''] &&
    (amountOf(draft.total_weight_pickup) || 0) === total('weight_pickup') &&
    (amountOf(draft.total_weight_ship) || 0) === total('weight_ship');

  const rows = (await getTransportIncurred({ page: 1, limit: 10 })).data?.data ?? [];
  const alike = await Promise.all(rows.filter(isAlike).map(({ id }) => getTransportBookingsDrafsByID(id)));
  return alike.some(
    ({ data }) =>
      isSameId(data.from_wh_id, from_wh_id) &&
      data.details?.length === places.length &&
      places.every((place) => data.details?.some(({ expected_at }) => isSameSecond(expected_at, place.expected_at))),
  );
}

export async function isOnTrip(id: Id, tripId: Id) {
  const { data } = await getTransportBookingsDrafsByID(id);
  return data.booking_draft_status === 'W' && isSameId(data.transport_trip_id, tripId);
}
