/*
 * Lists the printers found nearby and the paired ones, and reports the pressed one through onPick.
 * Both lists share one row renderer, and a spinner stands above the found rows while the search
 * runs. The sheet keeps no state of its own: its visibility, its closing and its devices all come
 * from the caller.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Sheet } from '@/components/sheets/Sheet';
import { BrandColors } from '@/constants/tokens';
import type { PrinterRecord } from '@/platform/printer';
import type { OpenSheet } from '../shared/ScanInput';
import { ScanText } from '../shared/ScanText';
import type { Devices } from './useStampPrinter';

type Props = OpenSheet & { devices: Devices; onPick: (device: PrinterRecord) => void };

export function PrinterSheet({ devices: { found, paired, isSearching }, onPick, ...sheet }: Props) {
  // The address identifies a row, because a device may come without a name and then shows the
  // address alone. The two lists are separate arrays, so a printer that is in both causes no clash
  // of keys.
  const rowOf = (device: PrinterRecord) => (
    <PressBase key={device.address} style={styles.row} onPress={() => onPick(device)}>
      {!!device.name && <ScanText>{device.name}</ScanText>}
      <ScanText look="hint">{device.address}</ScanText>
    </PressBase>
  );

  return (
    <Sheet {...sheet} label="Chọn máy in" height={400} style={styles.content}>
      <ScanText look="heading">Danh sách thiết bị hiện có:</ScanText>
      {isSearching && <ActivityIndicator size="large" color={BrandColors.yellow} />}
      {found.map(rowOf)}
      <ScanText look="heading">Danh sách thiết bị đã kết nối:</ScanText>
      {paired.map(rowOf)}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10, padding: 16 },
  row: { minHeight: 52, justifyContent: 'center', borderTopWidth: 1, borderColor: BrandColors.divider },
});
