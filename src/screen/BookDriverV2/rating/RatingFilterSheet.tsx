import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { fetchInfoOrgCode } from '@/api/common/organisations';
import { ratingChoices, type RatingTripQuery } from '@/api/transport/evaluations';
import { getVehicleByHook } from '@/api/transport/fleetStatus';
import { quietlyOnce, useLoad } from '@/components/data/useLoad';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useAppSelector } from '@/store';
import { optionsOf, searchHint } from '../shared/loads';
import { tripChoices } from '../shared/tripChoices';

export type RatingPicks = Omit<RatingTripQuery, 'user_code' | `created_${string}`>;

type Props = { visible: boolean; filter: RatingPicks; onApply: (picks: RatingPicks) => void; onClose: () => void };

export function RatingFilterSheet(sheet: Props) {
  // The routes stay those of the group chosen last, also when that field is emptied.
  const [routing_group_id, setGroup] = useState<Id>();
  const held = useAppSelector((state) => state.masterReducer.dataListConstants);
  const constants = useLoad(ratingChoices.constants, held ? undefined : [{}], quietlyOnce);
  const branches = useLoad(fetchInfoOrgCode, [], quietlyOnce);
  const groups = useLoad(ratingChoices.groups, [{ status: 'A' }], quietlyOnce);
  const routes = useLoad(ratingChoices.routes, [{ routing_group_id, status: 'A' }], quietlyOnce);
  const vehicles = useLoad(getVehicleByHook, [], quietlyOnce);

  const search = { searchState: useState(''), emptiesSearch: true };

  const fields: FilterField<keyof RatingPicks>[] = [
    {
      kind: 'choice',
      search: searchHint,
      ...search,
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      options: branches.data?.Data ?? [],
      retry: branches.retry,
      sets: { org_name: 'name', org_code: 'value' },
    },
    { ...tripChoices.routeGroup, ...optionsOf(groups), ...search },
    { ...tripChoices.route, ...optionsOf(routes), ...search },
    { ...tripChoices.plate, ...optionsOf(vehicles), ...search },
    {
      ...tripChoices.status,
      options: (held ?? constants.data?.data)?.find(({ key }) => key === KEY_ENUM.StatusTrip.key)?.data ?? [],
      retry: constants.retry,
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
