/*
 * Describes four detail screens of a lead as plain data, so that one component can draw them all.
 * The status of the lead decides most of what the menus and footers offer; they are functions of
 * the lead, worked out from the record at hand. A control does nothing itself: its `opens` names a
 * page, a sheet, the contract or the refusal, and the screen acts on that. The footer of pending
 * contracts also depends on who is looking and whether they have seen the contract.
 */
import type { LeadRecord } from '@/api/crm/leads';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { CrmUserRecord } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { contractStatuses, leadStatuses, referralStatuses, statusOf, type Statuses } from '../shared/badges';
import type { ButtonLook } from '../shared/FooterButton';
import { awaitsApproval, awaitsCode, canBeSaved } from '../shared/lead';
import { leadFacts as facts } from '../shared/leadFacts';

export type Page = 'edit' | 'emails' | 'calls' | 'meetings' | 'history' | 'survey' | 'notes' | 'newCall' | 'newMeeting';
export type SheetName = 'menu' | 'question' | 'reason' | 'approval' | 'oldContracts';

/** An entry of the menu, or a button of the footer. */
export type Control = { text: string; opens: Page | SheetName | 'contract' | 'refusal'; look?: ButtonLook };

type Viewer = { user?: CrmUserRecord; hasSeenContract: boolean };

export type Detail = {
  title: string;
  /**
   * Handed to the edit page as its title; stays undefined where a detail sets none.
   */
  editTitle?: string;
  statuses: Statuses;
  rows: InfoRow<LeadRecord>[];
  /** What a decision rests on besides the status. Others may change it meanwhile. */
  terms: InfoRow<LeadRecord>[];
  /** Said in place of pictures of the contract. */
  withoutContract?: string;
  menu: (lead: LeadRecord) => Control[];
  footer: (lead: LeadRecord, viewer: Viewer) => Control[];
  /** Whether a reason that is given here is the customer's own. Otherwise it is the company that refuses. */
  customerRefuses?: (lead: LeadRecord) => boolean;
};

/**
 * Gives a list to spread into a menu, empty when the condition fails. The controls are built
 * before the condition is looked at, so their texts must cope with a lead for which they are not
 * shown.
 */
const when = (isShown: boolean, ...controls: Control[]) => (isShown ? controls : []);

const edit: Control = { text: 'Chỉnh sửa', opens: 'edit' };
const records: Control[] = [
  { text: 'Gửi Email', opens: 'emails' },
  { text: 'Danh sách cuộc gọi', opens: 'calls' },
  { text: 'Danh sách cuộc hẹn', opens: 'meetings' },
  { text: 'Lịch sử', opens: 'history' },
  { text: 'Thông tin thêm', opens: 'survey' },
  { text: 'Thông tin KH', opens: 'notes' },
];
const seeContract: Control = { text: 'Xem hợp đồng', opens: 'contract' };

const origin = [facts.revenue, facts.referrer, facts.programme, facts.parentCode, facts.handler];

/**
 * Sets both the label of the refusal and whose refusal it is, which keeps the two in step: 'In
 * Process' reads 'KH từ chối' and counts as the customer's, 'Converted' reads 'Từ chối' and counts
 * as the company's.
 */
const isCourted = ({ status }: LeadRecord) => status === 'New' || status === 'In Process';
const refusedStatuses = ['Reject', 'CustomerReject'];

export const leadDetail: Detail = {
  title: 'Chi tiết KH tiềm năng',
  statuses: leadStatuses,
  rows: [
    ...[facts.company, facts.phone, facts.taxCode, facts.email, facts.source],
    ...[...origin, facts.approver, facts.created, facts.changed],
  ],
  terms: [facts.handler],
  withoutContract: 'Không có hình ảnh về hợp đồng',
  // The next step and the refusal go together: neither is offered for 'Waiting' or
  // 'CustomerReject'. A status without a next step gives an empty text instead of failing.
  menu: (lead) => [
    ...when(canBeSaved(lead), edit),
    ...when(
      lead.status !== 'Waiting' && lead.status !== 'CustomerReject',
      { text: statusOf(leadStatuses, lead)?.next?.text ?? '', opens: 'question' },
      { text: isCourted(lead) ? 'KH từ chối' : 'Từ chối', opens: 'reason' },
    ),
    ...records,
  ],
  // A lead without a status counts as not refused and gets the two buttons for appointments and
  // calls.
  footer: ({ status = '' }) =>
    refusedStatuses.includes(status)
      ? [{ text: 'Mở lại khách hàng', opens: 'question' }]
      : [
          { text: 'Tạo cuộc hẹn', opens: 'newMeeting', look: 'light' },
          { text: 'Tạo cuộc gọi', opens: 'newCall' },
        ],
  customerRefuses: isCourted,
};

export const referralDetail: Detail = {
  title: 'Chi tiết KH được giới thiệu',
  editTitle: 'Chỉnh sửa KH được giới thiệu',
  statuses: referralStatuses,
  rows: [facts.company, facts.phone, facts.email, facts.source, ...origin, facts.created, facts.changed],
  terms: [facts.handler],
  withoutContract: leadDetail.withoutContract,
  menu: (lead) => [...when(!awaitsApproval(lead), edit), ...records],
  footer: () => [
    { text: 'KH từ chối', opens: 'reason', look: 'light' },
    { text: 'Đang liên hệ', opens: 'question' },
  ],
  // Matches the one refusal that the footer offers, so the status plays no part.
  customerRefuses: () => true,
};

const contacts = [facts.contractTaxCode, facts.company, facts.contactPhone, facts.officePhone];
const terms = [facts.email, facts.source, facts.fax, facts.website, ...origin, facts.created];

/** Only the addressee decides, and below the top of the company only after a look at the contract. */
function decisions(lead: LeadRecord, { user, hasSeenContract }: Viewer): Control[] {
  // An empty list leaves the footer without buttons.
  if (!awaitsApproval(lead) || !isSameId(lead.request_user_id, user?.user_id)) return [];

  const approve: Control = { text: 'Duyệt', opens: 'approval' };
  const refuse: Control = { text: 'Từ chối', opens: 'reason' };
  // These two roles get both decisions at once, with the contract beside them; hasSeenContract is
  // not asked.
  if (user?.roleCode === 'GDM' || user?.roleCode === 'CEO') {
    return [
      { ...refuse, look: 'light' },
      { ...approve, look: 'yellow' },
      { ...seeContract, text: 'Xem HĐ' },
    ];
  }
  // Until the contract has been opened it is the sole button; afterwards the two decisions take
  // its place.
  return hasSeenContract ? [{ ...approve, look: 'light' }, refuse] : [seeContract];
}

/**
 * Nearly all that is shown is also a term, besides the file name of the contract. That name is the
 * last part of tmp_url before a query: 'contracts/a.pdf?v=2' gives 'a.pdf', so a new query alone
 * is no change.
 */
export const pendingDetail: Detail = {
  title: 'Chi tiết HĐ chờ duyệt',
  editTitle: 'Chỉnh sửa HĐ chờ duyệt',
  statuses: contractStatuses,
  rows: [...contacts, ...terms, facts.changed],
  terms: [
    ...contacts,
    ...terms,
    { label: 'Hợp đồng', value: ({ tmp_url }) => /[^/?]+(?=\?|$)/.exec(tmp_url ?? '')?.[0] },
  ],
  // The two contract entries come with the status 'Waiting' alone, while editing hangs on
  // awaitsCode.
  menu: (lead) => [
    ...when(!awaitsCode(lead), edit),
    ...records,
    ...when(lead.status === 'Waiting', seeContract, { text: 'Xem hợp đồng cũ', opens: 'oldContracts' }),
  ],
  footer: decisions,
};

export const refusedDetail: Detail = {
  title: 'Chi tiết HĐ bị từ chối',
  statuses: contractStatuses,
  rows: [...contacts, facts.taxCode, ...terms, facts.refuser, facts.refused],
  terms: [facts.handler],
  menu: () => records,
  footer: () => [
    { text: 'Lý do từ chối', opens: 'refusal', look: 'light' },
    { text: 'Đẩy lại', opens: 'question' },
  ],
};
