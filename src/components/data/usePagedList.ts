import { hashKey, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useId, useState } from 'react';

import { lastChange } from '@/api/client/engine';
import { showFailure } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import { isToldInPlace } from './failures';
import { isNews, queries } from './queries';
import { useVisits } from './useVisits';

export type Page<Item, Total = number> = { items: Item[]; isLast: boolean; total?: Total };
export type LoadPage<Filter, Item, Total> = ((filter: Filter, page: number) => Promise<Page<Item, Total>>) & {
  address: string;
};

type Options<Item> = {
  /** A failure shows no message. */
  silent?: boolean;
  /**
   * Off: the rows of another filter go at once, as those of another tab must. "ifRefused": they also stay when the
   * service refuses to answer the same filter again. "always": only an answer ends them.
   */
  keepsRows?: boolean | 'ifRefused' | 'always';
  /** Tells rows apart that come on several pages: each is there once. Without it, those go that are the same throughout. */
  keyOf?: (item: Item) => string | number;
};

type Asked = { pageParam: number; signal: AbortSignal };

const textOf = ({ items, total }: Page<unknown, unknown>) => hashKey([items, total]);

const itemsIn = (data: unknown) => (data as { pages: Page<unknown>[] } | undefined)?.pages.map(({ items }) => items);

/** So many pages are always looked at: a row of the second one may have been opened, and tell something else by now. */
const few = 3;

/** What to ask for anew: page 1 alone, all pages that are there, or these if page 1 has changed. */
type Call = { for: 'first' | 'all' | 'changes' };

/**
 * Page 1 at first, for another filter and when the list is pulled down; further pages on scrolling. Whoever comes back
 * finds the rows that they left, and page 1 is looked at: only if it has changed are all asked for anew. They are, too,
 * after a change from here. Rows stay until the answer is there. What failed is asked for again by the user alone. Without
 * a filter nothing is asked.
 */
export function usePagedList<Filter, Item, Total = number>(
  load: LoadPage<Filter, Item, Total>,
  filter: Filter | undefined,
  { silent = false, keepsRows = true, keyOf }: Options<Item> = {},
) {
  type Pages = { pages: Page<Item, Total>[] };
  const [call, setCall] = useState<Call>();
  const queryKey = [load.address, useId(), filter];

  async function ask({ pageParam }: Pick<Asked, 'pageParam'>) {
    const askedAt = Date.now();
    return { ...(await load(filter as Filter, pageParam)), askedAt };
  }

  async function askForChanges(asked: Asked) {
    const page = await ask(asked);
    const [first, ...others] = queries.getQueryData<Pages>(queryKey)?.pages ?? [];
    const isUnchanged = asked.pageParam === 1 && first && textOf(first) === textOf(page);
    if (isUnchanged && !asked.signal.aborted) {
      queries.setQueryData(queryKey, (all: unknown) => all); // what failed before has come
      void queries.cancelQueries({ queryKey });
      if (others.length < few) others.forEach((other, index) => void renew(other, index + 2).catch(() => {}));
    }
    return page;
  }

  /** Nobody waits for a further page, or hears that it has not come. */
  async function renew(old: Pages['pages'][number], pageParam: number) {
    const fresh = await ask({ pageParam });
    const latest = (page: typeof old) => (page === old ? fresh : page);
    queries.setQueryData<Pages>(queryKey, (all) => all && { ...all, pages: all.pages.map(latest) });
  }

  const question = {
    queryKey,
    queryFn: ask,
    structuralSharing(old: unknown, fresh: unknown) {
      const before = itemsIn(old);
      isNews(before, itemsIn(fresh)?.slice(0, before?.length)); // a further page moves nothing
      return fresh;
    },
    initialPageParam: 1,
    getNextPageParam: (last: Page<Item, Total>, _: unknown, page: number) => (last.isLast ? undefined : page + 1),
  };
  const query = useInfiniteQuery({ ...question, enabled: !!call && filter !== undefined }, queries);
  const { data, error, hasNextPage, isFetching, isFetchingNextPage, refetch, fetchNextPage } = query;

  // Once it is drawn: the filter may change with it, and is asked for already then.
  const answerCall = useEffectEvent((wanted: Call['for']) => {
    if (filter === undefined) return;
    if (wanted === 'all' || !data) return void refetch();
    if (wanted === 'first') void queries.cancelQueries({ queryKey }, { silent: true, revert: false });
    const how = wanted === 'first' ? { pages: 1 } : { queryFn: askForChanges };
    queries.infiniteQuery({ ...question, ...how }).catch(() => {}); // it is told as `error`
  });
  useEffect(() => {
    if (call) answerCall(call.for);
  }, [call]);
  useVisits(({ isOld }) => setCall({ for: isOld ? 'all' : (error && call?.for) || 'changes' }));

  useEffect(() => {
    if (error && !silent && !isToldInPlace(error)) showFailure(error);
  }, [error, silent]);

  // The rows of the filter before stay until this one is answered.
  const [before, setBefore] = useState(data);
  const answered = data ?? (error && keepsRows !== 'always' ? undefined : before);
  if (answered !== before) setBefore(answered);

  const failure = query.isFetchNextPageError ? null : error;
  const isRefused = failure instanceof Refusal && typeof keepsRows === 'boolean';
  const pages = isRefused ? undefined : (keepsRows ? answered : data)?.pages;
  const rowsOf = (shown: { items: Item[] }[] = []) => {
    const rows = shown.flatMap(({ items }) => items);
    return keyOf || shown.length > 1 ? uniqueBy(rows, keyOf ?? JSON.stringify) : rows;
  };

  const loadedAt = pages?.[0]?.askedAt ?? 0; // an answer that comes after a change may lack it
  const isAsking = isFetching && !isFetchingNextPage;
  const isLoading = isAsking && (call?.for === 'first' || !data || !!failure || loadedAt <= lastChange());
  const hasMore = !!data && !!pages && hasNextPage;

  const askNextPage = () => void fetchNextPage({ cancelRefetch: false });
  const askAgain = failure ? !isDeclined(failure) && (() => setCall({ ...call! })) : error && askNextPage;

  return {
    items: rowsOf(pages),
    total: pages?.[0]?.total,
    /** When they were asked for. */
    loadedAt,
    /** As in `useLoad`: its user waits for it. */
    isLoading,
    isLoadingMore: isFetchingNextPage,
    hasMore,
    error,
    /** The rows may have changed since: the newest answer to their filter is still due. A further page does not count. */
    isStale: isAsking || !!failure,
    /** After a change from here whoever stands further down finds their place. */
    reload: () => setCall({ for: loadedAt > lastChange() ? 'first' : 'all' }),
    /** For a press that changes a row: all that are shown, as they now are. Thrown when they do not come. */
    current: async () => rowsOf((await refetch({ throwOnError: true })).data?.pages),
    loadMore() {
      if (hasMore && !isFetching && !error) askNextPage();
    },
    /** Asks again for what did not come. */
    retry: (!isFetching && askAgain) || undefined,
    /** Another text whenever the rows begin anew. */
    start: hashKey([filter, !!data]),
  };
}
