/*
 * Draws two thick amber bars, one above the other, without direction.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconPriorityMedium = icon(
  11,
  9,
  <Path d="M1.25 2.25h8.5m-8.5 4.5h8.5" stroke="#FFBD12" strokeWidth={2.5} strokeLinecap="round" />,
);
