import type { Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { tickets } from '../client/services';

export type TicketNotification = {
  id: Id;
  /** The ticket or the task that it is about. */
  ref_id: Id;
  /** "APPROVE": the ticket waits for the user's approval. */
  type?: string;
  /** 0 while nobody has read it. */
  read: number;
  created_at?: string;
  content?: string;
  /** JSON text with `priority` and `status_id`. */
  data?: string;
};

export const getNotificationTicket = tickets<
  [query: { page: number; limit: 10; type: 'ticket' | 'task' | 'general' }],
  { data?: TicketNotification[]; total?: number }
>('getNotificationTicket');

export const ticketNoticePages = pagesOf(
  getNotificationTicket,
  (page) => ({ page, limit: 10 }) as const,
  ({ data, total }) => ({ items: data, lastPage: pageCount(total, 10) }),
);

/** Marks a notice as read. */
export const updateNotificationTicket = tickets<[id: Id, notice: TicketNotification & { read: 1 }]>(
  'PUT v1/notification/update-notification/:id',
  undefined,
  { asForm: true },
);
