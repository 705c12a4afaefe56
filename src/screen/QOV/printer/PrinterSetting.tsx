/*
 * Shows the stored printer and lets the courier look for another. Pressing the button runs the
 * search of usePairing; the devices it yields open the sheet, and a tap on a row hands that device
 * to pick. The screen holds no state of its own: a successful connection changes the printer and
 * clears the devices, which closes the sheet.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { usePairing } from './usePairing';

/** Pairs the phone with the printer that all labels come out of. */
export default function PrinterSetting() {
  // devices is undefined until a scan has an answer, and again after closing or pairing, so it
  // doubles as the visibility of the sheet.
  const { printer, devices, isBusy, search, pick, close } = usePairing();
  // Nearby devices without a name are left out, since their rows would be blank. Paired ones stay
  // even then, and their address serves as the label of the row.
  const lists = [
    { title: 'Thiết bị đã ghép nối trước đó', rows: devices?.paired },
    { title: 'Thiết bị gần bạn', rows: devices?.found.filter(({ name }) => name) },
  ];

  return (
    <FormScreen header={<MyHeader title={localize('caidatmayin')} />} busy={isBusy}>
      <Text role="heading" style={FONTS.h6}>
        Máy in đã kết nối
      </Text>
      {printer?.name ? (
        <Card>
          <Text style={FONTS.h6}>{printer.name}</Text>
        </Card>
      ) : (
        <Text>Bạn chưa kết nối máy in nào</Text>
      )}
      <PrimaryButton title="Kết nối máy in" onPress={search} />
      <ModalListLocation visible={!!devices} title="Máy in gần bạn" style={styles.sheet} onClose={close}>
        {lists.map(({ title, rows }) => (
          <Fragment key={title}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {rows?.map((device) => (
              <PressBase
                key={device.address}
                label={device.name || device.address}
                style={styles.row}
                onPress={() => pick(device)}
              >
                <Text>{device.name}</Text>
              </PressBase>
            ))}
          </Fragment>
        ))}
      </ModalListLocation>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16, paddingBottom: 24 },
  title: { ...FONTS.h6, marginTop: 16, marginBottom: 4 },
  row: { minHeight: 48, justifyContent: 'center', borderBottomWidth: 1, borderColor: ColorPalette.divider },
});
