/*
 * Answers the requests about sales staff, their customers and the revenue these bring. The base is
 * accountsOf, which takes the accounts visible to the asker, narrows them to one user and adds the
 * revenue within a span and whether the account is new in it. Totals, rankings and lists are all
 * built on its result. Because visibility depends on the asker, the same request can give
 * different figures to different people.
 */
import { getListAccountByRevenue } from '../../src/api/crm/companies';
import { getCountByStatus } from '../../src/api/crm/leads';
import {
  countEmployyByRoles,
  getAccountRevenueByApp,
  getListAccountRevenueAPI,
  getListAccountRevenueByAppAPI,
  getListUserByApp,
  getOrgByApp,
  getUserById,
} from '../../src/api/crm/salesStaff';
import { branches, branchOf, people, personOf, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { pageOf } from '../paging';
import type { CrmData } from './data';
import { countsOf } from './leads';
import { fits, has, is, isVisible, isWithin, ok, paged } from './search';

/**
 * Turns a person of the cast into a staff record. The status comes from the id: those divisible by
 * 4 are on leave. A person may have no manager, and the parent fields are then undefined.
 */
function recordOf(person: Person) {
  const manager = personOf(person.manager);
  return {
    id: person.id,
    emp_code: person.code,
    last_name: person.name,
    employee_status: person.id % 4 ? 'Active' : 'Leave_of_Absence',
    role_emp: person.title,
    phone_emp: person.phone,
    email_address: person.email,
    avatar: person.avatar,
    org_name: branchOf(person.branch).name,
    parent_code: manager?.code,
    parent_name: manager?.name,
    kpi: 120_000_000,
  };
}

export function answerStaff({ answer }: Answers, { salesStaff, leads, accounts }: CrmData) {
  const directors = [people.contractApprover, people.director];
  // The keys are the role codes that queries send. The sales manager is also in salesStaff and is
  // taken out of Sales, or everybody would list them twice.
  const roles = {
    GDCN: directors,
    'TPKD/Trưởng khu vực': [people.salesManager],
    Sales: salesStaff.filter((one) => one !== people.salesManager),
  };
  // The order matters, as getUserById falls back on positions: directors first, then the manager,
  // then the sales staff.
  const everybody = Object.values(roles).flat();

  /** The accounts of one user, or all that the asker sees, with their revenue in a span of time. */
  const accountsOf = (user: unknown, from?: string, to?: string) =>
    accounts
      .filter((account) => isVisible(account) && is(account.assigned_user_id, user))
      .map((account) => ({
        ...account,
        account_revenue: account.revenues.filter(({ month }) => isWithin(`${month}-01`, from, to)),
        isNew: isWithin(account.created_at, from, to),
      }));
  type Accounts = ReturnType<typeof accountsOf>;
  // Adds up one month for each account, the latest in the span, since revenues run from new to
  // old; an account without revenue adds 0. A revenue of 24,650,000 at 3 per cent adds 739,500.
  const total = (some: Accounts, percent: (account: Accounts[number]) => number) =>
    some.reduce((sum, account) => sum + ((account.account_revenue[0]?.revenue ?? 0) * percent(account)) / 100, 0);

  answer(getOrgByApp, () => ({ ...ok, data: branches.map(({ name, code }) => ({ name, value: code })) }));
  answer(countEmployyByRoles, () => ({
    ...ok,
    data: { countGDCN: directors.length, countTPKD: 1, countNVKD: roles.Sales.length },
  }));

  answer(getUserById, (_, id) => {
    // The sample rows of the staff by position lead to the users 1 to 4.
    const person = everybody.find((one) => is(one.id, id)) ?? everybody[Number(id) - 1];
    return person ? { ...ok, data: recordOf(person) } : { statusCode: 404, message: 'Không tìm thấy nhân viên' };
  });

  answer(getListUserByApp, (query) => {
    // typeSoft picks the figure to sort by, from 1 to 5: revenue, new accounts, sales commission,
    // number of accounts, customer commission. For any other value all rank 0, and the order stays
    // as it was. 100 per cent makes total return the revenue itself.
    const rank = (some: Accounts) =>
      [
        total(some, () => 100),
        some.filter(({ isNew }) => isNew).length,
        total(some, (one) => one.sale_comission),
        some.length,
        total(some, (one) => one.account_comission),
      ][Number(query.typeSoft) - 1] ?? 0;
    // An unknown or missing role gives everybody. The status is filtered after recordOf because it
    // doesn't exist on a person. A ruleSoft of 1 sorts upwards, anything else downwards.
    const users = (roles[query.role_code as keyof typeof roles] ?? everybody)
      .filter(
        (one) => has(one.code, query.user_code) && has(one.name, query.full_name) && is(one.branch, query.org_code),
      )
      .map((one) => ({ ...recordOf(one), accounts: accountsOf(one.id, query.fromDateRevenue, query.toDateRevenue) }))
      .filter((one) => is(one.employee_status, query.employee_status))
      .sort((one, other) => (rank(one.accounts) - rank(other.accounts)) * (Number(query.ruleSoft) === 1 ? 1 : -1));
    const { rows, pages } = pageOf(users, query.page, query.limit);
    return { ...ok, data: { users: rows, paging: { lastPage: pages } } };
  });

  // Two kinds of query arrive here. One with a type has its dates read as the span of the last
  // change and its other fields ignored; one without is used as a full lead filter.
  answer(getCountByStatus, (query) => ({
    ...ok,
    data: countsOf(
      leads.filter((lead) =>
        fits(lead, 'type' in query ? { updateFromDate: query.fromDate, updateToDate: query.toDate } : query),
      ),
    ),
  }));

  // Without a user the asker's own commission is given.
  answer(getAccountRevenueByApp, ({ user_id = asker().id, fromDate, toDate }) => ({
    ...ok,
    data: { sale_comission: total(accountsOf(user_id, fromDate, toDate), (one) => one.sale_comission) },
  }));
  answer(getListAccountRevenueAPI, (query) => ({
    ...ok,
    data: { accounts: accountsOf(query.assignedUserId, query.revenueFromDate, query.revenueToDate) },
  }));

  answer(getListAccountRevenueByAppAPI, ({ assignedUserId, fromDate, toDate }) => {
    const theirs = accountsOf(assignedUserId, fromDate, toDate);
    return { ...ok, data: { accounts: theirs, total_new: theirs.filter(({ isNew }) => isNew).length } };
  });

  // Type 1 keeps accounts with revenue in the span, 2 those without, 3 the new ones; other values
  // keep all. The fallback has to be ?? since || would turn a plain false into true.
  answer(getListAccountByRevenue, (query) => {
    const found = accountsOf(query.assignedUserId, query.fromDate, query.toDate)
      .filter(
        ({ account_revenue: { length }, isNew }) => [length > 0, length === 0, isNew][Number(query.type) - 1] ?? true,
      )
      .filter(
        (one) =>
          fits(one, query) &&
          has(one.name, query.account_name) &&
          has(one.tax_code, query.tax_code) &&
          has(one.account_code, query.account_code),
      );
    const { rows, paging } = paged(found, query);
    return { ...ok, data: { accounts: rows, paging } };
  });
}
