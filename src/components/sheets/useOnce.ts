import { useRef } from 'react';

/** For what must not run twice: presses count again when the first one's promise has settled, or after half a second. */
export function useOnce(action?: () => unknown) {
  const isRunning = useRef(false);
  const run = async () => action?.() ?? new Promise((resolve) => setTimeout(resolve, 500));

  return async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    await run().finally(() => (isRunning.current = false));
  };
}
