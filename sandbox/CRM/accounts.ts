/*
 * Answers the calls for the list of customer accounts and for a single one, reading both from the
 * shared CRM data without changing it.
 */
import { getAccountsByApp, getAccountsById } from '../../src/api/crm/companies';
import type { Answers } from '../frame';
import type { CrmData } from './data';
import { fits, has, is, notFound, ok, paged } from './search';

export function answerAccounts({ answer }: Answers, { accounts }: CrmData) {
  answer(getAccountsByApp, (query) => {
    // An account must pass every test. The `status` asked for is compared with the account's
    // `deleted` field, and `phone` with phone_alternate.
    const found = accounts.filter(
      (account) =>
        fits(account, query) &&
        is(account.deleted, query.status) &&
        has(account.name, query.account_name) &&
        has(account.tax_code, query.tax_code) &&
        has(account.account_code, query.account_code) &&
        has(account.phone_alternate, query.phone),
    );
    const { rows, paging } = paged(found, query);
    return { ...ok, data: { accounts: rows, paging } };
  });

  answer(getAccountsById, (_, id) => {
    const account = accounts.find((one) => is(one.id, id));
    return account ? { ...ok, data: { account } } : notFound;
  });
}
