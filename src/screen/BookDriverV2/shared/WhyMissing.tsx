import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';

type Props = { load: { data?: unknown; error: Error | null; isLoading: boolean; retry?: () => void } };

/** Stands where a record would that has not come: the service's reason stays there, and silence can be ended. */
export function WhyMissing({ load: { data, error, isLoading, retry } }: Props) {
  if (data || isLoading || !error) return null;
  return retry ? (
    <NoAnswerView onRetry={retry} />
  ) : (
    <EmptyListView title={error.message || 'Không có dữ liệu'} isLoading={false} />
  );
}
