/*
 * Builds a checkbox icon from the look of its box and an optional tick.
 */
import { Path, Rect } from 'react-native-svg';

import { icon } from './icon';

/**
 * `mark` is the tick's colour; without it the box stays empty. The box starts at 0.5, so an
 * outline of width 1 fits inside the 25 units.
 */
export const checkbox = (box: { fill: string; stroke: string; rx: number }, mark?: string) =>
  icon(
    25,
    25,
    <>
      <Rect x={0.5} y={0.5} width={24} height={24} {...box} />
      {mark && (
        <Path
          d="m6.5 13 4.25 4.25L18.5 8.5"
          stroke={mark}
          strokeWidth={2.25}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </>,
  );
