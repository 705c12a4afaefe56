/*
 * Holds one table of labelled rows from which lists and detail pages pick what they show of a
 * lead. Each row reads its value from the lead when it is drawn, directly, through a text helper,
 * or from the request form stored as JSON in the lead. A form that cannot be read counts as empty,
 * so its rows fall back to their `missing` text. Some rows read the same field under other labels:
 * the three phone rows share `phone_mobile`, and `changed` and `refused` share `updated_at`.
 */
import type { LeadRecord } from '@/api/crm/leads';
import type { InfoRow } from '@/components/rows/InfoRows';
import { asPhone, estimatedRevenue } from './Facts';
import { requestFormOf } from './lead';
import { addressText, employeeText, refuserText, timeText } from './texts';

/**
 * Returns the url itself as the condition, so an absent and an empty one both count as no.
 */
const hasUrl = (lead: LeadRecord) => lead.url;

/** What lists and details say of a lead. Each takes its own choice. */
export const leadFacts = {
  company: { label: 'Tên công ty:', value: (lead) => lead.account_name },
  phone: { label: 'SĐT khách hàng:', value: (lead) => lead.phone_mobile, ...asPhone },
  contactPhone: { label: 'SĐT liên hệ:', value: (lead) => lead.phone_mobile, ...asPhone },
  taxCode: { label: 'Mã số thuế:', value: (lead) => lead.tax_code, missing: '-' },
  email: { label: 'Email Cty:', value: (lead) => lead.email_address },
  province: { label: 'Tỉnh/Thành:', value: (lead) => lead.primary_address_city_name },
  district: { label: 'Quận/Huyện:', value: (lead) => lead.primary_address_district_name },
  address: { label: 'Địa chỉ:', value: addressText },
  source: { label: 'Nguồn:', value: (lead) => lead.lead_source_name },
  revenue: estimatedRevenue,
  referrer: {
    label: 'Nhân viên giới thiệu:',
    // `employeeText` already gives a dash without a code, so this row needs no `missing` of its
    // own. The same holds for `handler` and for the rows built with `timeText`.
    value: (lead) => employeeText(lead.utm_source_user, lead.utm_source_username),
  },
  programme: { label: 'Mã chương trình:', value: (lead) => lead.utm_source, missing: '-' },
  parentCode: { label: 'Mã khách hàng chính:', value: (lead) => requestFormOf(lead).parent_code, missing: '-' },
  handler: { label: 'NV xử lý:', value: (lead) => employeeText(lead.emp_code, lead.name_emp) },
  approver: { label: 'Người duyệt:', value: (lead) => lead.request_user, missing: '-' },
  refuser: { label: 'Người từ chối:', value: (lead) => refuserText(lead.request_user_id, lead.request_user) },
  created: { label: 'Ngày tạo:', value: (lead) => timeText(lead.created_at) },
  changed: { label: 'Ngày cập nhật:', value: (lead) => timeText(lead.updated_at) },
  refused: { label: 'Ngày từ chối:', value: (lead) => timeText(lead.updated_at) },

  // Only for leads with an approved contract
  contractTaxCode: { label: 'MST:', value: (lead) => requestFormOf(lead).mst, missing: '-', when: hasUrl },
  officePhone: { label: 'SĐT văn phòng:', value: (lead) => lead.phone_mobile, ...asPhone, when: hasUrl },
  fax: { label: 'Fax:', value: (lead) => requestFormOf(lead).fax, missing: '-', when: hasUrl },
  website: { label: 'Website:', value: (lead) => requestFormOf(lead).website, missing: '-', when: hasUrl },
} satisfies Record<string, InfoRow<LeadRecord>>;
