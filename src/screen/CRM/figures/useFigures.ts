import { useEffect } from 'react';

import { useLoad } from '@/components/data/useLoad';
import { showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';

/** Figures that count as none once their request has failed. A reply that declines is not shown. */
export function useFigures<Args extends unknown[], Data>(
  load: Parameters<typeof useLoad<Args, { data?: Data }>>[0],
  args: Args | undefined,
  options?: { asksOnReturn: boolean },
) {
  const { data, error, isLoading, reload } = useLoad(load, args, { ...options, silent: true });

  useEffect(() => {
    if (error && !isDeclined(error)) showErrorMessage(error.message);
  }, [error]);

  return { data: error ? undefined : data?.data, isLoading, reload };
}
