import { RetryButton } from '@/components/buttons/RetryButton';
import { NoAnswerView } from '@/components/rows/NoAnswerView';

type Props = { retry?: () => void; hasRecord: boolean };

/** Above a record that did not come. One that is there and only did not come anew moves as little as possible. */
export function AskAgain({ retry, hasRecord }: Props) {
  if (!retry) return null;
  return hasRecord ? <RetryButton onPress={retry} /> : <NoAnswerView onRetry={retry} />;
}
