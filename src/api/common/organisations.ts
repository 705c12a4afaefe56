import type { Id } from '../client/engine';
import { having, quoted, returnCode, saying, success } from '../client/rules';
import { courier, tickets } from '../client/services';

/** A branch or a post office. Its `value` is its code. */
export type Organisation = { name: string; value: string };

export const fetchInfoOrgCode = courier<[], { Data?: Organisation[] }>('fetchInfoOrgCode', saying(returnCode()));

/** The post offices of a branch. */
export const fetchInfoPostCode = courier<[{ OrgValue: string }], { Data?: Organisation[] }>(
  'fetchInfoPostCode',
  saying(returnCode()),
);

/** The organisations whose figures an employee may see. */
export const GetOrgInfoByID = courier<[{ BPartnerValue: string }], { data?: (Organisation & { id: number })[] }>(
  'GetOrgInfoByID',
  success,
);

const listed = quoted(having(success, 'data'));

// The organisations as the ticket service knows them: branches, post offices, departments.
export const fetchListOrgs = tickets<[], { data: Organisation[] }>('fetchListOrgs', listed);
export const fetchListPostOffice = tickets<[{ org_value?: Id }], { data: Organisation[] }>(
  'fetchListPostOffice',
  listed,
);
export const fetchDepartments = tickets<[], { data: Organisation[] }>('fetchDepartments', listed);
