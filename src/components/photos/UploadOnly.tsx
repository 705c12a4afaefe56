/*
 * Opens the photo library from one button and hands over either a single photo or a list, as multi
 * says. Choosing, permission and messages about unreadable photos are left to useLibrary; this
 * component picks the limits and shapes the result. onLoading brackets the handover alone, while
 * the overlay covers the preparation before it.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconUploadPhoto } from '@/components/icons/IconUploadPhoto';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import type { Photo } from '@/platform/images';
import { useLibrary } from './library';
import { limits, mostPhotos } from './limits';

/** One of several photos: its file, and its content in base64. */
export type LibraryImage = { path: string; data?: string; filename: string };

/**
 * multi decides which setter exists. The component keeps the rest of its props together in target,
 * because checking target.multi is what lets TypeScript know the setter.
 */
type Props = {
  onLoading?: (isLoading: boolean) => void;
  /** A single photo then comes without base64. */
  isChooseAvatar?: boolean;
  disabled?: boolean;
} & (
  | { multi: true; setImageArrUrl: (photos: LibraryImage[]) => void }
  | { multi?: false; setImageUrl: (photo: Photo) => void }
);

/** Photos of the library alone. */
export function UploadOnly({ onLoading, isChooseAvatar, disabled, ...target }: Props) {
  const [choosePhotos, isPreparing] = useLibrary();

  async function choose() {
    const { one, avatar, many } = limits.uploadOnly;
    // With multi on, isChooseAvatar has no effect. For a single photo it selects the limits that
    // do not ask for base64.
    const photos = target.multi
      ? await choosePhotos(mostPhotos, many)
      : await choosePhotos(1, isChooseAvatar ? avatar : one);
    // Nothing chosen or nothing readable ends here, before onLoading or a setter is called.
    const [first] = photos;
    if (!first) return;

    onLoading?.(true);
    // The list gets renamed fields, uri as path and base64 as data, while a single photo is passed
    // on as it came.
    if (target.multi)
      target.setImageArrUrl(
        photos.map(({ uri, base64, fileName }) => ({ path: uri, data: base64, filename: fileName })),
      );
    else target.setImageUrl(first);
    onLoading?.(false);
  }

  return (
    <>
      <PressBase label="Chọn ảnh" disabled={disabled} style={styles.tile} onPress={choose}>
        <IconUploadPhoto />
      </PressBase>
      <LoadingOverlay isLoading={isPreparing} />
    </>
  );
}

const styles = StyleSheet.create({
  tile: {
    minWidth: 44,
    alignItems: 'center',
    minHeight: 44,
    justifyContent: 'center',
    marginHorizontal: 10,
    paddingHorizontal: 12,
    borderRadius: 5,
    backgroundColor: '#E89B06',
  },
});
