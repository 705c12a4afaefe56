/*
 * Turns the option lists of routes, vehicles and statuses into the fields of one filter sheet for
 * trips. The choices belong to the caller: a change goes up through onChange and comes back as a
 * prop. Beside them the component remembers the parents chosen last, and these, not the visible
 * choices, decide which routes, types and plates are asked for.
 */
import { useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getRoutingGroup, getRoutingRoad } from '@/api/transport/roads';
import { getVehicleAPI, getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useUser } from '@/store/users';
import { searchHint } from '../shared/loads';
import { useEnum } from '../shared/masterData';
import { tripChoices } from '../shared/tripChoices';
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

export function TripFilterSheet({ scope, choices, onChange, ...sheet }: Props) {
  const org_code = useUser('Driver')?.org_code;
  // A list stays that of the group or type chosen last, also when that field is emptied.
  const [parents, setParents] = useState<TripChoices>({});
  // Empty on the first render, so routes and types are first asked for without a parent, and
  // plates not until a type has been chosen.
  const { routing_group_id, vehicle_group_id, vehicle_type_id: type_id } = parents;

  // Route groups are a field of inner trips alone, so for other trips undefined takes the place of
  // the arguments.
  const routeGroups = useOptions(getRoutingGroup, scope.isInner && [{ status: 'A', isInner: true }], rowsIn);
  const routes = useOptions(getRoutingRoad, [{ status: 'A', ...scope, routing_group_id }], rowsIn);
  const groups = useOptions(getVehicleGroupAPI, [{}], rowsIn);
  const types = useOptions(getVehicleTypeAPI, [{ vehicle_group_id }], rowsIn);
  // Plates depend on the user's own branch and on a vehicle type. Without a type there are no
  // arguments to ask with.
  const plates = useOptions(getVehicleAPI, type_id ? [{ org_code, type_id }] : undefined, rowsIn, { warns: true });
  const statuses = useEnum(KEY_ENUM.StatusTrip);
  // One search text is shared by the route, vehicle group, type and plate fields, so what is typed
  // in one is the state of the others too.
  const searchState = useState('');
  // The const assertion keeps kind as the literal 'choice', which the field type needs; a plain
  // string would not fit.
  const parent = { kind: 'choice', search: searchHint, searchState, clearsOnPickOnly: true } as const;

  function change(changed: TripChoices) {
    // Falsy values are left out of the merge. With parents { vehicle_group_id: 3 }, emptying the
    // group sends undefined to onChange but leaves 3 here, so the list of types does not change.
    setParents({ ...parents, ...Object.fromEntries(Object.entries(changed).filter(([, value]) => value)) });
    onChange(changed);
  }

  // The route group must stay first: for trips that are not inner, slice(1) drops exactly that
  // field.
  const fields: FilterField<keyof TripChoices>[] = [
    { ...tripChoices.routeGroup, options: routeGroups, searchState, emptiesSearch: true },
    { ...tripChoices.route, options: routes, searchState, emptiesSearch: true },
    {
      ...parent,
      options: groups,
      label: 'Nhóm xe',
      title: 'Chọn nhóm xe',
      sets: { group_name: 'group_name', vehicle_group_id: 'id' },
      clears: ['vehicle_type_id', 'type_name', 'vehicle_id', 'vehicle_name'],
    },
    {
      ...parent,
      options: types,
      label: 'Loại xe',
      title: 'Chọn loại xe',
      sets: { type_name: 'type_name', vehicle_type_id: 'id' },
      clears: ['vehicle_id', 'vehicle_name'],
    },
    { ...tripChoices.plate, options: plates, searchState },
    { ...tripChoices.status, options: statuses },
    { kind: 'days', label: 'Ngày bắt đầu', from: 'created_from', to: 'created_to', endsToday: true },
    { kind: 'days', label: 'Ngày kết thúc', from: 'updated_from', to: 'updated_to', endsToday: true },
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
