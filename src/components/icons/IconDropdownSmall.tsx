/*
 * Draws a tiny filled navy triangle, its corners rounded by the stroke.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconDropdownSmall = icon(
  7,
  7,
  <Path d="M1.25 2.25h4.5L3.5 5Z" fill="#001529" stroke="#001529" strokeWidth={1} strokeLinejoin="round" />,
);
