/*
 * Offers a library tile and a camera tile, and brings the photo of either to the same handover.
 * Both presses first pass the bill check, which shows its own message when it refuses. Props that
 * are not picked out by name gather in check, which the bill test reads and PhotoBox receives
 * whole, so a new prop has to be named here unless it should travel along.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ColorPalette, deviceWidth, responsiveWidth } from '@/constants/tokens';
import type { Limits, Photo } from '@/platform/images';
import { showErrorMessage } from '@/utils/messages';
import { ButtonIcon } from './ButtonIcon';
import type { WaybillCheck } from './CameraCustom';
import { useLibrary } from './library';
import { PhotoBox } from './PhotoBox';

export type PhotoTilesProps = WaybillCheck & {
  setImageUrl: (photo: Photo) => void;
  /** True just before the photo is handed over, false just after. */
  onLoading?: (isLoading: boolean) => void;
  includeBase64?: boolean;
  dontshowupload?: boolean;
  /** A photo of the library then comes without base64. */
  isChooseAvatar?: boolean;
};

type Props = PhotoTilesProps & { library: Limits; camera: Limits };

/** One photo, chosen or taken. With the waybill check on, neither goes before the bill is known. */
export function PhotoTiles({
  setImageUrl,
  onLoading,
  includeBase64,
  dontshowupload,
  isChooseAvatar,
  library,
  camera,
  ...check
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [choosePhotos, isPreparing] = useLibrary();

  function isBillKnown(purpose: string) {
    // Without ischeckDO the code is not looked at. With it, a code of length 0 stops the action:
    // '' gives false and the message.
    const isKnown = !check.ischeckDO || check.doCode?.length !== 0;
    if (!isKnown) showErrorMessage(`Vui lòng quét mã vận đơn trước khi ${purpose} ảnh`);
    return isKnown;
  }

  // The setter is not awaited, so false follows as soon as it returns, even if it has started an
  // upload. The wait for the library is shown separately, through isPreparing.
  function handOver(photo: Photo) {
    onLoading?.(true);
    setImageUrl(photo);
    onLoading?.(false);
  }

  async function choose() {
    if (!isBillKnown('chọn')) return;
    // The list is empty after a cancel, a refused permission or a failed read, so photo may be
    // undefined. base64 stands after the spread and therefore replaces what library says about it.
    const [photo] = await choosePhotos(1, { ...library, base64: includeBase64 && !isChooseAvatar });
    if (photo) handOver(photo);
  }

  return (
    <View style={styles.row}>
      {!dontshowupload && (
        <ButtonIcon
          label="Chọn ảnh"
          iconname="upload"
          color={ColorPalette.orange}
          style={styles.tile}
          onPress={choose}
        />
      )}
      <ButtonIcon
        label="Chụp ảnh"
        iconname="camera"
        color="black"
        style={styles.tile}
        onPress={() => isBillKnown('chụp') && setOpen(true)}
      />
      <PhotoBox {...check} visible={isOpen} limits={camera} onClose={() => setOpen(false)} onPhoto={handOver} />
      <LoadingOverlay isLoading={isPreparing} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10, width: deviceWidth() / 2 - responsiveWidth(20) },
  tile: { flexShrink: 1, width: '50%' },
});
