import { useEffect, useState } from 'react';

/** Grows from 0 to 1 in a second, for a figure that counts up. It begins anew for another figure. */
export function useFirstSecond(figure?: number) {
  const [reached, setReached] = useState({ figure, share: 0 });
  const share = reached.figure === figure ? reached.share : 0;
  const isOver = share === 1;

  useEffect(() => {
    if (isOver) return;
    const start = performance.now(); // by the clock: a busy phone skips steps, and shows the true figure no later
    const count = () => setReached({ figure, share: Math.min((performance.now() - start) / 1000, 1) });
    const timer = setInterval(count, 50);
    return () => clearInterval(timer);
  }, [isOver, figure]);

  return share;
}
