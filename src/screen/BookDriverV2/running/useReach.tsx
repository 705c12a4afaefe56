import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { Confirmation } from '../shared/Confirmation';
import type { Run } from './useTrip';

type Rules = {
  passes: (trip: TransportTripRecord, stop: TripStop) => boolean;
  go: (stop: TripStop) => void;
};

/** Reaches a stop. What an earlier one still lacks can never be entered then: the driver is asked before. */
export function useReach({ trip, stops }: Run, { passes, go }: Rules) {
  const [aheadId, setAheadId] = useState<Id>();
  const ahead = stops.find((stop) => stop.id === aheadId);

  return {
    reach: (stop: TripStop) => (passes(trip, stop) ? setAheadId(stop.id) : go(stop)),
    question: (
      <Confirmation about="pass" visible={!!ahead} onClose={() => setAheadId(undefined)} onAgree={() => go(ahead!)} />
    ),
  };
}
