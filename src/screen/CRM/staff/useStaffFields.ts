/*
 * Builds the filter fields for both staff lists and names the shape of the choices they fill. A
 * choice field copies parts of the picked option into several keys: a name to show and a code or
 * id to send. Branches are loaded, while statuses and managers are fixed lists.
 */
import { useState } from 'react';

import { getOrgByApp, type StaffFilter } from '@/api/crm/salesStaff';
import { useOptions, fixed } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';

/**
 * The picked part goes to the service. The added names serve the sheet, and the manager keys are
 * filled only where managers are offered.
 */
export type StaffChoices = Pick<
  StaffFilter,
  'user_code' | 'full_name' | 'org_code' | 'employee_status' | 'typeSoft' | 'ruleSoft'
> & { org_name?: string; status_name?: string; parent_id?: number; parent_name?: string };

const statuses = [
  { name: 'Đang làm việc', value: 'Active' },
  { name: 'Đang nghỉ phép', value: 'Leave_of_Absence' },
];

/** The filter of both lists of staff. With `managers` it asks for one of them too. */
export function useStaffFields(managers?: { id: number; full_name: string }[]): FilterField<keyof StaffChoices>[] {
  const branches = useOptions(getOrgByApp, [], ({ data }) => data);
  // One search text is shared by all the choice fields, since each spreads this object. The hook
  // runs once whether or not managers are given, which keeps the order of hooks stable.
  const choice = {
    kind: 'choice',
    search: 'Nhập để tìm kiếm',
    searchState: useState(''),
    emptiesSearch: true,
  } as const;
  // In `sets` the key is the choice to fill and the value is the option's field to copy. Picking
  // "Đang nghỉ phép" sets `status_name` to that text and `employee_status` to `Leave_of_Absence`.
  return [
    { kind: 'text', label: 'Mã nhân viên', name: 'user_code' },
    { kind: 'text', label: 'Tên nhân viên', name: 'full_name' },
    ...(managers
      ? [
          {
            ...choice,
            label: 'Quản lý',
            title: 'Chọn người quản lý',
            options: fixed(managers),
            sets: { parent_name: 'full_name', parent_id: 'id' },
          },
        ]
      : []),
    {
      ...choice,
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      options: branches,
      sets: { org_name: 'name', org_code: 'value' },
    },
    {
      ...choice,
      label: 'Trạng thái hoạt động',
      title: 'Chọn trạng thái hoạt động',
      options: fixed(statuses),
      sets: { status_name: 'name', employee_status: 'value' },
    },
  ];
}
