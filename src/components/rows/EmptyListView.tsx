import { deviceWidth } from '@/constants/tokens';
import { EmptyState } from './EmptyState';

type Props = { title?: string; isLoading?: boolean };

/** Stands where a list's rows would, once it is known that there are none: nothing shows before `isLoading` is false. */
export function EmptyListView({ title, isLoading }: Props) {
  return isLoading === false ? <EmptyState title={title} width={deviceWidth()} /> : null;
}
