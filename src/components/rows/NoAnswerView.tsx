import { RetryButton } from '@/components/buttons/RetryButton';
import { commonFailure } from '@/utils/messages';
import { EmptyDataView } from './EmptyDataView';

/** Stands where the content would that a failed request has not brought. */
export const NoAnswerView = ({ onRetry }: { onRetry: () => void }) => (
  <>
    <EmptyDataView title={commonFailure} />
    <RetryButton onPress={onRetry} />
  </>
);
