import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { lastChange, noteChange } from '@/api/client/engine';
import { useDay } from './useDay';

/** Why a screen is to look at what it shows. */
export type Visit = {
  /** Since the last look its user has changed something, an action was refused, or the app was away. */
  isOld: boolean;
  /** The user stands where they stood. */
  isQuiet: boolean;
};

/** How often others may have changed what is shown. */
let news = 0;
const inFront = new Set<(isLate: boolean) => void>();

/** For a change that ends after its screen was left: whatever is in front by then loads anew. */
export function tellLateChange() {
  noteChange();
  inFront.forEach((look) => look(true));
}

/** The same, without a sign, for what a refused action was about: it may have been decided elsewhere. */
export function tellRefusal() {
  news += 1;
  inFront.forEach((look) => look(false));
}

/** In ms. The camera, a permission or a short message is no reason to ask anew. */
const nap = 60_000;

/** Runs `ask` whenever the screen comes to the front, also with the app, and when what it shows may have changed. */
export function useVisits(ask: (visit: Visit) => void) {
  useDay(); // what is asked may hold it
  const seen = useRef({ changedAt: lastChange(), news });
  const newest = useRef(ask);
  useLayoutEffect(() => void (newest.current = ask));

  useFocusEffect(
    useCallback(() => {
      let askedAt = 0;
      let waking: ReturnType<typeof setTimeout> | undefined;
      const look = (isLate: boolean) => {
        const isOld = seen.current.changedAt !== lastChange() || seen.current.news !== news;
        seen.current = { changedAt: lastChange(), news };
        newest.current({ isOld, isQuiet: askedAt > 0 && !isLate });
        askedAt = Date.now();
      };
      look(false);

      inFront.add(look);
      const app = AppState.addEventListener('change', (state) => {
        if (state !== 'active' || Date.now() - askedAt <= nap) return;
        news += 1; // also for what lies beneath
        waking = setTimeout(look, 0, false); // drawn for today by then
      });
      return () => {
        clearTimeout(waking);
        inFront.delete(look);
        app.remove();
      };
    }, []),
  );
}
