import { useSyncExternalStore } from 'react';

import type { Id } from '@/api/client/engine';

/** The trips on which a step is being taken. */
const trips = new Map<string, number>();
const listeners = new Set<() => void>();

function count(trip: string, change: 1 | -1) {
  trips.set(trip, (trips.get(trip) ?? 0) + change);
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whoever leaves a trip while a step runs, and opens it again, is not offered the step anew. */
export function useUnderway(id: Id | undefined) {
  const trip = String(id);

  return {
    isOn: useSyncExternalStore(subscribe, () => !!trips.get(trip)),
    during: async <Result>(step: Promise<Result>) => {
      count(trip, 1);
      return step.finally(() => count(trip, -1));
    },
  };
}
