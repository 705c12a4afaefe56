/*
 * Draws a navy chevron pointing down, whose stroke ignores a `fill`.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const ChevronDownIcon = icon(
  25,
  25,
  <Path d="m5.5 9.5 7 6.5 7-6.5" stroke="#001529" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />,
);
