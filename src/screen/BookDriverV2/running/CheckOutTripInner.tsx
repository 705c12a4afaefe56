/*
 * Collects odometer, seal and photos for a check-out, asks for confirmation, and then sends it as
 * one step. The navigation parameters supply the stop and the time window, and the tracker's
 * reading fills in the odometer. The button in the footer only validates and opens the question;
 * agreeing to the question is what runs the step.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import type { Routes, ScreenProps } from '@/navigation/params';
import { showErrorMessage } from '@/utils/messages';
import { useUnsentText } from '../intake/unsent';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Confirmation } from '../shared/Confirmation';
import { missingIn, photosOf } from './odoSeal';
import { NumberFields, PhotoSlots, useOdoSeal } from './OdoSealFields';
import { placeOf, readOdometer } from './position';
import { atStop, checkOut, readTrip } from './steps';
import { useSteps, type Step } from './useSteps';

/** Leaves the first stop of an inner trip, or ends it at the last: with odometer, seal and a photo of each. */
export default function CheckOutTripInner({ route: { params } }: ScreenProps<'CheckOutTripInner'>) {
  // The key gives each stop a fresh component, so an open question or a running step is not
  // carried over to another stop.
  return <CheckOutInner key={params.id} {...params} />;
}

function CheckOutInner({ id, idTrip = '', whCode, idVehicle, from, isFinal, ...start }: Routes['CheckOutTripInner']) {
  const { partner_gps, odo_start, odo_sys_start = 0 } = start;
  const window = { id: idVehicle, is_get_odo: 1, from } as const;
  // Without a start of the window, the reading is asked for as one after the last trip.
  const query = { ...window, partner_gps, odo_start, odo_sys_start, rounding: 'round', afterLastTrip: !from } as const;
  // Without a vehicle there is no query, and the number must be typed in.
  const reading = useLoad(readOdometer, idVehicle ? [query] : undefined, { silent: true }).data;
  // These values only fill gaps: what the driver has entered wins over them, even when the reading
  // arrives later.
  const entry = useOdoSeal(id, {
    odo_number: reading?.odo_number,
    seal_number: start.listStation ? start.seal_number : 0,
  });
  const [isAsking, setAsking] = useState(false);
  // Only the id, the position and the warehouse code are known here, so a minimal stop and a trip
  // of that single stop stand in for the full records.
  const stop = { id, seq_no: 0, warehouses: { warehouse_code: whCode } };
  const trip = { id: idTrip, details: [stop] };
  // Without a trip id there is nothing to read again, so the trip built above is handed back as it
  // is.
  const steps = useSteps(trip, async () => (idTrip ? readTrip(idTrip) : trip));

  function check() {
    // At the end of a trip the seal number and its photo may be left out, although both fields are
    // still shown.
    const missing = missingIn(entry.form, isFinal ? ['odo'] : ['odo', 'seal'], { needsSeal: !isFinal });
    if (missing) showErrorMessage(missing);
    else setAsking(true);
  }

  const step: Step = {
    window,
    // The form is read when the step is taken. The tracker's own number is sent beside the entered
    // one, and stays undefined if no reading has come.
    take(now, at, position) {
      const { odo_number, seal_number } = entry.form;
      const numbers = { odo_number, odo_sys_number: reading?.odo_sys_number, seal_number };
      const photos = photosOf(entry.form);
      return checkOut(atStop(now, at), { ...placeOf(position), ...numbers, isInner: true }, { photos, isFinal });
    },
    onDone: ({ leave }) => leave(),
  };

  return (
    <FormScreen
      title={`Thông tin ${isFinal ? 'kết thúc chuyến' : 'rời trạm'}`}
      busy={steps.isTaking}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check" onPress={check} />}
    >
      <Card style={styles.card}>
        <CardHead title="Cập nhật hình ảnh" />
        <Text>Hình ảnh ODO và Seal</Text>
        <PhotoSlots {...entry} shown={['odo', 'seal']} />
        <NumberFields {...entry} />
      </Card>
      <Confirmation
        about={isFinal ? 'end' : 'leave'}
        subject={useUnsentText({ id, exports: start.exports })}
        visible={isAsking}
        onClose={() => setAsking(false)}
        onAgree={() => steps.takeStep(stop, step, start.agreed)}
      />
      {steps.question}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
