import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { pagesOf } from '../client/pages';
import { having, statusCode } from '../client/rules';
import { crm } from '../client/services';
import type { Organisation } from '../common/organisations';
import type { AccountRevenue } from './companies';
import { customerPage, type Page, type Paging } from './leads';

/** Commissions in per cent of the revenue: for the sales staff and for the customer. */
type CommissionRates = { sale_comission?: Amount; account_comission?: Amount };

export type CrmStaffRecord = {
  id: Id;
  emp_code?: string;
  last_name?: string;
  avatar?: string;
  /** "Active", "Leave_of_Absence" or "Inactive". */
  employee_status?: string;
  role_emp?: string;
  phone_emp?: string;
  email_address?: string;
  org_name?: string;
  /** The manager. */
  parent_code?: string;
  parent_name?: string;
  kpi?: Amount;
  accounts?: (AccountRevenue & CommissionRates)[];
};

export type StaffFilter = {
  isOwner: 1;
  status: 'Active';
  role_code?: string;
  fromDateRevenue: string;
  toDateRevenue: string;
  user_code?: string;
  full_name?: string;
  org_code?: string;
  employee_status?: string;
  /** 1 revenue, 2 new contracts, 3 staff commission, 4 closing rate, 5 customer commission. */
  typeSoft?: number;
  /** 1 rising, 2 falling. */
  ruleSoft?: number;
};

export const getListUserByApp = crm<[query: StaffFilter & Page], { data?: { users?: CrmStaffRecord[] } & Paging }>(
  'GET v1/users/by-app',
);

export const staffPages = pagesOf(getListUserByApp, customerPage, ({ data }) => ({
  items: data?.users,
  lastPage: data?.paging?.lastPage,
}));

export const getUserById = crm<[id: Id], { data: CrmStaffRecord }>(
  'GET v1/users/:id',
  having(statusCode(), 'data', { id: 1, last_name: 'Trần Văn Minh', employee_status: 'Active' }),
);

/** Branch directors, sales managers and sales staff. */
export const countEmployyByRoles = crm<[], { data?: { countGDCN?: number; countTPKD?: number; countNVKD?: number } }>(
  'GET v1/users/count-by-role',
);

/** The branches that the user may see. */
export const getOrgByApp = crm<[], { data?: Organisation[] }>('GET v1/erp/org-info');

/** What the user, or another member of the sales staff, earns in a span of time. */
export const getAccountRevenueByApp = crm<
  [query: { fromDate: string; toDate: string; user_id?: Id }],
  { data?: { sale_comission?: Amount } }
>('GET v1/account_revenue/by-app');

export type AccountRevenueRow = CommissionRates & {
  account_revenue?: { revenue?: Amount; revenue_total?: Amount }[] | null;
  /** 2 is a price scheme with commissions of its own. */
  price_type?: Amount;
  /** When the account got its customer code, and when that was last renewed. */
  account_code_at?: string;
  accout_code_update_at?: string | null;
};

export const getListAccountRevenueAPI = crm<
  [query: { revenueFromDate: string; revenueToDate: string; assignedUserId?: Id }],
  { data?: { accounts?: AccountRevenueRow[] } }
>('GET v1/accounts/account-revenue');

/** The accounts of one member of the sales staff, and how many of them are new. */
export const getListAccountRevenueByAppAPI = crm<
  [query: { assignedUserId: Id; fromDate: string; toDate: string; type: 3 }],
  { data?: { accounts?: AccountRevenue[]; total_new?: number } }
>('GET v1/accounts/account-revenue-by-app');
