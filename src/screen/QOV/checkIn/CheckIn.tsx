import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getDeviceMac, type DeviceMacRecord } from '@/api/hr/timekeeping';
import locked from '@/assets/animations/device.json';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { NoticeCard } from '@/components/overlay/NoticeCard';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { macOf, punchRequest } from '@/features/checkIn/punches';
import { PunchPanel } from '@/features/checkIn/PunchPanel';
import { usePunch } from '@/features/checkIn/usePunch';
import { useWifi } from '@/features/checkIn/useWifi';
import { thenLookUp, useWorkDay } from '@/features/checkIn/useWorkDay';
import { navigate } from '@/navigation/ref';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { allowsMobileData, refusalOf } from './access';

/** A courier comes and goes: with a registered phone, on an allowed network. */
export default function CheckIn() {
  const empCode = useCourier()?.partnerId;
  const workDay = useWorkDay(empCode);
  const [wifi] = useWifi();
  const [deviceId, setDeviceId] = useState('');
  useEffect(() => void uniqueId().then(setDeviceId), []);

  const devices = useLoad(getDeviceMac, empCode ? [{ emp_code: empCode }] : undefined, { silent: true });
  const allowed = devices.hasNone ? [] : (devices.data?.data ?? []);
  const isUnknown = !!empCode && !devices.data && !devices.hasNone;
  const mac = macOf(wifi.bssid);
  const refusal = refusalOf(allowed, deviceId, mac);

  function reload() {
    workDay.reload();
    devices.reload();
  }

  const send = usePunch('QOV');
  const [punch, isPunching] = useAction(async (_, isOut: boolean) => {
    const request = punchRequest({ empCode: empCode!, isOut, deviceId, wifi, isMobileData: allowsMobileData(allowed) });
    await thenLookUp(send(request), reload);
  });

  return (
    <FormScreen
      header={<HeaderBar title={localize('chamcong')} />}
      busy={isPunching || workDay.isLoading || devices.isLoading}
    >
      {isUnknown && !devices.isLoading && <NoAnswerView onRetry={reload} />}
      {!isUnknown && refusal && <NoticeCard animation={locked} text={refusal} actions={[]} />}
      {!refusal && <PunchPanel workDay={workDay} onPunch={punch} onHistory={() => navigate('LogCheckIn')} />}
      <AccessPoints allowed={allowed} mac={mac} />
    </FormScreen>
  );
}

function AccessPoints({ allowed, mac }: { allowed: DeviceMacRecord[]; mac: string }) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <View>
      <View style={styles.row}>
        <Text style={styles.text}>Mac được gán:</Text>
        <PressBase style={styles.row} onPress={() => setIsOpen(true)}>
          <Text style={styles.link}>Xem danh sách</Text>
        </PressBase>
      </View>
      <View style={styles.row}>
        <Text style={styles.text}>Mac trên máy:</Text>
        <Text selectable style={styles.text}>
          {mac}
        </Text>
      </View>
      <ModalListLocation visible={isOpen} title="Danh sách MAC" onClose={() => setIsOpen(false)}>
        {allowed.map(({ wifimac }, index) => (
          <Fragment key={index}>
            {index > 0 && <HorizontalSeparator />}
            <Text style={[styles.text, styles.line]}>{wifimac}</Text>
          </Fragment>
        ))}
      </ModalListLocation>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  text: textStyle(15, 'regular', 400, ColorPalette.black),
  link: textStyle(15, 'semibold', 600, BrandColors.qox),
  line: { padding: 16 },
});
