/*
 * Declares the calls by which support requests are listed, prepared and created, all through
 * `openTickets`. A form takes its request type and kind from one lookup and its employee from
 * another, and their ids and codes go into the body of the call that creates the request. Only
 * that call is wrapped in `making`, since it adds a record while the others just read.
 */
import { making, type Id } from '../client/engine';
import { saying, success, withRows } from '../client/rules';
import { openTickets } from '../client/services';

/** A request that an employee has made to the support. */
export type SupportRequestRow = {
  id: Id;
  title?: string;
  /** "L", "M" or "H". */
  priority?: string;
  request_type_name?: string;
  status_id?: number;
  due_date_at?: string;
  assignee_code?: string;
  assignee_name?: string;
};

export type SupportRequestFilter = {
  user_code: string;
  from_date: string;
  to_date: string;
  status_id?: number | null;
  priority?: string | null;
  requestId?: Id;
  requestType?: string;
  request_type_id?: Id;
  request_type_child?: string;
};

/**
 * The rule asks for success but not for rows, so `data` may be missing and callers have to allow
 * for that.
 */
export const getTicketsListCs = openTickets<[SupportRequestFilter], { data?: SupportRequestRow[] }>(
  'getTicketsListCs',
  saying(success),
);

/** What may be asked for. The kinds in `details` name who deals with it, and who looks after it: "100200-Lan". */
export type SupportRequestType = Named & { details?: SupportRequestKind[] };
export type SupportRequestKind = Named & {
  request_code?: string;
  group_id?: Id;
  group_name?: string;
  emp_approval?: string;
};
type Named = { id: Id; name?: string; value?: string };

export const getTicketsRequestType = openTickets<[{ source: 'ORVI' }], { data?: SupportRequestType[] }>(
  'getTicketsRequestType',
  saying(success),
);

export type TicketErpUser = { id: Id; user_erp_code: string; name: string };

/** Looks for employees by name or code. */
export const getTicketsUserERP = openTickets<
  [{ q: string; status: 'A' }],
  { data: [TicketErpUser, ...TicketErpUser[]] }
>('getTicketsUserERP', {
  ...withRows(success, 'data', { id: 1, user_erp_code: '100200', name: 'Lê Thị Lan' }),
  // `success` accepting a reply that was still refused means that only the rows were lacking: a
  // successful reply with `data: []` gets the text for no employee found, while a failed one keeps
  // the message that `success` gives.
  refusal: (reply) => (success.accepts(reply) ? 'Không tìm thấy nhân viên' : success.refusal(reply)),
});

export const createTicketCs = making(
  openTickets<
    [
      {
        title: string;
        assignee_code?: string;
        assigner_code: string;
        reporter_code: string;
        group_id: Id;
        due_date_at: string;
        priority: string;
        description: string;
        utm_source: 'APP_ORVI';
        request_type_id: Id;
        request_type_code?: string;
        list_img: { uid: number; name: string; url: string }[];
        not_send_mail: false;
      },
    ],
    { message?: string }
  >('createTicketCs'),
);
