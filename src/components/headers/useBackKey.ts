import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';

import { onBack } from '@/platform/back';

/** For a screen in front that does not just go back. Answering false leaves the press to the navigation. */
export function useBackKey(onPress: () => boolean | void) {
  const isInFront = useIsFocused();
  const press = useEffectEvent(onPress);

  // This kind of effect also ends while the screen waits beneath a login.
  useLayoutEffect(() => (isInFront ? onBack(() => press()) : undefined), [isInFront]);
}
