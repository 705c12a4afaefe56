import { useEffect, useState } from 'react';

/** The seconds that are left, by the clock: a phone that sleeps does not stop it. Another `start` begins anew. */
export function useCountdown(seconds: number, start: unknown) {
  const [left, setLeft] = useState(seconds);

  useEffect(() => {
    const end = Date.now() + seconds * 1000;
    const update = () => setLeft(Math.max(0, Math.ceil((end - Date.now()) / 1000)));
    update();
    const timer = setInterval(update, 250); // no second is skipped
    return () => clearInterval(timer);
  }, [seconds, start]);

  return left;
}
