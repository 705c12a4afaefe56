/*
 * Checks an employee's profile before it is sent and builds the body that goes out. objectionTo
 * runs its checks in a set order and gives the text of the first that fails, or undefined when
 * none does; isWrongPhone and missingPlace feed it and can also be asked about a single field.
 * updateOf copies the held record and adjusts the copy, so the caller's object stays as it was.
 */
import type { EmployeeProfileRecord } from '@/api/hr/employees';
import { dayOf } from '@/utils/days';
import { validateidentity, validatephone } from '@/utils/validators';

export type Profile = EmployeeProfileRecord;
export type AddressKind = 'residence' | 'temporary';

/** For each address, whether its district is known to have no wards. */
type WithoutWards = Record<AddressKind, boolean>;

/**
 * An empty phone is not wrong here, which lets the emergency numbers stay blank; that the main
 * phone is required is settled in objectionTo.
 */
export const isWrongPhone = (phone?: string) => !!phone && !validatephone(phone);

/** What an address with a province still lacks. */
export function missingPlace(profile: Profile, kind: AddressKind, hasNoWards: boolean) {
  // An address without a province counts as not begun, so nothing is missing from it.
  if (!profile[`province_of_${kind}_id`]) return undefined;
  if (!profile[`district_of_${kind}_id`]) return 'district';
  return profile[`ward_of_${kind}_id`] || hasNoWards ? undefined : 'ward';
}

/** The first thing that keeps a profile from being sent. */
export function objectionTo(profile: Profile, withoutWards: WithoutWards) {
  const { full_name, date_of_identity_card, identity_card = '', place_of_identity_card, phone } = profile;
  // The order decides which text is shown: an absent phone or card number is reported as
  // incomplete before its format is judged.
  const checks: [isWrong: boolean, text: string][] = [
    [
      ![full_name?.trim(), date_of_identity_card, identity_card, place_of_identity_card, phone].every(Boolean),
      'Vui lòng nhập đầy đủ thông tin',
    ],
    [isWrongPhone(phone), 'Số điện thoại không hợp lệ'],
    [[profile.emergency_phone_01, profile.emergency_phone_02].some(isWrongPhone), 'Số điện thoại liên hệ không hợp lệ'],
    [!validateidentity(identity_card), 'Số CMND không hợp lệ'],
    [!!missingPlace(profile, 'residence', withoutWards.residence), 'Vui lòng chọn đầy đủ thông tin địa chỉ thường trú'],
    [!!missingPlace(profile, 'temporary', withoutWards.temporary), 'Vui lòng chọn đầy đủ thông tin địa chỉ tạm trú.'],
  ];
  return checks.find(([isWrong]) => isWrong)?.[1];
}

/** The whole record, with whatever else the HR service keeps in it. */
export function updateOf(profile: Profile) {
  const full_name = profile.full_name?.trim() ?? '';
  // For 'Lê Thị Lan' the last blank is at 6, which gives 'Lê Thị' and 'Lan'. A single word gives
  // -1: Math.max then leaves last_name empty, and first_name starts at 0.
  const blank = full_name.lastIndexOf(' ');
  const body = {
    ...profile,
    full_name,
    last_name: full_name.slice(0, Math.max(blank, 0)),
    first_name: full_name.slice(blank + 1),
    utm_source: 'MOBILE_APP' as const,
    is_update: true as const,
  };
  for (const date of ['date_of_entry', 'date_of_birth', 'date_of_identity_card'] as const) {
    // Where dayOf gives nothing, the held value goes back as it came, so 'n/a' stays 'n/a'.
    body[date] = dayOf(profile[date]) ?? profile[date];
  }
  for (const kind of ['residence', 'temporary'] as const) {
    // Without a ward id the ward's name is emptied too, so the two cannot disagree.
    if (!profile[`ward_of_${kind}_id`]) body[`ward_of_${kind}_id`] = body[`ward_of_${kind}`] = '';
    delete body[`address_of_${kind}`];
  }
  return body;
}

/**
 * The star stands for the kind of address: copiedAddress reads each field as residence and writes
 * it as temporary.
 */
const addressFields = [
  'province_of_*',
  'province_of_*_id',
  'district_of_*',
  'district_of_*_id',
  'ward_of_*',
  'ward_of_*_id',
  'street_*',
  'house_number_*',
];

/** The permanent address as the temporary one. */
export const copiedAddress = (profile: Profile): Profile =>
  Object.fromEntries(
    addressFields.map((field) => [
      field.replace('*', 'temporary'),
      profile[field.replace('*', 'residence') as keyof Profile] ?? '',
    ]),
  );
