/*
 * Offers the choices at the head of a load report: warehouse, vehicle group, route group, route
 * and, in a field of its own, the time of expiry. Nothing chosen is stored here, as each pick goes
 * up to the owner through a callback and comes back as a prop. The routes on offer depend on two
 * of the other picks, so a change of warehouse or route group also changes what is asked for.
 */
import { rowsIn } from '@/api/transport/lists';
import { getRoutingRoad, getWarehouses, type RoutingGroup } from '@/api/transport/roads';
import { getVehicleGroupAPI } from '@/api/transport/vehicles';
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { useOptions, type Options } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { searchHint } from '../shared/loads';
import { isOver, noRoad, type ReportForm } from './reportDraft';

/**
 * `change` gets just the fields that a pick touches, so its owner has to merge them into the form,
 * not replace it. The route groups are handed in, whereas the other lists are loaded here.
 */
type Props = {
  form: ReportForm;
  groups: Options<RoutingGroup>;
  editable: boolean;
  change: (part: ReportForm) => void;
};

/** Another warehouse or route group has other routes: the chosen one falls. */
export function ReportFields({ form, groups, editable, change }: Props) {
  // Renamed to match the parameter that the route request expects.
  const { wh_from_id: warehouse_id, routing_group_id } = form;
  const warehouses = useOptions(getWarehouses, [{ status: 'A' }], rowsIn);
  const vehicleGroups = useOptions(getVehicleGroupAPI, [{ status: 'A' }], rowsIn);
  // There are no arguments until a warehouse is chosen, nor in a locked form, where no route can
  // be picked. The route group may still be undefined: it narrows the request but is not required
  // for it.
  const roads = useOptions(
    getRoutingRoad,
    editable && warehouse_id ? [{ status: 'A', warehouse_id, routing_group_id, is_parent: 1 }] : undefined,
    rowsIn,
  );
  // Shared by all four pickers, so they are locked and unlocked together.
  const field = { search: searchHint, editable };

  // Picking the current warehouse or route group again must not clear the route, hence the
  // comparison of ids. With warehouse 5 chosen, another tap on 5 sends nothing, while 7 sends the
  // new warehouse together with `noRoad`. The vehicle group needs no such check, because its pick
  // clears nothing else.
  return (
    <>
      <PickField
        {...field}
        label="Kho báo tải"
        title="Chọn kho báo tải"
        value={form.wh_from_name}
        options={warehouses}
        textOf={(warehouse) => warehouse.warehouse_name}
        isChosen={({ id }) => id === warehouse_id}
        onPick={({ id, warehouse_name, warehouse_code }) =>
          id !== warehouse_id &&
          change({ wh_from_id: id, wh_from_name: warehouse_name, wh_from_code: warehouse_code, ...noRoad })
        }
      />
      <PickField
        {...field}
        label="Nhóm xe"
        title="Chọn loại xe"
        value={form.vehicle_group_name}
        options={vehicleGroups}
        textOf={(group) => group.group_name ?? ''}
        isChosen={({ id }) => id === form.vehicle_group_id}
        onPick={({ id, group_name }) => change({ vehicle_group_id: id, vehicle_group_name: group_name })}
      />
      <PickField
        {...field}
        label="Nhóm tuyến"
        title="Chọn nhóm Tuyến"
        value={form.routing_group_name}
        options={groups}
        textOf={(group) => group.routing_group_name}
        isChosen={({ id }) => id === routing_group_id}
        onPick={({ id, routing_group_name }) =>
          id !== routing_group_id && change({ routing_group_id: id, routing_group_name, ...noRoad })
        }
      />
      <PickField
        {...field}
        label="Tuyến"
        title="Chọn tuyến"
        value={form.routing_road_name}
        options={roads}
        textOf={(road) => road.routing_road_name}
        isChosen={({ id }) => id === form.routing_road_id}
        onPick={({ id, routing_road_name }) =>
          id !== form.routing_road_id && change({ routing_road_id: id, routing_road_name })
        }
      />
    </>
  );
}

/**
 * `expiry` is in milliseconds since the epoch, and undefined while no time has been picked.
 */
type ExpiryProps = { expiry?: number; editable: boolean; onPick: (expiry: number) => void };

/** An hour that is still to come, on the day on which the picker opens. */
export function ExpiryField({ expiry, editable, onPick }: ExpiryProps) {
  // Compared with the clock at the moment of the pick, so a time that passed while the sheet was
  // open is refused too. `onPick` is not called then, and the earlier expiry stays.
  const pick = (at: Date) => (at.getTime() > Date.now() ? onPick(at.getTime()) : showErrorMessage(isOver));
  // A function, so that the clock is read when the sheet's content is drawn. An expiry that has
  // passed is not handed to the picker, though the field still shows it.
  const toCome = () => (expiry && expiry > Date.now() ? expiry : undefined);

  return (
    <SheetField
      label="Thời gian hết hiệu lực"
      iconRight="clock-outline"
      value={dayText(expiry, 'DD/MM/YYYY HH:mm')}
      editable={editable}
    >
      {(sheet) => <DateTimeSheet {...sheet} title="Chọn thời gian" mode="time" value={toCome()} onPick={pick} />}
    </SheetField>
  );
}
