/*
 * Shows a tile that opens the full-screen camera and passes the photo taken to the caller. The
 * open flag lives here: a press sets it, and `PhotoBox` clears it through `onClose`, which it
 * calls after handing over a photo as well as on cancelling. `typeScan` is passed on as it is, and
 * `PhotoBox` chooses the camera by it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { IconPhotoGreen } from '@/components/icons/IconPhotoGreen';
import { ColorPalette, responsiveWidth } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { limits } from './limits';
import { PhotoBox } from './PhotoBox';

type Props = {
  setImageUrl: (photo: Photo) => void;
  onLoading?: (isLoading: boolean) => void;
  /** The user's camera mode. */
  typeScan?: string;
  /** The tile of list rows, which is always open. */
  buttoncustom?: boolean;
  disabled?: boolean;
};

/** A small button for rows: the camera, and no library. */
export function CameraOnly({ setImageUrl, onLoading, typeScan, buttoncustom, disabled }: Props) {
  const [isOpen, setOpen] = useState(false);

  // The caller hears true, gets the photo and hears false in one synchronous run. Work that
  // `setImageUrl` starts and leaves running is not covered by the flag.
  function handOver(photo: Photo) {
    onLoading?.(true);
    setImageUrl(photo);
    onLoading?.(false);
  }

  return (
    <>
      <PressBase
        label="Chụp ảnh"
        disabled={disabled && !buttoncustom}
        style={[styles.tile, buttoncustom && styles.rowTile]}
        onPress={() => setOpen(true)}
      >
        {buttoncustom ? <IconPhotoGreen /> : <Feather name="camera" size={20} color={ColorPalette.white} />}
      </PressBase>
      <PhotoBox
        visible={isOpen}
        typeScan={typeScan}
        limits={limits.cameraOnly}
        onClose={() => setOpen(false)}
        onPhoto={handOver}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 50,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: '#E89B06',
  },
  rowTile: { width: 44, height: 44, marginRight: 10, borderRadius: responsiveWidth(8), backgroundColor: '#A8EFEB' },
});
