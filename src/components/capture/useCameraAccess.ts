import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { useIsInFront } from '@/components/overlay/Overlay';
import { checkPermission, requestPermission, type Answer } from '@/platform/permissions';

/** For what closes its screen without leaving it. */
export const NoCameraContext = createContext(false);

/**
 * Whether the camera may run: nothing while its screen is covered, the app is in the background or the user is being
 * asked. Looks again whenever the user comes back, as from the phone's settings. The second value reports a failure.
 */
export function useCameraAccess() {
  const isInFront = useIsInFront();
  const [isActive, setActive] = useState(true);
  const [answer, setAnswer] = useState<Answer>();
  const hasAsked = useRef(false);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setActive(state !== 'background'));
    return () => subscription.remove();
  }, []);

  const isClosed = useContext(NoCameraContext);
  const mayRun = isInFront && isActive && !isClosed;

  useEffect(() => {
    if (!mayRun) return;
    const ask = hasAsked.current ? checkPermission : requestPermission;
    hasAsked.current = true;
    // Taking back a permission ends the app, so that one stays.
    void ask('camera').then((next) => setAnswer((known) => (known === 'granted' ? known : next)));
  }, [mayRun]);

  return [mayRun ? answer : undefined, () => setAnswer('unavailable')] as const;
}
