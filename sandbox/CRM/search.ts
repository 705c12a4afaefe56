/*
 * Holds the matching rules that the CRM answers share: comparing texts, values and dates, deciding
 * which customers the asker may see, and cutting a sorted list into pages. A criterion left out of
 * a query lets all records through, so callers can chain the checks without testing for each one.
 */
import type { CustomerFilter, Page } from '../../src/api/crm/leads';
import { searchable } from '../../src/utils/texts';
import { asker } from '../frame';
import { pageOf } from '../paging';
import type { Account, Lead } from './data';

export const ok = { statusCode: 200 };
export const notFound = { statusCode: 404, message: 'Không tìm thấy khách hàng' };

// What a query does not name, everything fits.
export const has = (text?: string, wanted?: string) => searchable(text).includes(searchable(wanted));
/**
 * Compares as text, so the id "501" from a path finds the number 501. A wanted 0 or empty text
 * counts as not named and matches everything.
 */
export const is = (value: unknown, wanted: unknown) => !wanted || String(value) === String(wanted);
/**
 * Only the date part is compared, as text, and both ends are included: 23:10 on the last day is
 * still within.
 */
export const isWithin = (time = '', from?: string, to?: string) =>
  (!from || time.slice(0, 10) >= from.slice(0, 10)) && (!to || time.slice(0, 10) <= to.slice(0, 10));

/** Sales staff see their own customers, those above them all. */
export const isVisible = (customer: Lead | Account) =>
  asker().crmRole?.code !== 'Sales' || customer.assigned_user_id === asker().id;

/** What leads and accounts are both searched by. */
export function fits(customer: Lead | Account, query: CustomerFilter) {
  // A missing amount counts as 0. An empty upper limit must become Infinity, since Number('') is 0
  // and would shut out nearly everyone.
  const amount = Number(customer.opportunity_amount ?? 0);
  return (
    isVisible(customer) &&
    is(customer.assigned_user_id, query.assignedUserId) &&
    is(customer.lead_type, query.lead_type) &&
    isWithin(customer.created_at, query.createFromDate, query.createToDate) &&
    isWithin(customer.updated_at, query.updateFromDate, query.updateToDate) &&
    amount >= Number(query.opportunity_amount_from || 0) &&
    amount <= Number(query.opportunity_amount_to || Infinity)
  );
}

/** One page, of those that changed last first. */
export function paged<Row extends { updated_at?: string }>(found: Row[], { page, limit }: Page) {
  // Sorts a copy, because sort works in place and would reorder the caller's array. The time
  // stamps have a fixed width, so text order is time order; rows without one come last.
  const sorted = [...found].sort((one, other) => (other.updated_at ?? '').localeCompare(one.updated_at ?? ''));
  const { rows, pages } = pageOf(sorted, page, limit);
  return { rows, paging: { lastPage: pages } };
}
