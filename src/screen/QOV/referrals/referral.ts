/*
 * Translates between the three shapes of a referral: the stored record, the form, and the body
 * that is sent. referralOf turns a record into form values, or gives an empty form without one,
 * and bodyOf turns form values into a body. The list of questions drives the survey throughout:
 * its field names key the answers, its order fixes the order of the options, and its `other` ids
 * also mark where one group of options ends.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import type { RefCustomerRecord, ReferralLeadRecord, SurveyOption } from '@/api/crm/referrals';
import type { Places } from '@/components/fields/PlaceFields';
import type { InfoRow } from '@/components/rows/InfoRows';
import { localize } from '@/utils/localize';
import { dayEnd } from '@/utils/days';

/** Finds whom a courier has referred in the month of a day. */
export const referralsOf = (code: string, day?: string) => ({
  utm_source_user: code,
  fromDate: dayjs(day).startOf('month').format('YYYY-MM-DD HH:mm:ss'),
  toDate: dayEnd(dayjs(day).endOf('month')),
  utm_source: 'APP_ORVI' as const,
});

/** What the customer is asked. The option `other` takes a text of the courier's own. */
export const questions = [
  {
    field: 'cargo_value',
    title: 'Chủng loại hàng hoá:',
    other: 10,
    missing: 'Vui lòng chọn chủng loại hàng hoá trước khi gửi',
  },
  {
    field: 'return_area',
    title: 'Khu vực trả hàng:',
    other: 6,
    missing: 'Vui lòng chọn một khu vực giao hàng trước khi gửi',
  },
  {
    field: 'customer_expectations',
    title: 'Mong đợi khách hàng:',
    other: 8,
    missing: 'Vui lòng chọn Mong đợi khách hàng',
  },
  {
    field: 'customer_sending_unit',
    title: 'Đơn vị khách gửi hàng hiện tại:',
    other: 15,
    missing: 'Vui lòng chọn Đơn vị khách gửi hàng hiện tại',
  },
  {
    field: 'customer_common_errors',
    title: 'Các lỗi thường gặp khi sử dụng dịch vụ hiện tại của khách hàng:',
    other: 24,
    missing: 'Vui lòng chọn Các lỗi thường gặp khi sử dụng dịch vụ hiện tại của khách hàng',
  },
  {
    field: 'customer_favorite_services',
    title: 'Dịch vụ khách thường dùng:',
    other: 29,
    missing: 'Vui lòng chọn Dịch vụ khách thường dùng',
  },
  {
    field: 'customer_expected_revenue',
    title: 'Doanh thu dự kiến:',
    other: 36,
    missing: 'Vui lòng chọn Doanh thu dự kiến',
  },
] as const;

/** What is ticked, in the order of the ticks. */
type Answers = Record<(typeof questions)[number]['field'], SurveyOption[]>;

/** The options of the last five questions, which come in groups or as one list. */
export function surveyGroups(options: readonly (SurveyOption | SurveyOption[])[]) {
  // Already grouped, so taken as it is. An empty list passes this test too and yields no groups.
  if (options.every(Array.isArray)) return options as SurveyOption[][];
  // Cuts one flat list by id: each group runs from just above the `other` of the question before
  // up to its own. The bounds 8, 15, 24, 29 and 36 give 1-8, 9-15, 16-24, 25-29 and 30-36, so id
  // 12 belongs to the second group. This needs `other` to be the highest id of its group and the
  // questions to stay in rising order; an id above 36 lands nowhere.
  return questions
    .slice(2)
    .map(({ other }, n, all) => options.flat().filter(({ id }) => id > (all[n - 1]?.other ?? 0) && id <= other));
}

/**
 * Stored answers are texts keyed by id: { "10": "Sách" } becomes [{ id: 10, value: "Sách" }]. The
 * key must become a number, since Question compares ids with ===. A record without cargo_value
 * starts with every question unanswered.
 */
const answersOf = (lead?: RefCustomerRecord) =>
  Object.fromEntries(
    questions.map(({ field }) => [
      field,
      Object.entries((lead?.cargo_value && lead[field]) ?? {}).map(([id, value]) => ({ id: Number(id), value })),
    ]),
  ) as Answers;

/**
 * Without an id there is no place, even if a name is stored, so the form treats it as not chosen.
 */
const place = (id?: Id, name = '') => (id ? { id, name } : undefined);

/**
 * The province is read from primary_address_city_value, though bodyOf sends it as
 * primary_address_city.
 */
const placesOf = (lead?: RefCustomerRecord): Places => ({
  province: place(lead?.primary_address_city_value, lead?.primary_address_city_name),
  district: place(lead?.primary_address_district_id, lead?.primary_address_district_name),
  ward: place(lead?.primary_address_ward_id, lead?.primary_address_ward_name),
});

/**
 * Missing texts become empty ones, so each field starts with a string.
 */
const textsOf = (lead?: RefCustomerRecord) => ({
  last_name: lead?.last_name ?? '',
  account_name: lead?.account_name ?? '',
  phone_mobile: lead?.phone_mobile ?? '',
  primary_address_street: lead?.primary_address_street ?? '',
  lead_source_description: lead?.lead_source_description ?? '',
});

/** The form, as it begins. */
export const referralOf = (lead?: RefCustomerRecord) => ({
  ...textsOf(lead),
  places: placesOf(lead),
  answers: answersOf(lead),
});
/**
 * Derived from referralOf, so a field added there reaches bodyOf and the facts below by type.
 */
export type Referral = ReturnType<typeof referralOf>;

/** What is told of a change that sales has made. */
export const referralFacts: InfoRow<Referral>[] = [
  { label: localize('khachhang'), value: (form) => form.last_name },
  { label: 'Tên công ty', value: (form) => form.account_name },
  { label: localize('phone'), value: (form) => form.phone_mobile },
  { label: localize('diachi'), value: (form) => form.primary_address_street },
  { label: localize('motakhachhang'), value: (form) => form.lead_source_description },
];

/**
 * Takes the courier's code, name and branch apart from the form, because they come from the
 * employee record and are not typed in.
 */
export const bodyOf = (
  { lead_source_description, places, answers, ...texts }: Referral,
  referrer: { code: string; name: string; branch: string },
): ReferralLeadRecord => {
  // The cast only quiets the compiler. A missing place would throw below, so callers have to check
  // all three first, as submit does.
  const { province, district, ward } = places as Required<Places>; // it does not go without them
  // Two questions are split off because the server wants their text under names of its own: a
  // cargo tick { id: 10, value: "Sách" } is sent as { id: 10, cargo_content: "Sách" }. The other
  // five go as they are.
  const { cargo_value, return_area, ...survey } = answers;
  return {
    ...texts,
    utm_source_user: referrer.code,
    org_code: referrer.branch,
    lead_source_description,
    utm_source: 'APP_ORVI',
    cargo_value: cargo_value.map(({ id, value }) => ({ id, cargo_content: value })),
    return_area: return_area.map(({ id, value }) => ({ id, delivery_area: value })),
    ...survey,
    primary_address_city: province.id,
    primary_address_city_name: province.name,
    primary_address_district_id: district.id,
    primary_address_district_name: district.name,
    primary_address_ward_id: ward.id,
    primary_address_ward_name: ward.name,
    utm_source_username: referrer.name,
  };
};

/**
 * Runs from street to province. join writes a missing part as empty text, so "undefined" never
 * shows in an address.
 */
export const addressOf = (lead: RefCustomerRecord) =>
  [
    lead.primary_address_street,
    lead.primary_address_ward_name,
    lead.primary_address_district_name,
    lead.primary_address_city_name,
  ].join(' ');
