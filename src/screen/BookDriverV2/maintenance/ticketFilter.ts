/*
 * Turns the choices of the filter sheet into the query for the ticket list. `useFilterFields`
 * describes the fields, and each choice sets two keys at once: a text ending in `_filter` for
 * display and the id that the service understands. `queryOf` picks out the ids alone, and
 * `faultOf` finds dates that lack their kind.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import type { MaintenanceQuery } from '@/api/transport/maintenances';
import { getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { fixed, useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { MANTAINCE_STATUS, PAYMENT_STATUS_MAINTANCE } from '@/constants/fleet';
import { useOrgs, useRepairPartners } from '../shared/masterData';

/**
 * Each name gets `_filter` added to make the key that holds the text of that choice.
 */
type Chosen =
  'mantaince_status' | 'payment_status' | 'org' | 'vehicle_group' | 'vehicle_type' | 'repair_partner' | 'date_type';

/** The query's own keys, and the text of each choice. */
export type MaintenanceListFilter = Partial<
  Record<`${Chosen}_filter` | 'status' | 'payment_status' | 'date_type' | 'from_date' | 'to_date', string> &
    Record<'org_id' | 'group_id' | 'type_id' | 'repair_partner_id', Id>
>;

/** The service names the kinds as `DATE_TYPE_MANTAINCE_DRIVER` does. The words are those of a ticket's card. */
const dateTypes = [
  { id: 'repair', name: 'Ngày gửi' },
  { id: 'payment', name: 'Ngày trả' },
];

/**
 * The `_filter` texts are left out on purpose, as they serve the display only.
 */
export function queryOf(filter: MaintenanceListFilter): MaintenanceQuery {
  const { status, payment_status, org_id, group_id, type_id, repair_partner_id, date_type, from_date, to_date } =
    filter;
  // The kind of date becomes part of the key: "repair" with a start of 2026-03-02 gives
  // `repair_from` in milliseconds. Without a kind nothing is spread, so the dates would drop out
  // unnoticed; `faultOf` is there to catch that.
  const days = date_type && {
    [`${date_type}_from`]: from_date && dayjs(from_date).valueOf(),
    [`${date_type}_to`]: to_date && dayjs(to_date).valueOf(),
  };
  return { status, payment_status, org_id, group_id, type_id, repair_partner_id, ...days };
}

/**
 * One date is enough to need a kind, while a kind without dates is accepted.
 */
export const faultOf = ({ date_type, from_date, to_date }: MaintenanceListFilter) =>
  !date_type && (from_date || to_date) ? 'Vui lòng chọn loại ngày' : undefined;

const search = 'Nhập để tìm kiếm';

/**
 * `groupId` is the vehicle group chosen so far; the list of types depends on it.
 */
export function useFilterFields(groupId?: Id): FilterField<keyof MaintenanceListFilter>[] {
  const groups = useOptions(getVehicleGroupAPI, [{}], rowsIn, { warns: true });
  // Without a group there are no arguments to ask with. Choosing another group clears the type,
  // which belonged to the old one.
  const types = useOptions(getVehicleTypeAPI, groupId ? [{ vehicle_group_id: groupId }] : undefined, rowsIn, {
    warns: true,
  });

  // The `sets` of a field maps each filter key to the property of the option that fills it, so the
  // property names have to match the rows of that list.
  return [
    {
      kind: 'choice',
      label: 'Trạng thái phiếu',
      options: fixed(Object.values(MANTAINCE_STATUS)),
      sets: { mantaince_status_filter: 'value', status: 'id' },
    },
    {
      kind: 'choice',
      label: 'Trạng thái thanh toán',
      options: fixed(Object.values(PAYMENT_STATUS_MAINTANCE)),
      sets: { payment_status_filter: 'value', payment_status: 'id' },
    },
    { kind: 'choice', label: 'Chi nhánh', search, options: useOrgs(), sets: { org_filter: 'name', org_id: 'value' } },
    {
      kind: 'choice',
      label: 'Nhóm xe',
      options: groups,
      sets: { vehicle_group_filter: 'group_name', group_id: 'id' },
      clears: ['vehicle_type_filter', 'type_id'],
    },
    {
      kind: 'choice',
      label: 'Loại xe',
      options: types,
      sets: { vehicle_type_filter: 'type_name', type_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Đối tác bảo trì',
      search,
      options: useRepairPartners(),
      sets: { repair_partner_filter: 'repair_partner_name', repair_partner_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Loại ngày',
      options: fixed(dateTypes),
      sets: { date_type_filter: 'name', date_type: 'id' },
    },
    { kind: 'days', from: 'from_date', to: 'to_date', isOpenEnded: true },
  ];
}
