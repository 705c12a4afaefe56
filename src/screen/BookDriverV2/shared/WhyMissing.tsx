import { EmptyListView } from '@/components/rows/EmptyListView';

type Props = { load: { data?: unknown; error: Error | null; isLoading: boolean; retry?: () => void } };

/** Stands where a record would that has not come: the service's reason stays there, and silence can be ended. */
export function WhyMissing({ load: { data, error, isLoading, retry } }: Props) {
  if (data || !error) return null;
  return <EmptyListView title={error.message || 'Không có dữ liệu'} isLoading={isLoading} retry={retry} />;
}
