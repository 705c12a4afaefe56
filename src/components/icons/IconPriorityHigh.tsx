/*
 * Draws a thick red chevron pointing up, wider than it is high.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconPriorityHigh = icon(
  16,
  12,
  <Path d="M2 9.5 8 3l6 6.5" stroke="#DC3030" strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" />,
);
