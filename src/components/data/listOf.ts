import { Refusal } from '@/utils/refusal';
import type { useLoad } from './useLoad';

type Loaded<Row> = ReturnType<typeof useLoad<never, { data?: Row[] | null }>>;

/** What `useLoad` has brought, for a `PagedList`. A refusal ends what an earlier answer held. */
export const listOf = <Row>({ data, error, ...list }: Loaded<Row>) => ({
  ...list,
  items: (!(error instanceof Refusal) && data?.data) || [],
});
