/** Runs tasks, at most so many at a time; the others wait in the order in which they came. */
export function inTurn(most: number) {
  const waiting: (() => void)[] = [];
  let free = most;

  return async <Result>(task: () => Promise<Result>) => {
    if (free > 0) free--;
    else await new Promise<void>((start) => waiting.push(start));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else free++;
    }
  };
}
