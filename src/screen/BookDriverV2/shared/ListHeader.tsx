/*
 * A list's header with a search and, if `onFilter` is given, a filter button. It holds no rows:
 * each search is turned into a new query for the caller.
 */
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { LIMIT_PER_PAGE } from '@/constants/fleet';

type Props = {
  title: string;
  placeholder: string;
  /** A search, and its end, take the place of whatever the list was asked before. */
  onAsk: (query: { limit: number; search?: string }) => void;
  onFilter?: () => void;
};

export function ListHeader({ title, placeholder, onAsk, onFilter }: Props) {
  // Undefined means the search has ended, and the query goes back to the normal page size. An
  // empty text is still a search, with a limit of 10.
  const { header } = useHeaderSearch(placeholder, (search) =>
    onAsk(search === undefined ? { limit: LIMIT_PER_PAGE } : { limit: 10, search }),
  );
  return (
    <HeaderFilterDriver
      {...header}
      title={title}
      right={onFilter && <HeaderButton icon="filter" onPress={onFilter} />}
    />
  );
}
