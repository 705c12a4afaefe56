import type { useLoad } from './useLoad';

type Loaded<Row> = ReturnType<typeof useLoad<never, { data?: Row[] | null }>>;

/** What `useLoad` has brought, for a `PagedList`. */
export const listOf = <Row>({ data, hasNone, ...list }: Loaded<Row>) => ({
  ...list,
  items: (!hasNone && data?.data) || [],
});
