/*
 * Takes a lead through an edit. The user's changes are kept apart from the record and laid over it
 * by formOf, so the same changes can be laid over a lead that was loaded anew. faultOf gives the
 * first reason not to save, and bodyOf makes the request from the form.
 */
import type { LeadRecord, LeadSource } from '@/api/crm/leads';
import type { InfoRow } from '@/components/rows/InfoRows';
import { CRM_CONSTANTS } from '@/constants/crm';
import { isSameId } from '@/utils/ids';
import { validateEmail, validatephone } from '@/utils/validators';
import { leadStatuses, statusOf } from '../shared/badges';
import { withParentCode } from '../shared/lead';
import { addressText, incomplete } from '../shared/texts';

export type LeadChanges = Partial<LeadRecord> & { parent_code?: string };
export type LeadForm = ReturnType<typeof formOf>;

/** The lead as it came, with what the user has changed, and the names of its priority and its source. */
export function formOf(lead: LeadRecord, changes: LeadChanges, sources: readonly LeadSource[] = []) {
  // The changes come last and win, even with an undefined value, so a field that was cleared does
  // not fall back to the old one.
  const form = { ...withParentCode(lead), ...changes };
  return {
    ...form,
    lead_type_name: CRM_CONSTANTS.typeLead.find(({ value }) => isSameId(value, form.lead_type))?.name ?? '',
    leadSource_name: sources.find(({ value }) => isSameId(value, form.lead_source))?.description,
  };
}

/** What is told of a change that somebody else has made. */
export const leadFacts: InfoRow<LeadRecord>[] = [
  { label: 'Trạng thái', value: (lead) => statusOf(leadStatuses, lead)?.name },
  { label: 'Họ và tên', value: (lead) => lead.last_name },
  { label: 'Số điện thoại', value: (lead) => lead.phone_mobile },
  { label: 'Tên công ty', value: (lead) => lead.account_name },
  { label: 'Địa chỉ khách hàng', value: addressText },
  { label: 'Mô tả', value: (lead) => lead.description },
];

const needed: (keyof LeadForm)[] = [
  'last_name',
  'phone_mobile',
  'account_name',
  'primary_address_city',
  'primary_address_district_id',
  'primary_address_ward_id',
  'primary_address_street',
];

/** Whether a field keeps the lead from being saved. */
export const isWrong = (form: LeadForm, name: keyof LeadForm) =>
  name === 'phone_mobile' ? !validatephone(form.phone_mobile ?? '') : needed.includes(name) && !form[name];

/**
 * Returns the text to show, or undefined when the form can be saved.
 */
export function faultOf(form: LeadForm) {
  // Comes before the check of the format, so an empty phone number is reported as incomplete and
  // not as malformed.
  if (needed.some((name) => !form[name])) return incomplete;
  if (isWrong(form, 'phone_mobile')) return 'Số điện thoại sai định dạng';
  // The address is optional; an empty one passes.
  if (form.email_address && !validateEmail(form.email_address)) return 'Email sai định dạng';
}

/** What the service keeps to itself. */
const unsent = [
  'request_form_data',
  'date_converted',
  'updated_at',
  'updated_user_id',
  'utm_source',
  'assigned_user_id',
  'cargo_value',
  'return_area',
  'customer_expectations',
  'customer_sending_unit',
  'customer_common_errors',
  'customer_favorite_services',
  'customer_expected_revenue',
  'status',
];

/**
 * Works on a copy, which leaves the form whole after sending. What is not listed above goes out as
 * it stands, nulls and untouched fields included.
 */
export function bodyOf(form: LeadForm) {
  const body = { ...form, type: 'crm' as const };
  for (const key of unsent) Reflect.deleteProperty(body, key);
  return body;
}
