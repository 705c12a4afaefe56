import type { CSSProperties } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { AssetImageProps } from './types';

/** A browser knows by itself how to draw a picture, and how to cut it out of a colour. */
export function AssetImage({ source, tint, label, style }: AssetImageProps) {
  const { uri } = source as unknown as { uri: string };
  const cut = `url("${uri}") center / contain no-repeat`;

  return (
    <View role={label ? 'img' : undefined} aria-label={label || undefined} style={style as ViewStyle}>
      {tint ? <div style={{ ...whole, backgroundColor: tint, mask: cut }} /> : <img src={uri} alt="" style={whole} />}
    </View>
  );
}

const whole: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' };
