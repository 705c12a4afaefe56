import { RetryButton } from '@/components/buttons/RetryButton';
import { commonFailure } from '@/utils/messages';
import { EmptyDataView } from './EmptyDataView';

/** Stands where the content would that a failed request has not brought. */
export const NoAnswerView = ({ onRetry, reason = commonFailure }: { onRetry: () => void; reason?: string }) => (
  <>
    <EmptyDataView title={reason} />
    <RetryButton onPress={onRetry} />
  </>
);
