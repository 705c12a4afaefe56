import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { applyOpacity, ColorPalette } from '@/constants/tokens';

export type CameraBarProps = {
  /** The torch is on only when this is true; the host keeps it. */
  flash?: boolean;
  /** Without it there is no torch to switch. */
  setFlash?: (isLit: boolean) => void;
  onPressClose?: () => void;
};

type Props = CameraBarProps & {
  /** Without it there is no shutter. */
  onShutter?: () => void;
  isBusy?: boolean;
};

/** Lies along the lower edge of a full-screen camera. */
export function CameraBar({ flash = false, setFlash, onPressClose, onShutter, isBusy }: Props) {
  return (
    <View style={styles.bar}>
      <PressBase style={styles.button} onPress={onPressClose}>
        <Text style={styles.text}>Hủy</Text>
      </PressBase>
      {onShutter && (
        <PressBase
          label="Chụp"
          disabled={isBusy}
          busy={isBusy}
          style={[styles.shutter, isBusy && styles.busy]}
          onPress={onShutter}
        />
      )}
      {setFlash && (
        <PressBase style={styles.button} onPress={() => setFlash(!flash)}>
          <Text style={styles.text}>{flash ? 'Tắt Flash' : 'Bật Flash'}</Text>
        </PressBase>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 170,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: applyOpacity(ColorPalette.black, 0.8),
  },
  button: { width: '30%', height: 80, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 13, fontWeight: '500', color: ColorPalette.white },
  shutter: { width: 80, height: 80, borderRadius: 40, backgroundColor: ColorPalette.yellow },
  busy: { opacity: 0.4 },
});
