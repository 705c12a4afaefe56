/*
 * Supplies what the filter sheet of the diary list needs: its fields, the check of the choices and
 * their translation into a query. A field writes both an id or value and the text to show into the
 * choices. Applying checks them with faultOf, and queryOf then keeps the part that the server is
 * asked with. Option lists that need a right stay empty for users who lack it.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getRoutingRoad } from '@/api/transport/roads';
import type { VehicleDiaryQuery } from '@/api/transport/vehicleDiary';
import { getVehicles } from '@/api/transport/vehicles';
import { fixed, useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { ARRAY_STATUS_DETAIL_DIARY, ARRAY_STATUS_PAYMENT, FEATURES } from '@/constants/fleet';
import { DATE_TYPE_TMS } from '@/constants/tickets';
import { useRights } from '@/store/useRights';
import { showErrorMessage } from '@/utils/messages';
import { useEnums, useOrgs } from '../shared/masterData';

/** The query's own keys, the days, and the text of each choice. */
export type DiaryChoices = Omit<VehicleDiaryQuery, 'startDate' | 'endDate'> &
  Partial<
    Record<'from' | 'to' | `${'dateType' | 'status' | 'payment' | 'road' | 'vehicle' | 'org' | 'pay'}Name`, string>
  >;

const payChoices = [
  { id: '0', name: 'Không' },
  { id: '1', name: 'Có' },
];

/**
 * The kind of date and the days belong together, but one day is enough. A from day without a kind
 * gives the first message, a kind without days the second, and a kind with only a from day passes.
 */
export function faultOf({ dateType, from, to }: DiaryChoices) {
  if (!dateType && (from || to)) return 'Vui lòng chọn loại ngày';
  return dateType && !from && !to ? 'Vui lòng chọn ngày đi và ngày đến' : undefined;
}

/**
 * The texts ending in Name are for display and are left out here. Days become milliseconds, and a
 * day that was not chosen stays undefined, which leaves that end of the period open.
 */
export function queryOf(choices: DiaryChoices): VehicleDiaryQuery {
  const { dateType, status, payment_status, org_code, vehicle_id, routing_road_id, is_routing_road } = choices;
  const [startDate, endDate] = [choices.from, choices.to].map((day) => (day ? dayjs(day).valueOf() : undefined));
  return {
    dateType,
    startDate,
    endDate,
    status,
    payment_status,
    org_code,
    vehicle_id,
    routing_road_id,
    is_routing_road,
  };
}

/** Whether the user has a right. Whoever lacks it is told so when the screen opens. */
export function useToldRight(feature: (typeof FEATURES)[keyof typeof FEATURES]) {
  const isGranted = useRights().has(feature);
  // Runs as an effect, so the message appears when the screen opens or the right changes, and not
  // on each render.
  useEffect(() => {
    if (!isGranted) showErrorMessage(feature.message_errors);
  }, [isGranted, feature]);
  return isGranted;
}

/**
 * Calls hooks, three of them inside the returned array as searchState. The fields must therefore
 * be built on every render in the same order, so a field cannot be left out by condition; a
 * missing right empties its options instead.
 */
export function useFilterFields(): FilterField<keyof DiaryChoices>[] {
  useEnums();
  const orgs = useOrgs();
  const seesVehicles = useToldRight(FEATURES.FLEET_MANAGEMENT__VEHICLE__VIEWS);
  // Without the right there are no arguments, so the vehicles are not asked for. The routes below
  // work the same way.
  const vehicles = useOptions(getVehicles, seesVehicles ? [{}] : undefined, rowsIn, { warns: true });
  const seesRoads = useToldRight(FEATURES.TRANSPORT_MANAGEMENT__ROUTE__VIEWS);
  const roads = useOptions(getRoutingRoad, seesRoads ? [{}] : undefined, rowsIn, { warns: true });
  // The branches are loaded by useOrgs regardless of this right, which decides only whether they
  // are offered.
  const seesOrgs = useToldRight(FEATURES.FLEET_MANAGEMENT__VEHICLE_DIARY__ORG__VIEWS);

  // In sets, the key is the choice to write and the value is the field of the picked option it is
  // read from. Picking a route, for example, stores its routing_road_name as roadName and its id
  // as routing_road_id. A new kind of date clears both days.
  return [
    {
      kind: 'choice',
      label: 'Loại ngày',
      options: fixed(DATE_TYPE_TMS),
      sets: { dateTypeName: 'name', dateType: 'id' },
      clears: ['from', 'to'],
    },
    { kind: 'days', from: 'from', to: 'to' },
    {
      kind: 'choice',
      label: 'Trạng thái phiếu',
      options: fixed(ARRAY_STATUS_DETAIL_DIARY),
      sets: { statusName: 'name', status: 'id' },
    },
    {
      kind: 'choice',
      label: 'Trạng thái thanh toán',
      options: fixed(ARRAY_STATUS_PAYMENT),
      sets: { paymentName: 'name', payment_status: 'id' },
    },
    {
      kind: 'choice',
      label: 'Tuyến',
      title: 'Chọn tuyến',
      search: 'Tìm kiếm tuyến',
      searchState: useState(''),
      options: seesRoads ? roads : fixed([]),
      sets: { roadName: 'routing_road_name', routing_road_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Xe',
      title: 'Chọn xe',
      search: 'Tìm kiếm xe',
      searchState: useState(''),
      options: seesVehicles ? vehicles : fixed([]),
      sets: { vehicleName: 'license_plate_short', vehicle_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      search: 'Tìm kiếm chi nhánh',
      searchState: useState(''),
      options: seesOrgs ? orgs : fixed([]),
      sets: { orgName: 'name', org_code: 'value' },
    },
    {
      kind: 'choice',
      label: 'Lương chuyến',
      title: 'Chọn lương chuyến',
      options: fixed(payChoices),
      sets: { payName: 'name', is_routing_road: 'id' },
    },
  ];
}
