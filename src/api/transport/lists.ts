import type { Operation } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';

/** Some rows of a list of transport management. `page` counts them all. */
export type Rows<Row, Counts = object> = { data?: { data?: Row[]; page?: { total?: number } & Counts } };

/** For `useOptions`. */
export const rowsIn = <Row>({ data }: Rows<Row>) => data?.data;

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
