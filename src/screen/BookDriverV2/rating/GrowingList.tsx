/*
 * Loads a list as one page that gets longer, where other lists would add a second page. The parent
 * owns the limit and raises it through `grow`, and each load brings all rows from the first again.
 * The last rows received are kept in state, to be shown while the longer page is on its way.
 */
import { useState } from 'react';

import type { Operation } from '@/api/client/engine';
import type { RatingTripQuery } from '@/api/transport/evaluations';
import type { PageQuery, Rows } from '@/api/transport/lists';
import { PagedList, type PagedListProps } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { isDeclined } from '@/utils/refusal';

type Props<Row> = Pick<PagedListProps<Row>, 'empty' | 'renderItem'> & {
  load: Operation<[RatingTripQuery & PageQuery], Rows<Row>>;
  query: RatingTripQuery;
  limit: number;
  /** Asks for a higher limit. */
  grow: () => void;
};

/** A list that is always asked for from its start. Its rows stay in sight while more are asked for. */
export function GrowingList<Row>({ load, query, limit, grow, ...look }: Props<Row>) {
  const { data, error, hasNone, isLoading, retry } = useLoad(load, [{ ...query, page: 1, limit }], {
    silent: true,
    isAnswer: isDeclined,
  });
  // Compared as text, because the parent builds a new query object on each render. The limit is no
  // part of it, so growing counts as the same question.
  const question = JSON.stringify(query);
  const [last, setLast] = useState({ question, data });
  // State is set during rendering, which React allows for a component's own state. The comparison
  // with `last.data` ends the repetition after one extra render.
  if (data && data !== last.data) setLast({ question, data });

  // The kept rows stand in for the same question only; after a change of the filter or the days
  // they are not shown.
  const shown = data ?? (last.question === question ? last.data : undefined);
  const items = (!hasNone && shown?.data?.data) || [];
  const total = data?.data?.page?.total;
  // With a total of 15, a limit of 10 has more and a limit of 20 has not. Without a total a full
  // page is taken as a sign of more: 10 rows at limit 10 go on, 15 rows at limit 20 end it.
  const hasMore = total === undefined ? items.length >= limit : total > limit;
  // Withheld during a load, so that reaching the end twice does not raise the limit twice, and
  // after an error, where `retry` is the way on.
  const loadMore = hasMore && !isLoading && !error ? grow : undefined;

  return (
    <>
      <PagedList {...look} list={{ items, isLoading, retry, loadMore }} />
      <LoadingOverlay isLoading={isLoading} />
    </>
  );
}
