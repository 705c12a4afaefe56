/*
 * Maps the status of leads and companies to coloured badges and, for leads, to the next step a
 * user may take. Three tables serve plain leads, referrals and contracts; the latter two are built
 * from the first with some steps replaced. `statusOf` picks the entry for a lead, and the badge
 * components draw it. The steps are only data here: `does` names the action that the caller
 * carries out.
 */
import type { AccountRecord } from '@/api/crm/companies';
import type { LeadRecord } from '@/api/crm/leads';
import { StatusBadge, type Status } from '@/components/rows/StatusBadge';
import { CRM_CONSTANTS } from '@/constants/crm';
import { ColorPalette } from '@/constants/tokens';
import { awaitsCode } from './lead';

/** What a lead can be moved on to, and what is asked before. */
type Step = { text: string; lines: [string, string]; does: 'takeUp' | 'requestCode' };

/** A lead whose status is not in the table is offered no step. */
export type Statuses = Partial<Record<string, Status & { next?: Step }>>;

const takeUp: Step = {
  text: 'Đang liên hệ',
  lines: ['Bạn có chắc muốn đổi trạng thái sang', '“Đang liên hệ”'],
  does: 'takeUp',
};
const requestCode: Step = {
  text: 'Đề nghị tạo mã',
  lines: ['Bạn có chắc muốn gửi đề nghị tạo mã', 'cho khách hàng này ?'],
  does: 'requestCode',
};
/**
 * Does the same as `requestCode`; only the wording differs, since the request has been made
 * before.
 */
const requestAgain: Step = {
  text: 'Đẩy lại',
  lines: ['Bạn có chắc muốn đẩy lại đề nghị tạo', 'mã cho khách hàng này ?'],
  does: 'requestCode',
};
/**
 * Leads back to the action of `takeUp`, so a refused lead is worked on again under its own
 * question.
 */
const reopen: Step = { text: 'Đẩy lại', lines: ['Bạn có chắc muốn mở lại', 'khách hàng này?'], does: 'takeUp' };

/**
 * The border takes the text colour. Without a `next` the badge offers no step, as with `Waiting`
 * for plain leads.
 */
const badge = (name: string, color: string, backgroundColor: string, next?: Step) => ({
  name,
  color,
  backgroundColor,
  borderColor: color,
  next,
});

/**
 * The keys are the status values of the service, except `awaitsCode`, which `statusOf` derives.
 * `satisfies` keeps the exact keys, so that the tables below can take single entries and change
 * them.
 */
export const leadStatuses = {
  New: badge('Mới', ColorPalette.fresh, '#B7F5ED', takeUp),
  'In Process': badge('Đang liên hệ', ColorPalette.underway, ColorPalette.underwayBackground, requestCode),
  Waiting: badge('Chờ duyệt', ColorPalette.salesBlue, '#B8E6FF'),
  awaitsCode: badge('Chờ cấp mã', '#531DAA', '#EFDBFF'),
  Converted: badge('Đã ký hợp đồng', ColorPalette.approveTicket, '#A8EFEB', requestAgain),
  Transaction: badge('Phát sinh giao dịch', '#FF724D', '#FFF1F0', requestAgain),
  Reject: badge('Từ chối', '#FA551E', ColorPalette.refusedBackground, reopen),
  CustomerReject: badge('Khách hàng từ chối', '#FA551E', ColorPalette.refusedBackground, reopen),
} satisfies Statuses;

/** Referrals and contracts ask for their code again from here, too. */
const pushed = {
  ...leadStatuses,
  Waiting: { ...leadStatuses.Waiting, next: requestAgain },
  awaitsCode: { ...leadStatuses.awaitsCode, next: requestAgain },
  CustomerReject: { ...leadStatuses.CustomerReject, next: requestAgain },
};
/**
 * Adds a draft status that plain leads do not have. `Reject` still reopens the lead here, whereas
 * `CustomerReject` now repeats the request.
 */
export const referralStatuses: Statuses = { ...pushed, Draf: badge('Nháp', '#141414', '#BFBFBF', requestAgain) };
/**
 * `Converted` changes only its colours; its step is the same as for plain leads.
 */
export const contractStatuses: Statuses = {
  ...pushed,
  Converted: badge('Đã ký hợp đồng', ColorPalette.qox, '#B8E6FF', requestAgain),
};

/**
 * A `Waiting` lead with a url gets the `awaitsCode` entry; without a url it stays `Waiting`. A
 * lead without a status looks up the empty key and gets undefined, so callers must allow for no
 * result.
 */
export const statusOf = (statuses: Statuses, lead: LeadRecord) =>
  statuses[awaitsCode(lead) ? 'awaitsCode' : (lead.status ?? '')];

/**
 * Told apart by the lead's `deleted`: 1, as number or text, means restoring, and anything else,
 * even no value, means adjusting.
 */
const purposes = {
  restores: badge('Khôi phục mã', '#D5B207', '#FFFFB8'),
  adjusts: badge('Điều chỉnh hợp đồng', '#D5B207', '#FFFFB8'),
};

/**
 * Brings the constants into the badge form, with `bg` as background. The codes stay as keys, and
 * `CompanyBadge` looks them up by the account's `deleted`.
 */
const companyStatuses = Object.fromEntries(
  Object.entries(CRM_CONSTANTS.STATUS_COMPANY).map(([code, { name, color, bg }]) => [code, badge(name, color, bg)]),
);

type LeadProps = { lead: LeadRecord; statuses: Statuses };

export const LeadBadge = ({ lead, statuses }: LeadProps) => <StatusBadge status={statusOf(statuses, lead)} />;

/** The status and, of a lead that has a company already, what its contract is for. */
export const LeadBadges = ({ lead, statuses }: LeadProps) => (
  <>
    <LeadBadge lead={lead} statuses={statuses} />
    {!!lead.account_id && (
      <StatusBadge statuses={purposes} code={Number(lead.deleted) === 1 ? 'restores' : 'adjusts'} />
    )}
  </>
);

export const CompanyBadge = ({ account }: { account: AccountRecord }) => (
  <StatusBadge statuses={companyStatuses} code={account.deleted} />
);
