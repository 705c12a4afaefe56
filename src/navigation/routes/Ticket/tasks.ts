import type { Id } from '@/api/client/engine';
import type { TaskFilterParams } from '@/api/tickets/tasks';
import DetailedTask from '@/screen/Ticket/tasks/DetailedTask';
import TaskFilter from '@/screen/Ticket/tasks/TaskFilter';
import TaskList from '@/screen/Ticket/tasks/TaskList';
import type { Screens } from '../../params';

type OnFilter = (filter: TaskFilterParams) => void;

declare module '../../params' {
  interface RouteParams {
    /** `otherSoure`: a support request, read without a ticket login. `onFilter` follows a change of the status. */
    DetailedTask: { id?: Id; otherSoure?: boolean; paramsFilter?: TaskFilterParams; onFilter?: OnFilter } | undefined;
    /** `tabIndex` 0 is the filter of the overview, any other that of the list. */
    TaskFilter: { filterParams?: Partial<TaskFilterParams>; tabIndex?: number; onFilter?: OnFilter } | undefined;
    TaskList: { filterParams?: Partial<TaskFilterParams> } | undefined;
  }
}

export const tasks: Screens = {
  DetailedTask: () => DetailedTask,
  TaskFilter: () => TaskFilter,
  TaskList: () => TaskList,
};
