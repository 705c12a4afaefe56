/*
 * Shows a sheet that adds a warehouse to a trip as a planned stop, with arrival, departure and
 * amounts in kilograms. The draft is local state that the fields patch through `change`, and the
 * two time fields check each pick against the other. Saving needs a warehouse and both times,
 * derives the kind of stop from the amounts, and then empties the draft, closes the sheet and
 * calls `onAdded`. Closing without saving leaves the draft in place while the component stays
 * mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getWarehouses } from '@/api/transport/roads';
import type { TripStop } from '@/api/transport/trips';
import { useMake } from '@/components/data/records/make';
import { CheckMark } from '@/components/buttons/CheckMark';
import { useAction } from '@/components/data/useAction';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FormSheet } from '../running/FormSheet';
import { ActionButton } from '../shared/ActionButton';
import { incomplete, placeOf, type IncurredStopForm } from './stopDraft';
import { TimeField } from './StopFields';
import { newInnerStop } from './records';

/**
 * The amounts stay as typed text; only the choice of the kind of stop reads one as a number.
 */
type StopDraft = IncurredStopForm & { receive_amt?: string; deliver_amt?: string };

/**
 * `as const` keeps the names as literal types, so that `draft[name]` type-checks in the loop over
 * the fields.
 */
const amounts = [
  ['receive_amt', 'Số KG nhận'],
  ['deliver_amt', 'Số KG trả'],
] as const;

type Props = { tripId: Id; stops: TripStop[]; visible: boolean; onClose: () => void; onAdded: () => void };

/** A warehouse of the user's own branch as one more stop, with its times and loads. */
export function PlannedStopSheet({ tripId, stops, onAdded, ...sheet }: Props) {
  const org_code = useUser('Driver')?.org_code;
  const warehouses = useOptions(getWarehouses, [{ status: 'A', org_code, isInner: true }], rowsIn);
  const [draft, setDraft] = useState<StopDraft>({});
  // Merges into the latest state rather than the rendered one, so two changes before the next
  // render do not overwrite each other.
  const change = (changes: StopDraft) => setDraft((current) => ({ ...current, ...changes }));
  const { checkin_expected: comes, checkout_expected: leaves } = draft;

  const add = useMake(newInnerStop);
  const [save, isAdding] = useAction(async () => {
    if (!draft.warehouse_id || !comes || !leaves) return showErrorMessage(incomplete);
    // A positive amount to deliver decides the kind, whatever is to be received: "120" gives type
    // 1 with delivery type 1. An empty text counts as 0 and a missing or unreadable one as NaN,
    // neither of which is above 0, so these give type 3 with delivery type 2.
    const kind =
      Number(draft.deliver_amt) > 0
        ? ({ type: 1, delivery_type: 1 } as const)
        : ({ type: 3, delivery_type: 2 } as const);
    // The draft holds times as milliseconds. They are sent twice: as they are, through the spread
    // of the draft, and here as ISO texts under `checkin` and `checkout`.
    const picked = { checkin: new Date(comes).toISOString(), checkout: new Date(leaves).toISOString() };
    await add([
      {
        ...draft,
        ...picked,
        ...placeOf(1, draft),
        ...kind,
        transport_trip_id: tripId,
      },
    ]);
    showSuccessMessage('Cập nhật thành công');
    // The parent only hides this sheet, so the draft must be emptied by hand, or the next opening
    // would show the stop just added.
    setDraft({});
    sheet.onClose();
    onAdded();
  });

  // Both time checks are strict and are skipped while the other time is unset. With a departure at
  // 10:00, an arrival at 10:00 is taken and one at 10:01 is refused.
  return (
    <FormSheet {...sheet} title="Thêm điểm dừng" buttons={<ActionButton title="Hoàn tất" onPress={() => save()} />}>
      <View style={styles.kinds}>
        {['Kho / Bưu cục QOV', 'Địa chỉ khách hàng'].map((kind) => (
          <View key={kind} style={styles.kind}>
            <CheckMark checked={false} />
            <Text>{kind}</Text>
          </View>
        ))}
      </View>
      <PickField
        label="Điểm dừng"
        title="Chọn điểm dừng"
        search="Nhập để tìm kiếm"
        value={draft.warehouse_name}
        options={warehouses}
        textOf={(one) => one.warehouse_name}
        isChosen={({ id }) => id === draft.warehouse_id}
        onPick={({ id, warehouse_name }) => change({ warehouse_id: id, warehouse_name })}
        onClear={() => change({ warehouse_id: '', warehouse_name: '' })}
      />
      <TimeField
        label="Thời gian vào trạm dự kiến"
        time={comes}
        objection={(time) =>
          leaves && time > leaves ? 'Thời gian vào trạm khổng thể lớn hơn thời gian rời trạm' : undefined
        }
        onPick={(checkin_expected) => change({ checkin_expected })}
      />
      <TimeField
        label="Thời gian rời trạm dự kiến"
        time={leaves}
        objection={(time) => (comes && time < comes ? 'Thời gian rời trạm phải lớn hơn thời gian vào trạm' : undefined)}
        onPick={(checkout_expected) => change({ checkout_expected })}
      />
      {amounts.map(([name, label]) => (
        <OutlinedTextField
          key={name}
          label={label}
          keyboardType="number-pad"
          value={draft[name]}
          onChangeText={(text) => change({ [name]: text })}
        />
      ))}
      <LoadingOverlay isLoading={isAdding} />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
