/*
 * Holds the fields for warehouse, position and times that forms for adding a stop are built from.
 * `WarehouseFields`, `StopBeforeField` and `TimeFields` read and write a `StopForm` that the
 * parent owns, and keep no state of their own. Choosing the stop to follow also proposes the times
 * of the new one, which `TimeFields` then shows and lets the user alter. `TimeField` depends on no
 * form, only on a time and a callback, so it also serves a draft of another shape.
 */
import type { Warehouse } from '@/api/transport/roads';
import type { TripStop } from '@/api/transport/trips';
import { fixed } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import type { SheetFieldProps } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { BranchField } from '../shared/BranchField';
import { searchHint, warehouseLabel } from '../shared/loads';
import { MomentField } from '../shared/MomentField';
import { following, objectionToArrival, stopsToFollow } from './stopDraft';
import { noWarehouse, type StopForm } from './useStopForm';

/**
 * Accepts both the text times of a trip's stops and times in milliseconds.
 */
const minuteText = (time?: string | number) => dayText(time, 'DD-MM-YYYY HH:mm');

type WarehouseProps = {
  stop: StopForm;
  withCode?: boolean;
  /** The titles of the lists, where they differ from the names of the fields. */
  titles?: { branch: string; type: string; warehouse: string };
  isAll?: true;
};

/** Branch and kind only narrow the list of warehouses. `withCode` shows each one's code before its name. */
export function WarehouseFields({ stop, withCode, titles, isAll }: WarehouseProps) {
  // Picking a branch or kind goes through `narrow`, whereas clearing one, or picking a warehouse,
  // goes through `change`.
  const { form, change, narrow } = stop;
  // Used for the list and for the text kept after a pick. With `withCode`, that text goes to
  // `warehouse_name_temp` for display only, and `warehouse_name` keeps the plain name that
  // `placeOf` sends. Without it the temporary name is undefined, and the field falls back to the
  // plain one.
  const textOf = (one: Warehouse) => (withCode ? warehouseLabel(one) : one.warehouse_name);

  // While neither branch nor kind is set, the warehouse field passes a hint to choose one of them
  // first. Clearing the warehouse applies `noWarehouse` as a whole, so that its id and names do
  // not part.
  return (
    <>
      <BranchField
        title={titles?.branch}
        isAll={isAll}
        org={form.org_code ? { value: form.org_code, name: form.org_name ?? '' } : undefined}
        onPick={({ name, value }) => narrow({ org_name: name, org_code: value })}
        onClear={() => change({ org_name: '', org_code: '' })}
      />
      <PickField
        label="Loại kho"
        title={titles?.type}
        search={searchHint}
        value={form.warehouse_type_name}
        options={stop.types}
        textOf={({ name }) => name}
        isChosen={({ id }) => id === form.warehouse_type_id}
        onPick={({ id, name }) => narrow({ warehouse_type_name: name, warehouse_type_id: id })}
        onClear={() => change({ warehouse_type_name: '', warehouse_type_id: '' })}
      />
      <PickField
        label="Kho"
        title={titles?.warehouse}
        search={searchHint}
        empty={form.org_code || form.warehouse_type_id ? undefined : 'Hãy chọn chi nhánh hoặc loại kho trước'}
        value={form.warehouse_name_temp ?? form.warehouse_name}
        isError={stop.isTried && !form.warehouse_id}
        options={stop.warehouses}
        textOf={textOf}
        isChosen={({ id }) => id === form.warehouse_id}
        onPick={(one) =>
          change({
            warehouse_id: one.id,
            warehouse_name: one.warehouse_name,
            warehouse_name_temp: withCode ? textOf(one) : undefined,
          })
        }
        onClear={() => change(noWarehouse)}
      />
    </>
  );
}

/**
 * `isError` only asks for marks: each field shows one just while its own value is missing.
 */
type PlaceProps = { stop: StopForm; stops: TripStop[]; isError?: boolean };

/** The stop behind which the new one goes. */
export const StopBeforeField = ({ stop: { form, change, follow }, stops, isError }: PlaceProps) => (
  <>
    <Text>Kho phát sinh mới sẽ nằm sau kho:</Text>
    <PickField
      label="Chọn kho"
      search={searchHint}
      value={form.warehouse_after_name}
      isError={isError && !form.seq_no_after}
      options={fixed(stopsToFollow(stops))}
      textOf={({ warehouse_name }) => warehouse_name ?? ''}
      isChosen={({ seq_no }) => seq_no === form.seq_no_after}
      onPick={(before) => follow(before, following(before))}
      onClear={() => change({ seq_no_after: '', warehouse_after_name: '' })}
    />
    {!!form.seq_no_after && (
      <Text
        style={{ fontSize: 11 }}
      >{`Giờ đến: ${minuteText(form.checkin_expected_after)} | Giờ đi: ${minuteText(form.checkout_expected_after)}`}</Text>
    )}
  </>
);

/**
 * Following a stop that leaves at 08:00 has put 08:30 and 08:45 here. Only the arrival is checked
 * on picking, against the departure of the stop before and to the minute, so 08:00 passes and
 * 07:59 does not. The order of arrival and departure is not checked here but in `objectionTo`.
 */
export const TimeFields = ({
  stop: { form, change },
  isError,
  editable,
}: Omit<PlaceProps, 'stops'> & { editable?: boolean }) => (
  <>
    <TimeField
      label="Thời gian đến"
      time={form.checkin_expected}
      isError={isError && !form.checkin_expected}
      editable={editable}
      objection={(time) => objectionToArrival(form, time)}
      onPick={(checkin_expected) => change({ checkin_expected })}
      onClear={() => change({ checkin_expected: undefined })}
    />
    <TimeField
      label="Thời gian đi"
      time={form.checkout_expected}
      isError={isError && !form.checkout_expected}
      editable={editable}
      onPick={(checkout_expected) => change({ checkout_expected })}
      onClear={() => change({ checkout_expected: undefined })}
    />
  </>
);

type TimeProps = SheetFieldProps & {
  /**
   * In milliseconds since the epoch, as `onPick` hands it back.
   */
  time?: number;
  /** Is said in place of taking the time. */
  objection?: (time: number) => string | undefined;
  /**
   * Called only with a time that met no objection.
   */
  onPick: (time: number) => void;
};

export function TimeField({ time, objection, onPick, ...field }: TimeProps) {
  // A refused time is never handed on, so the value shown stays the one that the parent holds.
  // Without an `objection` function each time is taken.
  function pick(date: Date) {
    const text = objection?.(date.getTime());
    if (text) showErrorMessage(text);
    else onPick(date.getTime());
  }

  return <MomentField {...field} value={time} minuteStep={1} iconRight="calendar-clock" onPick={pick} />;
}
