import { useEffect, useRef } from 'react';

import { takePhoto, type CameraHandle } from '@/platform/camera';
import type { Limits, Photo } from '@/platform/images';
import { showErrorMessage } from '@/utils/messages';

/** Takes one photo at a time. A failed one says so; one whose camera was closed meanwhile is dropped. */
export function useShutter(limits: Limits, onPhoto: (photo: Photo) => void) {
  const isTaking = useRef(false);
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return async (camera: CameraHandle) => {
    if (isTaking.current) return;
    isTaking.current = true;
    const photo = await takePhoto(camera, limits).catch(console.warn);
    isTaking.current = false;

    if (!isOpen.current) return;
    if (photo) onPhoto(photo);
    else showErrorMessage('Không chụp được ảnh. Vui lòng thử lại.');
  };
}
