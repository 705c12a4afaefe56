import { useEffect } from 'react';

import { usePagedList, type LoadPage } from '@/components/data/usePagedList';

/** Each step brings twice as many pages as the one before: a list of thousands is drawn a few times only. */
const inSteps = <Filter, Item, Total>(load: LoadPage<Filter, Item, Total>): LoadPage<Filter, Item, Total> =>
  Object.assign(
    async (filter: Filter, step: number) => {
      let page = 2 ** (step - 1);
      let last = await load(filter, page);
      const items = [...last.items];
      while (!last.isLast && ++page < 2 ** step) {
        last = await load(filter, page);
        items.push(...last.items);
      }
      return { ...last, items };
    },
    { address: load.address },
  );

/** A list that fetches all its pages by itself: a receiver's bills belong together, wherever they stand. */
export function useAllPages<Filter, Item, Total>(load: LoadPage<Filter, Item, Total>, filter: Filter | undefined) {
  const list = usePagedList(inSteps(load), filter);
  const { hasMore, error, isLoadingMore, loadMore } = list;
  useEffect(() => loadMore(), [loadMore]);
  return { ...list, isLoadingMore: isLoadingMore || (hasMore && !error) };
}
