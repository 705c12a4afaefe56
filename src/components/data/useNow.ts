import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppState } from 'react-native';

const minute = 60_000;

/**
 * The time, to the minute or to `step` milliseconds, while the screen is in front. What a screen draws may be kept
 * as long as its data is the same, so a day or a lateness that is read from the clock while drawing would stand still.
 */
export function useNow(step = minute) {
  const [now, setNow] = useState(Date.now);

  useFocusEffect(
    useCallback(() => {
      const look = () => setNow(Date.now());
      look();
      const timer = setInterval(look, step);
      const app = AppState.addEventListener('change', look); // the timer may have stood still in the background
      return () => {
        clearInterval(timer);
        app.remove();
      };
    }, [step]),
  );

  return now;
}
