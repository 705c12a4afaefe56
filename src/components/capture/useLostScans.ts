import { useEffect, useEffectEvent } from 'react';

import { useStored } from '@/platform/keyValue';
import { showWarningMessage } from '@/utils/messages';
import { lostText } from './LostScans';
import { listenTo, lostScans, retryScans, type Place, type Tell } from './scans';

/** The codes that were scanned into a place and have got no answer yet. */
export function useLostCodes(place: Place) {
  const codes = useStored(() => lostScans(place).join('\n'));
  return codes ? codes.split('\n') : [];
}

/** For the screen on which the place is filled: sends the lost codes again, and tells how each of them has ended. */
export function useLostScans(place: Place, tell: Tell) {
  const hear = useEffectEvent(tell);
  const listen = useEffectEvent(() => listenTo(place, (scan, refusal) => hear(scan, refusal)));
  const tellLeft = useEffectEvent(() => {
    const left = lostText(lostScans(place));
    if (left) showWarningMessage(`${left}. Ứng dụng sẽ tự gửi tiếp.`);
  });

  useEffect(() => {
    const stop = listen();
    void retryScans();
    return () => {
      stop();
      tellLeft();
    };
  }, [place.name]);

  return useLostCodes(place);
}
