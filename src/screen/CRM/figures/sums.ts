import dayjs from 'dayjs';

import type { LeadStatusCounts } from '@/api/crm/leads';
import type { AccountRevenueRow } from '@/api/crm/salesStaff';
import { numberOf, numberWithCommasDotTMS, sumOf, type Amount } from '@/utils/numbers';

type Accounts = AccountRevenueRow[] | undefined;

export const wholeText = (amount?: Amount) => numberWithCommasDotTMS(Math.round(numberOf(amount)));

/** The services have two names for the amount of an entry. */
export const revenueOf = (
  { account_revenue }: AccountRevenueRow,
  field: 'revenue' | 'revenue_total' = 'revenue_total',
) => sumOf(account_revenue, (entry) => numberOf(entry[field] ?? entry.revenue ?? entry.revenue_total));

/** What the pages about the staff show: each rate as it is. */
export const plainCommissions = (accounts: Accounts, field?: 'revenue') => ({
  revenue: sumOf(accounts, (account) => revenueOf(account, field)),
  staff: sumOf(accounts, (account) => (numberOf(account.sale_comission) * revenueOf(account, field)) / 100),
  customer: sumOf(accounts, (account) => (numberOf(account.account_comission) * revenueOf(account, field)) / 100),
});

function cappedRate(account: AccountRevenueRow) {
  const rate = numberOf(account.sale_comission);
  const coded = dayjs(account.accout_code_update_at || account.account_code_at);
  const isOld = dayjs().startOf('month').diff(coded.startOf('month'), 'month') > 12;
  if (numberOf(account.price_type) === 2) return isOld ? 1 : Math.min(rate, 2);
  return isOld ? Math.min(rate, 2) : rate;
}

/** What the home shows: the staff's rate is capped by price scheme and age, and the customer gets nine tenths. */
export const cappedCommissions = (accounts: Accounts) => ({
  staff: sumOf(accounts, (account) => (cappedRate(account) * revenueOf(account)) / 100),
  customer: sumOf(accounts, (account) => ((numberOf(account.account_comission) * revenueOf(account)) / 100) * 0.9),
});

const rateText = (part = 0, whole = 0) => (part && whole ? `${((part / whole) * 100).toFixed(2)}%` : '0%');

export const homeClosingRate = ({
  count_KHTN = 0,
  count_converted = 0,
  count_reject = 0,
  ...counts
}: LeadStatusCounts) =>
  rateText(counts.count_total ? counts.count_converted_dsb : 0, count_KHTN + count_converted + count_reject);

export const staffClosingRate = (counts: LeadStatusCounts) => rateText(counts.count_converted, counts.count_total);
