/*
 * Builds a scan icon: a filled square inside four corner brackets, with a line across the full
 * width.
 */
import { Path, Rect } from 'react-native-svg';

import { icon } from './icon';

export const scanButton = (square: string, figure: string) =>
  icon(
    27,
    27,
    <>
      <Rect x={4.22} y={4.22} width={18.56} height={18.56} fill={square} />
      <Path d="M1.5 8V1.5H8M19 1.5h6.5V8m0 11v6.5H19m-11 0H1.5V19M0 13.5h27" stroke={figure} strokeWidth={2} />
    </>,
  );
