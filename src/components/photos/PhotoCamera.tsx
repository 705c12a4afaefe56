/*
 * Joins the live picture to its control bar and decides when the controls may be used. The bar
 * gets a shutter only when the camera's handle is there, the camera has reported ready and no hint
 * is showing. A shot is left to the caller's `onShutter`, with the bar marked busy meanwhile.
 * Whether the torch is lit is the caller's state, passed in as `flash` and `setFlash`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraBar, type CameraBarProps } from '@/components/capture/CameraBar';
import { LiveCamera } from '@/components/capture/LiveCamera';
import { Text } from '@/components/text';
import { applyOpacity, ColorPalette } from '@/constants/tokens';
import type { CameraHandle, CameraProps } from '@/platform/camera';

type Props = CameraBarProps &
  Pick<CameraProps, 'facing' | 'onRead'> & {
    usesFlash?: boolean;
    /** What has to happen first; the shutter comes when nothing has. */
    hint?: string;
    /**
     * Its promise has to span the whole shot, since the bar stays busy until it resolves.
     */
    onShutter: (camera: CameraHandle) => Promise<void>;
  };

/** The live picture with its bar: cancel, shutter, torch. */
export function PhotoCamera({ facing, onRead, usesFlash, hint, onShutter, ...bar }: Props) {
  // State instead of a ref object, because the bar must be drawn again when the handle arrives.
  // React sets it to null when the camera goes, which withdraws the shutter and the torch switch.
  const [camera, setCamera] = useState<CameraHandle | null>(null);
  const [isReady, setReady] = useState(false);
  const [isBusy, setBusy] = useState(false);

  async function shoot(camera: CameraHandle) {
    setBusy(true);
    await onShutter(camera);
    setBusy(false);
  }

  return (
    <View style={styles.box}>
      <LiveCamera
        ref={setCamera}
        purpose="chụp ảnh"
        facing={facing}
        torch={bar.flash === true}
        flash={usesFlash}
        anyCode
        onRead={onRead}
        onReady={() => setReady(true)}
      >
        {!!hint && (
          <View role="status" style={styles.hint}>
            <Text style={styles.hintText}>{hint}</Text>
          </View>
        )}
      </LiveCamera>
      <CameraBar
        {...bar}
        setFlash={camera ? bar.setFlash : undefined}
        isBusy={isBusy}
        onShutter={camera && isReady && !hint ? () => shoot(camera) : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  hint: {
    position: 'absolute',
    top: '50%',
    width: '100%',
    marginTop: -100,
    padding: 10,
    backgroundColor: ColorPalette.black,
  },
  hintText: {
    textAlign: 'center',
    fontSize: 13,
    fontWeight: '500',
    color: applyOpacity(ColorPalette.white, 0.6),
  },
});
