import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getIncurredTransportTrip } from '@/api/transport/loadReports';
import { updateTransportTrip, type TransportTripRecord } from '@/api/transport/trips';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { useUser } from '@/store/users';
import { endProblem, openProblemOf } from '../shared/trip';
import { readTrip } from './steps';
import { useSteps } from './useSteps';

/** A driver who opens their trip has seen the change of its way. */
const loadTrip = Object.assign(
  async (id: Id, userCode?: string) => {
    const data = await readTrip(id);
    const isOwn = [data.main_user, data.sub_user].some((driver) => driver?.profile?.user_code === userCode);
    if (isOwn && data.is_pick_ship === 1) updateTransportTrip(id, { is_pick_ship: 0 }).catch(() => {});
    return data;
  },
  { address: 'opened trip' },
);

/** A trip on the screen. It is never changed here: each step is followed by the record that the service then has. */
export function useTrip(id: Id) {
  const userCode = useUser('Driver')?.userCode;
  const loaded = useLoad(loadTrip, id ? [id, userCode] : undefined);
  const incurred = useLoad(getIncurredTransportTrip, id ? [{ status: 'O' }] : undefined);
  const trip: TransportTripRecord = loaded.data ?? { id };
  const [endedId, setEndedId] = useState<Id>();
  const problem = openProblemOf(trip.problem?.filter((one) => one.id !== endedId));

  function reload() {
    loaded.reload();
    incurred.reload();
  }

  const { isTaking, ...steps } = useSteps(trip, loaded.look, reload);
  const [act, isActing] = useAction(async (_, work: () => Promise<unknown>) => void (await work().finally(reload)));

  return {
    ...steps,
    id,
    trip,
    stops: trip.details ?? [],
    problem,
    incurredCount: incurred.data?.data?.page?.total ?? 0,
    isLoaded: !!loaded.data,
    isBusy: isTaking || isActing || loaded.isLoading,
    retry: loaded.retry && reload,
    /** Why the service does not show the trip. */
    refusal: loaded.data || loaded.isLoading ? undefined : loaded.error?.message,
    reload,
    /** Does what is no step, and loads the trip anew. */
    act,
    endProblem: () => act(() => endProblem(problem!, id).then(() => setEndedId(problem!.id))),
  };
}

export type Run = ReturnType<typeof useTrip>;
