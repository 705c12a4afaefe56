import type { AccountRecord } from '@/api/crm/companies';
import type { LeadRecord } from '@/api/crm/leads';
import { StatusBadge, type Status } from '@/components/rows/StatusBadge';
import { CRM_CONSTANTS } from '@/constants/crm';
import { awaitsCode } from './lead';

export type Statuses = Record<string, Status>;

const badge = (name: string, color: string, backgroundColor: string): Status => ({
  name,
  color,
  backgroundColor,
  borderColor: color,
});

export const leadStatuses: Statuses = {
  New: badge('Mới', '#13C3C3', '#B7F5ED'),
  'In Process': badge('Đang liên hệ', '#FA8B14', '#FFE6B8'),
  Waiting: badge('Chờ duyệt', '#1A90FF', '#B8E6FF'),
  awaitsCode: badge('Chờ cấp mã', '#531DAA', '#EFDBFF'),
  Converted: badge('Đã ký hợp đồng', '#1C655E', '#A8EFEB'),
  Transaction: badge('Phát sinh giao dịch', '#FF724D', '#FFF1F0'),
  Reject: badge('Từ chối', '#FA551E', '#FFF1E5'),
  CustomerReject: badge('Khách hàng từ chối', '#FA551E', '#FFF1E5'),
};
export const referralStatuses: Statuses = { ...leadStatuses, Draf: badge('Nháp', '#141414', '#BFBFBF') };
export const contractStatuses: Statuses = { ...leadStatuses, Converted: badge('Đã ký hợp đồng', '#00428D', '#B8E6FF') };

const purposes = {
  restores: badge('Khôi phục mã', '#D5B207', '#FFFFB8'),
  adjusts: badge('Điều chỉnh hợp đồng', '#D5B207', '#FFFFB8'),
};

const companyStatuses = Object.fromEntries(
  Object.entries(CRM_CONSTANTS.STATUS_COMPANY).map(([code, { name, color, bg }]) => [code, badge(name, color, bg)]),
);

type LeadProps = { lead: LeadRecord; statuses: Statuses };

export const LeadBadge = ({ lead, statuses }: LeadProps) => (
  <StatusBadge statuses={statuses} code={awaitsCode(lead) ? 'awaitsCode' : lead.status} />
);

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
