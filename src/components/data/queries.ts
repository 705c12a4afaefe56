import { QueryClient, replaceEqualDeep } from '@tanstack/react-query';

import { tellNews } from '@/components/buttons/meant';

/** Whether an answer differs from the one before. Whoever presses as it comes has not seen it. */
export function isNews(old: unknown, fresh: unknown) {
  const differs = replaceEqualDeep(old, fresh) !== old;
  if (differs && old !== undefined) tellNews();
  return differs;
}

/** Each visit asks anew, once, and even when the phone believes to be offline. What no screen shows is forgotten. */
export const queries = new QueryClient({
  defaultOptions: {
    queries: {
      gcTime: 0,
      retry: false,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      // An answer stays or goes as a whole: a record pieced together would forget how its fields came.
      structuralSharing: (old, fresh) => (isNews(old, fresh) ? fresh : old),
    },
  },
});

export type Load<Args extends unknown[], Reply> = ((...args: Args) => Promise<Reply>) & { address: string };

/** Whoever asks the same at the same time shares the answer. Without arguments nothing is asked. */
export const questionOf = <Args extends unknown[], Reply>(load: Load<Args, Reply>, args: Args | undefined) => ({
  queryKey: [load.address, args],
  queryFn: () => load(...(args as Args)),
  enabled: args !== undefined,
});
