import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FullScreen } from '@/components/overlay/FullScreen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { deviceHeight, responsiveWidth } from '@/constants/tokens';
import { arrivals } from './arrivals';
import { BarcodeScannerView } from './BarcodeScannerView';
import { useCameraMode } from './cameraMode';
import { CameraScanV1 } from './CameraScanV1';

const modes = { sheet: '1', fullScreen: '2' } as const;

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Gets one code, and the reader asks to close; with `readsOn`, each code as it comes into view. */
  onCode: (code: string) => void;
  readsOn?: boolean;
  title?: string;
  /** Always opens this reader, whatever the user's camera mode is. */
  fixed?: keyof typeof modes;
  /** A word over the picture, such as why the last code was refused. */
  message?: string;
};

/** What the button "Quét" opens: the reader that fits the user's camera mode. */
export function CodeScanner({ visible, onClose, title = 'Quét', fixed, ...reading }: Props) {
  const usersMode = useCameraMode();
  const mode = fixed ? modes[fixed] : usersMode;
  const torch = useState(false); // stays as it was for the next opening
  const reader = <Reader mode={mode} torch={torch} onClose={onClose} {...reading} />;

  return mode === '1' ? (
    <ModalListLocation visible={visible} title={title} scrolls={false} onClose={onClose}>
      <View style={styles.box}>{reader}</View>
    </ModalListLocation>
  ) : (
    <FullScreen visible={visible} label={title} onClose={onClose}>
      {reader}
    </FullScreen>
  );
}

type ReaderProps = Pick<Props, 'onClose' | 'onCode' | 'readsOn' | 'message'> & {
  mode: '1' | '2';
  torch: [boolean, (isLit: boolean) => void];
};

/** Lives as long as one opening does. */
function Reader({ mode, torch: [flash, setFlash], onClose, onCode, readsOn, message }: ReaderProps) {
  const [codes] = useState(arrivals);
  const isDone = useRef(false);

  function read(code: string) {
    if (isDone.current || !codes.isNew(code)) return;
    isDone.current = !readsOn;
    onCode(code);
    if (!readsOn) onClose();
  }

  return mode === '1' ? (
    <BarcodeScannerView message={message} onRead={read} />
  ) : (
    <CameraScanV1 message={message} flash={flash} setFlash={setFlash} barcodeRead={read} onPressClose={onClose} />
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 1, height: deviceHeight() - responsiveWidth(100) },
});
