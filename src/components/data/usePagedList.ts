import { useFocusEffect } from '@react-navigation/native';
import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useState } from 'react';

import { showFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import { queries } from './queries';

export type Page<Item, Total = number> = { items: Item[]; isLast: boolean; total?: Total };
export type LoadPage<Filter, Item, Total> = ((filter: Filter, page: number) => Promise<Page<Item, Total>>) & {
  address: string;
};

type Options<Item> = {
  /** A failure shows no message. */
  silent?: boolean;
  /** Off: whoever comes back from another screen finds the rows that they left. */
  asksOnReturn?: boolean;
  /**
   * Off: the rows of another filter go at once, as those of another tab must. "ifRefused": they also stay when the
   * service refuses to answer the same filter again. "always": only an answer ends them.
   */
  keepsRows?: boolean | 'ifRefused' | 'always';
  /** With it, a row that comes on several pages is there once. */
  keyOf?: (item: Item) => string | number;
};

/**
 * Page 1 whenever the screen comes to the front, is pulled down or gets another filter; further pages on scrolling.
 * The rows stay until the answer is there, and when there is none unless the filter has changed. Only the newest
 * question is answered; a failed page can be asked for again. Without a filter nothing is asked.
 */
export function usePagedList<Filter, Item, Total = number>(
  load: LoadPage<Filter, Item, Total>,
  filter: Filter | undefined,
  { silent = false, asksOnReturn = true, keepsRows = true, keyOf }: Options<Item> = {},
) {
  const [visit, setVisit] = useState(0); // each one asks from page 1
  const reload = useCallback(() => setVisit((count) => count + 1), []);
  useFocusEffect(useCallback(() => setVisit((count) => (asksOnReturn || !count ? count + 1 : count)), [asksOnReturn]));

  const list = useInfiniteQuery(
    {
      queryKey: [load.address, filter, visit],
      queryFn: ({ pageParam }) => load(filter as Filter, pageParam),
      initialPageParam: 1,
      getNextPageParam: (last, _pages, page) => (last.isLast ? undefined : page + 1),
      placeholderData: keepsRows ? keepPreviousData : undefined,
      enabled: visit > 0 && filter !== undefined,
    },
    queries,
  );
  const { data, error, hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = list;

  useEffect(() => {
    if (error && !silent) showFailure(error);
  }, [error, silent]);

  const loadMore = () => {
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  };

  const question = JSON.stringify(filter);
  const [shown, setShown] = useState<{ question: string; pages: Page<Item, Total>[] }>();
  if (data && !list.isPlaceholderData && data.pages !== shown?.pages) setShown({ question, pages: data.pages });
  const isKept =
    keepsRows === 'always' ||
    (shown?.question === question && (keepsRows === 'ifRefused' || !(error instanceof Refusal)));
  const pages = data?.pages ?? (isKept ? shown?.pages : undefined);
  const items = useMemo(() => pages?.flatMap((page) => page.items) ?? [], [pages]);

  return {
    items: keyOf ? uniqueBy(items, keyOf) : items,
    total: pages?.[0]?.total,
    isLoading: isFetching && !isFetchingNextPage,
    isLoadingMore: isFetchingNextPage,
    hasMore: hasNextPage,
    error,
    reload,
    loadMore,
    /** Asks again for what did not come. */
    retry: error && !isFetching && !(error instanceof Refusal) ? (data ? loadMore : reload) : undefined,
  };
}
