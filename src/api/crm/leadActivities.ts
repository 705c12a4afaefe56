import { changing, making, type Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { crm } from '../client/services';

type OfLead = { type: 'Leads'; parentId: Id };

/** A call with a lead. */
export type LeadCallRecord = {
  id: Id;
  name: string;
  description: string;
  date_start?: string;
  is_important?: 0 | 1;
  is_completed?: 0 | 1;
  /** The CRM user in charge of it. */
  assigned_user_id?: Id;
  parent_type?: string;
};
export type LeadMeetingRecord = LeadCallRecord & { location?: string };

/** What is stored of a call or a meeting. Its time is written YYYY-MM-DD HH:mm:ss. */
type Stored<Activity extends LeadCallRecord> = Omit<Activity, 'id'> & { parent_id: Id };

export const getCallLeadsByApp = crm<[query: OfLead], { data?: { calls?: LeadCallRecord[] } }>('GET v1/calls');
export const createCallLeadById = making(crm<[body: Stored<LeadCallRecord>]>('POST v1/calls/'));
export const updateCallLeadById = changing(crm<[body: Stored<LeadCallRecord>, id: Id]>('PUT v1/calls/:id'));

type Span<From extends string, To extends string> = Record<From | To, string> & { assignedUserId?: Id };

/** The meetings with a lead, or those of one member of the sales staff in a span of time. */
export const getMeetLeadsByApp = crm<
  [query: OfLead | Span<'fromDate', 'toDate'> | Span<'fromDateStart', 'toDateStart'>],
  { data?: { mettings?: LeadMeetingRecord[] } }
>('GET v1/meetings');
export const createMeetLeadById = making(crm<[body: Stored<LeadMeetingRecord>]>('POST v1/meetings'));
export const updateMeetLeadById = changing(crm<[body: Stored<LeadMeetingRecord>, id: Id]>('PUT v1/meetings/:id'));

/** An e-mail to a lead. Its `description` is HTML. */
export type LeadEmailRecord = {
  title_email?: string;
  description?: string;
  date_sent?: string;
  is_important?: number | boolean;
  /** Only the number 1 counts. */
  is_completed?: number | string;
  from_addr?: string;
  to_addrs?: string;
  /** A list, or its JSON text. */
  files?: EmailAttachment[] | string | null;
};

/** Its `type` is "image" or "file". */
export type EmailAttachment = { type?: string; image_url?: string; fileName?: string };

export const getEmailLeadsByApp = crm<[query: OfLead], { data?: { emails?: LeadEmailRecord[] } }>('GET v1/emails');

export const createEmailLeadById = making(
  crm<
    [
      form: {
        name: string;
        from_addr: string;
        to_addrs: string;
        description: string;
        parent_type: 'Leads';
        parent_id: Id;
        files: FilePart[];
      },
    ]
  >('POST v1/emails', undefined, { asForm: true }),
);

export type LeadNoteRecord = { note: string; created_at?: string; created_by?: string };

export const getLeadsNoteByApp = crm<[query: { lead_id: Id }], { data?: { leadNotes?: LeadNoteRecord[] } }>(
  'GET v1/leads-note',
);
export const createLeadNoteById = making(crm<[body: { note: string; lead_id: Id }]>('POST v1/leads-note'));

/** What somebody asked for a lead, and who decided on it. */
export type LeadHistoryRecord = {
  action?: string;
  description?: string;
  /** The reason of a refusal. */
  note?: string;
  /** -1 is the accounting department. */
  created_user_id?: number;
  emp_create_code?: string;
  name_create_emp?: string;
  phone_create_emp?: string;
  role_create_emp?: string;
  created_at?: string;
  emp_code?: string;
  name_emp?: string;
  phone_emp?: string;
  role_emp?: string;
  updated_at?: string;
};

type History = { message?: string; data?: { leadHistories?: LeadHistoryRecord[] } };

export const getHistoryLeadsByApp = crm<[query: { lead_id: Id }], History>('GET v1/leads-history');
/** Its refusals alone. */
export const LeadsHistoryById = crm<[query: { status: 'Reject'; lead_id: Id }], History>('GET v1/leads-history');
