import type { ImageStyle, StyleProp } from 'react-native';

export type AssetImageProps = {
  source: number;
  /** Draws it all in one colour. */
  tint?: string;
  /** Read aloud; empty for decoration. */
  label: string;
  style?: StyleProp<ImageStyle>;
};
