import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

import { ImageAssets, type PictureKey } from '@/assets/ImageAssets';
import unknown from '@/assets/pictures/signs/unknown.svg';

type Props = {
  name: PictureKey;
  size?: number;
  /** For a picture that is not square. */
  style?: StyleProp<ImageStyle>;
  /** Draws it all in one colour. */
  tint?: string;
  /** Read aloud. Without it the picture is decoration: the text beside it says what it means. */
  label?: string;
};

/** One of the app's own pictures, whole. A key that only a stored menu or a service knows shows a grey parcel. */
export function Picture({ name, size, style, tint, label = '' }: Props) {
  return (
    <Image
      source={Object.hasOwn(ImageAssets, name) ? ImageAssets[name] : unknown}
      contentFit="contain"
      tintColor={tint}
      accessible={!!label}
      accessibilityLabel={label}
      style={[{ width: size, height: size }, style]}
    />
  );
}
