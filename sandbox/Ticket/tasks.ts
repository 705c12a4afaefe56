/*
 * Creates the sandbox's tasks and answers the calls that list, count, open, move and discuss them.
 * Ordinary tasks and support requests share data.tasks and the shape made by createTask. Lists,
 * totals and the calendar go through matches, which limits them to tasks that concern the asker as
 * well as to the filters of the query. Changes are written straight into the stored task: history
 * grows at the end, comments at the front.
 */
import dayjs from 'dayjs';

import type { Id } from '../../src/api/client/engine';
import {
  deleteLogsTaskAPI,
  getCalendarTasks,
  getDetailedTask,
  getDetailTasks,
  getGeneralStaticTask,
  getTaskList,
  handleStatusTask,
  sendLogsTaskAPI,
  type TaskFilterParams,
  type TaskRecord,
} from '../../src/api/tickets/tasks';
import { STATUS_TASK } from '../../src/constants/tickets';
import { people, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { pageOf } from '../paging';
import { poster } from '../pictures';
import type { TicketData } from '.';
import { fits, liesIn, mentions } from './matching';
import { commentBy, daysAgo, logBy } from './notes';
import { kindOf } from './requestTypes';

/** A support request is a task that has a type. */
export type StoredTask = TaskRecord &
  Required<Pick<TaskRecord, 'created_at' | 'list_comment' | 'list_history'>> & { request_type_id?: Id };

/**
 * The fields of more are spread last and override the defaults, even where a key holds undefined.
 * created_at is read beforehand so that the first history entry carries the same moment as the
 * task.
 */
export function createTask(id: number, by: Person, to: Person, more: Partial<StoredTask>): StoredTask {
  const { created_at = daysAgo(0), group_name } = more;
  return {
    id,
    status_id: 1,
    assigner_code: by.code,
    assigner_name: by.name,
    assignee_code: to.code,
    assignee_name: to.name,
    group: { group_name },
    created_at,
    list_comment: [],
    list_history: [logBy(by, 1, 'đã tạo công việc', created_at)],
    ...more,
  };
}

const { demo, manager, director, storekeeper, courier, accountant, dispatcher } = people;

const chores = [
  'Kiểm kê hàng tồn tại bưu cục',
  'Đối soát COD với kế toán',
  'Cập nhật tuyến giao cho nhân viên mới',
  'Xử lý vận đơn tồn quá 3 ngày',
  'Bảo dưỡng máy quét cầm tay',
  'Lập báo cáo sản lượng tuần',
  'Gọi lại khách hàng có khiếu nại',
  'Sắp xếp lại khu hàng hoàn',
  'Kiểm tra bình chữa cháy của kho',
];

const requests: [title: string, kind: number, status: number][] = [
  ['Không đăng nhập được trên điện thoại mới', 11, 1],
  ['Máy in tem không kết nối Bluetooth', 12, 2],
  ['Tiền COD đã nộp nhưng vẫn báo nợ', 21, 3],
  ['Xin cấp thêm túi và băng keo', 31, 4],
];

/** Tasks from 501, the newest first and due around today; support requests from 601, the first of today. */
export function createTasks() {
  // Five pairs and nine chores share no factor, so the 45 tasks run through every combination of
  // places in the two lists exactly once.
  const pairs = [
    [manager, demo],
    [demo, storekeeper],
    [director, demo],
    [manager, demo],
    [demo, courier],
  ] as const;
  const tasks = Array.from({ length: 45 }, (_, n) => {
    const [by, to] = pairs[n % pairs.length]!;
    const title = chores[n % chores.length]!;
    // The due date lies 0, 3, 8 or 14 days after creation. Task 505 (n = 4) was created and due
    // 2.8 days ago, so with status 5 it is late; 502 is due in 2.3 days.
    return createTask(501 + n, by, to, {
      title,
      description: `<p>${title}.</p><ul><li>Chụp ảnh <b>trước và sau</b> khi làm</li><li>Báo lại kết quả trong bình luận</li></ul>`,
      status_id: [1, 2, 3, 2, 5, 3, 4, 3, 1, 3, 6][n % 11],
      priority: ['H', 'M', 'L', 'M'][n % 4],
      group_name: n % 3 ? undefined : 'Vận hành HCM',
      reporter_code: manager.code,
      reporter_name: manager.name,
      created_at: daysAgo(n * 0.7),
      due_date_at: daysAgo(n * 0.7 - [0, 3, 8, 14][n % 4]!),
    });
  });

  Object.assign(tasks[0]!, {
    list_file: [{ name: 'Mẫu biên bản kiểm kê.pdf', url: 'https://example.com/tasks/bien-ban-kiem-ke.pdf' }],
    list_img: [{ name: 'kho.jpg', url: poster('Kệ hàng tồn', '#1C655E') }],
    list_comment: [commentBy(manager, 5010, 'Em ưu tiên <b>kệ hàng hoàn</b> trước nhé.')],
  });

  // Gives 601 to 604 for demo and 611 to 614 for the courier. The third request is about COD money
  // and goes to the accountant, the others to the dispatcher.
  const support = [demo, courier].flatMap((by, who) =>
    requests.map(([title, request_type_id, status_id], n) =>
      createTask(601 + who * 10 + n, by, n === 2 ? accountant : dispatcher, {
        ...{ title, request_type_id, status_id },
        description: `${title}. Nhờ anh chị hỗ trợ giúp em.`,
        priority: ['H', 'M', 'L'][n % 3],
        group_name: kindOf(request_type_id)?.group_name,
        created_at: daysAgo(n),
        due_date_at: daysAgo(n - 3),
      }),
    ),
  );
  return [...tasks, ...support];
}

const isOpen = ({ status_id }: StoredTask) => status_id !== 3 && status_id !== 6;
/**
 * Compares whole days, so a task due today is not late yet. Without a due date dayjs takes the
 * present moment, which is not late either.
 */
const isLate = (task: StoredTask) => isOpen(task) && dayjs(task.due_date_at).isBefore(dayjs(), 'day');

function matches(task: StoredTask, query: Partial<TaskFilterParams>) {
  const { code } = asker();
  const concerns = [task.assignee_code, task.assigner_code, task.reporter_code].includes(code);
  // An unknown or absent task_type falls back to concerns: tasks the asker gives, receives or
  // reports. A false found here stays false, since ?? gives way just to null and undefined.
  const byType: Record<string, boolean> = {
    assignee_code: task.assignee_code === code,
    assigner_code: task.assigner_code === code,
    group_id: concerns && !!task.group_name,
  };
  // too_time_id 2 asks for late tasks and 1 for the rest. The date range looks at the due date
  // unless from_to_by names another field.
  return (
    (byType[query.task_type ?? ''] ?? concerns) &&
    fits(query.status_id, task.status_id) &&
    fits(query.priority, task.priority) &&
    fits(query.too_time_id, isLate(task) ? 2 : 1) &&
    fits(query.for_group, task.group_name ? 1 : 0) &&
    mentions(query.q, task.id, task.title, task.assignee_name) &&
    liesIn(query, task[query.from_to_by ?? 'due_date_at'])
  );
}

const missing = { success: false, message: 'Không tìm thấy công việc' };

export function answerTasks({ answer }: Answers, data: TicketData) {
  const taskOf = (id?: Id) => data.tasks.find((task) => task.id === Number(id));
  const found = (query: Partial<TaskFilterParams>) => data.tasks.filter((task) => matches(task, query));
  const detail = (_: unknown, id?: string) => (taskOf(id) ? { success: true, data: taskOf(id) } : missing);

  answer(getDetailedTask, detail);
  answer(getDetailTasks, detail);

  answer(getTaskList, (query) => {
    const { rows, total } = pageOf(found(query), query.page, query.limit);
    return { success: true, data: rows, total };
  });

  answer(getGeneralStaticTask, (query) => {
    // from_to_by comes after the spread so that the range goes by creation, whatever the query
    // says.
    const tasks = found({ ...query, from_to_by: 'created_at' });
    // The names must stand in the order of the statuses 1 to 6. total_late overlaps these counts,
    // as a late task also has one of the statuses.
    const [total_new, total_inprocess, total_complete, total_delay, total_approval, total_cancel] = [
      1, 2, 3, 4, 5, 6,
    ].map((status) => tasks.filter(({ status_id }) => status_id === status).length);
    const counts = { total_new, total_inprocess, total_complete, total_delay, total_approval, total_cancel };
    return { success: true, data: { ...counts, total: tasks.length, total_late: tasks.filter(isLate).length } };
  });

  answer(getCalendarTasks, ({ month, year }) => {
    const days: Record<string, StoredTask[]> = {};
    for (const task of found({}).filter(isOpen)) {
      const due = dayjs(task.due_date_at);
      // month counts from 1 while Date counts from 0. The key is the day of the month, and days
      // without open tasks have no key.
      if (due.isSame(new Date(year, month - 1), 'month')) (days[due.date()] ??= []).push(task);
    }
    return { success: true, data: days };
  });

  answer(handleStatusTask, ({ status_id }, id) => {
    const task = taskOf(id);
    if (!task) return missing;
    task.status_id = status_id;
    task.list_history.push(logBy(asker(), status_id, `đã chuyển sang ${STATUS_TASK[status_id]?.name}`));
    return { success: true };
  });

  // unshift returns the new length, at least 1, so the condition holds when the task exists. If it
  // does not, the chain stops before nextId is called and the answer is missing.
  answer(sendLogsTaskAPI, ({ task_id, note }) =>
    taskOf(task_id)?.list_comment.unshift(commentBy(asker(), data.nextId(), note)) ? { success: true } : missing,
  );

  answer(deleteLogsTaskAPI, (_, id) => {
    for (const { list_comment } of data.tasks) {
      const place = list_comment.findIndex((one) => String(one.id) === id && one.full_name === asker().name);
      if (place < 0) continue;
      list_comment.splice(place, 1);
      return { success: true };
    }
    return { success: false, message: 'Bạn chỉ có thể xóa bình luận của mình' };
  });
}
