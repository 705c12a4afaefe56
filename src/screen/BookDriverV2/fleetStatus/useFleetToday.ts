import { useEffect, useEffectEvent, useRef } from 'react';

import { useDay } from '@/components/data/useDay';
import type { Load } from '@/components/data/queries';
import { useLoad } from '@/components/data/useLoad';

/** What the fleet is doing, as it was when the screen opened. On another day it is asked anew. */
export function useFleetToday<Args extends unknown[], Reply>(load: Load<Args, Reply>, args: Args, silent = false) {
  const loaded = useLoad(load, args, { silent, asksOnReturn: 'toApp' });
  const day = useDay();
  const askedOn = useRef(day);
  const askAgain = useEffectEvent(loaded.reload);

  useEffect(() => {
    if (askedOn.current !== day) askAgain();
    askedOn.current = day;
  }, [day]);

  return loaded;
}
