/*
 * Builds the list of filter fields that a CRM list asks for by name. A fixed table describes each
 * field: its label, the keys of `Choices` it writes and, for some pickers, a fixed set of options.
 * The hook takes the wanted entries from that table and, for pickers, adds the options loaded from
 * the service and one shared search state. The chosen province feeds back in through
 * `province_id`, which decides which districts are requested.
 */
import { useState } from 'react';

import { getDistrictsByCRM, getProvincesByCRM } from '@/api/common/places';
import { getLeadSourceByCRM } from '@/api/crm/leads';
import { useOptions, fixed } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { CRM_CONSTANTS } from '@/constants/crm';
import type { Choices } from './filter';

type Field = FilterField<keyof Choices>;
type Choice = Extract<Field, { kind: 'choice' }>;

const { leadStatusList, leadStatusWaitingList, STATUS_FILTER_COMPANY, typeLead } = CRM_CONSTANTS;

/**
 * `sets` maps a key of `Choices` to the property of the picked option that fills it, so one pick
 * stores both the shown text and the code. Options default to an empty fixed list, which stays in
 * place for pickers whose options the hook supplies later.
 */
const choice = (
  label: string,
  title: string,
  sets: Choice['sets'],
  options: Choice['options'] = fixed([]),
): Choice => ({
  kind: 'choice',
  label,
  title,
  search: 'Nhập để tìm kiếm',
  emptiesSearch: true,
  sets,
  options,
});

/**
 * The status lists differ in shape: most carry `description` and `value`, while the company list
 * is read by `name` and `id`. All variants write the same two keys, `status_name` and `status`.
 */
const status = (options: Choice['options'], text = 'description', value = 'value') =>
  choice('Trạng thái khách hàng', 'Chọn trạng thái khách hàng', { status_name: text, status: value }, options);

/**
 * The event makes the key names: `create` gives `createFromDate` and `createToDate`. The changed
 * and refused fields both use `update`, so they write the same two keys and differ only in label.
 */
const days = (label: string, event: 'create' | 'update'): Field => ({
  kind: 'days',
  label,
  from: `${event}FromDate`,
  to: `${event}ToDate`,
  isOpenEnded: true,
});

/**
 * Several entries share keys, such as `phone` and `contactPhone`, which both write `phone`; a list
 * that named both would have two inputs for one value. A province pick clears the district, which
 * belonged to the former province. `satisfies` checks the entries yet keeps their exact names for
 * `FieldName`.
 */
const fields = {
  company: { kind: 'text', label: 'Tên công ty', name: 'account_name' },
  name: { kind: 'text', label: 'Tên khách hàng', name: 'last_name' },
  taxCode: { kind: 'text', label: 'Mã số thuế', name: 'tax_code' },
  code: { kind: 'text', label: 'Mã khách hàng', name: 'account_code' },
  phone: { kind: 'text', label: 'SĐT khách hàng', name: 'phone', keyboardType: 'numeric' },
  contactPhone: { kind: 'text', label: 'SĐT liên hệ', name: 'phone', keyboardType: 'numeric' },
  province: {
    ...choice('Tỉnh thành', 'Chọn tỉnh thành', {
      primary_address_city_name: 'name',
      primary_address_city: 'id',
      province_id: 'value',
    }),
    clears: ['primary_address_district_id', 'primary_address_district_name'],
  },
  district: choice('Quận huyện', 'Chọn quận huyện', {
    primary_address_district_name: 'district_name',
    primary_address_district_id: 'id',
  }),
  source: choice('Nguồn', 'Chọn nguồn', { leadSource_name: 'description', leadSource: 'value' }),
  created: days('Ngày tạo', 'create'),
  changed: days('Ngày cập nhật', 'update'),
  refused: days('Ngày từ chối', 'update'),
  leadStatus: status(fixed(leadStatusList)),
  contractStatus: status(fixed(leadStatusWaitingList)),
  companyStatus: status(fixed(STATUS_FILTER_COMPANY), 'name', 'id'),
  priority: choice(
    'Mức độ ưu tiên',
    'Chọn độ ưu tiên',
    { lead_type_name: 'name', lead_type: 'value' },
    fixed(typeLead),
  ),
  revenue: {
    kind: 'amounts',
    label: 'Doanh thu ước tính (VNĐ)',
    from: 'opportunity_amount_from',
    to: 'opportunity_amount_to',
  },
} satisfies Record<string, Field>;

export type FieldName = keyof typeof fields;

/** The fields of a list's filter, with what the service offers to choose from. All pickers share one search text. */
export function useFilterFields(names: FieldName[], { province_id }: Choices) {
  // The whole state pair goes to each picker, so text typed in one is also the search text of the
  // next.
  const searchState = useState('');
  // Hooks must run in the same order on each render, so this one is called even if the field is
  // not wanted; the arguments are then undefined instead of an empty list.
  const provinces = useOptions(
    getProvincesByCRM,
    names.includes('province') ? [] : undefined,
    ({ data }) => data?.cities,
  );
  // Depends on the chosen province and not on `names`: a new `province_id` changes the arguments,
  // and without one there are none.
  const districts = useOptions(getDistrictsByCRM, province_id ? [{ province_id }] : undefined, ({ data }) => data);
  const sources = useOptions(
    getLeadSourceByCRM,
    names.includes('source') ? [] : undefined,
    ({ data }) => data?.leadsource,
  );

  const offered: { [Name in FieldName]?: Choice['options'] } = {
    province: provinces,
    district: districts,
    source: sources,
  };

  // The result follows the order of `names`. Loaded options win over those in the table, so
  // `leadStatus`, which is not in `offered`, keeps its fixed list. Fields that are not pickers
  // pass through unchanged.
  return names.map((name): Field => {
    const field: Field = fields[name];
    return field.kind === 'choice' ? { ...field, options: offered[name] ?? field.options, searchState } : field;
  });
}
