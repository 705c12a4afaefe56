/*
 * Lets a driver find a vehicle by typing or scanning its plate and then take it. Both ways of
 * input end in the same lookup, whose record fills the card and decides what the footer button
 * does: take the vehicle that was found, or look it up first. Taking creates a handover to the
 * user named in the route, with no sender in it, and leads on to the receiver's photos.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getVehiclesLicensePlate } from '@/api/transport/vehicles';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { useMake } from '@/components/data/records/make';
import { useAction, useAsk } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { goOnToPhotos, keepEarlierDue } from './duePhotos';
import { plateInCode, plateOf } from './plate';
import { newHandover } from './records';
import { VehicleCard } from './VehicleCard';

/**
 * The users come nested under `vehicle` in the answer. They are lifted to the top of the record
 * because `VehicleCard` reads the drivers from the record itself.
 */
async function findVehicle(license_plate: string) {
  const { data } = await getVehiclesLicensePlate({ license_plate });
  return { ...data, users: data.vehicle?.users };
}

/** A driver takes a vehicle by its plate. */
export default function AddVehicle({ route }: ScreenProps<'AddVehicle'>) {
  const plate = useLookup(findVehicle);
  const [isReading, setReading] = useState(false);
  /** The handover of each vehicle that was taken here: back from its photos, it is not taken again. */
  const handovers = useRef(new Map<Id, Id>());
  const createHandover = useMake(newHandover);

  // The last card stays in sight, but only the vehicle of the plate in the field can be taken.
  const [shown, setShown] = useState(plate.record);
  // Setting state while rendering makes React render again at once. The comparison ends that after
  // one extra pass, and an empty lookup leaves the earlier card in place.
  if (plate.record && plate.record !== shown) setShown(plate.record);

  async function look() {
    if (plate.code) await plate.look();
    else showErrorMessage('Vui lòng nhập BSX hoặc quét mã QR!');
  }
  const [find] = useAsk(look);

  function onRead(code: string) {
    const read = plateInCode(code);
    // A code in which no plate is found starts no lookup, so the field and the card stay as they
    // are.
    if (read) void plate.look(read);
  }

  const [take, isTaking] = useAction(async ({ leave }, vehicle_id: Id) => {
    if (!handovers.current.has(vehicle_id)) {
      const order = { vehicle_id, to_user_id: route.params.user_id, status: 'C' } as const;
      // `keepEarlierDue` always throws again, so after a failure no id is remembered and the next
      // press tries anew.
      const { id } = await createHandover([order]).catch(keepEarlierDue);
      handovers.current.set(vehicle_id, id!);
      showSuccessMessage('Nhận xe thành công');
    }
    // Reached with a new or a remembered id: a second press for vehicle 7 finds 7 in the map,
    // creates nothing and only opens the photos again.
    goOnToPhotos(leave, { id: handovers.current.get(vehicle_id)!, type: 2 });
  });

  return (
    <FormScreen
      title="Nhận xe"
      busy={isTaking}
      footerBackground={navy}
      footer={
        <ActionButton title="Hoàn tất" icon="check" onPress={() => (plate.record ? take(plate.record.id) : find())} />
      }
    >
      <ScanTextInput
        placeholder="Nhập BSX hoặc quét QR"
        value={plate.code}
        onChangeText={(text) => plate.change(plateOf(text))}
        onEndEditing={look}
        onPress={() => setReading(true)}
      />
      <Text style={styles.hint}>(Ví dụ: 50H12345)</Text>
      {shown && <VehicleCard vehicle={shown} />}
      <CodeScanner visible={isReading} onClose={() => setReading(false)} onCode={onRead} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ hint: { color: ColorPalette.secondaryText } });
