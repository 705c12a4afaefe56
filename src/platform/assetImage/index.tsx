import { Image } from 'expo-image';

import type { AssetImageProps } from './types';

/** A picture that came with the app, whole. */
export const AssetImage = ({ source, tint, label, style }: AssetImageProps) => (
  <Image
    source={source}
    contentFit="contain"
    tintColor={tint}
    accessible={!!label}
    accessibilityLabel={label}
    style={style}
  />
);
