/*
 * Shows the camera reader with an optional caption and a button for the torch. Reads go straight
 * from `CodeReader` to `onBarCodeRead`; nothing is filtered or remembered here, so whoever uses it
 * has to deal with repeats, as `cameraVisit` does.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { CodeReader } from '@/components/capture/CodeReader';
import { veil } from '@/components/capture/LiveCamera';
import { ScanText } from './ScanText';
import { TorchIcon } from './icons';

type Props = { text?: string; onBarCodeRead: (code: string) => void };

/** Reports every read, of any kind of code and however often it is seen. */
export function CameraScanner({ text, onBarCodeRead }: Props) {
  // Belongs to this mount alone: the torch is off whenever the scanner is opened anew.
  const [flash, setFlash] = useState(false);

  // `!!text` matters: an empty string on its own would be rendered as a child, and React Native
  // allows strings only inside a text component.
  return (
    <CodeReader anyCode torch={flash} onRead={onBarCodeRead}>
      {!!text && (
        <ScanText look="heading" style={[styles.white, styles.caption]}>
          {text}
        </ScanText>
      )}
      <PressBase style={styles.torch} onPress={() => setFlash(!flash)}>
        <TorchIcon />
        <ScanText style={styles.white}>{flash ? 'Tắt Flash' : 'Bật Flash'}</ScanText>
      </PressBase>
    </CodeReader>
  );
}

const styles = StyleSheet.create({
  white: { color: 'white', textAlign: 'center', backgroundColor: 'transparent' },
  caption: { marginTop: 70, padding: 12, backgroundColor: veil },
  torch: {
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 4,
    padding: 12,
    borderRadius: 11,
    backgroundColor: veil,
  },
});
