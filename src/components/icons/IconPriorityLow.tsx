/*
 * Draws a thin light blue chevron pointing down, smaller than the high one.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconPriorityLow = icon(
  11,
  7,
  <Path d="m1 1.25 4.5 4.5 4.5-4.5" stroke="#40BAFF" strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />,
);
