/*
 * Decides whether a draft may be sent and builds the body for it. `objectionTo` has to come first:
 * `bodyOf` treats the partial leaver as a complete request and checks nothing itself. The
 * approvers' order is settled here too, for the form as well as for the body.
 */
import dayjs from 'dayjs';

import type { ResignationRequest } from '@/api/tickets/resignations';
import { baseUrls } from '@/constants/settings';
import { POSITION, RESIGNATION_COMMITMENTS } from '@/constants/tickets';
import { joined } from '@/utils/joined';
import { hasLeaver, type Chain, type Draft } from './draft';

/** "Another reason", which needs words. */
const otherReason = 15;

/**
 * Exported because the screen compares an objection with it to decide whether to mark the missing
 * fields.
 */
export const incomplete = 'Vui lòng nhập đầy đủ thông tin';
/**
 * An id of null, as `placeOf` writes for an absent value, counts as missing.
 */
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

/**
 * The order decides which message is shown, as the first unmet rule wins. A rule is met by any
 * truthy result, so a length of 0 or a description of blanks fails. The reason is compared as a
 * number, so 15 and "15" are treated alike.
 */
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

/**
 * Undefined when each rule is met.
 */
export const objectionTo = (draft: Draft) => checks.find(([isMet]) => !isMet(draft))?.[1];

/**
 * 0 for the head of HR, 1 for the head of IT and -1 for others. Filtering by these in turn keeps
 * the given order among the others: 22, 3, 24, 4 becomes 3, 4, 22, 24.
 */
const rank = (entry: Chain[number]) => [POSITION.headOfHr, POSITION.headOfIt].indexOf(entry.approval_level_id);

/** The heads of HR and of IT approve last. */
export const inFinalOrder = (chain: Chain) =>
  [-1, 0, 1].flatMap((place) => chain.filter((entry) => rank(entry) === place));

export const addressOf = (path: string) => baseUrls.baseUrlCDN2 + path;

/** The request to send, for a draft that has passed its rules. */
export function bodyOf({ leaver, superior, ...draft }: Draft, creator: string): ResignationRequest {
  const { request_user_erp_code, full_name, org_name, position_name } = leaver;
  // The leaver is spread first so that the fields below win over its own. A file's `uid` is its
  // place in the list: two pictures get 0 and 1.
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
