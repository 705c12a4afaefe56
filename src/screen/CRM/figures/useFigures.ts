import { useEffect } from 'react';

import { useLoad } from '@/components/data/useLoad';
import { showErrorMessage } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';

/** The `data` of a reply. A refusal makes it none; without an answer it stays what it was. */
export const figuresOf = <Data>({ data, error }: { data?: { data?: Data }; error: Error | null }) =>
  error instanceof Refusal ? undefined : data?.data;

/** A load of the home's pages, which say nothing of a reply that declines. */
export function useFigures<Args extends unknown[], Reply>(
  ...[load, args, options]: Parameters<typeof useLoad<Args, Reply>>
) {
  const loaded = useLoad(load, args, { ...options, silent: true });
  const { error } = loaded;

  useEffect(() => {
    if (error && !isDeclined(error)) showErrorMessage(error.message);
  }, [error]);

  return loaded;
}
