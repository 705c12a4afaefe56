/*
 * Lists tickets and notices for whoever is asking, and remembers which notices they have read.
 * Tickets are filtered, sorted and then paged. Notices are built anew from the tickets, tasks and
 * announcements at each request, so they follow every change; only the read marks are stored. A
 * mark joins the asker's code with the notice's id, so one person's reading does not affect
 * another's.
 */
import { getNotificationTicket, updateNotificationTicket } from '../../src/api/tickets/ticketNotices';
import { getTicketsList } from '../../src/api/tickets/tickets';
import type { Person } from '../cast';
import { asker, type Answers } from '../frame';
import { pageOf } from '../paging';
import type { TicketData } from '.';
import { fits, liesIn, mentions } from './matching';
import { daysAgo } from './notes';
import { isListed } from './tickets';

/** Notices tell of the tickets and tasks as they stand. What is kept is only who has read which: "NV0123 task-501". */
export const createNotices = () => ({ read: new Set<string>() });

const announcements = [
  'Hệ thống bảo trì từ 22:00 đến 23:00 tối thứ Bảy.',
  'Đề nghị thanh toán cần có hóa đơn điện tử đính kèm.',
  'Đã có hướng dẫn mới cho đề nghị mua sắm.',
];

/**
 * The part that notices of tickets and tasks share. `data` is JSON text, not an object, so a
 * reader has to parse it.
 */
const about = ({ id, priority, status_id, created_at }: TicketData['tickets' | 'tasks'][number]) => ({
  ref_id: id,
  created_at,
  data: JSON.stringify({ priority, status_id }),
});

const noticesOf = {
  ticket: ({ tickets }: TicketData, person: Person) =>
    tickets.flatMap((ticket) => {
      const { request_user_name, summary } = ticket;
      // Asked before ownership, so a ticket that fits both lists gives one notice, for approval. A
      // ticket that fits neither gives an empty array, which `flatMap` drops.
      if (isListed[2]!(ticket, person)) {
        return { ...about(ticket), type: 'APPROVE', content: `${request_user_name} chờ bạn phê duyệt: ${summary}` };
      }
      const isOwn = isListed[1]!(ticket, person);
      return isOwn ? { ...about(ticket), type: 'UPDATE', content: `Đề nghị của bạn có cập nhật: ${summary}` } : [];
    }),
  task: ({ tasks }: TicketData, { code }: Person) =>
    tasks
      .filter(({ assignee_code }) => assignee_code === code)
      .map((task) => ({ ...about(task), content: `${task.assigner_name} đã giao cho bạn: ${task.title}` })),
  // Dated 1, 7 and 13 days ago, so with the limit of five days below only the first starts out
  // unread.
  general: () => announcements.map((content, n) => ({ ref_id: n + 1, content, created_at: daysAgo(1 + n * 6) })),
};

export function answerLists({ answer }: Answers, data: TicketData) {
  answer(getTicketsList, (query) => {
    // Any other field asked for falls back to `updated_at`; no field at all means `created_at`.
    const time = query.sort_by && query.sort_by !== 'created_at' ? 'updated_at' : 'created_at';
    // An unknown `monitor_type` has no test in `isListed` and finds nothing. The filter makes a
    // new array, so sorting leaves the stored order alone. Unless `ASC` is asked for, the later
    // time comes first.
    const found = data.tickets
      .filter(
        (ticket) =>
          isListed[query.monitor_type]?.(ticket, asker()) &&
          (['ticket_type_id', 'status_id', 'priority'] as const).every((key) => fits(query[key], ticket[key])) &&
          mentions(query.q, ticket.id, ticket.summary, ticket.request_user_name) &&
          liesIn(query, ticket.due_date_at),
      )
      .sort((one, other) => one[time].localeCompare(other[time]) * (query.sort_type === 'ASC' ? 1 : -1));
    const { rows, total } = pageOf(found, query.page, query.limit);
    // Clears `include` on a copy; the stored ticket keeps its own.
    return { success: true, data: rows.map((ticket) => ({ ...ticket, include: undefined })), total };
  });

  answer(getNotificationTicket, ({ type, page, limit }) => {
    const notices = noticesOf[type](data, asker()).map((notice) => {
      // Must be the same id that `updateNotificationTicket` later receives. It holds no status, so
      // a notice once read stays read when its ticket changes.
      const id = `${type}-${notice.ref_id}`;
      // Whatever is older than five days counts as read without a mark.
      const isRead = notice.created_at < daysAgo(5) || data.notices.read.has(`${asker().code} ${id}`);
      return { ...notice, id, read: Number(isRead) };
    });
    const { rows, total } = pageOf(notices, page, limit);
    return { success: true, data: rows, total };
  });

  answer(updateNotificationTicket, (_, id) => {
    data.notices.read.add(`${asker().code} ${id}`);
    return { success: true };
  });
}
