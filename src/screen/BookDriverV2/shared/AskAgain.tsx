import { RetryButton } from '@/components/buttons/RetryButton';
import { NoAnswerView } from '@/components/rows/NoAnswerView';

type Props = { retry?: () => void; hasRecord: boolean };

/** Asks again for a record. Above an earlier answer it is only a button, so that the page moves little. */
export function AskAgain({ retry, hasRecord }: Props) {
  if (!retry) return null;
  return hasRecord ? <RetryButton onPress={retry} /> : <NoAnswerView onRetry={retry} />;
}
