/*
 * Adds a stop to a trip in two steps: first the kind is chosen, then the warehouse details are
 * filled in. Kinds for a customer's place leave this flow and go to another screen with the trip
 * and its open stops. A warehouse is saved through `run.act`, and the sheets close and the form
 * resets only after the request succeeds.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RadioRow } from '@/components/buttons/RadioRow';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { navigate } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FormSheet } from '../running/FormSheet';
import type { Run } from '../running/useTrip';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { incomplete, placeOf } from './stopDraft';
import { StopBeforeField, TimeFields, WarehouseFields } from './StopFields';
import { useAddStop, useStopForm } from './useStopForm';
import { newInnerStop } from './records';

/**
 * The number in each choice is the `type` that is sent. 1 and 2 are deliveries, 3 and 4 pickups;
 * the odd ones are warehouses and stay in this component.
 */
const ADD_STOP_KIND = [
  {
    group: 'Điểm trả hàng',
    icon: 'package-down',
    choices: [
      [1, 'Kho Kavora'],
      [2, 'Kho khách hàng'],
    ],
  },
  {
    group: 'Điểm nhận hàng',
    icon: 'package-up',
    choices: [
      [3, 'Kho Kavora'],
      [4, 'Kho khách hàng'],
    ],
  },
] as const;

const title = 'Thêm điểm dừng';

/** Adds a warehouse to a trip inside an area. A customer's place is added on a screen of its own. */
export function AddInnerStop({ run }: { run: Run }) {
  // Undefined closes both sheets. The kinds sheet is visible for either value, so it stays open
  // beneath the warehouse sheet, and closing the latter leads back to it.
  const [shown, setShown] = useState<'kinds' | 'warehouse'>();
  const [type, setType] = useState<1 | 2 | 3 | 4>(1);
  const stop = useStopForm();
  const add = useAddStop(newInnerStop, stop);

  function goOn() {
    if (type === 1 || type === 3) return setShown('warehouse');
    // Closes the sheet and restores the default kind before leaving, so that the next opening
    // starts afresh. The `type` passed below is still the chosen one, as the setter does not
    // change this render's constant.
    setShown(undefined);
    setType(1);
    // Stops already checked in are left out of the list handed over.
    navigate('AddDetailsKH', { type, idTrip: run.trip.id, whList: run.stops.filter((one) => !one.checkin_time) });
  }

  function save() {
    // Set before the check, so that the form counts as tried even when saving stops here.
    stop.setTried(true);
    if (!stop.form.warehouse_id) return showErrorMessage(incomplete);
    void run.act(async () => {
      // Empty and zero values are dropped from the form first. The keys written after it win over
      // equal ones in the form. `placeOf` gets 1 because this sheet takes only warehouses; the
      // pickup kind 3 is told apart by `type` and by `delivery_type` 2.
      await add({
        ...Object.fromEntries(Object.entries(stop.form).filter(([, value]) => value)),
        ...placeOf(1, stop.form),
        type,
        delivery_type: type === 1 ? 1 : 2,
        transport_trip_id: run.id,
      });
      showSuccessMessage('Cập nhật thành công');
      setShown(undefined);
      stop.reset();
    });
  }

  return (
    <>
      <ActionButton title={title} icon="plus" tone="outlined" onPress={() => setShown('kinds')} />
      <FormSheet
        visible={!!shown}
        title={title}
        onClose={() => setShown(undefined)}
        buttons={<ActionButton title="Tiếp tục" onPress={goOn} />}
      >
        {ADD_STOP_KIND.map(({ group, icon, choices }) => (
          <View key={group} role="radiogroup" aria-label={group}>
            <View style={styles.row}>
              <MaterialCommunityIcons name={icon} size={24} color={navy} />
              <CardHead title={group} />
            </View>
            {choices.map(([kind, label]) => (
              <RadioRow key={kind} label={label} checked={kind === type} onPress={() => setType(kind)} />
            ))}
          </View>
        ))}
      </FormSheet>
      <FormSheet
        visible={shown === 'warehouse'}
        title={ADD_STOP_KIND[type === 1 ? 0 : 1].group}
        onClose={() => setShown('kinds')}
        buttons={<ActionButton title="Lưu" icon="content-save" onPress={save} />}
      >
        <WarehouseFields stop={stop} withCode />
        <StopBeforeField stop={stop} stops={run.stops} />
        <TimeFields stop={stop} />
      </FormSheet>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 } });
