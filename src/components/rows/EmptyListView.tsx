import { deviceWidth } from '@/constants/tokens';
import { EmptyState } from './EmptyState';
import { NoAnswerView } from './NoAnswerView';

type Props = {
  title?: string;
  isLoading?: boolean;
  /** Asks again for rows that did not come. As long as it is there, nobody knows whether there are any. */
  retry?: () => void;
};

/** Stands where a list's rows would, once it is known that there are none: nothing shows before `isLoading` is false. */
export function EmptyListView({ title, isLoading, retry }: Props) {
  if (retry) return <NoAnswerView onRetry={retry} />;
  return isLoading === false ? <EmptyState title={title} width={deviceWidth()} /> : null;
}
