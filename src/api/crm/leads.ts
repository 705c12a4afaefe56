import type { Amount } from '@/utils/numbers';
import { changing, type Id } from '../client/engine';
import { pagesOf } from '../client/pages';
import { having, statusCode } from '../client/rules';
import { crm } from '../client/services';

/** What the customer chose in a question: the texts of the options, by their ids. */
type Choices = Record<string, string> | null;

/** Somebody who may become a customer. */
export type LeadRecord = {
  id: Id;
  status?: string;
  /** With it, a lead that waits has been approved and gets its customer code next. */
  url?: string | null;
  /** Priority: 1 is low, 3 is high. */
  lead_type?: number | null;
  lead_source?: Id | null;
  lead_source_name?: string;
  /** The company that the lead belongs to already. */
  account_id?: Id | null;
  /** 1: the code of that company is to be restored. */
  deleted?: number;

  last_name?: string;
  phone_mobile?: string;
  account_name?: string;
  email_address?: string;
  tax_code?: string;
  description?: string;
  opportunity_amount?: Amount | null;

  primary_address_street?: string;
  primary_address_ward_id?: Id;
  primary_address_ward_name?: string;
  primary_address_district_id?: Id;
  primary_address_district_name?: string;
  primary_address_city?: Id;
  primary_address_city_name?: string;
  /** The province, as the districts are asked for. */
  primary_address_city_value?: Id;

  /** The employee who looks after the lead. */
  emp_code?: string;
  name_emp?: string;
  /** Who decided on its last request. -1 is the accounting department. */
  request_user?: string;
  request_user_id?: number;
  /** The employee who referred it, and by which programme. */
  utm_source_user?: string;
  utm_source_username?: string;
  utm_source?: string;
  created_at?: string;
  updated_at?: string;

  /** JSON text: what the customer's contract is to hold. */
  request_form_data?: string | null;
  /** Paths of the contract and, as JSON text, of earlier ones by title. */
  tmp_url?: string;
  list_old_url?: string | null;

  cargo_value?: Choices;
  return_area?: Choices;
  customer_expectations?: Choices;
  customer_sending_unit?: Choices;
  customer_common_errors?: Choices;
  customer_favorite_services?: Choices;
  customer_expected_revenue?: Choices;
};

/** What lists of leads and of companies are searched by. Days are written YYYY-MM-DD. */
export type CustomerFilter = {
  status?: string | string[];
  account_name?: string;
  phone?: string;
  lead_type?: number;
  createFromDate?: string;
  createToDate?: string;
  updateFromDate?: string;
  updateToDate?: string;
  opportunity_amount_from?: string;
  opportunity_amount_to?: string;
  /** Only those of one member of the sales staff. */
  assignedUserId?: Id;
};

export type LeadFilter = CustomerFilter & {
  type?: 2;
  id?: Id;
  last_name?: string;
  name_emp?: string;
  primary_address_city?: Id;
  primary_address_district_id?: Id;
  leadSource?: Id;
  utm_source?: string;
  isShowWaiting?: 0 | 1;
  isNotAll?: true;
  isAccountId?: boolean;
  order_by?: 'updated_at';
};

export type Page = { page: number; limit: 10 };
export type Paging = { paging?: { lastPage?: number } };

export const getLeadsByApp = crm<[query: LeadFilter & Page], { data?: { leads?: LeadRecord[] } & Paging }>(
  'GET v1/leads',
);

export const customerPage = (page: number): Page => ({ page, limit: 10 });
/** Nobody scrolls through more than a hundred customers: the filter finds the others. */
export const lastCustomerPage = (data?: Paging) => Math.min(10, data?.paging?.lastPage ?? 1);

export const leadPages = pagesOf(getLeadsByApp, customerPage, ({ data }) => ({
  items: data?.leads,
  lastPage: lastCustomerPage(data),
}));

export const getLeadById = crm<[id: Id], { data: { lead?: LeadRecord } }>(
  'GET v1/leads/:id',
  having(statusCode(), 'data', { lead: { id: 1, status: 'New', last_name: 'Nguyễn Thị Lan' } }),
);

/** What the edit form sends besides the lead's own fields. */
type EditedLead = { type: 'crm'; parent_code: string; lead_type_name: string; leadSource_name?: string };

export const updateLeadById = changing(crm<[body: Partial<LeadRecord & EditedLead>, id: Id]>('PUT v1/leads/:id'));

/** 1 approves or asks for approval, 2 refuses, 3 asks again, 4 notes that the customer has refused. */
export const actionLeadById = changing(
  crm<
    [{ listLeadId: string[] } & ({ type: 1; isRequestConfirm: 0 | 1 } | { type: 2 | 4; reason: string } | { type: 3 })]
  >('PUT v1/leads/action-list'),
);

/** How many leads there are, by status. */
export type LeadStatusCounts = {
  count_total?: number;
  count_KHTN?: number;
  count_new?: number;
  count_in_Process?: number;
  count_waiting?: number;
  count_waiting_all?: number;
  count_IsSync?: number;
  count_reject?: number;
  count_converted?: number;
  count_converted_dsb?: number;
};

export const getCountByStatus = crm<
  [query: { fromDate: string; toDate: string; type: 2 } | { assignedUserId: Id }],
  { data?: LeadStatusCounts }
>('GET v1/leads/count-by-status');

/** A picture of the company's address (its `object_type` says ADDRESS_CLIENT) or of the contract (CONTRACT_CLIENT). */
export type LeadImageRecord = { object_type?: string; path: string };

export const getImageByLeadId = crm<[query: { object_id: Id }], { data?: LeadImageRecord[] }>('GET v1/leads/imgs');

export type LeadSource = { value: Id; description: string };

export const getLeadSourceByCRM = crm<[], { data?: { leadsource?: LeadSource[] } }>('GET v1/leadsource');
