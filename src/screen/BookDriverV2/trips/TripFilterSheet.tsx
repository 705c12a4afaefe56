import { useState } from 'react';

import { getRoutingGroup, getRoutingRoad } from '@/api/transport/roads';
import { getVehicleAPI, getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { FilterSheet, type FilterField } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useEnum } from '@/store/useMasterData';
import { useUser } from '@/store/users';
import type { TripChoices } from './tripFilter';

type Props = {
  visible: boolean;
  /** Which routes there are to choose from. Those of inner trips come in groups. */
  scope: { isInner?: true; isAll?: boolean };
  choices: TripChoices;
  onChange: (choices: TripChoices) => void;
  onApply: (choices: TripChoices) => void;
  onClose: () => void;
};

const once = { asksOnReturn: false };
const quietly = { ...once, silent: true };
const choice = { kind: 'choice', search: 'Nhập để tìm kiếm' } as const;

export function TripFilterSheet({ scope, choices, onChange, ...sheet }: Props) {
  const org_code = useUser('Driver')?.org_code;
  // A list stays that of the group or type chosen last, also when that field is emptied.
  const [parents, setParents] = useState<TripChoices>({});
  const { routing_group_id, vehicle_group_id, vehicle_type_id: type_id } = parents;

  const routeGroups = useLoad(getRoutingGroup, scope.isInner && [{ status: 'A', isInner: true }], quietly);
  const routes = useLoad(getRoutingRoad, [{ status: 'A', ...scope, routing_group_id }], quietly);
  const groups = useLoad(getVehicleGroupAPI, [{}], quietly);
  const types = useLoad(getVehicleTypeAPI, [{ vehicle_group_id }], quietly);
  const plates = useLoad(getVehicleAPI, type_id ? [{ org_code, type_id }] : undefined, once);
  const statuses = useEnum(KEY_ENUM.StatusTrip);

  function change(changed: TripChoices) {
    setParents({ ...parents, ...Object.fromEntries(Object.entries(changed).filter(([, value]) => value)) });
    onChange(changed);
  }

  const fields: FilterField<keyof TripChoices>[] = [
    {
      ...choice,
      label: 'Nhóm tuyến',
      title: 'Chọn nhóm tuyến',
      options: routeGroups.data?.data?.data ?? [],
      sets: { routing_group_name: 'routing_group_name', routing_group_id: 'id' },
    },
    {
      ...choice,
      label: 'Tuyến',
      title: 'Chọn tuyến',
      options: routes.data?.data?.data ?? [],
      sets: { routing_road_name: 'routing_road_name', routing_road_id: 'id' },
    },
    {
      ...choice,
      label: 'Nhóm xe',
      title: 'Chọn nhóm xe',
      options: groups.data?.data?.data ?? [],
      sets: { group_name: 'group_name', vehicle_group_id: 'id' },
      clears: ['vehicle_type_id', 'type_name'],
    },
    {
      ...choice,
      label: 'Loại xe',
      title: 'Chọn loại xe',
      options: types.data?.data?.data ?? [],
      sets: { type_name: 'type_name', vehicle_type_id: 'id' },
      clears: ['vehicle_id', 'vehicle_name'],
    },
    {
      ...choice,
      label: 'Biển số xe',
      title: 'Chọn biển số xe',
      options: plates.data?.data?.data ?? [],
      sets: { vehicle_name: 'license_plate_short', vehicle_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Trạng thái chuyến',
      title: 'Chọn trạng thái chuyến',
      options: statuses,
      sets: { status_name: 'name', status: 'id' },
    },
    { kind: 'days', label: 'Ngày bắt đầu', from: 'created_from', to: 'created_to' },
    { kind: 'days', label: 'Ngày kết thúc', from: 'updated_from', to: 'updated_to' },
  ];

  return (
    <FilterSheet
      {...sheet}
      applyText="Hoàn tất"
      fields={scope.isInner ? fields : fields.slice(1)}
      filter={choices}
      onChange={change}
    />
  );
}
