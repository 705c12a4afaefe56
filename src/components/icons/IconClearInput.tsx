/*
 * Draws a white cross on a filled red disc that touches the edges.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IconClearInput = icon(
  20,
  20,
  <>
    <Circle cx={10} cy={10} r={10} fill="#E04F5F" />
    <Path d="m6.5 6.5 7 7m0-7-7 7" stroke="#fff" strokeWidth={2} strokeLinecap="round" />
  </>,
);
