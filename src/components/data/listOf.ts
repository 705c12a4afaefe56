import { Refusal } from '@/utils/refusal';

type Loaded<Row> = { data?: { data?: Row[] | null }; error: Error | null; isLoading: boolean; reload: () => void };

/** What `useLoad` has brought, for a `PagedList`. A refusal ends what an earlier answer held. */
export function listOf<Row>({ data, error, isLoading, reload }: Loaded<Row>) {
  const isRefused = error instanceof Refusal;
  return {
    items: (!isRefused && data?.data) || [],
    isLoading,
    reload,
    retry: error && !isRefused && !isLoading ? reload : undefined,
  };
}
