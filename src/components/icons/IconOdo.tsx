/*
 * Draws a small navy gauge: a dial open at the bottom, four short ticks, a hub and a needle.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconOdo = icon(
  13,
  13,
  <Path
    d="M3.25 11a5.75 5.75 0 1 1 6.5 0M6.5 7.5l2.25-3M6.5 1v1.25M1 6.5h1.25M10.75 6.5H12M2.75 2.75l.75.75M5.5 7.75a1 1 0 1 0 2 0 1 1 0 0 0-2 0Z"
    stroke="#001529"
    strokeWidth={1}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);
