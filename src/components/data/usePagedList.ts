import { hashKey, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useId, useMemo, useState } from 'react';

import { lastChange } from '@/api/client/engine';
import { showFailure } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import { isNews, queries } from './queries';
import { isToldInPlace } from './failures';
import { useVisits } from './useVisits';

export type Page<Item, Total = number> = { items: Item[]; isLast: boolean; total?: Total };
export type LoadPage<Filter, Item, Total> = ((filter: Filter, page: number) => Promise<Page<Item, Total>>) & {
  address: string;
};

type Options<Item> = {
  /** A failure shows no message. */
  silent?: boolean;
  /** As in `useLoad`: with "toApp", whoever comes back from another screen finds the rows that they left. */
  asksOnReturn?: true | 'toApp';
  /**
   * Off: the rows of another filter go at once, as those of another tab must. "ifRefused": they also stay when the
   * service refuses to answer the same filter again. "always": only an answer ends them.
   */
  keepsRows?: boolean | 'ifRefused' | 'always';
  /** Tells rows apart that come on several pages: each is there once. Without it, those go that are the same throughout. */
  keyOf?: (item: Item) => string | number;
};

const texts = new WeakMap<object, string>();

/** All that a row says, worked out once: a list of thousands grows page by page. */
function wholeRow(row: unknown) {
  if (typeof row !== 'object' || row === null) return String(row);
  const text = texts.get(row) ?? JSON.stringify(row);
  texts.set(row, text);
  return text;
}

/** How many rows there are in all. Some services tell more beside it, such as the number of the page. */
const countOf = ({ total }: { total?: unknown }) =>
  hashKey([(total as { total?: number } | undefined)?.total ?? total]);

/**
 * Page 1 whenever the screen comes to the front, is pulled down or gets another filter; further pages on scrolling.
 * The rows stay until the answer is there, and when there is none unless the filter has changed; as long as they stay,
 * they go on from page to page. Whoever comes back finds their place: the new rows show once there are as many pages as
 * before. Only the newest question is answered. A page that failed is asked for again by the user alone. Without a
 * filter nothing is asked.
 */
export function usePagedList<Filter, Item, Total = number>(
  load: LoadPage<Filter, Item, Total>,
  filter: Filter | undefined,
  { silent = false, asksOnReturn = true, keepsRows = true, keyOf }: Options<Item> = {},
) {
  const id = useId();
  const [question, setQuestion] = useState({ filter, turn: 0, isReturn: false }); // each turn asks from page 1
  const isSame = (other: Filter | undefined) => hashKey([other]) === hashKey([filter]);
  if (!isSame(question.filter)) setQuestion({ filter, turn: question.turn && question.turn + 1, isReturn: false });

  const ask = (isReturn: boolean) => setQuestion((last) => ({ ...last, turn: last.turn + 1, isReturn }));
  const reload = () => ask(false);

  const pagesOf = ({ filter: wanted, turn }: typeof question) => ({
    queryKey: [load.address, id, turn],
    async queryFn({ pageParam }: { pageParam: number }) {
      const askedAt = Date.now();
      const page = await load(wanted as Filter, pageParam);
      isNews(shown.data?.pages[pageParam - 1]?.items, page.items);
      return { ...page, askedAt };
    },
    structuralSharing: false, // a further page takes nothing from those before
    initialPageParam: 1,
    getNextPageParam: (last: Page<Item, Total>, _: unknown, page: number) => (last.isLast ? undefined : page + 1),
  });
  const newest = useInfiniteQuery(
    { ...pagesOf(question), enabled: question.turn > 0 && filter !== undefined },
    queries,
  );

  // The question whose rows are there. It goes on for itself, whatever becomes of the newest one, unless that ends them.
  const [answered, setAnswered] = useState(question);
  const shown = useInfiniteQuery({ ...pagesOf(answered), enabled: false }, queries);
  const isReturn = question.isReturn && isSame(answered.filter);
  const due = isReturn ? (shown.data?.pages.length ?? 1) : 1;
  const isShort = !!newest.data && newest.data.pages.length < due && newest.hasNextPage && !newest.error;

  const failure = newest.data && !newest.isRefetchError ? null : newest.error;
  const isKept = isSame(answered.filter)
    ? keepsRows === 'ifRefused' || keepsRows === 'always' || !(failure instanceof Refusal)
    : keepsRows === 'always' || (keepsRows !== false && !failure);
  const hasEnded = newest.data ? !isShort : !!failure && !isKept;
  if (hasEnded && answered !== question) setAnswered(question);

  const { fetchNextPage: goOn, isFetching } = newest;
  useEffect(() => {
    if (isShort && !isFetching) void goOn({ cancelRefetch: false });
  }, [isShort, isFetching, goOn]);

  // Until its effects have run, `shown` would ask for a further page of the question before.
  const [followed, follow] = useState(answered);
  useEffect(() => follow(answered), [answered]);

  const pageFailure = shown.data ? shown.error : null;
  const error = failure ?? pageFailure;
  useEffect(() => {
    if (error && !silent && !isToldInPlace(error)) showFailure(error);
  }, [error, silent]);

  const pages = isKept ? shown.data?.pages : undefined;
  const items = useMemo(() => pages?.flatMap((page) => page.items) ?? [], [pages]);

  function uniqueIn(rows: Item[], pageCount = 0) {
    if (keyOf) return uniqueBy(rows, keyOf);
    return pageCount > 1 ? uniqueBy(rows, wholeRow) : rows;
  }

  const loadedAt = pages?.[0]?.askedAt ?? 0; // an answer that comes after a change may lack it
  const isAsking = isShort || (isFetching && !newest.isFetchingNextPage);
  const isLoading = isAsking && !(isReturn && pages && loadedAt > lastChange());
  const isLoadingMore = shown.isFetchingNextPage;
  useVisits(({ isOld, isQuiet }) => {
    if (isQuiet && isAsking) return; // for the new day, say
    if (asksOnReturn === true || isOld || !question.turn) ask(true);
  });
  const hasMore = isKept && shown.hasNextPage;

  /** With another total than the page before, rows have moved over the edge between them: all pages are asked for anew. */
  function askNextPage() {
    void shown.fetchNextPage({ cancelRefetch: false }).then(({ data, isError }) => {
      const [before, last] = (data?.pages ?? []).slice(-2).map(countOf);
      if (isError || before === last) return;
      setQuestion((now) => (now === answered ? { ...now, turn: now.turn + 1, isReturn: true } : now));
    });
  }

  /** For a press that changes a row: all that are shown, as they now are. Thrown when they do not come. */
  async function current() {
    const due = shown.data?.pages.length ?? 1;
    let data = (await newest.refetch({ throwOnError: true })).data;
    while (data && data.pages.length < due && !data.pages.at(-1)?.isLast) {
      data = (await goOn({ cancelRefetch: false, throwOnError: true })).data;
    }
    return (
      data &&
      uniqueIn(
        data.pages.flatMap((page) => page.items),
        data.pages.length,
      )
    );
  }

  const askAgain = failure && !isDeclined(failure) ? reload : pageFailure && hasMore ? askNextPage : undefined;

  return {
    items: uniqueIn(items, pages?.length),
    total: pages?.[0]?.total,
    /** When they were asked for. */
    loadedAt,
    /** As in `useLoad`: its user waits for it. */
    isLoading,
    isLoadingMore,
    hasMore,
    error,
    /** The rows may have changed since: the newest answer to their filter is still due. A further page does not count. */
    isStale: isAsking || !!failure,
    reload,
    current,
    loadMore() {
      if (hasMore && !isAsking && !pageFailure && followed === answered) askNextPage();
    },
    /** Asks again for what did not come. */
    retry: isLoading || isLoadingMore ? undefined : askAgain,
    /** Another text whenever the rows begin anew. */
    start: hashKey([filter, answered.filter]),
  };
}
