/*
 * Lists the fields that the filters of tickets and tasks offer, as data for `FilterForm` to draw
 * and for `applied` to turn into a query. A choice is kept whole under `key`, and its id goes out
 * under `sends`: a ticket type with id 2 becomes `ticket_type_id: 2`. The titles that use
 * `localize` are read once, when the module loads.
 */
import {
  PRIORITY_TASK_LIST,
  STATUS_TASK_LIST,
  STATUS_TICKET_LIST,
  TASK_TOO_TIME,
  TASK_TYPE_LIST,
  TICKET_SORT_BY_LIST,
  TICKET_SORT_TYPE_LIST,
  TICKET_TYPE_LIST,
  TYPE_TASK_LIST,
} from '@/constants/tickets';
import { localize } from '@/utils/localize';
import type { ChoiceField } from './choices';

/**
 * `as const` keeps `key` a literal. As a plain string it would not fit the `_filter` pattern of
 * `ChoiceField` once spread into the lists below.
 */
const status = {
  key: 'status_filter',
  sends: 'status_id',
  title: localize('trangthai'),
  placeholder: localize('loctheotrangthai'),
} as const;
/**
 * Two task fields share these words but send different parameters, `task_type` and `for_group`.
 */
const kindOfTask = { title: 'Loại công việc', placeholder: 'Chọn loại công việc' };

const priority: ChoiceField = {
  key: 'priority_filter',
  sends: 'priority',
  title: 'Độ ưu tiên',
  placeholder: 'Chọn độ ưu tiên',
  options: PRIORITY_TASK_LIST,
};

export const TICKET_FILTER_FIELDS: ChoiceField[] = [
  {
    key: 'ticket_type_filter',
    sends: 'ticket_type_id',
    title: 'Loại đề nghị',
    placeholder: 'Chọn loại đề nghị',
    options: TICKET_TYPE_LIST,
  },
  { ...status, options: STATUS_TICKET_LIST },
  priority,
  {
    key: 'sort_by_filter',
    sends: 'sort_by',
    title: 'Sắp xếp theo',
    placeholder: 'Chọn sắp xếp theo',
    options: TICKET_SORT_BY_LIST,
  },
  {
    key: 'sort_type_filter',
    sends: 'sort_type',
    title: 'Cách sắp xếp',
    placeholder: 'Chọn cách sắp xếp',
    options: TICKET_SORT_TYPE_LIST,
  },
];

export const taskOverviewFields: ChoiceField[] = [
  { key: 'task_type_filter', sends: 'task_type', ...kindOfTask, options: TASK_TYPE_LIST },
];

export const taskListFields: ChoiceField[] = [
  { ...status, options: STATUS_TASK_LIST },
  priority,
  {
    key: 'too_time_filter',
    sends: 'too_time_id',
    title: 'Trạng thái xử lý',
    placeholder: 'Chọn trạng thái xử lý',
    options: TASK_TOO_TIME,
  },
  { key: 'for_group_filter', sends: 'for_group', ...kindOfTask, options: TYPE_TASK_LIST },
];
