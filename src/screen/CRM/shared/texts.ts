/*
 * Collects the messages and text helpers that the CRM screens share, with a dash for a missing
 * date or employee.
 */
import type { Id } from '@/api/client/engine';
import type { LeadRecord } from '@/api/crm/leads';
import { dayText } from '@/utils/dateTexts';
import { isSameId } from '@/utils/ids';
import { joined } from '@/utils/joined';

export const nothingFound = 'Không tìm thấy dữ liệu';
export const updated = 'Cập nhật thành công';
export const incomplete = 'Vui lòng nhập đầy đủ dữ liệu';

/**
 * An empty result from `dayText` becomes a dash, so callers can show the text as it is.
 */
export const dateText = (date?: string, format?: string) => dayText(date, format) || '-';
export const timeText = (date?: string) => dateText(date, 'DD/MM/YYYY HH:mm');
export const yearFirstTimeText = (date?: string) => dateText(date, 'YYYY/MM/DD HH:mm');

/** "NV0161 - Đỗ Ngọc Lan". */
export const employeeText = (code?: Id, name?: string) => (code ? joined(code, name) : '-');

/** The accounting department refuses from within the ERP, as the user -1. */
export const refuserText = (userId: Id | undefined, otherwise?: string) =>
  isSameId(userId, -1) ? 'Kế toán ERP' : otherwise;

/**
 * Empty parts are dropped before joining, so no stray commas appear: without a ward the street is
 * followed directly by the district. With no parts at all the result is an empty string, not a
 * dash.
 */
export const addressText = (lead: LeadRecord) =>
  [
    lead.primary_address_street,
    lead.primary_address_ward_name,
    lead.primary_address_district_name,
    lead.primary_address_city_name,
  ]
    .filter(Boolean)
    .join(', ');
