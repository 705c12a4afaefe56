import dayjs from 'dayjs';

import { getTicketList, type LeaverRecord, type ResignationRequest } from '@/api/tickets/resignations';
import type { TicketOf } from '@/api/tickets/tickets';
import { baseUrls } from '@/constants/settings';
import { POSITION, RESIGNATION_COMMITMENTS } from '@/constants/tickets';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';

export const requestType = 'Đơn xin nghỉ việc';
/** "Another reason", which needs words. */
const otherReason = 15;

const placeFields = [
  'org_id',
  'org_name',
  'pos_id',
  'pos_name',
  'department_code',
  'department_name',
  'sub_department_code',
  'sub_department_name',
  'position_id',
  'position_name',
  'block_id',
  'block_name',
  'contract_type',
  'contract_name',
] as const;

type Place = Pick<ResignationRequest, (typeof placeFields)[number]>;
export type Leaver = Partial<ResignationRequest>;
export type Chain = ResignationRequest['ticket_approval'];

export type Draft = {
  type: string;
  leaverText: string;
  leaver: Leaver;
  /** Who was found last, and whose letter it is: a mistyped code in between finds nobody. */
  lastFound?: string;
  superiorText: string;
  superior?: { code: string; name: string; isByHand?: boolean };
  lastDay: string;
  description: string;
  promised: string[];
  /** The paths of the letter's pictures. */
  files: string[];
  chain: Chain;
};

/** What a request that was filed takes with it. */
export const cleared = {
  type: '',
  leaverText: '',
  leaver: {},
  lastFound: undefined,
  superiorText: '',
  superior: undefined,
  description: '',
  files: [],
};

export const newDraft = (): Draft => ({
  ...cleared,
  lastDay: dayjs().add(5, 'day').toISOString(),
  promised: [],
  chain: [],
});

/** A person counts only while their field still names them. */
export const hasLeaver = ({ leaver, leaverText }: Draft) =>
  !!leaver.request_user_erp_code && leaverText === joined(leaver.request_user_erp_code, leaver.full_name);
export const hasSuperior = ({ superior, superiorText }: Draft) =>
  superiorText === joined(superior?.code, superior?.name);

const placeOf = (record: Partial<Place>) =>
  Object.fromEntries(placeFields.map((field) => [field, record[field] || null])) as Place;

export function withSuperior(code?: string, name = '', isByHand = false): Partial<Draft> {
  return code
    ? { superior: { code, name, isByHand }, superiorText: joined(code, name) }
    : { superior: undefined, superiorText: '' };
}

export function withLeaver(draft: Draft, found: LeaverRecord): Partial<Draft> {
  const former = draft.lastFound;
  const keepsSuperior = !found.leader_of_direct_code && (draft.superior?.isByHand || !hasSuperior(draft));

  return {
    leaverText: joined(found.emp_code, found.full_name),
    lastFound: found.emp_code,
    leaver: {
      request_user_erp_code: found.emp_code,
      full_name: found.full_name,
      user_quit_id: found.id,
      end_date: found.end_date,
      ...placeOf({
        ...found,
        org_id: found.org_code,
        pos_id: found.post_office_code,
        pos_name: found.post_office_name,
        position_id: found.position_code,
        contract_type: found.contract_type_id,
        contract_name: found.contract_type_name,
      }),
    },
    ...(!keepsSuperior && withSuperior(found.leader_of_direct_code, found.leader_of_direct)),
    ...(former && former !== found.emp_code && { files: [] }), // the letter is somebody else's
  };
}

export function reopened({
  include,
  due_date_at,
  user_quit_id,
  reason_type,
  reason_name,
}: TicketOf<9>): Partial<Draft> {
  const values = include?.ticket_values?.[0] ?? {};
  const chain = include?.ticket_approval?.map(({ approval_level, approval_level_id, user_info }) => ({
    approval_level,
    approval_level_id,
    user_info,
  }));

  return {
    ...cleared,
    type: requestType,
    leaverText: joined(values.user_erp_code, values.full_name),
    leaver: {
      request_user_erp_code: values.user_erp_code,
      full_name: values.full_name,
      user_quit_id,
      ...placeOf(values),
      reason_type: reason_type || null,
      reason_name: reason_name || null,
    },
    ...withSuperior(values.partner_parent_code, values.partner_parent_name),
    ...(chain && { chain }),
    ...(due_date_at && dayjs(due_date_at).isValid() && { lastDay: due_date_at }),
  };
}

export const incomplete = 'Vui lòng nhập đầy đủ thông tin';
const needed = [
  'org_id',
  'pos_id',
  'department_code',
  'sub_department_code',
  'position_id',
  'reason_name',
  'contract_type',
] as const;

export const hasLevel = (chain: Chain, level: number) => chain.some((entry) => entry.approval_level_id === level);

const checks: [isMet: (draft: Draft) => unknown, otherwise: string][] = [
  [hasLeaver, 'Vui lòng nhập vào mã nhân viên nghỉ việc.'],
  [({ promised }) => promised.length === RESIGNATION_COMMITMENTS.length, 'Vui lòng xác nhận cam kết nghỉ việc.'],
  [({ type, leaver }) => type && needed.every((field) => leaver[field]), incomplete],
  [({ files }) => files.length, 'Vui lòng đính kèm đơn nghỉ việc.'],
  [
    ({ leaver, description }) => Number(leaver.reason_type) !== otherReason || description.trim(),
    'Vui lòng mô tả chi tiết lý do nghỉ việc',
  ],
  [({ chain }) => chain.length, 'Vui lòng thêm cấp phê duyệt'],
  [({ chain }) => hasLevel(chain, POSITION.headOfHr), 'Vui lòng chọn trưởng phòng nhân sự'],
  [({ chain }) => hasLevel(chain, POSITION.headOfIt), 'Vui lòng chọn trưởng phòng IT vào duyệt'],
];

export const objectionTo = (draft: Draft) => checks.find(([isMet]) => !isMet(draft))?.[1];

const rank = (entry: Chain[number]) => [POSITION.headOfHr, POSITION.headOfIt].indexOf(entry.approval_level_id);

/** The heads of HR and of IT approve last. */
export const inFinalOrder = (chain: Chain) =>
  [-1, 0, 1].flatMap((place) => chain.filter((entry) => rank(entry) === place));

export const addressOf = (path: string) => baseUrls.baseUrlCDN2 + path;

/** Of a draft without an objection. */
export function bodyOf({ leaver, superior, ...draft }: Draft, creator: string): ResignationRequest {
  const { request_user_erp_code, full_name, org_name, position_name } = leaver;
  return {
    ...(leaver as ResignationRequest),
    user_erp_code: creator,
    summary: `Nghỉ việc: ${joined(request_user_erp_code, full_name, org_name)} ${position_name ? `- ${position_name}` : ''}`,
    description: draft.description,
    due_date_at: dayjs(draft.lastDay).toISOString(),
    partner_parent_code: superior?.code ?? '',
    partner_parent_name: superior?.name ?? '',
    ticket_approval: inFinalOrder(draft.chain),
    files: draft.files.map((name, uid) => ({
      uid,
      status: 'done',
      url: addressOf(name),
      thumbUrl: addressOf(name),
      name,
    })),
  };
}

/** Refused and cancelled. */
const ended = [3, 6];

/** Whether such a request is under way: for that leaver, and with that last day. */
export async function isFiled({ user_erp_code, summary, due_date_at }: ResignationRequest) {
  const { data = [] } = await getTicketList({ user_erp_code, ticket_type_id: 9 });
  return data.some(
    (row) =>
      row.summary?.trim() === summary.trim() &&
      dayText(row.due_date_at) === dayText(due_date_at) &&
      !ended.includes(row.status_id ?? 0),
  );
}
