/*
 * Fills the screen with `CodeReader` and lays `CameraBar` over its lower edge; the host keeps the
 * torch state, which the bar changes through `setFlash`.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CameraBar, type CameraBarProps } from './CameraBar';
import { CodeReader } from './CodeReader';

type Props = CameraBarProps & { barcodeRead?: (text: string) => void; message?: string };

/** The full-screen reader: takes codes of every kind, and closes by its own button. */
export function CameraScanV1({ barcodeRead, message, ...bar }: Props) {
  // Keeps the reader below the notch or status bar.
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.box, { paddingTop: top }]}>
      <CodeReader anyCode torch={bar.flash === true} message={message} onRead={barcodeRead} />
      <CameraBar {...bar} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
