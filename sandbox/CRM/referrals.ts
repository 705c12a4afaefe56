/*
 * Answers the requests of those who refer customers: the survey choices, the check of a phone
 * number, their referred leads and the commission earned on them. New referrals do not arrive
 * through an answer but through a listener on uploads, which turns the uploaded record into a
 * lead. Records are converted on the way in by stored and given labels on the way out by told.
 * Commission is worked out from the revenues of accounts whose lead names the referrer.
 */
import dayjs from 'dayjs';

import { UploadImageBill } from '../../src/api/common/uploads';
import {
  checkPhoneExit,
  fetchCargoContent,
  fetchDeliveryArea,
  fetchLeadCollect,
  getCustomerRenue,
  getRefCustomerByTicket,
  getRefCustomerId,
  updateRefCustomerId,
  type ReferralLeadRecord,
} from '../../src/api/crm/referrals';
import type { Answers } from '../frame';
import { leadSources, type CrmData, type Lead } from './data';
import { countsOf, stageOf } from './leads';
import { provinces } from './places';
import { has, is, isWithin, notFound, ok } from './search';
import { cargoKinds, deliveryAreas, surveyOptions } from './survey';

const names: Record<string, string> = {
  New: 'Mới',
  Draf: 'Nháp',
  'In Process': 'Đang liên hệ',
  Waiting: 'Chờ duyệt',
  IsSync: 'Chờ cấp mã',
  Converted: 'Đã ký HĐ',
  Transaction: 'Phát sinh giao dịch',
  Reject: 'Từ chối duyệt',
  CustomerReject: 'Khách hàng từ chối',
};

/** The referrer's share of the revenue, in per cent. */
const rate = 2;

/**
 * Works on a copy, so the label and discounts never reach the shared lead. The label follows
 * stageOf, which lets an approved lead read differently from one still waiting.
 */
const told = (lead: Lead) => ({
  ...lead,
  status_name: names[stageOf(lead) ?? ''],
  discount_info_performer: lead.account_code ? [{ ratio: 3 }, { ratio: rate }] : [],
});

/** Lists of answers are kept as texts by their ids, and the province under the CRM's own id. */
const stored = ({ authorization: _, ...body }: ReferralLeadRecord & { authorization?: string }): Partial<Lead> => ({
  ...Object.fromEntries(
    Object.entries(body).map(([field, value]) => [
      field,
      Array.isArray(value) ? Object.fromEntries(value.map(({ id, ...text }) => [id, Object.values(text)[0]])) : value,
    ]),
  ),
  primary_address_city: provinces.find(({ value }) => is(value, body.primary_address_city))?.id,
  primary_address_city_value: body.primary_address_city,
});

export function answerReferrals({ answer, listen }: Answers, { leads, accounts, addLead }: CrmData) {
  answer(fetchCargoContent, () => ({ ...ok, data: cargoKinds.map(({ id, value }) => ({ id, cargo_content: value })) }));
  answer(fetchDeliveryArea, () => ({
    ...ok,
    data: deliveryAreas.map(({ id, value }) => ({ id, delivery_area: value })),
  }));
  answer(fetchLeadCollect, () => ({ ...ok, data: surveyOptions }));

  // Compares the whole number exactly, unlike the searches, where a part is enough.
  answer(checkPhoneExit, ({ phone_mobile }) =>
    leads.some((lead) => lead.phone_mobile === phone_mobile)
      ? { statusCode: 400, message: 'Số điện thoại đã tồn tại' }
      : ok,
  );

  listen(UploadImageBill, ({ section, data }) => {
    // The listener hears other uploads too; those of another section must not become leads.
    if (section !== 'qov_billonline_collect_lead') return;
    const source = leadSources[0]!;
    // The source comes after the stored fields, so a referral gets the first lead source whatever
    // the upload says.
    addLead({ ...stored(data as ReferralLeadRecord), lead_source: source.value, lead_source_name: source.description });
  });

  answer(getRefCustomerId, (_, id) => {
    const lead = leads.find((one) => is(one.id, id));
    return lead ? { ...ok, data: { lead: told(lead) } } : notFound;
  });

  answer(updateRefCustomerId, (body, id) => {
    const lead = leads.find((one) => is(one.id, id));
    if (!lead) return notFound;
    // Writes straight into the lead, without a history entry or a new updated_at.
    Object.assign(lead, stored(body));
    return ok;
  });

  // Name and phone are joined into one text, so a single search term can match either. The sort
  // runs on the filtered copy and leaves the shared order alone. The counts cover what is left
  // after the status filter.
  answer(getRefCustomerByTicket, ({ utm_source_user, fromDate, toDate, search, status }) => {
    const found = leads
      .filter((lead) => lead.utm_source_user === utm_source_user && isWithin(lead.created_at, fromDate, toDate))
      .filter((lead) => is(stageOf(lead), status) && has(`${lead.last_name} ${lead.phone_mobile}`, search))
      .sort((one, other) => other.created_at!.localeCompare(one.created_at!));
    return { ...ok, data: { leads: found.map(told), paging: { count_details: countsOf(found) } } };
  });

  answer(getCustomerRenue, ({ value, month, name, phone }) => {
    const theirs = accounts.filter(
      (one) =>
        leads.some((lead) => lead.id === one.lead_id && lead.utm_source_user === value) &&
        has(one.name, name) &&
        has(one.phone_alternate, phone),
    );
    // Matches the month by its two digits and ignores the year. That works because an account
    // holds at most six months in a row, so a number occurs once at most and each account gives at
    // most one row. A revenue of 24,650,000 at 2 per cent earns 493,000.
    const of = (number: string) =>
      theirs.flatMap((one) =>
        one.revenues
          .filter((entry) => entry.month.endsWith(number))
          .map(({ revenue }) => ({
            value: one.account_code!,
            name: one.name,
            phone: one.phone_alternate,
            timeCreated: one.account_code_at,
            tienks: revenue,
            commission: (revenue * rate) / 100,
            rate,
          })),
      );
    const detail = of(month);
    // The year is arbitrary, as only the month is read back: "03" gives "02", and "01" steps back
    // into the year before and gives "12".
    const before = of(dayjs(`2000-${month}-01`).subtract(1, 'month').format('MM'));
    const total = (rows: typeof detail) => rows.reduce((sum, row) => sum + row.commission, 0);
    // Growth in per cent: 3 customers after 2 give 50. With nothing in the month before it returns
    // 0 and avoids a division by zero.
    const change = (now: number, then: number) => (then ? (now / then - 1) * 100 : 0);
    return {
      success: true,
      data: {
        detail,
        totalCustomer: detail.length,
        totalCommission: total(detail),
        rateCus: Math.round(change(detail.length, before.length)),
        rateTienks: change(total(detail), total(before)),
      },
    };
  });
}
