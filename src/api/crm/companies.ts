import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { pagesOf } from '../client/pages';
import { having, statusCode } from '../client/rules';
import { crm } from '../client/services';
import { customerPage, lastCustomerPage, type CustomerFilter, type Page, type Paging } from './leads';

/** A customer with a code of its own. */
export type AccountRecord = {
  id: Id;
  name?: string;
  /** A status of `STATUS_COMPANY`. */
  deleted?: number;
  /** Priority: 1 is low, 3 is high. */
  lead_type?: number | null;
  /** The lead that it came from. */
  lead_id?: Id;
  account_code?: string;
  tax_code?: string;
  phone_alternate?: string;
  phone_office?: string;
  phone_fax?: string;
  email_address?: string;
  website?: string;
  opportunity_amount?: Amount | null;
  lead_source_name?: string;
  /** The employee in charge. */
  emp_code?: string;
  name_emp?: string;
  created_by?: string;
  created_at?: string;
  updated_at?: string;
  /** Where goods go, and bills. */
  s_full_address?: string;
  b_full_address?: string;
  /** Paths of the contract and, as JSON text, of earlier ones by title. */
  request_form_url?: string;
  list_old_url?: string | null;
};

export type CompanyFilter = CustomerFilter & { tax_code?: string; account_code?: string };

export const getAccountsByApp = crm<[query: CompanyFilter & Page], { data?: { accounts?: AccountRecord[] } & Paging }>(
  'GET v1/accounts',
);

export const companyPages = pagesOf(getAccountsByApp, customerPage, ({ data }) => ({
  items: data?.accounts,
  lastPage: lastCustomerPage(data),
}));

export const getAccountsById = crm<[id: Id], { data: { account?: AccountRecord } }>(
  'GET v1/accounts/:id',
  having(statusCode(), 'data', { account: { id: 1, name: 'Công ty An Phú', deleted: 0 } }),
);

/** The revenue of an account, entry by entry. */
export type AccountRevenue = { account_revenue?: { revenue_total?: Amount }[] | null };

/** 1 asks for customers with revenue, 2 for those without, 3 for new ones. */
export type RevenueGroup = 1 | 2 | 3;

/** The customers of one member of the sales staff in a month. */
export const getListAccountByRevenue = crm<
  [
    query: {
      assignedUserId?: Id;
      fromDate?: string;
      toDate?: string;
      type?: RevenueGroup;
      account_name?: string;
      tax_code?: string;
      account_code?: string;
      opportunity_amount_from?: string;
      opportunity_amount_to?: string;
    } & Page,
  ],
  { data?: { accounts?: (AccountRecord & AccountRevenue)[] } & Paging }
>('GET v1/accounts/list-account-revenue-by-app');

export const accountPagesByRevenue = pagesOf(getListAccountByRevenue, customerPage, ({ data }) => ({
  items: data?.accounts,
  lastPage: data?.paging?.lastPage,
}));
