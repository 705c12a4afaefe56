import { getNotification } from '@/api/transport/driverNotices';
import { getMeDriverAPI } from '@/api/transport/drivers';
import { getCurrentTripV2 } from '@/api/transport/trips';
import { getVehicleHandoverAPI } from '@/api/transport/vehicleHandovers';
import { useLoad } from '@/components/data/useLoad';
import type { DriverUserRecord } from '@/store/users';
import { isDeclined } from '@/utils/refusal';

const silent = { silent: true };
/** A reply that says no means that there is none. */
const ofHandovers = { silent: isDeclined };

/** What the home shows, asked anew whenever it comes to the front. Each part stands for itself. */
export function useDriverDay({ user_id, userCode }: DriverUserRecord = {}) {
  const me = useLoad(getMeDriverAPI, userCode ? [userCode] : undefined, silent);
  const trip = useLoad(getCurrentTripV2, user_id ? [] : undefined, silent);
  const sent = useLoad(getVehicleHandoverAPI, user_id ? [{ from_user_id: user_id }] : undefined, ofHandovers);
  const incoming = useLoad(
    getVehicleHandoverAPI,
    user_id ? [{ to_user_id: user_id, status: 'P' }] : undefined,
    ofHandovers,
  );
  const notices = useLoad(
    getNotification,
    user_id ? [{ page: 1, limit: 10, user_id, object_type: 'APP' }] : undefined,
    silent,
  );

  // A handover that could not be asked for may have been answered meanwhile.
  const newest = ({ data, error }: typeof sent) => (error ? undefined : data?.data?.data?.[0]);

  const hasAnswered = ({ data, error }: { data?: object; error: unknown }) => !!(data || error);

  return {
    driver: me.data?.data,
    // A service that answers with a refusal knows of no trip any more.
    trip: trip.hasNone ? undefined : trip.data?.data,
    sent: newest(sent),
    /** While this is unknown, a handover may be waiting, and there must not be a second one. */
    isSentKnown: !sent.error || sent.hasNone,
    incoming: newest(incoming),
    /** What stands below the trip would else move while it is being pressed. */
    isVehicleKnown: [trip, sent, incoming].every(hasAnswered),
    unread: notices.data?.data?.data?.filter(({ read }) => read === 0).length,
    hasGaps: [me, trip, sent, incoming].some(({ retry }) => retry),
    reload: () => [me, trip, sent, incoming, notices].forEach((part) => user_id && part.reload()),
  };
}
