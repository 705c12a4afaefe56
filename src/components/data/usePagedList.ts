import { useFocusEffect } from '@react-navigation/native';
import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';

import { showFailure } from '@/utils/messages';

export type Page<Item, Total = number> = { items: Item[]; isLast: boolean; total?: Total };
export type LoadPage<Filter, Item, Total> = ((filter: Filter, page: number) => Promise<Page<Item, Total>>) & {
  address: string;
};

type Options = {
  /** A failure shows no message. */
  silent?: boolean;
  /** Off: whoever comes back from another screen finds the rows that they left. */
  asksOnReturn?: boolean;
};

/**
 * Page 1 whenever the screen comes to the front, is pulled down or gets another filter; further pages on scrolling.
 * The rows stay until the answer is there, and after a failure unless the filter has changed. Only the newest question
 * is answered; a failed page can be asked for again. Without a filter nothing is asked.
 */
export function usePagedList<Filter, Item, Total = number>(
  load: LoadPage<Filter, Item, Total>,
  filter: Filter | undefined,
  { silent = false, asksOnReturn = true }: Options = {},
) {
  const [visit, setVisit] = useState(0); // each one asks from page 1
  const reload = useCallback(() => setVisit((count) => count + 1), []);
  useFocusEffect(useCallback(() => setVisit((count) => (asksOnReturn || !count ? count + 1 : count)), [asksOnReturn]));

  const list = useInfiniteQuery({
    queryKey: [load.address, filter, visit],
    queryFn: ({ pageParam }) => load(filter as Filter, pageParam),
    initialPageParam: 1,
    getNextPageParam: (last, _pages, page) => (last.isLast ? undefined : page + 1),
    placeholderData: keepPreviousData,
    enabled: visit > 0 && filter !== undefined,
  });

  useEffect(() => {
    if (list.error && !silent) showFailure(list.error);
  }, [list.error, silent]);

  const question = JSON.stringify(filter);
  const last = useRef<{ question: string; pages: Page<Item, Total>[] }>(undefined);
  if (list.data && !list.isPlaceholderData) last.current = { question, pages: list.data.pages };
  const pages = list.data?.pages ?? (last.current?.question === question ? last.current.pages : []);

  return {
    items: pages.flatMap((page) => page.items),
    total: pages[0]?.total,
    isLoading: list.isFetching,
    reload,
    loadMore: () => {
      if (list.hasNextPage && !list.isFetching) void list.fetchNextPage();
    },
  };
}
