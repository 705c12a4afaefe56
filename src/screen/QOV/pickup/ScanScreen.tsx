/*
 * Reads codes with the camera and sends each to the place that the chosen mode stands for.
 * CodeReader passes a code to read, which drops it during a lookup or if it isn't new, and
 * otherwise calls the current mode's take. The first mode looks the order up through
 * useOrderByCode, while the other two navigate straight away with the code.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { arrivals } from '@/components/capture/arrivals';
import { CodeReader } from '@/components/capture/CodeReader';
import { veil } from '@/components/capture/LiveCamera';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { ICONS } from '@/components/icons/ICONS';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { DeviceBindingGuard } from '@/features/deviceApproval/DeviceBindingGuard';
import { navigate } from '@/navigation/ref';
import { useOrderByCode } from './routing';

/** Behind the centre button: a code leads to a pickup, to a delivery or to the way of its bill. */
export default function ScanScreen() {
  const [fetchDO, isLooking] = useOrderByCode();
  // An index into modes, set only from the buttons drawn from that same list, which is why read
  // can rely on an entry being there.
  const [mode, setMode] = useState(0);
  // arrivals is passed uncalled, so React runs it once on mount and the same object lasts as long
  // as the screen. Calling it on each render would lose track of the codes already seen.
  const [codes] = useState(arrivals);

  // The order here is the order of the buttons, and the first entry is the mode at the start.
  // title is also the key, so it must be unique.
  const modes: { title: string; take: (code: string) => void }[] = [
    { title: 'Quét DO', take: fetchDO },
    { title: 'Quét liên hồng', take: (docode) => navigate('PinkBillIndex', { databill: { docode } }) },
    { title: 'Tra cứu', take: (barcodes) => navigate('FindBill', { barcodes }) },
  ];

  function read(code: string) {
    // A code that comes while another is looked up has its turn afterwards.
    if (isLooking) codes.resume();
    else if (codes.isNew(code)) modes[mode]!.take(code);
  }

  // Reader and mode buttons both sit inside the guard. The buttons form a radio group, with the
  // chosen one marked by colour for the eye and by checked for screen readers.
  return (
    <Screen header={<HeaderBar title="Quét vận đơn" />} background={ColorPalette.black}>
      <DeviceBindingGuard>
        <CodeReader onReady={codes.resume} onRead={read}>
          <Text style={styles.prompt}>Hướng khung camera vào mã của đơn cần quét</Text>
        </CodeReader>
        <View role="radiogroup" aria-label="Chế độ quét" style={styles.modes}>
          {modes.map(({ title }, index) => (
            <PressBase
              key={title}
              role="radio"
              checked={index === mode}
              style={[styles.mode, index === mode && styles.chosen]}
              onPress={() => setMode(index)}
            >
              <ICONS.qr size={22} color={ColorPalette.black} />
              <Text style={styles.title}>{title}</Text>
            </PressBase>
          ))}
        </View>
      </DeviceBindingGuard>
    </Screen>
  );
}

const styles = StyleSheet.create({
  prompt: {
    ...textStyle(14, 'medium', 500, ColorPalette.white),
    alignSelf: 'center',
    margin: 16,
    padding: 8,
    borderRadius: 5,
    textAlign: 'center',
    backgroundColor: veil,
  },
  modes: { flexDirection: 'row', margin: 15, padding: 4, borderRadius: 12, backgroundColor: ColorPalette.white },
  mode: { flex: 1, minHeight: 62, alignItems: 'center', justifyContent: 'center', gap: 4, borderRadius: 8 },
  chosen: { backgroundColor: ColorPalette.kavora },
  title: textStyle(13, 'medium', 500, ColorPalette.black),
});
