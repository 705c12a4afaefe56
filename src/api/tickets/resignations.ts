import type { TICKET_KIND } from '@/constants/tickets';
import { changing, making, type Id } from '../client/engine';
import { having, saying, success } from '../client/rules';
import { openTickets } from '../client/services';
import type { ApprovalLevel, Approver, TicketOf } from './tickets';

/** Somebody who wants to leave, as HR knows them. */
export type LeaverRecord = {
  /** Their id at the ticket service. */
  id: Id;
  emp_code: string;
  full_name: string;
  org_code?: string;
  org_name?: string;
  post_office_code?: string;
  post_office_name?: string;
  department_code?: string;
  department_name?: string;
  sub_department_code?: string;
  sub_department_name?: string;
  position_code?: string;
  position_name?: string;
  block_id?: Id;
  block_name?: string;
  contract_type_id?: Id;
  contract_type_name?: string;
  end_date?: string;
  /** Their direct superior. */
  leader_of_direct_code?: string;
  leader_of_direct?: string;
};

export const getQuitTicket = openTickets<[{ user_code: string }], { data: LeaverRecord }>(
  'getQuitTicket',
  having(success, 'data', { id: 1, emp_code: '100200', full_name: 'Phạm Thị Hoa' }),
);

export const reasonOffWorking = openTickets<[], { data?: { id: Id; reason_name: string }[] }>(
  'reasonOffWorking',
  saying(success),
);

/** A stored file, as tickets list it. `name` is its path. */
export type AttachedFile = { uid: number; status: 'done'; url: string; thumbUrl: string; name: string };

export type ResignationRequest = {
  request_user_erp_code: string;
  /** Who files it. */
  user_erp_code: string;
  full_name: string;
  user_quit_id: Id;
  org_id: string | null;
  org_name: string | null;
  pos_id: string | null;
  pos_name: string | null;
  department_code: string | null;
  department_name: string | null;
  sub_department_code: string | null;
  sub_department_name: string | null;
  block_id: Id | null;
  block_name: string | null;
  position_id: string | null;
  position_name: string | null;
  contract_type: Id | null;
  contract_name: string | null;
  end_date?: string;
  reason_type: Id | null;
  reason_name: string | null;
  summary: string;
  description: string;
  /** The last working day. */
  due_date_at: string;
  partner_parent_code: string;
  partner_parent_name: string;
  /** Who approves it, in this order. */
  ticket_approval: (ApprovalLevel & { user_info: Approver })[];
  files: AttachedFile[];
};

export const createTicket = making(openTickets<[ResignationRequest], { message?: string }>('createTicket'));
export const updateTicketByApp = changing(
  openTickets<[id: Id, ResignationRequest], { message?: string }>('updateTicketByApp'),
);
export const cancelTicket = changing(openTickets<[id: Id, { user_erp_code: string }]>('cancelTicket'));

export type OwnResignationRow = {
  id: Id;
  summary?: string;
  ticket_type_desc?: string;
  status_id?: number;
  status_name?: string;
  due_date_at?: string;
  /** The next approver stands first. */
  cur_approved_user_id?: string[] | null;
};

export const getTicketList = openTickets<
  [{ user_erp_code: string; ticket_type_id: typeof TICKET_KIND.resignation }],
  { data?: OwnResignationRow[] }
>('getTicketList', saying(success));

export const getTicketById = openTickets<[{ id: Id }], { data: TicketOf<'resignation'> }>(
  'getTicketById',
  saying(having(success, 'data', { id: 1, ticket_type_id: 9 })),
);
