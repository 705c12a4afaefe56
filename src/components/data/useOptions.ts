import { useQuery } from '@tanstack/react-query';

import { useFailure } from './failures';
import { queries, questionOf, type Load } from './queries';

/** A list to choose from, and how it stands with it: a picker tells the user, and asks again for what did not come. */
export type Options<Option> = {
  items: readonly Option[];
  isLoading?: boolean;
  error?: Error | null;
  reload?: () => void;
  /** False while the list depends on another choice that has not been made. */
  isAsked?: boolean;
};

/** Options that are there from the start: constants, or parts of a record that has been loaded. */
export const fixed = <Option>(items: readonly Option[]): Options<Option> => ({ items });

/** The service has answered, and there is nothing to choose. */
export const isEmpty = ({ items, isLoading, error }: Options<unknown>) => items.length === 0 && !isLoading && !error;

/**
 * The options that an operation brings: `useOptions(getVehicleGroupAPI, [{}], ({ data }) => data?.data)`. They are
 * asked for once, and anew for other arguments; without arguments there are none. Their picker tells of a failure; with
 * `warns`, a message does so at once.
 */
export function useOptions<Args extends unknown[], Reply, Option>(
  load: Load<Args, Reply>,
  args: Args | undefined,
  rowsOf: (reply: Reply) => readonly Option[] | null | undefined,
  { warns = false }: { warns?: boolean | ((error: Error) => boolean) } = {},
): Required<Options<Option>> {
  const { data, error, isFetching, refetch } = useQuery(questionOf(load, args), queries);

  useFailure(error, !(typeof warns === 'function' ? error && warns(error) : warns));

  return {
    items: (data && rowsOf(data)) ?? [],
    isLoading: isFetching,
    error,
    reload: () => void (args && refetch()),
    isAsked: args !== undefined,
  };
}
