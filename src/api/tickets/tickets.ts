import type { TICKET_KIND } from '@/constants/tickets';
import { changing, making, type Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { anything, having, quoted, success } from '../client/rules';
import { tickets } from '../client/services';
import type { TicketValues } from './ticketValues';

/** An option that was chosen in a filter. It travels along, so that the filter can show it again. */
export type Chosen = { id: Id | null; value: string };

/** A span of time: its ends, and the preset that gave them. */
export type Period = { from_date?: string; to_date?: string; dateOption?: string; dateOptionValue?: string };

export type TicketFilter = Period & {
  /** 2 waits for the user's approval, 1 is managed by the user, 3 was approved by the user. */
  monitor_type: number;
  page?: number;
  limit: number;
  q?: string;
  ticket_type_id?: number;
  status_id?: number;
  priority?: string;
  sort_by?: string;
  sort_type?: string;
  ticket_type_filter?: Chosen;
  status_filter?: Chosen;
  priority_filter?: Chosen;
  sort_by_filter?: Chosen;
  sort_type_filter?: Chosen;
};

export type TicketListItem = {
  id: number;
  ticket_type_id?: number;
  status_id?: number;
  /** "L", "M" or "H". */
  priority?: string | null;
  summary?: string;
  request_user_name?: string;
  due_date_at?: string;
};

export const getTicketsList = tickets<
  [query: TicketFilter & { page: number }],
  { data: TicketListItem[]; total?: number }
>('getTicketsList', having(success, 'data'));

export const ticketPages = pagesOf(
  getTicketsList,
  (page) => ({ page }),
  ({ data, total }, { limit }) => ({ items: data, lastPage: pageCount(total, limit), total }),
);

/** Somebody who may approve. */
export type Approver = {
  id: Id;
  user_erp_code: string;
  full_name: string;
  email?: string;
  phone?: string;
  avatar?: string;
  user_type?: Id;
  position_id?: number;
};

export type ApprovalLevel = { approval_level: string; approval_level_id: number };

/** One approver in the chain of a ticket. */
export type TicketApprovalEntry = ApprovalLevel & {
  /** The step. Approvers of one step have the same number. */
  ordered?: number;
  /** 0 waits, 1 has approved, 2 has refused or postponed. */
  is_approved?: number | null;
  user_info: Approver;
};

/** What somebody wrote about a ticket or a task. The note is HTML. */
export type CommentEntry = { id: Id; avatar?: string; full_name?: string; created_at?: string; note?: string };
export type HistoryEntry = { created_at?: string; full_name?: string; note?: string; status_id?: number };

type AnyTicket = TicketListItem & {
  description?: string;
  parent_id?: Id | null;
  org_id?: Id;
  post_id?: Id;
  department_code?: string;
  request_user_id?: Id;
  compensation_id?: Id;
  /** Who leaves, and why. */
  user_quit_id?: Id;
  reason_type?: Id;
  reason_name?: string;
  /** JSON text: who has to approve each department's part now. */
  sub_approved_user?: string | null;
};

type Included<Values> = {
  ticket_values?: Values;
  ticket_approval?: TicketApprovalEntry[];
  ticket_logs?: HistoryEntry[];
  ticket_note?: CommentEntry[];
};

/** A ticket. What it is about depends on its kind. */
export type TicketOf<Kind extends keyof TicketValues> = AnyTicket & {
  ticket_type_id: (typeof TICKET_KIND)[Kind];
  include?: Included<TicketValues[Kind]>;
};
export type TicketRecord = { [Kind in keyof TicketValues]: TicketOf<Kind> }[keyof TicketValues];

/** The lines of a ticket. Other kinds have one record in their place, so a reply may bring either. */
export const linesOf = <Line>({ include }: { include?: { ticket_values?: Line[] } }) =>
  Array.isArray(include?.ticket_values) ? include.ticket_values : [];

export const getDetailedTicket = tickets<[query: { id: Id }], { data: TicketRecord }>(
  'GET v1/tickets/:id?include=values,logs,approval,note',
  having(success, 'data', { id: 1, ticket_type_id: 1, status_id: 2, summary: 'Tuyển nhân viên giao nhận' }),
);

export const approveTicket = making(tickets<[{ id: Id }]>('approveTicket', quoted(having(success, 'data', { id: 1 }))));

/** 3 refuses, 4 postpones. */
export const rejectOrPendingTicket = making(
  tickets<[{ id: Id; status_id: 3 | 4; reason: string }]>(
    'rejectOrPendingTicket',
    quoted(having(success, 'data', { id: 1 })),
  ),
);

/** The fields of a ticket that change, and a note for its history. */
export const updateTicket = changing(
  tickets<
    [
      change: {
        id?: Id;
        status_id?: number;
        sub_status?: 2;
        request_user_id?: Id;
        ticket_values?: TicketValues['resignation' | 'accounts'];
        /** For each department's part of a resignation, the id of who has to approve it. */
        sub_approved_user?: Record<string, Id>[];
        note?: string;
        ticket_approval?: TicketApprovalEntry[];
        cur_approved_user_id?: [{ id?: Id }];
        isAssignCLevel?: true;
      },
      id: Id,
    ]
  >('updateTicket'),
);

/** Couriers who resign ask without a login here: a refusal throws nobody out. */
const forCouriersToo = { ends: null };

/** The levels at which a kind of ticket is approved. */
export const getApprovalListTicket = tickets<[{ ticket_type_id: number }], { data?: ApprovalLevel[] }>(
  'getApprovalListTicket',
  anything,
  forCouriersToo,
);

/** Who may approve at a level. */
export const internalUser = tickets<[{ position_id: number; status: 'A' }], { data?: Approver[] }>(
  'internalUser',
  anything,
  forCouriersToo,
);

export const sendLogsTicketAPI = making(
  tickets<[{ note: string; status_id: 0; ticket_id: Id; type: 'N' }]>('sendLogsTicketAPI'),
);
export const deleteLogsTicketAPI = changing(tickets<[id: Id]>('deleteLogsTicketAPI'));
