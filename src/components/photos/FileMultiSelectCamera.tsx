/*
 * Offers two ways to a photo for an upload: the button opens a choice of source, which leads to
 * the camera or to the phone's library. Both ways use the limits in `limits.uploadParts`, turn
 * each photo into a `PickedPhotoFile` and deliver it through `handOver`, which reports to
 * `onLoading`. The choice and the camera each have their own open flag, and the loading overlay
 * shows while library photos are prepared.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconAddPhoto } from '@/components/icons/IconAddPhoto';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Text } from '@/components/text';
import { ColorPalette, responsiveWidth, textStyle } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { localize } from '@/utils/localize';
import { createImageFormData, type PhotoUploadPart } from './createImageFormData';
import { useLibrary } from './library';
import { limits, mostPhotos } from './limits';
import { PhotoBox } from './PhotoBox';
import { PhotoSource } from './PhotoSource';

/** `file` is for the upload, `uri` shows the photo. */
export type PickedPhotoFile = { file: PhotoUploadPart; uri: string; path: string };

type Props = {
  /** Gets a photo of the camera, and without `multi` the one of the library. */
  setImageUrl: (photo: PickedPhotoFile) => void;
  onLoading?: (isLoading: boolean) => void;
  disabled?: boolean;
} & ({ multi: true; setImageArrUrl: (photos: PickedPhotoFile[]) => void } | { multi?: false });

/** Photos for an upload: a new one, or some that the phone has. */
export function FileMultiSelectCamera({ setImageUrl, onLoading, disabled, ...library }: Props) {
  // `library` keeps `multi` and `setImageArrUrl` in one object, so a check of `library.multi`
  // tells TypeScript whether the list callback exists. Taken apart into separate variables with a
  // plain type, they would lose that link.
  const [isAsking, setAsking] = useState(false);
  const [choosePhotos, isPreparing] = useLibrary();
  const [isCameraOpen, setCameraOpen] = useState(false);

  // Takes a function instead of a photo, so that one wrapper serves the list, the single library
  // photo and the camera's photo.
  function handOver(give: () => void) {
    onLoading?.(true);
    give();
    onLoading?.(false);
  }

  async function choose() {
    const failure = `Failed to process the selected ${library.multi ? 'images' : 'image'}. Please try again.`;
    const photos = await choosePhotos(library.multi ? mostPhotos : 1, limits.uploadParts, failure);
    // An empty result ends here, before `onLoading` or a photo callback is called. With `multi`,
    // even a single chosen photo arrives as a list of one; a camera photo goes to `setImageUrl`
    // either way.
    const [first] = photos;
    if (!first) return;
    handOver(() => (library.multi ? library.setImageArrUrl(photos.map(asFile)) : setImageUrl(asFile(first))));
  }

  return (
    <>
      <PressBase disabled={disabled} style={styles.button} onPress={() => setAsking(true)}>
        <IconAddPhoto />
        <Text style={styles.text}>{localize('chupanh')}</Text>
      </PressBase>
      <PhotoSource
        visible={isAsking}
        onClose={() => setAsking(false)}
        onCamera={() => setCameraOpen(true)}
        onLibrary={choose}
      />
      <PhotoBox
        visible={isCameraOpen}
        limits={limits.uploadParts}
        onClose={() => setCameraOpen(false)}
        onPhoto={(photo) => handOver(() => setImageUrl(asFile(photo)))}
      />
      <LoadingOverlay isLoading={isPreparing} />
    </>
  );
}

/**
 * `uri` and `path` carry the same string, and the upload part is built from that address alone.
 */
const asFile = ({ uri }: Photo): PickedPhotoFile => ({ file: createImageFormData({ uri }), uri, path: uri });

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 5,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: responsiveWidth(8),
    backgroundColor: ColorPalette.white,
  },
  text: textStyle(14, 'regular', 600, 'info'),
});
