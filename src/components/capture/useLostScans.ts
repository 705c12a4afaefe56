import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { useStored } from '@/platform/keyValue';
import { showWarningMessage } from '@/utils/messages';
import { lostText } from './LostScans';
import { lostScans, sendLostScans, type Place, type Tell } from './scans';

const pauses = { first: 2000, longest: 16_000 };

/** The codes that were scanned into a place and have got no answer yet. */
export function useLostCodes(place: Place) {
  const codes = useStored(() => lostScans(place).join('\n'));
  return codes ? codes.split('\n') : [];
}

/** Sends them again by itself, from the screen on which the place is filled. */
export function useLostScans(place: Place, tell: Tell) {
  const codes = useLostCodes(place);
  const hasLost = codes.length > 0;
  const sendAgain = useEffectEvent(() => sendLostScans(place, tell).catch(() => {})); // still no line

  // What the last visit has left behind, also when the app ended before an answer could come.
  useEffect(() => void sendAgain(), [place.name]);

  // Nothing sends them from elsewhere.
  const tellLeft = useEffectEvent(() => {
    const left = lostText(lostScans(place));
    if (left) showWarningMessage(`${left}. Hãy mở lại để gửi tiếp.`);
  });
  useEffect(() => () => tellLeft(), []);

  useEffect(() => {
    if (!hasLost) return;
    let pause = pauses.first;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => void (timer = setTimeout(() => void goOn(), pause));
    async function goOn() {
      timer = undefined;
      await sendAgain();
      pause = Math.min(2 * pause, pauses.longest);
      if (!hasEnded) wait();
    }
    let hasEnded = false;
    wait();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active' || timer === undefined) return;
      clearTimeout(timer);
      pause = pauses.first;
      void goOn();
    });
    return () => {
      hasEnded = true;
      clearTimeout(timer);
      subscription.remove();
    };
  }, [hasLost, place.name]);

  return codes;
}
