import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { fetchInfoOrgCode } from '@/api/common/organisations';
import { ratingChoices, type RatingTripQuery } from '@/api/transport/evaluations';
import { getVehicleByHook } from '@/api/transport/fleetStatus';
import { useLoad } from '@/components/data/useLoad';
import { FilterSheet, type FilterField } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useAppSelector } from '@/store';
import { asChoices, searchHint } from '../shared/loads';

export type RatingPicks = Omit<RatingTripQuery, 'user_code' | `created_${string}`>;

type Props = { visible: boolean; filter: RatingPicks; onApply: (picks: RatingPicks) => void; onClose: () => void };

const choice = { kind: 'choice', search: searchHint } as const;

export function RatingFilterSheet(sheet: Props) {
  // The routes stay those of the group chosen last, also when that field is emptied.
  const [routing_group_id, setGroup] = useState<Id>();
  const held = useAppSelector((state) => state.masterReducer.dataListConstants);
  const constants = useLoad(ratingChoices.constants, held ? undefined : [{}], asChoices);
  const branches = useLoad(fetchInfoOrgCode, [], asChoices);
  const groups = useLoad(ratingChoices.groups, [{ status: 'A' }], asChoices);
  const routes = useLoad(ratingChoices.routes, [{ routing_group_id, status: 'A' }], asChoices);
  const vehicles = useLoad(getVehicleByHook, [], asChoices);

  const fields: FilterField<keyof RatingPicks>[] = [
    {
      ...choice,
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      options: branches.data?.Data ?? [],
      sets: { org_name: 'name', org_code: 'value' },
    },
    {
      ...choice,
      label: 'Nhóm tuyến',
      title: 'Chọn nhóm tuyến',
      options: groups.data?.data?.data ?? [],
      sets: { routing_group_name: 'routing_group_name', routing_group_id: 'id' },
      clears: ['routing_road_name', 'routing_road_id'],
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
      label: 'Biển số xe',
      title: 'Chọn biển số xe',
      options: vehicles.data?.data?.data ?? [],
      sets: { vehicle_name: 'license_plate_short', vehicle_id: 'id' },
    },
    {
      kind: 'choice',
      label: 'Trạng thái chuyến',
      title: 'Chọn trạng thái chuyến',
      options: (held ?? constants.data?.data)?.find(({ key }) => key === KEY_ENUM.StatusTrip.key)?.data ?? [],
      sets: { status_name: 'name', status: 'id' },
    },
  ];

  return (
    <FilterSheet
      {...sheet}
      applyText="Hoàn tất"
      fields={fields}
      onChange={(draft) => setGroup(draft.routing_group_id || routing_group_id)}
    />
  );
}
