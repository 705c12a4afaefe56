import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createIncurredTripInnerV2 } from '@/api/transport/tripStops';
import { PressBase } from '@/components/buttons/PressBase';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { navigate } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FormSheet } from '../running/FormSheet';
import type { Run } from '../running/useTrip';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { incomplete, placeOf, unlessAdded } from './stopDraft';
import { StopBeforeField, TimeFields, WarehouseFields } from './StopFields';
import { useStopForm } from './useStopForm';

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
  const [shown, setShown] = useState<'kinds' | 'warehouse'>();
  const [type, setType] = useState<1 | 2 | 3 | 4>(1);
  const stop = useStopForm();

  function goOn() {
    if (type === 1 || type === 3) return setShown('warehouse');
    setShown(undefined);
    setType(1);
    navigate('AddDetailsKH', { type, idTrip: run.trip.id, whList: run.stops.filter((one) => !one.checkin_time) });
  }

  function save() {
    stop.setTried(true);
    if (!stop.form.warehouse_id) return showErrorMessage(incomplete);
    void run.act(async () => {
      await createIncurredTripInnerV2({
        ...Object.fromEntries(Object.entries(stop.form).filter(([, value]) => value)),
        ...placeOf(1, stop.form),
        type,
        delivery_type: type === 1 ? 1 : 2,
        transport_trip_id: run.id,
      }).catch(unlessAdded(run));
      showSuccessMessage('Cập nhật thành công');
      setShown(undefined);
      stop.reset();
    });
  }

  return (
    <>
      <ActionButton title={title} icon="plus" tone="quiet" onPress={() => setShown('kinds')} />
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
              <PressBase
                key={kind}
                role="radio"
                checked={kind === type}
                style={styles.row}
                onPress={() => setType(kind)}
              >
                {kind === type ? <IconRadioOn /> : <IconRadioOff />}
                <Text>{label}</Text>
              </PressBase>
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
