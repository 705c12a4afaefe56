/*
 * Pins down the rules that decide about tickets: the state of an approval step, the total of a
 * clearance, who may edit approvers, and what is sent and noted for an account request. The
 * functions are called directly with small hand-made records, without rendering or a service. Most
 * cases are tables in which a row holds the inputs followed by the expected result.
 */
import type { TicketOf, TicketRecord } from '@/api/tickets/tickets';
import { clearanceTotal } from '../shared/clearance';
import { accountOf, noteOf } from './bodies/accounts';
import { optionsFor } from './options';
import { stateOf } from './steps';

// The first state other than 1 wins, so 1, 2, 0 gives 2 and not 0. A null counts as waiting, which
// is 0.
test.each([
  [[1, 1], 1],
  [[1, 2, 0], 2],
  [[0, 2], 0],
  [[1, null], 0],
])('a step whose approvers stand at %j is at %i', (states, state) => {
  expect(stateOf({ approval_level: '', child: states.map((isApproved) => ({ isApproved })) })).toBe(state);
});

test('the total of a clearance counts approved amounts, typed ones too, by who owes them', () => {
  const values = {
    pm_value: '7',
    accountant_cod: { isApproved: true, value: 2_000_000, user_erp_code: '100200' },
    hr_truy_linh: { isApproved: true, value: '500000', debtType: -1 },
    accountant_debt: { value: 300_000 },
    cs: null,
  };
  // 2,000,000 minus 500,000: a `debtType` of -1 subtracts, and the amount typed as text is
  // converted. The 300,000 lacks approval, and neither `pm_value` nor the null entry adds
  // anything.
  expect(clearanceTotal(values)).toBe(1_500_000);
});

// The user's id is 1 throughout, so a requester of 1 means the user's own ticket and 9 somebody
// else's. The row with position 13 is offered from list 3, where neither the C-suite rule nor the
// requester's rule can apply. It therefore covers the rule that ignores the list.
test.each([
  // kind, status, position, list, requester
  [1, 2, 2, 2, 9, true],
  [1, 2, 2, 1, 9, false],
  [1, 2, 3, 2, 9, false],
  [9, 6, 13, 3, 9, true],
  [7, 3, 3, 1, 1, true],
  [7, 5, 3, 1, 1, false],
  [7, 2, 3, 1, 9, false],
  [10, 3, 3, 1, 1, false],
  [10, 2, 3, 1, 1, true],
])('kind %i in status %i, position %i, list %i, asked by %i: approvers can be edited: %s', (...row) => {
  const [ticket_type_id, status_id, position_id, monitorType, request_user_id, isOffered] = row;
  const ticket = { id: 1, ticket_type_id, status_id, request_user_id } as TicketRecord;
  const options = optionsFor({ ticket, user: { id: 1, position_id }, monitorType });
  expect(options.some(({ does }) => does === 'editApprovers')).toBe(isOffered);
});

const line = { id: 1, user_erp_code: 'NV1', applicationName: 'A', roleName: 'R', groupName: 'G' };

// `toBe` compares the whole text, so the doubled, leading and trailing spaces are part of what is
// expected.
test.each([
  [{ applicationId: 1 }, '', '  phê duyệt cấp tài khoản ứng dụng: A, vị trí: , vai trò: R '],
  [
    { applicationId: '1', wareHouseName: 'K' },
    'x',
    '  từ chối cấp tài khoản ứng dụng: A, vị trí: , vai trò: R, kho: K, với lý do: x',
  ],
  [
    { applicationId: 3, isAdminCRM: '1', roleCRMName: 'C' },
    '',
    ' phê duyệt cấp tài khoản ứng dụng: A, loại tài khoản: Admin, vai trò: C, nhóm kinh doanh: ',
  ],
  [{ applicationId: 5 }, 'x', ' từ chối cấp tài khoản ứng dụng: A, nhóm: G, với lý do: x '],
])('the note on the account %j, with the reason %j', (fields, reason, note) => {
  expect(noteOf({ ...line, ...fields }, reason)).toBe(note);
});

test('a refused account names its reason, and leaves out what is empty', () => {
  const ticket: TicketOf<'accounts'> = { id: 7, ticket_type_id: 11, request_user_id: 9 };
  const user = { id: 1, user_erp_code: 'NV2', full_name: 'An' };
  const refused = { ...line, roleId: 0, isAdminCRM: 2, posName: 'P', positionName: 'ERP', email: '' };

  // `toEqual` ignores keys that are undefined but fails on other extra ones. The empty `email` is
  // expected to stay, and an `isAdminCRM` of 2 has to come out as false.
  expect(accountOf({ ticket, line: refused, user, reason: 'x' })).toEqual({
    bpartner_code: 'NV1',
    user_erp_code: 'NV1',
    org_id: 50,
    email: '',
    app_name: 'A',
    send_mail_to_id: 9,
    id: 7,
    position_name: 'P',
    role_name: 'R',
    group_name: 'G',
    is_admin_crm: false,
    is_reject_account: true,
    note: 'x',
    approval_value: 'NV2 - An',
    approval_code: 'NV2',
  });
});
