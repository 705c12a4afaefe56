/*
 * Defines the five customer lists as data for one generic screen. `first` turns the params of the
 * route into the filter a visit begins with, `query` turns that filter and the user's choices into
 * a request, and the remaining members describe the fields and the cards. Leads, referrals and
 * both kinds of contract come from the same pages and differ by their query; companies have pages
 * of their own. Names for display may stay in a query, since sentOf takes them out before sending.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';

import { companyPages, type AccountRecord, type CompanyFilter } from '@/api/crm/companies';
import { leadPages, type LeadFilter, type LeadRecord } from '@/api/crm/leads';
import type { LoadPage } from '@/components/data/usePagedList';
import type { InfoRow } from '@/components/rows/InfoRows';
import { CRM_CONSTANTS } from '@/constants/crm';
import {
  CompanyBadge,
  contractStatuses,
  LeadBadge,
  LeadBadges,
  leadStatuses,
  referralStatuses,
} from '../shared/badges';
import { asPhone, estimatedRevenue } from '../shared/Facts';
import { leadFacts as facts } from '../shared/leadFacts';
import { dateText, employeeText, yearFirstTimeText } from '../shared/texts';
import { changedWithinAMonth, type Choices, type ListParams } from './filter';
import type { FieldName } from './useFilterFields';

export type List<Row, Query> = {
  title: string;
  pages: LoadPage<Query, Row, number>;
  /** The filter that each visit begins with. */
  first: (params: ListParams) => Choices;
  /**
   * Gets the first filter with the user's changes laid over it. What is spread last wins, so the
   * order inside each query decides whether a choice can override a fixed value.
   */
  query: (choices: Choices, params: ListParams) => Query;
  fields: FieldName[];
  name: (row: Row) => string | undefined;
  rows: InfoRow<Row>[];
  badges: (row: Row) => ReactNode;
  opens: `${'PotentialCustomers' | 'ReferredCustomers' | 'ContractPendings' | 'ContractRefuseds' | 'Companys'}Details`;
};

type LeadList = List<LeadRecord, LeadFilter>;

const openStatuses = CRM_CONSTANTS.leadStatusList.map(({ value }) => value);

const ofLeads = { pages: leadPages, name: (lead: LeadRecord) => lead.last_name };
const who: FieldName[] = ['company', 'name', 'phone', 'province', 'district'];
/**
 * Replaces the value of the shared fact with the plain account name, and shows a dash if there is
 * none.
 */
const company: InfoRow<LeadRecord> = { ...facts.company, value: (lead) => lead.account_name, missing: '-' };
const leadRows = [company, facts.phone, facts.province, facts.district, facts.source, facts.revenue];

export const leads: LeadList = {
  ...ofLeads,
  title: 'KH tiềm năng',
  // Spreading false adds nothing, so isNotTime leaves the dates out. isControl has no effect on
  // this list; the pending contracts look at that one instead.
  first: ({ status, status_name, isNotTime }) => ({ status, status_name, ...(!isNotTime && changedWithinAMonth()) }),
  // Without a status the list asks for all the open ones. isShowWaiting is 1 only for the single
  // status 'Waiting': the default array contains it too, yet gives 0.
  query: ({ status = openStatuses, ...choices }, { assignedUserId, id, name_emp }) => ({
    type: 2,
    assignedUserId,
    id,
    name_emp,
    ...choices,
    status,
    isShowWaiting: status === 'Waiting' ? 1 : 0,
  }),
  fields: [...who, 'source', 'created', 'changed', 'leadStatus', 'priority', 'revenue'],
  rows: leadRows,
  badges: (lead) => <LeadBadges lead={lead} statuses={leadStatuses} />,
  opens: 'PotentialCustomersDetails',
};

export const referrals: LeadList = {
  ...ofLeads,
  title: 'KH được giới thiệu',
  first: () => ({}),
  // Status and source come after the choices, so nothing chosen can widen this list beyond
  // referrals.
  query: (choices) => ({ ...choices, status: ['New', 'Draf'], utm_source: 'APP_ORVI' }),
  fields: [...who, 'created', 'changed', 'priority', 'revenue'],
  rows: [company, facts.phone, facts.address, { ...facts.referrer, label: 'NV giới thiệu:' }, facts.revenue],
  badges: (lead) => <LeadBadge lead={lead} statuses={referralStatuses} />,
  opens: 'ReferredCustomersDetails',
};

const ofContracts = {
  ...ofLeads,
  badges: (lead: LeadRecord) => <LeadBadges lead={lead} statuses={contractStatuses} />,
};
/**
 * Spread after the choices in both contract lists, which keeps these three values fixed.
 */
const contractQuery = { isNotAll: true, order_by: 'updated_at', type: 2 } as const;

export const pendingContracts: LeadList = {
  ...ofContracts,
  title: 'Hợp đồng chờ duyệt',
  // The default holds only until the user clears the status. That leaves undefined over it, and
  // the query falls back to its own default.
  first: ({ status = 'IsSync, Waiting', status_name, isControl }) => ({
    status,
    status_name,
    ...(!isControl && changedWithinAMonth()),
  }),
  // A status that was cleared goes out with a blank before its comma.
  query: ({ status = 'IsSync , Waiting', ...choices }, { isAccountId = false }) => ({
    ...choices,
    ...contractQuery,
    status,
    isAccountId,
  }),
  fields: [...who, 'source', 'created', 'changed', 'contractStatus', 'priority', 'revenue'],
  rows: [...leadRows, facts.approver],
  opens: 'ContractPendingsDetails',
};

export const refusedContracts: LeadList = {
  ...ofContracts,
  title: 'Hợp đồng bị từ chối',
  // No period to begin with, so refused contracts of any age are asked for.
  first: () => ({}),
  // The status is fixed here, and the filter offers no field for it.
  query: (choices) => ({ ...choices, ...contractQuery, status: 'Reject' }),
  fields: [...who, 'source', 'refused', 'priority', 'revenue'],
  rows: [...leadRows, facts.refuser, { ...facts.refused, value: (lead) => yearFirstTimeText(lead.updated_at) }],
  opens: 'ContractRefusedsDetails',
};

/** A contract runs for twelve months. */
export const contractEndText = ({ created_at }: AccountRecord) =>
  dateText(created_at && dayjs(created_at).add(12, 'month').format());

export const companies: List<AccountRecord, CompanyFilter> = {
  title: 'Công ty đang phụ trách',
  pages: companyPages,
  first: () => ({}),
  // isNotTime is taken out because the other params go to the service as they are. Opened with
  // assignedUserId 7 and isNotTime, and with status '0' chosen, the request holds just the 7 and
  // the '0'. A choice wins over a param of the same name.
  query: (choices, { isNotTime: _, ...params }) => ({ ...params, ...choices }),
  fields: ['company', 'taxCode', 'code', 'contactPhone', 'created', 'changed', 'companyStatus', 'priority', 'revenue'],
  name: (account) => account.name,
  rows: [
    { label: 'Mã khách hàng:', value: (account) => account.account_code, missing: '-' },
    { label: 'Mã số thuế:', value: (account) => account.tax_code },
    { label: 'SĐT liên hệ:', value: (account) => account.phone_alternate, ...asPhone },
    { label: 'Kết thúc HĐ:', value: contractEndText },
    estimatedRevenue,
    { label: 'NV phụ trách:', value: (account) => employeeText(account.emp_code, account.name_emp) },
  ],
  badges: (account) => <CompanyBadge account={account} />,
  opens: 'CompanysDetails',
};
