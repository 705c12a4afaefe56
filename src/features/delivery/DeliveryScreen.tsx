import type { ReactNode, RefObject } from 'react';
import { StyleSheet } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { CustomButton } from '@/components/buttons/CustomButton';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { localize } from '@/utils/localize';

type Props = {
  header: ReactNode;
  scrollRef: RefObject<KeyboardAwareScrollViewRef | null>;
  /** Shows the signed copy. */
  photo?: Photo;
  onPhoto: (photo?: Photo) => void;
  /** With it, the photo has to show one of these codes. */
  doCode?: string;
  photoNote?: ReactNode;
  /** What follows the photo. */
  end?: ReactNode;
  busy: boolean;
  onConfirm: () => void;
  /** The bill and its fields. */
  children: ReactNode;
};

/** The confirmation of a delivery, of either brand. A photo that is taken comes into view. */
export function DeliveryScreen({ photo, onPhoto, doCode, photoNote, end, onConfirm, children, ...screen }: Props) {
  function take(taken: Photo) {
    onPhoto(taken);
    setTimeout(() => screen.scrollRef.current?.scrollToEnd(), 500);
  }

  return (
    <FormScreen
      {...screen}
      footer={
        <>
          <ButtonCameraFile ischeckDO={doCode !== undefined} doCode={doCode} setImageUrl={take} />
          <CustomButton isSmall title={localize('xacnhan')} style={styles.confirm} onPress={onConfirm} />
        </>
      }
      background={ColorPalette.background}
    >
      {children}
      <PhotoCard title="Hình ảnh" columns={2} photos={photo ? [photo.uri] : []} onRemove={() => onPhoto(undefined)}>
        {photoNote}
      </PhotoCard>
      {end}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ confirm: { flex: 1 } });
