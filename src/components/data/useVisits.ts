import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useDay } from './useDay';

// Changes that were stored after their screen had been left: what was loaded meanwhile may lack them.
let lateChanges = 0;
const inFront = new Set<() => void>();

/** Whatever is in front loads anew, and what lies beneath as soon as it comes to the front. */
export function tellLateChange() {
  lateChanges += 1;
  inFront.forEach((ask) => ask());
}

/**
 * Runs `ask` whenever the screen comes to the front, and for each late change. `isDue` says that there has been one
 * since the last time: then also those ask anew who otherwise keep what they have.
 */
export function useVisits(ask: (isDue: boolean) => void) {
  useDay(); // what is asked may hold it
  const seen = useRef<number>(undefined);

  useFocusEffect(
    useCallback(() => {
      const look = () => {
        const isDue = seen.current !== undefined && seen.current !== lateChanges;
        seen.current = lateChanges;
        ask(isDue);
      };
      look();
      inFront.add(look);
      return () => void inFront.delete(look);
    }, [ask]),
  );
}
