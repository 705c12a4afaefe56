import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

const minute = 60_000;

/**
 * The time, to the minute or to `step` milliseconds, while the screen is in front. What a screen draws may be kept
 * as long as its data is the same, so a day or a lateness that is read from the clock while drawing would stand still.
 */
export function useNow(step = minute) {
  const [now, setNow] = useState(Date.now);

  useFocusEffect(
    useCallback(() => {
      setNow(Date.now());
      const timer = setInterval(() => setNow(Date.now()), step);
      return () => clearInterval(timer);
    }, [step]),
  );

  return now;
}
