import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { onBack } from '@/platform/back';

/** For a screen in front that does not just go back. Answering false leaves the press to the navigation. */
export function useBackKey(onPress: () => boolean | void) {
  const isInFront = useIsFocused();
  const press = useEffectEvent(onPress);

  useEffect(() => (isInFront ? onBack(() => press()) : undefined), [isInFront]);
}
