import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getTransportTripsByID } from '@/api/transport/trips';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import type { Routes, ScreenProps } from '@/navigation/params';
import { inTime } from '@/utils/inTime';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Confirmation } from '../shared/Confirmation';
import { missingIn, photosOf } from './odoSeal';
import { NumberFields, PhotoSlots, useOdoSeal } from './OdoSealFields';
import { findVehicle, placeOf, readOdometer } from './position';
import { checkOut } from './steps';
import { useUnderway } from './underway';
import { shortly, tripHasChanged } from './useTrip';

/** Leaves the first stop of an inner trip, or ends it at the last: with odometer, seal and a photo of each. */
export default function CheckOutTripInner({ route: { params } }: ScreenProps<'CheckOutTripInner'>) {
  return <CheckOutInner key={params.id} {...params} />;
}

function CheckOutInner({ id, idTrip, whCode, idVehicle, from, isFinal, ...start }: Routes['CheckOutTripInner']) {
  const { partner_gps, odo_start, odo_sys_start = 0, stopCount } = start;
  const window = { id: idVehicle, is_get_odo: 1, from } as const;
  const query = { ...window, partner_gps, odo_start, odo_sys_start, rounding: 'round', afterLastTrip: !from } as const;
  const reading = useLoad(readOdometer, idVehicle ? [query] : undefined, { silent: true }).data;
  const entry = useOdoSeal(id, {
    odo_number: reading?.odo_number,
    seal_number: start.listStation ? start.seal_number : 0,
  });
  const [isAsking, setAsking] = useState(false);
  const underway = useUnderway(idTrip);

  function check() {
    const missing = missingIn(entry.form, isFinal ? ['odo'] : ['odo', 'seal'], { needsSeal: !isFinal });
    if (missing) showErrorMessage(missing);
    else setAsking(true);
  }

  /** Whoever ends the trip could never enter a stop that was added since they saw it. */
  async function hasNewStop() {
    if (!isFinal || !idTrip || !stopCount) return false;
    const now = await inTime(getTransportTripsByID(idTrip), shortly).catch(() => undefined);
    return (now?.data.details ?? []).length > stopCount;
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    if (await hasNewStop()) {
      showErrorMessage(tripHasChanged);
      return leave();
    }
    const { odo_number, seal_number } = entry.form;
    const numbers = { odo_number, odo_sys_number: reading?.odo_sys_number, seal_number };
    const place = placeOf(await findVehicle(window));
    const step = { ...place, ...numbers, isInner: true } as const;
    await underway.during(checkOut({ id, idTrip, whCode }, step, { photos: photosOf(entry.form), isFinal }));
    leave();
  });

  return (
    <FormScreen
      title={`Thông tin ${isFinal ? 'kết thúc chuyến' : 'rời trạm'}`}
      busy={isSending}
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
        visible={isAsking}
        onClose={() => setAsking(false)}
        onAgree={send}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
