import { useEffect, useEffectEvent, useRef } from 'react';

import { useDay } from '@/components/data/useDay';
import { useLoad, type Load } from '@/components/data/useLoad';

/** What the fleet is doing, as it was when the screen opened. On another day it is asked anew. */
export function useCounts<Args extends unknown[], Reply>(load: Load<Args, Reply>, args: Args) {
  const counts = useLoad(load, args, { asksOnReturn: false });
  const day = useDay();
  const countedOn = useRef(day);
  const countAgain = useEffectEvent(counts.reload);

  useEffect(() => {
    if (countedOn.current !== day) countAgain();
    countedOn.current = day;
  }, [day]);

  return counts;
}
