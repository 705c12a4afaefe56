import { useState } from 'react';

import type { CameraBarProps } from '@/components/capture/CameraBar';
import { FullScreen } from '@/components/overlay/FullScreen';
import type { Limits, Photo } from '@/platform/images';
import { CameraCustom, type WaybillCheck } from './CameraCustom';
import { CameraScanV2 } from './CameraScanV2';
import { useShutter } from './useShutter';

type Props = WaybillCheck & {
  visible: boolean;
  onClose: () => void;
  /** Gets one photo for each opening; nothing when the user cancels. */
  onPhoto: (photo: Photo) => void;
  limits: Limits;
  /** "1" takes the camera with a flash. */
  typeScan?: string;
};

/** The full-screen camera that photo buttons open. The torch stays as it was for the next opening. */
export function PhotoBox({ visible, onClose, onPhoto, typeScan, ...camera }: Props) {
  const [flash, setFlash] = useState(false);
  const bar = { flash, setFlash, onPressClose: onClose };

  function finish(photo: Photo) {
    onPhoto(photo);
    onClose();
  }

  return (
    <FullScreen visible={visible} label="Chụp ảnh" onClose={onClose}>
      {typeScan === '1' ? (
        <CameraScanV2 {...bar} takeImage={finish} />
      ) : (
        <BillCamera {...bar} {...camera} onPhoto={finish} />
      )}
    </FullScreen>
  );
}

function BillCamera({ limits, onPhoto, ...camera }: CameraBarProps & WaybillCheck & Pick<Props, 'limits' | 'onPhoto'>) {
  return <CameraCustom {...camera} takePicture={useShutter(limits, onPhoto)} />;
}
