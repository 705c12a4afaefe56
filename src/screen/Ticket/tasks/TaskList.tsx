/*
 * Lists tasks page by page for one filter, which is kept in state. The header search, the filter
 * screen and the detail screen all replace that filter through the same `onFilter`. From the state
 * it goes through `dated` and `useToday` to `usePagedList`, which asks for the pages.
 */
import { useState } from 'react';

import { taskPages, type TaskFilterParams } from '@/api/tickets/tasks';
import { useToday } from '@/components/data/useDay';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Screen } from '@/components/screen/Screen';
import { LIMIT_PER_PAGE } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { dated } from '../filter/choices';
import { aboveFilterButton, FilterButton } from '../shared/FilterButton';
import { HeaderFilterTicket } from '../shared/HeaderFilterTicket';
import { TaskCard } from './TaskCard';

const all = { page: 1, limit: LIMIT_PER_PAGE };
const matching = (q: string) => ({ page: 1, limit: 10, q });

/** The tasks that match a filter. A search takes the place of the whole filter. */
export default function TaskList({ route }: ScreenProps<'TaskList'>) {
  // Params of the route win over the defaults: { status_id: 1 } becomes page 1 with LIMIT_PER_PAGE
  // and that status.
  const initial = { ...all, ...route.params?.filterParams };
  // `useState` in List reads `initial` on mounting only. The key mounts a new List when the route
  // brings another filter, while an equal one leaves the current search alone.
  return <List key={JSON.stringify(initial)} initial={initial} />;
}

function List({ initial }: { initial: TaskFilterParams }) {
  const [filter, setFilter] = useState(initial);
  const asked = useToday(() => dated(filter));
  const list = usePagedList(taskPages, asked);

  function onFilter(wanted: TaskFilterParams) {
    setFilter(wanted);
    // Asked for on each call, so that applying a filter equal to the current one reloads too.
    list.reload();
  }

  // An undefined keyword leads back to `all`, not to the filter that stood before the search.
  const search = useHeaderSearch('Tìm theo từ khóa', (q) => onFilter(q === undefined ? all : matching(q)));

  function openFilter() {
    // A keyword from the search bar opens the form as a filter of its own. With undefined, the
    // form opens on the current filter.
    const typed = search.finish();
    navigate('TaskFilter', {
      filterParams: typed === undefined ? filter : matching(typed),
      tabIndex: 1,
      onFilter(wanted) {
        // The bar takes over the keyword of the applied filter, so that both show the same one.
        search.show(wanted.q);
        onFilter(wanted);
      },
    });
  }

  return (
    <Screen
      header={<HeaderFilterTicket title="Danh sách công việc" {...search.header} />}
      background={ColorPalette.background}
      busy={list.isLoading}
    >
      <PagedList
        list={{ ...list, reload: undefined }}
        empty="Không tìm thấy công việc"
        contentContainerStyle={aboveFilterButton}
        renderItem={(task) => (
          <TaskCard
            task={task}
            onPress={() => navigate('DetailedTask', { id: task.id, paramsFilter: filter, onFilter })}
          />
        )}
      />
      <FilterButton onPress={openFilter} />
    </Screen>
  );
}
