import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';

import { showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { queries } from './queries';

type Load<Args extends unknown[], Reply> = ((...args: Args) => Promise<Reply>) & { address: string };

type Options = {
  /** A service that says no is not heard: never, or where this says so. */
  silent?: boolean | ((error: Error) => boolean);
  /** Off: whoever comes back from another screen finds what they left. */
  asksOnReturn?: boolean;
};

export const once = { asksOnReturn: false };
/** As for a list to choose from: it is loaded once, and stays empty without a word when that fails. */
export const quietlyOnce = { ...once, silent: true };

/**
 * What one operation answers, asked anew whenever the screen comes to the front or the arguments change. Without
 * arguments nothing is asked. The answer stays while the same is asked again, also when that fails; it goes as soon as
 * something else is asked.
 */
export function useLoad<Args extends unknown[], Reply>(
  load: Load<Args, Reply>,
  args: Args | undefined,
  { silent = false, asksOnReturn = true }: Options = {},
) {
  const question = {
    queryKey: [load.address, args],
    queryFn: () => load(...(args as Args)),
    enabled: args !== undefined,
  };
  const { data, error, isFetching, refetch } = useQuery(question, queries);

  const isAsked = args !== undefined && asksOnReturn;
  useFocusEffect(
    useCallback(() => {
      if (isAsked) void refetch({ cancelRefetch: false }); // the first visit has asked already
    }, [isAsked, refetch]),
  );

  const heard = error && !(typeof silent === 'function' ? silent(error) : silent) ? error : undefined;
  useEffect(() => {
    if (heard) showErrorMessage(heard.message);
  }, [heard]);

  const reload = () => void refetch();
  return {
    data,
    error,
    isLoading: isFetching,
    reload,
    /** The answer, once the request that may be running has ended. */
    settled: async () => (isFetching ? (await refetch({ cancelRefetch: false })).data : data),
    /** The same, for whoever must know when the answer is there, and whether it came. */
    refresh: async () => (await refetch()).isSuccess,
    /** Asks again for what did not come. */
    retry: error && !isFetching && !(error instanceof Refusal) ? reload : undefined,
  };
}
