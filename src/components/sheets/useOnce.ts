import { useLayoutEffect, useRef } from 'react';

import { isTooEarly } from '@/components/buttons/meant';

/**
 * For what must not run twice: presses count again when the first one's promise has settled, or after half a second. A
 * sheet that has opened anew asks another question: what the last one began does not hold its answer back.
 */
export function useOnce(action: (() => unknown) | undefined, isOpen = false) {
  const running = useRef<object>(undefined);
  const run = async () => action?.() ?? new Promise((resolve) => setTimeout(resolve, 500));

  useLayoutEffect(() => void (running.current = undefined), [isOpen]);

  return async () => {
    if (running.current || isTooEarly()) return;
    const own = (running.current = {});
    await run().finally(() => {
      if (running.current === own) running.current = undefined;
    });
  };
}
