import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { Camera, type CameraProps } from '@/platform/camera';
import { openSettings } from '@/platform/permissions';
import { useCameraAccess } from './useCameraAccess';

type Props = Omit<CameraProps, 'onFailure'> & {
  /** What the user opens the camera for. */
  purpose?: 'quét mã' | 'chụp ảnh';
  /** Lies over the picture while there is one. */
  children?: ReactNode;
};

/** Lies behind white texts: the picture beneath may be anything. */
export const veil = 'rgba(0, 0, 0, 0.5)';

/** The picture of the camera, while the user sees it; or why there is none, and the way to the settings. */
export function LiveCamera({ purpose = 'quét mã', children, ...camera }: Props) {
  const [access, fail] = useCameraAccess();

  if (access === undefined) return <View style={styles.box} />;

  if (access !== 'granted') {
    return (
      <View style={[styles.box, styles.reason]}>
        <Text style={styles.text}>
          {access === 'unavailable'
            ? 'Không mở được camera của thiết bị'
            : `Vui lòng cho phép truy cập camera để ${purpose}`}
        </Text>
        <PressBase style={styles.button} onPress={openSettings}>
          <Text style={styles.text}>Mở cài đặt</Text>
        </PressBase>
      </View>
    );
  }

  return (
    <View style={styles.box}>
      <Camera {...camera} onFailure={fail} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden', backgroundColor: ColorPalette.black },
  reason: { alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32 },
  text: { ...textStyle(16, 'regular', 500, ColorPalette.white), textAlign: 'center' },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.white,
  },
});
