import { useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { nowDate } from '@/utils/dateTexts';

function onFront(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Today. Who comes back to the app on another day has the screen drawn anew: its "Hôm nay" is another day then. */
export const useDay = () => useSyncExternalStore(onFront, () => nowDate());

/**
 * What is made of the day, such as the days of a kept "Hôm nay". The compiler would keep what a plain call has answered
 * until its arguments change.
 */
export function useToday<Result>(make: () => Result) {
  'use no memo';
  useDay();
  return make();
}

/** What a screen begins with, such as this month: it is made of the day until the user picks another one. */
export function useFromToday<Value>(make: () => Value) {
  const [picked, setPicked] = useState<{ value: Value }>();
  const first = useToday(make);
  return [picked ? picked.value : first, (value: Value) => setPicked({ value })] as const;
}
