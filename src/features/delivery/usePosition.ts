import { useEffect, useRef } from 'react';

import { useIsInFront } from '@/components/overlay/Overlay';
import { currentPosition } from '@/platform/location';

/** Where the courier stands, asked anew with every visit of the screen. Nothing waits for it. */
export function usePosition(askFirst?: () => Promise<void>) {
  const position = useRef<Awaited<ReturnType<typeof currentPosition>>>(undefined);
  const isInFront = useIsInFront();

  useEffect(() => {
    if (!isInFront) return;
    Promise.resolve(askFirst?.())
      .then(currentPosition)
      .then(
        (found) => (position.current = found),
        () => {},
      );
  }, [isInFront, askFirst]);

  return position;
}
