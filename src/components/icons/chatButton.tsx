/*
 * Builds a headset icon from a set of colours. Later shapes cover earlier ones, so the pads hide
 * the ends of the band.
 */
import { Path, Rect } from 'react-native-svg';

import { icon } from './icon';

/**
 * The halves of the bubble meet at x = 13.5, and one colour for both makes it look whole. `band`
 * also colours the three dots in the bubble.
 */
type Colours = { bubbleLeft: string; bubbleRight: string; band: string; pads: string; microphone: string };

/** A headset around a speech bubble. */
export const chatButton = ({ bubbleLeft, bubbleRight, band, pads, microphone }: Colours) =>
  icon(
    27,
    27,
    <>
      <Path d="M13.5 7C9.6 7 7 9.4 7 12.5S9.6 18 13.5 18Z" fill={bubbleLeft} />
      <Path d="M13.5 7c3.9 0 6.5 2.4 6.5 5.5 0 1.6-.7 3-1.9 4l.4 3-2.9-1.7c-.7.1-1.4.2-2.1.2Z" fill={bubbleRight} />
      <Path d="M10.5 12.5h.01m2.99 0h.01m2.99 0h.01" stroke={band} strokeWidth={1.75} strokeLinecap="round" />
      <Path d="M3.5 11.5a10 10 0 0 1 20 0" stroke={band} strokeWidth={2} />
      <Path d="M23 16.5c0 4.5-3 7-7 7" stroke={microphone} strokeWidth={1.75} />
      <Rect x={12} y={21.75} width={5} height={3.5} rx={1.75} fill={microphone} />
      <Path d="M3.5 12v4.5m20-4.5v4.5" stroke={pads} strokeWidth={4} strokeLinecap="round" />
    </>,
  );
