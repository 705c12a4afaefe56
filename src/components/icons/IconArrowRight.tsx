/*
 * Draws a thin blue arrow with a shaft, pointing to the right.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconArrowRight = icon(
  16,
  16,
  <Path
    d="M2.5 8h10.5M8.5 3.5 13 8l-4.5 4.5"
    stroke="#00A3FF"
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);
