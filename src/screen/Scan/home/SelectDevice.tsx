/*
 * Shows the scan devices as radio cards and stores the one that is pressed. The cards come from
 * one table, and the stored setting decides which of them is checked. A press runs an action that
 * writes the setting and then calls leave, so there is no separate step to confirm the choice.
 */
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { BrandColors } from '@/constants/tokens';
import { useAsk } from '@/components/data/useAction';
import { PhoneDevicePicture, ScanIllustration, ScannerDevicePicture } from '../shared/icons';
import { ScanForm } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { ScanDeviceSetting, useScanDevice } from '../shared/useScanDevice';

/**
 * The order here is the order on the screen. The value also serves as the React key, so it has to
 * differ between rows.
 */
const devices = [
  { label: 'Máy Scan', Picture: ScannerDevicePicture, value: ScanDeviceSetting.scanner },
  { label: 'Điện thoại', Picture: PhoneDevicePicture, value: ScanDeviceSetting.phone },
];

export default function SelectDevice() {
  const [device, setDevice] = useScanDevice();
  const [choose] = useAsk(async ({ leave }, value: string) => {
    setDevice(value);
    leave();
  });

  // A card is checked by strict equality with the stored setting, so a setting that matches no row
  // leaves the cards unchecked until one is pressed.
  return (
    <ScanForm title="Chọn thiết bị scan">
      <View style={styles.head}>
        <ScanIllustration />
        <ScanText look="heading">Lựa chọn thiết bị để scan</ScanText>
      </View>
      {devices.map(({ label, Picture, value }) => (
        <PressBase
          key={value}
          role="radio"
          label={label}
          checked={value === device}
          style={[styles.card, value === device && styles.chosen]}
          onPress={() => choose(value)}
        >
          <Picture />
          <ScanText look="heading" style={styles.label}>
            {label}
          </ScanText>
        </PressBase>
      ))}
    </ScanForm>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 20, marginVertical: 20 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 110,
    marginBottom: 10,
    paddingHorizontal: 20,
    borderRadius: 11,
    backgroundColor: BrandColors.accent_3_4,
  },
  chosen: { backgroundColor: BrandColors.custom8 },
  label: { flex: 1, textAlign: 'center' },
});
