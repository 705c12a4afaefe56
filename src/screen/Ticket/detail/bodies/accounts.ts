/*
 * Holds the rules for account requests apart from the component: which rows an account shows, and
 * what is sent when one is decided. A verdict joins ticket, line, user and reason, and from it
 * come both the payload for the account and the change to the ticket. Both depend on the same
 * convention, that an empty reason means approval, so they agree as long as they are given the
 * same verdict.
 */
import type { AccountDecision } from '@/api/tickets/ticketDetails';
import { linesOf, type TicketOf } from '@/api/tickets/tickets';
import type { AccountRequestLine } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import { APP_CRM_ID, APP_ERP_ID } from '@/constants/tickets';
import type { TicketUserRecord } from '@/store/users';
import { joined } from '@/utils/joined';

type Line = AccountRequestLine;

const isAdmin = (line: Line) => Number(line.isAdminCRM) === 1;
const accountKind = (line: Line) => (isAdmin(line) ? 'Admin' : 'Người dùng');

/**
 * Builds a row that reads one field. Typing the field as a key of the line makes a misspelt name a
 * compile error.
 */
const row = (label: string, field: keyof Line): InfoRow<Line> => ({ label, value: (line) => line[field] });
const group = row('Nhóm người dùng: ', 'groupName');

/**
 * The rows peculiar to each application, keyed by appType. An application that is not listed adds
 * none, and the account shows just the common rows.
 */
const rowsByApp: Record<string, InfoRow<Line>[] | undefined> = {
  CMS: [group, row('Vai trò: ', 'roleCMSName')],
  TIC: [group, row('Vai trò duyệt: ', 'roleTicketName')],
  TML: [group],
  PMS: [group],
  CRM: [
    { label: 'Loại tài khoản: ', value: accountKind },
    row('Vai trò: ', 'roleCRMName'),
    row('Nhóm kinh doanh: ', 'groupCRMName'),
  ],
  ERP: [
    row('Vị trí:', 'positionName'),
    row('Vai trò: ', 'roleName'),
    row('Kho:', 'wareHouseName'),
    row('Bưu cục:', 'postOfficeName'),
  ],
};

export const accountRows = ({ appType = '' }: Line): InfoRow<Line>[] => [
  { label: 'Nhân viên:', value: (line) => joined(line.user_erp_code, line.full_name) },
  row('Email:', 'email'),
  row('Ứng dụng:', 'applicationName'),
  ...(rowsByApp[appType] ?? []),
  { ...row('Ghi chú:', 'noteItem'), isLong: true },
];

/** A decision on one account. With a reason it is a refusal. */
type Verdict = { ticket: TicketOf<'accounts'>; line: Line; user: TicketUserRecord; reason: string };

/**
 * Used for the ticket line and the account payload alike, so both carry the same approver. Code
 * 1024 gives the value "1024 - " followed by the name, and the code "1024" as text.
 */
const signatureOf = ({ user_erp_code, full_name }: TicketUserRecord) => ({
  value: `${user_erp_code ?? ''} - ${full_name ?? ''}`,
  code: String(user_erp_code ?? ''),
});

/** What the history of the ticket will say. The blanks are those of the notes that it holds already. */
export function noteOf(line: Line, reason: string) {
  const part = (label: string, value?: string) => `${label}${value ?? ''}`;
  const what = part(
    reason ? ' từ chối cấp tài khoản ứng dụng: ' : ' phê duyệt cấp tài khoản ứng dụng: ',
    line.applicationName,
  );
  // Stays empty for an approval, so it adds nothing when joined to the texts below.
  const why = reason && part(', với lý do: ', reason);

  // The wording depends on the application, and so do the blanks: the ERP text starts with an
  // extra one and has a single blank where a missing warehouse would stand, while the default text
  // ends with one only when there is a reason. Trimming them would make new notes differ from
  // those already held.
  switch (Number(line.applicationId)) {
    case APP_ERP_ID: {
      const warehouse = line.wareHouseName ? part(', kho: ', line.wareHouseName) : ' ';
      return ` ${what}${part(', vị trí: ', line.positionName)}${part(', vai trò: ', line.roleName)}${warehouse}${why}`;
    }
    case APP_CRM_ID: {
      const role = part(', vai trò: ', line.roleCRMName) + part(', nhóm kinh doanh: ', line.groupCRMName);
      return what + part(', loại tài khoản: ', accountKind(line)) + role + why;
    }
    default:
      return what + part(', nhóm: ', line.groupName) + (why && `${why} `);
  }
}

/** All lines of the ticket, the one among them decided. */
export function decidedLines({ ticket, line, user, reason }: Verdict) {
  const { value, code } = signatureOf(user);
  const decided = {
    ...line,
    approvalValue: value,
    approvalCode: code,
    isApproved: !reason,
    ...(reason && { note: reason }),
  };
  return linesOf(ticket).map((other) => (other.id === line.id ? decided : other));
}

/** What the ticket is told of it. */
export const changeFor = (verdict: Verdict) =>
  ({
    id: verdict.ticket.id,
    sub_status: 2,
    request_user_id: verdict.user.id,
    ticket_values: decidedLines(verdict),
    note: noteOf(verdict.line, verdict.reason),
  }) as const;

/**
 * Drops every falsy value, so 0, false and an empty string are left out as well as null and
 * undefined. Don't use it for a field where one of those has a meaning.
 */
const unlessEmpty = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;

/**
 * Sends is_approve_account or is_reject_account, never both, and leaves the other out instead of
 * setting it to false. An org_id that is 0, empty or absent becomes 50. The admin flag depends on
 * truth first and value second: a numeric 0 omits it, the text "0" sends false, and 1 or "1" sends
 * true. The position name comes from positionName for ERP and from posName otherwise;
 * applicationId is compared strictly there, without the Number conversion that noteOf uses.
 */
export const accountOf = ({ ticket, line, user, reason }: Verdict): AccountDecision => ({
  bpartner_code: line.user_erp_code,
  full_name: line.full_name,
  app_id: line.applicationId,
  user_erp_code: line.user_erp_code,
  org_id: line.org_id || 50,
  org_name: line.org_name,
  email: line.email,
  app_type: line.appType,
  app_name: line.applicationName,
  send_mail_to_id: ticket.request_user_id,
  ...(!reason && { is_approve_account: true }),
  summary: ticket.summary,
  id: ticket.id,
  ...unlessEmpty({
    post_office_name: line.postOfficeName,
    post_office_id: line.postOfficeId,
    post_office_value: line.postOfficeValue,
    warehouse_id: line.wareHouseId,
    warehouse_name: line.wareHouseName,
    position_name: line.applicationId === APP_ERP_ID ? line.positionName : line.posName,
    position_code: line.posCode,
    position_id: line.positionId,
    role_name: line.roleName,
    role_id: line.roleId,
    role_cms_name: line.roleCMSName,
    role_cms_id: line.roleCMSId,
    group_name: line.groupName,
    group_id: line.groupId,
    group_crm_name: line.groupCRMName,
    group_crm_id: line.groupCRMId,
    role_crm_name: line.roleCRMName,
    role_crm_id: line.roleCRMId,
  }),
  ...(!!line.isAdminCRM && { is_admin_crm: isAdmin(line) }),
  ...(!!reason && { is_reject_account: true, note: reason }),
  approval_value: signatureOf(user).value,
  approval_code: signatureOf(user).code,
  phone: line.phone,
  block_id: line.blockId,
  block_name: line.blockName,
  department_code: line.departmentCode,
  department_name: line.departmentName,
  post_id: line.postId,
  post_name: line.postName,
  ...unlessEmpty({ role_ticket_name: line.roleTicketName, role_ticket_id: line.roleTicketId }),
});
