/*
 * Offers the choices by which the trips and ratings are filtered, and hands the picks to its
 * parent when they are applied. The options come from five sources, of which the constants may
 * already be in the store. The routes depend on the group in the draft, so this component follows
 * the draft's changes, while the draft itself is kept by `FilterSheet`.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { fetchInfoOrgCode } from '@/api/common/organisations';
import { ratingChoices, type RatingTripQuery } from '@/api/transport/evaluations';
import { getVehicleByHook } from '@/api/transport/fleetStatus';
import { rowsIn } from '@/api/transport/lists';
import { useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useAppSelector } from '@/store';
import { searchHint } from '../shared/loads';
import { tripChoices } from '../shared/tripChoices';

/**
 * The user and the dates of creation are left out, as the rating screen adds them to the query
 * itself.
 */
export type RatingPicks = Omit<RatingTripQuery, 'user_code' | `created_${string}`>;

type Props = { visible: boolean; filter: RatingPicks; onApply: (picks: RatingPicks) => void; onClose: () => void };

export function RatingFilterSheet(sheet: Props) {
  // The routes stay those of the group chosen last, also when that field is emptied.
  const [routing_group_id, setGroup] = useState<Id>();
  // When the store has the constants, undefined takes the place of the arguments below and the
  // held list is used.
  const held = useAppSelector((state) => state.masterReducer.dataListConstants);
  const constants = useOptions(ratingChoices.constants, held ? undefined : [{}], ({ data }) => data);
  // The constants are a list of groups, each with a key and its `data`. Until the right group is
  // there the status field has no options.
  const statuses = (held ?? constants.items).find(({ key }) => key === KEY_ENUM.StatusTrip.key);
  const branches = useOptions(fetchInfoOrgCode, [], ({ Data }) => Data);
  const groups = useOptions(ratingChoices.groups, [{ status: 'A' }], rowsIn);
  // The group is an argument of the request, so choosing another one asks for other routes.
  const routes = useOptions(ratingChoices.routes, [{ routing_group_id, status: 'A' }], rowsIn);
  const vehicles = useOptions(getVehicleByHook, [], rowsIn);

  // One search state is spread into four fields, so they share the typed text. The `useState` call
  // sits inside the object but still runs on each render in the same order, as hooks must.
  const search = { searchState: useState(''), emptiesSearch: true };

  // One pick may fill several keys: a branch sets `org_name` from its name and `org_code` from its
  // value. The status field has no search and is marked as asked, because its items may come from
  // the store.
  const fields: FilterField<keyof RatingPicks>[] = [
    {
      kind: 'choice',
      search: searchHint,
      ...search,
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      options: branches,
      sets: { org_name: 'name', org_code: 'value' },
    },
    { ...tripChoices.routeGroup, options: groups, ...search },
    { ...tripChoices.route, options: routes, ...search },
    { ...tripChoices.plate, options: vehicles, ...search },
    { ...tripChoices.status, options: { ...constants, items: statuses?.data ?? [], isAsked: true } },
  ];

  // `onChange` reports the draft before it is applied, so the routes fit the group while the sheet
  // is still open. An empty group falls back to the previous one.
  return (
    <FilterSheet
      {...sheet}
      applyText="Hoàn tất"
      fields={fields}
      onChange={(draft) => setGroup(draft.routing_group_id || routing_group_id)}
    />
  );
}
