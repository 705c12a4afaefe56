import { useEffect, useState } from 'react';

import { usePagedList, type LoadPage } from '@/components/data/usePagedList';

/** A list that fetches all its pages by itself: a receiver's bills belong together, wherever they stand. */
export function useAllPages<Filter, Item, Total>(load: LoadPage<Filter, Item, Total>, filter: Filter | undefined) {
  const list = usePagedList(load, filter);
  const { items, isStale, isLoadingMore, loadMore } = list;
  const isComing = list.hasMore && !list.error;

  useEffect(() => {
    if (isComing && !isStale && !isLoadingMore) loadMore();
  }, [isComing, isStale, isLoadingMore, loadMore, items]);

  // A new list grows by doubling: drawing it for each page would make scrolling jerk. Whoever comes back finds their
  // place again: the old rows go when all the new ones are there.
  const question = JSON.stringify(filter);
  const [shown, setShown] = useState({ question, items, isOld: false });
  const hasShown = shown.question === question && shown.items.length > 0;
  const isHeld = isComing && hasShown && (shown.isOld || items.length < 2 * shown.items.length);
  if (isStale) {
    if (!shown.isOld) setShown({ ...shown, isOld: true });
  } else if (!isHeld && (shown.isOld || shown.items !== items)) {
    setShown({ question, items, isOld: false });
  }

  return { ...list, items: isHeld ? shown.items : items, isLoadingMore: isLoadingMore || isComing };
}
