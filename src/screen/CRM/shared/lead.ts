import type { LeadRecord } from '@/api/crm/leads';
import { parseObject } from '@/utils/json';

/** What the customer's contract is to hold. `mst` is the tax code. */
type RequestForm = { parent_code?: string; mst?: string; fax?: string; website?: string };

export const requestFormOf = (lead: LeadRecord) => parseObject<RequestForm>(lead.request_form_data) ?? {};

/** A lead with its main customer code. A request form that cannot be read gives none, so that none is stored over it. */
export const withParentCode = (lead: LeadRecord) => ({
  ...lead,
  parent_code: lead.request_form_data ? requestFormOf(lead).parent_code : '',
});

export const awaitsApproval = ({ status, url }: LeadRecord) => status === 'Waiting' && !url;
export const awaitsCode = ({ status, url }: LeadRecord) => status === 'Waiting' && !!url;

export const canBeSaved = (lead: LeadRecord) => !awaitsCode(lead) && lead.status !== 'CustomerReject';
