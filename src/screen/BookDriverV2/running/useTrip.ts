import { useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getIncurredTransportTrip } from '@/api/transport/loadReports';
import { getTransportTripsByID, updateTransportTrip, type TransportTripRecord } from '@/api/transport/trips';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { inTime } from '@/utils/inTime';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { endProblem, openProblemOf } from '../shared/trip';
import { useUnderway } from './underway';

// In ms.
const shownLong = 5 * 60_000;
export const shortly = 3000;
const patience = 12_000;

export const tripHasChanged = 'Chuyến xe đã có thay đổi. Vui lòng kiểm tra lại!';

/** Whoever opens a trip has seen the change of its way. */
const loadTrip = Object.assign(
  async (id: Id) => {
    const { data } = await getTransportTripsByID(id);
    if (data.is_pick_ship === 1) updateTransportTrip(id, { is_pick_ship: 0 }).catch(() => {});
    return data;
  },
  { address: 'opened trip' },
);

/** A trip on the screen. It is never changed here: each step is followed by the record that the service then has. */
export function useTrip(id: Id) {
  const loaded = useLoad(loadTrip, id ? [id] : undefined);
  const incurred = useLoad(getIncurredTransportTrip, id ? [{ status: 'O' }] : undefined);
  const trip: TransportTripRecord = loaded.data ?? { id };
  const underway = useUnderway(id);
  const doubtedAt = useRef(0);
  const doneAt = useRef(0);
  const [endedId, setEndedId] = useState<Id>();
  const problem = openProblemOf(trip.problem?.filter((one) => one.id !== endedId));

  function reload() {
    loaded.reload();
    incurred.reload();
  }

  /**
   * Stops are added while the phone lies in its mount: what has been shown for long, or did not come anew, is looked at
   * again before a step. A weak line holds up only whoever may be offered what they have just done.
   */
  async function ensureCurrent() {
    const isDone = loaded.loadedAt <= doneAt.current;
    if (!isDone && !loaded.error && Date.now() - loaded.loadedAt < shownLong) return;
    const look = loaded.look().then((now) => JSON.stringify(now) === JSON.stringify(trip));
    const isCurrent = isDone ? await inTime(look, patience) : await inTime(look, shortly).catch(() => true);
    if (!isCurrent) throw new Refusal(tripHasChanged);
  }

  const [act, isActing] = useAction(async (_, work: () => Promise<unknown>) => {
    await underway.during(work()).finally(reload);
    doneAt.current = Date.now();
  });

  const takeStep = (step: () => Promise<unknown>) =>
    act(async () => {
      // After a lost answer the step itself finds out whether it was taken, until the trip has come anew.
      if (loaded.loadedAt > doubtedAt.current) await ensureCurrent();
      try {
        await step();
        doubtedAt.current = 0;
      } catch (error) {
        doubtedAt.current = error instanceof NoAnswer ? Date.now() : 0;
        throw error;
      }
    });

  const [end, isEnding] = useAction(async () => {
    await ensureCurrent();
    await endProblem(problem!, id);
    setEndedId(problem!.id);
    reload();
  });

  return {
    id,
    trip,
    stops: trip.details ?? [],
    problem,
    incurredCount: incurred.data?.data?.page?.total ?? 0,
    isLoaded: !!loaded.data,
    isBusy: isActing || isEnding || underway.isOn || loaded.isLoading,
    retry: loaded.retry && reload,
    /** Why the service does not show the trip. */
    refusal: loaded.data || loaded.isLoading ? undefined : loaded.error?.message,
    reload,
    ensureCurrent,
    /** Does one thing at a time, behind the loading layer, and shows its failure. */
    act,
    /** `act` for a step at a stop: it is only taken if the trip is still as it is shown. */
    takeStep,
    endProblem: end,
  };
}

export type Run = ReturnType<typeof useTrip>;
