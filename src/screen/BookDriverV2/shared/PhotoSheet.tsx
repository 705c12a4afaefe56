/*
 * A bottom sheet with the camera control in it, which passes one photo to its owner.
 */
import { StyleSheet } from 'react-native';

import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import type { Photo } from '@/platform/images';

type Props = { visible: boolean; onClose: () => void; onPhoto: (photo: Photo) => void };

/** One photo, taken or chosen. The sheet then closes. */
export function PhotoSheet({ onPhoto, ...sheet }: Props) {
  // The owner gets the photo first and is then asked to close. Visibility is the owner's state, so
  // the sheet stays up if `onClose` does not change it.
  function take(photo: Photo) {
    onPhoto(photo);
    sheet.onClose();
  }

  return (
    <ModalBottom {...sheet} label="Thêm ảnh" style={styles.sheet}>
      <ButtonCamera includeBase64={false} setImageUrl={take} />
    </ModalBottom>
  );
}

const styles = StyleSheet.create({ sheet: { alignItems: 'center' } });
