import { useState } from 'react';

/** Whether any of the promises that were given to `during` is still on its way. */
export function useRunning() {
  const [count, setCount] = useState(0);

  function during<Result>(run: Promise<Result>) {
    setCount((running) => running + 1);
    return run.finally(() => setCount((running) => running - 1));
  }

  return [count > 0, during] as const;
}
