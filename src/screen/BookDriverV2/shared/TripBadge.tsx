import type { TransportTripRecord } from '@/api/transport/trips';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { navy } from './ActionButton';

/** The status of a trip, as the service names and colours it. */
export function TripBadge({ trip }: { trip: Pick<TransportTripRecord, 'status_name' | 'status_color'> }) {
  const own = { name: trip.status_name, backgroundColor: trip.status_color || navy };
  return own.name ? <StatusBadge statuses={{ own }} code="own" /> : null;
}
