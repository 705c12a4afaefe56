import type { Id } from '@/api/client/engine';
import { getTransportBookingsDrafsByID } from '@/api/transport/bookingDrafts';
import { isSameId } from '@/utils/ids';

/** Whether the service has stored what it did not answer. */
export async function isOnTrip(id: Id, tripId: Id) {
  const { data } = await getTransportBookingsDrafsByID(id);
  return data.booking_draft_status === 'W' && isSameId(data.transport_trip_id, tripId);
}
