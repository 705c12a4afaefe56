/*
 * Adds a stop to a trip through a sheet that asks for a warehouse or a customer, followed by a
 * second sheet with the matching fields. Both kinds share one form, which `save` checks with
 * `objectionTo` before sending it through `run.act`. A refused form stays open with its faulty
 * fields marked, and a stored one is closed and reset. The times can be locked by the caller,
 * while the distance remains editable.
 */
import { useState } from 'react';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Text } from '@/components/text';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { numberWithCommasChange } from '@/utils/numbers';
import { FormSheet } from '../running/FormSheet';
import type { Run } from '../running/useTrip';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { CustomerFields } from './CustomerFields';
import { objectionTo, placeOf } from './stopDraft';
import { StopBeforeField, TimeFields, WarehouseFields } from './StopFields';
import { useAddStop, useStopForm } from './useStopForm';
import { newRegularStop } from './records';

const kinds = [
  { type: 1, title: 'Kho/Bưu cục Kavora', icon: 'warehouse' },
  { type: 2, title: 'Khách hàng', icon: 'account-outline' },
] as const;

const title = 'Thêm điểm dừng';

/** Adds a warehouse or a customer's place to a trip between areas. */
export function AddRegularStop({ run, locksTimes }: { run: Run; locksTimes?: boolean }) {
  // One state for both sheets: 'kinds' shows the choice, 1 or 2 the form for that type, and
  // undefined neither.
  const [shown, setShown] = useState<'kinds' | 1 | 2>();
  const stop = useStopForm();
  const add = useAddStop(newRegularStop, stop);
  const { form, isTried } = stop;
  // Falls back to 1 while no form is open. The form sheet compares `shown` with this value, so
  // 'kinds' and undefined leave it hidden, while 1 and 2 each match.
  const type = shown === 2 ? 2 : 1;
  const close = () => setShown(undefined);

  function save() {
    const objection = objectionTo(type, form);
    // Also clears the marks of an earlier attempt once the form passes.
    stop.setTried(!!objection);
    if (objection) return showErrorMessage(objection);
    void run.act(async () => {
      // The `!` is not checked at run time; it relies on `objectionTo` having refused a form
      // without a distance.
      const odo_number_add = form.odo_number_add!;
      // Order matters: what `placeOf` gives replaces equal keys of the form, and the keys below
      // replace both. Repeating `odo_number_add` last gives the field its type without undefined.
      await add({
        ...form,
        ...placeOf(type, form),
        type,
        transport_trip_id: run.id,
        odo_number_add,
      });
      // Reached only when the request succeeds, so a failure keeps the sheet open and the typed
      // values in place.
      showSuccessMessage('Cập nhật thành công');
      close();
      stop.reset();
    });
  }

  return (
    <>
      <ActionButton title={title} icon="map-marker-plus" tone="outlined" onPress={() => setShown('kinds')} />
      <FormSheet visible={shown === 'kinds'} title={title} onClose={close}>
        {kinds.map((kind) => (
          <ButtonsRow key={kind.type}>
            <ActionButton title={kind.title} icon={kind.icon} tone="cream" onPress={() => setShown(kind.type)} />
          </ButtonsRow>
        ))}
      </FormSheet>
      <FormSheet
        visible={shown === type}
        title={title}
        onClose={close}
        buttons={<ActionButton title="Lưu" icon="content-save" onPress={save} />}
      >
        <CardHead title={type === 1 ? 'Thông tin kho' : 'Thông tin khách hàng'} />
        {type === 1 ? <WarehouseFields stop={stop} isAll /> : <CustomerFields stop={stop} />}
        <CardHead title="Vị trí điểm dừng" />
        <StopBeforeField stop={stop} stops={run.stops} isError={isTried} />
        <CardHead title="Thời gian/ khoảng cách đến kho phát sinh" />
        <Text>
          Dựa vào giờ đến/giờ đi của vị trí điểm dừng để tính thời gian và Km di chuyển dự kiến đến kho phát sinh
        </Text>
        <OutlinedTextField
          label="Số km phát sinh"
          keyboardType="number-pad"
          value={String(form.odo_number_add || '')}
          isError={isTried && !form.odo_number_add}
          onChangeText={(text) => stop.change({ odo_number_add: Number(numberWithCommasChange(text)) })}
        />
        <TimeFields stop={stop} isError={isTried} editable={!locksTimes} />
      </FormSheet>
    </>
  );
}
