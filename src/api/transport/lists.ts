import type { Operation } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';

/** Some rows of a list of transport management. `page` counts them all. */
export type Rows<Row, Counts = object> = { data?: { data?: Row[]; page?: { total?: number } & Counts } };

export type PageQuery = { page?: number; limit?: number };

type List<Query, Row, Counts> = Operation<[query: Query], Rows<Row, Counts>>;

/** The pages of such a list, with its counts as their total. A filter may name another `limit`. */
export const rowPages = <Query extends PageQuery, Row, Counts>(list: List<Query, Row, Counts>, limit = 10) =>
  pagesOf(
    list,
    (page, filter) => ({ page, limit: filter.limit ?? limit }),
    ({ data }, asked) => ({
      items: data?.data,
      lastPage: pageCount(data?.page?.total, asked.limit ?? limit),
      total: data?.page,
    }),
  );

/** The pages of a list that is asked for from its start each time, with ten rows more. */
export const growingPages = <Query extends PageQuery, Row, Counts>(list: List<Query, Row, Counts>) =>
  pagesOf(
    list,
    (page) => ({ page: 1, limit: 10 * page }),
    ({ data }, { limit = 10 }) => {
      const rows = data?.data ?? [];
      const atLeast = rows.length < limit ? rows.length : Infinity;
      return { items: rows.slice(limit - 10), lastPage: pageCount(data?.page?.total ?? atLeast, 10) };
    },
  );
