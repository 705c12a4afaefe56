/*
 * Draws a small navy chevron pointing right, in a fixed colour.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const ChevronRightSmallIcon = icon(
  15,
  15,
  <Path d="M5.5 2.5 10.5 7.5 5.5 12.5" stroke="#001529" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />,
);
