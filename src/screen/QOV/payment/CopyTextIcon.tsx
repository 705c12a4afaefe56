/*
 * Draws a copy symbol of two overlapping sheets, the front one as a full rounded square and the
 * back one as an open line. The link color is fixed here.
 */
import { Path, Rect } from 'react-native-svg';

import { icon } from '@/components/icons/icon';
import { ColorPalette } from '@/constants/tokens';

/**
 * The front square ends at 6 + 9.5 = 15.5, and half its stroke adds 0.75, so the drawing stays
 * within 17.
 */
export const CopyTextIcon = icon(
  17,
  17,
  <>
    <Rect x={6} y={6} width={9.5} height={9.5} rx={2} stroke={ColorPalette.link} strokeWidth={1.5} />
    <Path
      d="M3.5 11H3a1.5 1.5 0 0 1-1.5-1.5V3A1.5 1.5 0 0 1 3 1.5h6.5A1.5 1.5 0 0 1 11 3v.5"
      stroke={ColorPalette.link}
      strokeWidth={1.5}
      strokeLinecap="round"
    />
  </>,
);
