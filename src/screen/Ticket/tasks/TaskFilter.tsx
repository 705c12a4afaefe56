/*
 * Shows the filter form for tasks, with the fields of the overview or of the list, and hands the
 * applied choices to the callback of the screen that opened it.
 */
import type { ScreenProps } from '@/navigation/params';
import { applied } from '../filter/choices';
import { taskListFields, taskOverviewFields } from '../filter/fields';
import { FilterForm } from '../filter/FilterForm';

const forms = {
  overview: { fields: taskOverviewFields },
  list: {
    fields: taskListFields,
    keyword: { label: 'Nội dung', placeholder: 'Tìm kiếm theo mã, tên công việc, người xử lý,...' },
  },
};

/** Narrows the overview of tasks, or their list. */
export default function TaskFilter({ route }: ScreenProps<'TaskFilter'>) {
  // Without params the tab is not 0, so the form of the list appears, and applying it calls
  // nothing.
  const { filterParams, tabIndex, onFilter } = route.params ?? {};

  // The key is the content of the params: other content mounts a new form that starts from its own
  // `initial`.
  return (
    <FilterForm
      key={JSON.stringify(filterParams)}
      title="Lọc công việc"
      {...(tabIndex === 0 ? forms.overview : forms.list)}
      initial={filterParams}
      onApply={(draft) => onFilter?.(applied(draft, [...taskOverviewFields, ...taskListFields]))}
    />
  );
}
