import { Image } from 'expo-image';

import { ImageAssets } from '@/assets/ImageAssets';
import { isWebAddress } from '@/platform/links';
import { storedFile } from '@/utils/storedFile';

/** `url` is a whole address or a path of the file store. */
export function Portrait({ url, size }: { url?: string; size: number }) {
  const source = url ? (isWebAddress(url) ? url : storedFile(url)) : ImageAssets.AvatarDriver;
  return (
    <Image
      accessibilityLabel=""
      source={source}
      contentFit="cover"
      style={{ width: size, height: size, borderRadius: 8 }}
    />
  );
}
