import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { ImageCustom } from '@/components/photos/ImageCustom';
import type { Photo } from '@/platform/images';
import { EmptyPhoto } from './EmptyPhoto';

type Props = {
  title: string;
  url?: string;
  /** Without it the photo can only be looked at. */
  onPhoto?: (photo: Photo) => void;
  /** The sheet stays after a photo, until the user closes it. */
  staysOpen?: boolean;
};

/** The place of one photo of a record. */
export function PhotoSlot({ title, url, onPhoto, staysOpen = false }: Props) {
  const [isTaking, setTaking] = useState(false);

  function take(photo: Photo) {
    onPhoto?.(photo);
    if (!staysOpen) setTaking(false);
  }

  return (
    <ImageCustom
      url={url}
      titleNoImage={title}
      imageStyle={styles.photo}
      IconImage={onPhoto && <EmptyPhoto label={title} style={styles.photo} onPress={() => setTaking(true)} />}
      containerStyle={styles.frame}
      editable={!!onPhoto}
      onPress={() => setTaking(true)}
      visibleAttach={isTaking}
      renderAttach={<ButtonCamera includeBase64={false} setImageUrl={take} />}
      onClose={() => setTaking(false)}
    />
  );
}

const styles = StyleSheet.create({
  // Level with the edge of a field beside it, which keeps room above for its label.
  frame: { flexBasis: 'auto', marginTop: 8 },
  photo: { height: 110 },
});
