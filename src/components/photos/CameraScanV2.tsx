import { useState } from 'react';

import type { CameraBarProps } from '@/components/capture/CameraBar';
import type { CameraHandle } from '@/platform/camera';
import type { Photo } from '@/platform/images';
import { limits } from './limits';
import { PhotoCamera } from './PhotoCamera';
import { useShutter } from './useShutter';

type Props = CameraBarProps & { takeImage: (photo: Photo) => void };

/** A camera with a flash: for the shot, a lit torch gives way to it. */
export function CameraScanV2({ takeImage, ...bar }: Props) {
  const [usesFlash, setUsesFlash] = useState(false);
  const take = useShutter(limits.cameraOnly, takeImage);

  async function shoot(camera: CameraHandle) {
    setUsesFlash(bar.flash === true);
    bar.setFlash?.(false);
    await new Promise(requestAnimationFrame); // the camera learns of it with the next drawing
    await take(camera);
  }

  return <PhotoCamera {...bar} usesFlash={usesFlash} onShutter={shoot} />;
}
