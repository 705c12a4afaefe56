/*
 * Edits the route group, the route and the start of a trip in the shared draft. The chosen group
 * decides which routes are listed. Picking a route or a start also reports the resulting draft to
 * the parent, which can then work out the stops; the other changes stay within the draft.
 */
import { useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getRoutingRoad } from '@/api/transport/roads';
import { useOptions } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import { searchHint } from '../shared/loads';
import { MomentField } from '../shared/MomentField';
import { Line } from '../shared/Section';
import { groupFields, noRoad, type Draft } from './tripDraft';
import type { TripForm } from './useTripDraft';

type Props = {
  form: TripForm;
  editable?: boolean;
  isGroupLocked?: boolean;
  /** The route or the start was picked, on which the stops depend. */
  onPlan?: (draft: Draft) => void;
};

/**
 * Both fields show and set the same start_date, one as a day and one as a time. They share the row
 * 4 to 3.
 */
const startFields = [
  { label: 'Ngày bắt đầu', format: 'DD-MM-YYYY', iconRight: 'calendar', style: { flex: 4 } },
  { label: 'Giờ khởi hành', format: 'HH:mm', iconRight: 'clock-outline', style: { flex: 3 } },
] as const;

/** Where a trip goes, and when. */
export function RoadFields({ form, editable = true, isGroupLocked, onPlan }: Props) {
  const { draft, change, showsErrors } = form;
  // The routes stay those of the last group when its field is emptied.
  const [routing_group_id, setListedGroup] = useState(draft.routing_group_id);
  // Setting state while rendering makes React render again at once, before the routes of the old
  // group are shown. The comparison ends it after one round. Going from group 5 to empty keeps 5;
  // going on to 8 lists the routes of 8.
  if (draft.routing_group_id && draft.routing_group_id !== routing_group_id) setListedGroup(draft.routing_group_id);
  const roads = useOptions(
    getRoutingRoad,
    routing_group_id ? [{ routing_group_id, status: 'A', ...form.scope }] : undefined,
    rowsIn,
  );

  // The draft in this closure is still the one from before the change, so the new part is merged
  // in by hand for the parent. Passing the plain draft would plan with the route or start just
  // replaced.
  function plan(part: Draft) {
    change(part);
    onPlan?.({ ...draft, ...part });
  }

  // Picking a group drops the route, which belongs to the group before; clearing the group leaves
  // it. Clearing the route or the start goes through change alone, so the parent is not asked to
  // plan without them.
  return (
    <>
      <PickField
        label="Nhóm tuyến"
        title="Chọn nhóm tuyến"
        search={searchHint}
        value={draft.routing_group_name}
        options={form.groups}
        textOf={(group) => group.routing_group_name}
        isChosen={({ id }) => id === draft.routing_group_id}
        onPick={(group) => change({ ...groupFields(group), ...noRoad })}
        onClear={() => change({ routing_group_id: '', routing_group_name: '' })}
        editable={editable && !isGroupLocked}
        isError={showsErrors && !draft.routing_group_id}
      />
      <PickField
        label="Tuyến"
        title="Chọn tuyến"
        search={searchHint}
        value={draft.routing_road_name}
        options={roads}
        textOf={(road) => road.routing_road_name}
        isChosen={({ id }) => id === draft.routing_road_id}
        onPick={({ id, routing_road_name, price }) =>
          plan({ routing_road_id: id, routing_road_name, routing_price: price })
        }
        onClear={() => change(noRoad)}
        editable={editable}
        isError={showsErrors && !draft.routing_road_name}
      />
      <Line>
        {startFields.map((field) => (
          <MomentField
            key={field.label}
            {...field}
            value={draft.start_date}
            onPick={(start) => plan({ start_date: start.toISOString() })}
            onClear={() => change({ start_date: '' })}
            editable={editable}
            isError={showsErrors && !draft.start_date}
          />
        ))}
      </Line>
    </>
  );
}
