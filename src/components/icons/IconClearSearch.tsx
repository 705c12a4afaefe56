/*
 * Draws a black cross in a thin black ring, with no filled disc behind it.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IconClearSearch = icon(
  20,
  20,
  <>
    <Circle cx={10} cy={10} r={8.25} stroke="#000" strokeWidth={1.5} />
    <Path d="m7 7 6 6m0-6-6 6" stroke="#000" strokeWidth={1.5} strokeLinecap="round" />
  </>,
);
