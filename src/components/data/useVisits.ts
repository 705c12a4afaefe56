import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { useDay } from './useDay';

/** Why a screen is to look at what it shows. */
export type Visit = {
  /** Something was changed after its screen had been left: what was loaded meanwhile may lack it. */
  hasLateChange: boolean;
  /** Colleagues may have changed it: the app was away, or an action has been refused. */
  isOld: boolean;
  /** The user stands where they stood. */
  isQuiet: boolean;
};

let lateChanges = 0;
let refusals = 0;
const inFront = new Set<() => void>();

const tellAll = () => inFront.forEach((look) => look());

/** Whatever is in front loads anew, and what lies beneath as soon as it comes to the front. */
export function tellLateChange() {
  lateChanges += 1;
  tellAll();
}

/** The same for what a refused action was about: it has perhaps been decided elsewhere. A form keeps what it has. */
export function tellRefusal() {
  refusals += 1;
  tellAll();
}

/** In ms. The camera, a permission or a short message is no reason to ask anew. */
const nap = 60_000;

/** Runs `ask` whenever the screen comes to the front, also with the app, and when what it shows may have changed. */
export function useVisits(ask: (visit: Visit) => void) {
  useDay(); // what is asked may hold it
  const seen = useRef({ lateChanges, refusals });
  const newest = useRef(ask);
  useLayoutEffect(() => void (newest.current = ask));

  useFocusEffect(
    useCallback(() => {
      let askedAt = 0;
      let waking: ReturnType<typeof setTimeout> | undefined;
      const look = (hasWoken = false) => {
        const hasLateChange = seen.current.lateChanges !== lateChanges;
        const isOld = hasWoken || seen.current.refusals !== refusals;
        seen.current = { lateChanges, refusals };
        newest.current({ hasLateChange, isOld, isQuiet: askedAt > 0 && !hasLateChange });
        askedAt = Date.now();
      };
      look();

      const hear = () => look();
      inFront.add(hear);
      const app = AppState.addEventListener('change', (state) => {
        if (state === 'active' && Date.now() - askedAt > nap) waking = setTimeout(look, 0, true); // drawn for today by then
      });
      return () => {
        clearTimeout(waking);
        inFront.delete(hear);
        app.remove();
      };
    }, []),
  );
}
