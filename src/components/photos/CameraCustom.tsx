import { useState } from 'react';

import type { CameraBarProps } from '@/components/capture/CameraBar';
import type { CameraHandle } from '@/platform/camera';
import { PhotoCamera } from './PhotoCamera';
import { matches, type ExpectedCode } from './waybill';

/** What the camera asks of the one who holds it. */
export type WaybillCheck = {
  /** There is no shutter until the bill's code has been in the picture. */
  ischeckDO?: boolean;
  doCode?: ExpectedCode;
  /** "front" for portraits. */
  type?: string;
};

type Props = CameraBarProps & WaybillCheck & { takePicture: (camera: CameraHandle) => Promise<void> };

/** The camera for photos of bills. Each opening asks for the code anew. */
export function CameraCustom({ takePicture, ischeckDO, doCode, type, ...bar }: Props) {
  const [hint, setHint] = useState('Hãy đặt ảnh vận đơn vào khung camera');
  const [hasMatched, setMatched] = useState(false);
  const isClosed = ischeckDO && !hasMatched;

  function read(code: string) {
    if (matches(code, doCode)) setMatched(true);
    else setHint('Không đúng mã vận đơn đã quét');
  }

  return (
    <PhotoCamera
      {...bar}
      facing={type === 'front' ? 'front' : 'back'}
      hint={isClosed ? hint : undefined}
      onRead={isClosed ? read : undefined}
      onShutter={takePicture}
    />
  );
}
