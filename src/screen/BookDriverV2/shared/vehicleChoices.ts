/*
 * Builds the three choice fields of a vehicle filter from lists that the caller has already
 * loaded. A pick fills two keys, a name to show and the id or code behind it. The search texts
 * come from useState calls inside the array, so this is a hook: call it unconditionally, and keep
 * the number and order of the fields fixed between renders.
 */
import { useState } from 'react';

import type { Org } from '@/api/transport/masterData';
import type { VehicleGroup, VehicleType } from '@/api/transport/vehicles';
import type { Options } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';

type Lists = { orgs: Options<Org>; groups: Options<VehicleGroup>; types: Options<VehicleType> };
/**
 * In `sets` these keys stand on the left and the picked row's properties on the right: a group {
 * id: 3, group_name: 'A' } gives groupName 'A' and group_id 3.
 */
type Key = 'orgName' | 'org_code' | 'groupName' | 'group_id' | 'typeName' | 'type_id';

/** Branch, group and type in a filter of vehicles. Each list keeps its search text while the screen lives. */
export const useVehicleChoices = ({ orgs, groups, types }: Lists): FilterField<Key>[] => [
  {
    kind: 'choice',
    label: 'Chi nhánh',
    title: 'Chọn chi nhánh',
    search: 'Tìm kiếm chi nhánh',
    searchState: useState(''),
    options: orgs,
    sets: { orgName: 'name', org_code: 'value' },
  },
  {
    kind: 'choice',
    label: 'Nhóm xe',
    title: 'Chọn nhóm xe',
    search: 'Tìm kiếm nhóm xe',
    searchState: useState(''),
    options: groups,
    sets: { groupName: 'group_name', group_id: 'id' },
    clears: ['typeName', 'type_id'],
    clearsOnPickOnly: true,
  },
  {
    kind: 'choice',
    label: 'Loại xe',
    title: 'Chọn loại xe',
    search: 'Tìm kiếm loại xe',
    searchState: useState(''),
    options: types,
    sets: { typeName: 'type_name', type_id: 'id' },
  },
];
