import { changing, making, type Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { having, success } from '../client/rules';
import { openTickets, tickets } from '../client/services';
import type { Chosen, CommentEntry, HistoryEntry, Period } from './tickets';

export type TaskFilterParams = Period & {
  page?: number;
  limit: number;
  q?: string;
  /** The field that names the user: tasks of their own, given to others, or of their group. */
  task_type?: Id | null;
  status_id?: number;
  priority?: string;
  /** 2: overdue. */
  too_time_id?: number;
  /** 1: tasks of a group. */
  for_group?: number;
  from_to_by?: 'created_at';
  task_type_filter?: Chosen;
  status_filter?: Chosen;
  priority_filter?: Chosen;
  too_time_filter?: Chosen;
  for_group_filter?: Chosen;
};

export type TaskListItem = {
  id: number;
  title?: string;
  status_id?: number;
  /** "L", "M" or "H". */
  priority?: string | null;
  assigner_code?: string;
  assigner_name?: string;
  assignee_code?: string;
  assignee_name?: string;
  group_name?: string;
  due_date_at?: string;
};

export const getTaskList = tickets<
  [query: TaskFilterParams & { page: number }],
  { data: TaskListItem[]; total?: number }
>('getTaskList', having(success, 'data'));

export const taskPages = pagesOf(
  getTaskList,
  (page) => ({ page }),
  ({ data, total }, { limit }) => ({ items: data, lastPage: pageCount(total, limit), total }),
);

/** The open tasks of a month, by the number of the day on which they are due. */
export const getCalendarTasks = tickets<
  [{ month: number; year: number; notYetCompleted: true }],
  { data: Record<string, TaskListItem[]> }
>('getCalendarTasks', having(success, 'data', {}));

/** How many tasks there are, by status. */
export type TaskCounts = {
  total_new?: number;
  total_inprocess?: number;
  total_delay?: number;
  total_approval?: number;
  total_cancel?: number;
  total_complete?: number;
  total?: number;
  total_late?: number;
};

export const getGeneralStaticTask = tickets<[Partial<TaskFilterParams>], { data: TaskCounts }>(
  'getGeneralStaticTask',
  having(success, 'data', {}),
);

type NamedFile = { name: string; url: string };

export type TaskRecord = TaskListItem & {
  /** HTML. */
  description?: string;
  created_at?: string;
  reporter_code?: string;
  reporter_name?: string;
  group?: { group_name?: string };
  list_file?: NamedFile[];
  list_img?: NamedFile[];
  list_comment?: CommentEntry[];
  list_history?: HistoryEntry[];
};

const task = having(success, 'data', { id: 1, title: 'Kiểm tra hàng tồn kho', status_id: 1 });

export const getDetailedTask = tickets<[query: { id: Id }], { data: TaskRecord }>(
  'GET v1/tasks/:id?include=values,logs,approval,note',
  task,
);

/** A task for couriers, who have no login at the ticket service. */
export const getDetailTasks = openTickets<[id: Id], { data: TaskRecord }>('getDetailTasks', task);

export const handleStatusTask = changing(tickets<[{ status_id: number }, id: Id]>('handleStatusTask'));

export const sendLogsTaskAPI = making(tickets<[{ note: string; task_id: Id; type: 'N' }]>('sendLogsTaskAPI'));
export const deleteLogsTaskAPI = changing(tickets<[id: Id]>('deleteLogsTaskAPI'));
