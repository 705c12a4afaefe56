import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { Confirmation } from '../shared/Confirmation';
import type { Run } from './useTrip';

type Rules = {
  arrive: (trip: TransportTripRecord, stop: TripStop) => Promise<void>;
  passes: (trip: TransportTripRecord, stop: TripStop) => boolean;
};

/** Reaches a stop. What an earlier one still lacks can never be entered then: the driver is asked before. */
export function useReach({ trip, stops, takeStep }: Run, { arrive, passes }: Rules) {
  const [aheadId, setAheadId] = useState<Id>();
  const ahead = stops.find((stop) => stop.id === aheadId);
  const go = (stop: TripStop) => takeStep(() => arrive(trip, stop));

  return {
    reach: (stop: TripStop) => (passes(trip, stop) ? setAheadId(stop.id) : void go(stop)),
    question: (
      <Confirmation about="pass" visible={!!ahead} onClose={() => setAheadId(undefined)} onAgree={() => go(ahead!)} />
    ),
  };
}
